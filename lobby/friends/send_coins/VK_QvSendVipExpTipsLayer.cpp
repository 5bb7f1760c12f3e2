/*
 * Builds a framed notice with the reason on top and a panel with a button below. The button closes
 * nothing here itself; it hands over to the window underneath through GotoFinishCondition, so
 * m_pWindow has to outlive this layer.
 */
#include "lobby/friends/send_coins/VK_QvSendVipExpTipsLayer.h"

#include "framework/Text.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"

void VK_QvSendVipExpTipsLayer::Build() {
    constexpr int kWhyNot = 496, kBecomeVip = 498, kToShop = 20;
    Sprite* frame = AddStretched(this, "VK_tc_3.png", {700, 480}, ScreenMiddle());
    PutAt(frame,
          CreateButton("VK_btn_close.png", "BtnCloseVipTips", [this] { onBtnClose(); },
                       {.scale = 0.95f, .zoom = 0.08f}),
          {686, 468});
    // Each piece between "!@" marks becomes a line of its own. std::exchange passes the old height
    // and then lowers it, so lines stand at 432, 397, 362 and so on.
    float y = 432;
    for (const std::string& line : CutString(LobbyText(kWhyNot), "!@"))
        AddText(frame, line, {28, {248, 119, 117}}, {350, std::exchange(y, y - 35)});

    Sprite* panel = AddFrame(frame, "VK_zs_bg_3.png", {350, 241});
    const float middle = MiddleOf(*panel).x;
    AddFrame(panel, "VK_give_guide_icon_vip.png", {middle, 130});
    AddText(panel, LobbyText(kBecomeVip), {24, {175, 47, 80}}, {middle, 245});
    ui::Button* go =
        CreateButton(kGreenButton, "BtnToShop", Calls(this, &VK_QvSendVipExpTipsLayer::onBtnGoto),
                     {.caption = ButtonText(kToShop), .captionSize = 35, .scale = 0.9f});
    PutAt(panel, go, {middle, -38});
}

void VK_QvSendVipExpTipsLayer::onBtnGoto() {
    PlayClick();
    m_pWindow->GotoFinishCondition(VK_QvSendMoneyLayer::kShop);
}
