/*
 * Describes the message box and the root view to their framework bases through tables of settings,
 * and fits the layout to the window. The places in Vodo_PosConf are static and shared with the
 * screen's layers, so they have to be set before those layers are built.
 */
#include "slots/themes/vodo/Vodo_GameView.h"

#include "slots/themes/vodo/Vodo_PosConf.h"

namespace SLOTCOMMON_NS {

// Used by both constructors, so that the box and the view name the same sheets.
static std::vector<std::string> MessageSheets() {
    return {"slot_msgBox_zudiza.plist", "slot_msgBoxWord_zudiza.plist"};
}

// A lone confirm button stands at 300, the middle of the 600 wide panel. Beside a cancel button it
// moves to 150, as far from the middle as the other at 450.
Vodo_MsgBox::Vodo_MsgBox()
    : Slot_ThemeMsgBox({.panel = {600, 310},
                        .frame = "vodo_xtk_bg.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Stretched,
                        .frameInsets = {299, 80, 2, 2},
                        .textSize = {540, 200},
                        .textPlace = {300, 194},
                        .textColor = Color3B::WHITE,
                        .confirm = {"vodo_btn_GN.png", "vodo_btn_GN_qd.png"},
                        .confirmPlace = {300, 66},
                        .cancel = {"vodo_btn_OG.png"},
                        .confirmBesideCancel = {150, 66},
                        .cancelPlace = {450, 66},
                        .cross = "msgbox_exit.png",
                        .crossPlace = {580, 290},
                        .sheets = MessageSheets(),
                        .upright = true}) {}

// The skeletons named in the steps include those that Vodo_EffectMain plays, so a renamed one has
// to change in both places.
Vodo_GameView::Vodo_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "xhkfg",
                                .searched = {"sound"},
                                .texts = "zudizaWork.txt",
                                .sheets = MessageSheets(),
                                .ahead = {"slot_fgenter.png", "vodo_fgwin_num.png"},
                                .steps = {{},
                                          {},
                                          {{"vorn_collectcoins_EFF_universal"}},
                                          {.sheets = {"vornPlayerFlyCoin.plist"}},
                                          {{"eff_spine_slot_vodo_bigwin"}},
                                          {{"eff_spine_slot_vodo_fangzi"}},
                                          {{"eff_spine_slot_vodo_shanzi"}},
                                          {{"eff_spine_slot_vodo_jlp"}},
                                          {{"eff_spine_slot_vodo_kuang"}},
                                          {{"eff_spine_slot_vodo_wlx"}},
                                          {{"eff_spine_slot_vodo_won"}},
                                          {{"eff_spine_slot_vodo_djc"}}}}) {}

void Vodo_GameView::SetUpLayout() {
    // The adjustment adds to the places, so without this reset a second set-up would shift them
    // twice.
    Vodo_PosConf::ResetPositionInfo();
    AutoAdjustSlotPT();
}

void Vodo_GameView::AutoAdjustSlotPT() {
    using Places = Vodo_PosConf;
    const Size window = Director::getInstance()->getWinSize();
    // The shorter side counts as the width, whichever way round the window reports its sides.
    Places::g_iWindowWidth = static_cast<int>(std::min(window.width, window.height));
    Places::g_iWindowHeight = static_cast<int>(std::max(window.width, window.height));
    // A window 1560 high gives an extra of 140: the reels rise by 17, the top bar by about 233,
    // and the plaque by the mean of the two, about 125. At 1280 nothing moves, and on a shorter
    // window everything moves down.
    const float extra = (Places::g_iWindowHeight - 1280) / 2.0f;
    const float ofTop = extra * 5 / 3, ofReels = extra * 17 / 140;
    for (Vec2* place : {&Places::g_ptFrameKuangPos, &Places::g_ptJPUIPos, &Places::g_ptRollerPos})
        place->y += ofReels;
    Places::g_ptTopUIPos.y += ofTop;
    Places::g_ptFrameJPValuePos.y += (ofReels + ofTop) / 2;
}

}  // namespace SLOTCOMMON_NS
