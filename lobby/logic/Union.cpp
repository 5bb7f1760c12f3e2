#include <algorithm>
#include <utility>

#include "common/messages/RunBlocking.h"
#include "framework/Text.h"
#include "lobby/logic/UnionMembership.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

enum JoinOperation { kIgnoreInvitation = 1 };
enum MemberOperation {
    kOffBlackList = 0,
    kAcceptApplication = 3,
    kRefuseApplication,
    kExpel,
    kExpelAndBlock,
};

UnionALLInfo& AllInfo() { return VK_LogicLayer::shareLogicLayer()->m_UnionAllInfo; }

bool IsFresh(UnionALLInfo::Reply part, int seconds) {
    const std::map<int, int>& times = AllInfo().replyTime;
    const auto time = times.find(part);
    return time != times.end() && VK_LogicLayer::GetServerTime() - time->second < seconds;
}

// It has a line about the player's own.
void ForgetUnionRanking() { VK_LogicLayer::shareLogicLayer()->m_AllRankInfo.unions = {}; }

void SetUnionID(int unionId) {
    if (unionId > 0) ChangeUnionID(unionId);
}

// Takes a player out of a list; without an id he wasn't in it.
UnionUserInfo TakeUser(std::vector<UnionUserInfo>& users, int userId) {
    const auto found = std::ranges::find(users, userId, &UnionUserInfo::iUserID);
    if (found == users.end()) return {};
    const UnionUserInfo user = *found;
    users.erase(found);
    return user;
}

void AddMember(UnionUserInfo user) {
    UnionALLInfo& all = AllInfo();
    const bool isMember =
        std::ranges::find(all.members, user.iUserID, &UnionUserInfo::iUserID) != all.members.end();
    if (user.iUserID == 0 || isMember) return;
    user.iRole = 1;
    all.members.push_back(user);
    all.base.iMemberNum = AddAmount(all.base.iMemberNum, 1);
}

void RemoveMember(int userId) {
    UnionALLInfo& all = AllInfo();
    if (TakeUser(all.members, userId).iUserID != 0) all.base.iMemberNum = AddAmount(all.base.iMemberNum, -1);
}

// Whether the player has reached a step whose reward he can still claim.
bool HasReward(const UnionTaskInfo& task) {
    const std::vector<std::string> targets = SplitAtAny(task.szTarget, ",");
    if (task.iStep < 0 || task.iStep >= static_cast<int>(targets.size())) return false;
    const int64_t factor = task.iTaskType == 3 ? 1'000'000 : 1;
    return ToInt64(task.szProgress) / factor >= ToInt64(targets[task.iStep]);
}

}  // namespace

void ChangeUnionID(int unionId) {
    if (std::exchange(VK_LogicLayer::m_UserInfo.iUnionID, unionId) == unionId) return;
    UnionALLInfo emptied;
    emptied.invitations = std::move(AllInfo().invitations);
    AllInfo() = std::move(emptied);
    ForgetUnionRanking();
}

WebMsgResult VK_LogicLayer::SendSearchUnionInviteInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebSearchUnionInviteInfo), way);
}

void VK_LogicLayer::HandledSearchUnionInviteInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    m_UnionAllInfo.invitations = reply.ReadList<UnionInfo>(reply.ReadInt());
}

WebMsgResult VK_LogicLayer::SendGethUnionBaseInfoReq(WebMsgWay way) {
    return IsFresh(UnionALLInfo::kBase, 10) ? NotSent(1) : Send(WebMsgRequest(kWebGethUnionBaseInfo), way);
}

void VK_LogicLayer::HandledGethUnionBaseInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    UnionALLInfo& all = m_UnionAllInfo;
    all.replyTime[UnionALLInfo::kBase] = GetServerTime();
    all.base = reply.Read<UnionInfo>();
    all.bIsLeader = all.base.iOwnerID == GetUserIDByEncry();
    const int count = reply.ReadInt();
    all.members = reply.ReadList<UnionUserInfo>(count);
    all.scores.clear();
    for (const UnionUserExScoreInfo& score : reply.ReadList<UnionUserExScoreInfo>(count))
        all.scores[score.iUserID] = score;
}

WebMsgResult VK_LogicLayer::SendGethUnionTaskInfoReq(WebMsgWay way) {
    return IsFresh(UnionALLInfo::kTasks, 10) ? NotSent(1) : Send(WebMsgRequest(kWebGethUnionTaskInfo), way);
}

void VK_LogicLayer::HandledGethUnionTaskInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    m_UnionAllInfo.replyTime[UnionALLInfo::kTasks] = GetServerTime();
    m_UnionAllInfo.iSelfScore = reply.ReadInt();
    m_UnionAllInfo.iSelfPoints = reply.ReadInt();
    m_UnionAllInfo.tasks = reply.ReadList<UnionTaskInfo>(reply.ReadIntAt(32));
}

