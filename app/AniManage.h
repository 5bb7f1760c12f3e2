// The queue of a table's animations.
#pragma once

#include <deque>

#include "common/animation/AniBase.h"

// Plays one after the other, each until it says that it has finished. While one that locks plays, the game's
// messages wait, so that the table doesn't change under it.
class AniManage : public PZGameLayer, public IAniQueue {
public:
    static AniManage* create() { return make<AniManage>(); }

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

    void ShowAni(AniBase* animation, bool lockMsg);
    // Also ends the one that plays. A lock that it holds stays: the game resets the locks itself.
    void Clear();

private:
    void FinishCurrent();
    void StartNext();

    std::deque<RefPtr<AniBase>> m_vcAni;
    RefPtr<AniBase> m_pCurrent;
};
