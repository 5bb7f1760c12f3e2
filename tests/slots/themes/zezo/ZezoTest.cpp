#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/zezo/Zaza2_MainUILayer.h"
#include "slots/themes/zezo/Zezo_MainUILayer.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/OrbRounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/zezo/ZezoCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Zezo, ThemeSuite, testing::Values(&kZezoCase));
INSTANTIATE_TEST_SUITE_P(Zaza2, ThemeSuite, testing::Values(&kZaza2Case));

TEST(ZezoLogic, AnOrbLooksLikeItsValue) {
    const struct {
        int value;
        ZezoOrbLook zezo, zaza2;
    } cases[] = {{0, {22}, {2}},
                 {7, {22}, {24, 2, 6, 3}},
                 {8, {22, 4, 10, 3}, {24, 2, 6, 3}},
                 {20, {21, 2, 9, 1}, {23, 1, 5, 1}},
                 {25, {21, 2, 9, 2}, {23, 1, 5, 1}},
                 {75, {23, 7, 11, 4}, {22, 3, 7, 4}},
                 {500, {20, 1, 8, 0}, {21, 0, 4, 0}},
                 {501, {20}, {24, 2, 6, 3}},
                 {1000, {20}, {20, 0, 1, 2, true}}};
    for (const auto& [value, zezo, zaza2] : cases) {
        EXPECT_EQ(Zezo_GameLogic::GetBonusSprIdByPosItem(value), zezo) << value;
        EXPECT_EQ(Zaza2_GameLogic::GetBonusSprIdByPosItem(value), zaza2) << value;
    }
}

TEST(ZezoLogic, ColumnsAfterANearWinFallInLate) {
    const struct {
        std::initializer_list<int> scatters;
        int needed;
        std::array<int, 6> delays;
    } cases[] = {{{0, 5, 14}, 3, {-1, -1, -1, 1, 2, 3}},
                 {{0, 5, 25}, 3, {-1, -1, -1, -1, -1, -1}},
                 {{0, 5}, 3, {-1, -1, -1, -1, -1, -1}},
                 {{0, 4}, 2, {-1, 1, 2, 3, 4, 5}}};
    for (const auto& [scatters, needed, delays] : cases)
        EXPECT_EQ(MultiplierBoard::NearWinDelays(MultiplierGrid::Loss().With(scatters, 0).symbols, needed),
                  delays);
}

template <const ThemeEntry& kCase>
class PlayOf : public GameTest {
protected:
    // A round of the case, with this after the tap on the spin button.
    void Watch(const std::string& name, const std::function<void()>& watch) {
        ThemeRound round = player.Round(name);
        for (ThemeStep& step : round.steps) step.pictures.clear();
        round.begin = [&](ThemePlayer&) {
            player.house.TapSpin();
            watch();
        };
        player.Play(round);
    }
    Slot_BaseBottomUILayer& Bar() { return *player.Screen().m_pBottomUILayer.get(); }
    void OpenChooser() {
        Tap("Slot_v_RD_top_btn_more.png");
        Tap("zezo_choose.png");
    }
    // Leaves for the other version, which the same room plays with that greeting.
    void ChangeOver(const Vec2& version, const std::string& greeting) {
        TellRooms({RoomType(kSlotZezo, 1, "0", "100000000000", "1"),
                   RoomType(kSlotZaza2, 2, "0", "100000000000", "1")},
                  {GameServer(kSlotZezo, 7, 1, player.house.room.Port()),
                   GameServer(kSlotZaza2, 8, 2, player.house.room.Port())});
        player.house.baseRecord = greeting;
        OpenChooser();
        TapAt(version);
        ASSERT_TRUE(RunUntil([] { return !SlotHouse::Screen(); }));
    }

    static constexpr Vec2 kOld{640 - 274, 360}, kNew{640 + 274, 360};  // what the chooser offers
    ThemePlayer player{*this, kCase.Make(), [](const std::string&, const std::string&) {}};
};
using ZezoPlay = PlayOf<kZezoCase>;
using Zaza2Play = PlayOf<kZaza2Case>;

