// What the two "all aboard" games, Train and Rara3, know alike: five reels with pay lines, whose bonus
// symbols open a board of coins.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"

namespace SLOTCOMMON_NS {

namespace AllAboard {
constexpr int kColumns = 5, kRows = 3, kCells = kColumns * kRows;
constexpr int kScatter = 0, kBonus = 2, kLastSymbol = 11;
constexpr int kRespin = 2;   // the kind of request
constexpr int kRespins = 3;  // with which the board begins, and begins again with each new coin
// What the screen shows. A theme may have one more, which belongs to the board too.
enum Mode { kBaseGame = 0, kFreeGame = 1, kBoard = 2 };
}  // namespace AllAboard

struct AllAboardState {
    static inline int m_iGameMode = AllAboard::kBaseGame;  // the main screen's to write

    static bool OnBoard() { return m_iGameMode >= AllAboard::kBoard; }
};

template <class Theme, class BaseInfo, class GameInfo>
class AllAboardLogic : public Slot_ThemeLogic<Theme, BaseInfo, GameInfo>, public AllAboardState {
public:
    explicit AllAboardLogic(const std::string& ruleFile)
        : Slot_ThemeLogic<Theme, BaseInfo, GameInfo>(ruleFile) {
        m_iGameMode = AllAboard::kBaseGame;
    }

    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= AllAboard::kLastSymbol; }
    int getRowCount() const override { return AllAboard::kRows; }
    int getPos(int column, int row) const override { return column * AllAboard::kRows + row; }

    // Only in the base game, where they fly. Scatters take those for which plain symbols are lacking.
    void ParseResultFlag(int gameType) override {
        this->m_iResultFlag = {};
        if (gameType != 0 || OnBoard()) return;
        Slot_BaseGameLogic::ParseResultFlag(gameType);
        const SlotCells plain = this->m_iResultFlag;
        std::vector<int> scatters;
        for (int cell = 0; cell < AllAboard::kCells; ++cell)
            if (this->getItemId(cell) == AllAboard::kScatter && !this->judgeGridDisabled(cell))
                scatters.push_back(cell);
        this->PutActCoins(std::move(scatters));
        for (int cell = 0; cell < AllAboard::kCells; ++cell) this->m_iResultFlag[cell] |= plain[cell];
    }

    // So many prices of a spin.
    int64_t TimesBet(int64_t multiple) { return SlotProduct(this->getTotalPlayMoney(), multiple); }

protected:
    // The first free games aren't added ones.
    void TakeGameInfo() override { Local().m_bFreeGameAdd = Local().m_iFreeGameAddNum > 0; }
};

}  // namespace SLOTCOMMON_NS
