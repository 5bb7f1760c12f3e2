// The reels, cells and symbols of the "all aboard" games.
#pragma once

#include "slots/families/aboard/AllAboardLogic.h"
#include "slots/framework/reels/Slot_CellRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

namespace AllAboard {
constexpr float kReelWidth = 230;
}

class AllAboardIcon : public Slot_PictureIcon {
public:
    using Slot_PictureIcon::Slot_PictureIcon;
    void onEnter() override;
    // What is no symbol becomes the last one.
    void setIcon(int id) override;
    // As the board shows it: dim, unless it's the bonus symbol.
    virtual void setMaskIcon(int id) = 0;
};

// Each has its two strips, and goes on in them from spin to spin. Effects follow its rebound.
class AllAboardRoller : public Slot_BaseRoller {
public:
    using Slot_BaseRoller::Slot_BaseRoller;
    void onEnter() override;
    // Its column of it, at once.
    void ShowGrid(std::span<const int> grid);

protected:
    int getItemRandId() override;
    void OnRebound() override;
    void OnResultMoved(int place, float dy) override;

private:
    size_t m_iMainStripPos = 0, m_iFreeStripPos = 0;
};

// Its symbols are AllAboardIcons.
class AllAboardCell : public Slot_CellRoller {
public:
    AllAboardCell(Slot_BaseMainUILayer* screen, float height, float clipAbove);
    // Any symbol of those that pass by.
    void setIcon() { setFirstResult(getItemRandId()); }

protected:
    virtual void ShowSymbol(Slot_BaseIcon* icon, int symbol);
    void ShowPassing(Slot_BaseIcon* icon) override { ShowSymbol(icon, getItemRandId()); }
    void ShowResult(Slot_BaseIcon* icon, int) override { ShowSymbol(icon, Symbol()); }
};

}  // namespace SLOTCOMMON_NS
