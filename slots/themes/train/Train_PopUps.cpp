#include "slots/themes/train/Train_PopUps.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/train/Train_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

using PopUp = Slot_PopUpStyle;

constexpr const char *kOuterLayers = "slot_pop_fx_Eff_VezereZoraz",
                     *kMiddleLayer = "slot_pop_mid_Eff_VezereZoraz";
constexpr const char* kGrandSkeleton = "slot_grand_Eff_VezereZoraz";
constexpr const char *kSpinsFont = "slot_hl_js_num.fnt", *kAmountFont = "slot_hl_tc_num.fnt";
constexpr const char *kPanel = "slot_vado_tc_k.png", *kFreeSpinsWords = "slot_vado_tc_wz_1.png";
constexpr const char *kWinTitle = "slot_vado_respin_bt.png", *kCountingSound = "train_score_roll.wav";

std::vector<PopUp::Layer> ThreeLayers(const std::string& name) {
    const auto layer = [&](const char* skeleton, const std::string& which) {
        return PopUp::Layer{skeleton, name + "_appear_" + which, name + "_loop_" + which,
                            name + "_disappear_" + which, which == "mid"};
    };
    return {layer(kOuterLayers, "down"), layer(kMiddleLayer, "mid"), layer(kOuterLayers, "top")};
}

PopUp::Dimmer DimmerByEvents() {
    return {.fadeIn = 0.3f, .inEvent = "in", .fadeOut = 0.5f, .outEvent = "out"};
}

PopUp::Button EnterButton() { return {"slot_vado_tc_btn.png", "slot_vado_tc_btn_1.png", "btn"}; }
PopUp::Button CollectButton() { return {"slot_vado_tc_btn.png", "slot_vado_tc_btn_2.png", "btn"}; }

PopUp::Leaving TrainPassesBy(float seconds) {
    return {.sound = "train_free_trans",
            .seconds = seconds,
            .transition = {Train::kBaseScenery, "transition"},
            .changeEvent = "change"};
}

}  // namespace

// --- free games

Slot_PopUpStyle Train_EffectFreeGameEnter::Style() const {
    return {
        .dimmer = DimmerByEvents(),
        .layers = ThreeLayers("trigger"),
        .pictures = {{"slot_vado_tc_wz_3.png", "text_d"}, {kPanel, "frame"}, {kFreeSpinsWords, "freespins"}},
        .spins = {.font = kSpinsFont, .slot = "num", .isGrouped = false},
        .button = EnterButton(),
        .sound = "train_free_sword",
        .leaving = TrainPassesBy(2.3f)};
}

Slot_PopUpStyle Train_EffectAddFreeGame::Style() const {
    return {.dimmer = DimmerByEvents(),
            .layers = {{kOuterLayers, "retrigger_down"},
                       {.skeleton = kMiddleLayer, .appear = "retrigger_mid", .isMain = true},
                       {kOuterLayers, "retrigger_top"}},
            .pictures = {{kPanel, "frame"},
                         {"slot_vado_tc_d.png", "frame_u", {}, 0.7f},
                         {kFreeSpinsWords, "freespins"}},
            .spins = {.font = kSpinsFont, .slot = "num", .scale = 1.2f, .format = "+%s", .isGrouped = false},
            .sound = "Train_free_frame",
            .stay = 3.7f};
}

SkeletonStages Train_EffectAddFreeGame::AppearStages() {
    return {{"increase", [this] { m_pMainUILayer->addBottomFreeGame(); }}};
}

void Train_EffectAddFreeGame::Report() { Screen<Train_MainUILayer>()->CallBackAddFreeGame(); }

Slot_PopUpStyle Train_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style{.dimmer = DimmerByEvents(),
                          .layers = ThreeLayers("settlement"),
                          .pictures = {{kPanel, "frame"},
                                       {kWinTitle, "title"},
                                       {"slot_vado_tc_wz.png", "freespins", {-134, 0}}},
                          .spins = {.font = kSpinsFont, .slot = "num", .place = {-25, 0}},
                          .amount = {.font = kAmountFont},
                          .button = CollectButton(),
                          .sound = "train_free_endframe",
                          .leaving = TrainPassesBy(2)};
    style.dimmer.inEvent.clear();
    style.leaving.inReplay = false;
    return AsAllAboardWin(std::move(style), kCountingSound, 870);
}

void Train_EffectFreeGameWin::OnLeave() { Slot_BaseSound::StopAllEffectSound(); }

// --- the board

Slot_PopUpStyle Train_EffectBonusEnter::Style() const {
    return {.dimmer = {.opacity = 0},
            .layers = ThreeLayers("respin_trigger"),
            .pictures = {{"slot_vado_respin_cf.png", "title"}, {"slot_vado_respin_cf_wz.png", "text_d"}},
            .button = EnterButton(),
            .sound = "train_respin_frame",
            .leaving = {.seconds = 3, .changeEvent = "change"}};
}

