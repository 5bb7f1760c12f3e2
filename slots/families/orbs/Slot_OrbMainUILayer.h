// The main screen of themes with orbs.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierMainUILayer.h"
#include "slots/families/orbs/OrbRecords.h"
#include "slots/families/orbs/Slot_OrbEffectMain.h"
#include "slots/families/orbs/Slot_OrbFrame.h"

namespace SLOTCOMMON_NS {

// Times are seconds.
struct OrbStyle {
    CascadeStyle cascade = {};  // what all of them have alike is added
    std::string winSound = {};
    std::string removeSound = {};  // with the number of the fall, from `firstRemoveSound` up to 5
    int firstRemoveSound = 0;
    float removal = 1;
    float freeExtraCount = 1;  // in which a free spin counts what the orbs add
};

// Each symbol that wins shows its amount and gets a row in the frame's list. When the chain is over the orbs
// multiply all but the scatters' win; in free games the multiplier that those have gathered flies ahead. A
// paid spin is paid at its end, also if it has won free games. The frame is a Slot_OrbFrame, and the effects
// are a Slot_OrbEffectMain.
class Slot_OrbMainUILayer : public Slot_MultiplierMainUILayer {
public:
    Slot_OrbMainUILayer(OrbRecords records, OrbStyle style);

    void resetRoll() override;
    void CallBackBonusFlyEnd() override;

protected:
    // --- what a theme must say
    // The frame's m_iFreeTotalMultiple flies to the win, as the first value.
    virtual void FlyFreeMultiple(int multiple) = 0;
    // The scatters have won free games, or added some. Answers the seconds until the pop-up.
    virtual float ShowScatterPay(bool isAdded) = 0;

    // --- hooks
    // What the bar gets for the orbs of a free spin.
    virtual int64_t FreeSpinGain() {
        return Result().SymbolWinTimes(Result().iFreeMultiple) - Result().SymbolWin();
    }

    // --- for their steps
    const OrbGameInfo& Result() const { return m_records.result; }
    Slot_OrbFrame& Frame() const { return FrameAs<Slot_OrbFrame>(); }
    template <class EffectMain = Slot_OrbEffectMain>
    EffectMain& EffectsAs() const {
        return static_cast<EffectMain&>(*m_pEffectMain.get());
    }
    // Of a paid spin, with the bag's part.
    int64_t MultipliedWin() const {
        return AddAmount(Result().SymbolWinTimes(Result().iMultiple), Result().ScatterWin());
    }
    // For their pop-ups: as the room has told them on entering, or else as they have been counted.
    int SpinsToEnter(int counted) const;
    int SpinsToAdd(int counted) const;
    // The label flies like that, and the frame gets the value then.
    void FlyToFrame(Label* label, ActionInterval* flight, int value, Slot_MultiplierFrame::Turn turn);

    int TakeSpin(int unitBet, int betNum) override;
    CascadeStep StepOfResult() const override { return {Result().iEliminate, Result().llStepWin}; }
    std::span<const int32_t> Values() const override { return Result().iBonusValue; }
    float ShowStepWin() override;
    float RemoveWinners() override;
    void BeforePaying() override;
    bool PaysAtOnce() override { return !InFreeGames(); }

    float ShowFreeGameTrigger(bool isAdded) override;
    float ExtendFreeGames() override;
    void ResumeFreeGames() override;
    void ResumeChain() override;
    int64_t HeldBackWin() override;

private:
    struct SymbolWin {
        int count, symbol;
        int64_t amount;
    };
    static int64_t CoinsOf(int64_t prize);
    void ShowAmounts();
    void CollectOrbs();
    void CountScatterWin(float seconds);
    void ShowFreeGameCounters();

    const OrbRecords m_records;
    const OrbStyle m_orbs;
    std::vector<SymbolWin> m_vcLastPrizeLine;  // of the grid that has won last
};

}  // namespace SLOTCOMMON_NS
