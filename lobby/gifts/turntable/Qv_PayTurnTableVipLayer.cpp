#include "lobby/gifts/turntable/Qv_PayTurnTableVipLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/hooks/ShopHooks.h"

void Qv_PayTurnTableVipLayer::onEnter() {
    constexpr int kForHigherVipsText = 5;
    constexpr Color3B kRed = {248, 119, 117};
    PZGameLayer::onEnter();
    AddPlist("comm_msg_box_res.plist");
    AddModalMask(this, 180);
    Sprite* frame = AddStretched(this, "VK_tc_3.png", {560, 310}, {});
    const float middle = MiddleOf(*frame).x;
    PutAt(frame,
          CreateRow({CreateFrame(FormatText("XK_vip_level_icon%d.png", m_iLevel)),
                     CreateText(ShopHooks::vipName(m_iLevel - 1) + " VIP", {.size = 34, .color = kRed})}),
          {middle, 232});
    AddText(frame, ActivityText(kForHigherVipsText), {.size = 28, .color = kRed}, {middle, 182});

    ui::Button* cross =
        CreateButton("VK_btn_close.png", "pBtnCloseVip", [this] { CloseWindow(this); }, {.zoom = 0.08f});
    PutAt(frame, cross, CornerOf(*frame) - Vec2{15, 15}, 10);
    PutAt(frame, CreateShopButton(), {middle, 70}, 10);
}

ui::Button* Qv_PayTurnTableVipLayer::CreateShopButton() const {
    constexpr int kMissingText = 7, kToShopText = 16;
    ui::Button* button =
        CreateButton(kGreenButton, "pBtnGoToShop", WithClick(m_goToShop), {.scale = 0.8f, .zoom = 0.08f});
    const std::string missing =
        FormatText(ActivityText(kMissingText), VK_LogicLayer::GetVipLackInfullNum(m_iLevel - 1));
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look) continue;
        const auto addLine = [look](const std::string& text, float lift) {
            return PutAt(look, ComMethod::CreateButtonTTF(text, 26, kCaptionGreen),
                         MiddleOf(*look) + Vec2{0, lift});
        };
        ComMethod::SetLabelScaleByMaxWidth(addLine(ActivityText(kToShopText), 13), 158);
        addLine(missing, -13);
    }
    return button;
}
