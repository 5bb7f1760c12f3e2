// What widgets of the table games, the chat and the game connections ask of their owners.
#pragma once

#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/Bytes.h"
#include "framework/framework.h"

struct CM_ChatMsgInfo;
struct CM_ActRewarBullInfo;

namespace ns_agame_qv_game {

// The host of the widgets at a table. All calls come on the main thread; the rules of IGameBaseCallBack hold.
class IGameCallBack : public IGameBaseCallBack {
public:
    virtual void CallBackSendCard(int, int, int) {}
    virtual void CallBackSendCardEnd(int) {}
    virtual void CallBackAutoSendCard() {}
    // Playing by itself, on or off.
    virtual void CallBackSetTuoGuan(bool on) {}
    virtual void CallBackGameStart() {}
    virtual void CallBackQuitGame() {}
    virtual void CallBackClickQuickToLobby() {}
    virtual void CallBackChangeTable(int) {}
    virtual void CallBackStandUp() {}
    virtual void CallBackShowRule() {}
    virtual void CallBackShowAwardChange() {}
    virtual void CallBackGameEndAuto(int) {}
    virtual void CallBackSitDown(int, int) {}
    virtual void CallBackGetSendCard() {}
    virtual void CallBackSendFaceAni(int, int) {}
    virtual void CallBackShowPlayerDetails(int) {}
    virtual void CallBackContinue() {}
    virtual void CallBackTimeOut(int, int) {}
    virtual void CallBackQuickGame(int) {}
    virtual void CallBackRecordCard(int, int) {}
    virtual void CallBackDealCard(int, int, int) {}
    virtual int GetRoomType() { return 0; }
    virtual bool UseDefaultTopStartTime(int, Node*) { return false; }
    virtual void CallBackSendUserActiveInfo(int) {}
    virtual void CallBackNowNextGameTime(int) {}
};

}  // namespace ns_agame_qv_game

// An observer of the lobby's chat connection. Messages are whole records with their heads.
class IWorldChatCallBack {
public:
    virtual ~IWorldChatCallBack() = default;
    virtual void CallBackPlayerTalk(const CM_ChatMsgInfo& message) {}
    virtual void CallBackWorldChatEnd() {}
    virtual void CallBackPlayerInfoOK() {}
    virtual void CallBackPlayerOnline(int userId, int state, int lastOnlineTime, int extra) {}
    virtual void CallBackSendPropBull(Bytes message) {}
    virtual void CallBackSlotsBull(Bytes message) {}
    virtual void CallBackActRewardBull(const CM_ActRewarBullInfo& bulletin) {}
    virtual void CallBackQuestionActInfo(Bytes message, int type) {}
};

// The game logic behind a BBaseGameManage.
class IBGameCallBack {
public:
    virtual ~IBGameCallBack() = default;
    // Kind 0: the connection failed or is lost, and `code` says how. Kind 1: the server ends the game; then
    // `code` is its kind and `sub` its urgency.
    virtual void CallBackGameError(int kind, int code, int sub, const std::string& text) = 0;
    // 0 or less is success.
    virtual void CallBackAuthenResult(int result, int serverId, int lockServerId, int gameId) = 0;
    virtual void CallBackHandleMainSocketNetMsg(Bytes message) = 0;
    // Sees a message on arrival, before the queue; true consumes it.
    virtual bool CallBackFirstHandleMainSocketNetMsg(Bytes message) { return false; }
    virtual void CallBackHandleAllSocketNetMsg(Bytes message) = 0;
    virtual void CallBackHandleActiveMoney(int kind, int amount) {}
    virtual void CallBackHandleActGameBaseTaskInfo(Bytes message) {}
    virtual void CallBackHandleActGameBaseTaskTips(int, const std::string& text) {}
    virtual void CallBackHandleActGameGetLiBao(Bytes message) {}
};
