#include "slots/themes/egypt/Egypt_EffectMain.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kLightSkeleton = "slot_nearwin_Eff_aj", *kBackdropSkeleton = "slot_symbol_b_Eff_aj";
constexpr int kExpandedColumn = CellEffects::kFirstOwnKind;
constexpr int kSymbolFrameZ = 100;

std::string SkeletonOfSymbol(int symbol) {
    return symbol < Egypt::kFirstLowSymbol ? FormatText("slot_symbol%d_Eff_aj", symbol)
                                           : "slot_symbollow_Eff_aj";
}

// The low symbols share their skeleton.
void PlaySymbol(ExSkeletonAnimation* skeleton, int symbol, const Motion& motion) {
    constexpr const char* kSkins[] = {"S_A", "S_K", "S_Q", "S_J", "S_10"};
    if (const int low = symbol - Egypt::kFirstLowSymbol; low >= 0 && low < std::ssize(kSkins))
        skeleton->setSkin(kSkins[low]);
    PlayMotion(skeleton, motion);
}

}  // namespace

Egypt_EffectMain::Egypt_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_StripEffectMain(screen, {.cells = {.first = {-330, 118}, .step = {164, -150}},
                                    .scatter = {Egypt::kScatter, "slot_symbol1_Eff_aj", "appear", "idle",
                                                "nearwin", "trigger", "egypt_scatter_hit"},
                                    .light = {.skeleton = kLightSkeleton,
                                              .animation = 2,
                                              .place = {-333, -31},
                                              .cover = {.middle = {-325.5f, -26.75f},
                                                        .size = {164, 460},
                                                        .opacity = 200,
                                                        .fadeIn = 0.2f},
                                              .fadeOut = 0.3f},
                                    .linePicture = "slot_aj_line%d.png"}) {}

void Egypt_EffectMain::playIconCx(int cell, int symbol) {
    constexpr int kIdles = 2;
    if (symbol < Egypt::kFirstSymbol || symbol >= Egypt::kFirstLowSymbol) return;
    if (ScreenState::Rule().judgeGridDisabled(cell)) return;
    AddSkeleton(&Cells(), SkeletonOfSymbol(symbol), {.loop = kIdles}, PlaceOf(cell));
}

// --- lines

Slot_StripEffectMain::LinePicture Egypt_EffectMain::CheckRuleId(int line) {
    constexpr LinePicture kLines[] = {{1, 1, -30}, {1, 1, 120},  {1, 1, -180}, {2, 1, -30},  {2, -1, -30},
                                      {3, 1, -30}, {3, -1, -30}, {4, 1, -30},  {4, -1, -30}, {5, 1, -30}};
    return line < 0 ? LinePicture{} : kLines[std::min<size_t>(line, std::size(kLines) - 1)];
}

void Egypt_EffectMain::CreateLineColor() {
    constexpr const char* kName = "LineNodeColor";
    m_pLineNode->removeChildByName(kName);
    AddShade(m_pLineNode, {.middle = {0, -30}, .size = {820, 460}, .z = -1, .opacity = 200, .fadeIn = 0})
        ->setName(kName);
}

void Egypt_EffectMain::playItemShowEffect(int cell, int symbol) {
    const bool isScatter = symbol == Egypt::kScatter;
    if (symbol >= Egypt::kScatter) {
        const int animation = isScatter ? 4 : symbol == Egypt::kFirstSymbol ? 15 : 14;
        PlaySymbol(m_pLineNode->StandIn(cell, symbol, SkeletonOfSymbol(symbol), 0), symbol,
                   {.loop = animation});
    }
    ExSkeletonAnimation* light = CreateSkeleton(kLightSkeleton);
    if (m_pLineNode->Add(cell, CellEffects::kWinFrame, light, kSymbolFrameZ))
        PlayMotion(light, {.loop = isScatter ? 1 : 0});
}

std::array<Node*, 2> Egypt_EffectMain::AddAmount(const char* font, int64_t coins, const Vec2& place) {
    const std::array<Node*, 2> parts = {CreateSlotPicture("slot_aj_linebj.png"),
                                        Label::createWithBMFont(font, ComMethod::GetMonyString(coins))};
    for (Node* part : parts) {
        part->setPosition(place);
        m_pLineNode->addChild(part, kLineZ + 1);
    }
    parts.back()->setName("line_coins");
    return parts;
}

