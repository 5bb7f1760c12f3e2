/*
 * Forwards the slot screens' requests for texts, labels and counter steps to the common helpers,
 * without keeping any state; only the filling of a list of numbers is worked out here.
 */
#include "slots/framework/shared/Slot_BaseGlobal.h"

#include "common/ComMethod.h"
#include "common/CountUp.h"
#include "common/TypedText.h"
#include "framework/Text.h"

namespace SLOTCOMMON_NS {

int64_t Slot_BaseGlobal::GetAddMoneySpeed(int64_t total, int steps) { return CountUp::StepOf(total, steps); }

// Each element of values is written, whatever the text holds. With 3 and 5 in the text, four
// values and an otherwise of 1, the result is 3, 5, 1, 1. Numbers beyond the size of values are
// dropped.
void Slot_BaseGlobal::ParseRateStrInfo(std::string_view text, std::span<int> values, int otherwise) {
    const std::vector<int> numbers = ToInts(text, ",");
    for (size_t i = 0; i < values.size(); ++i) values[i] = i < numbers.size() ? numbers[i] : otherwise;
}

std::string Slot_BaseGlobal::ReplaceMoreNewline(std::string_view text) { return WithFewLines(text); }

std::string Slot_BaseGlobal::GetLimitChar(std::string_view text, int maxCharacters) {
    return BeginningUnlessBlank(text, maxCharacters);
}

Label* Slot_BaseGlobal::CreateThaiTTFLabel(const std::string& text, float fontSize, TextHAlignment alignment,
                                           bool useSystemFont, float lineSpacing) {
    return ComMethod::CreateThaiDefaultTTFLabel(text, fontSize, alignment, useSystemFont, lineSpacing);
}

}  // namespace SLOTCOMMON_NS
