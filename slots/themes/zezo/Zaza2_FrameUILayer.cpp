#include "slots/themes/zezo/Zaza2_FrameUILayer.h"

namespace SLOTCOMMON_NS {

void Zaza2_FrameUILayer::onEnter() {
    ZezoFrame::onEnter();
    Node* panel = ScenePart("free_node");
    const Node* plate = panel->find("FreeGameMulBj");
    const Vec2 multiple = kZaza2Style.freeMultiplePlace;
    SetUpFreePanel(
        panel, {"eff_spine_dozirar_bslcz", plate ? PlaceIn(panel, plate) : multiple, {-520, 90}, multiple});
    AddWinAndTips(282);
}

void Zaza2_FrameUILayer::ShowFreeMultiple(bool isCollected) {
    constexpr int kLeastWithBadge = 20;
    ZezoFrame::ShowFreeMultiple(isCollected);
    m_pBadge->setVisible(m_iFreeTotalMultiple >= kLeastWithBadge);
}

// The scatters' win is added after it.
int64_t Zaza2_FrameUILayer::LimitProduct(int64_t product) const {
    const Zaza2_GameInfoNotice& result = Zaza2_GameLogic::m_gameInfo;
    const bool isCut = result.llTotalWin >= 1 && product > AddAmount(result.llTotalWin, OrbBagShare());
    return ZezoFrame::LimitProduct(isCut ? std::max<int64_t>(result.llTotalWin - result.ScatterWin(), 0)
                                         : product);
}

}  // namespace SLOTCOMMON_NS
