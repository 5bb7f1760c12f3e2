// The pay table of the bonus spot.
#pragma once

#include "games/holdem/guide/SlidePanel.h"

namespace ns_bouns_them_qv_game {

// The hands that pay, each with an example and its rate, at the left edge; and the button that opens it.
class BTHem_BonusRuleLayer : public SlidePanel {
public:
    static BTHem_BonusRuleLayer* GetInstance() { return Lasting<BTHem_BonusRuleLayer>(); }
    void onEnter() override;
    void onExit() override;

    // With `autoClose` it opens for some seconds, and only if it hasn't been open in this visit.
    void ShowRuleAni(bool show, bool autoClose = false);
    // The guide keeps it hidden.
    void ShowRuleBtn() { m_pOpenBtn->setVisible(true); }

private:
    void AddHeadAndFoot();
    void AddRow(int handClass, const FiveCards& example);
    void Close() override;

    bool m_bAutoShown = false;
    RefPtr<Sprite> m_pHighlight;
    RefPtr<ui::Button> m_pOpenBtn;
};

}  // namespace ns_bouns_them_qv_game
