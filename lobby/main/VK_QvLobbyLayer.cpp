#include "lobby/main/VK_QvLobbyLayer.h"

#include "app/Dialogs.h"
#include "app/GameScene.h"
#include "app/LobbyEntry.h"
#include "app/ScreenShape.h"
#include "app/hooks/ChatHooks.h"
#include "app/net/GameViewBase.h"
#include "common/BaseText.h"
#include "common/ISceneCallBack.h"
#include "common/ShareKind.h"
#include "common/award/PrizeToCome.h"
#include "common/messages/GameMsgBox.h"
#include "common/pieces/Buttons.h"
#include "common/sound/GameSound.h"
#include "common/sound/New_SoundManage.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/PZTouchManager.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyTimers.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyMenu.h"
#include "lobby/main/VK_QvWebView.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "lobby/main/hooks/ScriptHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "platform/OsApiBase.h"
#include "platform/WebEvent.h"

namespace {

VK_QvLobbyLayer* g_pLobbyLayer = nullptr;

constexpr const char* kLobbyEvents[] = {"LOBBY_REFRESH_ACT_ICON_NUM", "LOBBY_CREATE_CGAME_REPLAY",
                                        "COMMON_ACTIVITY_REFRESH", "PURCHASE_BOOKED"};
constexpr const char* kSheets[] = {"VZ_comm_kuang_res.plist", "VK_lb_player_info.plist",
                                   "VK_lobby_room.plist", "VK_VIP_res.plist", "VK_lobby_award.plist"};

// How long a player may be away to share, in seconds.
constexpr int kLongestShare = 899;
// Kinds of shares that are paid on the way back.
bool IsPaidOnReturn(int shareKind) { return shareKind == kShareByMessage || shareKind == kShareByOtherApp; }

bool IsPageOpen() {
    const VK_QvWebView* page = VK_QvWebView::sharedMyWebView();
    return page && page->isRunning();
}

}  // namespace

VK_QvLobbyLayer::VK_QvLobbyLayer() {
    g_pLobbyLayer = this;
    const std::string file = "lobby_base_info.conf", section = "share_win_limit";
    if (FileUtils::getInstance()->isFileExist(FileUtils::getInstance()->getWritablePath() + file)) {
        GetConfValue(m_llDayWinLimit, "day_win_limit", file, section);
        GetConfValue(m_llWinLimit, "win_limit", file, section);
        GetConfValue(m_llMoneyLimit, "money_limit", file, section);
    }
    ResetLobbyEventAuto(1);
}

VK_QvLobbyLayer::~VK_QvLobbyLayer() {
    if (g_pLobbyLayer == this) g_pLobbyLayer = nullptr;
}

VK_QvLobbyLayer* VK_QvLobbyLayer::sharedLobbyLayer() { return g_pLobbyLayer; }

void VK_QvLobbyLayer::onEnter() {
    PZGameLayer::onEnter();
    SetTimer(kMinuteTimer, 60);
    ScreenShape::Turn(true);
    ConnectListeners();
    if (Node* scene = getScene()) scene->removeChildByName("Parrot");
    for (const char* sheet : kSheets) AddPlist(sheet);
    initLobbyElement();
    Logic().m_iEnterGameID = 0;
    ShowUnlockedSlots();
    addLobbyElement();
    addKeyboardLis();
    StartMusic();
    VK_LogicLayer::shareLogicLayer()->SetPipFlagToJava(VK_LogicLayer::kPipInLobby);
    m_bFirstEntry = m_iIFLobbyEventAuto.insert(kLobbyEntered).second;
    if (m_bFirstEntry) LogUse(kUseLobby, 0, 0, VK_LogicLayer::IFShowHFAndOtherCZ() ? 2 : 1);
    SendEntryRequests();
    if (VK_LogicLayer::IfGWApk()) AddGWApkBuff();
    if (!RunPendingEntry()) {
        ShowMoreGamesPanel();
        StartPopupsOrPushAction();
        m_iTrackUserID = m_iIntoCenterServerID = m_iInfoServerID = m_iIFAutoGame = m_iAutoGameType = 0;
    }
    ChatHooks::tellPlace(kEnteredLobbyPlace);
    AddBroadcastBar();
}

