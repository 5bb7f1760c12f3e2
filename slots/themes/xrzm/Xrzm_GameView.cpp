#include "slots/themes/xrzm/Xrzm_GameView.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

Xrzm_GameLoading::Xrzm_GameLoading()
    : Slot_ThemeLoading(
          {.background = "slot_loadingBg_summer.jpg", .sheets = {"slot_baseWorldUI_summer.plist"}}) {}

void Xrzm_GameLoading::onEnter() {
    Slot_ThemeLoading::onEnter();
    ExSkeletonAnimation* show = AddSkeleton(Content(), "slot_loadingEff_summer", {"cx", "loop"}, {}, -1);
    AttachToSlot(show, "z_zi", CreateSlotPicture("SD_loading_word_L.png"));
    AttachToSlot(show, "y_zi", CreateSlotPicture("SD_loading_word_R.png"));
}

Xrzm_GameView::Xrzm_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate,
                     {.folder = "xrzm",
                      .searched = {"sound"},
                      .texts = "summerWord.txt",
                      .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                      .ahead = {"SD_game_free_bg.jpg", "eff_spine_slot_xrzm_tc", "SD_getfree_num.png",
                                "eff_spine_slot_xrzm_icon_0", "eff_spine_slot_xrzm_icon_shuzi",
                                "SD_game_integral_score_num.png", "xrzm_icon_2_num.png"},
                      .steps = {{{"vorn_collectcoins_EFF_universal"}},
                                {{"eff_spine_slot_xrzm_icon_6", "eff_spine_slot_xrzm_icon_xc"}},
                                {{"eff_spine_slot_xrzm_icon_3", "eff_spine_slot_xrzm_icon_7891011"}},
                                {{"eff_spine_slot_xrzm_icon_2"}},
                                {{"eff_spine_slot_xrzm_icon_4", "eff_spine_slot_xrzm_icon_5"}},
                                {{"eff_spine_slot_xrzm_icon_Pkuang"}}}}) {}

}  // namespace SLOTCOMMON_NS
