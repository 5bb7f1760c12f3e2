/*
 * Describes the ox game's cards, the jackpot card and the rules mostly as data: their styles name
 * the skeletons, clips, pictures, buttons and sounds, and the base classes do the showing. The
 * entry card reports to the main screen, which then starts the game. The win card adds its numbers
 * itself in Decorate, and the jackpot card derives its clips from the bonus type.
 */
#include "slots/themes/jnnf/Jnnf_PopUps.h"

#include <map>

#include "framework/FormatText.h"
#include "slots/themes/jnnf/JnnfProtocol.h"
#include "slots/themes/jnnf/Jnnf_MainUILayer.h"

namespace SLOTCOMMON_NS {

constexpr const char *kOxCardSkeleton = "eff_spine_jnnf_tk", *kFinalSound = "jnnf_fn_final";
constexpr float kOxCardStays = 8;

Slot_PopUpStyle Jnnf_EffectFuNiuGameEnter::Style() const {
    // Both layers use one skeleton, but just the first has a skin, named after the board's rows:
    // four rows take cffn_4.
    return {.dimmer = {.opacity = 128, .fadeIn = 0.3f},
            .layers = {{.skeleton = kOxCardSkeleton,
                        .appear = "cffn_cx_d",
                        .loop = "cffn_loop_d",
                        .skin = FormatText("cffn_%d", Jnnf::OxRows(m_iSize))},
                       {kOxCardSkeleton, "cffn_cx_u", "cffn_loop_u"}},
            .pictures = {{"jnnf_free_frame_title.png", "bt"}, {"jnnf_free_frame_reel.png", "dizi"}},
            .button = {"jnnf_btn_S_GN.png", "jnnf_btn_S_GN_start.png", "anniu"},
            .stay = kOxCardStays};
}

// The screen closes the card, and then brings the lamps and throws the first oxen.
void Jnnf_EffectFuNiuGameEnter::Report() { Screen<Jnnf_MainUILayer>()->FreeGameEnterTipExit(); }

Slot_PopUpStyle Jnnf_EffectRespinGameWin::Style() const {
    // No amount is set here, because the three numbers come from Decorate.
    return {.dimmer = {.opacity = 128},
            .layers = {{kOxCardSkeleton, "js_cx_d", "js_loop"}, {kOxCardSkeleton, "js_cx_u"}},
            .pictures = {{"jnnf_free_frame_youwin.png", "bt"}, {"jnnf_free_frame_word.png", "dizi"}},
            .button = {"jnnf_btn_L.png", "jnnf_btn_L_back.png", "anniu"},
            .sound = kFinalSound,
            .stayWithoutWin = kOxCardStays};
}

void Jnnf_EffectRespinGameWin::Decorate() {
    // Each number takes the name of its slot, so it can be found among the children. The width
    // limits how far long numbers may spread.
    const auto add = [this](const char* slot, int64_t value, float width, float scale) {
        AddNumber(
            {.font = "jnnf_youwin_number.fnt", .slot = slot, .scale = scale, .maxWidth = width, .margin = 5},
            value)
            ->setName(slot);
    };
    add("shang_shuzi", m_llPoints, 300, 1.4f);
    // 120 points at 500 each show 60000 between the two factors.
    add("zz_jine", SlotProduct(m_llPoints, m_llPointValue), 450, 1.6f);
    add("xia_shuzi", m_llPointValue, 300, 1.4f);
}

Slot_PopUpStyle Jnnf_EffectBonusWin::Style() const {
    constexpr const char* kSkeleton = "eff_spine_jnnf_jpjs";
    // Types from 11 on are coins that have climbed and are named after the level they reach: 1 is
    // mini, while 11 is up_minor. 4 and 5 share the grand clips.
    static const std::map<int, std::string> kNames = {
        {1, "mini"},      {2, "minor"},     {3, "major"},     {4, "grand"},           {5, "grand"},
        {11, "up_minor"}, {12, "up_major"}, {13, "up_grand"}, {14, "up_doublegrand"}, {15, "up_doublegrand"}};
    // A type that isn't listed gets an empty name, which matches no entry above, so a new bonus
    // type needs one.
    const std::string name = kNames.contains(m_iBonusType) ? kNames.at(m_iBonusType) : "";
    Slot_PopUpStyle style = ThreePotsJackpotCard::Style();
    // The ox jackpot keeps the dimmer of the shared style.
    if (m_iBonusType != Jnnf::kOxJackpot) style.dimmer.opacity = 128;
    style.layers = {{kSkeleton, name + "_cx_d", name + "_loop"}, {kSkeleton, name + "_cx_u"}};
    style.amount.slot = "jine";
    style.amount.scale = 0.55f;
    style.amount.maxWidth = 550;
    style.amount.margin = 2;
    style.sound = kFinalSound;
    return style;
}

// One arrow picture serves both directions, mirrored for the next page. Dots start at x -120 and
// are 30 apart, so eight of them end at 90; another number of pages needs another start to stay
// balanced.
Jnnf_RuleUILayer::Jnnf_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"jnnf_rule_ui.plist"},
           .background = {{"jnnf_frame_L.png", {}, Slot_RulePagesStyle::Picture::kHalves, 1},
                          {"jnnf_rule_title.png", {-1, 490}}},
           .pages = Slot_RulePagesStyle::Numbered(8, {{{"jnnf_rule_page_%d.jpg", {0, -14}}}}),
           .dots = {.unlit = "jnnf_rule_spot.png",
                    .lit = "jnnf_rule_spot2.png",
                    .first = {-120, -480},
                    .step = 30},
           .previous = {.picture = "jnnf_rule_btn_jt.png", .place = {-230, -540}},
           .next = {.picture = "jnnf_rule_btn_jt.png", .place = {230, -540}, .mirrored = true},
           .close = {.picture = "jnnf_btn_L.png", .place = {0, -537}, .caption = "jnnf_btn_L_back.png"},
           .sound = "jnnf_btn_info"}) {}

}  // namespace SLOTCOMMON_NS
