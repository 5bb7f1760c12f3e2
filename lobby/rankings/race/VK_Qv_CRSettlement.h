// How the last race for coins has ended for the player.
#pragma once

#include "common/animation/ExSkeletonAnimation.h"
#include "framework/PZGameLayer.h"

// One of the lobby's pop-ups. On closing it offers to wear a frame that was among the rewards; then the prize
// pool follows, or else the lobby's next pop-up.
class VK_Qv_CRSettlement : public PZGameLayer {
public:
    void onEnter() override;
    void OnBtnShare(Ref* sender);
    void OnBtnClose(Ref* sender);
    void OnBtnUseHeadFram(Ref* sender);
    void NextFrameUseHeadFram(Ref*);
    void ConfirmClose(Ref* sender);

private:
    // Returns the one that carries the title and the buttons.
    ExSkeletonAnimation* AddLevelChange();
    void AddButtons(ExSkeletonAnimation* stage);
    void ShowNumbers(Node* part) const;
    void ShowReward(Node* part);
    bool MayWearFrame() const;
    void AskToWearFrame();
    void ShowWornFrame();

    int m_iHeadFrameId = -1;
    RefPtr<Node> m_pPrompt;
};
