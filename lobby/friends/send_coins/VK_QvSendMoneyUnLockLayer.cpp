#include "lobby/friends/send_coins/VK_QvSendMoneyUnLockLayer.h"

#include "common/award/AwardKind.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/friends/SocialParts.h"

void VK_QvSendMoneyUnLockLayer::onEnter() {
    constexpr char kEffect[] = "vorn_functionaward_EFF_universal";
    constexpr int kYouMaySend = 489;
    constexpr float kSeconds = 3;
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_send_money.plist", "VK_lobby_send_money_word.plist"});
    AddModalMask(this);
    for (const char* frame : {"XK_give_lock_title_bg.png", "XK_give_lock_title.png"})
        AddFrame(this, frame, ScreenMiddle() + Vec2(0, 212));
    ExSkeletonAnimation* back = AddSkeleton(this, kEffect, {"cx_down", "loop_down"}, ScreenMiddle(), 1);
    AttachToSlot(back, "daoju", CreateFrame("XK_give_lock_icon.png"));
    AddSkeleton(this, kEffect, {"cx_up", "loop_up"}, ScreenMiddle(), 2);
    AddText(this, LobbyText(kYouMaySend), {28, {120, 175, 209}}, ScreenMiddle() + Vec2(0, -190), 3);
    RunLater(this, kSeconds, [this] { CallBackShowAnEnd(); });
}

void VK_QvSendMoneyUnLockLayer::CallBackShowAnEnd() {
    m_pCallBack.Call(&IGameBaseCallBack::CallBackGetAward, kAwardLevel, 0);
    removeFromParent();
}
