/*
 * Builds the pop-ups that open and close the features: free games, the pick bonus and respins.
 * Style() describes what the framework can lay out by itself, and Decorate() adds what needs
 * measuring or an animation of its own. The helpers at the top give them a common look: a title
 * animation, a framed amount that fades in, and parts that pulse. Results may count up through
 * ShowAmount, end in OnCounted, and hand control back to the main screen through Report.
 */
#include "slots/themes/vegas/Vegas_PopUps.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/rules/SlotPrizes.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vegas/VegasArt.h"
#include "slots/themes/vegas/Vegas_MainUILayer.h"

namespace SLOTCOMMON_NS {

using Vegas::WidthOf;

namespace {

constexpr const char *kTitleAni = "eff_spine_xk_slot_vn_tsk", *kAmountFont = "vegas_fgenter_font_d.fnt",
                     *kWordFont = "vegas_fgenter_font1_d.fnt";
constexpr const char *kYouWin = "vegas_fgenter_youwin.png", *kColon = "vegas_totalwin_maohao.png",
                     *kGrandWord = "vegas_totalwin_grand.png", *kInTheWord = "vegas_fgenter_in2.png";
constexpr float kAmountWidth = 600, kAmountScale = 0.8f;

// The title plays clip 0 and then repeats clip 3, or stops after the first if titleLoops is false.
// The button stays hidden while an amount is counting.
Slot_PopUpStyle TitledStyle(const char* button = "vegas_fgenter_btn2.png", bool titleLoops = true) {
    constexpr int kAppear = 0, kLoop = 3;
    return {
        .sheets = {"Vegas_fgenter_ui.plist", "Vegas_word_ui.plist"},
        .layers = {{kTitleAni, kAppear, titleLoops ? Clip(kLoop) : Clip()}},
        .amount = {.font = kAmountFont, .scale = kAmountScale, .maxWidth = kAmountWidth},
        .button = {.picture = button, .place = {0, -197}, .whileCounting = Slot_PopUpStyle::Button::kHidden}};
}

// Grows and shrinks the node three times, with a wait before and 3 seconds after each. It takes
// the scale that the node has now as its resting size, so scale the node before calling this. Just
// the x scale is read and then used for both directions, so the node has to be scaled evenly.
Node* Pulse(Node* node, float wait, float growth = 1.1f) {
    const float scale = node->getScaleX();
    node->runAction(
        Repeat::create(Sequence::create(DelayTime::create(wait), ScaleTo::create(0.2f, growth * scale),
                                        ScaleTo::create(0.2f, scale), DelayTime::create(3)),
                       3));
    return node;
}

std::string CoinsText(int64_t coins) { return ComMethod::GetMonyString(coins, kGrouped); }

// The art comes with either one picture for these words or separate ones. The sheet has to be in
// the cache before this is asked.
bool HasInTheWord() { return SpriteFrameCache::getInstance()->findSpriteFrame(kInTheWord); }

Node* AddAmountFrame(Node* popUp, const Vec2& place, float width = 660) {
    return AddSlotStretched(popUp, "vegas_totalwin_bg.png", {width, 143}, place, {49, 72, 1, 1});
}

Label* AddFadingAmount(Node* parent, int64_t amount, const Vec2& place) {
    Label* label = AddDigits(parent, kAmountFont, CoinsText(amount), place);
    label->setName("PopUpAmount");
    ComMethod::SetLabelScaleByMaxWidth(label, kAmountWidth, 0, kAmountScale);
    // FadeIn starts from the present opacity, so without this the amount would be there at once.
    label->setOpacity(0);
    label->runAction(FadeIn::create(0.5f));
    return label;
}

// The amount in its frame, below "YOU WIN". Both pulse.
Label* AddTitledAmount(Node* popUp, const Vec2& title, float y, int64_t amount, float width = 660) {
    // The amount is a child of the frame and so pulses with it. Its place counts from the frame's
    // lower left corner, hence half the width: 230 for a frame of 460.
    Node* frame = Pulse(AddAmountFrame(popUp, {0, y}, width), 1);
    Pulse(AddSlotPicture(popUp, kYouWin, title), 0.5f);
    return AddFadingAmount(frame, amount, {width / 2, 74.5f});
}

// Meant for a result that counts: the OnCounted of free games and of respins stops this music
// again.
void PlayResultMusic(const char* name) {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic(name, true);
}

// In a line of a sum: a word that ends there, and an amount that begins there.
Node* AddTermWord(Node* line, const char* picture, float end) {
    Node* word = AddSlotPicture(line, picture, {end, 0});
    word->setAnchorPoint({1, 0.5f});
    return word;
}

// Anchored at its left edge, so that the amount grows to the right while it counts and its start
// stays in line.
Label* AddTermAmount(Node* line, const char* font, int64_t amount, float start, float scale) {
    Label* label = AddDigits(line, font, CoinsText(amount), {start, 5}, {.scale = scale});
    label->setAnchorPoint({0, 0.5f});
    label->setAdditionalKerning(-8);
    return label;
}

}  // namespace

// --- free games

Slot_PopUpStyle Vegas_EffectFreeGameEnter::Style() const {
    Slot_PopUpStyle style = TitledStyle("vegas_fgenter_btn.png");
    style.pictures = {{.name = "vegas_fgenter_fg.png", .place = {0, -112}}};
    style.sound = "game_fvo";
    style.stay = 6;
    return style;
}

// The amount here is the number of free games, not coins, so a narrower frame will do.
void Vegas_EffectFreeGameEnter::Decorate() { AddTitledAmount(this, {0, 111}, 5, Vegas::kFreeGames, 460); }

// There's no amount to count: the text consists of two pictures, raised by their z above the
// animation.
Slot_PopUpStyle Vegas_EffectAddFreeGame::Style() const {
    return {.layers = {{.skeleton = "eff_spine_TS_vegas_bj", .loop = 0, .place = {0, -70}}},
            .pictures = {{.name = "eff_win_freespins3_d.png", .place = {0, 70}, .scale = 0.5f, .z = 1},
                         {.name = "eff_win_freespins_d.png", .place = {0, -70}, .scale = 0.65f, .z = 1}},
            .sound = "vegas2_freegame_plus",
            .stay = 3};
}

void Vegas_EffectAddFreeGame::Decorate() {
    m_pMainAni->setScale(3.6f);
    AddSlotPicture(this, "eff_win_freespins_box_d.png")->setScale(0.65f, 0.6f);
    // A second sound on top of the one that the style names.
    Slot_BaseSound::PlayEffectSound("game_fvo");
}

Slot_PopUpStyle Vegas_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = TitledStyle();
    style.counting = {.touchAfter = 1.5f, .hint = true, .touchCollects = true};
    return style;
}

