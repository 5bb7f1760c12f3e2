// The strip above the bottom bar that tells how far the bet goes in an activity.
#pragma once

#include <array>
#include <string>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseActBottom : public PZGameLayer {
public:
    // The last bet index of the low and of the middle step; null is 0 for both.
    Slot_BaseActBottom(int activityId, const std::array<int, 2>* limits);
    ~Slot_BaseActBottom() override;
    // The one made last, or null.
    static Slot_BaseActBottom* shareBaseActBottom() { return g_pGameActBottom; }

    void onEnter() override;
    virtual void ChangeActIndex(int betIndex);
    void setActNodeVisiable(bool visible);

private:
    void AddProgress();
    void AddText();
    void AddIcon();

    static inline Slot_BaseActBottom* g_pGameActBottom = nullptr;

    int m_iActID;
    std::array<int, 2> m_iActLimit = {};
    std::array<std::string, 3> m_strActIcon;  // for low, middle and high bets
    WeakRef<Node> m_pActNode;
    WeakRef<ProgressTimer> m_pActProgress;
    WeakRef<Sprite> m_pActIcon;
};

}  // namespace SLOTCOMMON_NS
