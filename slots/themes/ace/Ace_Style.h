// All in which the screens of Ace and Ace2 differ, but for the latter's star cards.
#pragma once

#include <string>
#include <vector>

#include "framework/FormatText.h"
#include "framework/framework.h"
#include "slots/themes/ace/AceRecords.h"

namespace SLOTCOMMON_NS {

// Times are seconds. A style lives as long as the program.
struct Ace_Style {
    // --- the records of its logic
    const AceBaseInfoNotice& baseInfo;
    const AceResult& result;
    const AceResult& lastResult;  // as it was at the last request

    // --- names
    std::string name;  // begins those of its sounds, sheets and scene files
    std::string word;  // stands in those of its art
    std::string maxWinSound, entryFont;

    // --- the screen
    struct Step {
        int paid, free;  // its multipliers
        float x;         // on their frame
    };
    std::vector<Step> steps;  // the last one holds for all that follow
    float clipBelow;          // of the reels
    bool zoomsIn;
    float reelsAppear, barsAppear;

    // --- a spin
    float warningLock;  // the stop button, during a prize warning
    float afterStop, afterSmallWin;
    float multipleLandsAt;  // from the middle of a tall window
    float entryLeaves;

    // --- the strip below the reels
    struct TipWay {
        float from, fromInLanguage1;  // it scrolls to the same place on the left
        float seconds;
    };
    struct Strip {
        std::string pictures;  // their names begin so
        std::vector<TipWay> tips;
        float tipRest;
        bool spinBringsNextTip;
    };
    Strip strip;

    // --- windows
    std::vector<std::string> resultSkins;  // by language, from 1 on
    int rulePages;
    float ruleArrows;  // from the middle

    // The pattern has its word in place of "%s".
    template <class... Numbers>
    std::string Art(const char* pattern, Numbers... numbers) const {
        return FormatText(pattern, word, numbers...);
    }
    std::string File(const std::string& rest) const { return name + "_" + rest; }
    void Play(const std::string& sound, float delay = 0) const;
    std::string Symbol(int id) const { return Art("VK_slot_%s_symbol_%d.png", id); }

    int IndexOfStep(int step) const;
    int Multiple(int step, bool isFree) const;
};

const Ace_Style& AceStyle();

namespace Ace {
// Pictures behind the face of a card.
constexpr int kPlainBack = 12, kGoldenBack = 13, kGoldenShine = 14;

// On a window that isn't tall, what stands above the reels comes down and the strip below them goes up.
bool IsTallWindow();
inline Vec2 UpperShift() { return {0, IsTallWindow() ? 0.0f : -40.0f}; }
inline Vec2 StripShift() { return {0, IsTallWindow() ? 0.0f : 123.0f}; }

// Between two amounts of the room, whatever they are.
int64_t Difference(int64_t more, int64_t less);
}  // namespace Ace

}  // namespace SLOTCOMMON_NS
