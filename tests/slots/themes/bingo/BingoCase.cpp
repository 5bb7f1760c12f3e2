#include "tests/slots/themes/bingo/BingoCase.h"

#include "slots/themes/bingo/Bingo_GameLogic.h"
#include "slots/themes/bingo/Bingo_JackPotUILayer.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

BingoNote NoteWith(const std::map<int, int>& values) {
    BingoNote note{};
    for (const auto& [cell, value] : values) note[cell] = value;
    return note;
}

namespace {

using Values = std::map<int, int>;
using Check = std::function<void(ThemePlayer&)>;

// The top row is the one pay line. The player's spin costs 150 coins, so a cell of 200 pays 300.
constexpr const char* kBingoRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 5
ITEM_COUNT = 14
USE_WILDS = 0,0,0,1,1,1,1,1,1,1,1,1,1,0
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,10,50,1234
ITEM_PRIZES_4 = 0,0,9,40,200
LINE_MODE = 2
RULE_COUNT = 1
LINE_RULES_0 = 0,5,10,15,20
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";

// The middle row lacks its last cell, and the left column too.
const Values kFirstCard = {{0, 100}, {1, 200}, {2, 200}, {3, 100}, {7, 502}, {17, 100}};
constexpr int kMiddleRow = 7, kLeftColumn = 0, kWheelSegment = 3;

BingoLines LinesOf(std::initializer_list<int> lines) {
    BingoLines all;
    all.fill(-1);
    std::ranges::copy(lines, all.begin());
    return all;
}

Bingo_BaseInfo BingoBase(const BaseInfoBase& bets = UsualBets()) {
    return {.stBase = bets,
            .iFreeGames = {0, 0, 1, 3, 4},
            .iAddedGames = {0, 0, 1, 2, 3},
            .iBearMinBet = 2,
            .iBearStep = 5,
            .note = NoteWith(kFirstCard),
            .iLines = LinesOf({}),
            .iWheelValue = {5, 400, 1, 1000, 2, 600, 3, 2000, 4, 800},
            .iJpExtra = {0, 5000, 5000, 5000, 5000},
            .iJpGrowth = {1, 1, 2, 3, 5},
            .iJpMultiple = {10, 20, 50, 200, 1000},
            .iBonusUnitBet = 20};
}

Bingo_BaseInfo WithBalls(Bingo_BaseInfo base, int line, int balls, int64_t won, const Values& more) {
    base.iLines = LinesOf({line});
    base.iBallsLeft = balls;
    base.llBingoWin = won;
    for (const auto& [cell, value] : more) base.note[cell] = value;
    return base;
}

// A result, put together.
struct Spin {
    Bingo_GameInfo info{.iWildMultiple = 1, .iBearStep = 5, .iLines = LinesOf({}), .iBonusUnitBet = 20};

