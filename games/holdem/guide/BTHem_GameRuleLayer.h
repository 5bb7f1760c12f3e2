// The pages of rules.
#pragma once

#include "games/holdem/guide/SlidePanel.h"

namespace ns_bouns_them_qv_game {

// Three pictures in a list, at the right edge.
class BTHem_GameRuleLayer : public SlidePanel {
public:
    static BTHem_GameRuleLayer* GetInstance() { return Lasting<BTHem_GameRuleLayer>(); }
    void onEnter() override;
    void ShowRuleAni(bool show);

private:
    void Close() override { ShowRuleAni(false); }
};

}  // namespace ns_bouns_them_qv_game
