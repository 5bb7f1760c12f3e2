// The windows that open by themselves when the player comes into the lobby, one after another. Whenever he is
// free, the timer opens the next one, until none is due.
#include "app/GameFarmeBase.h"
#include "app/GameScene.h"
#include "app/LobbyEntry.h"
#include "app/net/BBaseGameManage.h"
#include "common/ISceneCallBack.h"
#include "common/LobbyTexts.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pieces/Placing.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyTimers.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/FriendsHooks.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "lobby/main/hooks/RankingHooks.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "platform/OsApiBase.h"

namespace {

constexpr LobbyAction kFirstLoginActions[] = {kActionLoginAward, kActionChooseGame, kActionFirstSmallGame};
constexpr int kActivityTip = 2;

int Stored(const std::string& key) { return UserDefault::getInstance()->getIntegerForKey(key); }
void Store(const std::string& key, int value) {
    UserDefault::getInstance()->setIntegerForKey(key, value);
    UserDefault::getInstance()->flush();
}

bool IsWithin(int64_t serverTime, int seconds) {
    return VK_LogicLayer::GetServerTime() - serverTime <= seconds;
}

// The bonus that the login keeps back after the first one. See HoldBackLoginAward.
bool HasSecondLoginAward() {
    const auto& award = User().iLoginAward;
    const bool firstIsDue =
        award[kLacksSocialLogin] == 0 && HasFlag(UserFlag::kIsNew) && award[kFirstLoginCoins] > 0;
    return !firstIsDue && award[kSecondLoginCoins] > 0;
}

bool IsPopupActivityOfferDue() {
    const PopActInfo* activity = PopActHooks::info();
    return PopActHooks::buttonShows() && activity &&
           User().iActiCoin >= activity->lobby_window_act_coin_num &&
           VK_LogicLayer::GetServerTime() - int64_t{Stored(ForUser("act_window_pop_time_%d"))} >=
               activity->lobby_window_time_gap;
}

bool HasCoinRaceResult() {
    const VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    return HasFlag(UserFlag::kCoinRace) && race.m_iActInfoOk >= 1 && race.m_iLastLevel >= 1 &&
           race.m_iLastPending >= 1 &&
           Stored(FormatText("coinrankopensettment_%d_%d", race.m_iActId, User().iUserID)) == 0;
}

bool IsIslandDue() {
    constexpr int kPause = 600;
    const VK_QvIslandModel& island = *VK_QvIslandModel::getInstance();
    return Logic().CheckActOpenFlag(kActIsland) && island.m_iLoaded >= 1 && island.m_iPearlNum >= 1 &&
           !IsWithin(island.m_iLastAutoShowTime, kPause);
}

}  // namespace

void VK_QvLobbyLayer::OnTimer(int id) {
    switch (id) {
        case kPopupTimer: {
            if (m_fFreeSeconds < kLeadsOn || !PlayerIsFree()) break;
            const int action = JudgeAutoLobbyEventAllNext();
            log("JudgeAutoLobbyEventAllNext =================== [%d]", action);
            if (action < 1) {
                StopPopups();
                if (PlayerIsFree()) ShowHeadTip();
                break;
            }
            CallBackLobbyEvent(action);
            // What the player has chosen while leaving a game is tried once.
            if (action == Logic().m_iSlotQuitEvent) Logic().m_iSlotQuitEvent = 0;
            break;
        }
        case kMinuteTimer:
            if (PopActHooks::buttonShows() != (ActivityButton("pBtnActivity") != nullptr))
                OnRefreshActivityIcon();
            CheckBtnSignXHD();  // a new day brings new spins
            ShowShopBonusTag();
            GameFarmeBase::AskAgain();
            break;
        case kQuestionsTimer: SendEntryRequests(); break;
        case kDigDigTimer: CountDownDigDig(); break;
        case kIslandTimer:
            if (VK_QvIslandModel::getInstance()->m_iLoaded < 1) break;
            RefreshIsLandPearNumLabel();
            KillTimer(kIslandTimer);
            break;
        case kTaskWheelTimer:
            if (VK_QvTaskWheelModel::getInstance()->m_iLoaded < 1) break;
            CheckTaskWheelBtnXHD();
            KillTimer(kTaskWheelTimer);
            break;
    }
}

