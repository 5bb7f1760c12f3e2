// What the 777 machine shows on its reels and its pay table when it wins.
#pragma once

#include "slots/effects/Flights.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/online/vu777/machine/Markers.h"

namespace SLOTONLINE_NS {

class VU777Zavoda_EffectMain : public Slot_BaseEffectMain {
public:
    static constexpr Vec2 kPlace{0, -87};  // in the machine
    explicit VU777Zavoda_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseEffectMain(screen) {}
    void onEnter() override;

    // Both leave what is shown there already, but the respin symbol begins anew.
    void playItemShowEffect(int reel, int symbol) override;
    void playItemShowSpeEffect(int, int feature, int) override;
    // Whether something stands in the place of that reel's symbol.
    bool CoversReel(int reel) const;
    void playItemLightEffect(int, int payRow) override;
    // The feature's own place on the front, for those that have no row.
    void playWinKuangEffect(int feature);
    void playColLightEffect(int) override;  // the pay line

    // In a series of respins their symbol stays.
    void removeItemEffect() override;
    // Only the symbols.
    void removeItemAniEffect();

private:
    // Null if it has no art.
    SkeletonAnimation* AddSymbol(Node* layer, const char* skeleton, const Vec2& place, int tag);
    void AddBlinkingSymbol(int symbol, const Vec2& place, int tag);
    // That animation once, and then the next one for ever.
    void AddLight(int animation, const Vec2& placeInMachine, int tag);
    void ShowLine(const char* picture);

    WeakRef<Node> m_pSymbolLayer;
    WeakRef<Scale9Sprite> m_pLineSprite;
};

// An activity coin, which goes where it's told to.
class VU777Zavoda_EffectFlyFlag : public Slot_BaseEffectFlyFlag {
public:
    explicit VU777Zavoda_EffectFlyFlag(Slot_BaseMainUILayer* screen) : Slot_BaseEffectFlyFlag(screen) {
        m_path.scale = 0.66f;
    }
    void initFlagInfo(const Vec2& start, const Vec2& end) override {
        m_ptStart = start;
        m_ptEnd = end;
    }
};

}  // namespace SLOTONLINE_NS
