/*
 * Offers seven dragons and plays what comes of the choice. Decorate lays out the cards, their
 * dragons and one skeleton for the outcome, and Choose sends the offer to the room. ShowOutcome
 * then starts a chain of timers: the mystery card if it was taken, the outcome, the fire on the
 * main screen, and closing. In a replay the recorded offer sets this off without a tap.
 */
#include "slots/themes/pearl/Pearl_PopUps.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/pearl/Pearl_GameLogic.h"
#include "slots/themes/pearl/Pearl_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kOfferScale = 0.95f;
constexpr int kMysteryTurns = 28, kOutcomeWaits = 34;  // animations

}  // namespace

void Pearl_EffectFreeGameEnter::Decorate() {
    for (int offer = 0; offer < Pearl::kOffers; ++offer) AddDragon(offer);
    m_pOutcome = AddSkeleton(this, Pearl::kChoiceSkeleton, {.loop = kOutcomeWaits}, {}, 110);
    // Comes last, as it looks for the buttons that AddDragon has made.
    if (Pearl_GameLogic::shareGameLogic()->IsInReplayGame()) ChooseAsRecorded();
}

void Pearl_EffectFreeGameEnter::AddDragon(int offer) {
    const Pearl_Offer& look = *Pearl_Offer::Of(offer);
    // Centres the seven cards 180 apart: offer 0 stands at -540, offer 3 at 0 and offer 6 at 540.
    const float x = 180.0f * offer - 540;
    const bool isMystery = offer == Pearl::kMysteryOffer;
    ui::Button* card = AddOffer(offer, {167, 240}, {x, 130}, look.dragonHeight);
    card->setScale(kOfferScale);
    AddToCard(card, look.caption, {0, isMystery ? 30.0f : 14.0f});
    if (isMystery) {
        m_pMysteryButton = card;
        m_pMysteryCaption = AddToCard(card, "pearl_freegame_xz_dragon_PL_zi.png", {1, 15});
    }
    // Decorate adds the offers in rising order, so a dragon's index here is its offer.
    // CallBackAniSelectEnd relies on that.
    m_vcDragon.emplace_back(AddSkeleton(this, Pearl::kChoiceSkeleton, {.loop = look.waiting}, {}, look.z));

    ExSkeletonAnimation* intro = AddSkeleton(this, Pearl::kChoiceSkeleton, {look.intro}, {x, 160}, 200);
    intro->setScale(kOfferScale);
    RemoveAfter(intro, SecondsOf(intro, look.intro));
}

void Pearl_EffectFreeGameEnter::ChooseAsRecorded() {
    if (Pearl_GameLogic::m_baseInfo.iOffer != Pearl::kMysteryOffer) {
        OnClickEnter(nullptr);
        return Choose(1);
    }
    // Taps are turned off while the replay waits to press the mystery button itself.
    for (const auto& part : getChildren())
        if (auto* button = dynamic_cast<ui::Button*>(part.get())) button->setTouchEnabled(false);
    RunLater(this, 1.5f, [this] { OnClickEnter(m_pMysteryButton.get()); });
}

void Pearl_EffectFreeGameEnter::Choose(int offer) {
    if (offer == Pearl::kMysteryOffer) {
        m_pMysteryCaption->setVisible(false);
        // Loops while the room's answer is awaited; CallBackRandomDragous then hangs the drawn
        // pictures on it.
        m_pMysteryCard = AddSkeleton(this, Pearl::kChoiceSkeleton, {.loop = kMysteryTurns}, {0, 40}, 100);
    }
    Pearl_GameLogic::shareGameLogic()->SendSelectFreeGameReq(offer);
}

void Pearl_EffectFreeGameEnter::ShowOutcome(int freeGames) {
    if (Pearl_GameLogic::m_baseInfo.iOffer != Pearl::kMysteryOffer) return PlayOutcome();
    CallBackRandomDragous(freeGames);
    RunLater(this, 2.5f, [this] { PlayOutcome(); });
}

void Pearl_EffectFreeGameEnter::CallBackRandomDragous(int freeGames) {
    // There is no card unless Choose was called with the mystery offer.
    if (!m_pMysteryCard) return;
    // The number of games and the row of multipliers are part of the picture names: 10 games ask
    // for pearl_freegame_10.png. The plus makes a plain value of a packed field, to which a
    // reference cannot bind.
    const Slot_PopUpStyle::Picture faces[] = {
        {FormatText("pearl_freegame_%d.png", freeGames), "zi1_1", {0, -3}},
        {"pearl_freegame_zi2.png", "zi2", {0, -15}},
        {"pearl_freegame_zi3.png", "zi3", {}, kOfferScale},
        {FormatText("pearl_freegame_BS_%d.png", +Pearl_GameLogic::m_baseInfo.iMultipleRow),
         "zi4",
         {},
         kOfferScale}};
    for (const Slot_PopUpStyle::Picture& face : faces) {
        Sprite* picture = CreateSlotPicture(face.name);
        picture->setName(face.name);
        picture->setPosition(face.place);
        picture->setScale(face.scale);
        AttachToSlot(m_pMysteryCard.get(), face.slot, picture);
    }
    PlayMotion(m_pMysteryCard.get(), {kMysteryTurns});
}

void Pearl_EffectFreeGameEnter::PlayOutcome() {
    constexpr float kBeforeItsEnd = 2.6f;
    const Pearl_Offer* offer = Pearl_Offer::Chosen();
    const float seconds = offer ? PlayMotion(m_pOutcome.get(), {offer->outcome}) : 0;
    // The next step overlaps the end of the outcome: one of 4 s is left after 1.4 s. A shorter one
    // than 2.6 s, or no offer at all, gives 0 instead of a negative delay.
    RunLater(this, std::max(seconds - kBeforeItsEnd, 0.0f), [this] { CallBackAniSelectEnd(); });
}

void Pearl_EffectFreeGameEnter::CallBackAniSelectEnd() {
    // An offer that is not null also has an index that fits m_vcDragon. A dragon waiting with
    // animation 14 goes on to 15.
    if (const Pearl_Offer* offer = Pearl_Offer::Chosen())
        PlayMotion(m_vcDragon[Pearl_GameLogic::m_baseInfo.iOffer].get(), {offer->waiting + 1});
    if (m_pMainUILayer) Screen<Pearl_MainUILayer>()->CallBackAniFire();
    RunLater(this, 1.6f, [this] { CallBackSelectFreeEnd(); });
    Slot_BaseSound::PlayEffectSound("pearl_enter_free");
}

Slot_PopUpStyle Pearl_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = ChoiceGame_Win::Style();
    style.amount.scale = 0.75f;
    style.amount.maxWidth = 525;
    return style;
}

}  // namespace SLOTCOMMON_NS
