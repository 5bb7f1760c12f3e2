// One symbol of a slot game.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseRoller;

// Carries what a reel has to know of its symbol, and draws itself around its own position: here as a coloured
// square with its number, so that a theme runs before its pictures are there. See Slot_PictureIcon for those.
class Slot_BaseIcon : public PZGameLayer {
public:
    // Without a reel the symbol stands on its own.
    explicit Slot_BaseIcon(Slot_BaseRoller* reel = nullptr);

    void onEnter() override;
    virtual void setIcon(int id);
    // How it looks while it passes by.
    virtual void setMhIcon(int id) { setIcon(id); }
    virtual void setColorMask(bool dark);
    // A mark that comes with the result, such as an activity coin; above 0 there is one.
    virtual void setFlag(int flag) { m_iFlag = flag; }
    virtual void setBounsNum(int number) { m_iBounsNum = number; }
    // 1 if a cascade takes the symbol away, above that if it changes in its place; 0 if it stays.
    virtual void setEliminateFlag(int flag) { m_iEliminateFlag = flag; }

    int getIconId() const { return m_iIconId; }
    int getFlag() const { return m_iFlag; }
    int getBounsNum() const { return m_iBounsNum; }
    int getEliminateFlag() const { return m_iEliminateFlag; }
    // How many cells the symbol is high. It stands in the lowest of them.
    int getCellCount() const { return m_iCellCount; }
    void setCellCount(int cells) { m_iCellCount = cells; }
    // The variant of the symbol, such as a golden one; the theme's symbols set it.
    int getIconKind() const { return m_iIconKind; }

protected:
    int m_iIconId = -1, m_iFlag = -1, m_iBounsNum = -1;
    int m_iCellCount = 1, m_iEliminateFlag = 0, m_iIconKind = 0;
    const WeakRef<Slot_BaseRoller> m_pOwnerRoller;

private:
    WeakRef<LayerColor> m_pColorLayer;
    WeakRef<Label> m_pTextLabel;
};

}  // namespace SLOTCOMMON_NS
