// The banner of other players' wins.
#pragma once

#include <span>

#include "slots/framework/windows/NoticeWindows.h"

namespace SLOTCOMMON_NS {

// Waits beyond the right edge of the window, and slides in for each win that the game's logic has queued.
class Slot_BaseBullLayer : public ISlotBulletins {
public:
    void onEnter() override;
    void update(float seconds) override;
    // The next one, unless one is in sight. Wins in games without a logo are passed over.
    void showBull() override;

private:
    enum State { kIdle, kSlidingIn, kStaying, kSlidingOut };
    void Fill(const CommBullMsg& win, Node* logo);
    void AddWinner(const CommBullMsg& win);
    void AddPrize(const CommBullMsg& win);
    void Begin(State state);
    // One place a frame; false when there is no further one.
    bool Slide(std::span<const float> places);

    Vec2 m_ptBasePos;
    WeakRef<Node> m_pBullBg;
    State m_iBullState = kIdle;
    float m_fStayTime = 0;
    size_t m_iStep = 0;
};

}  // namespace SLOTCOMMON_NS
