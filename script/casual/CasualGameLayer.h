// The layer in which a fish game runs.
#pragma once

#include "script/luagame/GameLayer.h"

// Calls the script for a step of the game every 50 milliseconds of real time, and moves all fish half a step
// in between. It makes one step a frame at most, until it has caught up. The pool and the lists of frames end
// with it.
class CasualGameLayer : public GameLayer {
public:
    static constexpr int g_iFrameTime = 50;  // milliseconds

    ~CasualGameLayer() override;
    static CasualGameLayer* create() { return make<CasualGameLayer>(); }

    void onEnter() override;
    void onExit() override;
    void update(float) override;

    // The function for the steps. One that is set before the layer is on stage is forgotten.
    void SetUpdateLuaID(int handler);
    // After a pause: the next step comes in a whole step's time.
    void SyncUpdateInterval();

private:
    KeptFunction m_pStep;
    int64_t m_lLastMs = 0, m_lElapsedMs = 0;
    bool m_bHalfStep = false;  // it's still to come
};
