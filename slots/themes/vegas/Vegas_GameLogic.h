// What Vegas knows: five reels with pay lines, respins for money cells, a pick bonus, and free games with one
// giant symbol.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/themes/vegas/VegasProtocol.h"

namespace SLOTCOMMON_NS {

// s_gameInfo is always the last spin: of the answer to a settlement only the counters are taken.
class Vegas_GameLogic : public Slot_ThemeLogic<Vegas_GameLogic, Vegas_BaseInfo, Vegas_GameInfo> {
public:
    Vegas_GameLogic();

    bool CheckSymbolID(int) override { return false; }  // there are no recordings
    int64_t getBonusMoney() override { return getBonusMoneyByBetIndex(m_baseLocalInfo.m_iBetIndex); }
    int64_t getBonusMoneyByBetIndex(int index) override { return JackpotOf(s_baseInfo.cBonusMul - 1, index); }
    int sendToServerGetJpNotice(int betIndex, const Vegas::JackpotAmounts& offsets);

    // 0 if there is no such jackpot.
    static int64_t JackpotOf(int jackpot, int betIndex);
    // Coins for a value above 0; any other stays what it is.
    static int64_t CellMoney(int value, int64_t stake);
    // The pick bonus has been paid: the meter begins anew.
    static void EndBonusGame() { s_baseInfo.cBonusMul = s_baseInfo.iProgress = 0; }
    static bool AwardsFreeGames(const Vegas_GameInfo& info) {
        return info.iFreeTotal == Vegas::kFreeGames && info.iFreeLeft == Vegas::kFreeGames;
    }
    // Through the middle of its cells, from the left edge of the reels to the right one.
    std::vector<Vec2> CallBackPrizeLine(int line) const;

    // Of the last spin: by cell, and whether a reel has any.
    static inline Vegas::Values RespinResult = {};
    static inline std::array<bool, Vegas::kColumns> RespinResultCol = {};
    int m_iRespinCellCount = 0, m_iMulCellCount = 0;

    // The grids that have opened the features, and come back after them.
    Vegas::Grid m_iFreeGameFirstResult = {}, m_iRespinFirstResult = {};
    Vegas::Values m_llFreeGameFirstValue = {}, m_llRespinFirstValue = {};

protected:
    void TakeBaseInfo() override;
    void HandleResult(const Vegas_GameInfo& info) override;
    void TakeGameInfo() override;
    void EvaluateResult() override;

private:
    void TakeSettlement(const Vegas_GameInfo& info);
    void KeepOpeningGrids(const Vegas_GameInfo& info);
    void SetBaseFreeResult(std::span<const int> codes);
    void RestoreRespins();
    void setRespinFirstResult(std::span<const int> grid, std::span<const int> values);
    void setFreeGameFirstResult(std::span<const int> grid, std::span<const int> values);
    void setBetResultAll(std::span<const int> values) { RespinResult = MoneyOf(values); }
    void setRespinResultColFlag(std::span<const int> values);
    Vegas::Values MoneyOf(std::span<const int> values);
    static void PublishGrand();
};

}  // namespace SLOTCOMMON_NS
