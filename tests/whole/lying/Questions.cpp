/*
 * Sends a long row of requests through the one logic layer, straight from top to bottom and
 * without a branch. The locals that are handed over are shared: a later call gets whatever an
 * earlier one has left in them, as nothing is reset in between. None of them is read here, so the
 * calls count for being sent and not for what comes back.
 */
#include "tests/whole/lying/Questions.h"

#include "lobby/logic/Shorthands.h"
#include "tests/lobby/friends/FriendsServer.h"

void AskEverything() {
    constexpr int kPlayer = friends_server::kBob, kKind = 1, kFirstIsland = 11, kPouch = 1001;
    VK_LogicLayer& logic = Logic();
    // Two variables of one type in a call must be different ones, as amount and other are, or one
    // answer would lie over the other.
    int number = 0, second = 0, third = 0;
    int64_t amount = 0, other = 0;

    logic.SendSetSecondPwdReq("", number);
    logic.SendPhoneBind(kKind, "0812", "1234", amount, other);
    logic.SendGetLevelAward(amount, other);
    logic.SendGetVipAwardReq(kKind, amount);
    logic.SendGetReliefNewByShare(number, kKind);
    logic.SendGetRelief(number);
    logic.SendReliefMoneyNum(number);
    logic.SendSingInAward(number);
    logic.SendGetWakeUpGiftReq();
    logic.SendGetWakeUpGiftPercentReq(number);
    logic.SendChangeAwardReq(kKind, "");
    logic.SendChangCode("CODE", amount);
    logic.SendWriteSpreaderIDReq(kPlayer, number);
    VK_LogicLayer::OtherAward award;
    logic.SendGetOtherAwardReq(kKind, award);

    logic.SendGetSendInfoReq(true);
    logic.SendGetSendLogReq();
    std::array<int, 6> place{};
    logic.SendFindUserNowGame(kPlayer, place);
    // The only request that goes out four times, with 0, 1, 2 and 3 in turn for the same player.
    for (const int relation : {0, 1, 2, 3}) logic.SendSetGameFriendRelationReq(relation, kPlayer);
    logic.SendGameFriendMutualMoney(kKind, kPlayer, number);
    logic.SendFriendExchangeMoney(kKind, kPlayer, number, second);

    std::vector<OneIslandAwardInfoDef> awards;
    logic.SendGetIslandRewardReq(kFirstIsland, false, awards);
    logic.SendYunDaoDrawReq(amount);
    logic.SendYunDaoReplaceReq(kKind);
    logic.SendYunDaoDingZhiReq(kKind, kKind, "80");
    logic.SendFinishTaskWheelReq(kKind);
    logic.SendSSSTyReq(kKind);
    logic.SendTJBXConfigReq();
    logic.SendTJBXGetBoxRewardReq(kKind, number, amount);
    logic.SendGetGrowthFundsConfigInfoReq();
    logic.SendGetGrowthFundsAward(kKind);
    logic.SendGetSlotsChallengeSignReq();
    logic.SendPackageUsePropReq(kPouch, 1, amount);
    logic.SendShopChangePropReq(kKind, number, second, third);

    std::vector<UnionInfo> unions;
    logic.SendSearchUnionReq("Otters", unions);
    logic.SendUnionCunBoxInfoReq();
    logic.SendGetUnionStoreHistoryReq();
    logic.SendUnionGetTaskRewardReq(kKind);
    logic.SendUnionGetBoxRewardReq(kKind, number);
}
