#include <algorithm>

#include "common/PropId.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"

namespace {

constexpr int kWingedCannon = 502;

// Days that are won begin now if the cannon has been gone for a while.
void AddCannonDays(CannonInfo& cannon, int64_t days) {
    cannon.iUseID = kWingedCannon;
    cannon.iEndTime = AddDays(std::max(cannon.iEndTime, VK_LogicLayer::GetServerTime()), days);
    if (cannon.iState != 2) cannon.iState = 1;
}

void TakeAward(const OneIslandAwardInfoDef& award) {
    VK_LogicLayer* logic = VK_LogicLayer::shareLogicLayer();
    if (award.iPropID == kPropCannon) return AddCannonDays(logic->m_CannonInfo, award.llNum);
    const bool hasBet = award.iGameID != 0 || award.iSubValue != 0 || award.llBet != 0;
    if (hasBet && VK_LogicLayer::IfFreeSpinProp(award.iPropID)) {
        PropInfo spins = logic->GetPropInfoEx(award.iSubValue, award.iPropID);
        spins.iPropID = award.iPropID;
        spins.iPropType = kPropFreeSpins;
        spins.iPropNum = 1;
        spins.iLastTime = AddAmount(0, award.llNum);  // a claim tells its end in place of a count
        spins.iGameID = award.iGameID;
        spins.szPropBuff.Set(std::to_string(award.llBet));
        spins.iBuff1 = award.iSubValue;
        logic->SetPropInfo(spins);
    } else if (award.iPropID > 0 && award.llNum > 0) {
        logic->AddPropNum(award.iPropID, award.llNum);
    }
}

bool IsSpecialPrize(const OneTaskWheelItemDef& item) {
    return item.iPropID == kPropPhoneCredit || item.iPropID == kPropWallet;
}

template <class Record, size_t Size>
void CopyFirst(const std::vector<Record>& records, std::array<Record, Size>& to) {
    std::copy_n(records.begin(), std::min(records.size(), Size), to.begin());
}

}  // namespace

WebMsgResult VK_LogicLayer::SendGetFeatureCardInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetFeatureCardInfo), way);
}

void VK_LogicLayer::HandleGetFeatureCardInfo(WebMsgReply& reply, WebMsgResult& result) {
    VKFeatureCardGiftModel* model = VKFeatureCardGiftModel::getInstance();
    model->m_iLoaded = 1;
    model->m_iGameID = reply.ReadInt();
    const int count = reply.ReadInt();
    if (count > 0) model->m_vcGiftInfo = reply.ReadList<FeatureCardGiftInfo>(count);
}

WebMsgResult VK_LogicLayer::SendIslandInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebIslandInfo), way);
}

void VK_LogicLayer::HandleSendIslandInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    const auto head = reply.Read<IslandHead>();
    VK_QvIslandModel* model = VK_QvIslandModel::getInstance();
    model->m_iLoaded = 1;
    model->m_szLastAwardConf = head.szLastAwardConf.Text();
    model->m_iPearlNum = head.iPearlNum;
    model->m_iCurIndex = std::max(head.iCurIndex, 0);
    model->m_iIslandNum = head.iIslandNum;
    model->m_iComplete = head.iCurIndex > head.iIslandNum;
    model->m_vcIslandInfo = reply.ReadList<OneIslandInfo>(head.iIslandNum);
}

WebMsgResult VK_LogicLayer::SendGetIslandRewardReq(int islandId, bool last,
                                                   std::vector<OneIslandAwardInfoDef>& awards) {
    return SendAndRead(WebMsgRequest(kWebGetIslandReward).Add(islandId).Add(int32_t{last}),
                       [&](WebMsgReply& reply) {
                           if (reply.RefuseIfCut(16)) return;
                           VK_QvIslandModel* model = VK_QvIslandModel::getInstance();
                           model->GoToNextIsland(reply.ReadInt() >= 1);
                           model->m_iPearlNum = reply.ReadInt();
                           const std::string talisman = reply.ReadText(32);
                           VK_LuckyTaismanSys::getInstance()->TakeTalisman(talisman, reply.ReadInt());
                           awards = VK_QvIslandModel::ReadAwards(reply.ReadText(reply.Left()));
                           std::ranges::for_each(awards, TakeAward);
                       });
}

