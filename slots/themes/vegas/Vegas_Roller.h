// Vegas's reels, and the cells of its respins. Their symbols carry values.
#pragma once

#include "slots/framework/reels/Slot_CellRoller.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/themes/vegas/VegasProtocol.h"
#include "slots/themes/vegas/Vegas_Icon.h"

namespace SLOTCOMMON_NS {

class Vegas_Roller : public Slot_BaseRoller {
public:
    explicit Vegas_Roller(Slot_BaseMainUILayer* screen,
                          const Slot_RollerStyle& style = {.width = 501, .itemHeight = Vegas::kCellHeight})
        : Slot_BaseRoller(screen, style) {}

    void SetBetResult(const Vegas::Values& values) { m_llIconValue = values; }
    const Vegas::Values& Values() const { return m_llIconValue; }
    // Shows its column of a grid at once.
    void setMyResult(std::span<const int> grid, const Vegas::Values& values);
    void stopRoll(bool) override;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Vegas_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    virtual bool IsBig() const { return false; }

private:
    Vegas::Values m_llIconValue = {};
};

// In free games it stands in for the three reels in the middle.
class Vegas_BigRoller : public Vegas_Roller {
public:
    explicit Vegas_BigRoller(Slot_BaseMainUILayer* screen);
    // Shows the lowest symbol of that reel.
    void StandInFor(const Vegas_Roller& reel);

protected:
    bool IsBig() const override { return true; }
};

class Vegas_RespinRoller : public Slot_CellRoller {
public:
    explicit Vegas_RespinRoller(Slot_BaseMainUILayer* screen, bool isBig = false);

    // It takes its own entries.
    void setRespinResult(std::span<const int> grid, const Vegas::Values& values);
    void CallBackSetvisiable(bool visible);
    int Column() const { return m_iIndex / Vegas::kRows; }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Vegas_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;

private:
    const bool m_bBigRoller;
    int64_t m_llChushiBetResult = 0;
};

// Fifteen cells and the big one, which covers nine of them in free games. All that are in use spin each time:
// the effects cover those that have a value. Its position is the middle of the reels.
class Vegas_RespinBoard : public Slot_RespinBoard {
public:
    explicit Vegas_RespinBoard(Slot_BaseMainUILayer* screen);

    void UseBigCell(bool big);
    // At once; and as the result of a respin.
    void ShowGrid(std::span<const int> grid, const Vegas::Values& values);
    void GiveResult(std::span<const int> grid, const Vegas::Values& values);
    void ShowSymbols();
    // The one that is seen on that cell of the grid.
    Vegas_RespinRoller& RollerOn(int cell) const;

protected:
    int RollTimeOf(int cell, int) const override;

private:
    static constexpr int kBigRoller = Vegas::kCells;
    Vegas_RespinRoller& Roller(int number) const { return *Cell<Vegas_RespinRoller>(number); }
};

}  // namespace SLOTCOMMON_NS
