#include "slots/themes/zezo/Zezo_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

void Zezo_FrameUILayer::onEnter() {
    constexpr float kPanelX = -525.18f;
    ZezoFrame::onEnter();
    Node* panel = Node::create();
    addChild(panel);
    AddSlotPicture(panel, "dozirar_frame_info3bg.png", {kPanelX, 65});
    AddSlotPicture(panel, "dozirar_frame_info3logo.png", {kPanelX, 84});
    AddSlotPicture(panel, "dozirar_frame_info2logo.png", {kPanelX, 234});
    SetUpFreePanel(panel, {"eff_spine_dozirar_bsl_x", {kPanelX, 167}, {kPanelX, 44}, {-523, 167}});

    Node* win = AddWinAndTips(280);
    AddSlotPicture(win, "dozirar_frame_topcoinbg.png")->setLocalZOrder(-1);
    AddSlotPicture(win, "dozirar_frame_topcoinlogo.png", {0, 36})->setLocalZOrder(-1);
    SetFrameType(false);
}

void Zezo_FrameUILayer::SetFrameType(bool freeGame) {
    constexpr const char* kFreeScenery = "eff_spine_dozirar_freegame_bg_x";
    for (const char* name : {"pMainAni", "pFreeAni", "pFreeKuang"}) removeChildByName(name);
    if (!freeGame)
        return AddSkeleton(this, "eff_spine_dozirar_bg_x", {.loop = "ani"}, {}, -1)->setName("pMainAni");
    AddSkeleton(this, kFreeScenery, {.loop = "bg_d"}, {}, -1)->setName("pFreeAni");
    Node* border = AddSkeleton(this, kFreeScenery, {.loop = "bg_u"}, {0, 8}, 1);
    border->setName("pFreeKuang");
    border->setScale(kZezoBoardScale);
}

// The old win doesn't wait for the tips.
void Zezo_FrameUILayer::ShowWinPanel(bool show) {
    ZezoFrame::ShowWinPanel(show);
    m_pMultipleNode->setVisible(show);
}

// New free games begin with the plainest badge, whatever the last ones have reached.
void Zezo_FrameUILayer::ShowFreeMultiple(bool isCollected) {
    ZezoFrame::ShowFreeMultiple(isCollected);
    const int total = m_iFreeTotalMultiple;
    if (total == 0 || total >= 5)
        m_pBadge->CallBackAniChange(true, total >= 100 ? 3 : total >= 50 ? 2 : total >= 10 ? 1 : 0);
}

}  // namespace SLOTCOMMON_NS
