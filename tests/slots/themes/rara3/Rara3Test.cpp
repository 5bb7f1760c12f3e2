#include "framework/ConfigStore.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rara3/Rara3_GameLogic.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/AllAboardRounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/rara3/Rara3Case.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Rara3, ThemeSuite, testing::Values(&kRara3Case));

class Rara3Rules : public GameTest {
protected:
    Rara3Rules() {
        shipped.Write("rara3_game_config.conf", AllAboard::Rules());
        ClearConfInfo();
        logic = make<Rara3_GameLogic>();
        logic->InitBaseInfo({});
        logic->CallBackHandleMainSocketNetMsg(AsBytes(kRara3Case.Make().base));
    }
    void Hear(const Rara3_GameInfoNotice& result) {
        logic->CallBackHandleMainSocketNetMsg(AsBytes(RoomMessage(kSlotGameInfo, result)));
    }
    RefPtr<Rara3_GameLogic> logic;
};

TEST_F(Rara3Rules, WhatCoinsAreWorth) {
    const struct {
        int value;
        int64_t stake;
        int lines;
        int64_t coins;
    } cases[] = {{5, 5000, 25, 1000},   {2, 10'000, 50, 400},
                 {5, 5000, 0, 0},       {995, 100, 50, 1990},
                 {996, 100, 50, 1000},  {999, 100, 50, 100'000},
                 {1000, 100, 50, 2000}, {500, 40'000'000'000, 50, 400'000'000'000}};
    for (const auto& [value, stake, lines, coins] : cases)
        EXPECT_EQ(Rara3_GameLogic::AmountOfCoin(value, stake, lines), coins) << value;
}

TEST_F(Rara3Rules, OnlyFreeGamesThatRunHaveSpinsAdded) {
    const struct {
        int total, left, added;
    } results[] = {{8, 8, 0}, {8, 7, 0}, {13, 10, 5}, {13, 9, 0}, {13, 0, 0}, {20, 20, 0}};
    for (const auto& [total, left, added] : results) {
        Hear({.iFreeGameLeft = left, .iFreeGameTotal = total});
        EXPECT_EQ(Local().m_iFreeGameAddNum, added) << total << "/" << left;
        EXPECT_EQ(Local().m_bFreeGameAdd, added > 0) << total << "/" << left;
    }
}

TEST_F(Rara3Rules, ActivityCoinsWaitForTheBaseGameAndGoToScattersLast) {
    Slot_BaseGameLogic::m_baseActInfo = {.m_bActCoin = true, .m_iPendingCoin = 4};
    Rara3_GameInfoNotice result{.iResult = {5, 1, 1, 0, 1, 1, 7, 1, 1, 1, 1, 1, 1, 1, 1}, .iGameType = 1};
    Hear(result);
    result.iGameType = 0;
    AllAboardState::m_iGameMode = AllAboard::kBoard;
    Hear(result);
    EXPECT_EQ(Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin, 4);
    EXPECT_EQ(logic->m_iLastBaseResult, AllAboard::kNothing);

    AllAboardState::m_iGameMode = AllAboard::kBaseGame;
    Hear(result);
    EXPECT_EQ(logic->m_iResultFlag, (SlotCells{1, 0, 0, 1, 0, 0, 1}));
    EXPECT_EQ(Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin, 1);
}

using Rara3Game = GameTest;

TEST_F(Rara3Game, ShowsItsRulesAndAddsUpTheCoinsThatItShows) {
    ThemePlayer player(*this, kRara3Case.Make(), [](const std::string&, const std::string&) {});
    player.speed = 2;
    player.Enter();
    player.Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("Panel_3") && !Find("Panel_1"));
    Tap("BtnBack");

    player.PlayUpTo(player.Round("all aboard"), 3);
    EXPECT_EQ(TextOf("respins_left"), "1");
    player.PlayOn(8);
    EXPECT_EQ(TextOf("respins_left"), "3");
    EXPECT_EQ(TextOf("score"), "4,155");
}

TEST_F(Rara3Game, AReelThatComesToRestIsHeardToTheEnd) {
    Ship("sound music/rara3_reel_down.mp3 1");
    ThemePlayer player(*this, kRara3Case.Make());
    player.Enter();
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    player.PlayUpTo(player.Round("free games"), 1);
    for (const int column : {0, 3}) {  // the fourth one ends a near win
        const auto& reel = player.Screen().m_pRoller[column];
        player.Await([&] { return reel->getRollerType() == Slot_BaseRoller::kIdle; }, "the reel rests");
        EXPECT_EQ(speaker.Now().size(), 1u) << column;
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
