#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/panda/Panda_DebugButton.h"
#include "slots/themes/panda/Panda_RandomLayer.h"
#include "tests/slots/themes/RoundSounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/panda/PandaCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Panda, ThemeSuite, testing::Values(&kPandaCase));

using PandaGame = GameTest;

TEST_F(PandaGame, ItsWheelWaitsForTheRoomAndItsPanelTellsOfTheNextOne) {
    ThemePlayer player(*this, kPandaCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    auto& screen = player.Screen<Panda_MainUILayer>();
    screen.CallBackOpenRule();
    Screenshot("panda_rules.png");
    Tap("BtnBack");

    player.speed = 4;
    ThemeRound round = player.Round("wheel_in_free_games");
    round.steps[1] = {.request = Panda::kWheelReq};
    player.PlayUpTo(round, 2);
    const Node *inner = Find("inner_ring"), *outer = Find("outer_ring");
    player.PlayOn(10);
    EXPECT_FALSE(screen.m_pFreeGameEnter);
    player.house.Send({RoomMessage(Panda::kWheelInfo, FreeGameTurnNotice{{}, 3, 2, 12, 12})});
    player.Await([&] { return Find("PopUpSpins"); }, "the games are announced");
    EXPECT_EQ(screen.m_pRandomTable->m_iAward, 12);
    EXPECT_NEAR(inner->getRotation(), -180, 0.1);  // after 1,260 degrees
    EXPECT_NEAR(outer->getRotation(), 315, 0.1);   // and 1,395

    player.Await([&] { return player.house.Requests().size() == 3; }, "the first free spin is asked for");
    EXPECT_EQ(TextOf("free_spins"), "11/12");
    player.house.Send(round.steps[2].messages[0]);
    player.Await([&] { return Find("FreeTaijiTips"); }, "the tip opens the first time");
    Screenshot("panda_tip.png");
    player.Await([&] { return !Find("FreeTaijiTips"); }, "it goes");
    TapAt({640 + 551, 390 - 31 + 65});
    EXPECT_TRUE(Find("FreeTaijiTips"));
}

TEST_F(PandaGame, RespinsAreOnlyResetByANewCoin) {
    ThemePlayer player(*this, kPandaCase.Make());
    player.Enter();
    player.speed = 4;
    RoundSounds sounds(player, "panda_bonus_", "spinbutton cshf");
    for (int game = 0; game < 2; ++game)
        EXPECT_EQ(sounds.Of("bonus_small_coins"), "spinbutton cshf spinbutton") << game;
}

TEST_F(PandaGame, TheBagCountsOnceInEachSeriesOfFreeGames) {
    ThemePlayer player(*this, kPandaCase.Make());
    player.Enter();
    player.speed = 4;
    Panda_GameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llValue = 10}};
    Slot_BaseGameLogic::m_baseActInfo = {.m_bActCoin = true, .m_iPendingCoin = 100};
    ThemeRound round = player.Round("wheel");
    round.check = {};
    round.steps[2] = round.steps[2].After(PropsFallen(2));
    for (int series = 0; series < 2; ++series) {
        player.Play(round);
        EXPECT_EQ(player.Screen().m_pBottomUILayer->GetShowMoney(), 300 + 300 + 20);
    }
    // Twelve plain symbols of a paid spin take one each.
    EXPECT_EQ(Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin, 100 - 2 * 12) << "free games take some";
}

TEST_F(PandaGame, ARecordingEndsWithoutItsWheelAndIsRefusedWithWrongGrids) {
    ThemePlayer player(*this, kPandaCase.Make());
    player.speed = 4;
    ThemeRound round = player.Round("wheel");
    round.steps.resize(1);
    player.WatchReplay(round);

    const auto with = [](std::string record, size_t at, int32_t value) {
        return record.replace(at, sizeof(value), Packed(value));
    };
    const std::string loss = player.Round("loss").steps[0].messages[0].bytes;
    constexpr size_t kCount = offsetof(PandaGameInfoNotice, iGridCount),
                     kGrid = PandaGameInfoNotice::kLeastBytes;
    for (const std::string& record : {with(loss, kCount, -1), with(loss, kCount, 2), with(loss, kGrid, 14)}) {
        player.OpenReplay(record);
        player.Await([&] { return Find("MsgBoxPanel"); }, "the recording is refused");
        player.BeCutOff();
    }
}

}  // namespace
}  // namespace SLOTCOMMON_NS