// The player may have reached their level in the last game.
void VK_QvLobbyLayer::ShowUnlockedSlots() {
    if (VK_LogicLayer::IFShowSlots() && !VK_LogicLayer::IfShowGameID(kSlotRivo)) Logic().AddShowGameID();
}

void VK_QvLobbyLayer::onExit() {
    initLobbyElement();
    removeKeyboardLis();
    NotificationCenter::getInstance()->removeObserver(this, WebEvent::kName);
    OsApiBase::shareOsApi()->SetGameShareDeleget(nullptr);
    OsApiBase::shareOsApi()->SetWebViewDeleget(nullptr);
    VK_LogicLayer::shareLogicLayer()->RemoveWebMsgInterface(this);
    getEventDispatcher()->removeEventListenersForTarget(this);
    PZGameLayer::onExit();
}

void VK_QvLobbyLayer::update(float seconds) {
    if (m_pGameList) RefreshItemsVisible();
    const bool wasFree = m_fFreeSeconds > 0;
    m_fFreeSeconds = PlayerIsFree() ? m_fFreeSeconds + seconds : 0;
    if (m_fFreeSeconds > 0 && !wasFree) ShowDots();
}

void VK_QvLobbyLayer::initLobbyElement() {
    for (WeakRef<Node>* part :
         {&m_pBackground, &m_pGameArea, &m_pPlayerPanel, &m_pActivityColumn, &m_pBottomBar, &m_pMenuHolder})
        *part = nullptr;
    m_pBtnLeft = nullptr;
    m_pGameList = nullptr;
    m_vcListItems.clear();
    m_pCoinLabel = m_pTicketLabel = nullptr;
    m_pMenu = nullptr;
    m_iIconCount = m_iTopRowCount = 0;
    m_PendingScriptGame = {};
    m_iAfterShareAction = 0;
}

void VK_QvLobbyLayer::ConnectListeners() {
    OsApiBase::shareOsApi()->SetGameShareDeleget(this);
    OsApiBase::shareOsApi()->SetWebViewDeleget(this);
    VK_LogicLayer::shareLogicLayer()->setWebMsgInterface(this);
    VK_QvCoinRankModel::getInstance()->m_refreshLobbyButton = [lobby =
                                                                   WeakRef<VK_QvLobbyLayer>(this)](int kind) {
        if (lobby) lobby->RefreshCoinRankBtn(kind);
    };
    for (const char* name : kLobbyEvents) {
        EventListener* listener =
            EventListenerCustom::create(name, [this](Event* event) { ExecuteEvent(event); });
        getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, this);
    }
}

void VK_QvLobbyLayer::StartMusic() {
    GameViewBase::ReadLocalSetting();
    GlobalInfoDef& info = GameViewBase::m_GlobalInfo;
    constexpr float kTooSoft = 0.4f;
    if (info.m_fOpenMusic < kTooSoft || info.m_fOpenSound < kTooSoft)
        info.m_fOpenMusic = info.m_fOpenSound = 0.5f;
    New_SoundManage::SetAllPlayers(
        {info.m_fOpenMusic, info.m_fOpenSound, info.m_bOpenMusic, info.m_bOpenSound});
    GameSound::shareGameSound()->PlayerLobbyMusic();
}

