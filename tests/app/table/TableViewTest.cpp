#include "app/GameSceneBase.h"
#include "app/LobbyEntry.h"
#include "common/messages/GameMsgBox.h"
#include "tests/app/table/TableGame.h"

namespace {

class TableViewTest : public TableGameTest {};

TEST_F(TableViewTest, FollowsAFriendToHisTableAndSeesOthersComeAndGo) {
    LobbyEntry::m_iTrackUserID = kFriend;
    After(kTableGameInfo, TableGameInfo{.cNoSit = 1});
    EXPECT_TRUE(room.Messages(kTableSitReq).empty());
    SitDown();
    ASSERT_EQ(room.Messages(kTableSitReq).size(), 1u);
    const auto request = ReadRecord<TableSitReq>(AsBytes(room.Messages(kTableSitReq)[0]));
    EXPECT_EQ(request->iFollowedUserID, kFriend);
    EXPECT_EQ(request->cSeat, TableSitReq::kAnySeat);
    EXPECT_EQ(LobbyEntry::m_iTrackUserID, 0);

    EXPECT_EQ(After(kTablePlayerInfo, Player(kFriend, 4)), "add 2, countdown 5");
    EXPECT_EQ(After(kTableReadyNotice, TableReadyNotice{.cSeat = 4}), "ready 2, auto 2 0");
    const auto leave = [&](int user, int reason) {
        return After(kTableLeaveNotice, TableLeaveNotice{.iReason = reason, .iUserID = user});
    };
    EXPECT_EQ(leave(kFriend, kLeaveDisconnected), "lost 2");
    EXPECT_EQ(leave(kFriend, kLeaveBackAgain), "auto 2 0");
    EXPECT_EQ(leave(99, kLeaveTable), "");
    EXPECT_EQ(leave(kFriend, kLeaveTable), "countdown 0, remove 2");

    table.m_iAfterHand = kAfterHandLeave;
    EXPECT_EQ(leave(kMe, kLeaveChangeTable), "quit");
    EXPECT_EQ(leave(kMe, kLeaveChangeTable), "countdown 0, remove 1");
    EXPECT_EQ(room.Messages(kTableSitReq).size(), 2u);
}

TEST_F(TableViewTest, AWatcherSeesTheTableFromItsFirstSeat) {
    After(kTableSitRes, TableSitRes{.cKind = 2});
    After(kTablePlayerInfo, Player(kMe, -1));
    EXPECT_EQ(After(kTablePlayerInfo, Player(kFriend, 1)), "add 2");
}

TEST_F(TableViewTest, ALostConnectionIsRenewedAndTheHandGoesOn) {
    SitDown();
    room.Cut();
    ASSERT_TRUE(RunUntil([&] { return GameMsgBox::shareMessageBox()->isRunning(); }));
    GameSceneBase::ShowMsgBox(0, "The store's answer", kMsgTell, game);
    Logins(2);
    TableAgainLogin again{.iOffset = 23, .iTableNumber = 12, .cTableState = kTableInHand};
    again.head.usType = kTableAgainLogin;
    const std::string body = Packed(again).substr(sizeof(GameMsgHead));
    EXPECT_EQ(After(kTableAgainLogin, body + "cards"), "restore cards");
    EXPECT_EQ(table.m_iTableState, kTableInHand);
    EXPECT_EQ(table.m_iTableNumber, 12);

    // The game's part must lie within the message.
    for (int offset : {-1, 11, 28, 1 << 30}) {
        again.iOffset = offset;
        EXPECT_EQ(After(kTableAgainLogin, Packed(again).substr(sizeof(GameMsgHead)) + "cards"), "") << offset;
    }
}

TEST_F(TableViewTest, ASecondLossBeforeTheTableIsBackEndsTheGame) {
    room.Cut();
    Logins(2);
    room.Cut();
    EXPECT_TRUE(RunUntil([&] { return game->Take() == "quit"; }));
    EXPECT_EQ(room.Messages(kGameAuthenReq).size(), 2u);
}

TEST_F(TableViewTest, WhoComesBackAfterASecondLossIsLetIn) {
    room.Cut();
    Logins(2);
    room.Cut();
    StepSeconds(1);
    game->CallBackGameEnterBackGround();
    game->CallBackGameEnterForeGround();
    Logins(3);
    SitDown();
    StepSeconds(6);
    EXPECT_EQ(game->Take().find("quit"), std::string::npos);
    EXPECT_EQ(table.m_iTableNumber, 12);
}

TEST_F(TableViewTest, WhoComesBackFromALossToASilentRoomCanLeaveItsHand) {
    SitDown();
    table.m_iTableState = kTableInHand;
    room.On(kGameAuthenReq, [](Bytes) { return std::string(); });
    room.Cut();
    StepSeconds(1);
    game->CallBackGameEnterBackGround();
    game->CallBackGameEnterForeGround();
    Logins(2);
    game->Take();
    game->CallBackGameEndAuto(kAfterHandLeave);
    EXPECT_EQ(game->Take(), "quit");
}

TEST_F(TableViewTest, ComingBackConnectsAgainUnlessTheShopIsOpen) {
    const auto leaveAndReturn = [&] {
        game->CallBackGameEnterBackGround();
        game->CallBackGameEnterForeGround();
        StepSeconds(0.5f);
        return room.Messages(kGameAuthenReq).size();
    };
    EXPECT_EQ(leaveAndReturn(), 2u);
    Node* shop = Node::create();
    shop->setName("shop");
    game->addChild(shop);
    EXPECT_EQ(leaveAndReturn(), 2u);
    EXPECT_TRUE(game->IsMainSocketConnect());

    shop->removeFromParent();
    room.Send(kGameKickOut, CommonClientRes{.szText = "You play elsewhere"});
    ASSERT_TRUE(RunUntil([&] { return GameMsgBox::shareMessageBox()->isRunning(); }));
    EXPECT_EQ(leaveAndReturn(), 2u);
}

TEST_F(TableViewTest, ShortMessagesChangeNothing) {
    SitDown();
    After(kTablePlayerInfo, Player(kFriend, 4));
    for (int type = kTableGameInfo; type <= kTableRefreshUser; ++type) {
        EXPECT_EQ(After(type, ""), "") << type;
    }
    EXPECT_EQ(table.m_iTableNumber, 12);
    EXPECT_EQ(table.m_iStartTime, 5);
    EXPECT_EQ(table.FindUserClientTablePos(kFriend), 2);
}

}  // namespace