TEST_F(ZezoPlay, OrbsAddUpAndMultiplyAllButTheScattersWin) {
    player.speed = 2;
    player.Enter();
    EXPECT_FALSE(Find("pAni")) << "the loading animation has gone";
    const struct {
        std::string round;
        std::vector<std::string> multiples;
        std::string before, after;
    } cases[] = {{"two orbs", {"4", "14"}, "120", "1,680"}, {"scatters and an orb", {"8"}, "0", "450"}};
    for (const auto& each : cases)
        Watch(each.round, [&] {
            for (const std::string& sum : each.multiples) AwaitText(player, "pMultiple", sum);
            EXPECT_EQ(TextOf("score"), each.before);
            EXPECT_FALSE(Find("value") || Find("orb lightning"));
            AwaitText(player, "score", each.after);
        });

    Watch("free games", [&] {
        player.Await([&] { return player.Screen().m_pFreeGameEnter != nullptr; }, "they are announced");
        EXPECT_EQ(Bar().GetShowMoney(), 510);
        player.Await([&] { return Bar().GetShowMoney() == 0; }, "the scene changes");
        AwaitText(player, "free multiple", "5x");
        EXPECT_EQ(TextOf("free spins left"), "2");
        for (const char* sum : {"5", "15"}) AwaitText(player, "pMultiple", sum);
        AwaitText(player, "free multiple", "15x");
        AwaitText(player, "score", "930");
        AwaitText(player, "PopUpSpins", "1");
    });
    EXPECT_FALSE(Find("free multiple"));
}

TEST_F(ZezoPlay, FourScattersCanBeAnnouncedWhileTheReelsWait) {
    player.speed = 4;
    player.Enter();
    bool isAnnounced = false;  // by chance
    for (int spin = 0; spin < 20 && !isAnnounced; ++spin)
        Watch("scatters and an orb", [&] {
            const auto canStop = [&] { return Bar().getBtnStatus() == Slot_BaseBottomUILayer::kCanStop; };
            player.Await([&] { return Find("pAni") || canStop(); }, "the result is there");
            if (canStop()) return;
            isAnnounced = true;
            player.PlayOn(2.4f);
            EXPECT_FALSE(canStop());
            player.PlayOn(0.5f);
            EXPECT_TRUE(canStop() && !Find("pAni"));
        });
    EXPECT_TRUE(isAnnounced);
}

TEST_F(ZezoPlay, TheBagsShareOfAMultipliedWinIsShownButNotPaid) {
    player.speed = 4;
    player.Enter();
    PlayWithBag(player, player.Round("no orb"));
    player.Leave();
}

TEST_F(ZezoPlay, OrbsAreAnnouncedByLightningAndScattersAndFallsAreHeardInTurn) {
    WriteArt(shipped, "sound music/dozirar_scatter_smart_%d.mp3 1..4 0.2");
    WriteArt(shipped, "sound music/dozirar_symbol_remove_%d.mp3 1..5 0.2");
    player.speed = 4;
    player.Enter();
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    for (const auto& [round, numbers] :
         {std::pair("scatters and an orb", "1234"), {"long chain", "1234555"}}) {
        Watch(round, [] {});
        std::string heard;
        for (const std::string& file : speaker.Heard()) heard += file[file.rfind('_') + 1];
        EXPECT_EQ(heard, numbers) << round;
    }
    bool isLit = false;  // by chance
    for (int spin = 0; spin < 20 && !isLit; ++spin)
        Watch("two orbs", [&] {
            player.Await([&] { return Find("bonus_u") || Find("pMultiple"); },
                         "the sky lights up, or the orbs fly");
            isLit = Find("bonus_d") && Find("bonus_u");
        });
    EXPECT_TRUE(isLit);
}

