// A reel of Storm.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierRoller.h"
#include "slots/themes/storm/Storm_Icon.h"

namespace SLOTCOMMON_NS {

// Its symbols dip below their cells when they land. Its stop offset is one of
// Storm_GameLogic::StopOffsets.
class Storm_Roller : public Slot_MultiplierRoller {
public:
    explicit Storm_Roller(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    // A ball is 20000, and 1000 times its kind, and its value.
    void SetBeginRes(int count, std::span<const int> symbols) override;
    // The kinds of the balls.
    void setResultLevel(int column, std::span<const int> grid) { m_iResultLevel = ColumnOf(column, grid); }

    // Both let all symbols land, also those that had landed before, since the screen has cleared the board.
    void ContinueGame() override;
    void stopRoll(bool = false) override { ContinueGame(); }
    void doDownIconAni(bool onlyTheRest = false) override;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Storm_Icon>(this); }
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    int getItemRandId() override;
    int DropDelay() const override;
    void OnSymbolLanded(int place, bool first) override;

private:
    void ShowValuesInWindow();

    std::vector<int> m_iResultLevel;
};

}  // namespace SLOTCOMMON_NS
