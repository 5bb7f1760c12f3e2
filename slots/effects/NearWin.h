// Suspense while the reels stop: one more symbol would win a feature, or the room warns of a prize.
#pragma once

#include <functional>
#include <string>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

struct NearWinStyle {
    // So many must have landed: in a paid spin, and in a free one if that differs.
    int needed = 2, neededInFreeGames = 0;
    bool countsColumns = false;  // those with any, not the symbols
    // How many a column has; without this, the scatters that the rules have found.
    std::function<int(int column)> countOf = {};
    // Whether one follows that column, in place of all counting.
    std::function<bool(int column)> follows = {};

    // Steps: reel n rolls for longer + n * longerByColumn more, and the very next one stops after
    // nextRollTime.
    int longer = 0, longerByColumn = 0;
    int nextRollTime = 0;
    // With each column that lights up; a fast stop silences it.
    std::string sound = {};
    float soundDelay = 0;
};

// A child of the main screen, which calls each of the three steps when its theme takes it: with the result,
// at a reel's rebound, or at its rest. They do nothing unless the reels roll and a near win follows that
// column.
//
//     void Vodo_MainUILayer::onCreate() { m_pNearWin = NearWin::Add(this, {.longer = 120}); }
//     void Vodo_MainUILayer::CallBackRollReBound(int column) { m_pNearWin->HoldReels(column); }
//     void Vodo_MainUILayer::CallBackRollReStop(int column) { m_pNearWin->LightNext(column); }
//
// With a function of its own a theme shows the light in another way than its columns' usual one.
// The light hears kOff once, when it's over: by itself at a fast stop, before that is heard, and when all
// reels are at rest.
class NearWin : public Node {
public:
    static constexpr int kOff = -1;
    using Light = std::function<void(int column)>;
    NearWin(Slot_BaseMainUILayer* screen, NearWinStyle style, Light light);
    static NearWin* Add(Slot_BaseMainUILayer* screen, NearWinStyle style, Light light);
    // With the column light of the screen's Slot_BaseEffectMain.
    static NearWin* Add(Slot_BaseMainUILayer* screen, NearWinStyle style);
    void update(float) override;

    // From the first column to this one.
    int CountUpTo(int column) const;
    bool Follows(int column) const;
    // If the column has a scatter and there may still be three: plays the sound of the first, the second or
    // the third one, and answers true.
    bool AnnounceScatter(int column) const;

    void HoldReels(int column);
    void SlowNextReel(int column);
    // Or it's over: false then.
    bool LightNext(int column);
    void End();

private:
    bool AreReelsRolling() const;

    const WeakRef<Slot_BaseMainUILayer> m_screen;
    const NearWinStyle m_style;
    const Light m_light;
    bool m_isLit = false;
};

// For suspense that a theme plays by itself.
void SilenceAtFastStop(Slot_BaseMainUILayer* screen, const std::string& sound);

// Black on a part of the board, as a child of the effects.
struct BoardShade {
    Vec2 middle;
    Size size;
    int z = 0;
    uint8_t opacity = 160;
    float fadeIn = 0.3f;
};
Node* AddShade(Node* parent, const BoardShade& look);
// The columns before that one are dark, and no others. `first` is the shade of column 0.
void DarkenColumns(Node* parent, int column, const BoardShade& first, float distance);

// The board is cleared, the reels roll so many steps longer, and for a while they can't be stopped. Only
// with the first result of a spin: at any other time this does nothing, and answers false.
bool HoldForPrizeWarning(Slot_BaseMainUILayer* screen, int steps, float lockedSeconds = 3);
// For three seconds the window is dark behind what gives the warning.
void DarkenBehind(Node* warning);

}  // namespace SLOTCOMMON_NS
