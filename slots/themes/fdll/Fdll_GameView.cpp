/*
 * Lists the files of the theme and gives the root view a second camera. The list goes to the base
 * class in the constructor; SetUpLayout sets the places and adds the camera that draws the nodes
 * marked with kBackCamera, a mask that the main screen puts on its scenery and its gods.
 */
#include "slots/themes/fdll/Fdll_GameView.h"

#include "slots/themes/fdll/FdllArt.h"
#include "slots/themes/fdll/Fdll_PosConf.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

Slot_ThemeFiles FdllFiles() {
    const std::string coins = "vorn_collectcoins_EFF_universal";
    return {
        .folder = "fdll",
        .searched = {"sound"},
        .comesFirst = true,
        .texts = "fdll.txt",
        .sheets = {"fdll_mes_box_ui.plist", "fdll_base_word_ui.plist"},
        .ahead = {"fdll_free_bg_1.jpg", "fdll_free_bg_2.jpg", "fdll_free_frame.png", "fdll_fgwin_num.png",
                  "fdll_free_tips_frame.png", "fdll_freespin_num.png"},
        .steps = {{{Skeleton("icon_0"), Skeleton("icon_1"), Skeleton("icon_2"), Skeleton("icon_3"),
                    Skeleton("icon_4")}},
                  {{Skeleton("icon_5"), Skeleton("icon_6"), Skeleton("fs"), coins}},
                  {{Skeleton("lxk"), Skeleton("tips"), Skeleton("ywzc")}},
                  {.skeletons = {Skeleton("qc"), Skeleton("mfjp")}, .sheets = {"vornPlayerFlyCoin.plist"}},
                  {{Skeleton("zc"), Skeleton("yw")}},
                  {{"eff_spine_slot_5OFAKIND_shu", Skeleton("hc")}},
                  {{"eff_spine_slot_zuigao_shu"}},
                  {{"eff_spine_slot_spin_sg_shu", Skeleton("jackpotjs")}},
                  {{"eff_spine_slot_defen_shu", Skeleton("icon_bonus"), Skeleton("fszc")}},
                  {{"eff_spine_slot_bigwin_shu", Skeleton("wfb"), Skeleton("bonustx")}},
                  {{"eff_spine_slot_shuzibao", Skeleton("icon_201"), Skeleton("mfxj")}}}};
}

}  // namespace

Fdll_GameView::Fdll_GameView(Slot_MoreGameDelegate* delegate) : Slot_ThemeView(delegate, FdllFiles()) {}

void Fdll_GameView::SetUpLayout() {
    // The main screen reads these static places while it builds its layers, so they have to be set
    // before that.
    Fdll_PosConf::ResetPositionInfo();
    const Size window = Director::getInstance()->getWinSize();
    Camera* camera = Camera::createOrthographic(window.width, window.height, 1, 1000);
    camera->setDepth(-1);  // before the usual one
    camera->setCameraFlag(kBackCamera);
    // With the near plane at 1 and the far one at 1000, a camera at z 100 sees from z 99 down to z
    // -900, so flat nodes at z 0 are inside.
    camera->setPosition3D({0, 0, 100});
    camera->lookAt({0, 0, 0});
    addChild(camera);
}

}  // namespace SLOTCOMMON_NS