// The first draw of a day is free.
WebMsgResult VK_LogicLayer::SendYunDaoDrawReq(int64_t& cost) {
    return SendAndRead(WebMsgRequest(kWebYunDaoDraw), [&](WebMsgReply& reply) {
        const int64_t paid = reply.ReadAmount();
        if (reply.RefuseIfCut()) return;
        cost = paid;
        if (cost > 0) Purse::Add(Purse::kCoins, -cost, 0);
        VK_LuckyTaismanSys* talismans = VK_LuckyTaismanSys::getInstance();
        if (cost > 0) talismans->m_iLeftDrawNum = AddAmount(talismans->m_iLeftDrawNum, -1, 0);
        talismans->m_iFreeDrawUsed = 1;
        const std::string talisman = reply.ReadText(32);
        talismans->TakeTalisman(talisman, reply.ReadInt());
    });
}

WebMsgResult VK_LogicLayer::SendYunDaoReplaceReq(int talisman) {
    return SendAndRead(WebMsgRequest(kWebYunDaoReplace).Add(talisman), [](WebMsgReply& reply) {
        if (reply.RefuseIfCut(44)) return;
        VK_LuckyTaismanSys* talismans = VK_LuckyTaismanSys::getInstance();
        talismans->ForgetChoice();
        const std::string text = reply.ReadText(32);
        VK_LuckyTaismanSys::HandleYunDaoInfoStr(text, reply.ReadInt(), talismans->m_CurLuckFuInfo);
    });
}

WebMsgResult VK_LogicLayer::SendGetYunDaoGiftConfReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetYunDaoGiftConf), way);
}

void VK_LogicLayer::HandledGetYunDaoGiftConfReq(WebMsgReply& reply, WebMsgResult& result) {
    VK_QvLuckGiftModel* model = VK_QvLuckGiftModel::getInstance();
    model->m_iConfLoaded = 1;
    model->m_mapGiftConf.clear();
    for (const OneYunDaoGiftConf& conf : reply.ReadList<OneYunDaoGiftConf>(reply.ReadIntAt(40)))
        model->m_mapGiftConf[conf.iGiftLevel] = conf;
}

WebMsgResult VK_LogicLayer::SendYunDaoDingZhiReq(int level, int talisman, const std::string& games) {
    return SendAndRead(WebMsgRequest(kWebYunDaoDingZhi).Add(level).Add(talisman).AddText<20>(games),
                       [](WebMsgReply& reply) {
                           const auto made = reply.Read<DingZhiResult>();
                           if (!reply.RefuseIfCut())
                               VK_QvLuckGiftModel::getInstance()->m_DingZhiResult = made;
                       });
}

WebMsgResult VK_LogicLayer::SendTaskWheelConfigReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebTaskWheelConfig), way);
}

void VK_LogicLayer::HandleSendTaskWheelConfig(WebMsgReply& reply, WebMsgResult& result) {
    const auto head = reply.Read<TaskWheelHead>();
    VK_QvTaskWheelModel* model = VK_QvTaskWheelModel::getInstance();
    model->m_iLoaded = 1;
    model->m_iFetchTime = GetServerTime();
    model->m_iEndTime = head.iEndTime;
    model->m_iSpinNum = head.iSpinNum;
    model->m_iBindAward = head.iBindAward;
    model->m_iCanGetReward = head.iCanGetReward;
    CopyFirst(reply.ReadList<OneTaskWheelTaskDef>(head.iTaskNum), model->m_TaskInfo);

    const auto items = reply.ReadList<OneTaskWheelItemDef>(reply.ReadInt());
    CopyFirst(items, model->m_WheelInfo);
    model->m_iWinNum = static_cast<int>(
        std::ranges::count_if(items, [](const OneTaskWheelItemDef& item) { return item.iGetFlag > 0; }));
    const auto special = std::find_if(items.rbegin(), items.rend(), IsSpecialPrize);
    model->m_iSpecialPropID = special == items.rend() ? 0 : special->iPropID;
}

WebMsgResult VK_LogicLayer::SendTaskWheelSpinReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebTaskWheelSpin), way);
}

void VK_LogicLayer::HandleSendTaskWheelSpinReq(WebMsgReply& reply, WebMsgResult& result) {
    const auto spin = reply.Read<TaskWheelSpinResDef>();
    VK_QvTaskWheelModel* model = VK_QvTaskWheelModel::getInstance();
    model->m_iSpinNum = spin.iSpinNum;
    model->m_LastSpinRes = spin;
    ++model->m_iWinNum;
    const bool isPart = spin.iPos >= 1 && spin.iPos <= static_cast<int>(model->m_WheelInfo.size());
    if (isPart) model->m_WheelInfo[spin.iPos - 1].iGetFlag = 1;
    const int64_t amount = ToInt64(spin.szPropNum);
    if (spin.iPropID > 0 && amount > 0) AddPropNum(spin.iPropID, amount);
}

