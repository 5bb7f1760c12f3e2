// What surrounds the reels of a slot game: their frame, the prizes above them, symbols beside them.
#pragma once

#include <array>

#include "common/CountUp.h"
#include "framework/PZGameLayer.h"
#include "slots/framework/reels/Slot_BaseIcon.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// Draws a plain grid with four boxes until a theme has its own. Its position is the middle of the grid.
class Slot_BaseFrameUILayer : public PZGameLayer {
public:
    explicit Slot_BaseFrameUILayer(Slot_BaseMainUILayer* screen);
    static Slot_BaseFrameUILayer* create(Slot_BaseMainUILayer* screen) {
        return make<Slot_BaseFrameUILayer>(screen);
    }

    void onEnter() override;
    void update(float seconds) override;

    // The bet has changed.
    virtual void setItemValue(int betIndex) {}
    virtual void setBonusValue(int betIndex) {}
    // The jackpot has risen: runs up to it. One that hasn't is shown at once.
    virtual void setBonusGrand(int64_t value);
    virtual void setWildMultiples(int multiple, bool show) {}
    virtual void setWildTotem(int kind, bool show) {}
    virtual void playCollectBonusEffect() {}
    virtual void playEnterBonusEffect() {}

protected:
    // The jackpot on its way up.
    virtual void ShowBonusGrand(int64_t value) {}

    std::array<WeakRef<Label>, 4> m_pBoxLabel;  // from left to right
    std::array<WeakRef<Slot_BaseIcon>, 5> m_pLegendIcon;
    CountUp m_grand{600};
    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;

private:
    Node* AddBlock(const Color3B& color, const Size& size, const Vec2& middle);
};

}  // namespace SLOTCOMMON_NS
