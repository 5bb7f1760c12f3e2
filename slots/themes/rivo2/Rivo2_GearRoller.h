// The strip of gears that rolls to the right above Rivo2's respin board.
#pragma once

#include <algorithm>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/rivo2/Rivo2Protocol.h"

namespace SLOTCOMMON_NS {

// Its id is its multiplier.
class Rivo2_GearIcon : public Slot_BaseIcon {
public:
    using Slot_BaseIcon::Slot_BaseIcon;
    void onEnter() override;
    void setIcon(int multiple) override;

    enum Look { kIdles = 0, kChosen = 1, kMultiplies = 2, kNotChosen = 3 };
    void showGearAni(Look look);

private:
    WeakRef<ExSkeletonAnimation> m_pBody, m_pNumber;
    RefPtr<Sprite> m_pMultiple;
};

// It stops with the result's multiplier above the result's column, and then calls the screen's
// callBackGearStop.
class Rivo2_GearRoller : public Slot_BaseRoller {
public:
    enum RIVO2_GEAR {
        kStands = 0,
        kRollsSlowly = 1,
        kRollsFast = 2,
        kStops = 4,
        kRunsOut,
        kComesBack,
        kArrives
    };

    explicit Rivo2_GearRoller(Slot_BaseMainUILayer* screen)
        : Slot_BaseRoller(screen, {.rows = Rivo2::kColumns, .fillsEmptyCells = true}) {}
    void onEnter() override;
    // Without a word to the screen.
    void stopRoll(bool) override { m_iRollState = std::max<int>(m_iRollState, kStops); }
    // The screen asks for the two ways of rolling, and for the stop.
    void changeRollerStater(RIVO2_GEAR state);
    void callBackTargetGearAni(Rivo2_GearIcon::Look look) { m_pTarget->showGearAni(look); }
    const Rivo2_GearIcon& Target() const { return *m_pTarget.get(); }

protected:
    void updateRoller() override;
    int getItemRandId() override;

private:
    void Move(float way);
    // Those that have left on the right come back on the left.
    void Wrap();
    void TakePlace(Rivo2_GearIcon* gear);
    void ShowOthers(Rivo2_GearIcon::Look look);

    std::vector<RefPtr<Rivo2_GearIcon>> m_gears;
    WeakRef<Rivo2_GearIcon> m_pLeftmost, m_pTarget;
    WeakRef<Rivo2_GearIcon> m_pAnchor;  // it ends above the last column
    int m_iFullSpeedSteps = 0;
    int m_iWraps = 0;  // since the stop began
};

}  // namespace SLOTCOMMON_NS
