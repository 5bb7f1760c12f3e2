// What Panda knows: one machine with pay lines, four of them in free games and in the bonus game, a wheel
// that sets the free games, and four jackpots.
#pragma once

#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/themes/panda/PandaProtocol.h"

namespace SLOTCOMMON_NS {

// What the rules have found on each machine. The bonus game has no lines.
class Panda_GameRule {
public:
    template <class T>
    using ByMachine = std::array<T, Panda::kMachines>;

    const Slot_BasePrizeResult& getFreePrizeResult(int machine) const { return m_results[machine]; }
    const ByMachine<std::vector<std::vector<int>>>& getFreePrizeLines() const { return m_lineCells; }
    const ByMachine<std::vector<int>>& getFreeLineIndexs() const { return m_lineIndexes; }
    // A machine's last one is all of its lines together.
    const ByMachine<std::vector<Slot_BasePrizeLine>>& getFreeNewPrizeLine() const { return m_lines; }

protected:
    void KeepFindings(int machine, const Slot_BaseGameRule& rule);
    void ForgetFindings();

private:
    ByMachine<Slot_BasePrizeResult> m_results = {};
    ByMachine<std::vector<std::vector<int>>> m_lineCells;
    ByMachine<std::vector<int>> m_lineIndexes;
    ByMachine<std::vector<Slot_BasePrizeLine>> m_lines;
};

// The screen hears of the wheel's result as CallBackSelectFreeGameNotice. Levels and sectors that it reads
// here are ones that exist.
class Panda_GameLogic : public Slot_ThemeLogic<Panda_GameLogic, PandaBaseInfo, PandaGameInfoNotice>,
                        public Panda_GameRule {
public:
    Panda_GameLogic();

    static SlotResult ResultOf(const PandaGameInfoNotice& info);
    bool CheckSymbolID(int symbol) override { return symbol >= 0 && symbol <= Panda::kLastSymbol; }
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void HandleJPInfoNotice(Bytes message) override;
    // Or takes the next wheel of the recording.
    void SendZhuanPanReq();
    // The recording begins again.
    void RewindReplay();

    // --- the machines. In the bonus game the coins of earlier spins are out of play, and keep their worth.
    alignas(8) static inline std::array<PandaGrid, Panda::kMachines> m_resultInfo = {};
    static int getFreeItemId(int machine, int cell) { return m_resultInfo[machine].iIcons[cell]; }
    static bool IsBehindDoor(int machine, int cell) {
        return m_resultInfo[machine].iSpecial[cell] == Panda::kBehindDoor;
    }
    // 0 for an index that there isn't.
    static int CoinMultiple(int machine, int cell);
    int64_t CoinValue(int machine, int cell);
    // Of its lines, in coins.
    int64_t WinOnMachine(int machine) const;
    // The cells of a column, or of all, that have this symbol.
    static constexpr int kAllColumns = -1;
    static std::vector<int> CellsWith(int symbol, int machine, int column = kAllColumns);
    static void TakeCoinsOutOfPlay();
    // Answers how many are left then.
    static int UseRespin() { return --s_baseInfo.iRespinLeft; }
    static void EndRespins() { s_baseInfo.iRespinLeft = 0; }
    // Those with which the player has left.
    static void RestoreCoins();

    // --- the jackpots
    int64_t getBonusMoney() override { return getBonusMoneyByBetIndex(m_baseLocalInfo.m_iBetIndex); }
    int64_t getBonusMoneyByBetIndex(int index) override;
    // Without the pool; 0 if there is no such jackpot.
    static int64_t JackpotOf(int jackpot, int betIndex);
    // Tells the slot lobby what the highest bet would win.
    static void PublishGrand(int64_t pool);

    FreeGameTurnNotice m_wheelInfo = {};

protected:
    bool IsStepOfRound(int type) const override {
        return type == Panda::kWheelReq || type == Panda::kWheelInfo || Slot_ThemeLogic::IsStepOfRound(type);
    }
    void TakeBaseInfo() override;
    bool AcceptsResult(const PandaGameInfoNotice& info) override;
    int CheckReplayResult(const PandaGameInfoNotice& info) override;
    void TakeGameInfo() override;
    void EvaluateResult() override;

private:
    // Of the result with which these bytes begin; none if it isn't all there.
    static std::optional<size_t> LengthOfResult(Bytes bytes);
    void CutReplay();
    void HandleZPInfoNotice(Bytes message);
    void ParseFreeGameInfo(int mode);
    static void ClearGrids();

    std::vector<Bytes> m_vcReplayWheels;
    size_t m_iReplayWheelIndex = 0;
};

}  // namespace SLOTCOMMON_NS