void Egypt_EffectMain::ShowMoneyAni(const Slot_BasePrizeItem& line) {
    const int middle =
        ScreenState::Rule().getConfLineRules(line.iLineIndex)[line.iLineType / 2 % kSlotColumns];
    AddAmount("slot_aj_line_num.fnt", Egypt_GameLogic::CoinsOf(line), PlaceOf(middle));
}

// --- a collected symbol

void Egypt_EffectMain::CreateFreeSymbolLineAni(const FreeSymbolLineBaseInfo& line) {
    constexpr float kUntilMerge = 1;
    for (int column = 0, first = 0; column < Egypt::kColumns; ++column) {
        if (!line.isOnReel[column]) {
            first = column + 1;
            continue;
        }
        CreateExpandAni(column, line.symbol);
        if (column + 1 == Egypt::kColumns || !line.isOnReel[column + 1])
            RunLater(this, kUntilMerge, [this, first, column, line] { Merge(first, column, line.symbol); });
    }
    RunLater(this, kUntilMerge, [this, line] { ShowLineCoins(line); });
}

void Egypt_EffectMain::CreateExpandAni(int column, int symbol) {
    for (int row = 0; row < Egypt::kRows; ++row) {
        const int cell = column * Egypt::kRows + row;
        Node* holder = Node::create();
        if (m_pLineNode->Add(cell, kExpandedColumn, holder))
            RunLater(holder, 0.2f * row, [=, this] { ExpandCell(holder, cell, symbol); });
    }
}

void Egypt_EffectMain::ExpandCell(Node* holder, int cell, int symbol) {
    PlaySymbol(AddSkeleton(holder, SkeletonOfSymbol(symbol), {}, {}, 1), symbol, {0});
    ExSkeletonAnimation* frame = AddSkeleton(holder, kBackdropSkeleton, {}, {}, kSymbolFrameZ);
    const auto cover = [=, this] {
        Slot_BaseSound::PlayEffectSound("egypt_symbol_expand");
        AddSkeleton(holder, kBackdropSkeleton, {1});
        if (Slot_BaseIcon* picture = ReelIcon(cell); picture && HasArt(frame)) picture->setVisible(false);
    };
    RunStages(frame, {"expand"}, {{"change", cover}});
    RemoveAfter(holder, 1.5f);
}

void Egypt_EffectMain::Merge(int first, int last, int symbol) {
    const Vec2 middle(82.0f * (first + last) - 329, -34);
    const auto named = [width = last - first + 1](const char* animation) {
        return FormatText("%s_3x%d", animation, width);
    };
    ExSkeletonAnimation* merged =
        AddSkeleton(m_pLineNode, SkeletonOfSymbol(symbol), {}, middle, Egypt::kCells);
    PlaySymbol(merged, symbol, {named("merge")});
    merged->addAnimation(0, named("win"), false);
    const auto replaceColumns = [=, this] {
        AddSkeleton(m_pLineNode, kBackdropSkeleton, {named("idle")}, middle, -1);
        for (int column = first; column <= last; ++column) m_pLineNode->RemoveColumn(column, kExpandedColumn);
    };
    RunStages(AddSkeleton(m_pLineNode, kBackdropSkeleton, {}, middle, kSymbolFrameZ), {named("merge")},
              {{"change", replaceColumns}});
}

void Egypt_EffectMain::ShowLineCoins(const FreeSymbolLineBaseInfo& line) {
    constexpr float kFade = 0.2f;
    const float stay = line.symbol == Egypt::kFirstSymbol ? 3.1f : 2.6f;
    const auto parts = AddAmount("slot_aj_js_num.fnt", line.coins, {0, -50});
    parts.back()->setScale(0.5f);
    for (Node* part : parts) {
        part->setOpacity(0);
        part->runAction(
            Sequence::create(FadeIn::create(kFade), DelayTime::create(stay), FadeOut::create(kFade)));
    }
    if (m_pMainUILayer)
        static_cast<Egypt_MainUILayer*>(m_pMainUILayer.get())->ContinueShowFreeGameSymbolLine(line.coins);
}

}  // namespace SLOTCOMMON_NS
