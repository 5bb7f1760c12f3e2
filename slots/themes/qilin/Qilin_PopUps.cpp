/*
 * Builds what covers the screen around free games: the pop-ups that announce, extend and pay them,
 * the coin flight and the rule pages. A pop-up hands over its look as a Slot_PopUpStyle, and
 * Decorate adds what the style does not hold. When free games begin, Decorate starts one flight
 * for each scatter value, and each landing ends in AddGames or RaiseMultiple, which change a
 * running number and show it through Announce. The number of values also sets when the button
 * appears.
 */
#include "slots/themes/qilin/Qilin_PopUps.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_Icon.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kIntroSkeleton = "eff_spine_QL_freespin", *kResultSkeleton = "eff_spine_QL_youwin";
constexpr const char *kPopUpFont = "Slot_qilin_js_num.fnt", *kPopUpButton = "QL_tc_bnt_bg2.png";
constexpr Vec2 kScatterRow{0, -180};
constexpr float kFirstFlight = 1.23f, kEachFlight = 0.3f;
constexpr float kCountScale = 0.92f, kMultipleScale = 0.42f;

}  // namespace

// --- free games begin

float Qilin_EffectFreeGameEnter::SecondsToButton() const {
    // The last flight sets off one step of 0.3 s before this moment. Four values leave at 1.23,
    // 1.53, 1.83 and 2.13 s, and the button comes at 2.43 s.
    return kFirstFlight + kEachFlight * m_vcValue.size();
}

Slot_PopUpStyle Qilin_EffectFreeGameEnter::Style() const {
    // The stay is built on SecondsToButton, so a longer row of flights does not use up the time
    // for the button: with four values it is 2.43 + 3.17 = 5.6 s.
    return {.dimmer = {.fadeIn = 0.1f},
            .layers = {{.skeleton = kIntroSkeleton,
                        .appear = "cx_down",
                        .loop = "loop",
                        .leave = "close_down",
                        .skin = "EN"}},
            .button = {kPopUpButton, "QL_tc_bnt_z1.png", "btn"},
            .sound = "qilin_free_trigger",
            .stay = SecondsToButton() + 3.17f,
            .leaving = {.seconds = 0.67f, .changeAt = 0.4f}};
}

// Rows are centred on kScatterRow, six at most in the first and all the rest in the second. With
// eight scatters, index 6 is place 0 of 2, so x is 118 * (0 - 0.5) = -59 and y is -180 - 110 =
// -290.
Vec2 Qilin_EffectFreeGameEnter::PlaceOfScatter(int index, int count) {
    constexpr int kFirstRow = 6;
    constexpr float kDistance = 118;
    const bool isSecondRow = index >= kFirstRow;
    const int inRow = isSecondRow ? count - kFirstRow : std::min(count, kFirstRow);
    const int place = isSecondRow ? index - kFirstRow : index;
    return kScatterRow + Vec2(kDistance * (place - (inRow - 1) / 2.0f), isSecondRow ? -110 : 0);
}

void Qilin_EffectFreeGameEnter::Decorate() {
    m_pCountLabel = AddNumber(
        {.font = kPopUpFont, .slot = "cishu", .place = {0, 20}, .scale = kCountScale, .isGrouped = false},
        m_iCount);
    m_pCountLabel->setName("PopUpSpins");
    Node* line = Node::create();
    AddSlotPicture(line, "QL_tc_jrfree_wz2.png", {-125, 4});
    m_pMultipleLabel = Label::createWithBMFont(kPopUpFont, "x1");
    m_pMultipleLabel->setAnchorPoint({0, 0.5f});
    m_pMultipleLabel->setScale(kMultipleScale);
    m_pMultipleLabel->setPosition(170, 16);
    line->addChild(m_pMultipleLabel.get(), 0, "PopUpMultiple");
    AddPart(line, "xiazi", {0, 75});
    for (int index = 0; index < std::ssize(m_vcValue); ++index) FlyScatter(index);
    RemoveAfter(AddSkeleton(this, kIntroSkeleton, {"cx_up"}), 1.27f);

    m_pButton->setVisible(false);
    RunLater(this, SecondsToButton(), [this] {
        // The fade starts from opacity 0, which has to be set before Show, or the button would
        // appear at full strength at once.
        m_pButton->setOpacity(0);
        m_pButton->runAction(Sequence::create(Show::create(), FadeIn::create(0.3f)));
    });
}

void Qilin_EffectFreeGameEnter::FlyScatter(int index) {
    constexpr float kVanishing = 0.1f;
    const int value = m_vcValue[index];
    // A value below kMultiplierScatter is itself a number of games; one from there up counts as a
    // single step of the multiplier, whatever its size.
    const bool multiplies = value >= Qilin::kMultiplierScatter;
    Node* icon = make<Qilin_Icon>()->setScatterIcon(value);
    const auto arrive = [this, icon, value, multiplies] {
        if (multiplies) return RaiseMultiple();
        AddGames(value);
        icon->runAction(Spawn::create(FadeOut::create(kVanishing), ScaleTo::create(kVanishing, 1.5f)));
    };
    // A scatter of games stays for the 0.1 s that its fade takes; a multiplier has no action to
    // run and needs no stay.
    FlyWithTrail(this, {.from = PlaceOfScatter(index, static_cast<int>(m_vcValue.size())),
                        .to = kScatterRow + (multiplies ? Vec2(300, 80) : Vec2(0, 280)),
                        .delay = kFirstFlight + kEachFlight * index,
                        .ease = multiplies ? TrailFlight::kEven : TrailFlight::kSquareIn,
                        .cargo = icon,
                        .endScale = multiplies ? 0.5f : 1,
                        .stay = multiplies ? 0 : kVanishing,
                        .onArrival = arrive});
}

