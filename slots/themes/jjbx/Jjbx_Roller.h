// Jjbx's reels. In the step-up game they roll behind the cells that the effects hold.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/jjbx/Jjbx_Icon.h"

namespace SLOTCOMMON_NS {

class Jjbx_Roller : public Slot_BaseRoller {
public:
    explicit Jjbx_Roller(Slot_BaseMainUILayer* screen);

    // --- with the result: the numbers of its cells, and those that win one more spin
    void setPosItems(int column, std::span<const int> values) { setResultBouns(column, values); }
    void setSpinFlag(int column, std::span<const int> flags) { m_iSpinFlag = ColumnOf(column, flags); }
    // The marks of one more spin: all go, or that of a row comes, -1 for all.
    void SetAddSpinNoVisble(bool show, int row);

    void setRollerBG(bool) override {}
    void setRollerBGNew(bool isFree, int freeGameType);
    void SetRollerShadow(bool on);
    // Shows the grid at once, and no other scatters. Where it has -1 the last result stays.
    void ResetRollerIcon(int column, std::span<const int> grid);

    // --- in the step-up game only
    // It has the best symbols, whatever the bet.
    void ShowBuBuGaoRollerIcon();
    // What has been held gives way to those.
    void ChangeBuBuGaoFu();

protected:
    Slot_BaseIcon* NewIcon() override { return make<Jjbx_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;

private:
    bool IsStepUp() const;
    static Jjbx_Icon& Own(Slot_BaseIcon* icon) { return static_cast<Jjbx_Icon&>(*icon); }

    int m_iFreeGameType = 0;
    std::vector<int> m_iSpinFlag;
};

}  // namespace SLOTCOMMON_NS
