/*
 * Lays out a box with a text, an icon and two buttons, and acts on the button pressed. Each
 * handler first tells the room list through m_pOwner, then logs which way the player took, then
 * removes the layer. The list is held weakly, so both handlers work without it: the choice is
 * still logged and the box still goes.
 */
#include "lobby/rooms/VK_ShowRpChangeLayer.h"

#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"

// With kUseExchangeHint.
enum ExchangeHintUse { kFollowsHint = 0, kClosesHint = 1 };

VK_ShowRpChangeLayer::VK_ShowRpChangeLayer(VK_QvGameRoomLayer* owner) : m_pOwner(owner) {}

void VK_ShowRpChangeLayer::onEnter() {
    constexpr int kEnoughForPrizeText = 351;
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist"});
    AddModalMask(this);
    Sprite* panel = AddStretched(this, "VK_tc_3.png", {540, 340}, ScreenMiddle());
    const float middle = MiddleOf(*panel).x;

    // Each line is anchored at its top edge and starts 35 below the one before, so three lines
    // start at 246, 211 and 176.
    float y = 246;
    for (const std::string& line : BaseGlobal::CutString(LobbyText(kEnoughForPrizeText), "!@")) {
        AddText(panel, line, {28, {248, 119, 117}, kRegular, {0.5f, 1}}, {middle, y});
        y -= 35;
    }
    // The text of each language leaves a gap for it.
    const Vec2 iconPlace = g_GlobalGameInfo.m_iLanguageType == 2 ? Vec2(287, 194) : Vec2(145, 193);
    PutAt(panel, CreatePicture("VK_xf_icon_exchange.png"), iconPlace)->setScale(0.4f);

    PutAt(panel, CreateDialogButton(ButtonColor::Green, kCaptionOk, [this] { OnBtnGoToChange(); }),
          {middle, 106})
        ->setAnchorPoint({0.5f, 1});
    PutAt(panel, CreateButton("comm_msg_close.png", "BtnClose", [this] { OnBtnClose(); }),
          CornerOf(*panel) - Vec2(31, 32));
    ComMethod::DoPopAni(panel, 0.75f, true);
}

void VK_ShowRpChangeLayer::OnBtnGoToChange() {
    PlayClick();
    if (m_pOwner) m_pOwner->OnBtnAwardChange();
    LogUse(kUseExchangeHint, kFollowsHint);
    // This comes last, since the layer may be destroyed here and its members with it.
    removeFromParent();
}

void VK_ShowRpChangeLayer::OnBtnClose() {
    if (m_pOwner) m_pOwner->ShowRpHandAndTips();
    LogUse(kUseExchangeHint, kClosesHint);
    removeFromParent();
}
