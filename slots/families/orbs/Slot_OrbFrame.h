// The frame of a game with orbs.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierFrame.h"

namespace SLOTCOMMON_NS {

struct WinListStyle {
    std::string background = {}, icon = {}, font = {};  // the icon's name has the symbol for its "%d"
    Vec2 lowest = {};                                   // the corner of the first row
    float iconX = 0, textScale = 1;
};

// Beside the win it has the list of the symbols that have won in this spin, and the counters of free games.
class Slot_OrbFrame : public Slot_MultiplierFrame {
public:
    Slot_OrbFrame(Slot_BaseMainUILayer* screen, MultiplierRowStyle row, WinListStyle list);

    // A row on top of the others. From the sixth on they move down to make room for it.
    void addItemAndShowAni(int count, int symbol, int64_t amount, bool animate);
    void removeAllItem() { m_pItemLayout->removeAllChildren(); }

    virtual void setFreeGameNum(bool show, int left) = 0;
    // The multiplier of the free games.
    void setFreeGameTotalNum(int total);
    int m_iFreeTotalMultiple = 0;

protected:
    // Adds the scene file, which holds the list.
    void AddScene(const std::string& file);
    // A child of that; an empty one if the file lacks it.
    Node* ScenePart(const std::string& name);
    // It may just have been collected: then the label pulses.
    virtual void ShowFreeMultiple(bool isCollected) = 0;
    void WriteFreeMultiple(Label* label, bool pulses) const;

    void OnMerge() override;
    void OnMerged(int) override;

    WeakRef<Node> m_pScene;

private:
    const WinListStyle m_list;
    WeakRef<Node> m_pItemLayout;
};

}  // namespace SLOTCOMMON_NS
