#include "games/betting/B_GameView.h"

#include "app/Dialogs.h"
#include "app/GameApplication.h"
#include "app/GameWindows.h"
#include "app/hooks/PurchaseHooks.h"
#include "app/net/CoinRace.h"
#include "app/net/GameViewBase.h"
#include "app/table/ChatData.h"
#include "common/award/PrizeToCome.h"
#include "common/sound/GameSound.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bgame_qv_game {

B_GameView::B_GameView(B_MoreGameInterface* host)
    : m_pMoreGame(host),
      m_netTest(
          this, [this](Bytes message) { m_pLogic->SendMsgToMainSocket(message, kGameNetTest); },
          [this] { CallBackNetDelayTime(); }) {
    SetNeedDiableOtherTouch(true);
}

void B_GameView::onEnter() {
    PZGameLayer::onEnter();
    Logic().SetPipFlagToJava(VK_LogicLayer::kPipInGame);
    m_pAniManage = AniManage::create();
    addChild(m_pAniManage, 1000);

    m_pLogic = createGameLogicAndRoomInfo();
    m_pLogic->InitBaseInfo(m_GlobalInfo);
    addChild(m_pLogic);
    ReadLocalSetting();
    m_pMoreGame.Call(&B_MoreGameInterface::CallbackMoreGameEnter, GameId());

    NotificationCenter* notifications = NotificationCenter::getInstance();
    notifications->addObserver(this, g_strAppEnterBack, [this](Ref*) { CallBackEnterBackGround(); });
    notifications->addObserver(this, g_strAppEnterFore, [this](Ref*) { CallBackEnterForeGround(); });
    m_ptSceneMid = ScreenMiddle();
    m_iNetLost = 0;
    ChatData::GetInstance()->m_bHandTouchLocked = false;
    for (const char* sheet : {"com_vorn_ui.plist", "gamebase_box_msg_u.plist", "basegame_msg_box_word.plist",
                              "gamebase_betlimit_u_w.plist", "basegame_limit_bet_u.plist"})
        AddPlist(sheet);

    InitGameElement();
    AddGameElement();
    scheduleUpdate();
    CallBackLoadingEnd();
    m_ActInterface.SetCallBack(this);
    ShowCoinRankPanel();
    AddActivityColumn();
}

void B_GameView::onExit() {
    Logic().SetPipFlagToJava(VK_LogicLayer::kPipInLobby);
    NotificationCenter::getInstance()->removeAllObservers(this);
    m_pMoreGame.Call(&B_MoreGameInterface::CallbackMoreGameExit, GameId(), m_pLogic->m_GlobalInfo);
    PZGameLayer::onExit();
    m_pAniManage = nullptr;
    InitGameElement();
}

void B_GameView::update(float seconds) {
    m_pLogic->ReadMsgUpdate(seconds);
    CatchUp();
    WatchRound(seconds);
    if (m_iCoinRankReq == 1 && CoinRace::IsRequestDue()) SendCoinRankInfoReq();
}

void B_GameView::CatchUp() {
    constexpr float kFrameRate = 60, kMostMessages = 60;
    const Director& director = *Director::getInstance();
    const float frames = (director.getFrameSeconds() + director.getLostSeconds()) * kFrameRate;
    for (long more = std::lround(std::min(frames, kMostMessages)) - 1; more > 0 && isRunning(); --more)
        m_pLogic->HandleNextMessage();
}

void B_GameView::WatchRound(float seconds) {
    constexpr float kLongest = 60;
    float& silence = m_pLogic->m_fSilence;
    if (!HasOpenBet()) silence = 0;
    if (silence >= kLongest || m_pLogic->m_iLockMsgCount > 0) return;
    silence += seconds;
    if (silence >= kLongest) LoseRoom();
}

void B_GameView::ReadLocalSetting() {
    GameViewBase::ReadLocalSetting();
    const GlobalInfoDef& device = GameViewBase::m_GlobalInfo;
    B_GlobalInfo& info = m_pLogic->m_GlobalInfo;
    info.m_fMusicVolume = device.m_fOpenMusic;
    info.m_fEffectVolume = device.m_fOpenSound;
    info.m_bMusicOn = device.m_bOpenMusic;
    info.m_bEffectOn = device.m_bOpenSound;
    info.m_bSettingFlag = device.m_bOpenEffect;
    info.m_iSettingValue = device.m_iSoundType;
}

void B_GameView::StartUpGame() {
    AddNextFrmaeToDoNew([this](Ref*) { CallbackStartUpGame(); });
}

void B_GameView::CallBackQuitGame() {
    AddNextFrameToDo(&B_GameView::QuitGame);
    GameSound::shareGameSound()->PlayerLobbyMusic();
}

void B_GameView::QuitGame(Ref*) {
    B_RoomInfo& room = SharedRoom();
    if (room.m_SelfNode.m_llMoney >= 1) TakeLevelAward();
    const bool mayBePaid = HasOpenBet() || m_bLostOpenBet || m_iNetLost == 1 || room.m_iLvUpAward >= 1;
    if (mayBePaid || PrizeToCome::Any()) PurchaseHooks::checkBalance();
    const bool hasMore = m_bLostOpenBet || HasMore();
    hasMore || m_bRoomHasSpoken ? m_pLogic->LeaveRoom(hasMore) : m_pLogic->LeaveInVain();
    removeFromParent();
}

void B_GameView::QuitGameToLogin(Ref* sender) {
    if (m_pMoreGame) m_pMoreGame.get()->m_iBackType = B_MoreGameInterface::kBackToLogin;
    QuitGame(sender);
}

PZGameLayer::Job B_GameView::QuitJob() {
    return [this](Ref* sender) { QuitGame(sender); };
}

void B_GameView::ResetAllGameInfo() { removeChildByName(game_children::kBulletin); }

void B_GameView::CallBackGameEndAuto(int flag) {
    SharedRoom().m_iGameEndAuto = flag;
    SetGameEndAuto(flag);
}

void B_GameView::DebugMessageBox(const std::string& text) {
    if (!m_pLogic->m_GlobalInfo.m_bShowDebug) return;
    if (!m_pDebugLabel) m_pDebugLabel = AddDebugLabel(this);
    m_pDebugLabel->setString(text);
}

}  // namespace ns_bgame_qv_game
