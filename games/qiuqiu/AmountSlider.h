// Sliders that choose an amount of money.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "framework/framework.h"

namespace ns_qiuqiu_qv_game {

// Which amount a knob stands for. It moves in a band of the slider's 10000 steps, whose ends are exact.
struct AmountBand {
    // From 0 to 1.
    double PartAt(int step) const;
    int64_t AmountAt(int step) const;
    // Within the band.
    int StepOf(int64_t amount, double extraPart = 0) const;

    int firstStep, lastStep;
    int64_t least = 0, most = 0;
};

// Between the ends: three digits from a million on, whole thousands below.
int64_t RaiseAt(const AmountBand& band, int step);
// Up to the player's coins; between the ends, two decimals of the unit that it's shown in.
int64_t TakeInAt(const AmountBand& band, int step, int64_t coins);

// `onMove` hears of the knob being pressed or moved.
ui::Slider* CreateAmountSlider(const std::string& bar, const std::string& progress, const std::string& knob,
                               std::function<void()> onMove);

}  // namespace ns_qiuqiu_qv_game
