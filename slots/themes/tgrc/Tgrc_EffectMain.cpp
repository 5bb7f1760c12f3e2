#include "slots/themes/tgrc/Tgrc_EffectMain.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/themes/tgrc/Tgrc_GameLogic.h"
#include "slots/themes/tgrc/Tgrc_Icon.h"
#include "slots/themes/tgrc/Tgrc_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace MultiplierBoard;

static constexpr int kCandyWins = 0, kCandyLands = 1;  // animations of their skeletons

CellEffectsStyle Tgrc_EffectMain::Style() {
    CellEffectsStyle style{
        .first = {-329, 431},
        .step = {132, -kCellHeight},
        .symbols = {{.symbol = kMultiplier, .skeleton = "eff_spine_XK_tgrc_symbol_1"}},
        .winFrame = {.skeleton = "eff_spine_XK_tgrc_symbol_zjk", .win = {.loop = kCandyWins}, .z = 50}};
    const auto add = [&](int symbol, int file) {
        style.symbols.push_back({.symbol = symbol,
                                 .skeleton = FormatText("eff_spine_XK_tgrc_symbol_%d", file),
                                 .land = {kCandyLands},
                                 .win = {.loop = kCandyWins}});
    };
    add(kScatter, 0);
    for (int symbol = kFirstPlain; symbol <= kLastPlain; ++symbol) add(symbol, symbol - 1);
    return style;
}

// Scatters lie in front of the other candies, and of the scatter below them.
ExSkeletonAnimation* Tgrc_EffectMain::ShowCandy(int cell, int symbol, const Motion& motion) {
    Cells().Remove(cell, CellEffects::kSymbol);
    ExSkeletonAnimation* candy = Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kIdle);
    if (!candy) return nullptr;
    candy->setLocalZOrder(symbol == kScatter ? kRows * ColumnOf(cell) + kRows - 1 - RowOf(cell) : 0);
    PlayMotion(candy, motion);
    return candy;
}

Node* Tgrc_EffectMain::ShowBonusCandy(int cell, int value, const Clip& clip) {
    ExSkeletonAnimation* candy = ShowCandy(cell, kMultiplier, {clip});
    if (HasArt(candy)) AttachToSlot(candy, "beishu", Tgrc_Icon::CreateValueLabel(value));
    return candy;
}

void Tgrc_EffectMain::playItemShowSpeEffect(int cell, int symbol, int value) {
    if (symbol == kMultiplier)
        ShowBonusCandy(cell, value, Tgrc_GameLogic::GetBonusSprIdByPosItem(value).landing);
    else
        ShowCandy(cell, symbol, {kCandyLands});
}

void Tgrc_EffectMain::ShowSymbolItemAni(int symbol, int cell) {
    ShowCandy(cell, symbol, {.loop = kCandyWins});
    Cells().ShowWinFrame(cell);
}

void Tgrc_EffectMain::playItemShowEliminateEffect(int cell) {
    Cells().Remove(cell);
    FlashSkeleton(&Cells(), "eff_spine_XK_tgrc_symbol_xc", 0, PlaceOf(cell));
}

void Tgrc_EffectMain::ShowScatterPay(int cell) { ShowCandy(cell, kScatter, {kCandyWins}); }

void Tgrc_EffectMain::playItemShowBounsEffect(int cell, int value) {
    Node* candy = ShowBonusCandy(cell, value, Tgrc_GameLogic::GetBonusSprIdByPosItem(value).pay);
    RunLater(candy, 1.73f, [this, cell] {
        static_cast<Tgrc_MainUILayer*>(m_pMainUILayer.get())->CallBackChangeIconBonusSp(cell);
        Cells().Remove(cell);
    });
}

void Tgrc_EffectMain::playDeFen(int64_t amount) {
    ExSkeletonAnimation* score = AddSkeleton(this, "eff_spine_XK_tgrc_symbol_fenshu", {"fenshu"}, {0, 235});
    score->setName("DeFen");
    AttachToSlot(
        score, "fenshu",
        Label::createWithBMFont("tgrc_free_result_num.fnt", BaseGlobal::GetMonyString(amount, kGrouped)));
    RemoveAfter(score, 1);
}

}  // namespace SLOTCOMMON_NS