TEST_F(ZezoPlay, TheLightOfAWishVisitsTheColumnsWithGapsAndThePayTableIsForTheBet) {
    player.speed = 2;
    player.Enter();
    std::vector<int> lit;
    Watch("wish", [&] {
        player.Await([&] { return Find("pScatterColor"); }, "the scatters wish");
        player.Await([&] { return Find("nearwin"); }, "the light comes");
        player.Await(
            [&] {
                const Node* light = Find("nearwin");
                if (light) lit.push_back(std::lround((light->getPositionX() + 331) / 131.5));
                return !light;
            },
            "the light goes");
    });
    lit.erase(std::unique(lit.begin(), lit.end()), lit.end());
    EXPECT_EQ(lit, (std::vector{1, 3, 4}));

    Bar().setBetIndex(0);
    player.Screen().CallBackOpenRule();
    EXPECT_EQ(TextOf("icon_0"), "6 x 5K");
    EXPECT_EQ(TextOf("icon_5"), "8-9 x 70");
    Tap("btnClose");
    EXPECT_FALSE(Find("btnClose"));
}

// The second time he comes into an unfinished spin, after which the chooser must still answer.
TEST_F(ZezoPlay, TheChooserAsksOnEnteringAndLeadsFromTheMenuIntoTheOtherVersionAndBack) {
    UserDefault::getInstance()->setIntegerForKey("not_prompting_when_entering_the_game", 0);
    player.Open();
    ASSERT_TRUE(RunUntil([&] { return Find("BtnGouXuan"); }));
    EXPECT_FALSE(SlotHouse::IsIdle());
    TapAt(kOld);
    EXPECT_TRUE(SlotHouse::IsIdle() && !Find("BtnGouXuan"));

    const ThemeCase zaza2 = kZaza2Case.Make();
    const ThemeRound& chain = *std::ranges::find(zaza2.rounds, "long chain", &ThemeRound::name);
    ChangeOver(kNew, chain.steps[6].comeBack);
    ASSERT_TRUE(player.house.Open());
    EXPECT_TRUE(dynamic_cast<Zaza2_MainUILayer*>(SlotHouse::Screen()));
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_EQ(TextOf("MsgBoxPanel"), "Your last spin goes on.");
    ThemeStep last = chain.steps[7];
    last.coins += 150;  // the room takes a round's first request for a new spin
    player.Play({"the rest", {last}, {}, [&](ThemePlayer&) { player.Press("BtnConfirm"); }});

    ChangeOver(kOld, player.theme.base);
    ASSERT_TRUE(player.house.Open());
    EXPECT_TRUE(dynamic_cast<Zezo_MainUILayer*>(SlotHouse::Screen()));
    player.Await([] { return SlotHouse::IsIdle(); }, "he isn't asked again");
    player.Play("loss");
}

// Before the game has looked whether something is to be resumed.
TEST_F(ZezoPlay, TheChooserAlsoAnswersWhoSpinsAsSoonAsTheOtherVersionIsThere) {
    player.Enter();
    const ThemeCase zaza2 = kZaza2Case.Make();
    ChangeOver(kNew, zaza2.base);
    ASSERT_TRUE(player.house.Greet() && RunUntil(SlotHouse::IsIdle));
    ThemeRound loss = *std::ranges::find(zaza2.rounds, "loss", &ThemeRound::name);
    loss.begin = [this](ThemePlayer&) { Drag(Bar().m_pSpinBtn.get(), {}, 0); };
    player.Play(loss);
    OpenChooser();
    TapAt(kNew);
    EXPECT_FALSE(Find("BtnGouXuan"));
}

