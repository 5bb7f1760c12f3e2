#include "slots/themes/ynhs/Ynhs_GameView.h"

#include "slots/themes/ynhs/YnhsArt.h"

namespace SLOTCOMMON_NS {

Ynhs_MsgBox::Ynhs_MsgBox()
    : Slot_ThemeMsgBox({.panel = {632, 408},
                        .frame = "slot_frameS_lava.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .textSize = {450, 200},
                        .textPlace = {310, 250},
                        .textColor = {248, 168, 137},
                        .fontSize = 32,
                        .systemFont = true,
                        .confirm = {"ynhs_btn_S_GN.png", "ynhs_btn_S_RD_confirm.png"},
                        .confirmPlace = {315, 108},
                        .cancel = {"ynhs_btn_S_RD.png", "ynhs_btn_S_GN_cancel.png"},
                        .confirmBesideCancel = {183, 108},
                        .cancelPlace = {444, 108},
                        .alwaysCancel = true,
                        .buttonScale = 0.9f,
                        .upright = true}) {}

// --- loading

Ynhs_GameLoading::Ynhs_GameLoading()
    : Slot_ThemeLoading({.background = "slot_loadingBG_lava.jpg",
                         .sheets = {"slot_btnWordUI_lava.plist"},
                         .pictures = {{"ynhs_loading_left_word.png", {-190, -347}},
                                      {"ynhs_loading_right_word.png", {190, -347}}},
                         .barFrame = "Slot_loading_pro3.png",
                         .bar = "Slot_loading_pic_pro2.png",
                         .barPlace = {0, Director::getInstance()->getWinSize().height / 2 - 550},
                         .coinStart = -254,
                         .coinWay = 512,
                         .captionPlace = {-40, -69},
                         .percentPlace = {49, -69},
                         .barFrameSize = {516, 38},
                         .percentKerning = -4,
                         .barShift = {},
                         .barCover = "Slot_loading_pic_pro1.png",
                         .barFrameInsets = {24, 24, 2, 2},
                         .downloadShare = 0.3f}) {}

static std::vector<Slot_ThemeFiles::Step> YnhsSteps() {
    const auto own = [](const std::string& name) { return "eff_spine_ynhs_" + name; };
    return {{.skeletons = {own("q"), own("scatter"), own("suo")}, .sheets = {"eff_ynhs_twlz.plist"}},
            {.skeletons = {own("k"), own("lxk"), own("nearwin")}, .sheets = {"eff_ynhs_kuangli.plist"}},
            {.skeletons = {own("j"), own("jpbj"), own("jpk")}, .sheets = {"eff_ynhs_bao.plist"}},
            {.skeletons = {own("h1"), own("h2"), own("h3")}, .sheets = {"vornPlayerFlyCoin.plist"}},
            {.skeletons = {own("dfb")}, .sheets = {"eff_ynhs_twlz1.plist"}},
            {.skeletons = {own("free_bao"), own("freeagain_vk"), own("freeagain_tw")},
             .atlas = Ynhs::kFreeGamesAtlas},
            {{"eff_spine_slot_5OFAKIND_shu", "vorn_collectcoins_EFF_universal", own("bonusui")}},
            {{"eff_spine_slot_zuigao_shu", own("bonusjs")}},
            {{"eff_spine_slot_spin_sg_shu", "eff_spine_slot_defen_shu", own("bg_yezi_up")}},
            {{own("9"), own("10"), own("a")}},
            {{"eff_spine_slot_bigwin_shu", own("bg_hs"), own("bg_yezi_down")}},
            {{"eff_spine_slot_shuzibao", own("bg_yw"), own("bonus")}},
            {.skeletons = {own("freeagain"), own("freespin"), own("youwin")}, .atlas = Ynhs::kFreeGamesAtlas},
            {{own("wild"), own("bonuszc")}}};
}

Ynhs_GameView::Ynhs_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "ynhs",
                                .searched = {"sound"},
                                .texts = "lavaWord.txt",
                                .sheets = {"slot_btnUI_lava.plist", "slot_btnWordUI_lava.plist"},
                                .ahead = {"ynhs_freebg.jpg", "ynhs_bonusbg.jpg", "ynhs_result_num.png",
                                          "ynhs_result_cs_num.png", "ynhs_bonus_lock_num.png"},
                                .steps = YnhsSteps()}) {}

}  // namespace SLOTCOMMON_NS
