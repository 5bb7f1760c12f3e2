/*
 * Draws what surrounds the reels: statues, gems, horses and a line of changing tips. onEnter
 * builds all but the horses, so the calls for gems and horses have to come after it. Gems are only
 * shown and hidden, while horses are made anew and take the statues' place as long as they stand.
 * The tips turn on a timer of their own, and m_bFreeGame decides whether the arena's tip takes
 * part.
 */
#include "slots/themes/roma/Roma_FrameUILayer.h"

#include "common/ComMethod.h"
#include "common/labels/MyTTFLabel.h"
#include "common/pieces/Skeletons.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

namespace {

// Shared by the frame and the horses, which have to match in place and scale.
constexpr Vec2 kReelFramePlace{0, 24};
constexpr float kReelFrameScale = 1.03f;

constexpr Color3B kRedWords{255, 109, 84}, kPaleWords{255, 218, 149};
// Takes the value 0 for itself, so the text with index 0 cannot be used in a tip.
constexpr int kBonusPicture = 0;  // in place of a text
struct TipPiece {
    int text;
    Color3B color = {};
};
struct RomaTip {
    float size;
    std::vector<TipPiece> pieces;
};

Node* CreateTipPiece(const TipPiece& piece, float size) {
    const Color4B kOutline{106, 14, 0, 255};
    if (piece.text == kBonusPicture) return CreateSlotPicture("romax_bg_sumbol_bonus.png");
    MyTTFLabel* words = ComMethod::CreateButtonOutLineTTF(Slot_BaseText::g_szGameText[piece.text], size, 1);
    words->setGradientOutLineColorBegin(kOutline);
    words->enableOutline(kOutline, 2);
    words->setTextColor(Color4B(piece.color));
    return words;
}

}  // namespace

// In place of the plain grid.
void Roma_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pStatue = {AddSlotPicture(this, "RomaX_main_diaosu.png", {-563, -85.53f}),
                 AddSlotPicture(this, "RomaX_main_diaosu.png", {563, -85.53f})};
    // Both statues use one picture; the right one is mirrored to face the other way.
    m_pStatue.back()->setScaleX(-1);
    AddSlotPicture(this, "RomaX_main_fg.png", kReelFramePlace)->setScale(kReelFrameScale);
    AddSlotPicture(this, "Romax_bg_c_z.png", {462.1f, -52.5f});
    for (int slot = 0; slot < Roma::kGemSlots; ++slot) {
        m_pGem[slot] = AddSlotPicture(this, "RomaX_basegame_baoshi.png", Getpos(slot));
        m_pGem[slot]->setName(FormatText("gem%d", slot + 1));
    }
    // The gems have just been made visible; a game starts with none lit.
    ClearLanBaoshi();
    AddSkeleton(this, "eff_spine_XK_RomaX_bj_chuanglian", {.loop = 0});
    AddTips();
}

// --- gems

Vec2 Roma_FrameUILayer::Getpos(int slot) {
    constexpr float kHeights[Roma::kGemSlots] = {-199, -156, -112.5f, -67, -24, 19, 62.5f};
    // Slots go from the bottom up. One out of range gets the nearest end: -1 gives -199, and 9
    // gives 62.5.
    return {-460.91f, kHeights[std::clamp(slot, 0, Roma::kGemSlots - 1)]};
}

// Only lights gems and puts none out, so going from five to three needs ClearLanBaoshi first. More
// gems than slots light them all; zero or less changes nothing.
void Roma_FrameUILayer::SetLanbaoshiNum(int gems) {
    for (int slot = 0; slot < std::min(gems, Roma::kGemSlots); ++slot) m_pGem[slot]->setVisible(true);
}

void Roma_FrameUILayer::ClearLanBaoshi() {
    for (const auto& gem : m_pGem) gem->setVisible(false);
}

// --- horses

