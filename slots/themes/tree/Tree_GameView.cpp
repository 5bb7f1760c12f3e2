#include "slots/themes/tree/Tree_GameView.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

Tree_GameView::Tree_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "tree",
           .searched = {"ani", "bmusic"},
           .texts = "tree.txt",
           .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
           .ahead = {"slot_mtree_fg_bg.jpg", "slot_trigger_Eff_mtree", "slot_settlement_Eff_mtree",
                     "slot_mtree_fg_pm.png", "slot_mtree_js_num.png", "slot_mtree_hb2_num.png",
                     "slot_symbol1_b_Eff_mtree", "slot_symbol0_Eff_mtree", "slot_symbol0_glod_Eff_mtree",
                     "slot_transition_Eff_mtree", "slot_freebg1_Eff_mtree"},
           .steps = {{{"eff_spine_slot_Tree_dt_icon", "vorn_collectcoins_EFF_universal"},
                      {"vorn_collectcoins_EFF_universal.png"}},
                     {{"slot_freespinsEff_lanterns47"}},
                     {{"slot_warning_Eff_mtree"}},
                     {{"slot_respins_Eff_wildrespin"}},
                     {.skeletons = {"slot_nearhit_Eff_mtree", "slot_symbol1_Eff_mtree"}},
                     {{"slot_winframe_Eff_mtree"}},
                     {{"slot_jpdtEff_lanterns47"}}}}) {}

Tree_GameLoading::Tree_GameLoading()
    : Slot_ThemeLoading({.background = "slot_mtree_lod_bj.jpg",
                         .sheets = {"moneytree_loding_ui.plist"},
                         .skeleton = "slot_loadingbg2_Eff_mtree",
                         .animation = "leaf",
                         .pictures = {{"slot_mtree_loading_hb.png", {425, 34}},
                                      {"slot_mtree_loading_wild.png", {-425, 34}}}}) {}

void Tree_GameLoading::onEnter() {
    constexpr int kWildText = 3, kCoinText = 4;
    Slot_ThemeLoading::onEnter();
    const Size picture = Background()->getContentSize();
    AddSlotPicture(Background(), "slot_mtree_loading_tree.png", {picture.width / 2, picture.height / 2});
    if (Skeleton()) Skeleton()->setLocalZOrder(1);
    AddHint(kCoinText, {425, -102})->setWidth(410);
    AddHint(kWildText, {-425, -122});
}

Label* Tree_GameLoading::AddHint(int text, const Vec2& place) {
    Label* hint =
        Slot_BaseGlobal::CreateThaiTTFLabel(Slot_BaseText::g_szGameText[text], 20, TextHAlignment::Center);
    hint->setTextColor({255, 249, 89, 255});
    hint->enableOutline({116, 43, 0, 255}, 2);
    hint->setAdditionalKerning(1);
    hint->setPosition(place);
    Content()->addChild(hint);
    return hint;
}

void Tree_GameLoading::Leave() {
    constexpr float kSeconds = 0.2f;
    FadeAway(Content(), kSeconds);
    LeaveAfter(kSeconds);
}

}  // namespace SLOTCOMMON_NS
