#include "slots/themes/thor/Thor_Icon.h"

#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

// With its lower left corner there.
static void DrawFromCorner(Sprite* sprite, const std::string& picture, const Vec2& corner = {}) {
    ChangeSlotPicture(sprite, picture);
    const Size size = sprite->getContentSize();
    sprite->setPosition(corner + Vec2(size.width, size.height) / 2);
    sprite->setVisible(true);
}

static float GetIconScale(int rows) {
    return rows == 4 ? 0.9f : rows == 5 ? 0.75f : rows == 6 ? 0.65f : rows == 7 ? 0.5f : 1;
}

void Thor_Icon::onEnter() {
    Slot_PictureIcon::onEnter();
    m_pBackSpr = Sprite::create();
    addChild(m_pBackSpr.get(), -1);
    m_pWildWordSpr = Sprite::create();
    addChild(m_pWildWordSpr.get());
}

void Thor_Icon::Clear() {
    m_bFillsColumn = false;
    m_pBackSpr->setVisible(false);
    m_pWildWordSpr->setVisible(false);
    m_pPicture->setScale(1);
}

std::string Thor_Icon::PictureOfSymbol(const char* ending) const {
    if (m_iIconId == kWildSymbol) return "thor_1_1.png";
    return FormatText("thor_%d_%d%s.png", m_iIconId, m_bIsOnTop ? Thor::kTopCells : m_iIconRows, ending);
}

void Thor_Icon::setIcon(int code) {
    constexpr int kInFront = 50;
    m_iScatterLetter = -1;
    if (code < kWildSymbol || code > Thor::kLastCode) return;
    Clear();
    m_iIconId = code > Thor::kHammer ? Thor::kScatter : code;
    if (m_iIconId == Thor::kScatter) {
        m_iScatterLetter = code - Thor::kFirstLetter;
        setLocalZOrder(kInFront);
        return ShowScatter(FormatText("thor_0_%d.png", m_bIsOnTop ? 1 : m_iIconRows),
                           m_bIsOnTop ? Vec2(-5, -7) : Vec2(-4, -8),
                           FormatText("thor_scatter_%d.png", m_iScatterLetter), 3);
    }
    if (code == kWildSymbol && !m_bIsOnTop) return ShowColumnWild();
    if (code != Thor::kHammer)
        return DrawFromCorner(m_pPicture.get(), PictureOfSymbol(""),
                              {0, m_bIsOnTop && code != kWildSymbol ? -1.0f : 0.0f});
    // With a single cell its left half is outside the reel.
    const bool isCut = m_bIsOnTop && getCellCount() == 1;
    DrawFromCorner(m_pPicture.get(), "thor_12_1.png", {isCut ? -Thor::kColumnDistance : 0, -13});
}

void Thor_Icon::setMhIcon(int symbol) {
    m_iScatterLetter = -1;
    m_iIconId = symbol;
    if (symbol < Thor::kScatter || symbol > Thor::kLastPaying) return;
    Clear();
    if (symbol != Thor::kScatter) return DrawFromCorner(m_pPicture.get(), PictureOfSymbol("_2"));
    ShowScatter(m_bIsOnTop ? "thor_0_1_2.png" : FormatText("thor_0_%d_02.png", m_iIconRows), {},
                FormatText("thor_scatter_%d_02.png", Random::between(0, 3)), 0);
}

// In free games it has no letter.
void Thor_Icon::ShowScatter(const std::string& base, const Vec2& shift, const std::string& letter,
                            float lift) {
    DrawFromCorner(m_pBackSpr.get(), base, shift);
    ChangeSlotPicture(m_pPicture.get(), letter);
    m_pPicture->setScale(GetIconScale(m_iIconRows));
    m_pPicture->setPosition(m_pBackSpr->getPosition() + Vec2(0, lift));
    m_pPicture->setVisible(ScreenState::Base().iGameType != 1);
}

void Thor_Icon::ShowColumnWild() {
    m_bFillsColumn = true;
    DrawFromCorner(m_pBackSpr.get(), "thor_13.png");
    DrawFromCorner(m_pPicture.get(), FormatText("thor_13_%d.png", m_iIconRows));
    DrawFromCorner(m_pWildWordSpr.get(), "thor_13_wilds.png");
    const float middle = m_pBackSpr->getPositionX();
    m_pBackSpr->setPosition(middle - 7, Thor::kReelHeight / 2);
    m_pPicture->setPosition(middle - 6, 120);
    m_pWildWordSpr->setPosition(middle - 7, 51);
}

}  // namespace SLOTCOMMON_NS