void VK_QvLobbyLayer::CountDownDigDig() {
    constexpr int kEndsEarly = 10;
    if (!ActivityButton("pBtnDig")) return KillTimer(kDigDigTimer);
    const int end = VKJcwbModel::getInstance()->m_iEndTime;
    if (end == 0 || SecondsToServerTime(end) > kEndsEarly) {
        RefreshDigDigLabel();
    } else {
        KillTimer(kDigDigTimer);
        OnRefreshActivityIcon();
    }
    ChangeDigDigNum(nullptr);
}

int VK_QvLobbyLayer::JudgeAutoLobbyEventAllNext() {
    constexpr int kDeletionAsked = 3;
    const UserInfoDef& user = User();
    if (user.iDeleteAccountState == kDeletionAsked) {
        OnShowDeleteAccount();
        return 0;
    }
    if (std::exchange(m_bLedToFishGame, false) && user.iGameID == kFishGame)
        VK_LogicLayer::SetUserLockServerInfo();  // it hasn't opened
    if (IsSeated()) return kActionSeatedGame;
    if (TakeRequestForActivity()) return kActionPopupActivity;
    if (HasFlag(UserFlag::kIsNew)) {
        for (const LobbyAction action : kFirstLoginActions)
            if (JudgeAutoLobbyEventById(action) > 0) return action;
    }
    if (JudgeAutoLobbyEventById(kActionSecondLoginAward) > 0) return kActionSecondLoginAward;

    const int next = Logic().m_iSlotQuitEvent;
    log("m_iSlotQuitEvent is JudgeAutoLobbyEventAllNext [%d]", next);
    const bool goesToGame = next > kActionGame;
    if (HasStoreAgent() && IsOn(GameSwitch::kStoreByCountry) && !goesToGame) return 0;
    for (const LobbyAction action : {kActionSecondMessageReward, kActionMessageReward})
        if (JudgeAutoLobbyEventById(action) > 0) return action;
    const int popup = m_bFirstEntry ? NextLoginPopup() : NextReturnPopup(goesToGame);
    return popup == kQueuesAreEmpty ? EndPopups() : popup;
}

// A game has asked for the activity when the player comes back.
bool VK_QvLobbyLayer::TakeRequestForActivity() {
    const std::string request = ForUser("act_new_auto_into_%d");
    if (!ActivityCoinHooks::activityRuns() || Stored(request) < 1) return false;
    Store(request, 0);
    Store(ForUser("act_auto_into_game_flag_%d"), 1);
    return true;
}

int VK_QvLobbyLayer::NextLoginPopup() {
    if (const int special = PopupQueueHooks::checkSpecialLoginEvents(); special > 0) return special;
    if (const int event = PopupQueueHooks::findLoginEvent(); event > 0) return event;
    return kQueuesAreEmpty;
}

int VK_QvLobbyLayer::NextReturnPopup(bool goesToGame) {
    constexpr int kPause = 120;  // seconds without pop-ups after the last ones
    VK_LogicLayer& logic = Logic();
    if (std::exchange(LobbyEntry::m_iShopBackFlag, 0) >= 1) return kActionShop;
    if (logic.m_iSlotQuitEvent >= 1) return logic.m_iSlotQuitEvent;
    if (RankingHooks::isOpen()) return 0;
    if (!goesToGame)
        if (const int special = PopupQueueHooks::checkSpecialReturnEvents(); special > 0) return special;

    const bool wasInGame = logic.m_iPlayedGameID != 0;
    if (!wasInGame || (m_iLastReturnPopups >= 1 && IsWithin(m_iLastReturnPopups, kPause))) {
        PopupQueueHooks::rebuild();
        logic.m_iEnterGameID = logic.m_iPlayedGameID = 0;
        if (wasInGame)
            log("findReturnEvent time gap < 120 timegap[%d] servertime[%d]", m_iLastReturnPopups,
                VK_LogicLayer::GetServerTime());
        else
            log("findReturnEvent not from game");
        return 0;
    }
    if (const int event = PopupQueueHooks::findReturnEvent(); event > 0) return event;
    m_iLastReturnPopups = VK_LogicLayer::GetServerTime();
    PopupQueueHooks::rebuild();
    return kQueuesAreEmpty;
}

