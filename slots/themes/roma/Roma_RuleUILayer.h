// Roma's rules.
#pragma once

#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

// Four pages of a scene file. On the last one it draws the pay lines of the rule file.
class Roma_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Roma_RuleUILayer(Slot_BaseMainUILayer* screen);

protected:
    void onCreate() override;
    void OnPageShown(int page, Node* content) override;

private:
    static void AddPayLine(Node* page, int line);

    WeakRef<Node> m_pPageDot;
};

}  // namespace SLOTCOMMON_NS
