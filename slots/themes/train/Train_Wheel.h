// The wheel that a train coin opens: eight balls spin, and each that brings a coin keeps it.
#pragma once

#include <array>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/themes/train/Train_GameLogic.h"
#include "slots/themes/train/Train_Zoom.h"

namespace SLOTCOMMON_NS {

// It stands in the middle of the window, and its balls report to the main screen as a board does.
class Train_Wheel : public Node {
public:
    // `home` is where the train coin lies, seen from the middle.
    Train_Wheel(Slot_BaseMainUILayer* screen, const Vec2& home);

    // Once it's on stage: it comes out of the coin, or is there at once as the player has left it.
    void Open();
    void Restore(int spinsLeft);
    void LetTouchesThrough();

    Slot_RespinBoard& Balls() const { return *m_pBalls; }
    int SpinsLeft() const { return m_iBonusStep; }
    void SetSpinsLeft(int spins);
    void BeginSpin();
    void BallHasLanded(int slot);
    void BallsHaveStopped();

    // The coins fly to its middle. Then it goes down, and their sum goes home. `arrived` comes with that
    // multiple, and `done` when nothing is left to see.
    void Collect(std::function<void(int multiple)> arrived, std::function<void()> done);
    void FlyToCentre(int slot);

private:
    void Build(const Motion& lower, const Motion& upper);
    void AddCounter();
    void AddFrame(const Motion& motion);
    void ShowValue(int slot, const Motion& motion);
    void ShowSum();
    void AddToSum(int slot);
    // Answers the seconds until the sum is home.
    float GoDown();

    const Vec2 m_home;
    const RefPtr<Slot_RespinBoard> m_pBalls;
    const RefPtr<Node> m_pHolder{Node::create()};  // of all that turns with the wheel
    const RefPtr<Node> m_pValueBalls{Node::create()};
    WeakRef<LayerColor> m_pDimLayer;
    WeakRef<Train_Zoom> m_pZoom;
    WeakRef<ExSkeletonAnimation> m_pWheelAni, m_pWheelTopAni, m_pCenterAni, m_pWheelFrameAni;
    std::array<WeakRef<ExSkeletonAnimation>, Train::kWheelSlots> m_pWheelBall, m_pWheelValueBall;
    WeakRef<Node> m_pCounter;
    WeakRef<Label> m_pCountLabel, m_pBonusMulLabel;
    WeakRef<ExSkeletonAnimation> m_pBonusFlipAni, m_pBonusNumAni;

    int m_iBonusStep = AllAboard::kRespins;
    int64_t m_llWheelStep = 0;  // the multiple that has been collected
};

}  // namespace SLOTCOMMON_NS