TEST_F(ZezoPlay, AfterALostAnswerTheChooserLeavesOnlyTheWayOut) {
    const auto spin = [this] { player.house.TapSpin(); };
    const auto buy = [] { Slot_BaseGameLogic::shareGameLogic()->SendBuyFreeGameStartReq(2, 0); };
    const struct {
        const char* name;
        std::function<void()> ask;
        bool isOpenBefore;
    } cases[] = {{"a spin", spin, false}, {"a purchase", buy, false}, {"a purchase behind it", buy, true}};
    for (const auto& [name, ask, isOpenBefore] : cases) {
        SCOPED_TRACE(name);
        player.Enter();
        ask();
        if (isOpenBefore) OpenChooser();
        StepSeconds(0.2f);
        Clock::advance(20);
        StepSeconds(0.2f);
        if (!isOpenBefore) OpenChooser();
        TapAt(kOld);
        const size_t sent = player.house.Requests().size();
        player.house.TapSpin();
        StepSeconds(0.2f);
        EXPECT_EQ(player.house.Requests().size(), sent);
        player.Leave();
    }
}

TEST_F(ZezoPlay, TheChooserFreesOnlyBarsThatItHasLocked) {
    player.Enter();
    player.Screen().CallBackSendUseHjbx(0, 3);
    OpenChooser();
    Clock::advance(20);
    StepSeconds(0.2f);
    TapAt(kOld);
    EXPECT_TRUE(SlotHouse::IsIdle()) << "props that are late don't keep him from playing";

    // Their award opens it, before or after the room is asked for a card.
    UserDefault::getInstance()->setIntegerForKey("not_prompting_when_entering_the_game", 0);
    VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    const auto useCard = [&] {
        lobby->m_UsePropCard = {.iFlag = 1, .iSubID = 4, .iPropID = 701};
        player.Screen().CallBackBuyFeatureCardToGame();
        StepSeconds(0.2f);
    };
    for (const bool isCardFirst : {true, false}) {
        SCOPED_TRACE(isCardFirst);
        lobby->m_iZezoChooserShown = 0;
        if (isCardFirst) useCard();
        player.Screen().CallBackGetAward(0, 100);
        ASSERT_TRUE(Find("BtnGouXuan"));
        if (!isCardFirst) useCard();
        TapAt(kOld);
        EXPECT_FALSE(SlotHouse::IsIdle());
        player.house.room.Send(kSlotBuyFeaturePropResult, Packed(int32_t{2}, int32_t{0}, '\0'));
        EXPECT_TRUE(RunUntil(SlotHouse::IsIdle)) << "it's refused";
    }
}

TEST_F(Zaza2Play, TheBagsShareIsShownOnTopOfWhatTheRoomPays) {
    player.speed = 4;
    player.Enter();
    ThemeRound round = player.Round("no orb");
    std::string& answer = round.steps.back().messages.back().bytes;
    const int64_t paid = 180 - 50;
    std::memcpy(answer.data() + answer.size() - sizeof paid, &paid, sizeof paid);  // its llTotalWin
    PlayWithBag(player, round);
}

// Also if the next orbs come without a prop.
TEST_F(Zaza2Play, APropThatFallsInAFreeSpinCountsOnce) {
    player.speed = 4;
    player.Enter();
    OpenBagOfProps();
    ThemeRound round = player.Round("free games");
    round.steps[3] = round.steps[3].After(PropsFallen(1));
    player.Play(round);
    EXPECT_EQ(player.Screen().m_pBottomUILayer->GetShowMoney(), 300 + 930 + 60 + 50);
}

TEST_F(Zaza2Play, AResumedListHasFiveRowsAndNoWinIsShownAboveTheHighest) {
    player.speed = 2;
    player.Enter();
    Watch("highest win", [&] {
        player.Await([&] { return player.Screen().m_pMaxWin != nullptr; }, "the highest win is shown");
        EXPECT_EQ(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, player.house.money);
        player.PlayOn(1);
        EXPECT_EQ(TextOf("score"), "15,000");
    });
    player.Leave();

    player.house.baseRecord = player.Round("long chain").steps[6].comeBack;
    player.Open();
    player.Await([&] { return player.Press("BtnConfirm"); }, "he is offered to go on");
    AwaitText(player, "score", "360");
    EXPECT_EQ(WinListOf(player), "8:60 8:60 8:60 8:60 8:60");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
