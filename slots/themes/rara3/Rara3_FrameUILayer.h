// The frames of Rara3's reels and of its board, the score of the board, and the five jackpots.
#pragma once

#include "slots/effects/JackpotPlates.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

class Rara3_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;
    // Leaving the board empties its score.
    void replaceFrameByGameView(bool onBoard);

    // --- the jackpots. The super one runs to the pool that the records have.
    void setBonusValue(int betIndex) override;
    void refreshSuperJp();  // it has been won

    // --- the score: a coin has arrived; and at once
    void updateAbScore(int64_t coins);
    void updateAbScore2(int64_t score);
    int64_t getAllABScore() const { return m_llAllAbScore; }
    // It glows while coins fly.
    void setScoreEffState(bool on);

private:
    void AddBaseFrame();
    void AddAllAboardFrame();
    void AddJackpots();
    void ShowTip(bool first);

    WeakRef<Node> m_pBaseFrameNode, m_pAllAboardFrameNode, m_pTipSprite1, m_pTipSprite2;
    WeakRef<ExSkeletonAnimation> m_pScoreBoxAni, m_pFrameBoxAni, m_pFeedbackAni, m_pScoreGlowAni;
    WeakRef<Label> m_pAbScoreLabel;
    int64_t m_llAllAbScore = 0;
    WeakRef<JackpotPlates> m_pPlates;
};

}  // namespace SLOTCOMMON_NS
