// A reel of Fdll.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"

namespace SLOTCOMMON_NS {

class Fdll_Roller : public Slot_BaseRoller {
public:
    explicit Fdll_Roller(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    // The items of the cells, and the grid whose mystery symbols are to cover the result.
    virtual void setResultBonus(int column, std::span<const int> items) { setResultBouns(column, items); }
    virtual void setResultMestory(int column, std::span<const int> grid);
    enum Cover { kItemCover = 0, kMysteryCover = 1 };
    virtual void setIconSpeDisvisble(int row, int cover);
    // Shows all symbols, or hides that of a row.
    void setItemVisble(int row, bool show) override;

protected:
    Slot_BaseIcon* NewIcon() override;
    int getItemRandId() override;
    // Never a mystery.
    int getInitItemRandId() const;
    void DoStartSonRoller() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;

private:
    std::vector<int> m_iMystery;  // by place
    bool m_bHasSpun = false;
};

}  // namespace SLOTCOMMON_NS
