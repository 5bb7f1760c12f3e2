// The loading screen of Ace, on which that of Ace2 builds.
#pragma once

#include "slots/framework/view/Slot_ThemeLoading.h"

namespace SLOTCOMMON_NS {

// Two panels side by side, with lines of the theme's texts below each.
class Ace_CardLoading : public Slot_ThemeLoading {
protected:
    using Slot_ThemeLoading::Slot_ThemeLoading;

    static constexpr float kLeft = -174.68f, kRight = 171.09f;
    static constexpr int kLeftText = 10, kRightText = 13;  // the first line of each
    struct Lettering {
        float size;
        Color4B outline;
    };
    struct Line {
        int text;
        Vec2 place;
    };
    static void AddLines(Node* parent, const Lettering& lettering, const std::vector<Line>& lines);
};

class Ace_GameLoading : public Ace_CardLoading {
public:
    Ace_GameLoading();
    void onEnter() override;
    void Leave() override { FadeAway(this, 0.2f); }
};

}  // namespace SLOTCOMMON_NS