void Train_EffectBonusEnter::Decorate() {
    m_pScenery = Node::create();
    m_pScenery->setCascadeOpacityEnabled(true);
    addChild(m_pScenery.get(), -1);
    Node* picture = AddSlotPicture(m_pScenery.get(), Train::kBoardBackground);
    picture->setOpacity(0);
    picture->runAction(FadeIn::create(0.5f));
    AddSkeleton(m_pScenery.get(), Train::kBoardScenery, {"bg_appear", "bg_loop"});
}

void Train_EffectBonusEnter::OnChange() {
    AllAboardEnterPopUp::OnChange();
    m_pScenery->runAction(Sequence::create(FadeOut::create(0.3f), RemoveSelf::create()));
}

Slot_PopUpStyle Train_EffectBonusWin::Style() const {
    Slot_PopUpStyle style = AsAllAboardWin(
        {.dimmer = DimmerByEvents(),
         .layers = ThreeLayers("respin_settlement"),
         .pictures = {{"slot_vado_respin_d.png", "frame_d"},
                      {"slot_vado_respin_wz.png", "text_d"},
                      {kWinTitle, "title"},
                      {"slot_vado_respin_k.png", "frame"}},
         .amount = {.font = kAmountFont},
         .button = CollectButton(),
         .sound = "train_respin_endframe",
         .leaving = {.sound = "west_scene_trans", .changeEvent = "change", .endsWithDimmer = true}},
        kCountingSound, 520);
    style.counting.tickFirst = 2;
    style.counting.tickEvery = 3;
    return style;
}

void Train_EffectBonusWin::OnLeave() { Slot_BaseSound::StopAllEffectSound(); }

// --- jackpots

Slot_PopUpStyle Train_EffectJPWin::Style() const {
    const std::string name = m_iBonusType == kGrandWin ? "grand" : "major";
    Slot_PopUpStyle style = AllAboardJackpot({{kGrandSkeleton, name, name + "_loop"}}, 168);
    style.amount = {.font = kAmountFont,
                    .slot = "sum",
                    .place = {0, 10},
                    .scale = 0.8f,
                    .maxWidth = 560,
                    .margin = 5,
                    .kerning = 3,
                    .fadeIn = 0.5f};
    style.stopsMusic = true;
    style.sound = "train_major_jp";
    style.counting.endStopsSounds = false;
    style.counting.touchCollects = m_llWinMoney < 1;
    style.leaving.seconds = 1.5f;
    return style;
}

void Train_EffectJPWin::OnCounted() {
    AddSkeleton(this, kGrandSkeleton, {"num_stop"});
    Slot_BaseEffectBonusWin::OnCounted();
}

void Train_EffectJPWin::OnLeave() { Slot_BaseSound::StopAllEffectSound(); }

void Train_EffectJPWin::Report() { Screen<Train_MainUILayer>()->CallBackGeJPGameMoney(m_iBonusType); }

Slot_PopUpStyle Train_EffectBonusGrandWin::Style() const {
    constexpr const char* kSkeleton = "slot_jackpot_Eff_VezereZoraz";
    Slot_PopUpStyle style = AllAboardJackpot(
        {{kSkeleton, "jp_appear_d", "jp_loop_d"}, {kSkeleton, "jp_appear_u", "jp_loop_u"}}, 150);
    style.pictures = {{"slot_vado_zp_k.png", "frame"}, {"slot_vado_jp_bt.png", "title"}};
    style.sound = "train_lantern4_jp";
    return style;
}

void Train_EffectBonusGrandWin::Report() { Screen<Train_MainUILayer>()->CallBackBonusMaxLayerEnd(); }

// --- the rules

Train_RuleUILayer::Train_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"train_rule_ui.plist", "train_rule_word.plist"},
           .scene = "train_rule.csb",
           .pages = Slot_RulePagesStyle::Numbered(4, {.node = "Panel_%d"}),
           .dots = {.unlit = "slot_xm_rule_btn_fy.png",
                    .lit = "slot_xm_rule_btn_fy1.png",
                    .first = {-75, -192}},
           .previous = {.picture = "slot_vado_rule_btn_1.png", .place = {-300, -260}, .mirrored = true},
           .next = {.picture = "slot_vado_rule_btn_1.png", .place = {300, -260}},
           .close = {.picture = "slot_vado_rule_btn.png",
                     .place = {0, -260},
                     .caption = "slot_vado_rule_bg.png"},
           .sound = {}}) {}

}  // namespace SLOTCOMMON_NS