// Their replies come to CallBackHandleWebMsg. What is known well enough isn't asked for again, and what
// would follow its reply happens at once.
void VK_QvLobbyLayer::SendEntryRequests() {
    constexpr int kIsKnown = 1;
    constexpr double kAskAgain = 60;
    m_fNextQuestions = Clock::steadySeconds() + kAskAgain;
    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    if (VK_LogicLayer::IfGWApk()) logic.SendGetThirdChargeInfoReq(this);
    logic.SendGetHaveFriendSendNum(this);
    logic.SendCheckNewMailReq(this);
    if (HasFlag(UserFlag::kRankings) && VK_LogicLayer::IFShowSlots()) {
        if (logic.SendGetGoldRankingReq(0, this).code == kIsKnown && IsOn(GameSwitch::kCoinBoxes))
            logic.SendGetGoldRankingReq(1, this);
        logic.SendGetSlotRankingReq(1, this);
        logic.SendGetSlotJakpotRankingReq(1, 0, this);
    }
    if (VK_LogicLayer::m_LobbyInfo.iInviteCheck == 1 && VK_LogicLayer::IFShowHFAndOtherCZ())
        logic.SendCheckInviteActAwardReq(this);
    if (user.iShowOffValue2[4] == 0) logic.SendUserShowOffInfo(this);
    if (user.iUserPropValue == 0) logic.SendGetUserPropReq(this);
    if (HasFlag(UserFlag::kUnions) && user.iUnionID > 0 &&
        logic.SendGethUnionTaskInfoReq(this).code == kIsKnown)
        CheckBtnUnionXHD();
}

// True if the player goes on into a game or to the activity at once.
bool VK_QvLobbyLayer::RunPendingEntry() {
    switch (std::exchange(m_iAutoGameType, 0)) {
        case kEnterGame: AddNextFrameToDo(&VK_QvLobbyLayer::OnKaRoomAutoGame); return true;
        case kOpenActivity: OnBtnActivity(nullptr); return true;
        case kAskAboutGame: {
            const Job enter = [this](Ref*) { OnKaRoomAutoGame(nullptr); };
            GameMsgBox::ShowUntilAnswered(g_szBaseText[kLineStillPlaying], kMsgTell, this, enter, enter);
            return true;
        }
    }
    return false;
}

void VK_QvLobbyLayer::ShowMoreGamesPanel() {
    constexpr const char* kPanel = "pMoreGameLayer";
    if (LobbyEntry::m_iIfShowMoreGameLayer == kPanelOfMoreGames && !getChildByName(kPanel))
        OpenWindow(windows::kMoreGames, {.kind = kPanelOfMoreGames, .amount = 1}, 98, kPanel);
}

void VK_QvLobbyLayer::StartPopupsOrPushAction() {
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    const bool isNew = HasFlag(UserFlag::kIsNew);
    const bool mayHaveCode = user.iSpreaderID <= 0 && user.iLoginAward[kLacksSocialLogin] == 0 &&
                             !(isNew && !m_iIFLobbyEventAuto.contains(kActionLoginAward));
    bool popupsMayStart = !(mayHaveCode && BindStoredCode());

    OsApiBase& platform = *OsApiBase::shareOsApi();
    if (platform.m_iFireBaseExtraFlag > 0 && !isNew && m_bFirstEntry) {
        const int action = platform.m_iFireBaseEventID, value = platform.m_iFireBaseEventStatus;
        platform.ClearFirebaseExttaData();
        LogUse(kUsePushMessage, 0, 0, action, value);
        if (popupsMayStart) popupsMayStart = CallBackFirebaseLobbyEvent(action, value) == -1;
    }
    if (!popupsMayStart) return;
    PopupQueueHooks::start();
    ResumePopups();
    VK_LogicLayer::m_iFirstLoginRegist = 1;
}

void VK_QvLobbyLayer::ResumePopups() { SetTimer(kPopupTimer, 0.1f, -1); }
void VK_QvLobbyLayer::StopPopups() { KillTimer(kPopupTimer); }

VK_QvLobbyLayer::Place VK_QvLobbyLayer::PlayerPlace() const {
    if (!isRunning()) return kInGame;  // or in its list of rooms
    // A slot game that still asks about its download doesn't hide the lobby yet.
    if (getScene()->getChildByName(kSlotEntry)) return kInGame;
    const Node* slots = SlotLobbyHooks::shown();
    return isVisible() ? kInLobby : slots && slots->isVisible() ? kInSlotLobby : kInGame;
}