// Somebody else has ended the player's membership.
void VK_LogicLayer::RefusedGethUnionTaskInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    if (result.code == kNoUnionMember || result.code == kNoUnion) ChangeUnionID(0);
}

WebMsgResult VK_LogicLayer::SendGethUnionBoxInfoReq(WebMsgWay way) {
    return IsFresh(UnionALLInfo::kBoxes, 10) ? NotSent(1) : Send(WebMsgRequest(kWebGethUnionBoxInfo), way);
}

void VK_LogicLayer::HandledGethUnionBoxInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    m_UnionAllInfo.replyTime[UnionALLInfo::kBoxes] = GetServerTime();
    m_UnionAllInfo.iUnionPoints = reply.ReadInt();
    m_UnionAllInfo.iSelfPoints = reply.ReadInt();
    m_UnionAllInfo.boxes = reply.ReadList<UnionBoxInfo>(reply.ReadIntAt(32));
}

WebMsgResult VK_LogicLayer::SendGethUnionStoreInfoReq(WebMsgWay way) {
    return IsFresh(UnionALLInfo::kStore, 2) ? NotSent(1) : Send(WebMsgRequest(kWebGethUnionStoreInfo), way);
}

void VK_LogicLayer::HandledGethUnionStoreInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    m_UnionAllInfo.replyTime[UnionALLInfo::kStore] = GetServerTime();
    m_UnionAllInfo.bMayStore = reply.ReadInt() != 0;
    m_UnionAllInfo.bMayTake = reply.ReadInt() != 0;
    m_UnionAllInfo.store = reply.ReadList<PropInfo>(reply.ReadInt());
}

WebMsgResult VK_LogicLayer::SendGetUnionStoreHistoryReq() {
    return SendAndRead(WebMsgRequest(kWebGetUnionStoreHistory), [this](WebMsgReply& reply) {
        m_UnionAllInfo.history = reply.ReadList<UnionStoreHistoryInfo>(reply.ReadInt());
    });
}

WebMsgResult VK_LogicLayer::SendGetUnionBlackOrApplyList(int list, WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetUnionBlackOrApplyList).Add(list), way);
}

void VK_LogicLayer::HandledGetUnionBlackOrApplyListReq(WebMsgReply& reply, WebMsgResult& result) {
    const int list = reply.ReadInt();
    const auto users = reply.ReadList<UnionUserInfo>(reply.ReadInt());
    if (list == 0) m_UnionAllInfo.blackList = users;
    if (list == 1) m_UnionAllInfo.applications = users;
}

// Whatever the window shows is fetched anew.
WebMsgResult VK_LogicLayer::SendUnionCunBoxInfoReq() {
    return SendAndRead(WebMsgRequest(kWebUnionCunBoxInfo), [this](WebMsgReply& reply) {
        if (reply.RefuseIfCut(20)) return;
        m_UserInfo.iUnionStoreValue1 = reply.ReadInt();
        m_UserInfo.iUnionStoreValue2 = reply.ReadInt();
        SetUnionID(reply.ReadInt());
        m_UnionAllInfo.replyTime.clear();
    });
}

WebMsgResult VK_LogicLayer::SendSearchUnionReq(const std::string& name, std::vector<UnionInfo>& found) {
    return SendAndRead(WebMsgRequest(kWebSearchUnion).AddText<32>(name),
                       [&](WebMsgReply& reply) { found = reply.ReadList<UnionInfo>(reply.ReadInt()); });
}

WebMsgResult VK_LogicLayer::SendJoinUnionReq(int unionId, int operation) {
    return SendAndRead(
        WebMsgRequest(kWebJoinUnion).Add(unionId).Add(operation), [=, this](WebMsgReply& reply) {
            if (operation == kIgnoreInvitation) {
                std::erase_if(m_UnionAllInfo.invitations,
                              [unionId](const UnionInfo& info) { return info.iUnionID == unionId; });
            } else if (!reply.RefuseIfCut(12)) {
                SetUnionID(reply.ReadInt());
            }
        });
}

WebMsgResult VK_LogicLayer::SendCreateUnionReq(const std::string& name) {
    return SendAndRead(WebMsgRequest(kWebCreateUnion).AddText<32>(name), [](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        SetUnionID(reply.ReadInt());
    });
}

WebMsgResult VK_LogicLayer::SendUnionQuitAndDismissReq(int dismiss) {
    const WebMsgResult result = Send(WebMsgRequest(kWebUnionQuitAndDismiss).Add(dismiss));
    if (result.Ok()) ChangeUnionID(0);
    return result;
}

