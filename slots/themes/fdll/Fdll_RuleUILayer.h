// The five pages of Fdll's rules.
#pragma once

#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Fdll_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Fdll_RuleUILayer(Slot_BaseMainUILayer* screen);

private:
    void onCreate() override;
};

}  // namespace SLOTCOMMON_NS