int VK_QvLobbyLayer::EndPopups() {
    Logic().m_iEnterGameID = Logic().m_iPlayedGameID = 0;
    m_bFirstEntry = false;
    if (JudgeAutoLobbyTipsById(kActivityTip) == kActivityTip) onShowActTips();
    return 0;
}

int VK_QvLobbyLayer::JudgeAutoLobbyEventById(int id) {
    using Lobby = VK_QvLobbyLayer;
    // Most actions come once until the flags are reset, and of these some only once a day. `once` marks them
    // as shown; `key` remembers the day's showing.
    struct Rule {
        int id;
        bool (*isDue)(Lobby& lobby);
        bool once = true;
        const char* key = nullptr;
    };
    static const Rule kRules[] = {
        {kActionSignIn, [](Lobby&) { return HasFlag(UserFlag::kSignInPopsUp) && Logic().CheckCanSignin(); }},
        {kActionPictureBulletin, [](Lobby&) { return NewsHooks::pictureBulletinIsDue(); }, false},
        {kActionBulletins, [](Lobby&) { return NewsHooks::bulletinsAreDue(); }, false},
        {kActionFirstCharge, [](Lobby&) { return !HasCharged(); }, true, KeyOf(DailyKey::kFirstCharge)},
        {kActionLoginAward,
         [](Lobby&) { return User().iLoginAward[kLacksSocialLogin] == 0 && HasFlag(UserFlag::kIsNew); }},
        {kActionSecondLoginAward, [](Lobby&) { return HasSecondLoginAward(); }},
        {kActionPopupActivityWindow, [](Lobby&) { return PopActHooks::windowIsDue(); }},
        {kActionMail,
         [](Lobby&) { return FriendsHooks::hasImportantMail() || User().iImportantMailNum >= 1; }},
        {kActionCoinRaceResult, [](Lobby&) { return HasCoinRaceResult(); }, false},
        {kActionRankings,
         [](Lobby& lobby) {
             return HasFlag(UserFlag::kRankings) && VK_LogicLayer::IFShowSlots() && lobby.m_bFirstEntry;
         },
         true, KeyOf(DailyKey::kRankings)},
        {kActionChooseGame, [](Lobby&) { return HasFlag(UserFlag::kIsNew); }, true, "sys_atuo_game_first"},
        {kActionVip, [](Lobby& lobby) { return lobby.CheckIfShowVipLayer(false); }},
        {kActionMessageReward, [](Lobby&) { return HasFlag(UserFlag::kMessageReward); }},
        {kActionSpinSkins, [](Lobby&) { return Logic().CheckSlotSpinSkin(); }, true,
         KeyOf(DailyKey::kSpinSkins)},
        {kActionSecondMessageReward, [](Lobby&) { return HasFlag(UserFlag::kSecondMessageReward); }},
        {kActionEvents, [](Lobby&) { return NewsHooks::eventsAreDue(); }, false, KeyOf(DailyKey::kEvents)},
        {kActionPaidTurntable,
         [](Lobby&) {
             const VKPayTurnTableLModel& wheels = *VKPayTurnTableLModel::getInstance();
             return HasFlag(UserFlag::kPaidWheel) && (wheels.m_iReadyTier > 0 || wheels.m_iFreeTier > 0);
         },
         false},
        {kActionFishGift, [](Lobby&) { return ShopHooks::fishGiftIsOnSale(); }, true,
         "today_lobby_show_buyu_hhp_gift_%d"},
        {kActionFirstSmallGame,
         [](Lobby&) { return PopActHooks::smallGameButtonShows() && HasFlag(UserFlag::kSmallGame); }},
        {kActionDigDig,
         [](Lobby& lobby) {
             return !lobby.m_bFirstEntry && Logic().CheckActOpenFlag(kActDigDig) &&
                    VKJcwbModel::getInstance()->ChechEnterDig();
         }},
        {kActionIsland, [](Lobby& lobby) { return !lobby.m_bFirstEntry && IsIslandDue(); }},
        {kActionVipRise,
         [](Lobby& lobby) {
             return Logic().m_bChargedLately &&
                    GameSceneBase::m_iGameOrientation == GameSceneBase::kLandscape &&
                    lobby.CheckIfShowVipLayer(false);
         }},
        {kActionSlotChallenge,
         [](Lobby&) {
             return Logic().CheckActOpenFlag(kActSlotChallenge, true) && VK_LogicLayer::IFShowSlots();
         },
         false, KeyOf(DailyKey::kSlotChallenge)},
        {kActionLuckyGift, [](Lobby&) { return Logic().CheckActOpenFlag(kActLuckyGift); }},
        {kActionPopupBulletins, [](Lobby&) { return NewsHooks::popupBulletinsAreDue(); }, false},
        {kActionPopupActivityOffer, [](Lobby&) { return IsPopupActivityOfferDue(); }},
        {kActionVipContact,
         [](Lobby&) {
             return VK_LogicLayer::GetVip() >= VK_LogicLayer::m_LobbyInfo.iLobbyEventValue &&
                    !HasFlag(UserFlag::kKnowsVipContact);
         },
         true, KeyOf(DailyKey::kVipContact)},
    };
    if (const int special = JudgeSpecialAction(id); special != kNoSpecialRule) return special;
    const auto* rule = std::ranges::find(kRules, id, &Rule::id);
    if (rule == std::end(kRules)) return 0;
    // The mailbox opens whenever an important mail is there.
    if (m_iIFLobbyEventAuto.contains(id) && id != kActionMail) return 0;
    const std::string key = rule->key ? ForUser(rule->key) : "";
    if ((!key.empty() && Stored(key) != 0) || !rule->isDue(*this)) return 0;
    if (!key.empty()) Store(key, 1);
    if (rule->once) m_iIFLobbyEventAuto.insert(id);
    if (id == kActionIsland)
        VK_QvIslandModel::getInstance()->m_iLastAutoShowTime = VK_LogicLayer::GetServerTime();
    if (id == kActionPopupActivityOffer)
        Store(ForUser("act_window_pop_time_%d"), VK_LogicLayer::GetServerTime());
    return id;
}

