#include "app/net/GameViewBase.h"

#include <algorithm>
#include <cmath>

#include "app/AniManage.h"
#include "app/GameSceneBase.h"
#include "app/GameWindows.h"
#include "app/net/QueueHold.h"
#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/GetTime.h"
#include "framework/PZLocalData.h"
#include "framework/SoundManage.h"

namespace {

constexpr int kAniOrder = 1000;

void StopSounds() {
    SoundManage::shareSoundManage()->StopBackgroundMusic();
    SoundManage::shareSoundManage()->StopAllSound();
}

}  // namespace

GameViewBase::GameViewBase(PZLoadingBase* loading) : PZGameLayer(loading), m_connection(this) {
    if (m_GlobalInfo.m_iUserID == 0) m_GlobalInfo.m_iGameType = 1;
    setKeypadEnabled(true);
    ReadLocalSetting();
    ClearDataBeforeEnter();
}

GameViewBase::~GameViewBase() = default;

void GameViewBase::onEnter() {
    PZGameLayer::onEnter();
    StopNetTest();
    m_iRoomShowDuiHuanBox = 0;
    m_pDebugLabel = nullptr;
    m_pAniManage = AniManage::create();
    addChild(m_pAniManage, kAniOrder);
    scheduleUpdate();
}

void GameViewBase::onExit() {
    PZGameLayer::onExit();
    m_pAniManage = nullptr;
    m_pDebugLabel = nullptr;
    CloseAllSocketConnect(false);
    m_uServerIndex = 0;
    m_GlobalInfo.Check();
}

void GameViewBase::IniParaInfo(const UserLoginData& login) {
    GlobalInfoDef& info = m_GlobalInfo;
    info = {};
    GetConfValue(info.cUsection, "use_section", "agent.txt", "agent_info", "release");
    info.m_iEnterGameID = login.iEnterGameID;
    info.m_iUserID = login.iUserID;
    info.m_iSelfImageIndex = login.iImageIndex;
    info.m_iSelfMoney = login.iMoney;
    info.m_iSelfYB = static_cast<int>(int64_t{login.iYBNum} + login.iBankYBNum);
    info.m_szUserToken = login.szUserToken.Text();
    info.szUserName = login.szUserName.Text();
    info.m_iAllWinNum = PZLocalData::sharedLocalData()->getIntegerForKey("key_lobby_game_win_num");
    ReadLocalSetting();
}

void GameViewBase::update(float seconds) {
    m_connection.Read(GameConnection::kMain);
    if (IsMainSocketConnect() && IsLongTimsNoRecv(seconds)) {
        ++m_iSilentTries;
        return ConnectProxy();
    }
    m_connection.Read(GameConnection::kAll);
    if (m_connection.IsKeepAliveDue()) {
        SendMsgToMainSocket(RecordBytes(GameMsgHead()), kGameKeepAlive);
        SendMsgToAllSocket(RecordBytes(GameMsgHead()), kGameKeepAlive);
    }
    const int64_t now = GetTime();
    HandleNextMessage(seconds);
    CallBackUpdate(now);
}

void GameViewBase::HandleNextMessage(float seconds) {
    m_iLockMainMsgTime = std::max(0, m_iLockMainMsgTime - static_cast<int>(std::lround(seconds * 1000)));
    if (m_iLockMainMsgCount > 0 || m_iLockMainMsgTime > 0) return;
    m_iLockMainMsgCount = 0;
    if (m_vcNetMsg.empty()) return;
    const std::string message = std::move(m_vcNetMsg.front());
    m_vcNetMsg.pop_front();
    HandleMainSocketNetMsg(AsBytes(message));
}

bool GameViewBase::IsAnyWaiting(const std::function<bool(Bytes message)>& isSuch) const {
    return std::ranges::any_of(m_vcNetMsg,
                               [&](const std::string& message) { return isSuch(AsBytes(message)); });
}

void GameViewBase::ClearDataBeforeEnter() {
    m_vcNetMsg.clear();
    QueueHold::DropAll();
    m_iLockMainMsgTime = 0;
}

void GameViewBase::LeaveTo(int mode) {
    StopSounds();
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->QuitGameView(mode);
}

void GameViewBase::QuitGame() {
    StopSounds();
    CallBackQuitGameLog();
    LeaveTo(m_GlobalInfo.m_iGameType == 0 ? GameSceneBase::kQuitToRoomList : GameSceneBase::kQuitToLobby);
}

void GameViewBase::QuitGameToLobby() { LeaveTo(GameSceneBase::kQuitToLobby); }

void GameViewBase::QuitGameToLogin() { LeaveTo(GameSceneBase::kQuitToLogin); }

void GameViewBase::CallBackFirstVacResult(int result, int) {
    if (result != 0 && result != 1) return;
    if (result == 1) m_iRoomShowDuiHuanBox = 3;
    QuitGame();
}

void GameViewBase::CallBackGameEnterBackGround() {
    if (CallScriptHandler(GameViewBaseHandlerType::EnterBackGround) != 0) return;
    if (m_bCloseInBackGround) {
        CloseAllSocketConnect(false);
        m_vcNetMsg.clear();
    }
    StopSounds();
}

void GameViewBase::ScalelScreen(float width, float height) {
    if (width <= 0 || height <= 0) return;
    const Size pixels =
        Director::getInstance()->getWinSize() * Director::getInstance()->getContentScaleFactor();
    setScaleX(pixels.width / width);
    setScaleY(pixels.height / height);
}

void GameViewBase::ChangeDeviceOrientation() {
    GameSceneBase* scene = GameSceneBase::m_pGameScene;
    if (!scene) return;
    setVisible(false);
    scene->ChangeDeviceOrientation();
    UserDefault::getInstance()->setIntegerForKey(
        "key_int_device_orientation_" + std::to_string(scene->m_UserLoginData.iEnterGameID),
        GameSceneBase::m_iGameOrientation);
    UserDefault::getInstance()->flush();
    RemoveSoon(this);
    scene->ReCreateGameView();
}

void GameViewBase::DebugMessageBox(const std::string& text) {
    if (!m_GlobalInfo.m_bDebugLableShow) return;
    if (!m_pDebugLabel) m_pDebugLabel = AddDebugLabel(this);
    m_pDebugLabel->setString(text);
}
