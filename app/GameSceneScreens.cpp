// How the scene changes screens.
#include "app/GameFarmeBase.h"
#include "app/GameScene.h"
#include "app/IShellScreen.h"
#include "app/LobbyEntry.h"
#include "app/hooks/ChatHooks.h"
#include "app/hooks/LobbyHooks.h"
#include "app/net/GameViewBase.h"
#include "app/net/RoomListLayer.h"
#include "common/ISceneCallBack.h"
#include "common/animation/SpineCache.h"
#include "common/pieces/Placing.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "framework/PZLoadingBase.h"
#include "framework/PZLocalData.h"
#include "framework/RunLater.h"
#include "framework/Windows.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameRows.h"
#include "platform/OsApiBase.h"

namespace {

// The screen of that name; a plain layer while nobody offers one.
template <class Screen = PZGameLayer>
Screen* OpenScreen(const std::string& name, const WindowRequest& request = {}) {
    if (auto* screen = dynamic_cast<Screen*>(Windows::Open(name, request))) return screen;
    Screen* plain = Screen::create();
    plain->setName(name);
    return plain;
}

void Drop(RefPtr<PZGameLayer>& slot) {
    const RefPtr<PZGameLayer> screen = std::exchange(slot, nullptr);
    if (screen) screen->removeFromParent();
}

// At the end of the frame: the call may come from the screen itself.
void DropLater(RefPtr<PZGameLayer>& slot) {
    const RefPtr<PZGameLayer> screen = std::exchange(slot, nullptr);
    if (screen && screen->isRunning()) RemoveSoon(screen);
}

}  // namespace

void GameScene::Show(const RefPtr<PZGameLayer>& screen) {
    if (screen && !screen->getParent()) addChild(screen);
}

void GameScene::ShowLoginLayer() {
    Drop(m_pLoginLayer);
    m_pLoginLayer = OpenScreen("login", {.kind = std::exchange(m_iAutoLogin, kWaitForPlayer), .host = this});
    log("GameSceneBase::ShowLoginLayer ---------");
    Show(m_pLoginLayer);
}

void GameScene::ShowLobbyLoding(int id) {
    if (id != kLobbyAsGame) return GameResLoadingEnd(id);
    Drop(m_pLobbyFarmeBase);
    m_pLobbyFarmeBase = make<GameFarmeBase>(OpenScreen<PZLoadingBase>("lobby_loading", {.host = this}), id);
    Show(m_pLobbyFarmeBase);
}

void GameScene::QuitLobbyLoding() {
    DropLater(m_pLobbyFarmeBase);
    if (auto* login = dynamic_cast<IShellScreen*>(m_pLoginLayer.get())) login->CallBackLobbyNotLoaded();
}

void GameScene::ShowLobbyView(bool afterLogin) {
    Drop(m_pLobbyView);
    m_pLobbyView = OpenScreen("lobby", {.kind = afterLogin, .host = this});
    Show(m_pLobbyView);
    Drop(m_pLoginLayer);
}

void GameScene::GameResLoadingEnd(int id) {
    log("GameResLoadingEnd %d", id);
    // The empty frame stays behind all screens: they share the sheets that it has loaded.
    if (id == kLobbyAsGame) return ShowLobbyView(true);
    if (m_pLobbyView) m_pLobbyView->removeFromParent();
    if (m_UserLoginData.iUserID != 0) return ShowRoomList();
    ShowGameView();
}

void GameScene::ShowRoomList() {
    if (!m_pRoomList)
        m_pRoomList =
            OpenScreen<RoomListLayer>("room_list", {.id = m_UserLoginData.iEnterGameID, .host = this});
    Show(m_pRoomList);
}

void GameScene::ShowGameView() {
    if (!m_pGameView) m_pGameView = CreateInstanceGameView(m_UserLoginData.iEnterGameID);
    Show(m_pGameView);
    VK_LogicLayer::shareLogicLayer()->m_iPlayedGameID = m_UserLoginData.iEnterGameID;
}

PZGameLayer* GameScene::CreateInstanceGameView(int id) {
    if (!IsGameOf(id, kTable)) {
        log("there is no table game %d", id);
        return nullptr;
    }
    GlobalInfoDef& info = GlobalInfoDef::Get();
    info.m_iEnterGameID = id;
    info.m_szVersion = "V1.01";
    VK_LogicLayer::shareLogicLayer()->GetProxyInfo(info.m_strProxyServer, info.m_iProxyPort);
    PZGameLayer* view = OpenScreen(FormatText("game%d", id), {.id = id, .host = this});
    ChatHooks::tellPlace(id);
    return view;
}

