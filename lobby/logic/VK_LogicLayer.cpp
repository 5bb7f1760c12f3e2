#include "lobby/logic/VK_LogicLayer.h"

#include <algorithm>
#include <ctime>
#include <utility>

#include "app/GameSceneBase.h"
#include "common/award/PrizeToCome.h"
#include "common/hooks/ItemHooks.h"
#include "common/hooks/PlayerHooks.h"
#include "framework/Text.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "platform/OsApiBase.h"
#include "settings.h"

namespace {

VK_LogicLayer* g_pLogicLayer = nullptr;

uint32_t UserIdMask() {
    static const auto mask = static_cast<uint32_t>(ToInt64(settings::userIdMask));
    return mask;
}

WebSender Player() {
    return {.macAddr = OsApiBase::shareOsApi()->GetMacAddr(),
            .version = VK_LogicLayer::m_LobbyInfo.szVersion,
            .token = VK_LogicLayer::m_UserInfo.szUserToken,
            .agentId = VK_LogicLayer::m_LobbyInfo.iAgentID,
            .userId = VK_LogicLayer::GetUserIDByEncry(),
            .languageType = GameSceneBase::m_GlobalGameInfo.m_iLanguageType};
}

void AnswerSharedWidgets() {
    ItemHooks::cardIcon = VK_LogicLayer::GetFileNameByIconType;
    ItemHooks::activityCoinIcon = VK_LogicLayer::GetActIconSprName;
    PlayerHooks::serverTime = VK_LogicLayer::GetServerTime;
    PlayerHooks::webMessageUrl = [] { return VK_LogicLayer::m_LobbyInfo.szHttpURL; };
    PlayerHooks::ownHead = [] {
        const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        return OwnHead{user.iUserID, user.szCustomHeadUrl, user.iHeadImgState == 1};
    };
    PlayerHooks::level = [] { return static_cast<int>(VK_LogicLayer::m_UserInfo.fNowExp); };
    PlayerHooks::inviterId = [] { return VK_LogicLayer::m_UserInfo.iSpreaderID; };
    PlayerHooks::needsHand = [] { return HasFlag(UserFlag::kIsNew); };
}

// Whether the race has ended since it was last asked for.
bool IsRaceStateOld(const VK_QvCoinRankModel& race) {
    if (race.m_iNextActInfoTime <= 0 || race.m_iActState < 1 || race.m_iActState > 3) return false;
    const int end = race.m_iActState == 1 ? race.m_iActEndTime : race.m_iNextStateTime;
    return end > 0 && VK_LogicLayer::GetServerTime() - 5 > end && BootSeconds() >= race.m_iNextActInfoTime;
}

}  // namespace

VK_LogicLayer* VK_LogicLayer::shareLogicLayer() {
    if (!g_pLogicLayer) new VK_LogicLayer;  // keeps its first reference to the end
    return g_pLogicLayer;
}

VK_LogicLayer::VK_LogicLayer() {
    g_pLogicLayer = this;
    WebSender::SetNow(Player);
    AnswerSharedWidgets();
    OsApiBase::shareOsApi()->m_pCallBackIntoPIP = this;
    LoadLocalConf();
    ClearUserInfo();
}

VK_LogicLayer::~VK_LogicLayer() {
    WebSender::SetNow({});
    g_pLogicLayer = nullptr;
}

// Requests that still wait aren't sent, and replies and downloads no longer find their way here.
void VK_LogicLayer::onExit() {
    PZGameLayer::onExit();
    PZWebClient::shareWebClient()->AsyncPZGameLayerDestory(this);
    StopDownloads();
    StopDelHeadIcon();
    m_vcWebMsgTypeInterface.clear();
    m_iWaitHttpMsgNum = 0;
}

void VK_LogicLayer::ClearUserInfo() {
    m_UserInfo = {};
    m_vcShowActivity.clear();
    m_LobbyInfo.strExchangeUrl.clear();
    m_LobbyInfo.strExchangeText.clear();
    static_cast<PlayerRecords&>(*this) = {};
    // The scene may have been rebuilt in the middle of a game.
    static_cast<SlotReplay&>(*this) = {};
    m_iSlotQuitEvent = m_iEnterGameID = m_iPlayedGameID = 0;
    m_iWaitHttpMsgNum = m_iOpenPayment = 0;
    ForgetPlayersModels();
    VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo = {};
}

