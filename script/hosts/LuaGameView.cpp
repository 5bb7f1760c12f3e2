#include "script/hosts/LuaGameView.h"

#include "app/GameSceneBase.h"
#include "app/LobbyEntry.h"
#include "app/hooks/PurchaseHooks.h"
#include "app/net/ConnectionNotice.h"
#include "app/net/GameProtocol.h"
#include "common/BaseText.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr int kStartTimer = 100, kGameStartMessage = 0xA001;
constexpr float kStartSeconds = 15;

}  // namespace

LuaGameView::LuaGameView() : ScriptHostView("LuaGame") { m_gLuaGameView = this; }

// --- coming and going

void LuaGameView::onEnter() {
    ScriptHostView::onEnter();
    m_iCenterServerID = LobbyEntry::m_iIntoCenterServerID;
    m_iServerID = LobbyEntry::m_iInfoServerID;
    ConnectSoon();
}

void LuaGameView::onExit() {
    if (!m_bCreated)
        m_logic.LeaveInVain();
    else if (IsMainSocketConnect())
        m_logic.LeaveRoom(false);
    else  // its script may not know what the room has paid since
        PurchaseHooks::checkBalance();
    ScriptHostView::onExit();  // the game may still send its last message
    m_logic.CloseAllSocketConnect(false);
    m_logic.ClearDataBeforeEnter();
    EndWaiting();
}

// The time runs on while one server sends the player to the next.
void LuaGameView::ConnectSoon() {
    if (m_bHasFailed) return;
    if (!std::exchange(m_bWaiting, true)) SetTimer(kStartTimer, kStartSeconds, 1);
    GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineWait], kMsgStrip, this);
    AddNextFrmaeToDoNew([this](Ref*) {
        if (m_bHasFailed) return;
        scheduleUpdate();
        ConnectServer();
    });
}

void LuaGameView::EndWaiting() {
    if (std::exchange(m_bWaiting, false)) GameSceneBase::CloseMsgBox();
}

void LuaGameView::OnTimer(int id) {
    if (id != kStartTimer || (m_bCreated && !m_bWaiting)) return;
    m_logic.CloseAllSocketConnect(false);
    if (m_bCreated) return CallBackGameError(kGameNoConnection, {});
    EndWaiting();
    Fail(g_szBaseText[kLineRoomSilent]);
}

void LuaGameView::QuitGameToLogin() {
    const RefPtr<Node> alive = this;
    removeFromParent();
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->QuitGameView(GameSceneBase::kQuitToLogin);
}

// --- messages

void LuaGameView::SendMsgToMainSocket(common_ns::Buffer* message, uint16_t type) {
    std::ranges::copy(GameMessage(type, message->getData()), message->getData().begin());
    m_logic.SendMsgToMainSocket(message->getData(), type);
}

void LuaGameView::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (GameMessageType(message) == kGameStartMessage) {
        EndWaiting();
        CreateLuaGame();
    }
    TellScript(kMainMessage, common_ns::Buffer::create(message));
}

bool LuaGameView::CallBackFirstHandleMainSocketNetMsg(Bytes message) {
    const Value answer = TellScript<Value>(kFirstMainMessage, common_ns::Buffer::create(message));
    return !answer.isString() && answer.asBool();
}

void LuaGameView::CallBackHandleAllSocketNetMsg(Bytes message) {
    TellScript(kAllMessage, common_ns::Buffer::create(message));
}

void LuaGameView::CallBackAuthenResult(int result, int centerServerId, int serverId, int gameId) {
    if (result == kSitsElsewhere && gameId == m_iGameID) {
        m_iCenterServerID = centerServerId;
        m_iServerID = serverId;
        return ConnectSoon();
    }
    if (m_bCreated || result >= kSitsElsewhere) EndWaiting();
    if (result == kSitsElsewhere) {
        User().iCenterServerID = centerServerId;
        User().iServerID = serverId;
        User().iGameID = gameId;
        KillTimer(kStartTimer);
        TellAndLeave(g_szBaseText[kLineGameError]);
    }
    TellScript(kAuthenResult, result, centerServerId, serverId, gameId);
    if (result > kSitsElsewhere) Fail(ErrorText(result));
}

// --- failures

std::string LuaGameView::ErrorText(int code) const {
    return m_logic.LoginErrorText(code).value_or(ConnectionErrorText(code));
}

void LuaGameView::CallBackGameError(int code, const std::string& reason) {
    if (code == 0) return;
    const std::string text = reason.empty() ? ErrorText(code) : reason;
    EndWaiting();
    TellScript(kGameError, code, text);
    Fail(text);
}

void LuaGameView::CallBackKickOutServer(int code, const std::string& text) {
    EndWaiting();
    TellScript(kKickOut, code, text);
    Fail(text.empty() ? g_szBaseText[kLineRoomSilent] : text);
}

void LuaGameView::Fail(const std::string& text) {
    if (m_bCreated) return;
    // A start or a change of server that is still queued would take the message's place.
    if (!IsMainSocketConnect()) m_logic.ClearDataBeforeEnter();
    KillTimer(kStartTimer);
    TellAndLeave(text);
}
