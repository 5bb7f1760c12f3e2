#include "slots/themes/aztec/Aztec_PopUps.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/aztec/Aztec_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kWideButton = "aztk_btn_L_green.png", *kAztecSpinsFont = "aztc_Free_bl_num.fnt";

// Seconds are from the opening.
constexpr struct {
    const char *appear, *loop;
    float appearAt, loopAt, countedAt;
    const char* sound;
} kWinLevels[] = {{"bigwin", "bigwin_loop", 0, 3.3f, 10.5f, "aztec_bigwin"},
                  {"megawin", "megawin_loop", 4.6f, 7.63f, 13.5f, "aztec_megawin_new0"},
                  {"superwin", "superwin_loop", 9.5f, 12.73f, 23.5f, "aztec_superwin_new0"}};

}  // namespace

// --- the big win

Slot_PopUpStyle Aztec_EffectBigWin::Style() const {
    constexpr float kWidest = 500;
    Slot_PopUpStyle style = Slot_BaseEffectBigWin::Style();
    style.layers = {{.skeleton = "eff_spine_aztec_bigwin", .appear = kWinLevels[0].appear, .z = 50}};
    style.amount = {.font = "base_game_eff_win_n.fnt",
                    .place = {-5, -18},
                    .scale = 0.45f,
                    .maxWidth = m_iWinLevel == std::ssize(kWinLevels) ? kWidest : 0,
                    .z = 60};
    style.sound = kWinLevels[m_iWinLevel - 1].sound;
    style.stay = style.stayWithoutWin = 2;
    return style;
}

float Aztec_EffectBigWin::RollTime() const { return kWinLevels[m_iWinLevel - 1].countedAt; }

void Aztec_EffectBigWin::Decorate() {
    m_pTimeline = Node::create();
    addChild(m_pTimeline.get());
    const auto playAt = [this](float seconds, const Motion& motion, float skipped) {
        RunLater(m_pTimeline.get(), seconds, [=, this] {
            if (!m_pMainAni) return;
            PlayMotion(m_pMainAni.get(), motion);
            m_pMainAni->update(skipped);
        });
    };
    for (const auto& level : std::span(kWinLevels).first(m_iWinLevel)) {
        if (level.appearAt > 0) playAt(level.appearAt, {level.appear}, 0.07f);
        playAt(level.loopAt, {.loop = level.loop}, 0);
    }
}

void Aztec_EffectBigWin::ShowAmount(int64_t amount) {
    if (amount > 999'999'999) m_style.amount.scale = 0.4f;
    Slot_BaseEffectBigWin::ShowAmount(amount);
}

void Aztec_EffectBigWin::OnTouched() {
    if (!IsCounting() || !m_pMainAni) return;
    m_pTimeline->stopAllActions();
    PlayMotion(m_pMainAni.get(), {.loop = kWinLevels[m_iWinLevel - 1].loop});
}

PropBagBox::Style Aztec_EffectBigWin::BoxStyle() const {
    return {.upright = true,
            .openOnlyBag = "wyjb_cx_shu_aztec",
            .openWinAndBag = "yjb_cx_d_shu_aztec",
            .scale = 0.35f,
            .maxWidth = 0,
            .winScale = 0.8f};
}

// --- the door

Slot_PopUpStyle Aztec_EffectFreeGameEnter::Style() const {
    return {.sheets = {"aztec_free_ui.plist", "Aztec_base_word_ui.plist", "aztec_freespin.plist"},
            .dimmer = {.opacity = 0},
            .layers = {{"eff_spine_aztec_fg", "close", "close_loop", "open"}},
            .pictures = {{"aztk_free_wenzi.png", "zi"}},
            .spins = {.font = kAztecSpinsFont, .slot = "shuzi", .kerning = 3, .isGrouped = false},
            .button = {kWideButton, "aztk_btn_s_green_qda.png", "anniu", {}, 1.2f},
            .sound = "aztec_door_close",
            .leaving = {.sound = "aztec_door_open", .seconds = 0.3f}};
}

void Aztec_EffectFreeGameEnter::Begin() { CloseIn(SecondsOf(m_pMainAni.get(), "close") + 3); }

// Once the door is shut.
SkeletonStages Aztec_EffectFreeGameEnter::AppearStages() {
    const auto changeScene = [this] {
        if (m_pMainUILayer) Screen<Aztec_MainUILayer>()->CallBackMainFreeChangJing();
    };
    return {{{}, changeScene}};
}

