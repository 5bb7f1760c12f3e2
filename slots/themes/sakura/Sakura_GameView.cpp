/*
 * Puts up Sakura's loading screen, lists what the game loads, and hands over from one to the
 * other. The loading screen lies between two animations of one skeleton, and all its parts fade
 * when it leaves. The game screen comes forward with the same fade time, so the two changes match.
 */
#include "slots/themes/sakura/Sakura_GameView.h"

#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

// Used twice: the shared loading code plays its bg_d, and onEnter adds a second copy that plays
// bg_u.
static constexpr const char* kLoadingSkeleton = "slot_bg_Eff_yjwy";
static constexpr float kLoadingFade = 0.5f;

Sakura_GameLoading::Sakura_GameLoading()
    : Slot_ThemeLoading({.background = "slot_yjwy_loading_background.jpg",
                         .sheets = {"vk_slot_sakura_load_word.plist"},
                         .skeleton = kLoadingSkeleton,
                         .animation = "bg_d",
                         .skeletonDepth = Look::kInFront,
                         .pictures = {{"slot_yjwy_loading_background_2.png", {}},
                                      {"slot_yjwy_loading_logo.png", {0, 50}},
                                      {"slot_yjwy_loading_1.png", {-166, -302}},
                                      {"slot_yjwy_loading_2.png", {160, -282}}}}) {}

void Sakura_GameLoading::onEnter() {
    Slot_ThemeLoading::onEnter();
    // Added after the shared onEnter, because its place is taken from the background. The
    // reference is kept so that Leave can fade this skeleton too.
    m_pAniUp = AddSkeleton(this, kLoadingSkeleton, {.loop = "bg_u"}, Background()->getPosition());
    m_pAniUp->setName("pAniUp");
}

void Sakura_GameLoading::Leave() {
    // The parts get fades of their own beside the one on the layer, since in cocos2d a parent's
    // opacity reaches its children only where cascading is switched on.
    for (Node* part : {Content(), Background(), m_pAniUp.get()}) FadeAway(part, kLoadingFade);
    runAction(FadeOut::create(kLoadingFade));
    // With a fade of 0.5 this is 1.17 seconds, which leaves 0.67 after the fade has ended.
    LeaveAfter(kLoadingFade + 0.67f);
    Slot_BaseSound::PlayEffectSound("sakura_enter_game");
}

// The steps split the loading into small groups: nine of skeletons, then two of pictures. A new
// skeleton or sheet picture for the theme belongs in one of them.
Sakura_GameView::Sakura_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "sakura",
           .searched = {"ani", "sound"},
           .texts = "sakura.txt",
           .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
           .ahead = {"slot_yjwy_cf_bj.jpg", "slot_yjwy_tc_bj.jpg", "slot_yjwy_freegame_bj.jpg",
                     "slot_tc_num.png"},
           .steps = {{{"vorn_collectcoins_EFF_universal", "slot_bg_Eff_yjwy", "slot_nearwin_Eff_yjwy"}},
                     {{"slot_pop1_Eff_yjwy", "slot_pop2_Eff_yjwy"}},
                     {{"slot_S_door_Eff_yjwy", "slot_S_low_Eff_yjwy"}},
                     {{"slot_S_remove_Eff_yjwy", "slot_S_scatter_Eff_yjwy"}},
                     {{"slot_S_wild_Eff_yjwy", "slot_S_win_Eff_yjwy"}},
                     {{"slot_S2_Eff_yjwy", "slot_S3_Eff_yjwy"}},
                     {{"slot_S4_Eff_yjwy", "slot_S5_Eff_yjwy"}},
                     {{"slot_sframe_Eff_yjwy", "slot_transition_Eff_yjwy"}},
                     {{"slot_waring_Eff_yjwy"}},
                     {.pictures = {"sakura_frame_ui.png", "sakura_game_word.png", "sakura_rule_ui.png"}},
                     {.pictures = {"sakura_sprite_ui.png", "sakura_tip_ui.png", "slot_yjwy_bs_num.png"}}}}) {}

void Sakura_GameView::CallBackRemoveLodingLayer() {
    // The shared handling of the loading layer goes first, and only then is the screen brought
    // forward.
    Slot_ThemeView::CallBackRemoveLodingLayer();
    BringScreenInFront(kLoadingFade);
}

}  // namespace SLOTCOMMON_NS
