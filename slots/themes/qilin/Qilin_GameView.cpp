#include "slots/themes/qilin/Qilin_GameView.h"

#include "common/ComMethod.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

static constexpr float kLoadingSides = 440;

Qilin_GameLoading::Qilin_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_kylin.jpg",
                         .sheets = {"vk_slots_qilin_loading.plist"},
                         .skeleton = "slot_loading_Eff_kylin",
                         .animation = "loop",
                         .pictures = {{"QL_loding_icon_scatter.png", {-kLoadingSides, 0}},
                                      {"QL_loding_icon_beishu.png", {kLoadingSides, 0}}}}) {}

void Qilin_GameLoading::onEnter() {
    constexpr int kScatterText = 4, kMultipleText = 5;
    Slot_ThemeLoading::onEnter();
    if (Skeleton()) PlayMotion(Skeleton(), {"cx", "loop"});
    for (const auto& [text, x] : {std::pair{kScatterText, -kLoadingSides}, {kMultipleText, kLoadingSides}}) {
        Label* caption = ComMethod::CreateThaiBigTTFOutLineLabel(Slot_BaseText::g_szGameText[text], 26,
                                                                 TextHAlignment::Center);
        caption->setDimensions(400, 175);
        caption->setTextColor({255, 251, 227, 255});
        caption->enableOutline({131, 51, 49, 255}, 2);
        caption->setPosition(x, -175);
        Content()->addChild(caption);
    }
}

void Qilin_GameLoading::Leave() {
    if (Skeleton()) PlayMotion(Skeleton(), {"xs"});
    FadeAway(Content(), 0.3f);
    LeaveAfter(1.17f);
}

Qilin_GameView::Qilin_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.folder = "qilin",
                      .searched = {"sound"},
                      .texts = "kylinWord.txt",
                      .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                      .ahead = {"QL_freegame_bg.jpg", "eff_spine_QL_freespin", "eff_spine_QL_youwin",
                                "eff_spine_QL_kuang", "Slot_qilin_js_num.png", "eff_spine_QL_symnol_icon8_yx",
                                "Slot_qilin_fg2_num.png", "Slot_qilin_fg3_num.png"},
                      .steps = {{{"vorn_collectcoins_EFF_universal", "eff_spine_QL_nearwin"}},
                                {{"eff_spine_QL_symnol_icon7_jc", "eff_spine_QL_symnol_icon6_jc"}},
                                {{"eff_spine_QL_symnol_icon5_jbp"}},
                                {{"eff_spine_QL_symnol_icon4_qd"}},
                                {{"eff_spine_QL_symnol_icon3_yry"}},
                                {{"eff_spine_QL_symnol_icon2_tq"}},
                                {{"eff_spine_luckyneko_symbol_qt"}},
                                {{"eff_spine_QL_symnol_icon_ql"}},
                                {{"eff_spine_QL_fgUI"}}}}) {}

void Qilin_GameView::CallBackRemoveLodingLayer() {
    Slot_ThemeView::CallBackRemoveLodingLayer();
    BringScreenInFront(0.5f);
}

}  // namespace SLOTCOMMON_NS
