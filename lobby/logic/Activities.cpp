#include <algorithm>
#include <utility>

#include "app/GameSceneBase.h"
#include "app/net/CoinRace.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"

namespace {

// Ids, and 0 for the race for coins. The slot challenge can be looked at before it begins.
std::vector<int> OpenActivities(const VK_LogicLayer& logic) {
    std::vector<int> open;
    if (CoinRace::IsRunning()) open.push_back(0);
    for (const ActConfInfo& activity : logic.m_vcActConfInfo)
        if (logic.CheckActOpenFlag(activity.iActID, activity.iActID == kActSlotChallenge))
            open.push_back(activity.iActID);
    return open;
}

}  // namespace

WebMsgResult VK_LogicLayer::CommonGetActivityInfoReq(const std::string& name, WebMsgWay way) {
    return Send(WebMsgRequest(kWebCommonGetActivityInfo).AddText<64>(name), way);
}

void VK_LogicLayer::HandleCommonGetActivityInfo(WebMsgReply& reply, WebMsgResult& result) {
    m_vcActConfInfo = reply.ReadList<ActConfInfo>(reply.ReadInt());
    if (const ActConfInfo* islands = GetActConfInfo(kActIsland))
        VK_QvIslandModel::getInstance()->m_iEndTime = ToInt(islands->szEndTime);
}

const ActConfInfo* VK_LogicLayer::GetActConfInfo(int activityId) const {
    const auto found = std::ranges::find(m_vcActConfInfo, activityId, &ActConfInfo::iActID);
    return found == m_vcActConfInfo.end() ? nullptr : &*found;
}

bool VK_LogicLayer::CheckActOpenFlag(int activityId, bool toShow) const {
    const ActConfInfo* activity = GetActConfInfo(activityId);
    if (!activity || (!toShow && activity->iOpenFlag != 1)) return false;
    const int64_t start = ToInt64(toShow ? activity->szShowStartTime : activity->szStartTime);
    const int64_t end = ToInt64(toShow ? activity->szShowEndTime : activity->szEndTime);
    return GetServerTime() >= start && int64_t{GetServerTime()} + 10 <= end;
}

bool VK_LogicLayer::AskForNewActivities() {
    const std::vector<int> before = std::exchange(m_vcOpenActivity, OpenActivities(*this));
    const WebMsgWay later = WebMsgWay::Background();
    for (const int activity : m_vcOpenActivity) {
        if (std::ranges::find(before, activity) != before.end()) continue;
        if (activity == kActLuckyGift) SendGetYunDaoGiftConfReq(later);
        if (activity == kActIsland) SendIslandInfoReq(later);
        if (activity == kActDigDig) {
            SendGetDigDigCofReq(later);
            SendGetDigDigUserNodeInfoReq(later);
        }
        if (activity == kActSlotChallenge && IFShowSlots()) SendGetSlotsChallengeConfReq(later);
        if (activity == kActFeatureCard) SendGetFeatureCardInfoReq(later);
    }
    return before != m_vcOpenActivity;
}

void VK_LogicLayer::PushBackActInfo() {
    const bool isIndonesian = GameSceneBase::m_GlobalGameInfo.m_iLanguageType == 2;
    m_vcActInfo = {
        {kActDigDig, 1, "digdig_act",
         isIndonesian ? "Kuota yang dibutuhkan untuk mengunduh:5.5M" : "Quota required to download:5.5M"}};
}

const ActInfo* VK_LogicLayer::GetActDownInfo(int activityId) const {
    const auto found = std::ranges::find(m_vcActInfo, activityId, &ActInfo::iActID);
    return found == m_vcActInfo.end() ? nullptr : &*found;
}

bool VK_LogicLayer::CheckShowFeatureCardGift() const {
    if (!CheckActOpenFlag(kActFeatureCard)) return false;
    return VKFeatureCardGiftModel::getInstance()->m_iLoaded == 0 ||
           (VKFeatureCardGiftModel::GetLeftBuyTime() != 0 &&
            IsGameOpen(VKFeatureCardGiftModel::getInstance()->m_iGameID));
}

int VK_LogicLayer::IsCanShowPayTurnTable() const {
    const VKPayTurnTableLModel& wheel = *VKPayTurnTableLModel::getInstance();
    if (!HasFlag(UserFlag::kPaidWheel) || wheel.IsOver()) return 0;
    if (wheel.m_iFreeTier > 0) return 1;
    return wheel.m_iReadyTier != 0 || wheel.m_iFinishTier != 3 ? 2 : 0;
}

// Where slots aren't shown, neither is what makes them prettier.
bool VK_LogicLayer::CheckSlotSpinSkin() const {
    return HasFlag(UserFlag::kSpinSkinOffer) && m_UserInfo.iSpinSkinState != 2 && IFShowSlots() &&
           m_LobbyInfo.iSpinSkinValue > 0;
}

bool VK_LogicLayer::CheckSlotSpinSkinStart() const { return JudgePropTime(m_LobbyInfo.iSpinSkinValue) > 0; }

bool VK_LogicLayer::CheckCanSignin() const { return GetWheelSignLeftSpinTimes() > 0; }

int VK_LogicLayer::GetWheelSignSpinTimes() {
    return m_LobbyInfo.iSignInSpinNum[std::clamp(m_UserInfo.iSignInDays, 1, 7)];
}

int VK_LogicLayer::GetWheelSignLeftSpinTimes() const {
    if (!HasFlag(UserFlag::kSignInWheel)) return 0;
    return AddAmount(GetWheelSignSpinTimes(), -int64_t{m_UserInfo.iSignInSpinNum}, 0);
}

bool VK_LogicLayer::GetNowCanADRemainRelief(int count) const {
    const std::vector<int> counts = ToInts(m_LobbyInfo.strADReliefNum, ",");
    return std::ranges::find(counts, AddAmount(count, std::max(m_UserInfo.iADReliefNum, 0))) != counts.end();
}

std::string VK_LogicLayer::GetLocalStringForUserDefault(int kind, int activityId) {
    return FormatText(kind == 1 ? "today_lobby_return_act_id_%d_%d" : "today_lobby_act_id_%d_%d", activityId,
                      m_UserInfo.iUserID);
}
