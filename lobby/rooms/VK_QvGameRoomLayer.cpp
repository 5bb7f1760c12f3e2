#include "lobby/rooms/VK_QvGameRoomLayer.h"

#include "app/GameSceneBase.h"
#include "common/pieces/Buttons.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/EndWaiting.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/rooms/VK_ShareAwardLayer.h"

namespace {

// Its own, and those of the buttons, icons and bubbles that it shares with the lobby.
constexpr const char* kRoomListSheets[] = {"VK_lobby_room.plist",     "VK_lobby_room_word.plist",
                                           "VK_lobby_room_vip.plist", "comm_msg_box_res.plist",
                                           "VK_lb_player_info.plist", "VZ_comm_kuang_res.plist"};

}  // namespace

void VK_QvGameRoomLayer::onEnter() {
    RoomListLayer::onEnter();
    Logic().setWebMsgInterface(this);
    for (const char* sheet : kRoomListSheets) AddPlist(sheet);
    log("QvGameRoomLayer -----create");
    addLobbyElement();
    AutoIntoGame();
    Logic().SendGetRoomOnlineNum(0, this);
    SetTimer(kReturnTimer, 0.1f, 1);
}

void VK_QvGameRoomLayer::onExit() {
    RoomListLayer::onExit();
    Logic().RemoveWebMsgInterface(this);
    m_vcShowRoomItem.clear();
    m_iTriedRoom = 0;
    LobbyEntry::m_iIFLobbyIntoRoom = 0;
}

void VK_QvGameRoomLayer::OnTimer(int id) {
    if (id == kTipTimer) RemoveExchangeTip();
    if (id == kReturnTimer && LobbyEntry::m_iIFLobbyIntoRoom == 0) CheckReturnFromGame();
}

// Who has won tickets may exchange them, or tell others.
void VK_QvGameRoomLayer::CheckReturnFromGame() {
    const UserInfoDef& user = User();
    const int ticketsToExchange = user.iRoomTimerValue;
    if (HasFlag(UserFlag::kTicketReminder) && ticketsToExchange > 0 && user.iLottery >= ticketsToExchange)
        return ShowRpChangeTips();

    const int games = user.iPlayValue1, won = user.iPlayValue2;
    const int ticketsToShare = VK_LogicLayer::m_LobbyInfo.iRoomTimerSwitch;
    log("QvGameRoomLayer::OnTimer [%d][%d][%d][%d]", ticketsToShare, games, won, ticketsToShare);
    if (ticketsToShare > 0 && games > 0 && HasFlag(UserFlag::kShareIsPaid) && won >= ticketsToShare) {
        addChild(make<VK_ShareAwardLayer>(this), WindowOrder());
        GameSceneBase::CloseMsgBox();
    }
    ResetPlayCounters();
}

void VK_QvGameRoomLayer::ResetPlayCounters() { User().iPlayValue1 = User().iPlayValue2 = 0; }

void VK_QvGameRoomLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type == kWebGetRoomOnlineNum && result == 0) ShowOnlineNumbers();
    if (type != kWebGetAwardChangeInfo && type != kWebWheelSigninInfo) return;
    if (!EndWaiting(this, {result, text})) return;
    if (type == kWebGetAwardChangeInfo) return ShowAwardChangeLayer();
    OpenWindow(windows::kSignInWheel);
}

void VK_QvGameRoomLayer::OnBtnQuit() {
    setVisible(false);
    PlayClick();
    QuitRoom();
}

void VK_QvGameRoomLayer::OnBtnHelp() {
    OpenWindow(windows::kRules);
    LogUse(kUseRoomList, kReadsRules);
}

void VK_QvGameRoomLayer::OnInviteFriendRoom(const std::string& code) {
    constexpr int kFriendsRoom = 101;
    setVisible(false);
    QuitRoom();
    if (VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer())
        lobby->CallBackLobbyEvent(kFriendsRoom, code);
}

void VK_QvGameRoomLayer::AutoActiSmallGame() {
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->CallBackIntoGame(-1, 0, 0, {});
}
