#include "framework/SoundManage.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/cfzy/CfzyCase.h"

namespace SLOTCOMMON_NS {
namespace {

using namespace Cfzy;

INSTANTIATE_TEST_SUITE_P(Cfzy, ThemeSuite, testing::Values(&kCfzyCase));

TEST(CfzyRules, BonusLists) {
    const struct {
        BoardState board;
        Grid values, collected;
        int filled, lastCell, majors;
    } cases[] = {{kBonusBoard, {0, 0, 0, 0, 0, -3, 25, -3, -1}, {0, 0, 0, 0, 0, 0, 25, 0, -1}, 4, -1, 2},
                 {kBonusBoard,
                  {1, 1, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1},
                  {1, 1, 1, 1, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1},
                  14,
                  4,
                  0},
                 {kNineCellsBoard,
                  {1, 2, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4},
                  {1, 2, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4},
                  4,
                  -1,
                  0},
                 {kNineCellsBoard,
                  {1, 2, 3, 9, 9, 9, 9, 9, 9, 9, 9, 9, 4},
                  {1, 2, 3, 0, 0, 0, 0, 9, 0, 0, 0, 0, 4},
                  13,
                  -1,
                  0},
                 {kNineCellsBoard,
                  {1, 2, 3, -3, -3, -3, -3, -3, -3, -3, -3, -3, 4, 0, 5},
                  {1, 2, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4, 0, 5},
                  14,
                  13,
                  1}};
    for (const auto& [board, values, collected, filled, lastCell, majors] : cases) {
        Cfzy_BonusLists lists;
        lists.SetBonusPrizeLines(values, HasBlock(board));
        lists.SetBonusPrizeLines(Grid{}, HasBlock(board));  // a respin that brings nothing
        EXPECT_EQ(lists.GetBonusTotalPrizeLinesCounts(board), filled);
        EXPECT_EQ(lists.GetLastBonusPos(board), lastCell);
        EXPECT_EQ(lists.GetBonusPrizeLines(), collected);
        int found = 0;
        while (lists.IsNowBonusMajor()) ++found;
        EXPECT_EQ(found, majors);
    }
}

TEST(CfzyRules, JackpotsOpenByBet) {
    constexpr int32_t kLeastBets[kJackpots] = {50, 100, 150, 400};
    for (const auto& [bet, open] : {std::pair(49, 0), {50, 1}, {149, 2}, {150, 3}, {399, 3}, {400, 4}})
        EXPECT_EQ(OpenJackpots(bet, kLeastBets), open) << bet;
}

// Keeps the kinds of the wins that go into the history.
class CfzyGame : public GameTest {
protected:
    void WatchHistory() {
        m_add = std::exchange(SlotWinHistory::add,
                              [this](int, int kind, int64_t, int) { m_kinds.push_back(kind); });
    }
    ~CfzyGame() override { SlotWinHistory::add = m_add; }

    std::vector<int> m_kinds;
    decltype(SlotWinHistory::add) m_add = SlotWinHistory::add;
};

TEST_F(CfzyGame, LocksJackpotsRecordsWinsAndGivesTheVolumeBack) {
    ThemePlayer player(*this, kCfzyCase.Make());
    player.speed = 4;
    player.Enter();
    WatchHistory();
    EXPECT_EQ(TextOf("jackpot_tips"), "Bet 400 to play for the GRAND");
    EXPECT_NE(Find("grand")->getColor(), Color3B::WHITE);
    EXPECT_EQ(Find("major")->getColor(), Color3B::WHITE);

    player.house.Send({RoomMessage(kSlotJPInfo, CfzyJPInfo{.llGrandPool = 40'030}), RoomServer::kAll});
    player.Await([&] { return TextOf("grand") == "190,030"; }, "the Grand runs up");

    player.Play("fifteen in a free spin");
    EXPECT_THAT(std::exchange(m_kinds, {}), testing::ElementsAre(7, 6));

    const float volume = SoundManage::shareSoundManage()->GetAllAttribute().fMusicVol;
    const CfzyGameInfoNotice superWin{.iIcons = {4, 3, 9, 4, 3, 10, 4, 3, 5, 6, 3, 8, 10, 11, 7},
                                      .llWinMoney = 7500};
    player.Play({"super win", {Paid(superWin, 7500).Tap({"stop_win"})}});
    EXPECT_THAT(m_kinds, testing::ElementsAre(3));
    EXPECT_EQ(SoundManage::shareSoundManage()->GetAllAttribute().fMusicVol, 0);

    // A small win goes on too when the bag adds to it.
    CfzyLogic().m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 2, .llValue = 10}};
    player.Play("line_win");
    EXPECT_EQ(TextOf("message"), "You win 470");

    player.Leave();
    EXPECT_GT(volume, 0);
    EXPECT_EQ(SoundManage::shareSoundManage()->GetAllAttribute().fMusicVol, volume);
}

TEST_F(CfzyGame, AReplayIgnoresTheRespinsThatThePlayerHasLeft) {
    ThemePlayer player(*this, kCfzyCase.Make());
    player.speed = 4;
    player.house.baseRecord = player.Round("respins").steps.front().comeBack;
    player.WatchReplay(player.Round("line_win"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
