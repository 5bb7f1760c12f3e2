// The pages over the map of islands: its rules, and why an island can't be claimed.
#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/gifts/island/VK_QvIslandGiftLayer.h"

namespace {

Node* AddIslandPage(Node* window) {
    Node* page = AddGroup(window, ScreenMiddle(), 100);
    AddModalMask(page, 180);
    return page;
}

ui::Button* CreatePageCross(Node* page) {
    return CreateButton("HDXB_zy_btn_gb.png", "btnClosePage", WithClick([page] { page->removeFromParent(); }),
                        {.zoom = 0.02f});
}

}  // namespace

void VK_QvIslandGiftLayer::onBtnRule() {
    Node* page = AddIslandPage(this);
    auto* rules = AddSkeleton(page, "vorn_rule_EFF_HDXB", {"cx", "idle"});
    AttachToSlot(rules, "title", CreateFrame("HDXB_rule_bt.png"));
    AttachToSlot(rules, "gz1", CreateFrame("HDXB_rule_gz_y.png"));
    AttachToSlot(rules, "gz2", CreateFrame("HDXB_rule_gz_z.png"));
    AttachToSlot(rules, "close", CreatePageCross(page));
}

void VK_QvIslandGiftLayer::ShowPearNotEnathTips(bool isLocked) {
    Node* page = AddIslandPage(this);
    AddFrame(page, "HDXB_tc_d.png");
    AddFrame(page, isLocked ? "HDXB_tc_wz_1.png" : "HDXB_tc_wz.png", {},
             {.name = isLocked ? "pLockedTips" : "pPearlTips"});
    AddSkeleton(page, "vorn_tc_EFF_HDXB", {"cx", "idle"});
    PutAt(page, CreatePageCross(page), {249, 132});
}