void VK_LogicLayer::SetUserIDByEncry(int userId) {
    if (userId != 0) m_UserInfoEncryt = static_cast<uint32_t>(userId) ^ UserIdMask();
}

int VK_LogicLayer::GetUserIDByEncry() {
    return m_UserInfoEncryt == 0 ? 0 : static_cast<int>(m_UserInfoEncryt ^ UserIdMask());
}

void VK_LogicLayer::OnTimerCountDown(float) {
    CountDown();
    VK_LuckyTaismanSys::getInstance()->CheckLuckTaisLeftTime();
    if (GameSceneBase::IsPastLogin() && IsRaceStateOld(*VK_QvCoinRankModel::getInstance()))
        SendGetCoinActInfoReq(WebMsgWay::Background());
    const bool isLoggedIn = !GameSceneBase::m_pLoginLayer;
    if (isLoggedIn && m_SignInWheel.bDayIsOver && !PrizeToCome::Any()) BeginSignInDay();
    if (isLoggedIn && AskForNewActivities())
        getEventDispatcher()->dispatchCustomEvent("COMMON_ACTIVITY_REFRESH");
}

// The timer stands still in the background and while a request blocks.
void VK_LogicLayer::CountDown() {
    constexpr int kDay = 86400, kLittle = 3;
    const int now = BootSeconds();
    const int passed = now - std::exchange(m_iCountedTo, now);
    m_GameBank.iCountDown = std::max(AddAmount(m_GameBank.iCountDown, -passed), 0);
    m_iLuckTaisResetTime = AddAmount(m_iLuckTaisResetTime, -passed);
    if (m_iLuckTaisResetTime >= 0) return;
    m_iLuckTaisResetTime = kDay + kLittle + (m_iLuckTaisResetTime + 1) % kDay;
    VK_LuckyTaismanSys::getInstance()->ResetLuckTaisInfo();
    m_SignInWheel.bDayIsOver = true;
    for (auto& [page, list] : m_AllRankInfo.slot) list.iTime = 0;
    // There may be relief again; the server knows.
    m_UserInfo.iRemainReliefTimes = std::max(m_UserInfo.iRemainReliefTimes, 1);
}

int VK_LogicLayer::GetServerTime() {
    const UserInfoDef& user = m_UserInfo;
    if (user.iBootTimeAtLogin == 0) return WallSeconds();
    return AddAmount(user.iServerTimeAtLogin, int64_t{BootSeconds()} - user.iBootTimeAtLogin);
}

void VK_LogicLayer::SetServerTime(int seconds) {
    m_UserInfo.iServerTimeAtLogin = std::max(seconds, 0);
    m_UserInfo.iLocalTimeAtLogin = WallSeconds();
    m_UserInfo.iBootTimeAtLogin = BootSeconds();
}

int VK_LogicLayer::GetClientTimeDeff() {
    const time_t now = WallSeconds();
    std::tm local{}, universal{};
    localtime_r(&now, &local);
    gmtime_r(&now, &universal);
    universal.tm_isdst = 0;
    const int zone = static_cast<int>(now - std::mktime(&universal));
    const int summer = (local.tm_isdst - (m_LobbyInfo.iServerDst == 1)) * 3600;
    const int64_t drift = int64_t{m_UserInfo.iLocalTimeAtLogin} - m_UserInfo.iServerTimeAtLogin;
    const int64_t offset = zone + summer + drift;

    const int64_t seconds = std::abs(offset) + 100;  // up to there, the clocks agree
    const auto hoursAndMinutes = static_cast<int>(seconds / 3600 * 100 + seconds % 3600 / 300 * 5);
    return offset < 0 ? -hoursAndMinutes : hoursAndMinutes;
}

bool VK_LogicLayer::FindeUserTag(const std::vector<int>& tags, int index) const {
    if (index < 0 || index >= static_cast<int>(m_vcUserTag.size())) return false;
    return std::ranges::find(tags, m_vcUserTag[index]) != tags.end();
}
