/*
 * Shows the offers of free games, and the short notice when more are added. A press on a card or
 * its dragon reaches OnClickEnter, which locks all offer buttons and hands the offer to the
 * theme's Choose. The room's answer comes through selectFreeGame and leads to ShowOutcome; Report
 * then tells the screen that it may go on.
 */
#include "slots/families/choice/ChoiceGame_PopUps.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

// --- the choice

Slot_PopUpStyle ChoiceGame_Choice::Style() const {
    // It has no time limit, since both the player and the room may take long.
    return {.sheets = {m_game.Own("freegame_ui.plist")},
            .dimmer = {.opacity = 0},
            .pictures = {{.name = m_game.Own("freegame_xz_bg.jpg")},
                         {.name = m_game.Own("freegame_xz_title.png"), .place = {0, m_fTitleHeight}}},
            .stay = Slot_PopUpStyle::kForEver};
}

// Both buttons carry the same offer as their tag, so it doesn't matter which is pressed.
ui::Button* ChoiceGame_Choice::AddOffer(int offer, const Size& size, const Vec2& cardPlace,
                                        float dragonHeight) {
    ui::Button* card = AddOfferButton(offer, FormatText("Offer%d", offer), size, cardPlace);
    AddOfferButton(offer, FormatText("Dragon%d", offer), size, {cardPlace.x, dragonHeight});
    return card;
}

ui::Button* ChoiceGame_Choice::AddOfferButton(int offer, const std::string& name, const Size& size,
                                              const Vec2& place) {
    ui::Button* button = CreateEmptyButton(size, name, [this](Ref* sender) { OnClickEnter(sender); });
    button->setTag(offer);
    AddPart(button, {}, place);
    m_vcButton.emplace_back(button);
    return button;
}

Sprite* ChoiceGame_Choice::AddToCard(Node* card, const std::string& picture, const Vec2& place) {
    return AddSlotPicture(card, picture, MiddleOf(*card) + place);
}

void ChoiceGame_Choice::OnClickEnter(Ref* sender) {
    // The search has to come before the lock, because it accepts only an enabled button. Any later
    // press finds none, so Choose runs at most once.
    const auto pressed = std::ranges::find_if(
        m_vcButton, [sender](const auto& button) { return button.get() == sender && button->isEnabled(); });
    for (const auto& button : m_vcButton) button->setEnabled(false);
    if (pressed != m_vcButton.end()) Choose((*pressed)->getTag());
}

void ChoiceGame_Choice::selectFreeGame(int freeGames) {
    if (std::exchange(m_bIsAnswered, true)) return;
    // A null sender matches no button, so this only locks them, in case the answer comes before a
    // press.
    OnClickEnter(nullptr);
    ShowOutcome(freeGames);
}

void ChoiceGame_Choice::Report() { m_pMainUILayer->CallBackSelectFreeGameEnd(); }

// --- more free games

Slot_PopUpStyle ChoiceGame_AddFreeGame::Style() const {
    return {.sheets = {m_game.Own("freegame_ui.plist")},
            .layers = {{.skeleton = ChoiceGame::kAddedSkeleton, .appear = 0}},
            .sound = m_game.Own("scatterfeature"),
            .stay = 2};
}

void ChoiceGame_AddFreeGame::Decorate() {
    // Picture and number share one node, so a single delay of 0.6 seconds brings them in together.
    Node* words = Node::create();
    words->setVisible(false);
    words->runAction(Sequence::create(DelayTime::create(0.6f), Show::create()));
    addChild(words);
    AddSlotPicture(words, m_game.Own("freegame_spins.png"), {0, 30});
    AddDigits(words, m_game.Own("freegame_num.fnt"), FormatText("+%d", m_iSpins), {0, -30})
        ->setName("PopUpSpins");
}

}  // namespace SLOTCOMMON_NS
