#include "games/holdem/BTHem_TestLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "tests/games/holdem/HoldemHouse.h"
#include "tests/visit/VisitTest.h"

using namespace ns_bouns_them_qv_game;

namespace {

constexpr int kBudi = HoldemHouse::kBudi, kCitra = HoldemHouse::kCitra;
constexpr char kWaitTip[] = "The next round is about to begin.";

class Holdem : public VisitTest {
protected:
    void Enter(bool knowsTheGame) {
        LogIn();
        UserDefault::getInstance()->setBoolForKey("bonusdz_guide_complete", knowsTheGame);
        ASSERT_TRUE(house.Enter(13));
    }
    void SitDown() {
        Enter(true);
        ASSERT_TRUE(house.Welcome());
        StepSeconds(4);  // the pay table may show
    }
    // The request's body.
    std::string Bet(std::string_view button) {
        Tap(button);
        return Heard();
    }
    std::string Heard(float seconds = 3) {
        const auto bet = house.HearBet(seconds);
        return bet ? Packed(*bet).substr(12) : "nothing";
    }
    static std::string Request(int32_t round, int64_t kind, int64_t amount = 0) {
        return Packed(round, kind, amount);
    }
    void OthersStake() {
        house.Book(kBudi, kBetStake, 10'000);
        house.Book(kCitra, kBetStake, 100'000);
        ASSERT_TRUE(house.Deal());
    }
    void SitDownAndStake() {
        SitDown();
        house.OpenTurns(kRoundStake);
        Bet("btnChip0");
        OthersStake();
    }
    void SendResult() { house.room.Send(kGameResult, house.Result()); }
    bool Sees(std::string_view name) {
        return RunUntil([&] { return Find(name); }, 20);
    }
    void ExpectReadyRequest() {
        EXPECT_TRUE(house.HearBytes(kTableReadyReq, 30));
        house.MakeAllReady();
    }
    // Of these cards, L for lit, S for those in the shadow, B for backs, F for other faces; - where there is
    // none.
    std::string Looks(const char* name, int count) {
        std::string looks;
        for (int i = 0; i < count; ++i) {
            const auto* card = Find<BTHem_SingleCard>(FormatText(name, i));
            const auto look = card ? card->GetLook() : BTHem_SingleCard::Look();
            looks += !card ? '-' : look.back ? 'B' : look.highlight ? 'L' : look.shadow ? 'S' : 'F';
        }
        return looks;
    }
    std::string Board() { return Looks("tableCard%d", 5) + " " + Looks("dealerCard%d", 2); }
    int VisibleChips(std::string_view spot) {
        return static_cast<int>(std::ranges::count_if(Find(spot)->getChildren(), &Node::isVisible));
    }
    bool IsEnabled(std::string_view name) { return Find<ui::Button>(name)->isEnabled(); }

    HoldemHouse house{*this, visit};
};

TEST_F(Holdem, ANewcomerIsGuidedOnceAndThenSitsDown) {
    Enter(false);
    ASSERT_TRUE(house.Greet());
    std::vector<std::string> said;
    ASSERT_TRUE(house.FollowGuide([&](int stop) {
        said.push_back(TextOf("guideText").substr(0, 10));
        EXPECT_EQ(Find("payTable") != nullptr, stop == 2) << stop;
        if (stop != 10) return;
        Tap("btnCheck");  // it shows above the veil, but only the raise is to be tapped
        EXPECT_EQ(TextOf("handName"), "Three alike");
    }));
    EXPECT_EQ(said, (std::vector<std::string>{"Welcome! H", "Your stake", "The same s", "You may ra",
                                              "Let's play", "Choose you", "Before the", "Your hand ",
                                              "On the flo", "Your hand ", "Now it's r"}));
    Tap("btnAgain");
    ASSERT_TRUE(house.FollowGuide());
    EXPECT_TRUE(house.room.Messages(kTableSitReq).empty() && house.room.Messages(kBetReq).empty());
    EXPECT_EQ(User().iMoney, TableHouse::kCoins);
    EXPECT_EQ(User().iTodayGameNum, 0);

    Tap("btnFinish");
    for (int visits = 0; visits < 2; ++visits) {
        ASSERT_TRUE(visits == 0 ? house.HearBytes(kGameAuthenReq) && house.Settle() : house.Enter(13));
        ASSERT_TRUE(house.Welcome());
        EXPECT_FALSE(Find("guide"));
        EXPECT_TRUE(Find("btnPayTable") && Find("Budi"));
        ASSERT_TRUE(house.Leave());
    }
}

TEST_F(Holdem, OnATabletTheGuideLightsTheChipThatIsToBeTapped) {
    constexpr int kStakeStop = 5;
    Window& window = *Director::getInstance()->getWindow();
    window.setFrameSize(1024, 768);
    Enter(false);
    house.Greet();
    std::vector<int> lights;
    house.FollowGuide([&](int stop) {
        const std::string file = writable.Path() + "guide.png";
        if (stop != kStakeStop || !Screenshot(file)) return;
        const auto picture = Image::load(file);
        for (const char* chip : {"btnChip0", "btnChip1"}) {
            const Vec2 at = window.pointToPixel(Find(chip)->convertToWorldSpace(MiddleOf(*Find(chip))));
            const auto pixel = 4 * (static_cast<int>(at.y) * picture->width + static_cast<int>(at.x));
            lights.push_back(picture->pixels[pixel] + picture->pixels[pixel + 1] +
                             picture->pixels[pixel + 2]);
        }
    });
    ASSERT_EQ(lights.size(), 2u);
    EXPECT_GT(lights[0], 2 * lights[1]);
}

TEST_F(Holdem, TheGuideCanBeSkippedInMidHand) {
    Enter(false);
    house.Greet();
    try {
        house.FollowGuide([](int stop) {
            if (stop == 8) throw stop;
        });
    } catch (int) {
        Tap("btnSkip");
    }
    ASSERT_TRUE(house.HearBytes(kGameAuthenReq) && house.Settle() && house.Welcome());
    EXPECT_EQ(Board(), "----- --");
    house.OpenTurns(kRoundStake);
    EXPECT_EQ(Bet("btnChip0"), Request(1, 1, 10'000));
}

TEST_F(Holdem, ANewcomerWhoHasASeatAlreadyPlaysAndIsGuidedAnotherTime) {
    Enter(false);
    house.SeatPlayer(HoldemHouse::kOwnSeat);
    house.Seat(kBudi, "Budi", 480'000);
    house.TellBytes(house.gameInfo);
    house.Announce();
    house.MakeAllReady();
    EXPECT_TRUE(!Find("guide") && Find("Budi") && Find("btnPayTable"));
    house.OpenTurns(kRoundStake);
    ASSERT_TRUE(Sees("btnChip0"));
    StepSeconds(0.5f);
    EXPECT_EQ(Bet("btnChip0"), Request(kRoundStake, kBetStake, 10'000));
    EXPECT_FALSE(Stored("bonusdz_guide_complete"));
}

TEST_F(Holdem, TheTableFollowsTheRaceForCoinsAndTheConnection) {
    Enter(true);
    VK_LogicLayer::m_LobbyInfo.iNetTestTime = 2;
    VK_LogicLayer::m_LobbyInfo.iNetTestCount = 100;
    house.room.On(kGameNetTest, [](Bytes) { return std::string(); });
    VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    race.m_iActOpen = race.m_iActInfoOk = 1;
    race.m_iActEndTime = VK_LogicLayer::GetServerTime() + 1000;
    race.m_iGameRankInterval = 5;
    ASSERT_TRUE(house.Welcome() && house.HearBytes(kGameNetTest));
    StepSeconds(0.4f);
    house.room.Send(kGameNetTest, NetTestMsg());
    EXPECT_TRUE(RunUntil([this] { return Find("wifi3"); }, 1)) << "his connection is slow";
    for (int times = 0; times < 2; ++times) EXPECT_TRUE(house.Hear<CoinRankReq>(6));
}

TEST_F(Holdem, TheDealerHasACardAndTakesEmotes) {
    SitDown();
    Tap("btnDealer");
    const Node* emotes = Find("emotes");
    ASSERT_TRUE(emotes);
    TapAt(emotes->getChildren().front()->convertToWorldSpaceAR({}));
    const auto thrown = house.Hear<TableFace>();
    ASSERT_TRUE(thrown);
    EXPECT_EQ(std::pair(int{thrown->cFromSeat}, int{thrown->cToSeat}), std::pair(HoldemHouse::kOwnSeat, 99));
    EXPECT_FALSE(Find("emotes"));

    house.OpenTurns(kRoundStake);
    house.Tell(TableFace{.cFromSeat = HoldemHouse::kOwnSeat, .cToSeat = 99, .iCost = 34'567});
    EXPECT_EQ(TextOf("money1"), "1,200,000");
}

TEST_F(Holdem, ARaiseWinsWithABonusAndASecondVisitIsLikeTheFirst) {
    SitDown();
    const auto& ownGames = VK_LogicLayer::shareLogicLayer()->m_mapUserGameInfo[Visit::kGuestId].second;
    house.OpenTurns(kRoundStake);
    EXPECT_TRUE(Find("Choose your stake."));
    EXPECT_TRUE(IsEnabled("btnChip2"));
    EXPECT_FALSE(IsEnabled("btnChip3")) << "six stakes are more than he has";
    EXPECT_FALSE(IsEnabled("btnChip4")) << "the room has only four chips";
    const float height = Find("btnChip1")->convertToWorldSpace({}).y;
    EXPECT_EQ(Bet("btnChip1"), Request(1, 1, 20'000));
    OthersStake();
    EXPECT_EQ(Board(), "----- BB");
    EXPECT_EQ(TextOf("handName"), "High card");

    house.OpenTurns(kRoundPreFlop);
    EXPECT_FALSE(Find("btnRaise1") || Find("btnRaise2"));
    EXPECT_EQ(Bet("btnRaise4"), Request(2, 5));
    EXPECT_TRUE(HasLogged("_man/man_22_1")) << "he says it aloud";
    EXPECT_EQ(TextOf("money1"), "1,114,567");
    EXPECT_EQ(VisibleChips("raise1"), 4);
    house.Book(kCitra, kBetRaise3);
    for (const RoundType next : {kRoundFlop, kRoundRiver}) {
        house.Book(kBudi, kBetCheck);
        house.Deal();
        house.OpenTurns(next);
    }
    house.Book(kBudi, kBetFold);
    EXPECT_TRUE(Find("fold0"));
    EXPECT_EQ(TextOf("handName"), "Straight");
    EXPECT_EQ(Find<ui::LoadingBar>("strength")->getPercent(), 53);

    // Citra, the player, the dealer.
    SendResult();
    ASSERT_TRUE(Sees("one_pair"));
    EXPECT_EQ(Board(), "LLLSL BB");
    ASSERT_TRUE(Sees("straight") && Sees("x4"));
    EXPECT_EQ(Board(), "LLSSL BB");
    ASSERT_TRUE(Sees("two_pair"));
    StepSeconds(0.5f);
    EXPECT_TRUE(Find("two_pair")) << "the end of the bonus has taken the next name away";
    EXPECT_EQ(Board(), "SSLLL LL");
    EXPECT_TRUE(Sees("-500K") && Sees("+180K") && Sees(kWaitTip));
    EXPECT_EQ(TextOf("money1"), "1,414,567");
    EXPECT_EQ(Board(), "----- --");
    EXPECT_FALSE(house.HearBytes(kTableReadyReq, 1.5f)) << "the server has asked for two seconds";
    ExpectReadyRequest();

    Tap(Find("seat2")->find("btnDetail"));
    EXPECT_TRUE(Find("37%")) << "Citra has won three of eight now";
    Tap(Find("seat2")->find("btnDetail"));
    EXPECT_FALSE(Find("37%"));
    ASSERT_TRUE(house.Leave());
    EXPECT_EQ(User().iMoney, 1'414'567);
    EXPECT_EQ(ownGames.at(0).szMoney, "180000") << "his best win";

    ASSERT_TRUE(house.Enter(13) && house.Welcome());
    EXPECT_TRUE(Find("payTable"));
    StepSeconds(4);
    house.OpenTurns(kRoundStake);
    EXPECT_EQ(Find("btnChip1")->convertToWorldSpace({}).y, height);
    EXPECT_EQ(Bet("btnChip0"), Request(1, 1, 10'000));
    OthersStake();
    EXPECT_EQ(Board(), "----- BB");
}

TEST_F(Holdem, HeChecksThroughACutAndFoldsThenSitsOneOutAndLeaves) {
    SitDownAndStake();
    house.OpenTurns(kRoundPreFlop);
    EXPECT_EQ(Bet("btnCheck"), Request(2, 6));
    house.Book(kCitra, kBetRaise3);
    house.Book(kBudi, kBetCheck);
    house.Deal();
    house.OpenTurns(kRoundFlop);
    house.Book(kBudi, kBetCheck);

    ASSERT_TRUE(house.CutAndRestore(Packed(house.RoundState())));
    StepSeconds(0.5f);
    EXPECT_EQ(Board(), "FFF-- BB");
    EXPECT_TRUE(Find("check0") && Find("raise2") && Find("btnRaise2") && Find("It's your turn."));
    EXPECT_EQ(Find<ui::LoadingBar>("strength")->getPercent(), 11) << "a draw to the straight";
    EXPECT_EQ(Heard(9), Request(3, 6)) << "his time has run out";
    house.Deal();
    house.OpenTurns(kRoundRiver);
    EXPECT_EQ(Bet("Fold"), Request(4, 7));
    house.Book(kBudi, kBetRaise1);
    SendResult();
    EXPECT_TRUE(Sees("-20K"));
    ExpectReadyRequest();

    house.OpenTurns(kRoundStake);
    EXPECT_EQ(Bet("btnWatch"), Request(1, 0));
    OthersStake();
    EXPECT_TRUE(Find("watch1"));
    SendResult();
    ExpectReadyRequest();

    house.OpenTurns(kRoundStake);
    house.TapMenu(TableHouse::kLeave);
    EXPECT_TRUE(Find("endAuto"));
    EXPECT_EQ(Heard(16), Request(1, 0));
    SendResult();
    ASSERT_TRUE(Sees("BtnQuit") && house.Leave());
    EXPECT_EQ(User().iMoney, 1'214'567);
}

TEST_F(Holdem, WhoComesBackToARunningRoundDecidesAtOnce) {
    SitDownAndStake();
    house.OpenTurns(kRoundPreFlop);
    house.room.Send(kDealCards, BTHem_DealCardsMsg{
                                    .cDealType = kDealHoleCards, .cCardNum = 6, .iGetsCards = {0, 1, 1, 1}});
    StepSeconds(0.2f);
    visit.application.enterBackground();
    visit.application.enterForeground();
    const double back = Clock::steadySeconds();
    ASSERT_TRUE(house.Restore(Packed(house.RoundState())));
    EXPECT_TRUE(Find("btnRaise4"));
    EXPECT_LT(Clock::steadySeconds() - back, 2);
}

TEST_F(Holdem, WhoComesBackDuringTheShowdownIsReadyForTheNextHand) {
    SitDownAndStake();
    house.OpenTurns(kRoundRiver);
    Bet("Fold");
    auto round = house.RoundState();
    round.cRoundType = kRoundOver;
    ASSERT_TRUE(house.CutAndRestore(Packed(round)));
    house.room.Send(kTableReadyNotice, TableReadyNotice{.cSeat = kBudi});
    EXPECT_TRUE(house.HearBytes(kTableReadyReq, 30));
    EXPECT_EQ(User().iMoney, house.Me().llMoney);
    StepSeconds(0.2f);
    EXPECT_TRUE(State().GetPlayer(State().GetClientTablePos(kBudi))->cReady) << "he was quicker";
}

TEST_F(Holdem, CoinsThatAreCreditedInTheShowdownStay) {
    SitDownAndStake();
    SendResult();
    StepSeconds(2);
    const int64_t coins = house.Me().llMoney + 500'000;
    Purse::TakeOver(Purse::kCoins, coins);
    View().CallBackRefreshMoney(500'000);
    EXPECT_EQ(TextOf("money1"), "1,714,567") << "his win isn't paid yet";
    Tap(Find("seat1")->find("btnDetail"));
    EXPECT_TRUE(Find("1.71M")) << "nor does his card tell of it";
    ExpectReadyRequest();
    EXPECT_EQ(User().iMoney, coins);
    EXPECT_EQ(house.Me().llMoney + 500'000, coins);
}

// The player ties. Citra's bonus is smaller than what her hand has lost, and Budi's is as large.
TEST_F(Holdem, WhoGainsNothingOnTheWholeIsNoWinner) {
    SitDownAndStake();
    BTHem_GameResultMsg result = house.Result();
    SetResultMoney(result, HoldemHouse::kOwnSeat, 0, -10'000, 20'000, house.Me().llMoney);
    SetResultMoney(result, kCitra, -500'000, 300'000, 600'000, house.guests[kCitra].llMoney);
    SetResultMoney(result, kBudi, -30'000, 30'000, 40'000, house.guests[kBudi].llMoney);
    house.room.Send(kGameResult, result);
    for (const char* sum : {"-10K", "-200K", "+0"})
        EXPECT_TRUE(RunUntil([&] { return Find(sum) || Find("winner"); }, 20) && !Find("winner")) << sum;
}

TEST_F(Holdem, AResultThatShowsNobodyHasNoCoins) {
    SitDown();
    house.OpenTurns(kRoundStake);
    Bet("btnChip0");
    const int64_t coins = User().iMoney;
    house.room.Send(kGameResult, EmptyResult());
    ExpectReadyRequest();
    EXPECT_EQ(User().iMoney, coins);
}

TEST_F(Holdem, ALateAnswerToADecisionBringsNoSecondOne) {
    SitDown();
    house.OpenTurns(kRoundStake);
    StepSeconds(13);
    Tap("btnChip0");
    EXPECT_TRUE(house.Hear<BTHem_BetReq>());
    EXPECT_FALSE(house.Hear<BTHem_BetReq>(4));
}

TEST_F(Holdem, TheRingKeepsTimeOnASlowPhone) {
    SitDown();
    house.OpenTurns(kRoundStake);
    const TrackEntry* ring = Find<SkeletonAnimation>("countdown")->getCurrent();
    const float before = ring->trackTime;
    for (int frame = 0; frame < 25; ++frame) {
        Clock::advance(0.2);
        Director::getInstance()->mainLoop();
    }
    EXPECT_NEAR(ring->trackTime - before, 5, 1);
}

TEST_F(Holdem, AThumbThatRestsOnOneDecisionDoesNotMakeTheNext) {
    SitDownAndStake();
    house.OpenTurns(kRoundFlop);
    const auto seat = static_cast<int8_t>(house.ownSeat);
    RunLater(&View(), 0.5f, [&] {
        house.room.Send(
            kBetNotice,
            BTHem_BetNoticeMsg{
                .cSeat = seat, .cRoundType = kRoundFlop, .cKind = kBetCheck, .llMoney = house.Me().llMoney});
        house.room.Send(kBetServer, BTHem_BetServerMsg{.cSeat = seat, .cRoundType = kRoundRiver});
    });
    Drag(Find("btnCheck"), {}, 3);
    EXPECT_TRUE(Find("Fold"));
    EXPECT_EQ(Heard(1), "nothing");
    EXPECT_EQ(Bet("Fold"), Request(kRoundRiver, kBetFold));
}

TEST_F(Holdem, AWatcherReadsTheRulesAndSitsDownElsewhere) {
    shipped.Write("bonusdz_game_info.conf", "[Game_Info]\nlevel_limit=5\n");
    SitDown();
    house.TapMenu(TableHouse::kStandUp);
    house.Unseat(house.ownSeat, kLeaveStandUp);
    house.TapMenu(TableHouse::kRules);
    Answer("rulePages");
    TapAt({1000, 700});
    StepSeconds(0.5f);
    EXPECT_TRUE(Find("rulePages")) << "taps on the page itself leave it open";
    TapAt({500, 400});
    StepSeconds(0.5f);
    EXPECT_FALSE(Find("rulePages"));

    house.OpenTurns(kRoundStake);
    house.Book(kCitra, kBetStake, 100'000);
    house.Book(kBudi, kBetWatch);
    Tap("sitDown3");
    ASSERT_EQ(house.Hear<TableSitReq>()->cSeat, 4);
    house.Tell(TableSitRes{.cResult = TableSitRes::kSeatedAt, .cKind = 1, .cSeat = 4});
    house.SeatPlayer(4);
    house.Announce();
    EXPECT_EQ(TextOf("money0") + " " + TextOf("money3"), "2.3M 480K");
    EXPECT_TRUE(Find("emptySeat2") && Find("emptySeat4") && Find(kWaitTip));
    EXPECT_TRUE(Find("watch3")) << "Budi sits out";
    EXPECT_FALSE(Find("hand0")) << "nothing has been dealt";
    ASSERT_TRUE(house.CutAndRestore(Packed(house.RoundState())));
    EXPECT_TRUE(Find(kWaitTip));

    house.Tell(TableReadyNotice{.cSeat = 4});
    house.Tell(BTHem_BetServerMsg{.cSeat = 4, .cRoundType = kRoundStake});
    StepSeconds(2.5f);
    EXPECT_EQ(Bet("btnChip0"), Request(1, 1, 10'000));
    EXPECT_EQ(Message(), "From level 5");
    StepSeconds(4);
    EXPECT_EQ(Message(), "");
}

// The others have staked and seen the flop before he comes; Citra has raised already, and is offline.
TEST_F(Holdem, WhoSitsDownInMidHandSeesTheTableAsItIs) {
    Enter(true);
    ASSERT_TRUE(house.Greet() && house.Hear<TableSitReq>());
    house.Tell(TableSitRes{.cKind = 1, .iTableNumber = 1});
    house.Seat(kBudi, "Budi", 480'000);
    house.Seat(kCitra, "Citra", 2'500'000);
    house.guests[kCitra].cDisconnected = 1;
    house.MakeAllReady();
    house.SeatPlayer(HoldemHouse::kOwnSeat);
    house.Announce();
    EXPECT_TRUE(Find("offline"));
    house.Tell(BTHem_DealCardsMsg{.cDealType = kDealHoleCards, .cCardNum = 4, .iGetsCards = {0, 1}});
    EXPECT_TRUE(Find("hand0"));
    house.Tell(BTHem_BetNoticeMsg{.cSeat = kBudi,
                                  .cRoundType = kRoundFlop,
                                  .cKind = kBetRaise2,
                                  .llStake = 10'000,
                                  .llMoney = 440'000});
    EXPECT_EQ(VisibleChips("raise0"), 2);
    const BTHem_DealCardsMsg last = TableCardsDeal(kDealTurnAndRiver, Cards("2h Jc"));
    house.TellBytes(std::string(AsText(DealBytes(last))));
    StepSeconds(1);
    EXPECT_EQ(Board(), "---FF BB");

    BTHem_GameResultMsg result = EmptyResult();
    result.cPlayersShown = 2;
    for (const auto& [seat, hand] : {std::pair(kBudi, "Jh Qd"), std::pair(kCitra, "Kd 4c")})
        SetResultHand(result, seat,
                      BTHem_CardRule::JudgeCardType(Cards<HoleCards>(hand), Cards("7d 8s Kc 2h Jc"), true));
    SetResultMoney(result, kBudi, -30'000, -10'000, 40'000, 440'000);
    SetResultMoney(result, kCitra, -400'000, -100'000, 500'000, 2'500'000);
    house.room.Send(kGameResult, result);
    EXPECT_TRUE(Sees("one_pair"));
    EXPECT_EQ(Board(), "LLLSL BB") << "her hand tells which cards lie there";
    EXPECT_EQ(VisibleChips("raise2"), 3);
    EXPECT_TRUE(Sees("-40K") && Sees("-500K"));
}

TEST_F(Holdem, InARoundTheServerDecidesWhetherHeMayGo) {
    SitDown();
    house.OpenTurns(kRoundStake);
    View().SendGiveUpReq(kAfterHandStandUp);
    EXPECT_EQ(Packed(*house.Hear<BTHem_GiveUpMsg>()).substr(12), Packed(int32_t{3}));
    for (const auto& [action, result] : {std::pair<uint8_t, uint8_t>(3, 0), {1, 2}, {200, 1}})
        house.Tell(BTHem_GiveUpMsg{.cAction = action, .cResult = result});
    EXPECT_FALSE(house.Hear<TableLeaveReq>(1));
    house.Tell(BTHem_GiveUpMsg{.cAction = 3, .cResult = 1});
    EXPECT_EQ(house.Hear<TableLeaveReq>()->iReason, kLeaveStandUp);
    house.Unseat(house.ownSeat, kLeaveStandUp);
    EXPECT_FALSE(Find("btnChip0"));
}

TEST_F(Holdem, TheTestTablePlaysARound) {
    Enter(true);
    BTHem_TestLayer* panel = PutAt(&View(), BTHem_TestLayer::GetInstance(), {}, 200);
    panel->SetGameView(&View());
    Tap("ShowBtn");
    panel->SetTimer(1, 1);
    ASSERT_TRUE(Sees("seat4"));
    for (int8_t seat = 0; seat < kSeats; ++seat) house.Tell(TableReadyNotice{.cSeat = seat});
    ASSERT_TRUE(Sees("btnChip0"));
    house.Tell(BTHem_BetNoticeMsg{
        .cSeat = 1, .cRoundType = 1, .cKind = 1, .llStake = 2'000'000, .llMoney = 196'000'000});
    ASSERT_TRUE(Sees("hand0"));
    Tap("Bet2");

    ASSERT_TRUE(RunUntil(
        [this] { return Board().ends_with("LL") || Board().find('F', 6) != std::string::npos; }, 60));
    for (const BTHem_PlayerInfo* seat : View().Seats())
        EXPECT_GE(seat->GetPlayerCardTypeInfo().iCardType, kHighCard);
    EXPECT_TRUE(house.HearBytes(kTableReadyReq, 20));
    EXPECT_EQ(Board(), "----- --");
}

TEST_F(Holdem, BrokenMessagesLeaveNoHold) {
    SitDownAndStake();
    house.OpenTurns(kRoundPreFlop);
    const TableAgainLogin again{.iOffset = sizeof(TableAgainLogin), .cTableState = kTableInHand};
    const auto seat = static_cast<int8_t>(house.ownSeat);
    const std::string round = Packed(again, house.RoundState());
    ASSERT_TRUE(house.SendBroken({
        Packed(BTHem_BetServerMsg{.cSeat = seat, .cRoundType = kRoundFlop}),
        Packed(BTHem_BetNoticeMsg{.cSeat = seat, .cRoundType = kRoundFlop, .cKind = kBetRaise2}),
        Packed(BTHem_DealCardsMsg{.cDealType = kDealHoleCards, .iGetsCards = {1, 1, 1, 1, 1}}),
        Packed(TableCardsDeal(kDealFlop, Cards("2s 3s 4s 5s 6s"))),
        Packed(TableCardsDeal(kDealTurnAndRiver, Cards("2s 3s 4s 5s 6s"))),
        round,
        Packed(BTHem_GiveUpMsg{.cAction = kAfterHandLeave}).substr(0, 13),
    }));

    // A result only has work to do while there are stakes.
    const std::string result = Packed(house.Result());
    ASSERT_TRUE(house.SendBroken({result}));
    for (const char wild : {'\x7f', '\x80', '\xff', '\x40'}) {
        house.MakeAllReady();
        house.TellBytes(round);
        house.room.Send(kGameResult, std::string(result.size() - sizeof(GameMsgHead), wild));
        ASSERT_TRUE(house.Settle());
    }
}

}  // namespace
