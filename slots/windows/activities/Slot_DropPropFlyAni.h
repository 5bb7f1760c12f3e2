// A prop that a spin has dropped, on its way to its activity.
#pragma once

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Five pictures fly from the middle of the screen, one behind the other. Then the screen hears of the prop,
// also without a picture, and this removes itself.
class Slot_DropPropFlyAni : public ISlotFlight {
public:
    Slot_DropPropFlyAni(Slot_BaseMainUILayer* screen, int activityId)
        : m_pMainUILayer(screen), m_iActID(activityId) {}
    // The icon's place is seen from the middle of the window.
    void InitDropPropData(const Vec2& icon, int propId, int count, int total) override;
    void onEnter() override;

private:
    std::string PictureName();
    void AddCopy(const std::string& picture, int index, const Vec2& start);
    void DoCallBackAddProp(float);

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    const int m_iActID;
    Vec2 m_ptEndPos;
    int m_iPropID = 0, m_iPropNum = 0, m_iPropTotal = 0;
};

}  // namespace SLOTCOMMON_NS
