#include "slots/themes/bingo/Bingo_GameView.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/bingo/BingoArt.h"

namespace SLOTCOMMON_NS {

Bingo_MsgBox::Bingo_MsgBox()
    : Slot_ThemeMsgBox({.panel = {600, 310},
                        .frame = "dezoverora_tips_bg.png",
                        .frameIs = Slot_MsgBoxStyle::Frame::Whole,
                        .textSize = {540, 200},
                        .textPlace = {300, 194},
                        .textColor = Color3B::WHITE,
                        .fontSize = 32,
                        .confirm = {"dezoverora_tips_btn_yes.png"},
                        .confirmPlace = {300, 66},
                        .cancel = {"dezoverora_tips_btn_cancel.png"},
                        .confirmBesideCancel = {160, 66},
                        .cancelPlace = {440, 66},
                        .cross = "msgbox_exit.png",
                        .crossPlace = {580, 290}}) {}

void Bingo_GameLoading::onEnter() {
    constexpr int kBingoLineText = 11, kDiamondText = 13;  // of two lines and of three
    constexpr struct {
        int text;
        Vec2 place;
    } kHints[] = {{kBingoLineText, {193, -254}},
                  {kBingoLineText + 1, {199.6f, -291}},
                  {kDiamondText, {-169, -254}},
                  {kDiamondText + 1, {-169, -291}},
                  {kDiamondText + 2, {-153, -324}}};
    constexpr int kFirstInfo = 14;
    const auto labelOf = [](int text) {
        return Slot_BaseGlobal::CreateThaiTTFLabel(Slot_BaseText::g_szGameText[text], 24);
    };
    Slot_InfoBarLoading::onEnter();
    AddPlist("slot_bingo_loading.plist");
    AddAt(CreateSlotPicture("slot_bingo_loading_bg.jpg"), {});
    AddAt(CreateSlotPicture("dezoverora_loading_logo.png"), {-5, 350});
    AddAt(CreateSlotPicture("dezoverora_loading_icon_02.png"), {-185, -91})->setScale(0.35f);
    AddAt(CreateSlotPicture("dezoverora_loading_icon_01.png"), {185, -97})->setScale(1.2f);
    for (const auto& [text, place] : kHints) AddAt(labelOf(text), place);
    AddBar({0, -500}, labelOf(kFirstInfo));
}

Bingo_GameView::Bingo_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(
          delegate,
          {.folder = "bingo",
           .searched = {"sound", "fnt", "effect"},
           .texts = "slot_bingo.txt",
           .sheets = {"slot_msgBox_zudiza.plist", "slot_msgBoxWord_zudiza.plist", "slot_bingo_tips.plist"},
           .sounds = {},
           .ahead = {"slot_bingo_freegame_bg.jpg", "slot_bingo_sp_bg.jpg", "slot_fgenter.png",
                     "slot_bingo_font_a.png", "slot_bingo_menu_font_d.png", "slot_bingo_wheel_font_d.png",
                     "slot_bingo_br_font.png"},
           .steps = {{{Bingo::kHeroSkeleton, "eff_spine_dezoverora_icon_h2"},
                      {"eff_spine_dezoverora_icon_h12.png"}},
                     {{"eff_spine_dezoverora_icon_m2", "eff_spine_dezoverora_icon_wild"}},
                     {{Bingo::kBannerSkeleton}},
                     {{Bingo::kWheelSkeleton}},
                     {},
                     {{"eff_spine_dezoverora_freegametk"}},
                     {{Bingo::kTrackSkeleton}},
                     {{Bingo::kDiamondSkeleton}},
                     {{Bingo::kTotalSkeleton, "eff_spine_dezoverora_icon_h3"}},
                     {{"eff_spine_dezoverora_icon_m1", "eff_spine_dezoverora_icon_scatter"}},
                     {{Bingo::kCentreSkeleton, Bingo::kLightSkeleton, "eff_spine_dezoverora_icon_l"}},
                     {{"eff_spine_slot_vodo_djc", "vorn_collectcoins_EFF_universal"}}}}) {}

}  // namespace SLOTCOMMON_NS