// The label made here becomes m_pMoneyLabel in place of one from the style, because it has to sit
// inside the pulsing frame.
void Vegas_EffectFreeGameWin::Decorate() {
    m_pMoneyLabel = AddTitledAmount(this, {0, 111}, 5, m_llWinMoney);
    AddSpins();
    PlayResultMusic("vegas2_freegame_result");
}

// Puts the number of games between two words and lets the whole line pop up after 0.1 seconds.
void Vegas_EffectFreeGameWin::AddSpins() {
    Node* line = PutAt(this, Node::create(), {-113, -112});
    const Label* spins = AddDigits(line, kWordFont, std::to_string(m_iSpins), {0, 6});
    const auto addBeside = [&](const char* picture, float side) {
        Node* word = AddSlotPicture(line, picture);
        // Half of both widths and a gap of 10: beside a number 60 wide, a word 100 wide has its
        // middle 90 away. The distance follows the number, so one digit or three leave the same
        // gap.
        word->setPositionX(side * ((WidthOf(spins) + WidthOf(word)) / 2 + 10));
    };
    addBeside(HasInTheWord() ? kInTheWord : "vegas_fgenter_in.png", -1);
    addBeside("vegas_fgenter_fg.png", 1);
    line->setScale(0.1f);
    line->setVisible(false);
    line->runAction(Sequence::create(DelayTime::create(0.1f), Show::create(), ScaleTo::create(0.2f, 1)));
}

void Vegas_EffectFreeGameWin::OnCounted() {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseEffectFreeGameWin::OnCounted();
}

// --- the pick bonus

