#include "app/GameScene.h"

#include "app/ScreenShape.h"
#include "app/SearchPaths.h"
#include "app/hooks/ChatHooks.h"
#include "app/hooks/PurchaseHooks.h"
#include "framework/ConfigStore.h"
#include "framework/Hex.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

GameScene::GameScene() {
    m_pGameScene = this;
    int game = 0;
    GetConfValue(game, "game_id", "agent.txt", "agent_info");
    if (game > 0) PZWebClient::shareWebClient()->IniGameID(game);
}

GameScene::~GameScene() {
    if (m_pGameScene == this) m_pGameScene = nullptr;
}

void GameScene::onEnter() {
    m_iGameOrientation = Application::getOrientation() == Orientation::Portrait ? kPortrait : kLandscape;
    if (m_iGameOrientation == kPortrait) ChangeDeviceOrientation();
    AddGameResPath();
    SetDefaultDesignSize(true);
    PZGameScene::onEnter();
    OsApiBase::shareOsApi()->StartEngineScheduler();

    VK_LogicLayer* logic = VK_LogicLayer::shareLogicLayer();
    if (!logic->isRunning()) {
        logic->removeFromParent();
        addChild(logic);
    }
    PurchaseHooks::host();
    m_pWhiteLayer = LayerColor::create(Color4B(255, 255, 255, 255));
    m_pWhiteLayer->setScale(2);
    addChild(m_pWhiteLayer, 1);

    scheduleUpdate();
    schedule([logic](float seconds) { logic->OnTimerCountDown(seconds); }, "count down", 1);
    schedule([](float) { ChatHooks::pump(); }, "chat");
    CheckRoomCode(false);
}

void GameScene::onExit() {
    PZGameScene::onExit();
    removeAllChildren();
    unscheduleAllCallbacks();
    unscheduleUpdate();
    m_pWhiteLayer = nullptr;
    m_pVideoPlayer = nullptr;
    for (RefPtr<PZGameLayer>* screen :
         {&m_pLoginLayer, &m_pLobbyView, &m_pRoomList, &m_pGameView, &m_pGameFarmeBase, &m_pLobbyFarmeBase})
        *screen = nullptr;
    ChatHooks::close();
}

void GameScene::update(float seconds) {
    PZGameScene::update(seconds);
    if (!CheckUserLoginDataForLoadView()) return;
    unscheduleUpdate();
    BeginVideo();
}

bool GameScene::CheckUserLoginDataForLoadView() {
    const std::string start = OsApiBase::shareOsApi()->m_strUserData;
    if (start.empty()) return false;
    log("start string of %zu characters", start.size());
    if (start != "1" && ShowGameFarmeBase(start)) return true;
    m_bStartedNormally = true;
    ShowLoginLayer();
    return true;
}

void GameScene::ChangeDeviceOrientation() { ScreenShape::ChangeDeviceOrientation(); }
void GameScene::SetDefaultDesignSize(bool landscape) { ScreenShape::SetDefaultDesignSize(landscape); }

std::string GameScene::ParseCommandLine(const std::string&) {
    return CharArrayToHexString(AsText(RecordBytes(m_UserLoginData)));
}
