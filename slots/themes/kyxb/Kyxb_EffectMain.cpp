#include "slots/themes/kyxb/Kyxb_EffectMain.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr int kLastPaying = 9;
static constexpr int kFramedOrder = 100, kWildOrder = 800, kBurstOrder = 899;

void Kyxb_NearWinKuang::ShowColumn(int column) {
    setVisible(column != NearWin::kOff);
    if (column != NearWin::kOff) CallBackAniChange(true, column);
}

CellEffectsStyle Kyxb_EffectMain::Style() {
    const auto file = [](int number) { return FormatText("eff_spine_XB_symbol_icon%d_yx", number); };
    const auto high = [&](int symbol, int number) {
        return SymbolLook{.symbol = symbol, .skeleton = file(number), .land = {"appear"}, .win = {"pay"}};
    };
    const auto letter = [&](int symbol, const char* skin) {
        return SymbolLook{.symbol = symbol, .skeleton = file(1), .skin = skin, .win = {"pay"}};
    };
    return {
        .symbols = {{.symbol = Kyxb::kScatter,
                     .skeleton = file(7),
                     .idle = {.loop = "idle"},
                     .land = {"appear", "idle"},
                     .win = {.loop = "pay"},
                     .landSound = "west_symbol_scatter",
                     .z = 900},
                    {.symbol = kWildSymbol, .skeleton = file(6), .land = {"appear2", "idle"}, .win = {"pay"}},
                    high(2, 5),
                    high(3, 3),
                    high(4, 4),
                    high(5, 2),
                    letter(6, "A"),
                    letter(7, "K"),
                    letter(8, "Q"),
                    letter(9, "J")}};
}

void Kyxb_EffectMain::onEnter() {
    Slot_BaseCascadeEffectMain::onEnter();
    m_pNearWinKuang = make<Kyxb_NearWinKuang>();
    m_pNearWinKuang->setVisible(false);
    addChild(m_pNearWinKuang.get());
}

Vec2 Kyxb_EffectMain::GetPos(int column, int row) {
    constexpr float kTopCell[Kyxb::kColumns] = {164, 232, 292, 292, 232, 164};
    return {Kyxb::kColumnDistance * (column - 2.5f),
            kTopCell[std::clamp(column, 0, Kyxb::kColumns - 1)] -
                Kyxb::kCellHeight * Kyxb_GameLogic::GetIndexByRealRow(column, row)};
}

// --- symbols

void Kyxb_EffectMain::playItemShowSpeEffect(int cell, int symbol, int kind) {
    using Pose = CellEffects::Pose;
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    if (cell >= Kyxb::kCells || rule.judgeGridDisabled(cell) || rule.getItemId(cell) != symbol) return;
    if (symbol < 0 || symbol == kWildSymbol || symbol > kLastPaying) return;
    const Pose pose = kind == kLanding ? Pose::kLand : kind == kPay ? Pose::kWin : Pose::kIdle;
    ExSkeletonAnimation* shown = Cells().ShowSymbol(cell, symbol, pose);
    if (symbol == Kyxb::kScatter) return;
    shown->setSkin("Gold");
    if (!CellCode::IsFramed(Kyxb_GameLogic::m_gameInfo.iResult[cell])) return;
    shown->setLocalZOrder(kFramedOrder + cell);
    GoldFrameOf(shown);
}

SkeletonAnimation* Kyxb_EffectMain::GoldFrameOf(Node* symbol) {
    return SoleSkeleton(symbol, "frame", "eff_spine_XB_symbol_frame", {.loop = "loop"}, -1);
}

ExSkeletonAnimation* Kyxb_EffectMain::ShowPaying(int cell, int code) {
    const int symbol = CellCode::SymbolOf(code);
    if (symbol < kWildSymbol || symbol > kLastPaying || ScreenState::Rule().judgeGridDisabled(cell))
        return nullptr;
    const int order = Cells().SymbolAt(cell) == symbol ? Cells().At(cell)->getLocalZOrder() : cell;
    ExSkeletonAnimation* shown = Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
    shown->setLocalZOrder(order);
    if (CellCode::IsFramed(code)) GoldFrameOf(shown);
    return shown;
}

void Kyxb_EffectMain::playMyItemShowEffect(int cell, int code) { ShowPaying(cell, code); }

void Kyxb_EffectMain::playItemShowEliminateEffect(int column, int row, int code) {
    const int cell = column * Kyxb::kRows + row;
    ExSkeletonAnimation* shown = ShowPaying(cell, code);
    if (!shown) return;
    const bool turnsWild = CellCode::IsFramed(code);
    Cells().Release(cell);
    PlayMotion(shown, {turnsWild ? "to_wild" : "disappear"});
    RemoveAfter(shown, turnsWild ? 1.33f : 0.5f);
    if (turnsWild) {
        PlayMotion(GoldFrameOf(shown), {"to_wild"});
        ShowWildEffectLoop(cell);
    }
    RemoveAfter(AddSkeleton(&Cells(), "eff_spine_XB_symbol_xc", {"disappear"}, PlaceOf(cell), kBurstOrder),
                0.83f);
}

void Kyxb_EffectMain::ShowWildEffectLoop(int cell) {
    Cells().ShowSymbol(cell, kWildSymbol, CellEffects::Pose::kLand)->setLocalZOrder(kWildOrder + cell);
}

// --- the near win

void Kyxb_EffectMain::playColLightEffectBlack(int column) {
    constexpr const char* kShade = "nearwin";
    m_pNearWinKuang->ShowColumn(column);
    auto* shade = dynamic_cast<SkeletonAnimation*>(Cells().getChildByName(kShade));
    if (column == NearWin::kOff) return Cells().removeChildByName(kShade);
    if (!shade) {
        shade = AddSkeleton(&Cells(), Kyxb_NearWinKuang::kSkeleton, {}, {}, kBurstOrder);
        shade->setName(kShade);
        shade->setOpacity(0);
        shade->runAction(FadeIn::create(0.4f));
    }
    PlayMotion(shade, {FormatText("nearwin%d_d", column + 1)});
}

}  // namespace SLOTCOMMON_NS
