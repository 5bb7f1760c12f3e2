#include "slots/themes/csfff/Csfff_GameView.h"

#include "slots/themes/csfff/Csfff_EffectMain.h"

namespace SLOTCOMMON_NS {

static std::vector<Slot_ThemeFiles::Step> CsfffSteps() {
    std::vector<Slot_ThemeFiles::Step> steps = {
        {{"slot_freespinsEff_lanterns47", "slot_bigwin_EFF_universal", "vorn_collectcoins_EFF_universal"},
         {"vorn_collectcoins_EFF_universal.png"}}};
    for (const char* name : {"hcs", "f_pyb", "bf", "faj", "fay", "lxxz", "csbx", "lcs", "uifff", "qpj", "bp",
                             "gu", "nanfuwa", "nvfuwa", "scatter", "tq", "yp"})
        steps.push_back({{Csfff::Skeleton(name)}});
    return steps;
}

Csfff_GameView::Csfff_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "csfff",
                                .searched = {"sound"},
                                .texts = "GODOFFORTUNE.txt",
                                .sheets = {"slot_msgbox_csfff_u.plist", "god_fortune_base_word_ui.plist"},
                                .ahead = {"csfff_free.jpg", "csfff_cs_bg.jpg", "csfff_qp_num.png",
                                          "lanterns47_freespins_nf.png"},
                                .steps = CsfffSteps()}) {}

Csfff_GameLoading::Csfff_GameLoading()
    : Slot_ThemeLoading({.background = "slot_god_fortune_lod_bj.jpg",
                         .pictures = {{"god_fortune_lod_logo.png", {0, 60}}}}) {}

Csfff_MsgBox::Csfff_MsgBox()
    : Slot_ThemeMsgBox({.frame = "csfff_ty_bg_S.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .textPlace = {309, 196},
                        .textColor = {255, 187, 132},
                        .confirm = {"csfff_ty_btn_GN.png", "csfff_ty_btn_GN_qd.png"},
                        .confirmPlace = {309, 70},
                        .cancel = {"csfff_ty_btn_RD.png", "csfff_ty_btn_RD_qx.png"},
                        .confirmBesideCancel = {168, 70},
                        .cancelPlace = {450, 70},
                        .crossPlace = {586, 292},
                        .closePlace = {586, 292}}) {}

}  // namespace SLOTCOMMON_NS
