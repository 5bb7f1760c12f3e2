/*
 * Builds Panda's symbols and writes money on coins. A coin on a reel and its copy on an effect go
 * through the same label helper, so font and spacing agree wherever a value is shown.
 */
#include "slots/themes/panda/Panda_Icon.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int64_t kThousand = 1'000, kMillion = 1'000'000;

Label* AddValueLabel(Node* coin, int64_t value) {
    // Only 1,000 to 999,999 uses the first font: 999 and 1,000,000 both take the second.
    const bool isThousands = value >= kThousand && value < kMillion;
    Label* label = Label::createWithBMFont(isThousands ? "Panda_respin_num1.fnt" : "Panda_respin_num2.fnt",
                                           BaseGlobal::GetMonyString(value, kShort));
    label->setAdditionalKerning(-3);
    coin->addChild(label, 1);
    return label;
}

}  // namespace

Panda_Icon* Panda_Icon::Of(int symbol) {
    auto* icon = make<Panda_Icon>();
    icon->setCascadeOpacityEnabled(true);
    icon->setIcon(symbol);
    return icon;
}

void Panda_Icon::ShowValue(int64_t value) {
    // A symbol shown again with another value must drop its old label first, or the two would
    // overlap.
    if (m_pValue) m_pValue->removeFromParent();
    m_pValue = value > 0 ? AddValueLabel(this, value) : nullptr;
}

Label* Panda_Icon::AddValue(Node* coin, int64_t value) {
    return value < kThousand ? nullptr : AddValueLabel(coin, value);
}

float Panda_Icon::LockedScale(const Label* label, int64_t value) {
    constexpr size_t kShortText = 4;
    // 2,000,000 written in five characters stays at 1, in four it grows to 1.2; 950,000 grows at
    // any length.
    return value >= kMillion && label->getString().size() > kShortText ? 1 : 1.2f;
}

}  // namespace SLOTCOMMON_NS
