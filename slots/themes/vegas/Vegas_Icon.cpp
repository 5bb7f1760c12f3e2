/*
 * Shows one symbol at the size of one cell or of the giant one, and writes the coins on a money
 * symbol. Setting a symbol hides the label, so the value has to be given after the symbol, and
 * again after each change of it.
 */
#include "slots/themes/vegas/Vegas_Icon.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/VegasProtocol.h"

namespace SLOTCOMMON_NS {

// The pictures span three cells, so one cell takes about a third of their size. The named symbols
// are tested first; of the rest, 6 to kLastPlain get 0.3 and all others 0.34.
static Vec2 SmallScaleOf(int id) {
    constexpr int kFirstCard = 6;
    if (id == Vegas::kScatter) return {0.37f, 0.37f};
    if (id == Vegas::kWild) return {0.33f, 0.33f};
    if (id == Vegas::kLady) return {0.33f, 0.329f};
    return id >= kFirstCard && id <= Vegas::kLastPlain ? Vec2(0.3f, 0.3f) : Vec2(0.34f, 0.34f);
}

// The label is made here and not in the constructor, and ShowSymbol relies on it.
void Vegas_Icon::onEnter() {
    Slot_PictureIcon::onEnter();
    m_pValueLabel = AddDigits(this, "roll_icons_font.fnt", "", {});
}

void Vegas_Icon::setIcon(int id) {
    m_bBig = false;
    ShowSymbol(id);
}

void Vegas_Icon::setBigIcon(int id) {
    m_bBig = true;
    ShowSymbol(id);
}

// Without a picture there is nothing to scale, and the label stays as it was.
void Vegas_Icon::ShowSymbol(int id) {
    Slot_PictureIcon::setIcon(id);
    if (!m_pPicture) return;
    const Vec2 scale = m_bBig ? Vec2(1, 1) : SmallScaleOf(id);
    m_pPicture->setScale(scale.x, scale.y);
    m_pValueLabel->setVisible(false);
}

// The giant symbol keeps its picture when it gets the multiplier's code; a jackpot's code changes
// the picture at both sizes.
void Vegas_Icon::setIconLabel(int64_t value) {
    if (value == Vegas::kMultiplierValue && !m_bBig) ShowPicture(PictureOf(Vegas::kMultiplier));
    if (Vegas::IsJackpotValue(value)) ShowPicture(PictureOf(Vegas::kMoney + static_cast<int>(value)));
    if (!m_pValueLabel) return;
    m_pValueLabel->setVisible(value > 0 && m_iIconId == Vegas::kMoney);
    if (!m_pValueLabel->isVisible()) return;

    m_pValueLabel->setString(BaseGlobal::GetMonyString(value, kShort));
    m_pValueLabel->setPosition(0, m_bBig ? 54 : 20);
    const float width = std::max(Vegas::WidthOf(m_pValueLabel.get()), 1.0f);
    // The giant label is fitted to a width of 270. A small one is fitted to 80 but never scaled
    // below 0.3, to stay legible: a text 200 wide gets 0.4, one 400 wide gets 0.3 and so spans
    // 120. The least width of 1 keeps an empty text from dividing by zero.
    m_pValueLabel->setScale(m_bBig ? 270 / width : std::max(80 / width, 0.3f));
}

void Vegas_Icon::setColor() {
    const bool isHeld = m_iIconId >= Vegas::kMajorSymbol && m_iIconId <= Vegas::kMultiplier;
    if (m_pPicture) m_pPicture->setColor(isHeld ? Color3B::WHITE : Color3B(155, 148, 148));
}

}  // namespace SLOTCOMMON_NS
