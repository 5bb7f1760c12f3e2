// Thor's reels: number 0 lies on top and rolls to the left, the others are the columns.
#pragma once

#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"

namespace SLOTCOMMON_NS {

// The symbols of a column share its height. At rest its window is a little larger, and what lies beyond its
// end is hidden.
class Thor_Roller : public Slot_BaseHeightenedRoller {
public:
    explicit Thor_Roller(Slot_BaseMainUILayer* screen);
    void setIndex(int index) override;
    void onEnter() override;

    // The next result. A column shows no wild before the hammer has struck it: these `survivors` of the last
    // grid, the lowest first, and any other symbols stand there in its place.
    void SetColumn(std::span<const TallSymbol> symbols, const std::optional<std::vector<int>>& survivors);
    void SetTopReel(std::span<const TallSymbol> symbols);
    // One wild fills the column.
    void ChangeAllIconToWild();

    void stopRoll(bool now = false) override;
    void setItemVisble(int id, bool show) override;
    void doDownIconAni(bool onlyTheRest = false) override;

    enum Window { kAtRest = 0, kMoving = 1, kWhileWinning = 2 };
    void InitRectRoot(Window window);

protected:
    Slot_BaseIcon* NewIcon() override;
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    float LengthOf(const Slot_BaseIcon& icon) const override;

    void DoStartSonRoller() override;
    void OnSetOff() override { InitRectRoot(kMoving); }
    void OnRebound() override;
    void OnPlaced() override {}
    void SortRoller() override;
    void updateRoller() override;
    void OnSymbolLanded(int place, bool first) override;

private:
    bool IsOnTop() const { return m_style.horizontal; }
    // By chance: how many symbols it might have.
    int GetRollerHigh() const;
    float CellLength() const;
    bool IsBeyondTheEnd(const Slot_BaseIcon& icon) const;
    void HideSpares();

    Window m_window = kAtRest;
    int m_iZOrder = 0;  // each symbol that comes lies behind the one before it
};

}  // namespace SLOTCOMMON_NS
