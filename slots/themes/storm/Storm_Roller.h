// A reel of Storm.
#pragma once

#include "slots/effects/multipliers/Slot_MultiplierRoller.h"
#include "slots/themes/storm/Storm_Icon.h"

namespace SLOTCOMMON_NS {

// Its symbols dip below their cells when they land. Only in a cascade what stands in for them moves along.
class Storm_Roller : public Slot_MultiplierRoller {
public:
    explicit Storm_Roller(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    // A ball is 20000, and 1000 times its kind, and its value.
    void SetBeginRes(int count, std::span<const int> symbols) override;
    // The kinds of the balls.
    void setResultLevel(int column, std::span<const int> grid) { m_iResultLevel = ColumnOf(column, grid); }
    // One of Storm_GameLogic::StopOffsets.
    void setStopOffset(int offset) { m_iStopOffset = offset; }
    // Its next fall begins after so many seconds; below 0 in the turn of its column.
    void setFallTurn(int seconds) { m_iFallTurn = seconds; }

    void ContinueGame() override;
    void doDownIconAni(bool onlyTheRest = false) override;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Storm_Icon>(this); }
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    int DropDelay() const override;
    int FallDelay() const override;
    void OnResultMoved(int place, float dy) override;
    void OnSymbolLanded(int place, bool first) override;
    void OnSymbolAtRest(int place) override;

private:
    void ShowValuesInWindow();

    std::vector<int> m_iResultLevel;
    int m_iStopOffset = -1, m_iFallTurn = -1;
};

}  // namespace SLOTCOMMON_NS
