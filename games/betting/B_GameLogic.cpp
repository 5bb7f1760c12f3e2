#include "games/betting/B_GameLogic.h"

#include "games/betting/B_GameView.h"

namespace ns_bgame_qv_game {

void B_GameLogic::onExit() {
    PZGameLayer::onExit();
    CloseAllSocketConnect(false);
}

void B_GameLogic::BlockGetServerInfo() {
    const B_GlobalInfo& info = m_GlobalInfo;
    const Seat seat{info.m_iLockRoomID, info.m_iLockServerID};
    EnterRoom(info.m_iGameID, info.m_llMoney, seat.lockServerId > 0 ? std::optional(seat) : std::nullopt);
}

void B_GameLogic::ConnectServer() {
    GetEnterServerInfo(m_GlobalInfo.m_iGameID, m_GlobalInfo.m_llMoney);
    IniMainSocketAuthen(true);
}

void B_GameLogic::CallBackGameError(int kind, int code, int, const std::string& text) {
    // To the view, the connection's own code for that would be a login that went well.
    const bool isTooPoor = kind == 0 && code == -1;
    m_pGameView->CallBackGameError(kind, isTooPoor ? kTooPoorForRooms : code, text);
}

void B_GameLogic::CallBackAuthenResult(int result, int serverId, int lockServerId, int gameId) {
    m_pGameView->CallBackAuthenResult(result, serverId, lockServerId, gameId);
}

void B_GameLogic::CallBackAuthenResOK(int state) {
    if (state == 1) m_iLockMsgCount = 0;
    m_pGameView->CallBackAuthenResOK(state);
}

bool B_GameLogic::CallBackFirstHandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kGameNetTest: m_pGameView->HandleTestNetNotice(message); return true;
        case kBBankUpdate: m_pGameView->HandleGameBankUpdateRes(message); return true;
        case kBLevel: m_pGameView->HandlePlayerUpdateLv(message); return true;
        default: return false;
    }
}

void B_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kBGameInfo: return m_pGameView->HandleGameInfoRes(message);
        case kBPlayerInfo: return m_pGameView->HandlePlayerInfo(message);
        case kBAgainLogin: return m_pGameView->HandleAgainLoginRes(message);
        case kBRefreshUser: return m_pGameView->HandleRefreshUserInfo(message);
        case kBBetLimits: return m_pGameView->HandleGameBetUnLockInfo(message);
        case kGameCoinRankRes: return m_pGameView->HandleCoinRankInfo(message);
        default: return;
    }
}

void B_GameLogic::CallBackHandleAllSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kBChat: return m_pGameView->HandleGameChatInfo(message);
        case kGameVipEntered: return m_pGameView->CallBackShowIntoGameTips(std::string(AsText(message)));
        case kGameBulletin:
            if (m_GlobalInfo.m_iBullOff == 0) CallBackShowBullInfo(message);
            return;
        default: return;
    }
}

void B_GameLogic::CallBackShowBullInfo(Bytes message) { m_pGameView->CallBackShowBullInfo(message); }

void B_GameLogic::CallBackHandleActGameBaseTaskInfo(Bytes message) {
    m_pGameView->CallBackHandleActGameBaseTaskInfo(message);
}

void B_GameLogic::CallBackHandleActiveMoney(int kind, int amount) {
    m_pGameView->CallBackHandleActiveMoney(kind, amount);
}

}  // namespace ns_bgame_qv_game