// Actions whose rules don't fit the table.
int VK_QvLobbyLayer::JudgeSpecialAction(int id) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    switch (id) {
        case kActionRate: return JudgePrompt(id, UserFlag::kIsAskedForRating, lobby.szHaoPingURL, true);
        case kActionSocialPage:
            return JudgePrompt(id, UserFlag::kSocialPagePrompt, lobby.strSocialPage1, !m_bFirstEntry);
        case kActionSocialGroup:
            return JudgePrompt(id, UserFlag::kSocialGroupPrompt, lobby.strSocialPage2, !m_bFirstEntry);
        case kActionTaskWheel: return JudgeTaskWheel();
        case kActionFeatureCards: return JudgeFeatureCards();
        default: return kNoSpecialRule;
    }
}

// Players are only asked for a favour after they have won. The server's switch goes out with the question.
int VK_QvLobbyLayer::JudgePrompt(int id, UserFlag flag, const std::string& url, bool checkLastGame) {
    if (!HasFlag(flag) || m_iIFLobbyEventAuto.contains(id) || url.empty() ||
        !CheckCanShowHaoping(checkLastGame))
        return 0;
    m_iIFLobbyEventAuto.insert(id);
    SetFlag(flag, false);
    return id;
}

int VK_QvLobbyLayer::JudgeTaskWheel() {
    constexpr int kFresh = 25;  // seconds
    const VK_QvTaskWheelModel& wheel = *VK_QvTaskWheelModel::getInstance();
    if (!HasFlag(UserFlag::kTaskWheel) || m_iIFLobbyEventAuto.contains(kActionTaskWheel)) return 0;
    const std::string key = ForUser(KeyOf(DailyKey::kTaskWheel));
    const bool isFirstToday = m_bFirstEntry && Stored(key) == 0;
    if (isFirstToday) {
        Store(key, 1);
    } else {
        if (wheel.m_iLoaded < 1) return 0;
        const bool mayAsk =
            !m_bFirstEntry && wheel.m_iCanGetReward < 1 && !IsWithin(wheel.m_iFetchTime, kFresh);
        if (mayAsk) Logic().SendTaskWheelConfigReq(this);  // its reply opens the window
        if (wheel.m_iCanGetReward < 1) return 0;
    }
    m_iIFLobbyEventAuto.insert(kActionTaskWheel);
    return kActionTaskWheel;
}

