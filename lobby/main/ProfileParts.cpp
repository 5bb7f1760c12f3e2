#include "lobby/main/ProfileParts.h"

#include "app/GameSceneBase.h"
#include "common/LobbyTexts.h"
#include "common/messages/TipOnce.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"

LevelProgress PlayersLevel() {
    constexpr int kHighest = 100;
    // The record has a float: 12.29 arrives as 12.2899.
    const double exact = VK_LogicLayer::m_UserInfo.fNowExp + 0.0001;
    if (!(exact >= 0 && exact < kHighest + 1)) return {};
    const int level = static_cast<int>(exact);
    return {level, static_cast<int>((exact - level) * 100)};
}

int FrameInUse() {
    const int frame = VK_LogicLayer::m_UserInfo.iUsePropID1;
    return VK_LogicLayer::shareLogicLayer()->JudgePropTime(frame) > 0 ? frame : 0;
}

void WatchPlayersLook(Node* part, std::function<void()> redraw) {
    const auto look = [] {
        const int talisman = VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo.iLuckID;
        const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        return std::tuple(user.szNickName, user.iShowID, user.iHeadImgState, user.szCustomHeadUrl,
                          VK_LogicLayer::GetVip(), FrameInUse(), talisman);
    };
    const auto check = [look, before = look(), redraw = std::move(redraw)](float) {
        if (look() != before) redraw();
    };
    part->schedule(check, "look", 1);
}

RaVuzo_DedeViri* CreateProfileAvatar(int head, int frameItem, int mode) {
    constexpr int kPlainFrame = 100;
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    const int frame = RaVuzo_DedeViri::GetUserIconKuanType(VK_LogicLayer::GetVip(), kPlainFrame);
    auto* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(user.iUserID, user.szImgUrl, head, {118, 118}, frame, frame == kPlainFrame ? 22 : 30,
                         {}, frameItem, 30, mode);
    return avatar;
}

void OnCross(Node* window, std::function<void()> close) {
    if (auto* cross = window->find<ui::Button>("Button_Close")) cross->setZoomScale(0.02f);
    ConnectCross(window, WithClick(std::move(close)));
}

void Tell(PZGameLayer* layer, int lobbyText, MessageBoxType type, float seconds) {
    GameSceneBase::ShowMsgBox(0, VK_QvGameText::g_szGameText[lobbyText], type, layer, {}, {}, seconds);
}

bool HasSeen(const char* key) { return UserDefault::getInstance()->getIntegerForKey(key) != 0; }

void RememberSeen(const char* key) {
    UserDefault::getInstance()->setIntegerForKey(key, 1);
    UserDefault::getInstance()->flush();
}

void AddHint(Node* parent, const char* name, int lobbyText, TipsSide arrow, const Vec2& place,
             float seconds) {
    ShowTimedTip(parent, {.name = name,
                          .text = VK_QvGameText::g_szGameText[lobbyText],
                          .look = {.fontSize = 26, .side = arrow, .arrow = 50},
                          .place = place,
                          .seconds = seconds,
                          .z = 30});
}

void AddRedDot(Node* parent, const Vec2& place, const std::string& name) {
    AddFrame(parent, kRedDot, place, {.scale = 0.8f, .z = 10, .name = name});
}