void Aztec_EffectFreeGameEnter::OnLeave() { Slot_BaseSound::PlayBackGroundMusic("aztec_free_bgm", true); }

void Aztec_EffectFreeGameEnter::Report() { Screen<Aztec_MainUILayer>()->CallBackJsZaDi(); }

// --- more free games, and their end

Slot_PopUpStyle Aztec_EffectAddFreeGame::Style() const {
    constexpr const char* kBanner = "eff_spine_aztec_fg_again";
    return {.layers = {{kBanner, "cx_down", {}, "close"}, {.skeleton = kBanner, .appear = "cx_up", .z = 3}},
            .spins = {.font = kAztecSpinsFont,
                      .slot = "shuzi",
                      .place = {0, 10},
                      .scale = 0.5f,
                      .kerning = 3,
                      .format = "+%s",
                      .isGrouped = false},
            .sound = "aztec_another_FS_SHOW",
            .stay = 3};
}

// A trail flies to the counter, and the pop-up lasts as long as that.
void Aztec_EffectAddFreeGame::OnLeave() {
    constexpr float kWait = 0.2f, kFlight = 0.2f;
    FadeDimmer(0, 0);
    ExSkeletonAnimation* trail = AddSkeleton(this, "eff_spine_aztec_tw", {"animation"}, {}, 3);
    const Vec2 counter(0, (1560 - Director::getInstance()->getWinSize().height) / 2);
    trail->runAction(Sequence::create(DelayTime::create(kWait), MoveTo::create(kFlight, counter)));
    Slot_BaseSound::PlayEffectSound("aztec_another_FS_add", kWait);
    m_style.leaving.seconds = std::max(SecondsOf(trail, "animation"), kWait + kFlight);
}

Slot_PopUpStyle Aztec_EffectFreeGameWin::Style() const {
    constexpr const char *kCard = "eff_spine_aztec_youwin", *kLine = "free_zi";
    return {.dimmer = {.opacity = 0},
            .layers = {{.skeleton = kCard, .appear = "cx_down", .loop = "loop", .z = 1},
                       {.skeleton = kCard, .appear = "cx_up", .z = 2}},
            .pictures = {{"aztk_youwin_bj.jpg"},
                         {"aztc_youwin_wz_1.png", kLine, {-134, 0}},
                         {"aztc_youwin_wz_2.png", kLine, {46, 0}}},
            .spins = {.font = "aztc_cs_num.fnt", .slot = kLine, .place = {-79, 0}, .isGrouped = false},
            .amount = {.font = "aztc_fs_num.fnt", .slot = "shuzi"},
            .amountScales = {{10'000'000'000, 0.69f},
                             {1'000'000'000, 0.75f},
                             {100'000'000, 0.85f},
                             {10'000'000, 0.95f}},
            .button = {kWideButton, "aztk_btn_L_green_qr.png", "btn", {}, 1.2f},
            .stopsMusic = true,
            .music = "aztec__FS_finish_show",
            .counting = {.hint = m_llWinMoney > 0},
            .stayWithoutWin = 8};
}

// --- the rules

static std::vector<Slot_RulePagesStyle::Page> AztecRulePages() {
    constexpr int kPages = 6;
    std::vector<Slot_RulePagesStyle::Page> pages;
    for (int page = 0; page < kPages; ++page)
        pages.push_back({{{FormatText("aztk_rule_%d.png", page), {0, 31}},
                          {FormatText("aztk_rule_%d_title.png", page + 1), {0, 382}}}});
    return pages;
}

Aztec_RuleUILayer::Aztec_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"aztk_rule_ui.plist"},
           .background = {{"aztk_frame_L.png", {0, 51}}, {"aztk_rule_title.png", {0, 468}}},
           .pages = AztecRulePages(),
           .dots = {.unlit = "aztk_rule_spot.png",
                    .lit = "aztk_rule_spot2.png",
                    .first = {-86, -310},
                    .step = 36},
           .previous = {.picture = "ziz_rule_arrow.png", .place = {-210, -390}, .mirrored = true},
           .next = {.picture = "ziz_rule_arrow.png", .place = {210, -390}},
           .close = {.picture = kWideButton, .place = {0, -390}, .caption = "aztk_btn_L_green_qr.png"},
           .zOrder = 110}) {}

void Aztec_RuleUILayer::onCreate() {
    auto* close = static_cast<ui::Button*>(getChildByName("BtnBack"));
    close->setContentSize({300, 87});
    LiftCaption(close, 0);  // back to the middle
}

}  // namespace SLOTCOMMON_NS
