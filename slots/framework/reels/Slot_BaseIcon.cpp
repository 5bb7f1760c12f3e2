#include "slots/framework/reels/Slot_BaseIcon.h"

#include <array>

#include "common/pieces/Texts.h"
#include "framework/FormatText.h"
#include "slots/framework/reels/Slot_BaseRoller.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kSize = 142;
constexpr Color3B kUnknown{240, 248, 255};
constexpr std::array<Color3B, 16> kColors = {{
    {0, 0, 0},
    {128, 0, 0},
    {255, 0, 0},
    {255, 69, 0},
    {139, 69, 19},
    {255, 215, 0},
    {128, 128, 0},
    {124, 252, 0},
    {0, 128, 0},
    {0, 250, 154},
    {47, 79, 79},
    {0, 255, 255},
    {0, 191, 255},
    {65, 105, 225},
    {148, 0, 211},
    {255, 20, 147},
}};

}  // namespace

Slot_BaseIcon::Slot_BaseIcon(Slot_BaseRoller* reel) : m_pOwnerRoller(reel) { setCascadeColorEnabled(true); }

void Slot_BaseIcon::onEnter() {
    PZGameLayer::onEnter();
    m_pColorLayer =
        PutAt(this, LayerColor::create(Color4B(kUnknown), kSize, kSize), {-kSize / 2, -kSize / 2});
    m_pTextLabel = AddText(this, "", {32}, {});
    if (m_iIconId >= 0) Slot_BaseIcon::setIcon(m_iIconId);
}

void Slot_BaseIcon::setIcon(int id) {
    m_iIconId = id;
    const bool known = id >= 0 && static_cast<size_t>(id) < kColors.size();
    if (m_pColorLayer) m_pColorLayer->setColor(known ? kColors[id] : kUnknown);
    if (m_pTextLabel) m_pTextLabel->setString(FormatText("Item[%d]", id));
}

void Slot_BaseIcon::setColorMask(bool dark) { setColor(dark ? Color3B{127, 127, 127} : Color3B::WHITE); }

}  // namespace SLOTCOMMON_NS
