/*
 * Builds one cell of the wheel in two stages. initDate makes the picture and, except for the
 * GRAND, an empty holder for the prize. showTurnTableItem then clears and refills that holder from
 * value, so it can be called again after each change. Neither node gets a parent here; that is
 * left to the caller.
 */
#include "slots/themes/vodo/Slot_TurnItem.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"

namespace SLOTCOMMON_NS {

void Slot_TurnItem::initDate(int itsKind, int itsPosition) {
    kind = itsKind;
    position = itsPosition;
    frame = CreateSlotPicture(FormatText("vodo_jp_rollbg%d.png", kind));
    frame->setAnchorPoint({0.5f, 0});
    // The GRAND leaves before content is made, which is why showTurnTableItem has to check for
    // null.
    if (kind == Vodo::kGrand) return frame->setScale(0.7f);
    content = Node::create();
    content->setContentSize({68, 194});
    content->setAnchorPoint({0.5f, 0});
}

void Slot_TurnItem::showTurnTableItem() const {
    if (!content) return;
    content->removeAllChildren();
    kind == Vodo::kCoinPrize ? ShowCoins() : ShowMultiplier();
}

// The characters lie on their sides, from the rim to the hub.
void Slot_TurnItem::ShowCoins() const {
    constexpr float kStep = 46, kLongest = 190;
    const std::string text = ComMethod::GetMonyString(value, kWhole);
    const float length = text.size() * kStep;
    Node* column = Node::create();
    column->setScale(length > kLongest ? kLongest / length : 0.5f);
    column->setPosition(34, 136);
    content->addChild(column);
    for (size_t i = 0; i < text.size(); ++i) {
        // Centres the text on the column: three characters are 138 long and stand at 46, 0 and
        // -46.
        const Vec2 place(0, (length - kStep) / 2 - kStep * i);
        AddSlotPicture(column, FormatText("jp%s.png", text.substr(i, 1)), place)->setRotation(90);
    }
}

void Slot_TurnItem::ShowMultiplier() const {
    const std::string digits = std::to_string(value);
    Label* number = Label::createWithBMFont("vodo_jp_num2.fnt", digits);
    number->setScale(digits.size() == 1 ? 0.5f : 0.4f);
    number->setPosition(34, 160);
    content->addChild(number);
    AddSlotPicture(content.get(), "vodo_jp_rollbg1_1.png", {34, 120})->setScale(0.5f);
}

}  // namespace SLOTCOMMON_NS
