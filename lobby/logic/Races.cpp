#include <algorithm>

#include "app/net/GameLogicLayer.h"
#include "common/messages/RunBlocking.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_SlotChallengeModel.h"

namespace {

constexpr int kBetweenRaceRequests = 300;  // seconds
constexpr int kLeastGameRankInterval = 20;

void RecordRaceStep(CoinRaceUse step) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseCoinRace, step, 0, 0, 0);
}

// "up,stay,..." counts the ranks that go up and those that stay.
void SetPromotion(VK_QvCoinRankModel& race, std::string_view text) {
    const std::vector<std::string> counts = CutString(text, ",");
    const bool isWhole = counts.size() == 3;
    race.m_iUpRankNum = isWhole ? ToInt(counts[0]) : 0;
    race.m_iKeepRankNum = isWhole ? AddAmount(race.m_iUpRankNum, ToInt(counts[1])) : 0;
}

void ReadLastRace(VK_QvCoinRankModel& race, WebMsgReply& reply) {
    race.m_iLastLevel = reply.ReadInt();
    race.m_iLastValueA = reply.ReadInt();
    race.m_szLastActMoney = reply.ReadText(20);
    race.m_iLastRank = reply.ReadInt();
    race.m_iLastPending = reply.ReadInt();
    race.m_iLastValueB = reply.ReadInt();
}

}  // namespace

WebMsgResult VK_LogicLayer::SendGetCoinActInfoReq(WebMsgWay way) {
    VK_QvCoinRankModel* race = VK_QvCoinRankModel::getInstance();
    if (race->m_iActOpen == 0) return NotSent(1);
    race->m_iNextActInfoTime = BootSeconds() + kBetweenRaceRequests;
    RecordRaceStep(kAsksForRace);
    return Send(WebMsgRequest(kWebGetCoinActInfo), way);
}

void VK_LogicLayer::HandleGetCoinActInfo(WebMsgReply& reply, WebMsgResult& result) {
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    const int idBefore = race.m_iActId, stateBefore = race.m_iActState;
    race.m_iActId = reply.ReadIntAt(52);
    const int pauseEnd = ToInt(reply.ReadText(40)), raceEnd = ToInt(reply.ReadText(88));
    race.m_iActState = reply.ReadInt();
    if (race.m_iActId != idBefore || race.m_iActState != stateBefore) {
        m_AllRankInfo.coinRank.clear();
        race.m_iNextRankInfoTime = 0;
    }
    const bool isRunning = race.m_iActState == 0 || race.m_iActState == 1;
    race.m_iNextStateTime = isRunning ? raceEnd : pauseEnd;
    const int end = reply.ReadInt();
    race.m_iActEndTime = isRunning ? end : 0;
    SetPromotion(race, reply.ReadText(12));
    race.m_iLevel = reply.ReadInt();
    ReadLastRace(race, reply);
    race.m_iCurLevel = isRunning ? race.m_iLevel : race.m_iLastLevel;
    if (race.m_iCurLevel == 0) race.m_iCurLevel = 1;
    race.m_iGameRankInterval = std::max(reply.ReadInt(), kLeastGameRankInterval);
    race.m_iRankInfoInterval = reply.ReadInt();
    race.m_vcRewardConf = reply.ReadList<CoinRankRewardConfDef>(reply.ReadIntAt(272));
    race.m_vcVipAdd = ToInts(reply.ReadText(reply.Left()), ",");
    race.m_iActInfoOk = 1;
    race.CallBackLobbyCoinRankInfoUpdate(0);
}

void VK_LogicLayer::RefusedGetCoinActInfo(WebMsgReply& reply, WebMsgResult& result) {
    if (result.code == kActivityIsOver) VK_QvCoinRankModel::getInstance()->m_iActOpen = 0;
}

// Until the next list may be fetched, the last one holds.
WebMsgResult VK_LogicLayer::SendGetCoinRankReq(WebMsgWay way) {
    if (BootSeconds() <= VK_QvCoinRankModel::getInstance()->m_iNextRankInfoTime) return {};
    RecordRaceStep(kAsksForRaceRanks);
    return Send(WebMsgRequest(kWebGetCoinRank), way);
}

void VK_LogicLayer::HandleGetCoinRankInfo(WebMsgReply& reply, WebMsgResult& result) {
    VK_QvCoinRankModel* race = VK_QvCoinRankModel::getInstance();
    race->m_iNextRankInfoTime = AddAmount(BootSeconds(), race->m_iRankInfoInterval);
    race->m_iSelfRank = race->m_iMyRank = reply.ReadInt();
    race->m_llSelfMoney = reply.ReadAmount();
    race->m_vcCoinRankInfo.clear();
    for (const CoinRankRecord& row : reply.ReadList<CoinRankRecord>(reply.ReadInt())) {
        const int64_t money = ToInt64(row.szTotalMoney);
        if (money < 1) continue;
        race->m_vcCoinRankInfo.push_back({.iRankNo = row.iRankNo,
                                          .iUserId = row.iUserId,
                                          .szNickName = row.szNickName.Text(),
                                          .szImgUrl = row.szImgUrl.Text(),
                                          .iShowId = row.iShowId,
                                          .iShowPropId = row.iShowPropId,
                                          .llTotalMoney = money,
                                          .iVipInfullNum = row.iVipInfullNum});
    }
}

