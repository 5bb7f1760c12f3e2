/*
 * Shows the choice of free games and the windows that count up a win. A tap merely sends a
 * request; the room's answer reaches ShowOutcome, which starts a chain of selector, dragon and
 * fire, each step beginning before the last one has ended. The option found there steers the rest
 * of the chain, and the end of the fire closes the window. The two result windows take the
 * family's style and change its amounts and title.
 */
#include "slots/themes/vozo/Vozo_PopUps.h"

#include "common/GlobalGameInfo.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vozo/Vozo_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

struct OfferCard {
    const char *title, *number;
};
// A card's place in this table is its offer number, which sets its position on the screen too.
// Reordering the rows therefore moves offers as well as pictures.
constexpr OfferCard kOfferCards[] = {{"vozo_freegame_xz_dragon_BK_zi.png", "30"},
                                     {"vozo_freegame_xz_dragon_PL_zi.png", "40"},
                                     {"vozo_freegame_xz_dragon_BU_zi.png", "60"},
                                     {"vozo_freegame_xz_dragon_RD_zi.png", "75"},
                                     {"vozo_freegame_xz_dragon_GN_zi.png", "120"}};
// Above the dragons, whose highest z is 100. The fire uses it as well.
constexpr int kSelectorZ = 110;

// Longer amounts get smaller letters: 250,000,000 falls in the row from 100,000,000 and is drawn
// at 0.7. From ten billion on, each window gives its own scale to suit its width.
std::vector<Slot_PopUpStyle::ScaleFrom> AmountScales(float ofLongest) {
    return {{10'000'000'000, ofLongest},
            {1'000'000'000, 0.62f},
            {100'000'000, 0.7f},
            {10'000'000, 0.8f},
            {1, 0.9f}};
}

}  // namespace

// --- the choice

void Vozo_EffectFreeGameEnter::Decorate() {
    for (int offer = 0; offer < std::ssize(kOfferCards); ++offer) AddCard(offer);
    for (const Vozo_Option& option : Vozo_Option::All())
        m_dragons[option.freeGames] =
            AddSkeleton(this, Vozo::kChoiceSkeleton, {.loop = option.waiting}, {}, option.z);
    // Animation 26 loops until ShowOutcome replaces it with that of the chosen option.
    m_pSelector = AddSkeleton(this, Vozo::kChoiceSkeleton, {.loop = 26}, {}, kSelectorZ);
    // In a replay the click and the request are made here, with the fixed offer 1. This stands
    // last because the answer plays the selector and the dragons, which must exist by then.
    if (!Vozo_GameLogic::shareGameLogic()->IsInReplayGame()) return;
    OnClickEnter(nullptr);
    Vozo_GameLogic::shareGameLogic()->SendSelectFreeGameReq(1);
}

void Vozo_EffectFreeGameEnter::AddCard(int offer) {
    // Five cards 200 apart run from -400 to 400, centred on the window.
    ui::Button* card = AddOffer(offer, {180, 240}, {200.0f * offer - 400, 130}, -130);
    AddToCard(card, kOfferCards[offer].title, {0, 14});
    Label* number = Label::createWithBMFont("vozo_freegame_xz_hb_num.fnt", kOfferCards[offer].number);
    number->setPosition(g_GlobalGameInfo.m_iLanguageType == 2 ? 96 : 106, 12);
    AddToCard(card, "vozo_freegame_xz_hb.png", {0, -100})->addChild(number);
}

void Vozo_EffectFreeGameEnter::Choose(int offer) {
    Slot_BaseSound::PlayEffectSound("slot_bonusSelect_lanterns47");
    Vozo_GameLogic::shareGameLogic()->SendSelectFreeGameReq(offer);
}

void Vozo_EffectFreeGameEnter::PlayThen(ExSkeletonAnimation* skeleton, const Clip& clip, float early,
                                        void (Vozo_EffectFreeGameEnter::*next)()) {
    // A clip of 3 seconds with 2.3 early calls the next step after 0.7. A clip shorter than that
    // would give a negative delay, so it becomes 0.
    RunLater(this, std::max(PlayMotion(skeleton, {clip}) - early, 0.0f), [this, next] { (this->*next)(); });
}

void Vozo_EffectFreeGameEnter::ShowOutcome(int freeGames) {
    m_pOption = Vozo_Option::Of(freeGames);
    // An unknown number of games has no selector animation or dragon to play, so the chain begins
    // at the fire.
    if (!m_pOption) return scheduleSelectEnd();
    PlayThen(m_pSelector.get(), m_pOption->selected, 2.3f, &Vozo_EffectFreeGameEnter::CallBackAniSelectEnd);
}

void Vozo_EffectFreeGameEnter::CallBackAniSelectEnd() {
    // m_pOption isn't null here, as ShowOutcome leaves earlier in that case. Decorate made a
    // dragon for every option, so the lookup finds one. For 20 games, waiting is 13 and animation
    // 14 follows.
    PlayThen(m_dragons[m_pOption->freeGames].get(), m_pOption->waiting + 1, 0.4f,
             &Vozo_EffectFreeGameEnter::scheduleSelectEnd);
}

void Vozo_EffectFreeGameEnter::scheduleSelectEnd() {
    Slot_BaseSound::PlayEffectSound("vozo_enter_free");
    // The fire gets a skeleton of its own, so the dragon can finish beneath it. Without an option
    // the first row's fire is used, and the window still closes.
    PlayThen(AddSkeleton(this, Vozo::kChoiceSkeleton, {}, {}, kSelectorZ),
             (m_pOption ? *m_pOption : Vozo_Option::All().front()).fire, 1.1f,
             &Vozo_EffectFreeGameEnter::CallBackSelectFreeEnd);
}

// --- the results

Slot_PopUpStyle Vozo_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = ChoiceGame_Win::Style();
    style.amountScales = AmountScales(0.46f);
    return style;
}

void Vozo_EffectFreeGameWin::AddTitle(Node* content) {
    Label* spins = Label::createWithBMFont("vozo_freegame_num.fnt", std::to_string(m_iSpins));
    spins->setScale(0.8f);
    spins->setPosition(72, 30);
    // The number is a child of the picture, so its place is measured from the picture's corner and
    // it moves along.
    AddSlotPicture(content, "vozo_js_freegame.png", {0, -144})->addChild(spins);
}

Slot_PopUpStyle Vozo_EffectBonusWin::Style() const {
    Slot_PopUpStyle style = ChoiceGame_Win::Style();
    // The amount moves down to -120 to leave room for the title at -40.
    style.amount.place = {0, -120};
    style.amountScales = AmountScales(0.56f);
    style.stay = 0.1f;
    return style;
}

void Vozo_EffectBonusWin::AddTitle(Node* content) {
    constexpr const char* kTitles[] = {"vozo_js_jp_mini.png", "vozo_js_jp_minor.png", "vozo_js_jp_major.png",
                                       "vozo_js_jp_grand.png"};
    // The jackpots begin at 1 and the titles at 0. A number outside the four gets no title, which
    // keeps the index within the array.
    if (m_iBonusType >= Vozo::kMini && m_iBonusType <= Vozo::kGrand)
        AddSlotPicture(content, kTitles[m_iBonusType - Vozo::kMini], {0, -40});
}

}  // namespace SLOTCOMMON_NS
