#include "games/qiuqiu/AmountSlider.h"

#include <algorithm>

#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

namespace {

int DigitsOf(int64_t amount) { return static_cast<int>(std::to_string(amount).size()); }

// The rest become zeros.
int64_t KeepDigits(int64_t amount, int kept) {
    int64_t unit = 1;
    for (int digits = DigitsOf(amount); digits > kept; --digits) unit *= 10;
    return amount / unit * unit;
}

}  // namespace

double AmountBand::PartAt(int step) const {
    return std::clamp(static_cast<double>(step - firstStep) / (lastStep - firstStep), 0.0, 1.0);
}

int64_t AmountBand::AmountAt(int step) const {
    if (most <= least) return least;
    if (step >= lastStep) return most;
    return least + static_cast<int64_t>(PartAt(step) * static_cast<double>(Minus(most, least)));
}

int AmountBand::StepOf(int64_t amount, double extraPart) const {
    const double part =
        most > least ? static_cast<double>(Minus(amount, least)) / static_cast<double>(Minus(most, least))
                     : 0;
    return firstStep + static_cast<int>(std::clamp(part + extraPart, 0.0, 1.0) * (lastStep - firstStep));
}

int64_t RaiseAt(const AmountBand& band, int step) {
    constexpr int64_t kMillion = 1'000'000;
    const int64_t amount = band.AmountAt(step);
    if (amount >= band.most) return amount;
    return std::max(amount >= kMillion ? KeepDigits(amount, 3) : amount / 1000 * 1000, band.least);
}

int64_t TakeInAt(const AmountBand& band, int step, int64_t coins) {
    int64_t amount = std::min(band.AmountAt(step), coins);
    const int digits = DigitsOf(amount);
    if (amount != coins && amount != band.most)
        amount = KeepDigits(amount, digits % 3 == 0 ? 5 : digits % 3 + 2);
    return std::max(amount, band.least);
}

ui::Slider* CreateAmountSlider(const std::string& bar, const std::string& progress, const std::string& knob,
                               std::function<void()> onMove) {
    using Event = ui::Slider::EventType;
    ui::Slider* slider = ui::Slider::create(bar, knob, ui::TextureResType::Plist);
    slider->loadProgressBarTexture(progress, ui::TextureResType::Plist);
    slider->setMaxPercent(10000);
    slider->setName("slider");
    slider->addEventListener([onMove = std::move(onMove)](Ref*, Event event) {
        if (event == Event::PercentageChanged || event == Event::SlideBallDown) onMove();
    });
    return slider;
}

}  // namespace ns_qiuqiu_qv_game
