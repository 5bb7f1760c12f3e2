/*
 * Sets up the 777 room's root view and message box by handing their base classes the names of
 * sheets, skeletons and sounds, and places for the buttons. The view has only two steps of its
 * own: after a successful update it starts the loading reels again, and at the end of loading it
 * takes the loading screen away before the base class goes on. The view and the message box get
 * the same sheets from MessageSheets.
 */
#include "slots/online/vu777/VU777Zavoda_GameView.h"

#include "lobby/logic/records/Shop.h"
#include "slots/online/vu777/machine/Markers.h"

namespace SLOTONLINE_NS {

namespace {

std::vector<std::string> MessageSheets() { return {"base_crazy7_word_u.plist", "crazy7_btn_ui.plist"}; }

std::vector<Slot_ThemeFiles::Step> LoadingSteps() {
    // Steps with the same atlas name draw on one shared atlas. The empty entry is a step too,
    // though it names no files.
    return {
        {{"eff_spine_crazy777_bigwintx"}},
        {{"eff_spine_cz777_cj", "eff_spine_cz777_liwu", "vorn_collectcoins_EFF_universal"}},
        {.skeletons = {kMachineSkeleton, "eff_spine_cz777_xian", "eff_spine_cz777_liang"},
         .atlas = kMachineSkeleton},
        {{"eff_spine_cz777_777bj"}},
        {{"eff_spine_cz777_bj", "slot_bigwin_EFF_universal"}},
        {{"slot_gongEff_lanterns47"}},
        {{"eff_spine_cz777_respin"}},
        {.skeletons = {"eff_spine_crazy777_rp"}, .atlas = kSymbolAtlas},
        {.skeletons = {"eff_spine_crazy777_xss", "eff_spine_crazy777_xs"}, .atlas = kSymbolAtlas},
        {.skeletons = {"eff_spine_crazy777_x2", "eff_spine_crazy777_x5", "eff_spine_crazy777_x10"},
         .atlas = kSymbolAtlas},
        {{"eff_spine_crazy777_zjktx", "eff_spine_crazy777_szb"}},
        {.skeletons = {"eff_spine_crazy777_bargreen", "eff_spine_crazy777_blue"}, .atlas = kSymbolAtlas},
        {.skeletons = {"eff_spine_crazy777_7", "eff_spine_crazy777_77", "eff_spine_crazy777_777"},
         .atlas = kSymbolAtlas},
        {},
        {{"slot_jpdtEff_lanterns47"}},
    };
}

}  // namespace

// The size is divided by the content scale factor, so a factor of 2 gives 15. Alone the confirm
// button is centred on the text at 304; beside the cancel button it moves to 173, with the other
// at 433.
VU777Zavoda_MsgBox::VU777Zavoda_MsgBox()
    : Slot_ThemeMsgBox({.frame = "frame_crazy7_s.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .textPlace = {304, 224},
                        .fontSize = 30 / Director::getInstance()->getContentScaleFactor(),
                        .systemFont = true,
                        .confirm = {"cz777_btn_yellow.png", "cz777_btn_yellow_word.png"},
                        .confirmPlace = {304, 80},
                        .cancel = {"cz777_btn_blue.png", "cz777_btn_blue_word.png"},
                        .confirmBesideCancel = {173, 80},
                        .cancelPlace = {433, 80},
                        .alwaysCancel = true,
                        .captionLift = 8,
                        .sheets = MessageSheets()}) {}

VU777Zavoda_GameView::VU777Zavoda_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "cz777",
                                .searched = {"sound"},
                                .texts = "crazy7.txt",
                                .sheets = MessageSheets(),
                                .ahead = {"cz777_lobby_slot1_1.png", "cz777_youwin_number.png",
                                          "cz777_youwin_number2.png"},
                                .steps = LoadingSteps(),
                                .screenDelay = 0.5f}) {}

// The loading screen has shown the update's progress, and begins anew.
void VU777Zavoda_GameView::CallBackResUpdateEnd(int code) {
    Slot_ThemeView::CallBackResUpdateEnd(code);
    // The cast holds because the template arguments of Slot_ThemeView name VU777Zavoda_GameLoading
    // as the loading screen. With any code but 0 the reels are left as they are.
    if (code == 0 && m_pLoadingLayer)
        static_cast<VU777Zavoda_GameLoading*>(m_pLoadingLayer.get())->StartRoller();
}

void VU777Zavoda_GameView::CallBackLoadingEnd() {
    // The loading screen's own Leave does nothing, so it would stay in the tree if it weren't
    // removed here.
    if (m_pLoadingLayer) m_pLoadingLayer->removeFromParent();
    Slot_ThemeView::CallBackLoadingEnd();
}

}  // namespace SLOTONLINE_NS
