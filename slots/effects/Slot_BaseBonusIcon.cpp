/*
 * Draws one card and turns it over to show its prize. rotation stores the value and runs two
 * quarter turns; funcRotation1 paints the face between them, and funcRotation2 leads to
 * funcRotation3, which tells the game if this was the last card.
 */
#include "slots/effects/Slot_BaseBonusIcon.h"

#include "common/pieces/Texts.h"
#include "slots/effects/Slot_BaseBonusGameLayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kCardSide = 142;
constexpr Vec2 kCardMiddle{kCardSide / 2, kCardSide / 2};

struct CardPrize {
    Color3B color;
    const char* name;
};
// From the value 1 on.
constexpr CardPrize kCardPrizes[] = {
    {{60, 179, 113}, "Mini"}, {{0, 191, 255}, "Minor"}, {{148, 0, 211}, "Major"}, {{255, 215, 0}, "Grand"}};

}  // namespace

Slot_BaseBonusIcon::Slot_BaseBonusIcon(Slot_BaseBonusGameLayer* game) : m_pBonusLayer(game) {}

void Slot_BaseBonusIcon::onEnter() {
    PZGameLayer::onEnter();
    CreateFace();
}

void Slot_BaseBonusIcon::CreateFace() {
    m_pCard = LayerColor::create({255, 215, 0, 255}, kCardSide, kCardSide);
    // A layer normally takes its position as its lower left corner. With this off, the card lies
    // centred on the point that SetCardSize answers.
    m_pCard->setIgnoreAnchorPointForPosition(false);
    m_pCard->setAnchorPoint({0.5f, 0.5f});
    PutAt(this, m_pCard.get(), SetCardSize({kCardSide, kCardSide}));
}

Vec2 Slot_BaseBonusIcon::SetCardSize(const Size& size) {
    setContentSize(size);
    setIgnoreAnchorPointForPosition(false);
    setAnchorPoint({0.5f, 0.5f});
    return {size.width / 2, size.height / 2};
}

void Slot_BaseBonusIcon::rotation(int value) {
    m_iValue = value;
    // A theme without m_pCard turns the whole icon instead.
    Node* card = m_pCard ? m_pCard.get() : this;
    const auto quarterTurn = [] { return RotateBy::create(0.2f, Vec3{0, 90, 0}); };
    const auto showFace = [this, card] {
        funcRotation1();
        // At 90 degrees the card is edge-on and can't be seen. Jumping to -90 and turning on to 0
        // shows the new face the right way round instead of mirrored; the last component keeps the
        // card's tilt.
        card->setRotation3D({0, -90, card->getRotation()});
    };
    card->runAction(Sequence::create(quarterTurn(), CallFunc::create(showFace), quarterTurn(),
                                     CallFunc::create([this] { funcRotation2(); })));
}

void Slot_BaseBonusIcon::funcRotation1() {
    // Value 1 is the first entry, "Mini", and 4 is "Grand". Any other value leaves the face as it
    // was.
    if (!m_pCard || m_iValue < 1 || m_iValue > std::ssize(kCardPrizes)) return;
    const CardPrize& prize = kCardPrizes[m_iValue - 1];
    m_pCard->setColor(prize.color);
    AddText(m_pCard.get(), prize.name, {26}, kCardMiddle);
}

void Slot_BaseBonusIcon::funcRotation3() {
    if (m_bLast && m_pBonusLayer) m_pBonusLayer->CallBackRotationEnd();
}

void Slot_BaseBonusIcon::winning(int value) {
    constexpr float kSeconds = 0.3f;
    if (value != m_iValue || !m_pCard) return;
    auto* blink = Sequence::create(Hide::create(), DelayTime::create(kSeconds), Show::create(),
                                   DelayTime::create(kSeconds));
    // Each blink hides and shows the card for 0.3 seconds, so two take 1.2 and end with the card
    // visible.
    m_pCard->runAction(Repeat::create(blink, 2));
}

}  // namespace SLOTCOMMON_NS
