// What the cases of the line games with a pot have in common.
#pragma once

#include <algorithm>
#include <array>
#include <string>
#include <vector>

#include "framework/FormatText.h"
#include "slots/effects/Slot_BaseBonusIcon.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

// Five reels of three symbols that pay in ways; only 6 and 11 win. A prize counts 30 times.
inline constexpr const char* kWaysRules = R"([MAIN]
COL_COUNT = 5
ROW_COUNT = 3
ITEM_COUNT = 17
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_6 = 0,0,10,20,50
ITEM_PRIZES_11 = 0,0,5,10,20
LINE_MODE = 1
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1
)";

// As the player sees it: row by row.
using SeenGrid = std::array<int, 15>;
inline void PutByColumns(const SeenGrid& seen, int32_t* cells) {
    for (int cell = 0; cell < 15; ++cell) cells[cell] = seen[cell % 3 * 5 + cell / 3];
}

inline std::vector<std::string> BonusCards(int count = 12) {
    std::vector<std::string> names;
    for (int card = 0; card < count; ++card) names.push_back(FormatText("BonusCard%d", card));
    return names;
}

// The player's spin costs 150 coins: it unlocks two jackpots and one better symbol. The highest one costs
// 500.
template <class BaseInfo>
BaseInfo PotGameBase(const BaseInfoBase& bets) {
    BaseInfo base{};
    base.stBase = bets;
    for (int level = 0; level < 4; ++level) {
        base.iItemUnlockBet[level] = 150 + 100 * level;
        base.iJackpotUnlockBet[level] = 50 + 100 * level;
        for (int bet = 0; bet < kSlotBetNum; ++bet)
            base.llJackpotBase[level][bet] = (bet + 1) * 1000 * (level + 1);
    }
    return base;
}

inline std::string PotGameTexts() {
    return NumberedTexts({{3, "All lines pay %s"},
                          {4, "%s x %d = %s"},
                          {5, "%s"},
                          {6, "Bet %s to unlock the %s"},
                          {7, "Higher bets bring better symbols"},
                          {8, "Total bet %s"},
                          {9, "pays"}},
                         9);
}

inline std::function<void(ThemePlayer&)> NeedText(std::string name, std::string text) {
    return [=](ThemePlayer& player) {
        player.Await([&] { return player.stage.TextOf(name) == text; }, name + " shows " + text);
    };
}

// The counter of free spins has given its place back.
inline void NeedMaxBetButton(ThemePlayer& player) {
    player.Need(player.stage.Find("max_bet") && !player.stage.Find("free_spins"),
                "the bar is that of paid spins");
}

// All cards that have to be turned are.
inline Sight LastCardTurned() {
    return [](const Stage& stage, Slot_BaseMainUILayer&) {
        return std::ranges::any_of(BonusCards(), [&](const std::string& name) {
            auto* card = dynamic_cast<Slot_BaseBonusIcon*>(stage.Find(name));
            return card && card->getLast();
        });
    };
}

}  // namespace SLOTCOMMON_NS
