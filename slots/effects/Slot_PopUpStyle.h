// What a theme says of one of its pop-ups.
#pragma once

#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <vector>

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS {

// Places are seen from the middle of the window, times are seconds. A part with a slot rides on the main
// layer, and its place is seen from there. What is left empty isn't there.
struct Slot_PopUpStyle {
    static constexpr float kForEver = std::numeric_limits<float>::infinity();

    // The black behind it. A fade with an event waits for that of the main layer: in its appearing, or in its
    // leaving if it has one.
    struct Dimmer {
        uint8_t opacity = 200;
        float fadeIn = 0;
        std::string inEvent = {};
        float fadeOut = 0;
        std::string outEvent = {};
        std::optional<float> outAt = {};  // from the opening
    };
    struct Layer {
        std::string skeleton = {};
        Clip appear = {}, loop = {}, leave = {};
        bool isMain = false;  // if none is, the first one
        Vec2 place = {};
        int z = 0;
        std::string skin = {}, atlas = {};
    };
    struct Picture {
        std::string name = {};  // a frame of a sheet, or else a file
        std::string slot = {};
        Vec2 place = {};
        float scale = 1;
        int z = 0;
    };
    // In a bitmap font.
    struct Number {
        std::string font = {};
        std::string slot = {};
        Vec2 place = {};
        float scale = 1;
        float maxWidth = 0, margin = 0;  // a wider text shrinks
        float kerning = 0;
        float fadeIn = 0;
        int z = 0;
        std::string format = "%s";
        bool isGrouped = true;  // by thousands
    };
    // In place of the number's scale, for wins from so many coins on; the highest first.
    struct ScaleFrom {
        int64_t coins;
        float scale;
    };
    struct Button {
        enum WhileCounting { kDisabled, kHidden, kSkips, kCollects };
        std::string picture = {}, caption = {};
        std::string slot = {};
        Vec2 place = {};
        float scale = 1;
        WhileCounting whileCounting = kDisabled;
        std::string sound = {};
    };
    // How a win runs up, and what touches do to that.
    struct Counting {
        std::string tick = {};  // a sound file, again and again
        float tickFirst = 0, tickEvery = 1;
        bool endStopsSounds = false;
        float touchAfter = 2.5f;  // from then on a touch skips the count
        bool hint = false;        // a line of text says so
        int hintText = 21;        // of the slots' texts
        float hintHeight = 50;    // above the window's lower edge
        bool skipStopsMusic = false, skipStopsSounds = true;
        bool touchCollects = false;  // after the count
    };
    struct Leaving {
        std::string sound = {};
        std::optional<float> seconds = {};   // until it reports; none is as long as its animations last
        Layer transition = {};               // in front of all; if it's `isMain`, the event is its own
        std::string changeEvent = {};        // the screen is covered: OnChange
        std::optional<float> changeAt = {};  // or after so many seconds, when the dimmer goes too
        bool inReplay = true;                // false: it reports at once there
        bool endsWithDimmer = false;         // it reports when that has faded, after its event

        bool Changes() const { return !changeEvent.empty() || changeAt; }
    };

    std::vector<std::string> sheets = {};
    Dimmer dimmer = {};
    std::vector<Layer> layers = {};  // the rearmost first
    std::vector<Picture> pictures = {};
    Number spins = {};
    Number amount = {};
    std::vector<ScaleFrom> amountScales = {};
    Button button = {};

    bool stopsMusic = false;
    std::string music = {};  // it plays once
    std::string sound = {};

    Counting counting = {};
    // Until it closes by itself: from the end of the count, or else from the opening. None is 4, but 2.5
    // after the count of a bonus game.
    std::optional<float> stay = {};
    float stayWithoutWin = 4;
    Leaving leaving = {};
};

}  // namespace SLOTCOMMON_NS
