// One card of a game of picking.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseBonusGameLayer;

// A plain golden card with the name of its prize, until a theme has its own. Touches hit its bounding box.
class Slot_BaseBonusIcon : public PZGameLayer {
public:
    explicit Slot_BaseBonusIcon(Slot_BaseBonusGameLayer* game);
    void onEnter() override;

    // Whether it can still be picked, and whether its pick has ended the game.
    virtual bool getEnabled() { return m_bEnabled; }
    virtual void setEnabled(bool enabled) { m_bEnabled = enabled; }
    virtual bool getLast() { return m_bLast; }
    virtual void setLast(bool last) { m_bLast = last; }

    // Its prize; 0 while it lies face down.
    int getValue() const { return m_iValue; }

    // Turns over and shows the prize.
    virtual void rotation(int value);
    // Blinks if that is its prize.
    virtual void winning(int value);
    // It stands on its edge; it has turned; and the game hears of that if it was the last one.
    virtual void funcRotation1();
    virtual void funcRotation2() { funcRotation3(); }
    virtual void funcRotation3();

protected:
    // What it looks like face down. A theme's begins with SetCardSize.
    virtual void CreateFace();
    // Its position is its middle. Answers that as its children see it.
    Vec2 SetCardSize(const Size& size);
    template <class Game>
    Game* Owner() const {
        return static_cast<Game*>(m_pBonusLayer.get());
    }

    bool m_bEnabled = false, m_bLast = false;
    int m_iValue = 0;
    WeakRef<Node> m_pCard;  // what turns and blinks
    const WeakRef<Slot_BaseBonusGameLayer> m_pBonusLayer;
};

}  // namespace SLOTCOMMON_NS