void GameScene::CreateGameView(int id) {
    if (id > 0) m_UserLoginData.iEnterGameID = id;
    Drop(m_pGameView);
    m_pGameView = CreateInstanceGameView(m_UserLoginData.iEnterGameID);
}

void GameScene::ReCreateGameView() {
    RunLater(this, 0.1f, [this] {
        CreateGameView(0);
        ShowGameView();
    });
}

void GameScene::LobbyEnterGame(const std::string& login) {
    LobbyEntry::m_iIFLobbyIntoRoom = 1;
    Drop(m_pRoomList);
    Drop(m_pGameView);
    ShowGameFarmeBase(login);
}

bool GameScene::ShowGameFarmeBase(const std::string& login) {
    std::string bytes;
    HexStringToCharArray(login, bytes);
    if (bytes.size() >= sizeof(UserLoginData)) {
        m_UserLoginData = *ReadRecord<UserLoginData>(AsBytes(bytes));
        GameViewBase::IniParaInfo(m_UserLoginData);
    } else {
        log("the login record has only %zu bytes", bytes.size());
        if (m_UserLoginData.iEnterGameID <= 0) return false;
    }
    const int game = m_UserLoginData.iEnterGameID;
    log("ShowGameFarmeBase: game %d, user %d", game, m_UserLoginData.iUserID);
    m_iGameOrientation = Application::getOrientation() == Orientation::Portrait ? kPortrait : kLandscape;
    if (m_iGameOrientation == kPortrait) ChangeDeviceOrientation();  // tables are wide
    RunLater(this, 0.05f, [this, game] { GameResLoadingEnd(game); });
    return true;
}

void GameScene::QuitGameView(int mode) {
    if (mode != kQuitToNextGame) {
        LobbyEntry::m_iTrackUserID = LobbyEntry::m_iIFAutoGame = 0;
        LobbyEntry::m_iIntoCenterServerID = LobbyEntry::m_iInfoServerID = 0;
    }
    PZLocalData* local = PZLocalData::sharedLocalData();
    local->setIntegerForKey("key_lobby_last_enter_game", GlobalInfoDef::Get().m_iEnterGameID);
    local->flush();
    VK_LogicLayer::shareLogicLayer()->WriteTJFriendInfo(VK_LogicLayer::GetUserIDByEncry());

    DropLater(m_pGameView);
    SpineCache::RemoveUnusedSoon(this);
    if (mode == kQuitToRoomList) return ShowRoomList();
    if (!m_bStartedNormally) return OsApiBase::shareOsApi()->GameExit();
    DropLater(m_pRoomList);
    DropLater(m_pGameFarmeBase);
    ShowLobbyView(false);
    if (mode == kQuitToLogin) RunLater(this, 0.3f, [this] { QuitLobbyView(kLikeLastTime); });
}

bool GameScene::CallBackIntoGame(int autoGame, int centerServerId, int infoServerId, const std::string&) {
    if (!m_pRoomList || !m_pRoomList->isRunning()) return false;
    if (centerServerId == -999 && infoServerId == -999) {
        LobbyEntry::m_iAutoGameType = LobbyEntry::kEnterGame;
        LobbyEntry::m_iIntoCenterServerID = LobbyEntry::m_iInfoServerID = 0;
        LobbyEntry::m_iIFAutoGame = autoGame;
    } else if (autoGame >= 1) {
        LobbyEntry::m_iAutoGameType = LobbyEntry::kAskAboutGame;
        LobbyEntry::m_iIntoCenterServerID = centerServerId;
        LobbyEntry::m_iInfoServerID = infoServerId;
        LobbyEntry::m_iIFAutoGame = autoGame;
    } else if (autoGame == -1) {
        LobbyEntry::m_iAutoGameType = LobbyEntry::kOpenActivity;
    } else {
        return false;
    }
    QuitGameView(kQuitToNextGame);
    return true;
}

void GameScene::CallBackProxyNotConnectIP(const std::string& host) {
    VK_LogicLayer::shareLogicLayer()->SetProxyNotConnectIP(host);
}

void GameScene::QuitLobbyView(int autoLogin) {
    log("QuitLobbyView[%d][%d]", autoLogin, m_iGameOrientation);
    CloseMsgBox();
    VK_LogicLayer::shareLogicLayer()->GetServerConf(1);
    LobbyHooks::loggedOut();
    m_iAutoLogin = autoLogin;
    LobbyEntry::m_iAutoGameType = 0;
    GameScene* scene = GameScene::create();
    Director::getInstance()->runWithScene(scene);
    SpineCache::RemoveUnusedSoon(scene);
    SpriteFrameCache::getInstance()->removeUnusedSpriteFrames();
    FileUtils::getInstance()->purgeCachedEntries();
}
