#include "slots/themes/thor/Thor_EffectMain.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// Those of whole columns and of hammers are kept with the top reel's cell.
enum { kOnCell = CellEffects::kFirstOwnKind, kOnScatter, kOnColumn, kHammerEffect };
constexpr const char* kWildColumnSkeleton = "eff_spine_thor_wild_cz_shu";

Vec2 HammerPlace(int column) { return {Thor::kColumnDistance * (column - 0.5f) - 224, 258}; }

}  // namespace

void Thor_EffectMain::onEnter() {
    Slot_BaseCascadeEffectMain::onEnter();
    for (int gap = 0; gap < Thor::kTopCells - 1; ++gap)
        AddSlotPicture(this, "basegame_fengexian02.png", {Thor::kColumnDistance * (gap - 1), 258})
            ->setLocalZOrder(-1);
    for (int gap = 0; gap < Thor::kColumns - 1; ++gap)
        AddSlotPicture(this, "basegame_fengexian.png", {Thor::kColumnDistance * gap - 296, -27})
            ->setLocalZOrder(-1);
}

int Thor_EffectMain::SymbolsIn(int column) {
    const int symbols = static_cast<int>(Thor_GameLogic::shareGameLogic()->Board().Column(column).size());
    return std::max(symbols, Thor::kLeastSymbols);
}

int Thor_EffectMain::SizeOf(int cell) {
    return Thor::kRows - (cell % Thor::kRows == 0 ? Thor::kTopCells : SymbolsIn(cell / Thor::kRows));
}

Vec2 Thor_EffectMain::GetPos(int column, int row) { return Thor::CellPlace(column, row, SymbolsIn(column)); }

ExSkeletonAnimation* Thor_EffectMain::Put(int cell, int kind, const std::string& skeleton,
                                          const Vec2& place) {
    ExSkeletonAnimation* effect = CreateSkeleton(skeleton);
    Cells().Remove(cell, kind);
    Cells().Add(cell, kind, effect, -cell);  // the latest is in front
    effect->setPosition(place);
    return effect;
}

ExSkeletonAnimation* Thor_EffectMain::PutOnColumn(int column, const std::string& skeleton) {
    return Put(column * Thor::kRows, kOnColumn, skeleton, {Thor::kColumnDistance * column - 373, -31});
}

void Thor_EffectMain::StandIn(int cell, const SkeletonAnimation* skeleton) {
    if (Slot_BaseIcon* picture = ReelIcon(cell); picture && HasArt(skeleton)) picture->setVisible(false);
}

// --- symbols

void Thor_EffectMain::ShowScatter(int cell, int letter) {
    constexpr const char* kLetters[] = {"T", "H", "O", "R", "4"};
    const int column = cell / Thor::kRows;
    const bool isOnTop = cell % Thor::kRows == 0;
    const Vec2 shift = isOnTop ? Vec2(0, -3) : column == 0 ? Vec2(-1, -4) : Vec2(column == 2 ? -1 : 0, -3);
    ExSkeletonAnimation* scatter = Put(cell, kOnScatter, "eff_spine_thor_scatter", PlaceOf(cell) + shift);
    scatter->setTimeScale(2.5f);
    if (!isOnTop && letter >= 0) scatter->setSkin(kLetters[std::min<int>(letter, std::size(kLetters) - 1)]);
    PlayMotion(scatter, {FormatText("symbol%d", SizeOf(cell))});
    StandIn(cell, scatter);
}

void Thor_EffectMain::playMyItemShowEffect(int cell, int symbol) {
    const int column = cell / Thor::kRows;
    const bool isOnTop = cell % Thor::kRows == 0;
    StandIn(cell, symbol == kWildSymbol && !isOnTop    ? ShowColumnWild(column)
                  : symbol == Thor::kHammer && isOnTop ? SwingHammer(column)
                                                       : ShowSymbolWin(cell, symbol));
}

ExSkeletonAnimation* Thor_EffectMain::ShowColumnWild(int column) {
    ExSkeletonAnimation* wild = PutOnColumn(column, kWildColumnSkeleton);
    AttachToSlot(wild, "shuzi", CreateSlotPicture(FormatText("thor_13_%d.png", SymbolsIn(column))));
    AttachToSlot(wild, "wild", CreateSlotPicture("thor_13_wilds.png"));
    PlayMotion(wild, {"wild_pay"});
    return wild;
}