void Roma_FrameUILayer::CreateJinma(Horses how) {
    // Horses already there would otherwise stay with nothing pointing to them. This also shows the
    // statues again, which is why they are hidden only at the end.
    RemoveChildJinma();
    const Motion stand{.loop = int{kHorsesStand}};
    ExSkeletonAnimation* horses =
        AddSkeleton(this, "eff_spine_XK_RomaX_freegame_jinma", how == kHorsesCome ? Motion{int{how}} : stand,
                    kReelFramePlace, -1);
    horses->setScale(kReelFrameScale);
    // The wait is put on the horses and not on this layer, because the callback uses their bare
    // pointer.
    if (how == kHorsesCome) RunLater(horses, 3.67f, [horses, stand] { PlayMotion(horses, stand); });
    m_pJinmaAni = horses;
    for (const auto& statue : m_pStatue) statue->setVisible(false);
}

void Roma_FrameUILayer::RemoveChildJinma() {
    if (Node* horses = std::exchange(m_pJinmaAni, nullptr).get()) horses->removeFromParent();
    for (const auto& statue : m_pStatue) statue->setVisible(true);
}

// --- tips

void Roma_FrameUILayer::AddTips() {
    // Indices into g_szGameText; a tip's texts follow one another from there. The arena's tip
    // reads 18, 19, the bonus picture, 20, 21.
    constexpr int kGemText = 5, kFourGemsText = 9, kSevenGemsText = 13, kArenaText = 18;  // the first piece
    const RomaTip tips[kTips] = {
        {22, {{kGemText, kRedWords}, {kGemText + 1, kPaleWords}, {kGemText + 2, kRedWords}}},
        {22, {{kFourGemsText, kRedWords}, {kFourGemsText + 1, kPaleWords}, {kFourGemsText + 2, kRedWords}}},
        {20,
         {{kSevenGemsText, kPaleWords},
          {kSevenGemsText + 1, kRedWords},
          {kSevenGemsText + 2, kPaleWords},
          {kSevenGemsText + 3, kRedWords}}},
        {20,
         {{kArenaText, kPaleWords},
          {kArenaText + 1, kRedWords},
          {kBonusPicture},
          {kArenaText + 2, kPaleWords},
          {kArenaText + 3, kRedWords}}}};
    for (int index = 0; index < kTips; ++index) {
        Node* tip = Node::create();
        // Lets the fade in CreateTipsByIndex, which acts on the tip alone, reach its words and
        // picture.
        tip->setCascadeOpacityEnabled(true);
        tip->setPosition(-1, 238.5f);
        tip->setVisible(index == 0);
        addChild(tip, 0, FormatText("tip%d", index));
        m_pTips[index] = tip;
        std::vector<Node*> pieces;
        for (const TipPiece& piece : tips[index].pieces)
            tip->addChild(pieces.emplace_back(CreateTipPiece(piece, tips[index].size)));
        // Done after all pieces exist, since the place of each depends on the widths of the
        // others.
        ComMethod::BePlacedInTheMid(pieces, {});
    }
    // The first change comes after 4 seconds, the later ones every 4.5.
    schedule(&Roma_FrameUILayer::TurnTips, 4.5f, kRepeatForever, 4);
}

void Roma_FrameUILayer::TurnTips(float) {
    constexpr int kTurnsOfArenaTip = 3;
    // The arena's tip stays for three turns of the timer: the hold goes to 1 and 2 and returns,
    // and at 3 the next tip comes, 13.5 seconds in all.
    if (m_iTipsIndex == kArenaTip && ++m_iTipsHold < kTurnsOfArenaTip) return;
    m_iTipsHold = 0;
    // In free games the round ends one tip earlier. If the arena's tip is up when they begin, it
    // is not below this limit, so the next is tip 0.
    const int last = m_bFreeGame ? kArenaTip - 1 : kArenaTip;
    m_iTipsIndex = m_iTipsIndex < last ? m_iTipsIndex + 1 : 0;
    CreateTipsByIndex(m_iTipsIndex);
}

void Roma_FrameUILayer::CreateTipsByIndex(int index) {
    if (index < 0 || index >= kTips) return;
    for (int tip = 0; tip < kTips; ++tip) m_pTips[tip]->setVisible(tip == index);
    // Starts from nothing, or the tip would flash in full before it fades in.
    m_pTips[index]->setOpacity(0);
    m_pTips[index]->runAction(FadeIn::create(0.5f));
}

}  // namespace SLOTCOMMON_NS
