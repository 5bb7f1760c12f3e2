/*
 * Shows one column of Fmyc's reels: its symbol pictures, the random strip that runs past while it
 * spins, and the masks that go with wilds. The masks live in a node of their own, which onEnter
 * puts into the reel's window, so the reel must be on the scene before wilds appear or climb. Each
 * mask keeps its row: appearing reads it to avoid doubles, and climbing raises it together with
 * the node.
 */
#include "slots/themes/fmyc/Fmyc_Roller.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/fmyc/Fmyc_GameLogic.h"

namespace SLOTCOMMON_NS {

void Fmyc::Climb(Node* node, bool leaves) {
    constexpr float kSeconds = 0.467f;
    node->runAction(MoveBy::create(kSeconds, Vec2(0, kCellHeight)));
    if (leaves) RemoveAfter(node, kSeconds);
}

void Fmyc_Icon::setIcon(int id) {
    // For a wild, the icon keeps the picture it had before, as only other ids change it.
    m_iIconId = KnownId(id, Fmyc::kLastPicture);
    setLocalZOrder(m_iIconId == ThreePots::kScatter ? 2 : 0);
    if (m_iIconId != kWildSymbol) ShowPicture(PictureOf(m_iIconId));
}

void Fmyc_ItemMask::setAppearAni(bool isNew) {
    const int colour = Fmyc_GameLogic::getSpeGameType();
    const bool isFree = Local().m_baseInfo.iGameType != 0;
    setCascadeOpacityEnabled(true);
    for (const std::string& picture :
         {std::string(isFree ? "fmyc_Symbol_1_4_di3.png" : "fmyc_Symbol_1_4_di2.png"),
          FormatText("fmyc_Symbol_1_%d_di.png", colour)}) {
        Sprite* ground = AddSlotPicture(this, picture);
        if (!isNew) continue;
        // Both grounds start unseen and fade in together between 1.07 and 1.37 seconds.
        ground->setOpacity(0);
        ground->runAction(Sequence::create(DelayTime::create(1.07f), FadeIn::create(0.3f)));
    }
    // The clip's name is made at the call, so a frame that comes a second later keeps the colour
    // of that moment: colour 2 gives "2_smrat" for a new wild, "2_loop" for a standing one.
    const auto addFrame = [this, clip = FormatText(isNew ? "%d_smrat" : "%d_loop", colour)] {
        AddSkeleton(this, "eff_spine_fmyc_icon_1kuang", {clip});
    };
    if (!isNew) return addFrame();
    RunLater(this, 1, addFrame);
}

// --- the reel

Fmyc_Roller::Fmyc_Roller(Slot_BaseMainUILayer* screen)
    : ThreePotsRoller(screen,
                      {.width = Fmyc::kCellWidth, .itemHeight = Fmyc::kCellHeight, .iconShift = {5, 0}}) {}

void Fmyc_Roller::onEnter() {
    constexpr float kMoreOnRight = 20;
    ThreePotsRoller::onEnter();
    m_pWindow->setClippingRegion({0, 0, Fmyc::kCellWidth + kMoreOnRight, WindowHeight()});
    m_pMaskLayer = Node::create();
    // The layer's origin is the middle of the lowest cell, so a mask needs only a height of row
    // times cell height.
    m_pMaskLayer->setPosition(Vec2(Fmyc::kCellWidth, Fmyc::kCellHeight) / 2 + m_style.iconShift);
    m_pWindow->addChild(m_pMaskLayer.get(), 1);
}

int Fmyc_Roller::getItemRandId() {
    // Symbols 2 to 6 stand here twice and the other four once, so each of the former is drawn 2
    // times in 14.
    static constexpr int kStrip[] = {0, 6, 2, 3, 4, 5, 11, 12, 13, 6, 2, 3, 4, 5};
    constexpr int kBestSymbol = 2;
    return Pots().SymbolAtBet(RandomOf(kStrip), kBestSymbol);
}

std::vector<Fmyc_ItemMask*> Fmyc_Roller::Masks() const {
    std::vector<Fmyc_ItemMask*> masks;
    for (const auto& mask : m_pMaskLayer->getChildren())
        masks.push_back(static_cast<Fmyc_ItemMask*>(mask.get()));
    return masks;
}

void Fmyc_Roller::setWildBgAppear(std::span<const int32_t> wilds, bool areNew) {
    const std::vector<int> own = ColumnOf(m_iIndex, wilds);
    for (int place = 0; place < ResultCount(); ++place) {
        // A row that has a mask gets no second one. A climbing mask counts for the row it's going
        // to.
        if (own[place] != 1 || std::ranges::count(Masks(), place, &Fmyc_ItemMask::m_iPlace) > 0) continue;
        auto* mask = make<Fmyc_ItemMask>(place);
        mask->setPositionY(Fmyc::kCellHeight * place);
        m_pMaskLayer->addChild(mask);
        mask->setAppearAni(areNew);
    }
}

void Fmyc_Roller::setWildBgUp() {
    // The row is raised before it's compared: with three results, a mask in row 2 becomes 3 and
    // leaves, one in row 0 becomes 1 and stays.
    for (Fmyc_ItemMask* mask : Masks()) Fmyc::Climb(mask, ++mask->m_iPlace >= ResultCount());
}

}  // namespace SLOTCOMMON_NS