// Friends see him in a game as soon as he is on the way there.
void VK_QvLobbyLayer::TellPlace() const {
    const Place place = PlayerPlace();
    if (place != kInGame) ChatHooks::tellPlace(place == kInLobby ? kLobbyPlace : kSlotLobbyPlace);
}

bool VK_QvLobbyLayer::PlayerIsFree() {
    return PlayerPlace() == kInLobby && !HasWindow() && !IsPageOpen() && !ScriptHooks::gameIsOpen() &&
           !GameMsgBox::shareMessageBox()->isRunning() && !PrizeToCome::Any() &&
           PZTouchManager::sharedTouchManager()->IsInFront(this);
}

bool VK_QvLobbyLayer::ComeToFront() {
    if (PlayerPlace() == kInSlotLobby) SlotLobbyHooks::press(SlotLobbyHooks::kBack);
    return PlayerPlace() == kInLobby;
}

void VK_QvLobbyLayer::CallBackBindSucsece(Ref*) { ResumePopups(); }

void VK_QvLobbyLayer::addKeyboardLis() {
    removeKeyboardLis();
    EventListenerKeyboard* listener = EventListenerKeyboard::create();
    listener->onKeyReleased = [this](int key, Event*) {
        if (key == kKeyBack) OnKeyBack();
    };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, this);
    m_pKeyboardListener = listener;
    NotificationCenter::getInstance()->addObserver(this, WebEvent::kName,
                                                   [this](Ref* text) { onWebReturn(text); });
}

void VK_QvLobbyLayer::removeKeyboardLis() {
    if (m_pKeyboardListener) getEventDispatcher()->removeEventListener(m_pKeyboardListener);
    m_pKeyboardListener = nullptr;
}

void VK_QvLobbyLayer::OnKeyBack() {
    constexpr int kQuitText = 35, kPlayFirstText = 36;
    if (GameMsgBox::shareMessageBox()->isRunning() || IsPageOpen() || PlayerPlace() != kInLobby) return;
    const Job quit = [this](Ref*) { OnQuitLobby(nullptr); };
    const std::string played = ForUser(KeyOf(DailyKey::kHasPlayed));
    // A game's room would already have the prize that is still to be added.
    if (PrizeToCome::Any() || UserDefault::getInstance()->getIntegerForKey(played) != 0)
        return Ask(this, g_szBaseText[kQuitText], quit);
    GameSceneBase::ShowMsgBox(
        0, g_szBaseText[kPlayFirstText], kMsgTellCross, this, [this](Ref*) { OnBtnQuickStart(nullptr); },
        quit);
}

void VK_QvLobbyLayer::OnQuitLobby(Ref*) {
    PlayClick();
    if (GameScene* scene = GameScene::Current()) scene->QuitLobbyView(kWaitForPlayer);
}

void VK_QvLobbyLayer::CallbackEnterBackGround() { m_llBackgroundTime = BootSeconds(); }

void VK_QvLobbyLayer::CallbackEnterForeGround() {
    const int64_t away = BootSeconds() - m_llBackgroundTime;
    if (std::exchange(m_bSharePending, false) && m_llBackgroundTime != 0 && away <= kLongestShare &&
        IsPaidOnReturn(m_iShareKind) && HasFlag(UserFlag::kPaysReturnFromShare) &&
        !m_iIFLobbyEventAuto.contains(kActionShare) && VK_LogicLayer::m_LobbyInfo.iShareReturnSwitch >= 1) {
        GameSceneBase::ShowMsgBox(
            0, g_szBaseText[kLineWait], kMsgStripCountdown, this,
            [this](Ref*) { OnCallGetShareAward(nullptr); }, {}, 3);
    }
}
