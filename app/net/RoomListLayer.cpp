/*
 * Takes the player from the list of rooms to a table. Coming on stage rebuilds the sorted list; a
 * tap or a seat still held picks a server, EnterSoon copies it and shows a strip, and EnterGame, a
 * frame later, has the scene make the view, fills in the shared GlobalInfoDef and starts the
 * connection. While the view is off stage, update() pumps it. The server's answer arrives in
 * GameViewAuthenResult, which shows the table, goes back to the old seat or shows an error.
 */
#include "app/net/RoomListLayer.h"

#include <algorithm>

#include "app/GameSceneBase.h"
#include "app/net/ConnectionNotice.h"
#include "app/net/GameLogicLayer.h"
#include "app/net/GameProtocol.h"
#include "app/net/GameViewBase.h"
#include "common/BaseText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/PZLocalData.h"
#include "framework/RunLater.h"

namespace {

constexpr float kMostEnterSeconds = 10;

// Doesn't keep the list alive; once the layer is gone, shareRoomListLayer makes another.
WeakRef<RoomListLayer> g_pRoomList;

GameViewBase* GameView() { return dynamic_cast<GameViewBase*>(GameSceneBase::m_pGameView.get()); }

std::string ErrorText(int code) {
    const GlobalInfoDef& info = GlobalInfoDef::Get();
    switch (code) {
        case kGameNoConnection: return NoConnectionText(info, {info.m_szServerIP, info.m_iServerPort});
        case kGameServerListFailed: return g_szBaseText[kLineServerListFailed];
        case kGameNoServer: return g_szBaseText[kLineNoGameServer];
        case kGameServerListRefused: return g_szBaseText[kLineServerListRefused];
        default: return FormatText("error code:[%d]", code);
    }
}

}  // namespace

RoomListLayer::RoomListLayer() { SetNeedDiableOtherTouch(true); }

RoomListLayer* RoomListLayer::shareRoomListLayer() {
    if (!g_pRoomList) g_pRoomList = create();
    return g_pRoomList.get();
}

void RoomListLayer::onEnter() {
    PZGameLayer::onEnter();
    g_pRoomList = this;
    // Cleared on each return to the stage, or EnterGame would refuse to open another game.
    m_bGameIsShown = false;
    GlobalInfoDef::Get().m_iVipType = PZLocalData::sharedLocalData()->getIntegerForKey("lobby_vip_type", 96);
    SetRoomItemInfo();
}

// Anew on every entry: rooms and their players change while a game is on.
void RoomListLayer::SetRoomItemInfo() {
    if (const GameSceneBase* scene = GameSceneBase::m_pGameScene) {
        // m_vcRoomItem still points into these two lists while they are refilled, so nothing may
        // read it until it's built again below. Nor may either list change later without a
        // rebuild.
        m_vcRoomTypeInfo.clear();
        m_vcServerInfo.clear();
        GameLogicLayer::shareGameLogicLayer()->GetOneGameRoomInfo(scene->m_UserLoginData.iEnterGameID,
                                                                  m_vcRoomTypeInfo, m_vcServerInfo);
    }
    m_vcRoomItem.clear();
    for (const HttpServerInfo& server : m_vcServerInfo) {
        const auto type =
            std::ranges::find(m_vcRoomTypeInfo, server.iRoomTypeID, &HttpRoomTypeInfo::iRoomTypeID);
        // A server whose room type isn't in the list gets no item, so the items made here have
        // both pointers set.
        if (type != m_vcRoomTypeInfo.end())
            m_vcRoomItem.push_back({server.iGameID, type->llBasePoint, &*type, &server});
    }
    // Stable, so servers with equal stakes keep the order they came in. The window is asked
    // afterwards, so its order is final.
    std::ranges::stable_sort(m_vcRoomItem, {}, &RoomItemInfo::lBasePoint);
    CallBackReorderRoomItem(m_vcRoomItem, false);
}

void RoomListLayer::update(float seconds) {
    // The RefPtr keeps the view alive should its own update lead the scene to drop it.
    if (const RefPtr<GameViewBase> view = GameView(); view && !view->isRunning()) view->update(seconds);
}

int RoomListLayer::onBtnEnterGame(const RoomItemInfo& item, int64_t money) {
    std::vector<RoomItemInfo> open;
    // Candidates are the open servers of the same kind, so tapping a closed one can still lead
    // into a room.
    std::ranges::copy_if(m_vcRoomItem, std::back_inserter(open), [&item](const RoomItemInfo& other) {
        return other.pRoomType->iRoomTypeID == item.pRoomType->iRoomTypeID &&
               GameLogicLayer::CheckRoomTime(*other.pServer);
    });
    if (open.empty()) return 2;
    const RoomItemInfo& chosen = open[Random::between(0, static_cast<int>(open.size()) - 1)];
    // The upper limit itself is too much, the lower one is enough: with limits of 1000 and 5000,
    // 999 gives -1, 1000 enters and 5000 gives 1.
    if (money >= chosen.pRoomType->llMaxMoney) return 1;
    if (money < chosen.pRoomType->llMinMoney) return -1;
    EnterSoon(chosen, 0);
    return 0;
}

bool RoomListLayer::EnterLockServer(int serverId, int lockServerId) {
    // Neither opening hours nor coins are checked, unlike in onBtnEnterGame: the player has a seat
    // there already.
    const auto item = std::ranges::find_if(
        m_vcRoomItem, [serverId](const RoomItemInfo& item) { return item.pServer->iServerID == serverId; });
    if (item == m_vcRoomItem.end()) return false;
    EnterSoon(*item, lockServerId);
    return true;
}

