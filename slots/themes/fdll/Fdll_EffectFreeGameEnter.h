// The way into the free games of Fdll.
#pragma once

#include <vector>

#include "slots/effects/FeaturePopUps.h"
#include "slots/themes/fdll/FdllRecords.h"

namespace SLOTCOMMON_NS {

// The gods of the full bags leave their places and appear on a panel with the number of spins. After its
// button, or by itself, they turn into orbs behind clouds; the scene changes, and one orb bursts above the
// reels. It ends with CallBackFreeGameEnterEnd.
class Fdll_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
    Slot_PopUpStyle Style() const override { return {.dimmer = {.opacity = 0}}; }
    // The number of spins, before it enters the stage.
    void selectFreeGame(int spins) override { m_iShownSpins = spins; }
    void scheduleAutoEnter(float) override;

private:
    struct God {
        fdll::Bag bag;
        WeakRef<Node> holder, model;
    };

    void Begin() override;
    void Report() override;
    // What lies in it is seen everywhere but in front of the reels.
    Node* AddClipped(bool withFreeGamePicture, int z);

    void ShowFreeTimesTips();
    void AddGod(fdll::Bag bag);
    void AddPanel();
    void ShowGod(const God& god) const;

    void PlayTransitionAni();
    void TurnIntoOrb(size_t index, Node* clipped);
    void ChangeScene();
    void CallBackAniBaoGuang();

    int m_iShownSpins = 0;
    std::vector<God> m_gods;  // of the full bags: Fu, Shou, Lu
    WeakRef<ExSkeletonAnimation> m_pBackClouds, m_pBackground, m_pPanel;
    bool m_bHasStarted = false, m_bHasChanged = false;
};

}  // namespace SLOTCOMMON_NS