Slot_PopUpStyle Vegas_FeatureWin::Style() const {
    return TitledStyle("vegas_fgenter_btn2.png", m_llWinMoney > 0);
}

void Vegas_FeatureWin::OnClickGet(Ref*) {
    // Just the first click closes the pop-up, half a second later; exchange marks it as clicked in
    // the same step.
    if (!std::exchange(m_bClicked, true)) CloseIn(0.5f);
}

// The base gets the product as the win, and the two factors are kept for the formula: 5000 with a
// multiplier of 3 is a win of 15000.
Vegas_EffectBonusWin::Vegas_EffectBonusWin(Slot_BaseMainUILayer* screen, int multiplier, int64_t amount)
    : Vegas_FeatureWin(screen, SlotProduct<int64_t>(amount, multiplier)),
      m_iMultiplier(multiplier),
      m_llAmount(amount) {}

void Vegas_EffectBonusWin::Decorate() {
    AddAmountFrame(this, {});
    Pulse(AddSlotPicture(this, "vegas_mawin_tbzi.png", {0, 71}), 0.5f);
    const Node* word = Pulse(AddSlotPicture(this, "vegas_mawin_mazi.png", {0, 115}), 0);
    AddFadingAmount(this, m_llWinMoney, {0, 13});
    // Placed by the width of the word, so that the multiplier follows its right edge.
    AddDigits(this, kWordFont, std::to_string(m_iMultiplier), {WidthOf(word) / 2 + 20, 121},
              {.scale = 0.65f});

    const std::string product =
        FormatText("%s x %d = %s", CoinsText(m_llAmount), m_iMultiplier, CoinsText(m_llWinMoney));
    Label* formula = AddDigits(this, kWordFont, product, {0, -99.5f});
    // Has to come before Pulse, which takes the fitted scale as the resting size: at 0.7 the
    // formula grows to 0.742 and back.
    ComMethod::SetLabelScaleByMaxWidth(formula, 700, 0, 0.7f);
    Pulse(formula, 1, 1.06f);
}

void Vegas_EffectBonusWin::OnClickGet(Ref* sender) {
    Slot_BaseSound::StopBackGroundMusic();
    Vegas_FeatureWin::OnClickGet(sender);
}

// --- respins

Slot_PopUpStyle Vegas_EffectRespinEnter::Style() const { return {.layers = {{kTitleAni, 2}}, .stay = 1}; }

// The screen goes on with the respins from here.
void Vegas_EffectRespinEnter::Report() { Screen<Vegas_MainUILayer>()->CallBackEnterReSpinGame(); }

void Vegas_EffectGrandJp::Decorate() {
    AddTitledAmount(this, {0, 115}, -49, m_llWinMoney);
    // Both words hang on one node so that they pulse as one.
    Node* words = Pulse(PutAt(this, Node::create(), {-42, 60}), 1.5f);
    AddSlotPicture(words, kGrandWord, {-107, 0});
    AddSlotPicture(words, "vegas_totalwin_jackpot.png", {143, 0});
}

void Vegas_EffectGrandJp::Report() { Screen<Vegas_MainUILayer>()->CallBackGreadJpEnd(); }

// Splits the total into the Grand and the rest, and the base counts the rest alone. A total of
// 1700 with a Grand of 500 gives 1200 and 500; a Grand above the total is cut to it. The total
// must not be negative, as clamp needs its bounds in order. Every multiplier cell adds 2 to the
// factor, so three make x6, and 0 means that there's no factor.
Vegas_EffectRespinWin::Vegas_EffectRespinWin(Slot_BaseMainUILayer* screen, int64_t total, int64_t grand,
                                             int multiplierCells)
    : Vegas_FeatureWin(screen, total - std::clamp<int64_t>(grand, 0, total)),
      m_llGrand(total - m_llWinMoney),
      m_iMultiplier(2 * multiplierCells) {}

Slot_PopUpStyle Vegas_EffectRespinWin::Style() const {
    Slot_PopUpStyle style = Vegas_FeatureWin::Style();
    // Replaces the whole amount style, with its font and greatest width, since the sum has smaller
    // labels of its own.
    if (m_iMultiplier > 0) style.amount = {.scale = 0.55f};
    style.counting = {.touchAfter = 2,
                      .hint = true,
                      .hintHeight = Director::getInstance()->getWinSize().height / 2 - 297,
                      .skipStopsMusic = true,
                      .touchCollects = true};
    style.stay = kUsualStay;
    return style;
}