WebMsgResult VK_LogicLayer::SendOperateUnionMemberReq(int userId, int operation) {
    const WebMsgResult result = Send(WebMsgRequest(kWebOperateUnionMember).Add(userId).Add(operation));
    if (!result.Ok()) return result;
    switch (operation) {
        case kOffBlackList: TakeUser(m_UnionAllInfo.blackList, userId); break;
        case kAcceptApplication: AddMember(TakeUser(m_UnionAllInfo.applications, userId)); break;
        case kRefuseApplication: TakeUser(m_UnionAllInfo.applications, userId); break;
        case kExpel:
        case kExpelAndBlock: RemoveMember(userId); break;
    }
    return result;
}

WebMsgResult VK_LogicLayer::SendOperateUnionSetInfoReq(UnionSetting setting, int value1, int value2,
                                                       const std::string& text) {
    const bool isApply = setting == kUnionApply, isStore = setting == kUnionStore;
    const WebMsgResult result = Send(WebMsgRequest(kWebOperateUnionSetInfo)
                                         .Add(static_cast<int32_t>(setting))
                                         .Add(isApply ? value1 : 0)
                                         .Add(isStore ? value1 : 0)
                                         .Add(isStore ? value2 : 0)
                                         .AddText<32>(setting == kUnionName ? text : "")
                                         .AddText<200>(setting == kUnionNotice ? text : ""));
    if (!result.Ok()) return result;
    UnionInfo& base = m_UnionAllInfo.base;
    if (isApply) base.iApplySet = value1;
    if (isStore) m_UnionAllInfo.bMayStore = value1 != 0, m_UnionAllInfo.bMayTake = value2 != 0;
    if (setting == kUnionName) {
        base.szName.Set(text);
        ForgetUnionRanking();
    }
    if (setting == kUnionNotice) base.szNotice.Set(text);
    return result;
}

WebMsgResult VK_LogicLayer::SendUnionStoreCunQuReq(int operation, int propId, int amount) {
    const WebMsgResult result =
        Send(WebMsgRequest(kWebUnionStoreCunQu).Add(operation).Add(propId).Add(amount));
    if (!result.Ok() || (operation != 0 && operation != 1)) return result;
    const int64_t stored = operation == 1 ? amount : -int64_t{amount};
    AddPropNum(propId, -stored);
    AddUnionStorePropNum(propId, stored);
    if (operation == 1 && propId == kPropCoinBox)
        m_UserInfo.iUnionStoreValue1 = AddAmount(m_UserInfo.iUnionStoreValue1, amount);
    return result;
}

WebMsgResult VK_LogicLayer::SendUnionGetTaskRewardReq(int taskId) {
    return SendAndRead(WebMsgRequest(kWebUnionGetTaskReward).Add(taskId), [this](WebMsgReply& reply) {
        if (reply.RefuseIfCut(20)) return;
        m_UnionAllInfo.replyTime.erase(UnionALLInfo::kTasks);
        m_UnionAllInfo.iSelfScore = reply.ReadInt();
        m_UnionAllInfo.iSelfPoints = reply.ReadInt();
        m_UnionAllInfo.iUnionPoints = reply.ReadInt();
        const int claimed = reply.ReadInt(), step = reply.ReadInt();
        const auto task = std::ranges::find(m_UnionAllInfo.tasks, claimed, &UnionTaskInfo::iTaskID);
        if (task != m_UnionAllInfo.tasks.end()) task->iStep = step;
    });
}

WebMsgResult VK_LogicLayer::SendUnionGetBoxRewardReq(int boxId, int& prize) {
    return SendAndRead(WebMsgRequest(kWebUnionGetBoxReward).Add(boxId), [&, boxId](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        m_UnionAllInfo.replyTime.erase(UnionALLInfo::kBoxes);
        m_UnionAllInfo.iSelfPoints = reply.ReadInt();
        const auto box = std::ranges::find(m_UnionAllInfo.boxes, boxId, &UnionBoxInfo::iBoxID);
        if (box != m_UnionAllInfo.boxes.end()) box->iGetFlag = 1;
        const int propId = reply.ReadInt(), amount = reply.ReadInt();
        if (propId < 1 || amount < 1) return;
        prize = amount;
        AddPropNum(propId, amount);
    });
}

void VK_LogicLayer::AddUnionStorePropNum(int propId, int64_t amount) {
    std::vector<PropInfo>& store = m_UnionAllInfo.store;
    const auto found = std::ranges::find(store, propId, &PropInfo::iPropID);
    if (found != store.end()) {
        found->iPropNum = AddAmount(found->iPropNum, amount, 0);
    } else if (amount > 0) {
        store.push_back(NewPropInfo(propId, amount));
    }
}

bool VK_LogicLayer::CheckUnionHaveTaskFinish() const {
    return std::ranges::any_of(m_UnionAllInfo.tasks, HasReward);
}