ExSkeletonAnimation* Thor_EffectMain::ShowSymbolWin(int cell, int symbol) {
    constexpr int kThorHimself = 2, kFirstCard = 6;
    constexpr const char* kCards[] = {"A", "K", "Q", "J", "10", "9"};
    const std::string skeleton = symbol == kWildSymbol    ? "eff_spine_thor_wild"
                                 : symbol == kThorHimself ? "slot_symbol2Eff_thor"
                                 : symbol < kFirstCard    ? FormatText("eff_spine_thor_symbol%d", symbol)
                                                          : "eff_spine_thor_symbol_low";
    ExSkeletonAnimation* winner = Put(cell, kOnCell, skeleton, PlaceOf(cell));
    if (symbol >= kFirstCard && symbol <= Thor::kLastPaying) winner->setSkin(kCards[symbol - kFirstCard]);
    PlayMotion(winner, {symbol == kWildSymbol ? "wild" : FormatText("symbol%d", SizeOf(cell))});
    return winner;
}

void Thor_EffectMain::playItemShowEliminateEffect(int column, int row, int symbol) {
    constexpr const char* kBurst = "eff_spine_thor_symbol_xc";
    const int cell = column * Thor::kRows + row;
    if (symbol == Thor::kHammer) Cells().Remove(cell, kHammerEffect);
    if (symbol == kWildSymbol && row > 0)
        PlayMotion(PutOnColumn(column, kBurst), {"xc_7"});
    else
        PlayMotion(Put(cell, kOnCell, kBurst, PlaceOf(cell)), {FormatText("xc_%d", SizeOf(cell))});
}

void Thor_EffectMain::playColLightEffect(int column) {
    constexpr const char* kFrame = "nearwin";
    if (!Cells().getChildByName(kFrame)) {
        auto* frame = make<Thor_NearWinKuang>("eff_spine_mj2_nearwin", 2);
        Cells().addChild(frame, 100, kFrame);
        frame->CallBackAniStart(true);
    }
    Cells().getChildByName(kFrame)->setPosition(Thor::kColumnDistance * column - 295, -24);
    Slot_BaseSound::PlayEffectSound("Thor_scatter_nearhit");
}

// --- the hammer

void Thor_EffectMain::playDaChuiEffectHengCx(int column) {
    const int cell = column * Thor::kRows;
    Sprite* hammer = CreateSlotPicture("thor_12_1.png");
    Cells().Remove(cell, kHammerEffect);
    Cells().Add(cell, kHammerEffect, hammer, -cell);
    hammer->setPosition(HammerPlace(column));
    if (Slot_BaseIcon* picture = ReelIcon(cell)) picture->setVisible(false);
}

ExSkeletonAnimation* Thor_EffectMain::SwingHammer(int column) {
    ExSkeletonAnimation* hammer =
        Put(column * Thor::kRows, kHammerEffect, "eff_spine_thor_wild_cz_heng", HammerPlace(column));
    PlayMotion(hammer, {"wild_pay"});
    if (Slot_BaseIcon* picture = ReelIcon(column * Thor::kRows)) picture->setVisible(!HasArt(hammer));
    return hammer;
}

void Thor_EffectMain::playDaChuiEffectHeng(int column) {
    RunLater(SwingHammer(column), 1.5f, [this, column] { playDaChuiEffectHengCx(column); });
}

// It knocks the symbols away from the top, five at most, and the rest with its last blow.
void Thor_EffectMain::playDaChuiEffectShu(int column) {
    constexpr int kMostKnocks = 5;
    const int symbols = SymbolsIn(column);
    ExSkeletonAnimation* strike = PutOnColumn(column, kWildColumnSkeleton);
    const auto knock = [=, this](int row) {
        return [=, this] {
            if (!m_pMainUILayer) return;
            static_cast<Thor_MainUILayer*>(m_pMainUILayer.get())
                ->CallBackRollerDaChui(column, row == symbols);
            StandIn(column * Thor::kRows + row, strike);
        };
    };
    SkeletonStages stages;
    for (int row = 1; row < symbols && row <= kMostKnocks; ++row)
        stages.push_back({FormatText("za_%d", row), knock(row)});
    stages.push_back({"za_end", knock(symbols)});
    RunStages(strike, {FormatText("wild_%d", symbols)}, std::move(stages));
}

void Thor_EffectMain::RemoveChildDaChuiEffect() { Cells().RemoveKind(kHammerEffect); }

}  // namespace SLOTCOMMON_NS
