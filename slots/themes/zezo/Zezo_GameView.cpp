#include "slots/themes/zezo/Zezo_GameView.h"

#include "common/ComMethod.h"
#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

static void RemoveChooser() {
    if (Slot_IntoGameLayer* entry = Slot_IntoGameLayer::sharedIntoGameLayer()) entry->RmoveZezoChooseLayer();
}

// What both versions have, and the skeletons of that one.
static Slot_ThemeFiles WithCommonFiles(Slot_ThemeFiles files, const ZezoStyle& style) {
    files.sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"};
    files.ahead = {style.freeBackground, "DAVU_game_zz.png", "zezo_num_2.png", "zezo_free_num.png",
                   "zezo_free_spin_num.png"};
    files.steps.insert(files.steps.begin(), {{{style.lightning, "vorn_collectcoins_EFF_universal"}},
                                             {{"eff_spine_dozirar_low2", "eff_spine_dozirar_low3"}},
                                             {{"eff_spine_dozirar_beizi", "eff_spine_dozirar_symbolxc"}},
                                             {{"eff_spine_dozirar_wangguan", "eff_spine_dozirar_low1"}},
                                             {{style.orb}},
                                             {{"eff_spine_dozirar_low4"}},
                                             {{"eff_spine_dozirar_low5"}},
                                             {{"eff_spine_dozirar_shalou", "eff_spine_dozirar_jiezhi"}},
                                             {{"eff_spine_dozirar_freein_x"}},
                                             {{"eff_spine_dozirar_gc"}},
                                             {{"eff_spine_dozirar_payk"}},
                                             {{style.scatter}},
                                             {{style.figure}}});
    return files;
}

// --- Zezo

Zezo_GameLoading::Zezo_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBg_zezo1.jpg",
                         .sheets = {"slot_loadingUI_zezo1.plist", "zezo_base_words.plist"},
                         .pictures = {{"dozirar_loading_pic2.png", {4, 35.7f}},
                                      {"dozirar_loading_pic1.png", {-448.21f, 73.67f}},
                                      {"dozirar_loading_word1.png", {-448.21f, -75.52f}},
                                      {"dozirar_loading_pic3.png", {448.99f, 70.35f}},
                                      {"dozirar_loading_word2.png", {448.99f, -74.28f}}}}) {}

void Zezo_GameLoading::onEnter() {
    RemoveChooser();
    Slot_ThemeLoading::onEnter();
}

// All of it comes closer, and so does a skeleton behind it.
void Zezo_GameLoading::Leave() {
    constexpr float kSeconds = 1.33f;
    constexpr int kBehindLoading = 100;
    const Clip rush = "ani";
    ExSkeletonAnimation* behind = AddSkeleton(getParent(), "eff_spine_dozirar_loading_x", {rush},
                                              Content()->getPosition(), kBehindLoading);
    behind->setName("pAni");
    RemoveAfter(behind, std::max(SecondsOf(behind, rush), kSeconds));
    for (Node* node : {Content(), Background(), static_cast<Node*>(behind)})
        node->runAction(Spawn::create(MoveBy::create(1, Vec2(0, -287)), ScaleTo::create(1, 1.8f)));
    FadeAway(Content(), 0.33f);
    FadeAway(Background(), 0.9f);
    LeaveAfter(kSeconds);
}

Zezo_GameView::Zezo_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          WithCommonFiles({.folder = "zezo",
                           .searched = {"sound"},
                           .texts = "zezo1Word.txt",
                           .isUpdated = false,
                           .steps = {{{"eff_spine_dozirar_bsl_x"}}, {{"eff_spine_dozirar_nearwin_x"}}}},
                          kZezoStyle)) {}

// --- Zaza2

Zaza2_GameLoading::Zaza2_GameLoading()
    : Slot_ThemeLoading({.sheets = {"zaza2_loding_ui.plist"},
                         .skeleton = "eff_spine_DAVU_loading",
                         .animation = "idle",
                         .pictures = {{"DAVU_loading_logo.png", {}},
                                      {"DAVU_loading_icon.png", {-448, 73.67f}},
                                      {"DAVU_loading_icon2.png", {448, 73.67f}}}}) {}

void Zaza2_GameLoading::onEnter() {
    constexpr int kLeftText = 3, kRightText = 4;
    RemoveChooser();
    Slot_ThemeLoading::onEnter();
    for (const auto& [text, x] : {std::pair(kLeftText, -448.0f), {kRightText, 448.0f}}) {
        Label* caption = ComMethod::CreateThaiBigTTFOutLineLabel(Slot_BaseText::g_szGameText[text], 30,
                                                                 TextHAlignment::Center);
        caption->setDimensions(260, 175);
        caption->enableOutline({0, 0, 0, 255}, 2);
        caption->setTextColor({252, 255, 0, 255});
        caption->setPosition(x, -115.52f);
        Content()->addChild(caption);
    }
}

void Zaza2_GameLoading::Leave() {
    if (Skeleton()) PlayMotion(Skeleton(), {"zc"});
    FadeAway(Content(), 0.1f);
    LeaveAfter(1.1f);
}

Zaza2_GameView::Zaza2_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     WithCommonFiles({.folder = "zaza2",
                                      .searched = {"sound", "ani"},
                                      .texts = "zaza2.txt",
                                      .steps = {{{"eff_spine_DAVU_icon_15", "eff_spine_dozirar_bslcz"}},
                                                {{"eff_spine_DAVU_freegame_bg"}}}},
                                     kZaza2Style)) {}

}  // namespace SLOTCOMMON_NS