WebMsgResult VK_LogicLayer::SendFinishTaskWheelReq(int taskId) {
    return SendAndRead(WebMsgRequest(kWebFinishTaskWheel).Add(taskId), [](WebMsgReply& reply) {
        if (reply.RefuseIfCut(16)) return;
        VK_QvTaskWheelModel* model = VK_QvTaskWheelModel::getInstance();
        const auto task =
            std::ranges::find(model->m_TaskInfo, reply.ReadInt(), &OneTaskWheelTaskDef::iTaskID);
        if (task != model->m_TaskInfo.end()) task->iGetFlag = 1;
        model->m_iSpinNum = reply.ReadInt();
    });
}

WebMsgResult VK_LogicLayer::SendSSSTyReq(int activityId, int propId) {
    const int prop = propId > 0 ? propId : m_LobbyInfo.iSpinSkinValue;
    return SendAndRead(WebMsgRequest(kWebSSSTy).Add(prop).Add(activityId), [this](WebMsgReply& reply) {
        if (reply.RefuseIfCut(16)) return;
        const int given = reply.ReadInt(), endTime = reply.ReadInt();
        if (given == kPropCannon) {
            m_CannonInfo.iHave = m_CannonInfo.iState = m_CannonInfo.iTrialUsed = 1;
            m_CannonInfo.iEndTime = endTime;
            m_CannonInfo.iUseID = kWingedCannon;
            ScriptHost::getInstance()->executeString(
                "if g_app_info then g_app_info.flag_is_success_buy_gift = 10 end");
            return;
        }
        PropInfo skin = GetPropInfo(kPropSpinSkin);
        skin.iLastTime = endTime;
        skin.iBuff1 = 1;
        SetPropInfo(skin);
        m_UserInfo.iSpinSkinState = 1;
    });
}

WebMsgResult VK_LogicLayer::SendTJBXGetBoxRewardReq(int box, int& kind, int64_t& amount) {
    return SendAndRead(WebMsgRequest(kWebTJBXGetBoxReward).Add(box), [&](WebMsgReply& reply) {
        const int prize = reply.ReadInt();
        const int64_t won = reply.ReadAmount();
        if (reply.RefuseIfCut()) return;
        kind = prize;
        amount = won;
    });
}

WebMsgResult VK_LogicLayer::SendTJBXConfigReq() {
    return SendAndRead(WebMsgRequest(kWebTJBXConfig), [this](WebMsgReply& reply) {
        m_vcTreasureBoxInfo = reply.ReadList<TreasureBoxInfo>(reply.ReadInt());
    });
}

WebMsgResult VK_LogicLayer::SendGetGrowthFundsConfigInfoReq() {
    return SendAndRead(WebMsgRequest(kWebGetGrowthFundsConfigInfo), [this](WebMsgReply& reply) {
        m_GrowthFunds.iMode = reply.ReadInt();
        m_GrowthFunds.iClaimedLevel1 = reply.ReadInt();
        m_GrowthFunds.iClaimedLevel2 = reply.ReadInt();
        m_GrowthFunds.bSecondBought = reply.ReadInt() == 1;
        m_GrowthFunds.funds = reply.ReadList<GrowthFundInfo>(reply.ReadInt());
        m_GrowthFunds.llTotal = 0;
        for (const GrowthFundInfo& fund : m_GrowthFunds.funds)
            m_GrowthFunds.llTotal = AddAmount(m_GrowthFunds.llTotal, ToInt64(fund.szAmount));
    });
}

WebMsgResult VK_LogicLayer::SendGetGrowthFundsAward(int fundId) {
    return SendAndRead(WebMsgRequest(kWebGetGrowthFundsAward).Add(fundId), [this](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        m_GrowthFunds.awards = reply.ReadList<GrowthFundAward>(reply.ReadInt());
        if (m_GrowthFunds.awards.size() == 2) AddPropNum(kPropFundFrame, 1);
    });
}

WebMsgResult VK_LogicLayer::SendChooseGrowthFundsReq(int fundId) {
    return Send(WebMsgRequest(kWebChooseGrowthFunds).Add(fundId));
}