// Once a day after a login, and once when the player comes back.
int VK_QvLobbyLayer::JudgeFeatureCards() {
    const std::string key = VK_LogicLayer::GetLocalStringForUserDefault(!m_bFirstEntry, kActFeatureCard);
    if (Stored(key) != 0 || m_iIFLobbyEventAuto.contains(kActionFeatureCards) ||
        !Logic().CheckShowFeatureCardGift())
        return 0;
    Store(key, 1);
    m_iIFLobbyEventAuto.insert(kActionFeatureCards);
    return kActionFeatureCards;
}

// The login has kept back a bonus, so that the player sees it come. Here he gets it without that.
void VK_QvLobbyLayer::PayKeptBonus() {
    const auto& award = User().iLoginAward;
    if (JudgeAutoLobbyEventById(kActionLoginAward) > 0) Purse::Add(Purse::kCoins, award[kFirstLoginCoins]);
    if (JudgeAutoLobbyEventById(kActionSecondLoginAward) > 0)
        Purse::Add(Purse::kCoins, award[kSecondLoginCoins]);
    CallBackRefreshMoney(0);
}

void VK_QvLobbyLayer::ResetLobbyEventAuto(int mode) {
    constexpr int kEachReturn = 1;
    if (mode == kEachReturn) {
        for (const LobbyAction action : {kActionSignIn, kActionDigDig, kActionIsland, kActionTaskWheel,
                                         kActionPopupActivityOffer, kActionFeatureCards})
            m_iIFLobbyEventAuto.erase(action);
    } else {
        m_iIFLobbyEventAuto.clear();
        m_iLastReturnPopups = 0;
        // What the lobby would go back to.
        BBaseGameManage::ForgetRooms();
        LobbyEntry::m_iShopBackFlag = LobbyEntry::m_iIfShowMoreGameLayer = 0;
        m_fScollViewPosX = 0;
    }
    m_iIFLobbyShowTips.fill(0);
    NewsHooks::forgetShownBulletins();
}

void VK_QvLobbyLayer::ResetEventManager() { PopupQueueHooks::rebuild(); }

int VK_QvLobbyLayer::FindIsCanPopEvent(const std::vector<int>& ids, int tips) {
    for (const int id : ids) {
        const bool isSwitchedOff =
            id == kActionSignIn && m_bFirstEntry && VK_LogicLayer::m_LobbyInfo.iPopEventSwitch == 0;
        if (tips == 0 && isSwitchedOff) continue;
        const int due = tips != 0 ? JudgeAutoLobbyTipsById(id) : JudgeAutoLobbyEventById(id);
        if (due > 0) return due;
    }
    return 0;
}

