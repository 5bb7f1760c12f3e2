// Vodo's loading screen: its emblem, two hints, and a bar that says what is being done.
#pragma once

#include "slots/framework/view/Slot_InfoBarLoading.h"

namespace SLOTCOMMON_NS {

class Vodo_GameLoading : public Slot_InfoBarLoading {
public:
    void onEnter() override;

private:
    void AddHint(int number, float x, float width);
};

}  // namespace SLOTCOMMON_NS
