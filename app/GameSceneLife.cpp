// The scene in the background, the video at the start, and room codes.
#include "app/GameScene.h"
#include "app/IShellScreen.h"
#include "app/hooks/ChatHooks.h"
#include "common/ISceneCallBack.h"
#include "common/LobbyTexts.h"
#include "common/sound/GameSound.h"
#include "framework/PZLocalData.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kLongestAbsence = 900;  // seconds
constexpr const char* kVideo = "garnuVideo.mp4";
// A video that has once failed isn't tried again.
constexpr const char* kVideoFailedKey = "If_Play_Video_error";

template <class... Screens>
void Tell(void (IShellScreen::*event)(), const Screens&... screens) {
    const auto tell = [event](const RefPtr<PZGameLayer>& screen) {
        auto* listener = dynamic_cast<IShellScreen*>(screen.get());
        if (listener && screen->isRunning()) (listener->*event)();
    };
    (tell(RefPtr<PZGameLayer>(screens)), ...);
}

// A game of type 1 looks after itself.
RefPtr<PZGameLayer> TableOnStage() {
    return GlobalInfoDef::Get().m_iGameType == 0 ? GameSceneBase::m_pGameView : nullptr;
}

bool IsShown(const RefPtr<PZGameLayer>& screen) {
    return screen && screen->isRunning() && screen->isVisible();
}

}  // namespace

void GameScene::GameEnterBackGround() {
    OsApiBase::shareOsApi()->CallBackEnterBackGround();
    m_llEnterBackGroundTime = BootSeconds();
    // The system may end the application there. Until the lobby has come, the list is still the last
    // player's.
    if (m_pLobbyView) Logic().WriteTJFriendInfo(VK_LogicLayer::GetUserIDByEncry());
    Tell(&IShellScreen::CallBackGameEnterBackGround, TableOnStage(), m_pRoomList, m_pLobbyView);
}

bool GameScene::GameEnterForeGroundNew() {
    const int64_t since = std::exchange(m_llEnterBackGroundTime, 0);
    const bool awaitsPackage = VK_LogicLayer::m_LobbyInfo.iInstallPackageFlag > 0;  // on the login screen
    if (since > 0 && BootSeconds() - since > kLongestAbsence && !awaitsPackage) {
        QuitLobbyView(kLikeLastTime);
        return true;
    }
    OsApiBase::shareOsApi()->CallBackEnterForeground();
    if (m_pVideoPlayer) {
        m_pVideoPlayer->stop();
        FinishVideo();
    }
    // After a logout the last player's id is still there.
    if (VK_LogicLayer::m_UserInfo.iUserID > 0 && IsPastLogin()) ChatHooks::renew();
    if (IsShown(m_pLobbyView) || IsShown(m_pLoginLayer) || IsShown(m_pRoomList))
        GameSound::shareGameSound()->PlayerLobbyMusic();
    Tell(&IShellScreen::CallBackGameEnterForeGround, TableOnStage(), m_pRoomList, m_pLobbyView);
    return false;
}

void GameScene::BeginVideo() {
    FileUtils* files = FileUtils::getInstance();
    if (!files->isFileExist(kVideo) || PZLocalData::sharedLocalData()->getBoolForKey(kVideoFailedKey))
        return FinishVideo();
    const Size size = Director::getInstance()->getWinSize();
    m_pVideoPlayer = ui::VideoPlayer::create();
    m_pVideoPlayer->setPosition(size.width / 2, size.height / 2);
    m_pVideoPlayer->setContentSize(size);
    m_pVideoPlayer->addEventListener([this](Ref*, ui::VideoPlayer::EventType event) {
        if (event == ui::VideoPlayer::EventType::Completed) FinishVideo();
        if (event == ui::VideoPlayer::EventType::Prepared && m_pVideoPlayer) m_pVideoPlayer->play();
    });
    m_pVideoPlayer->setFileName(files->fullPathForFilename(kVideo));
    addChild(m_pVideoPlayer, 2);
    scheduleOnce([this](float) { ShceduleCheckVideoError(); }, 8, "video error");
}

void GameScene::ShceduleCheckVideoError() {
    FinishVideo();
    PZLocalData::sharedLocalData()->setBoolForKey(kVideoFailedKey, true);
    PZLocalData::sharedLocalData()->flush();
}

void GameScene::FinishVideo() {
    if (m_pVideoPlayer) m_pVideoPlayer->setVisible(false);
    if (m_pWhiteLayer) m_pWhiteLayer->removeFromParent();
    m_pWhiteLayer = nullptr;
    unschedule("video error");
    scheduleOnce([this](float) { VideoCompletedNextFrame(); }, 0, "video completed");
}

void GameScene::VideoCompletedNextFrame() {
    if (m_pVideoPlayer) m_pVideoPlayer->removeFromParent();
    m_pVideoPlayer = nullptr;
    if (std::exchange(m_bVideoComplete, true)) return;
    const int language = m_GlobalGameInfo.m_iLanguageType;
    g_szBaseText.LoadLanguage(language);
    VK_QvGameTTFText::ReadGameText(language);
    VK_QvGameBtnText::ReadGameText(language);
    Tell(&IShellScreen::GetGameConf, m_pLoginLayer);
}

void GameScene::CheckRoomCode(bool enter) {
    scheduleOnce([this, enter](float) { ScheduleCheckAutoRoomCode(enter); }, 0.1f, "room code");
}

void GameScene::ScheduleCheckAutoRoomCode(bool enter) {
    int room = 0;
    std::string replay;
    VK_LogicLayer::GetClipBoardText(true);
    const auto kind = VK_LogicLayer::shareLogicLayer()->SetAutoGameUserInfo(0, room, replay);
    if (kind == VK_LogicLayer::kReplayEntry) VK_LogicLayer::m_szCopyReplayCode = replay;
    if (kind == VK_LogicLayer::kRoomEntry) {
        VK_LogicLayer::m_iAutoInfoFriendModeRoomCode = room;
        if (enter) Tell(&IShellScreen::AutoIntoFriendModeRoomCode, m_pLobbyView);
    }
    // Who plays isn't moved.
    if (m_pGameView && m_pGameView->isRunning()) VK_LogicLayer::m_iAutoInfoFriendModeRoomCode = 0;
}
