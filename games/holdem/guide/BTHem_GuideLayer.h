// The guided first hand.
#pragma once

#include <functional>

#include "framework/PZGameLayer.h"
#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

// Five tips, then one fixed hand without the server: the layer hands the view the messages that a server
// would send, and lets the player tap only what comes next. The view owns it, and must be on stage.
class BTHem_GuideLayer : public PZGameLayer {
public:
    static constexpr int8_t kServerSeat = 0;  // the player's

    void onEnter() override;
    // The view calls it when the stakes open, after each deal and after the result.
    void GuideGameByStep();

private:
    using Then = std::function<void()>;
    using Decisions = std::initializer_list<BTHEM_BET_TYPE>;

    // --- BTHem_GuideLayer.cpp: the overlay and the tips
    void AddSkipBtn();
    ui::Button* AddTapAnywhere(const std::string& name, int zOrder, Then onTap);
    void ResetToBegin();
    // A new veil, which keeps all touches from the table.
    void SetLayColor();
    void MoveVeilTo(Node* parent);
    // Cuts a hole into the veil, at one of the player's spots.
    void ShowTipSprByType(TableElement spot, const Vec2& offset);

    void CreateBubble();
    // With a line of the game's texts, on the dark veil.
    void ShowBubble(int line, const Vec2& offset);
    void HideBubble(bool immediately, Then done = {});
    void ShowArrow(const Node* target);
    // An invisible button above the veil, where that one lies below it.
    void CopyBtn(const ui::Button* source, Then onClick);

    void ShowTipBeforeGameByStep();
    void AllowTipTap();
    void ShowChoiceBtn();
    void AddChoiceBtn(const std::string& name, const std::string& frame, int line, const Color3B& color,
                      const Color3B& outline, float side, Then onClick);

    // --- BTHem_GuideLayerHand.cpp: the hand
    void PointAtStake();
    void Explain(RoundType round, int line, const Vec2& offset, Decisions buttons);
    void WaitForHandTap();
    void PointAt(BTHEM_BET_TYPE bet, RoundType round);
    // Above the veil, or with none all back below it.
    static void RaiseDecisions(Decisions buttons);
    void Later(Then step);

    static void SendBetServer(RoundType round);
    void PlayerOperateNotice(RoundType round, BTHEM_BET_TYPE bet);
    void SendDealCard(DealType type) const;
    void SendGameEnd() const;

    int m_iGameStep = 0, m_iTipStep = 0;
    int64_t m_llStake = 0;
    RefPtr<LayerColor> m_pVeil;
    RefPtr<ClippingNode> m_pMask;
    RefPtr<Sprite> m_pBubble, m_pArrow;
    RefPtr<Label> m_pBubbleText, m_pTapHint;
    RefPtr<Node> m_pChoice;
    RefPtr<ui::Button> m_pSkipBtn, m_pTipTapBtn, m_pHandTapBtn, m_pCopyBtn;
};

}  // namespace ns_bouns_them_qv_game
