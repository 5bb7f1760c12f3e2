#include "lobby/logic/Shorthands.h"
#include "tests/games/qiuqiu/QiuQiuHouse.h"
#include "tests/games/zuzadu/ZuzaduHouse.h"
#include "tests/kit/Speaker.h"
#include "tests/visit/VisitTest.h"

namespace qiuqiu = ns_qiuqiu_qv_game;

namespace {

class BothGames : public VisitTest {
protected:
    void PlayQiuQiu() {
        ASSERT_TRUE(first.Enter(12) && first.Welcome());
        EXPECT_FALSE(Find("Dewi") || Find("line") || Find("oneTask"));
        Tap("sitDown3");
        Tap("btnTakeIn");
        ASSERT_TRUE(first.TakeIn() && first.Deal());
        first.Tell(qiuqiu::TasksMsg{.jackpot = {1, "Six devils", 1000}});
        EXPECT_TRUE(Find("jackpot"));
        ASSERT_TRUE(first.Tell(first.Result({{30'000, {first.ownSeat}}})));
        ASSERT_TRUE(first.Leave());
        EXPECT_EQ(User().iMoney, first.Me().llMoney);
    }

    QiuQiuHouse first{*this, visit};
    ZuzaduHouse second{*this, visit, &first};
};

TEST_F(BothGames, ShareThePlayersCoinsAndNothingElse) {
    LogIn();
    PlayQiuQiu();
    EXPECT_TRUE(Find("1.26M"));

    second.Me() = first.Me();
    ASSERT_TRUE(second.Enter(10));
    second.TellGameInfo();
    EXPECT_FALSE(Find("Citra") || Find("jackpot") || Find("pot") || Find("banker") || Find("JiShuJiangIcon"));
    second.SeatEverybody();
    ASSERT_TRUE(second.Deal(ZuzaduHouse::kLongHand) && second.PlayTurn());
    second.Tell(ns_zuzadujl_qv_game::OneTaskMsg{.iTaskID = 4, .szText = "Win"});
    second.SendResult(0, 5);
    ASSERT_TRUE(RunUntil([&] { return Find("btnLeave"); }, 15));
    Ship("sound music/vorn_Lobby_bgm.mp3 9");
    Speaker speaker;
    Tap("btnLeave");
    StepSeconds(0.2f);
    EXPECT_THAT(speaker.Heard(), testing::Contains("music/vorn_Lobby_bgm.mp3"));
    ASSERT_TRUE(second.Leave());
    EXPECT_TRUE(Find("1.25M"));

    first.Me() = second.Me();
    PlayQiuQiu();
}

}  // namespace
