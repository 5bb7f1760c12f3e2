#include "app/Rooms.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyUnLockLayer.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/app/table/TableGame.h"

using UnlockNotice = TableGameTest;

TEST_F(UnlockNotice, ShowsOnceAtALevelsAwardAndTheGameGoesOn) {
    RegisterRooms();
    SitDown();
    VK_LogicLayer::SetUserInfoFlagOneBit(38, true);
    ++A_GameView::m_iLockMainMsgCount;
    game->CallBackGetAward(0, 0);
    EXPECT_TRUE(Find<VK_QvSendMoneyUnLockLayer>("pSenMoneyGuideAni"));
    EXPECT_EQ(After(kTablePlayerInfo, Player(kFriend, 4)), "");
    StepSeconds(3.2f);
    EXPECT_FALSE(Find("pSenMoneyGuideAni"));
    EXPECT_THAT(game->Take(), testing::StartsWith("add"));

    game->CallBackGetAward(0, 0);
    EXPECT_FALSE(Find("pSenMoneyGuideAni"));
}