void Vegas_EffectRespinWin::Decorate() {
    // With a factor the win is spelled out as a sum; without one a single amount is enough.
    m_iMultiplier > 0 ? AddSum() : AddTotal();
    m_pButton->setVisible(false);
    PlayResultMusic("vegas2_bonus_result");
}

void Vegas_EffectRespinWin::AddTotal() {
    // The Grand was taken off in the constructor and is put back here, so this shows the full
    // total.
    m_pMoneyLabel = AddTitledAmount(this, {6, 129}, 32, m_llWinMoney + m_llGrand);
    if (HasInTheWord()) {
        AddSlotPicture(this, kInTheWord, {0, -67});
    } else {
        AddSlotPicture(this, "vegas_fgenter_the.png", {50, -67});
        AddSlotPicture(this, "vegas_fgenter_in.png", {-40, -67});
    }
    Pulse(AddSlotPicture(this, "vegas_fgenter_logo2.png", {0, -116}), 1.5f);
}

// Shows the values, the Grand if there is one, the factor, and the total under a bar. The factor
// applies to the values alone: 200 x 6 and a Grand of 500 make 1700. With a Grand the other lines
// move apart to make room for it.
void Vegas_EffectRespinWin::AddSum() {
    const bool hasGrand = m_llGrand > 0;
    const auto addLine = [this](float y) { return PutAt(this, Node::create(), {4, y}); };

    Node* values = addLine(hasGrand ? 98.3f : 82.3f);
    AddTermWord(values, "vegas_totalwin_flashspin.png", -31.5f);
    m_pBaseLabel = AddTermAmount(values, kWordFont, 0, -11.5f, 0.6f);
    if (hasGrand) AddGrand();

    Node* factor = addLine(hasGrand ? -14 : 10);
    const Node* colon = AddSlotPicture(factor, kColon, {-53, -5});
    AddSlotPicture(factor, "vegas_totalwin_cm.png", {-63 - WidthOf(colon), 0})->setScale(0.3f);
    AddDigits(factor, kWordFont, FormatText("x%d", m_iMultiplier), {WidthOf(colon) - 13, 2}, {.scale = 0.7f});

    AddSlotPicture(this, "vegas_fgenter_gangzi.png", {0, hasGrand ? -52.0f : -40.0f});
    Node* total = addLine(-90);
    AddTermWord(total, "vegas_totalwin_zi.png", -60);
    // Begins at the Grand and not at 0, because just the rest is counted up on top of it.
    m_pMoneyLabel = AddTermAmount(total, "vegas_xg_font2_d.fnt", m_llGrand, -50, 0.55f);
}

// The colon is the middle of this line: the word ends 10 to its left and the amount begins 20 to
// its right.
void Vegas_EffectRespinWin::AddGrand() {
    Node* line = PutAt(this, Node::create(), {-47, 45});
    const float half = WidthOf(AddSlotPicture(line, kColon)) / 2;
    AddTermWord(line, kGrandWord, -half - 10)->setScale(0.8f);
    AddTermAmount(line, kWordFont, m_llGrand, half + 20, 0.6f);
}

// Is given the count without the Grand. At 1200 of the example above, the total shows 1700 and the
// values show 200.
void Vegas_EffectRespinWin::ShowAmount(int64_t withoutGrand) {
    Vegas_FeatureWin::ShowAmount(withoutGrand + m_llGrand);
    // This label exists only in a sum, where the factor is at least 2, so the check also prevents
    // a division by zero. Fractions are dropped while counting: 1000 / 6 shows as 166.
    if (m_pBaseLabel) m_pBaseLabel->setString(CoinsText(withoutGrand / m_iMultiplier));
}

// The result music belongs to the counting and ends with it.
void Vegas_EffectRespinWin::OnCounted() {
    Slot_BaseSound::StopBackGroundMusic();
    Vegas_FeatureWin::OnCounted();
}

void Vegas_EffectRespinWin::Report() { Screen<Vegas_MainUILayer>()->CallBackRespinWinEnd(); }

}  // namespace SLOTCOMMON_NS
