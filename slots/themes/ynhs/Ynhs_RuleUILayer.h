// The rules of Ynhs: two pictures, and a page with its pay lines.
#pragma once

#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

class Ynhs_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Ynhs_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void OnPageShown(int page, Node* content) override;

private:
    static Node* CreatePayTable();
};

}  // namespace SLOTCOMMON_NS
