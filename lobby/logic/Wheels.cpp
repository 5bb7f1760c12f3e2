#include <algorithm>

#include "common/messages/RunBlocking.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "platform/OsApiBase.h"

namespace {

constexpr size_t kParts = 8;

bool HasNetwork() { return OsApiBase::shareOsApi()->GetNetStatusID() != OsApiBase::kOffline; }

// A wheel has eight parts: another number leaves it as it was.
bool SetParts(std::array<TurnTableItemInfo, kParts>& parts, const std::vector<TurnTableItemInfo>& items) {
    if (items.size() != kParts) return false;
    std::ranges::copy(items, parts.begin());
    return true;
}

}  // namespace

WebMsgResult VK_LogicLayer::SendPayTurnTableConfigReq(int tier, WebMsgWay way) {
    return Send(WebMsgRequest(kWebPayTurnTableConfig).Add(tier), way);
}

void VK_LogicLayer::HandlePayTurnTableConfigInfo(WebMsgReply& reply, WebMsgResult& result) {
    VKPayTurnTableLModel* model = VKPayTurnTableLModel::getInstance();
    const int tier = reply.ReadInt();
    VKPayTurnTableLModel::TurnTableBaseInfo wheel;
    wheel.iTitleAmount = reply.ReadInt();
    wheel.iNeedVip = reply.ReadInt();
    if (SetParts(wheel.stItem, reply.ReadList<TurnTableItemInfo>(reply.ReadInt())))
        model->m_mapBaseInfo[tier] = wheel;
    model->m_iEndTime = reply.ReadInt();
}

WebMsgResult VK_LogicLayer::SendPayTurnTableSpinReq(WebMsgWay way) {
    if (HasNetwork()) {
        VKPayTurnTableLModel* model = VKPayTurnTableLModel::getInstance();
        model->m_iSpinReady = model->m_iSpinItemID = model->m_iAwardType = 0;
        model->m_szAwardNum.clear();
    }
    return Send(WebMsgRequest(kWebPayTurnTableSpin), way);
}

void VK_LogicLayer::HandledPayTurnTableSpinReq(WebMsgReply& reply, WebMsgResult& result) {
    const int item = reply.ReadInt(), kind = reply.ReadInt();
    const std::string amount = reply.ReadText(20);
    if (reply.RefuseIfCut()) return;
    VKPayTurnTableLModel* model = VKPayTurnTableLModel::getInstance();
    model->m_iSpinReady = 1;
    model->m_iSpinItemID = item;
    model->m_iAwardType = kind;
    model->m_szAwardNum = amount;
}

WebMsgResult VK_LogicLayer::SendGetPayTurnTableBullReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetPayTurnTableBull), way);
}

void VK_LogicLayer::HandleGetPayTurnTableBull(WebMsgReply& reply, WebMsgResult& result) {
    std::vector<PayTurnTableBullInfo>& winners = VKPayTurnTableLModel::getInstance()->m_vcBullInfo;
    winners.clear();
    for (const PayTurnTableBullRecord& row : reply.ReadList<PayTurnTableBullRecord>(reply.ReadInt()))
        winners.push_back({row.iUserID, row.szNickName, row.iNum, row.iKind, row.szMoney});
}

// Until the answer comes nobody knows whether the player has a spin, and it may be lost.
WebMsgResult VK_LogicLayer::SendPayTurnTableUserInfoReq(WebMsgWay way) {
    VKPayTurnTableLModel::getInstance()->m_iUserInfoLoaded = 0;
    return Send(WebMsgRequest(kWebPayTurnTableUserInfo), way);
}

void VK_LogicLayer::HandlePayTurnTableUserInfo(WebMsgReply& reply, WebMsgResult& result) {
    VKPayTurnTableLModel* model = VKPayTurnTableLModel::getInstance();
    model->m_iUserInfoLoaded = 1;
    model->m_iFinishTier = reply.ReadInt();
    model->m_iFreeTier = reply.ReadInt();
    model->m_iReadyTier = reply.ReadInt();
}

void VK_LogicLayer::BeginSignInDay() {
    m_SignInWheel.bDayIsOver = m_SignInWheel.bInfoLoaded = false;
    m_UserInfo.iSignInSpinNum = 0;
    m_UserInfo.iSignInDays = AddAmount(m_UserInfo.iSignInDays, 1);
    if (HasFlag(UserFlag::kSignInWheel)) SendWheelSigninInfoReq(WebMsgWay::Background());
}

WebMsgResult VK_LogicLayer::SendWheelSigninInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebWheelSigninInfo), way);
}

void VK_LogicLayer::HandledWheelSigninInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    m_SignInWheel.iSpinKey = reply.ReadInt();
    m_SignInWheel.iLobbyAction = reply.ReadInt();
    if (SetParts(m_SignInWheel.prizes, reply.ReadList<WheelSignPrize>(reply.ReadInt())))
        m_SignInWheel.bInfoLoaded = true;
}

WebMsgResult VK_LogicLayer::SendWheelSigninSpinReq(WebMsgWay way) {
    if (HasNetwork()) m_SignInWheel.bHaveResult = false;
    return Send(WebMsgRequest(kWebWheelSigninSpin).Add(m_SignInWheel.iSpinKey), way);
}

// The server has the last word on how many spins are left, but it may mean those of another day.
void VK_LogicLayer::HandleRefusedWheelSpin(WebMsgReply&, WebMsgResult& result) {
    constexpr int kNotReached = 1;
    const bool knowsDay = m_SignInWheel.bInfoLoaded && !m_SignInWheel.bDayIsOver;
    if (knowsDay && result.code > kNotReached && result.code != kLoginExpired)
        m_UserInfo.iSignInSpinNum = GetWheelSignSpinTimes();
}

void VK_LogicLayer::HandledWheelSigninSpinReq(WebMsgReply& reply, WebMsgResult& result) {
    const auto won = reply.Read<WheelSignPrize>();
    if (reply.RefuseIfCut()) return;
    m_SignInWheel.bHaveResult = true;
    m_SignInWheel.result = won;
    m_UserInfo.iSignInSpinNum = AddAmount(m_UserInfo.iSignInSpinNum, 1);
    const std::string talisman = reply.ReadText(32);
    VK_LuckyTaismanSys::getInstance()->TakeTalisman(talisman, reply.ReadInt());
    RecordGameStateNew2(kUseSignInWheel, 0, 0, m_UserInfo.iMoney, ToInt64(won.szAmount),
                        std::to_string(won.iPropType), std::to_string(GetWheelSignSpinTimes()));
}
