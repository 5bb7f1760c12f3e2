#include "slots/themes/mmkf/Mmkf_GameView.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr Color3B kCafeBrown{188, 78, 46};

std::vector<Slot_ThemeFiles::Step> MmkfLoadingSteps() {
    constexpr const char* kBalls = "eff_spine_mmkf_free";
    return {{},
            {{"eff_spine_mmkf_Nearwin"}},
            {{"eff_spine_mmkf_numglow", "eff_spine_mmkf_zc"}},
            {{"eff_spine_mmkf_freegame", "eff_spine_slot_shuzibao", "eff_spine_slot_rivo_bigwin"}},
            {{"eff_spine_mmkf_shuzibao", "eff_spine_mmkf_Youwin", "eff_spine_mmkf_freebg"}},
            {.skeletons = {"eff_spine_mmkf_free1", "eff_spine_mmkf_free2", "eff_spine_mmkf_free3",
                           "eff_spine_mmkf_free4"},
             .atlas = kBalls},
            {{"eff_spine_mmkf_basebg_up", "eff_spine_mmkf_basebg_dwon"}},
            {{"eff_spine_mmkf_catpad"}},
            {{"eff_spine_mmkf_Symbol_0", "eff_spine_mmkf_Symbol_1"}},
            {{"eff_spine_mmkf_Symbol_2", "eff_spine_mmkf_Symbol_3"}},
            {{"eff_spine_mmkf_Symbol_4", "eff_spine_mmkf_Symbol_5"}},
            {{"eff_spine_mmkf_Symbol_6", "eff_spine_mmkf_Symbol_7"}},
            {{"eff_spine_mmkf_Symbol_8", "eff_spine_mmkf_Symbol_9"}},
            {{"eff_spine_mmkf_Symbol_10", "eff_spine_mmkf_Symbol_11", "eff_spine_mmkf_Symbol_12"}},
            {{"eff_spine_slot_defen", "eff_spine_slot_zuigao", "vorn_collectcoins_EFF_universal",
              "slot_5OFAKINDEFF_lanterns47"}}};
}

}  // namespace

Mmkf_MsgBox::Mmkf_MsgBox()
    : Slot_ThemeMsgBox({.frame = "slot_frameS_cafe.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .textSize = {500, 200},
                        .textColor = kCafeBrown,
                        .fontSize = 30,
                        .systemFont = true,
                        .confirm = {"mmkf_btn_S_GN.png", "mmkf_btn_S_GN_confirm.png"},
                        .cancel = {"mmkf_btn_S_RD.png", "mmkf_btn_S_RD_cancel.png"},
                        .alwaysCancel = true,
                        .stripTextColor = kCafeBrown}) {}

void Mmkf_GameLoading::onEnter() {
    Slot_ThemeLoading::onEnter();
    AddSlotPicture(Background(), "mmkf_loading_left_word.png", {343, 258});
    AddSlotPicture(Background(), "mmkf_loading_right_word.png", {1217, 275});
}

Mmkf_GameView::Mmkf_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "mmkf",
                                .searched = {"sound", "word", "fnt"},
                                .texts = "cafeWord.txt",
                                .sheets = {"slot_baseWordUI_cafe.plist", "mmkf_msg_box_ui.plist",
                                           "slot_btnUI_cafe.plist"},
                                .sounds = {"slot_base_loading"},
                                .ahead = {"mmkf_free_bg.jpg", "mmkf_fgwin_num.png", "mmkf_fgwin_zi_num.png",
                                          "mmkf_frame_lamp_num.png", "mmkf_getfree_num.png"},
                                .steps = MmkfLoadingSteps()}) {}

}  // namespace SLOTCOMMON_NS