void RoomListLayer::EnterSoon(const RoomItemInfo& item, int lockServerId) {
    // Copies, since the item points into lists that may be refilled before the next frame.
    m_RoomTypeInfo = *item.pRoomType;
    m_EnterServer = item.pServer->server;
    m_iEnterLockServerID = lockServerId;
    GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineWait], kMsgStrip, this, {}, {}, kMostEnterSeconds);
    // A frame later, so the strip can be drawn before EnterGame begins to connect.
    AddNextFrmaeToDoNew([this](Ref*) { EnterGame(); });
}

void RoomListLayer::EnterGame() {
    if (m_bGameIsShown) return GameSceneBase::CloseMsgBox();  // at the second tap
    GameSceneBase* scene = GameSceneBase::m_pGameScene;
    // Since the tap the scene may have gone or moved to another game; then the choice no longer
    // holds.
    if (!scene || scene->m_UserLoginData.iEnterGameID != m_RoomTypeInfo.iGameID)
        return GameSceneBase::CloseMsgBox();
    scene->CreateGameView(m_RoomTypeInfo.iGameID);

    GlobalInfoDef& info = GlobalInfoDef::Get();
    info.m_iGameType = 0;
    // Good for one entry: the exchange puts 0 back, so a later one doesn't inherit it.
    info.m_iLockServerID = std::exchange(m_iEnterLockServerID, 0);
    info.m_szServerIP = AddressText(m_EnterServer.uiAddress);
    info.m_iServerPort = m_EnterServer.iPort;
    info.m_szServerIP2 = AddressText(m_EnterServer.uiProxyAddress);
    info.m_iServerPort2 = m_EnterServer.iProxyPort;
    // A test port replaces the main address only; the proxy address stays that of the chosen
    // server.
    if (scene->m_iTestServerPort > 0) {
        info.m_szServerIP = scene->m_szTestServerIP;
        info.m_iServerPort = scene->m_iTestServerPort;
    }
    log("Enter room. IP:%s, Port:%d", info.m_szServerIP.c_str(), info.m_iServerPort);

    // The strip keeps him from a second tap until the table or a message takes its place.
    const RefPtr<GameViewBase> view = GameView();
    if (!view) return GameSceneBase::CloseMsgBox();
    view->ClearDataBeforeEnter();
    view->IniMainSocketAuthen();
    if (view->IsMainSocketConnect()) scheduleUpdate();
}

void RoomListLayer::GameViewAuthenResult(int result, int serverId, int lockServerId, int gameId) {
    const Job toLogin = [this](Ref*) { QuitToLogin(); };
    switch (result) {
        case 0:
            // With m_bShowGameOnAuthen off, the table stays hidden until something else calls
            // ShowGameView.
            if (m_bShowGameOnAuthen) ShowGameView();
            return;
        case kSitsElsewhere: return ReturnToGame(serverId, lockServerId, gameId);
        case 2:
            return GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineLoginElsewhere], kMsgTell, this, toLogin);
        default: return ShowAuthenErrorMsg(result);
    }
}

// The player still sits in some game.
void RoomListLayer::ReturnToGame(int serverId, int lockServerId, int gameId) {
    GameSceneBase* scene = GameSceneBase::m_pGameScene;
    if (!scene) return;
    if (std::ranges::find(m_vcRoomItem, gameId, &RoomItemInfo::iGameID) != m_vcRoomItem.end()) {
        if (EnterLockServer(serverId, lockServerId)) {
            // The job from EnterSoon runs only in the next frame, so this can be set after it and
            // still pass the comparison in EnterGame.
            scene->m_UserLoginData.iEnterGameID = gameId;
            return;
        }
        return GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineGameError], kMsgTell, this,
                                         [this](Ref*) { QuitToLogin(); });
    }
    const std::string& text = g_szBaseText[kLineStillPlaying];
    // A game outside this list is left to the scene; the message appears only if it declines.
    if (scene->CallBackIntoGame(gameId, serverId, lockServerId, text)) return;
    const Job leave = [this](Ref*) { QuitRoom(); };
    GameSceneBase::ShowMsgBox(0, text, kMsgTellCountdown, this, leave, leave, 6);
}

void RoomListLayer::ShowAuthenErrorMsg(int code) {
    const RefPtr<GameViewBase> view = GameView();
    const bool atTable = view && view->isRunning();
    // At the table the list is off stage, so the box belongs to the view then.
    GameSceneBase::ShowMsgBox(atTable ? 1 : 0, ErrorText(code), kMsgTell,
                              atTable ? static_cast<PZGameLayer*>(view.get()) : this);
    if (view) view->CloseAllSocketConnect(false);
    unscheduleUpdate();
}

void RoomListLayer::ShowGameView() {
    GameSceneBase* scene = GameSceneBase::m_pGameScene;
    if (!scene || GlobalInfoDef::Get().m_iGameType != 0) return;
    m_bGameIsShown = true;
    unscheduleUpdate();
    if (isRunning()) RemoveSoon(this);
    if (!m_bShowGameNextFrame) return scene->ShowGameView();
    // The job is tied to the scene, since this layer may be gone in 0.3 seconds.
    RunLater(scene, 0.3f, [scene] { scene->ShowGameView(); });
}

void RoomListLayer::QuitRoom() {
    // The window can refuse through CallBackQuitRoomList; QuitToLogin doesn't ask it.
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene; scene && CallBackQuitRoomList())
        scene->QuitGameView(GameSceneBase::kQuitToLobby);
}

void RoomListLayer::QuitToLogin() {
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->QuitGameView(GameSceneBase::kQuitToLogin);
}
