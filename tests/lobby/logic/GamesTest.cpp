#include <gmock/gmock.h>

#include "lobby/logic/VK_LogicLayer.h"
#include "tests/kit/GameTest.h"

namespace {

using testing::ElementsAre;

class GamesTest : public GameTest {
protected:
    ~GamesTest() override {
        logic->ClearUserInfo();
        logic->m_LobbyInfo = {};
    }
    RefPtr<VK_LogicLayer> logic = make<VK_LogicLayer>();
};

TEST_F(GamesTest, ADownloadedListCompletesTheShippedOne) {
    shipped.Write("game_info_2.conf",
                  "[0]\ngame_id = 80\ngame_name = Lions\nif_down_res = 1\nlua_game_dir = lions\n"
                  "[1]\ngame_id = 44\ngame_name = Dice\n[3]\ngame_id = 10\ngame_name = Behind a gap\n");
    writable.Write("game_info_2.conf",
                   "[0]\ngame_id = 80\ngame_name_2 = Zwei\nvip_limit = 3\nif_down_res = 0\n"
                   "[1]\ngame_id = 44\nimg_flag = 1\n");
    logic->AddShowGameID();
    EXPECT_EQ(VK_LogicLayer::GetGameName(80), "Zwei");
    EXPECT_EQ(VK_LogicLayer::GetGameName(44), "Dice");
    EXPECT_NE(VK_LogicLayer::GetGameName(10), "Behind a gap");
    const auto lions = std::ranges::find(logic->m_vcLobbyMainGameInfo, 80, &GameInfo::iGameID);
    ASSERT_NE(lions, logic->m_vcLobbyMainGameInfo.end());
    EXPECT_EQ(lions->iVipLimit, 3);
    EXPECT_EQ(lions->iIfDownRes, 1);
    EXPECT_EQ(lions->szLuaGameDir, "lions");
    EXPECT_EQ(logic->m_iNewMiniGameMark, 1);
    EXPECT_EQ(logic->m_vcLobbyMainGameInfo.back().iEntryKind, -3);
}

TEST_F(GamesTest, SlotsWaitForTheirLevel) {
    logic->m_LobbyInfo.iSlotShowLevel = 5;
    logic->AddShowGameID();
    EXPECT_THAT(logic->m_vcShowGamID, ElementsAre(10, 11, 12, 13, 44, 49, 46, 200, 47, 43, 1100));
    logic->m_UserInfo.fNowExp = 5;
    logic->AddShowGameID();
    EXPECT_TRUE(VK_LogicLayer::IfShowGameID(80));
}

TEST_F(GamesTest, AGameIsEnteredOnceHoweverOftenItIsTapped) {
    EXPECT_TRUE(logic->IfIntoGameRoom());
    Clock::advance(0.3);
    EXPECT_FALSE(logic->IfIntoGameRoom());
    Clock::advance(0.3);
    EXPECT_TRUE(logic->IfIntoGameRoom());
}

}  // namespace
