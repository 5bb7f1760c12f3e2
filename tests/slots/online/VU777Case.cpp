// The spins of the 777 room. They cost 3,000 coins: a unit bet of 3, which the rules' pays are multiplied by.
#include "tests/slots/online/TableRoom.h"

namespace SLOTONLINE_NS {

namespace {

// A prize row lists the pay for one, two and three symbols, so only the third number is ever above
// 0. The MIX rows pay for three symbols that differ.
constexpr const char* kRules = R"([MAIN]
COL_COUNT = 3
ROW_COUNT = 1
ITEM_COUNT = 6
LINE_MODE = 1
BASE_NUMS = 3,3,3,3,3,3
ITEM_PRIZES_1 = 0,0,200000
ITEM_PRIZES_2 = 0,0,100000
ITEM_PRIZES_3 = 0,0,25000
ITEM_PRIZES_4 = 0,0,8000
ITEM_PRIZES_5 = 0,0,5000
ITEM_PRIZES_MIX_0 = 0,0,4000
ITEM_PRIZES_MIX_1 = 0,0,2000
ITEM_PRIZES_MIX_2 = 0,0,1000
)";

VU777Zavoda_BaseInfo Bets() {
    VU777Zavoda_BaseInfo base{.iBigWinMultiple = {20, 40, 80},
                              .autoSpinSetting = {3, 20, 50, -1, 100},
                              .iMaxBetIndex = 9,
                              .iUnitBet = 3,
                              .iBetNum = 1000,
                              .iBetMultiple = 1,
                              .iNearWinPay = 1,
                              .iFeatureNearWin = 10,
                              .iPayOfS = 6,
                              .iPayOfSS = 15,
                              .iMediumWin = 5};
    // The highest index is included, which makes ten bets with units 1 to 10. The case's unit bet
    // of 3 is the one at index 2, with a total of 3 * 1000 = 3,000.
    for (int bet = 0; bet <= base.iMaxBetIndex; ++bet) {
        base.iUnitBets[bet] = bet + 1;
        base.iBetNums[bet] = 1000;
    }
    return base;
}

// What is paid is llAddMoney, the sum after the fourth reel, and not llWinMoney, the win of the
// first three.
ThemeStep Landing(const VU777Zavoda_GameInfo& result) { return Paid(result, result.llAddMoney); }

// The text is 24,000 once the first respin has added another 12,000 to the first win of 12,000.
// Asking for stopped reels as well keeps the picture from being taken while they still turn.
Sight InRespin() {
    return [](const Stage& stage, Slot_BaseMainUILayer& screen) {
        return stage.Find("win") && stage.TextOf("win") == "24,000" &&
               screen.GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped;
    };
}

// The amounts must agree with kRules and Bets, so a change there has to be carried over here.
// Three 3s give 25,000 * 3 = 75,000. "Nudge up" wins 1,000 * 3 = 3,000, and kFeatureS adds iPayOfS
// times the bet, 6 * 3,000 = 18,000, which makes 21,000. Each respin repeats the win, so three of
// them turn 12,000 into 48,000. In the last round the feature is left unset, and the two respins
// add nothing to the 3,000.
std::vector<ThemeRound> Rounds() {
    using Screen = Slot_BaseMainUILayer;
    return {
        {"loss", {Landing({.iIcons = {3, 0, 5}, .iFeature = kTimes5})}},
        {"win",
         {Landing({.iIcons = {4, 5, 4}, .iFeature = kTimes2, .llWinMoney = 6'000, .llAddMoney = 12'000})
              .Show("win", "Any three bars win, and the fourth reel doubles that.", ReelsStopped(), 1.3f)}},
        {"near win", {Landing({.iIcons = {2, 2, 0}})}},
        {"nudge up",
         {Landing({.iIcons = {1, 4, 2},
                   .iFeature = kFeatureS,
                   .iNudge = kNudgeUp,
                   .llWinMoney = 3'000,
                   .llAddMoney = 21'000})}},
        {"nudge down", {Landing({.iIcons = {0, 4, 0}, .iFeature = kTimes10, .iNudge = kNudgeDown})}},
        {"big win",
         {Landing({.iIcons = {3, 3, 3}, .iNudge = kNudgeUp, .llWinMoney = 75'000, .llAddMoney = 75'000})
              .After(
                  Packed(BigWinMsg{.cSeat = kMyServerSeat, .llMoney = 1, .iTier = 1, .iGift = kGiftLucky}))}},
        {"777",
         {Landing({.iIcons = {1, 1, 1}, .llWinMoney = 600'000, .llAddMoney = 600'000})
              .Show("777-win", "Three triple sevens: the win is counted up.", Opened(&Screen::m_pBigWin),
                    8.5f)}},
        {"respins",
         {Landing({.iIcons = {1, 2, 3},
                   .iFeature = 8,
                   .iRespinsLeft = 3,
                   .llWinMoney = 12'000,
                   .llAddMoney = 48'000})
              .Show("respin", "In a respin the fourth reel holds, and the others land on the same win again.",
                    InRespin(), 0.3f)
              .Show("respin-result", "Three respins are over.", Opened(&Screen::m_pFreeGameWin), 8.5f)}},
        {"respins that differ from their symbol",
         {Landing({.iIcons = {1, 4, 2},
                   .iFeature = 8,
                   .iRespinsLeft = 1,
                   .llWinMoney = 3'000,
                   .llAddMoney = 6'000})}},
        {"respins without their symbol",
         {Landing({.iIcons = {1, 4, 2}, .iRespinsLeft = 2, .llWinMoney = 3'000, .llAddMoney = 3'000})}},
    };
}

}  // namespace

const ThemeEntry kVU777Case([] {
    return ThemeCase{.id = kSlotVU777Zavoda,
                     .name = "Room777",
                     .files = {{"slot_crazy7_cf.conf", kRules}, {"crazy7.txt", NumberedTexts({}, 10)}},
                     .art = RoomArt(),
                     .base = Greeting(Bets()),
                     .rounds = Rounds(),
                     .hasReplay = false,
                     .setUp = [](ThemePlayer& player) {
                         // The default result of 0 grants the seat; without these handlers the
                         // request for it would get no answer from here.
                         ServeTable(player.house);
                         WritePayCaptions(player.stage.shipped);
                     }};
});

}  // namespace SLOTONLINE_NS
