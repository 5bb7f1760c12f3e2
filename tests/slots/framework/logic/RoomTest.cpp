#include <gmock/gmock.h>

#include "lobby/logic/models/JbdjModel.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "tests/slots/framework/logic/SlotRoom.h"

namespace SLOTCOMMON_NS {
namespace {

using testing::Contains;
using testing::Each;
using testing::HasSubstr;

using Room = SlotRoom;

TEST_F(Room, IsChosenByCoinsOrByTheLobby) {
    Open(50);
    logic->BlockGetServerInfo();
    EXPECT_THAT(Heard(1), ElementsAre(HasSubstr("out -1")));
    TellRooms({RoomType(kTestGame, 1, "100", "1000", "1")}, {});
    logic->BlockGetServerInfo();
    EXPECT_EQ(Heard(1), Texts{"out 129 "});

    TellRooms({RoomType(kTestGame, 1, "100", "1000", "1")}, {GameServer(kTestGame, 7, 1, room.Port())});
    Player().m_bUseServerID = true;
    Player().m_iCenterServerID = 8;
    logic->BlockGetServerInfo();
    EXPECT_EQ(Heard(1), Texts{"out 129 "});
    Player().m_iCenterServerID = 7;
    Player().m_iInfoServerID = 4711;
    logic->BlockGetServerInfo();
    EXPECT_EQ(Heard(1), Texts{"login 0"});
    const auto login = ReadRecord<GameAuthenReq>(AsBytes(room.Messages(kGameAuthenReq).at(0)));
    EXPECT_EQ(login->iLockServerID, 4711);
    EXPECT_EQ(login->cGameVer, 18);
}

TEST_F(Room, TellsWhoLeavesIt) {
    Enter();
    CommonClientRes notice{};
    notice.sKind = 2;
    notice.szText = "soon";
    room.Send(kGameKickOut, notice);
    EXPECT_EQ(Heard(1), Texts{"out 2 soon"});

    // The line for notices is renewed three times, and he plays on without it.
    for (size_t lines = 2; lines <= 4; ++lines) {
        room.Cut(RoomServer::kAll);
        ASSERT_TRUE(
            RunUntil([&] { return room.Messages(kGameAuthenReq, RoomServer::kAll).size() == lines; }));
    }
    room.Cut(RoomServer::kAll);
    ASSERT_TRUE(RunUntil([&] { return !logic->IsAllSocketConnect(); }));
    EXPECT_EQ(Heard(1), Texts{});

    room.Cut();
    EXPECT_THAT(Heard(1), Contains("out 1001 "));
    EXPECT_FALSE(logic->IsMainSocketConnect());
}

TEST_F(Room, MeasuresTheConnection) {
    Enter();
    room.On(kGameNetTest, [](Bytes message) {
        return ReadRecord<NetTestMsg>(message)->cPhase == NetTestMsg::kProbe ? std::string(AsText(message))
                                                                             : "";
    });
    VK_LogicLayer::m_LobbyInfo.iNetTestTime = 5;
    EXPECT_EQ(logic->SendTestNetReq(), 1);
    EXPECT_EQ(logic->SendTestNetReq(), 0);
    EXPECT_EQ(Heard(1), Texts{"echo"});
    ASSERT_TRUE(RunUntil([&] { return room.Messages(kGameNetTest).size() == 2; }));
    EXPECT_EQ(ReadRecord<NetTestMsg>(AsBytes(room.Messages(kGameNetTest)[1]))->cPhase, NetTestMsg::kAnswer);
    StepSeconds(5);
    EXPECT_EQ(logic->SendTestNetReq(), 1);
}

TEST_F(Room, AsksForRanksWhileTheRaceRuns) {
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_iActOpen = 1;
    race.m_iActEndTime = VK_LogicLayer::GetServerTime() + 8;
    race.m_iGameRankInterval = 5;
    room.On(kGameCoinRankReq, [](Bytes) {
        CoinRankRes ranks{};
        ranks.iMyRank = 12;
        ranks.iCount = 2;
        return RoomMessage(kGameCoinRankRes, ranks) +
               Packed(CoinRankEntry{7, 11, 900}, CoinRankEntry{kPlayer, 12, 800});
    });
    const auto hasAsked = [&](size_t times) { return room.Messages(kGameCoinRankReq).size() == times; };
    Enter();
    ASSERT_TRUE(RunUntil([&] { return hasAsked(2); }));
    EXPECT_EQ(room.Messages(kGameCoinRankReq)[1].substr(12), Packed(kPlayer, 12));
    EXPECT_EQ(race.m_iCurSprRankNum, 2);
    EXPECT_FALSE(RunUntil([&] { return hasAsked(3); }, 6));

    race.m_iActEndTime += 100;  // the next race
    EXPECT_TRUE(RunUntil([&] { return hasAsked(3); }));
    VK_QvCoinRankModel::destroyQvCoinRankModel();
}

TEST_F(Room, SettlesBoughtFreeGames) {
    Enter();
    SlotBuyFreeGameInfo offer{};
    offer.iKind = 1;
    offer.iPriceMultiple = 60;
    offer.iOfferNum = 99;
    room.Send(kSlotBuyFreeGameInfo, offer);
    ASSERT_TRUE(RunUntil([&] { return logic->CheckCanShowAct(Slot_BaseGameLogic::kBarBuyFreeGame); }));
    EXPECT_EQ(logic->m_BaseBuyFreeGameInfo.iOfferNum, 10);
    offer.iPriceMultiple = 70;
    room.Send(kSlotBuyFreeGameInfo, Packed(offer).substr(12, 156));
    ASSERT_TRUE(RunUntil([&] { return logic->m_BaseBuyFreeGameInfo.iPriceMultiple == 70; }));
    EXPECT_EQ(logic->m_BaseBuyFreeGameInfo.iOfferNum, 10);

    room.On(kSlotBuyFreeGame, [](Bytes message) {
        const bool isKnown = ReadRecord<GameMsgHead>(message) && message.size() == 20;
        return RoomMessage(kSlotBuyFreeGameResult, Packed(int32_t{isKnown ? 0 : 1}, int64_t{450}));
    });
    logic->SendBuyFreeGameStartReq(2, 1);
    EXPECT_EQ(Heard(1), Texts{"bought 0"});
    EXPECT_EQ(Player().m_lMoney, 700);  // the spin itself takes 150
}

TEST_F(Room, FillsTheBagOfProps) {
    VK_LogicLayer::m_vcItemInfo = {{.prop_id = 1001, .value_config = {1, 5000}}};
    VK_LogicLayer::SetUserInfoFlagOneBit(57, true);
    JbdjModel::destroyJbdjModel();
    Enter();
    const auto prop = [](int id, int fall, int use) {
        return Packed(int32_t{id}, int32_t{fall}, int32_t{use});
    };
    // More props than there are.
    room.Send(kSlotPropBagInfo, Packed(int32_t{1}, int32_t{900}, prop(1001, 1, 2), prop(0, 1, 1)));
    room.Send(kSlotPropBagNum, Packed(int32_t{1}, int32_t{1001}, int32_t{3}, int64_t{77}));
    ASSERT_TRUE(RunUntil([&] { return logic->m_llJbdjMoney == 77; }));
    EXPECT_TRUE(logic->m_bJbdjOpen);
    JbdjModel& bag = *JbdjModel::getInstance();
    EXPECT_EQ(bag.m_vcJbdjInfo.size(), 1);
    EXPECT_FALSE(bag.GetPropAutoUseFlag());
    EXPECT_EQ(bag.GetMoney(1), 15'000);
    EXPECT_EQ(bag.GetMoney(0), 0);

    logic->SendHjbxAutoUseReq(1001, 1);
    EXPECT_TRUE(bag.GetPropAutoUseFlag());
    room.Send(kSlotPropBagUsed,
              Packed(int32_t{1}, int32_t{2}, int32_t{0}, int64_t{10'000}, std::string("thanks")));
    EXPECT_EQ(Heard(1), Texts{"used 1 2 10000 thanks"});

    VK_LogicLayer::SetUserInfoFlagOneBit(57, false);
    room.Send(kSlotPropBagInfo, Packed(int32_t{1}, int32_t{1}, prop(1001, 1, 1)));
    ASSERT_TRUE(RunUntil([&] { return !logic->m_bJbdjOpen; }));
    VK_LogicLayer::m_vcItemInfo.clear();
}

TEST_F(Room, ShowsTasksAndBulletins) {
    Enter();
    ActGameBaseTaskInfoMsg task{};
    task.iKind = 3;
    task.szPicture = "task.png";
    room.Send(kGameTaskInfo, task);
    room.Send(kGameTaskTips, Packed(int32_t{4}, FixedText<64>("first"), FixedText<64>("second")));
    EXPECT_EQ(Heard(2), (Texts{"task", "tips"}));
    EXPECT_EQ(logic->m_baseActInfo.m_task.szText[0], "first");
    EXPECT_EQ(logic->m_baseActInfo.m_task.szText[1], "second");

    CommBullMsg bulletin{};
    bulletin.szNickName = " Ann Lee";
    bulletin.szHeadUrl = "a long text";
    room.Send(kGameBulletin, bulletin, RoomServer::kAll);
    bulletin.cKind = 3;
    room.Send(kGameBulletin, bulletin, RoomServer::kAll);
    EXPECT_EQ(Heard(1), Texts{"bulletin"});
    ASSERT_EQ(logic->m_vcCommBullMsg.size(), 1);
    EXPECT_EQ(logic->m_vcCommBullMsg[0].szNickName, "Ann");
}

// Whatever a broken server sends, the game goes on.
TEST_F(Room, SurvivesBadMessages) {
    Enter();
    for (const int type : {0xA010, 0xA012, 0xE001, 0xE002, 0xE010, 0xE018, 0xED05, 0xED07, 0xED13, 0xED14,
                           0xEE01, 0xFA04, 0xFB04, 0xFB05, 0xFB07, 0xFD02, 0xFD03, 0xFD10, 0xFF05, 0xFF71,
                           0xFF75, 0xFF80, 0xFF81, 0xFF82, 0xFFA3, 0xFFA4, 0xFFA5, 0xFFAC}) {
        for (const size_t length : {0, 3, 4, 20, 400}) {
            for (const char filling : {'\x7F', '\xFF'}) {
                room.Send(type, std::string(length, filling));
                room.Send(type, std::string(length, filling), RoomServer::kAll);
            }
        }
    }
    Test_BaseInfo last = TestBaseInfo();
    last.stBase.iMaxBetIndex = 7;
    room.Send(kSlotBaseInfo, last);
    ASSERT_TRUE(RunUntil([&] { return Local().m_baseInfo.iMaxBetIndex == 7; }, 30));
    EXPECT_EQ(logic->getTotalPlayMoneyByBetIndex(2), 150);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