    Spin() {
        for (int cell = 0; cell < Bingo::kCells; ++cell) info.iIcons[cell] = 4 + cell * 2 % 9;
        info.iIcons[Bingo::kCentre] = kWildSymbol;
    }
    Spin& With(int symbol, std::initializer_list<int> cells) {
        for (const int cell : cells) info.iIcons[cell] = symbol;
        return *this;
    }
    Spin& Wins(int64_t coins) {
        info.llWinMoney = coins;
        return With(3, {0, 5, 10});
    }
    Spin& Diamond(int cell, int value) {
        info.iDiamonds[cell] = value;
        return With(Bingo::kDiamond, {cell});
    }
    Spin& Event(int event, const Values& values) {
        info.cCardEvent = static_cast<uint8_t>(event);
        info.iEventValues = NoteWith(values);
        return *this;
    }
    Spin& Completes(int line) {
        info.iLines = LinesOf({line});
        info.iBallsLeft = Bingo::kSide;
        return *this;
    }
    Spin& Awards(int spins) {
        info.iFreeLeft = info.iFreeTotal = spins;
        return With(Bingo::kScatter, {1, 8, 19});
    }
    Spin& InFree(int left, int total, int64_t won) {
        info.iGameType = 1;
        info.iFreeLeft = left;
        info.iFreeTotal = total;
        info.llFreeWin = won;
        return *this;
    }
    Spin& Bonus(int mode, int bearStep) {
        info.iBonusMode = mode;
        info.iBearStep = bearStep;
        return *this;
    }
};

// The five balls of a line, each with its coins.
std::vector<ThemeStep> Balls(int line, const std::array<int64_t, 5>& wins, const Values& newCard,
                             int type = 0) {
    std::vector<ThemeStep> steps;
    Bingo_BallNotice ball{.iGameType = type, .iJpIndex = kWheelSegment, .newNote = NoteWith(newCard)};
    for (int i = 0; i < Bingo::kSide; ++i) {
        ball.iCell = g_iBingoLinePos[line][i];
        ball.llBingoWin += wins[i];
        ball.iBallsLeft = Bingo::kSide - 1 - i;
        steps.push_back(Asked(Bingo::kBallReq, 2, RoomMessage(Bingo::kBall, ball), wins[i]));
    }
    return steps;
}

std::vector<ThemeStep> Joined(std::initializer_list<std::vector<ThemeStep>> parts) {
    std::vector<ThemeStep> steps;
    for (const auto& part : parts) steps.insert(steps.end(), part.begin(), part.end());
    return steps;
}

// The card on the screen has marks on just these cells.
void NeedMarks(ThemePlayer& player, const Values& values) {
    for (int cell = 0; cell < Bingo::kCells; ++cell) {
        const Node* mark = player.stage.Find("cells")->getChildByTag(100 + cell);
        player.Need(cell == Bingo::kCentre || (mark && mark->isVisible()) == values.contains(cell),
                    "the card shows cell " + std::to_string(cell) + " as it is");
    }
}

Check CardIs(Values values, Values more = {}) {
    more.merge(values);
    return [more](ThemePlayer& player) {
        player.Need(Bingo_GameLogic::Card() == NoteWith(more), "the card has its values");
        NeedMarks(player, more);
    };
}

std::vector<ThemeRound> CardRounds() {
    using namespace Bingo;
    return {{"loss", {Paid(Spin().info)}, CardIs(kFirstCard)},
            {"a diamond, and a win",
             {Paid(Spin().Wins(900).Diamond(9, 300).Diamond(1, 3).Diamond(14, 0).info, 900)
                  .Show("win", "Three heroes win, and two diamonds have flown to the card.", ReelsStopped(),
                        1.1f)},
             [](ThemePlayer& player) {
                 player.Need(player.stage.Find("900"), "the win has been counted to its end");
                 CardIs(kFirstCard, {{9, 300}, {1, 203}})(player);
             }},
            {"a random add",
             {Paid(Spin().Event(kRandomAdd, {{9, 100}, {20, 200}}).info)},
             CardIs(kFirstCard, {{9, 400}, {1, 203}, {20, 200}})},
            {"a random add without values", {Paid(Spin().Event(kRandomAdd, {}).info)}}};
}

// The room has heard of the row's cells in turn, with jackpots that have stood still meanwhile. A player who
// is back calls only the rest.
void CheckBallRequests(ThemePlayer& player) {
    if (player.isBack) return CardIs(kFirstCard)(player);
    std::vector<int> cells;
    std::vector<int64_t> minors, grands;
    for (const std::string& message : player.house.room.Messages(Bingo::kBallReq)) {
        alignas(8) const Bingo_BallReq request = *ReadRecord<Bingo_BallReq>(AsBytes(message));
        player.Need(request.llJackpots[0] == 1500, "the Mini stays at its cap");
        cells.push_back(request.iCell);
        minors.push_back(request.llJackpots[1]);
        grands.push_back(request.llJackpots[4]);
    }
    player.Need(cells == std::vector{2, 7, 12, 17, 22}, "the balls call the cells of the row");
    player.Need(minors[1] > 3000 && minors[2] == 3000, "the Minor begins anew once it's won");
    player.Need(grands.front() > 150'000 && grands.front() == grands.back(),
                "the Grand has grown, and stands");
    player.Need(player.Screen<Bingo_MainUILayer>().m_pJackPotUILayer->GetJpNum()[4] > grands.back(),
                "it grows again");
    CardIs(kFirstCard)(player);
}

std::vector<ThemeRound> BingoRounds() {
    std::vector<ThemeStep> row = Balls(kMiddleRow, {300, 3750, 1500, 150, 450}, kFirstCard);
    row[1] = row[1]
                 .Tap({"WheelButton"})
                 .ComeBack(WithBalls(BingoBase(), kMiddleRow, 3, 4050, {{22, 300}}))
                 .Show("ball", "The second ball pays five bets and the Minor.", Seen("BallTrail"), 0.2f);
    row[2] = row[2]
                 .ComeBack(WithBalls(BingoBase(), kMiddleRow, 2, 5550, {{22, 300}, {12, 1000}}))
                 .Show("wheel", "The centre of the card is won on the wheel.", Seen("WheelResult"), 0.5f);
    const ThemeStep completes =
        Paid(Spin().Diamond(22, 300).Completes(kMiddleRow).info)
            .Show("line", "The diamond has completed the middle row.", Seen("BingoLight"), 0.5f);
    return {{"a line through the centre", Joined({{completes}, row}), CheckBallRequests},
            {"a ball that pays 0, and an empty new card",
             Joined({{Paid(Spin().Event(Bingo::kRandomAdd, {{4, 100}}).Completes(kLeftColumn).info)},
                     Balls(kLeftColumn, {150, 300, 0, 150, 150}, {})}),
             CardIs({})}};
}

// A diamond in the lower left corner, and one beside the centre.
ThemeRound BonusRound(const std::string& name, int mode, int bearStep, const Values& card) {
    Bingo_BaseInfo back = BingoBase(InFreeGames(1, 1, 0));
    back.iBonusMode = mode;
    back.note = {};
    back.bonusNote = NoteWith({{24, 100}});
    ThemeStep spread = Free(
        Spin().Bonus(mode, bearStep).InFree(0, 1, 300).Wins(300).Diamond(4, 100).Diamond(17, 200).info, 300);
    if (mode == Bingo::kAllAround)
        spread =
            spread.Show("bonus", "In the bonus free game diamonds spread.", Seen("BingoEffectNode"), 0.3f);
    return {name,
            {Paid(Spin().Awards(1).Bonus(mode, bearStep).Event(Bingo::kNewBonusCard, {{24, 100}}).info)
                 .ComeBack(back),
             spread},
            [=](ThemePlayer& player) {
                const std::string request = player.house.room.Messages(kSlotStartReq).back();
                player.Need(ReadRecord<Slot_GameStartReq>(AsBytes(request))->iUnitBet == 99999,
                            "it has its own bet");
                player.Need(Bingo_GameLogic::m_gameBingoNote[99999] == NoteWith(card),
                            "the diamonds have spread");
                player.Need(Bingo::Info().iBearStep == (mode == 2 ? 0 : bearStep),
                            "the last bonus ends the track");
                player.Need(player.stage.TextOf("total_bet") == "150", "the bet is seen again");
                CardIs({})(player);
            }};
}

std::vector<ThemeRound> FreeRounds() {
    using Screen = Slot_BaseMainUILayer;
    // The balls come with another type of result.
    std::vector<ThemeStep> balls = Balls(kLeftColumn, {150, 300, 300, 150, 150}, {}, 2);
    balls[1] =
        balls[1].ComeBack(WithBalls(BingoBase(InFreeGames(0, 2, 750)), kLeftColumn, 3, 450, {{4, 100}}));
    Bingo_BaseInfo afterBingo = BingoBase(InFreeGames(1, 2, 300));
    afterBingo.llBingoWin = 4000;
    return {{"free games that grow and end with a bingo game",
             Joined({{Paid(Spin().Awards(1).info)
                          .Show("free_games", "Three scatters win free games.",
                                Opened(&Screen::m_pFreeGameEnter)),
                      Free(Spin().Awards(0).Wins(300).InFree(1, 2, 300).info, 300).ComeBack(afterBingo),
                      Free(Spin().Diamond(4, 100).Completes(kLeftColumn).InFree(0, 2, 300).info)},
                     balls})},
            BonusRound("bonus mode 1", Bingo::kToSides, 6,
                       {{4, 100}, {3, 100}, {9, 100}, {17, 200}, {16, 200}, {18, 200}, {22, 200}, {24, 100}}),
            BonusRound("bonus mode 2", Bingo::kAllAround, 18,
                       {{4, 100},
                        {3, 100},
                        {9, 100},
                        {8, 100},
                        {17, 200},
                        {16, 200},
                        {18, 200},
                        {22, 200},
                        {11, 200},
                        {13, 200},
                        {21, 200},
                        {23, 200},
                        {24, 100}})};
}

// Back at the first bet, its card is known.
ThemeRound BetRound() {
    const Values other = {{6, 100}, {18, 2}};
    const Bingo_ChangeBetNotice notice{.iUnitBet = 40, .note = NoteWith(other)};
    return {.name = "another bet, another card",
            .steps = {Asked(Bingo::kChangeBetReq, 40, RoomMessage(Bingo::kChangeBet, notice))},
            .check =
                [other](ThemePlayer& player) {
                    CardIs(other)(player);
                    player.Press("minus");
                    player.PlayOn(1.5f);
                    CardIs({})(player);
                    player.Need(player.house.Requests().size() == 1, "a card is asked for once");
                },
            .begin = [](ThemePlayer& player) { player.Press("plus"); }};
}

}  // namespace

const ThemeEntry kBingoCase([] {
    std::vector<ThemeRound> rounds;
    for (const auto& some : {CardRounds(), BingoRounds(), FreeRounds(), {BetRound()}})
        rounds.insert(rounds.end(), some.begin(), some.end());
    const std::map<int, std::string> texts = {{11, "Complete a line"},
                                              {12, "for a bingo game"},
                                              {13, "Diamonds"},
                                              {14, "fill your card"},
                                              {15, "with prizes"}};
    return ThemeCase{
        .id = kSlotBingo,
        .name = "Bingo",
        .files = {{"bingo_game_config.conf", kBingoRules}, {"slot_bingo.txt", NumberedTexts(texts, 15)}},
        .art = BingoStandIns(),
        .base = Greeting(BingoBase()),
        .rounds = std::move(rounds),
        .hasReplay = false};
});

}  // namespace SLOTCOMMON_NS
