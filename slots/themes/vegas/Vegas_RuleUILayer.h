// Vegas's rules.
#pragma once

#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// Four pages: what the symbols pay, the same for free games, the features, and the lines.
class Vegas_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Vegas_RuleUILayer(Slot_BaseMainUILayer* screen);
    // It shrinks first.
    void Close() override;

protected:
    void OnPageShown(int page, Node* content) override;
};

}  // namespace SLOTCOMMON_NS
