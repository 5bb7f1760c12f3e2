#include <algorithm>

#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"

WebMsgResult VK_LogicLayer::CommonGetActivityInfoReq(const std::string& name, WebMsgWay way) {
    return NotSent();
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
    return GetServerTime() >= start && GetServerTime() <= end - 10;
}

void VK_LogicLayer::PushBackActInfo() {}
const ActInfo* VK_LogicLayer::GetActDownInfo(int activityId) const { return nullptr; }
bool VK_LogicLayer::CheckShowFeatureCardGift() const { return false; }
int VK_LogicLayer::IsCanShowPayTurnTable() const { return 0; }
bool VK_LogicLayer::CheckSlotSpinSkin() const { return false; }
bool VK_LogicLayer::CheckSlotSpinSkinStart() const { return false; }
bool VK_LogicLayer::CheckCanSignin() const { return false; }
int VK_LogicLayer::GetWheelSignLeftSpinTimes() const { return 0; }
bool VK_LogicLayer::GetNowCanADRemainRelief(int count) const { return false; }
std::string VK_LogicLayer::GetLocalStringForUserDefault(int kind, int activityId) { return {}; }
void VK_LogicLayer::HandleCommonGetActivityInfo(WebMsgReply& reply, WebMsgResult& result) {}