WebMsgResult VK_LogicLayer::SendGetCoinActSettlementInfoReq(WebMsgWay way) {
    RecordRaceStep(kAsksForRaceResult);
    return Send(WebMsgRequest(kWebGetCoinActSettlementInfo), way);
}

void VK_LogicLayer::HandleGetCoinActSettlementInfo(WebMsgReply& reply, WebMsgResult& result) {
    VK_QvCoinRankModel* race = VK_QvCoinRankModel::getInstance();
    race->m_llTotalLottery = reply.ReadAmount(52);
    race->m_vcSettlementUserInfo.clear();
    for (const SettlementRecord& row : reply.ReadList<SettlementRecord>(reply.ReadInt())) {
        race->m_vcSettlementUserInfo.push_back({.iLevel = row.iLevel,
                                                .iUserId = row.iUserId,
                                                .szNickName = row.szNickName.Text(),
                                                .szImgUrl = row.szImgUrl.Text(),
                                                .iVipInfullNum = row.iVipInfullNum,
                                                .iRewardType = row.iRewardType,
                                                .llRewardNum = ToInt64(row.szRewardNum),
                                                .iShowId = row.iShowId,
                                                .iShowPropId = row.iShowPropId});
    }
}

WebMsgResult VK_LogicLayer::SendGetSlotsChallengeSignReq() {
    return SendAndRead(WebMsgRequest(kWebGetSlotsChallengeSign), [](WebMsgReply& reply) {
        const int64_t money = reply.ReadAmount();
        if (reply.RefuseIfCut()) return;
        Purse::TakeOver(Purse::kCoins, money);
        VK_SlotChallengeModel* contest = VK_SlotChallengeModel::getInstance();
        contest->m_llPrizePool = reply.ReadAmount();
        contest->m_iSignUp = 1;
    });
}

WebMsgResult VK_LogicLayer::SendGetSlotsChallengeConfReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetSlotsChallengeConf), way);
}

void VK_LogicLayer::HandleGetSlotsChallengeConf(WebMsgReply& reply, WebMsgResult& result) {
    VK_SlotChallengeModel* contest = VK_SlotChallengeModel::getInstance();
    contest->m_iConfLoaded = 1;
    contest->m_llPrizePool = reply.ReadAmount();
    contest->m_llSignCost = reply.ReadAmount();
    contest->m_iGameID = reply.ReadInt();
    contest->m_strReplayUrl = reply.ReadText(128);
    contest->m_iReplayMultiple = reply.ReadInt();
    contest->m_iInfoAmount = reply.ReadInt();
    contest->m_iSignUp = reply.ReadInt();
    contest->m_iReplayBet = reply.ReadInt();
    contest->m_iReplayUserID = reply.ReadInt();
    contest->m_strReplayNick = reply.ReadText(64);
    contest->m_iReplayIcon = reply.ReadInt();
    contest->m_iReplayCharge = reply.ReadInt();
    contest->m_iReplaySex = reply.ReadInt();
    contest->m_iReplayFrame = reply.ReadInt();
    contest->m_strReplayId = reply.ReadText(reply.Left());
}

WebMsgResult VK_LogicLayer::SendGetSlotsChallengeRankReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetSlotsChallengeRank), way);
}

void VK_LogicLayer::HandleGetSlotsChallengeRank(WebMsgReply& reply, WebMsgResult& result) {
    VK_SlotChallengeModel* contest = VK_SlotChallengeModel::getInstance();
    contest->m_iRankTime = GetServerTime();
    contest->m_iMyRank = reply.ReadInt();
    contest->m_llMyBet = reply.ReadAmount();
    contest->m_llMyWin = reply.ReadAmount();
    contest->m_iMyTime = reply.ReadInt();
    contest->m_iEndNum = reply.ReadInt();
    contest->m_vcRankInfo = reply.ReadList<SlotsChallengeRankInfo>(reply.ReadIntAt(68));
}

WebMsgResult VK_LogicLayer::SendGetSlotsChallengeMyInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetSlotsChallengeMyInfo), way);
}

void VK_LogicLayer::HandleGetSlotsChallengeMyInfo(WebMsgReply& reply, WebMsgResult& result) {
    VK_SlotChallengeModel* contest = VK_SlotChallengeModel::getInstance();
    contest->m_iMyInfoLoaded = 1;
    contest->m_iMyBestMultiple = reply.ReadInt();
    contest->m_iMyBestTime = reply.ReadInt();
}

std::string VK_LogicLayer::GetLuaCoinActInfo() const {
    const VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    return FormatText("%d,%d,%d,%d", race.m_iActOpen, race.m_iActInfoOk, race.m_iGameRankInterval,
                      race.m_iActEndTime);
}

// Games in script tell the player's place in the race. The second and third number mean nothing here.
void VK_LogicLayer::CallBackUpdateInfoFromLua(int kind, const std::string& text) {
    const std::vector<std::string> values = CutString(text, ",");
    if (kind != 0 || values.size() != 8) return;
    VK_QvCoinRankModel* race = VK_QvCoinRankModel::getInstance();
    race->m_iMyRank = ToInt(values[0]);
    race->m_llGameMoney = ToInt64(values[3]);
    race->m_iLastMyRank = ToInt(values[4]);
    race->m_iSprRankNum = ToInt(values[5]);
    race->m_iCurSprRankNum = ToInt(values[6]);
    race->m_iGameRankReady = ToInt(values[7]);
}
