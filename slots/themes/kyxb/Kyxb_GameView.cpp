#include "slots/themes/kyxb/Kyxb_GameView.h"

#include "common/GlobalGameInfo.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

static constexpr float kHandOverSeconds = 2;

Kyxb_GameLoading::Kyxb_GameLoading()
    : Slot_ThemeLoading(
          {.sheets = {"slot_loadingUI_west.plist", "kyxb_base_word_ui.plist"},
           .skeleton = "slot_loading_Eff_goldenwest",
           .animation = "idle",
           .pictures = {{"kyxb_loading_xb.png", {-451, 70.3f}}, {"scatter.png", {431.33f, 75.75f}}}}) {}

void Kyxb_GameLoading::onEnter() {
    constexpr int kLeftText = 4, kRightText = 6;  // of two lines each
    const Color4B kLeft{255, 245, 217, 255}, kRight{255, 251, 227, 255}, kOutline{219, 76, 32, 255};
    const struct {
        int text;
        Vec2 place;
        Color4B color;
    } captions[] = {{kLeftText, {-363, -143}, kLeft},
                    {kLeftText + 1, {g_GlobalGameInfo.m_iLanguageType == 1 ? -283.0f : -376.0f, -180}, kLeft},
                    {kRightText, {535, -40}, kRight},
                    {kRightText + 1, {601, -70}, kRight}};
    Slot_ThemeLoading::onEnter();
    for (const auto& [text, place, color] : captions) {
        Label* caption = Label::createWithTTF(Slot_BaseText::g_szGameText[text], "KanitMedium.ttf", 26);
        caption->setWidth(500);
        caption->setTextColor(color);
        caption->enableOutline(kOutline, 2);
        caption->setPosition(place);
        Content()->addChild(caption);
    }
}

void Kyxb_GameLoading::Leave() {
    if (Skeleton()) PlayMotion(Skeleton(), {"zc"});
    Slot_BaseSound::PlayEffectSound("west_enter_game");
    FadeAway(Content(), 0.2f);
    LeaveAfter(kHandOverSeconds + 2.5f);
}

Kyxb_GameView::Kyxb_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.folder = "west",
                      .searched = {"music", "eff"},
                      .texts = "westWord.txt",
                      .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                      .ahead = {"XB_freegame_bg.jpg", "Slot_xb_num1.png", "eff_spine_XB_symbol_frame"},
                      .steps = {{{"vorn_collectcoins_EFF_universal", "eff_spine_XB_nearwin"}},
                                {{"eff_spine_XB_nj", "eff_spine_XB_symbol_icon1"}},
                                {{"eff_spine_XB_symbol_icon2_yx", "eff_spine_XB_symbol_icon3_yx"}},
                                {{"eff_spine_XB_symbol_icon4_yx", "eff_spine_XB_symbol_icon5_yx"}},
                                {{"eff_spine_XB_symbol_icon6_yx", "eff_spine_XB_symbol_icon7_yx"}},
                                {{"eff_spine_XB_symbol_loading", "eff_spine_XB_symbol_xc"}},
                                {{"eff_spine_XB_TC", "eff_spine_XB_xjsk"}},
                                {.pictures = {"kyxb_frame_ui.png", "kyxb_game_word_ui.png"}},
                                {.pictures = {"kyxb_rule_ui.png"}}}}) {}

void Kyxb_GameView::CallBackRemoveLodingLayer() {
    Slot_ThemeView::CallBackRemoveLodingLayer();
    BringScreenInFront(kHandOverSeconds);
}

}  // namespace SLOTCOMMON_NS
