// How the details draw a result of each game.
#include <algorithm>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/replay/ScriptReplayRecords.h"
#include "lobby/rankings/replay/VK_QvCGameRankingDetailLayer.h"

namespace {

constexpr int kHighestDice = 10000, kEmptyBox = 1;

std::string Hundredths(int value) { return FormatText("%.2f", value / 100.0); }

ui::Slider* AddDiceSlider(Node* parent, int value) {
    constexpr auto kFrames = ui::TextureResType::Plist;
    ui::Slider* slider = ui::Slider::create("VK_dice_jnt_2.png", "VK_dice_btn_hd.png", kFrames);
    slider->loadProgressBarTexture("VK_dice_jnt_1.png", kFrames);
    slider->setMaxPercent(kHighestDice);
    slider->setPercent(value);
    slider->setTouchEnabled(false);
    parent->addChild(slider);
    const float width = slider->getContentSize().width;
    for (int mark = 0; mark <= 100; mark += 25)
        AddText(parent, Amount(mark, kDigits), {30, {175, 47, 80}, kBold}, {width * (mark - 50) / 100, -56});
    return slider;
}

Node* CreateGems(int kind, int count) {
    constexpr Color3B kColors[] = {{49, 238, 57},   {47, 209, 255},  {191, 115, 255},
                                   {255, 105, 243}, {255, 103, 103}, {255, 198, 0}};
    Node* gems = Node::create();
    gems->setName("Gems");
    for (int i = 0; i < count; ++i)
        AddFrame(gems, "VK_cases_gem_lv.png", Vec2(0, 13 * i - 10))->setColor(kColors[kind - kEmptyBox - 1]);
    return gems;
}

}  // namespace

void VK_QvCGameRankingDetailLayer::RedrawDice(int slider, int dice) {
    AddPlist("vk_dice_ui.plist");
    m_pDrawing->setScale(0.7f);
    m_pDrawing->setPositionY(200);
    AddFrame(m_pDrawing, "VK_dice_jn_d.png");
    ui::Slider* bar = AddDiceSlider(m_pDrawing, slider);
    const float x = bar->getContentSize().width * std::clamp(dice, 0, kHighestDice) / kHighestDice;
    ExSkeletonAnimation* cube = AddSkeleton(bar, "vorn_main_EFF_dice", {"dice_green"}, {x, 74});
    cube->setName("Dice");
    AttachToSlot(cube, "dice_num", CreateText(Hundredths(dice), {33, {0, 119, 3}, kBold}));
    ShowResults({Hundredths(slider), Hundredths(dice)});
}

void VK_QvCGameRankingDetailLayer::RedrawPlinko(int setting, int count) {
    constexpr int kFirstSettingText = 169, kLastSetting = 2;
    constexpr Size kBadge = {120, 64};
    AddPlist("vk_plinko_ui.plist");
    Sprite* badge = AddStretched(m_pDrawing, "VK_rank_hf_plinko_bet.png", kBadge, {0, 70});
    badge->setColor({255, 0, 63});
    FadeInAfter(badge, 0.2f, 0.5f);
    const int64_t win = ToInt64(m_info.szMoney), bet = ToInt64(m_info.szBetMoney);
    if (win > 0 && bet > 0) {
        Label* multiple =
            AddText(badge, FormatText("%dx", win / bet), {30, {0, 0, 0}, kBold}, MiddleOf(*badge));
        multiple->setAdditionalKerning(-1);
        ComMethod::SetLabelScaleByMaxWidth(multiple, kBadge.width);
    }
    const int text = kFirstSettingText + (setting == 0 || setting == 1 ? setting : kLastSetting);
    ShowResults({ActivityText(text), std::to_string(count)});
}

void VK_QvCGameRankingDetailLayer::RedrawCases(int box, int level, int multiplier) {
    constexpr int kFirstLevelText = 177;
    constexpr double kUnit = 10000;
    AddPlist("VK_cases_UI.plist");
    const int kind = global_BoxResult[level][box];
    const std::string multiple = FormatText("%.2fx", multiplier / kUnit);
    ExSkeletonAnimation* chest =
        AddSkeleton(m_pDrawing, "eff_spine_XK_cases_box", {FormatText("open_%d", kind)}, {0, 90});
    if (kind != kEmptyBox) {
        const float size = multiplier / kUnit >= 1000 ? 18 : 24;
        AttachToSlot(chest, "bet", CreateText(multiple, {.size = size, .font = kBold}))->setPositionY(20);
        AttachToSlot(chest, "gem_lv", CreateGems(kind, global_BoxLevel[level][box]));
    }
    ShowResults({ActivityText(kFirstLevelText + level), multiple,
                 FormatText("%.4lf%%", m_iGlobShowWeight[level][box] / kUnit)});
}
