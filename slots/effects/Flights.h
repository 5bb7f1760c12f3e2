// What flies over a slot game to its top bar, and tells the main screen when it has arrived.
#pragma once

#include <vector>

#include "slots/framework/windows/EffectWindows.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// A heap of coins. It stands in the middle of the window, and the main screen removes it after
// CallBackAllFlyEnd.
class Slot_BaseEffectFlyGoldNew : public PZGameLayer {
public:
    enum Type { kWide = 0, kUpright = 1 };  // an animation of the skeleton, and where it goes
    explicit Slot_BaseEffectFlyGoldNew(Slot_BaseMainUILayer* screen);
    using PZGameLayer::init;
    // Before it enters the stage. The screen hears the id; the start is for themes.
    virtual void init(int id, const Vec2& start, int type);
    void onEnter() override;

    virtual void firstFlyEnd();
    virtual void scheduleAllFlyEnd();

protected:
    virtual Vec2 Target() const;

    Vec2 m_ptStart;
    int m_iFlyId = 0, m_iFlyType = kWide;
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

// Single coins, which jump up and then fly one after the other. A theme's onEnter makes m_pGoldNode, calls
// BornGold for each, and later scheduleBeginUpdate.
class Slot_BaseEffectFlyGold : public PZGameLayer {
public:
    explicit Slot_BaseEffectFlyGold(Slot_BaseMainUILayer* screen);
    using PZGameLayer::init;
    virtual void init(int id, int count, const Vec2& start, const Vec2& end);
    // Launches the coins.
    void update(float) override;

    virtual void scheduleBeginUpdate(float) { scheduleUpdate(); }
    virtual void BornGold(float scale);
    virtual Vec2 RandPos();
    virtual void fly(Sprite* coin);
    virtual void playSound();
    virtual void firstFlyEnd();
    virtual void allFlyEnd();

protected:
    Vec2 m_ptEnd, m_ptStart;
    int m_iGoldCount = 0;  // still to be launched
    int m_iFlyId = 0;
    WeakRef<Node> m_pGoldNode;
    std::vector<RefPtr<Sprite>> m_vcGold;
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

// An activity coin, from its cell to its counter. It removes itself there.
class Slot_BaseEffectFlyFlag : public ISlotFlight {
public:
    // It drops below the cell's middle first, and grows or shrinks.
    struct Path {
        float drop = 100, scale = 1;
        float dropSeconds = 0.2f, flySeconds = 0.6f;
    };
    explicit Slot_BaseEffectFlyFlag(Slot_BaseMainUILayer* screen);
    // The counter's place follows from the window's shape, whatever `end` says.
    void initFlagInfo(const Vec2& start, const Vec2& end) override;
    void onEnter() override;

    static BezierConfig createBezierConf(const Vec2& from, const Vec2& to, bool bendLeft);
    virtual void CallBackFlyFlagEnd();

protected:
    Path m_path;
    Vec2 m_ptStart, m_ptEnd;
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

}  // namespace SLOTCOMMON_NS
