#include "slots/themes/train/Train_Icon.h"

#include <algorithm>

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/train/Train_Coins.h"
#include "slots/themes/train/Train_GameLogic.h"

namespace SLOTCOMMON_NS {

using namespace Train;

namespace {

constexpr const char *kBonusPlate = "slot_vado_symbols_2_7.png",
                     *kFullBonusPlate = "slot_vado_symbols_2_8.png";

Vec2 MiddleOf(const Node* node) {
    return Vec2(node->getContentSize().width, node->getContentSize().height) / 2;
}

}  // namespace

void Train_Icon::ShowPlain(int id) {
    AllAboardIcon::setIcon(id);
    m_pPicture->removeAllChildren();
}

void Train_Icon::setIcon(int id) {
    ShowPlain(id);
    if (id != kBonus) return;
    std::vector<int> kinds(AllAboardState::m_iGameMode == kFreeGame ? Random::between(1, kMostCoins) : 1);
    std::ranges::generate(kinds, RandomCoin);
    ShowCoins(kinds);
}

void Train_Icon::setIcon(int id, int cell) {
    ShowPlain(id);
    if (id != kBonus) return;
    std::vector<int> kinds;
    for (const int member : TrainLogic().GroupOn(cell)) kinds.push_back(TrainLogic().m_board.kind[member]);
    if (kinds.empty()) kinds.push_back(kNoCoin);
    ShowCoins(kinds);
}

void Train_Icon::ShowCoins(const std::vector<int>& kinds) {
    const int count = static_cast<int>(kinds.size());
    ShowPicture(count == kMostCoins ? kFullBonusPlate : kBonusPlate);
    for (int i = 0; i < count; ++i) {
        Sprite* coin = AddSlotPicture(
            m_pPicture.get(), kinds[i] == kTrainCoin ? "slot_vado_symbols_2_1.png" : PictureOf(kBonus),
            MiddleOf(m_pPicture.get()) + getBonusPos(count, i));
        coin->setScale(getBonusScale(count));
        coin->setCascadeOpacityEnabled(true);
        Node* value =
            kinds[i] > 0 ? static_cast<Node*>(createBonusMulLabel(kinds[i])) : createBonusJP(kinds[i]);
        if (!value) continue;
        value->setPosition(MiddleOf(coin) + Vec2(kinds[i] > 0 ? -7 : 0, 0));
        coin->addChild(value);
    }
}

// A dark picture lies on the symbol, within its outline.
void Train_Icon::setMaskIcon(int id) {
    if (!m_pMaskStencil) CreateMask();
    ShowPlain(id);
    m_pBonusBg->setVisible(m_iIconId == kBonus);
    m_pMaskStencil->setVisible(m_iIconId != kBonus);
    ChangeSlotPicture(m_pMaskStencil.get(), PictureOf(m_iIconId));
}

void Train_Icon::CreateMask() {
    m_pBonusBg = CreateSlotPicture(kBonusPlate);
    addChild(m_pBonusBg.get(), -1);
    m_pMaskStencil = Sprite::create();
    ClippingNode* outline = ClippingNode::create(m_pMaskStencil.get());
    outline->setAlphaThreshold(0.1f);
    AddSlotPicture(outline, "slot_vado_symbols_zz.png");
    addChild(outline);
}

}  // namespace SLOTCOMMON_NS