void Qilin_EffectFreeGameEnter::AddGames(int games) {
    Announce(m_pCountLabel.get(), std::to_string(m_iCount += games), kCountScale, "jia_fk", {0, 130});
}

// The multiple is raised before it is printed: it starts at 1, so the first landing shows x2.
void Qilin_EffectFreeGameEnter::RaiseMultiple() {
    Announce(m_pMultipleLabel.get(), FormatText("x%d", ++m_iMultiple), kMultipleScale, "x_fk", {301, -101});
}

void Qilin_EffectFreeGameEnter::Announce(Label* label, const std::string& text, float scale,
                                         const char* flash, const Vec2& place) {
    Slot_BaseSound::PlayEffectSound("qilin_scatter_fly");
    RemoveAfter(AddSkeleton(this, kIntroSkeleton, {flash}, place), 0.87f);
    if (!label) return;
    label->setString(text);
    // Landings can follow each other by 0.3 s, but a bounce takes 0.1 + 0.13 + 0.14 = 0.37 s. The
    // old one is stopped so that two don't pull at the scale, and as ScaleTo aims at absolute
    // sizes, the new one still ends at the given scale.
    label->stopAllActions();
    label->runAction(Sequence::create(ScaleTo::create(0.1f, 1.5f * scale),
                                      ScaleTo::create(0.13f, 0.7f * scale), ScaleTo::create(0.14f, scale)));
}

// --- they grow, and end

Slot_PopUpStyle Qilin_EffectAddFreeGame::Style() const {
    constexpr const char* kSkeleton = "eff_spine_mj1_cftc";
    // The dimmer starts to fade at 1.8 s and needs 0.2 s, which ends it with the stay of 2 s. From
    // ten spins on, the number is drawn at 0.7 because it has a second digit.
    return {.sheets = {"Qilin_btn_ui.plist", "Qilin_game_word_ui.plist"},
            .dimmer = {.fadeIn = 0.1f, .fadeOut = 0.2f, .outAt = 1.8f},
            .layers = {{kSkeleton, "zccf_d"}, {kSkeleton, "zccf_u"}},
            .pictures = {{"slots_mj1_free2_word.png", "freegames"}},
            .spins = {.font = "slots_mj1_free_num.fnt",
                      .slot = "cishu",
                      .scale = m_iSpins > 9 ? 0.7f : 1,
                      .isGrouped = false},
            .sound = "Qilinx_free_trigger",
            .stay = 2};
}

Slot_PopUpStyle Qilin_EffectFreeGameWin::Style() const {
    return {
        .dimmer = {.fadeIn = 0.1f},
        .layers = {{.skeleton = kResultSkeleton, .appear = "cx_down", .loop = "loop", .skin = "EN"}},
        .pictures = {{"QL_tc_js_wz_cs2.png", "freespins", {30, 0}}, {"QL_tc_js_wz_cs1.png", "in", {-30, 0}}},
        .spins = {.font = kPopUpFont, .slot = "cishu", .place = {0, 10}, .scale = 0.42f, .isGrouped = false},
        .amount = {.font = kPopUpFont, .slot = "jine", .place = {0, 20}, .scale = 0.5f},
        .button = {.picture = kPopUpButton,
                   .caption = "QL_tc_bnt_z2.png",
                   .slot = "btn",
                   .whileCounting = Slot_PopUpStyle::Button::kSkips},
        .counting = {.tick = "Qilin_score_roll.wav",
                     .endStopsSounds = true,
                     .touchAfter = 1.5f,
                     .hint = true,
                     .hintHeight = 30},
        .stay = 2};
}

void Qilin_EffectFreeGameWin::Decorate() {
    RemoveAfter(AddSkeleton(this, kResultSkeleton, {"cx_up"}), 1.33f);
}

void Slot_QiLinEffectFlyGoldNew::onEnter() {
    // Calls PZGameLayer directly and passes over the class in between. The sequence below sets the
    // timing: the coins wait 0.6 s, reach Target() at 1 s, where firstFlyEnd is called, and
    // scheduleAllFlyEnd follows at 1.7 s.
    PZGameLayer::onEnter();
    AddSkeleton(this, "vorn_collectcoins_EFF_universal", {"animation"})
        ->runAction(Sequence::create(DelayTime::create(0.6f), MoveTo::create(0.4f, Target()),
                                     CallFunc::create([this] { firstFlyEnd(); }), DelayTime::create(0.7f),
                                     CallFunc::create([this] { scheduleAllFlyEnd(); })));
    Slot_BaseSound::PlayEffectSound("game_sha_money_1");
}

// --- the rules

Qilin_RuleUILayer::Qilin_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen,
                           {.sheets = {"qilin_rule_ui.plist"},
                            .scene = "qilin_rule_node.csb",
                            .pageView = "PageView_1",
                            .titleNode = "rule_tatle",
                            .pages = Slot_RulePagesStyle::Numbered(3, {.title = "QL_rule_fbt_%d.png"}),
                            .dots = {.litNode = "QL_rule_qy2_4", .first = {-62, -220}, .step = 62},
                            .previous = {"left_btn"},
                            .next = {"right_btn"},
                            .close = {.node = "bace_btn", .caption = "QL_rule_bnt_z3.png"},
                            .zOrder = 1}) {}

}  // namespace SLOTCOMMON_NS
