// The panel with which the player bets.
#pragma once

#include "framework/PZGameLayer.h"
#include "games/holdem/HoldemTable.h"

namespace ns_bouns_them_qv_game {

// Chips for the stake, then the buttons that each decision allows. A click sends one bet through the view
// and hides the panel.
class BTHem_BetUI : public PZGameLayer {
public:
    static BTHem_BetUI* GetInstance() { return Lasting<BTHem_BetUI>(); }
    void onEnter() override;
    void onExit() override;

    // A RoundType.
    void ShowBtnByStep(int round);
    void HideBtn();
    // The table has new chips.
    void RfreshBetRange();

    ui::Button* GetChipBtn(int index) const { return m_parts.chips[index]; }
    // Of a raise or of the check, which is the fold at the river.
    ui::Button* GetDecisionBtn(BTHEM_BET_TYPE kind) const { return m_parts.decisions[kind - kBetRaise1]; }

private:
    void CreateDecisionBtns();
    void CreateWatchAndChipBtn();
    void UpdateBetBtnState();
    void SetRaiseBtn(std::initializer_list<BTHEM_BET_TYPE> kinds);
    void ClickRaiseBtn(BTHEM_BET_TYPE kind);
    void Bet(BTHEM_BET_TYPE kind, int64_t amount = 0);

    struct Parts {
        RefPtr<Node> root, chipBar, raiseRow;
        RefPtr<ui::Button> watch;
        std::array<RefPtr<ui::Button>, kChipValues> chips;
        std::array<RefPtr<ui::Button>, kBetCheck - kBetRaise1 + 1> decisions;
    } m_parts;
};

inline BTHem_BetUI& BetPanel() { return *BTHem_BetUI::GetInstance(); }

}  // namespace ns_bouns_them_qv_game