int VK_QvLobbyLayer::JudgeAutoLobbyTipsById(int id) {
    const PopActInfo* activity = PopActHooks::info();
    const std::string key = ForUser(KeyOf(DailyKey::kActivityTip));
    if (id != kActivityTip || m_iIFLobbyShowTips[id] != 0 || Stored(key) != 0 || !activity ||
        activity->btn_tips_text.empty() || !PopActHooks::buttonShows())
        return 0;
    Store(key, 1);
    m_iIFLobbyShowTips[id] = 1;
    return id;
}

void VK_QvLobbyLayer::CallBackShowLobbyTips(int id) {
    if (id == kActivityTip) onShowActTips();
}

void VK_QvLobbyLayer::onShowActTips() {
    const ui::Button* button = ActivityButton("pBtnActivity");
    const PopActInfo* activity = PopActHooks::info();
    if (!button || !activity) return;
    Node* tip = VK_QvLobbyTipsNode::CreateTipsNode(activity->btn_tips_text, {.fontSize = 28, .arrow = 50});
    if (!tip) return;
    PutAt(this, tip, m_pActivityColumn->getPosition() + button->getPosition() - Vec2(0, 40), 30,
          "BtnActivityTips");
}

void VK_QvLobbyLayer::OnShowDeleteAccount() {
    constexpr int kKeepsAccountText = 601;
    GameMsgBox::ShowUntilAnswered(
        VK_QvGameText::g_szGameText[kKeepsAccountText], kMsgAsk, this,
        [this](Ref*) { OnBtnCannelDeleteAccount(nullptr); },
        [this](Ref*) { OnBtnNoCannelDeleteAccount(nullptr); });
}

// The player keeps the account.
void VK_QvLobbyLayer::OnBtnCannelDeleteAccount(Ref*) {
    const WebMsgResult result = Logic().SendSetDeleteAccountStateReq();
    if (result.Ok()) return ResumePopups();
    GameMsgBox::ShowUntilAnswered(result.text, kMsgTell, this, [this](Ref*) { OnQuitLobby(nullptr); });
}

void VK_QvLobbyLayer::OnBtnNoCannelDeleteAccount(Ref*) {
    if (GameScene* scene = GameScene::Current()) scene->QuitLobbyView(kWaitForPlayer);
    OsApiBase::shareOsApi()->facebookLogingOut();
    OsApiBase::shareOsApi()->lineLogingOut();
}

// The VIP window remembers the level that it has shown.
bool VK_QvLobbyLayer::CheckIfShowVipLayer(bool show) {
    const int shown = Stored("vip_level_" + std::to_string(User().iUserID)), level = VK_LogicLayer::GetVip();
    log("CheckIfShowVipLayer , iOldVipLevel %d iMyVipLevel %d", shown, level);
    if (shown >= level) return false;
    ShowUserInfo();
    if (show) {
        OpenWindow(windows::kVip, {.kind = 1}, 100, "pQvVipLayer");
        LogUse(kUseVip, kOpensVip, 0, level);
        SetVipDot(false);
    }
    return true;
}

bool VK_QvLobbyLayer::CheckCanShowHaoping(bool checkLastGame) {
    const int64_t money = User().iMoney;
    if (money <= m_llMoneyLimit || (checkLastGame && Minus(money, Logic().m_llEnterMoney) <= m_llWinLimit))
        return false;
    UserDefault& settings = *UserDefault::getInstance();
    const std::string key = ForUser("today_beginMoney_%d");
    if (settings.getStringForKey(key, "null") == "null") {
        settings.setStringForKey(key, std::to_string(money));
        settings.flush();
    }
    const int64_t atBegin = ToInt64(settings.getStringForKey(key, "0"));
    const int64_t fromElsewhere = ToInt64(settings.getStringForKey(ForUser("today_ExTraMoney_%d"), "0"));
    return m_llDayWinLimit < Minus(Minus(money, atBegin), fromElsewhere);
}
