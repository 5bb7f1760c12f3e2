// How Storm shows the wins of a chain, and lets the symbols fall.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/storm/Storm_EffectMain.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_Icon.h"
#include "slots/themes/storm/Storm_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

// A jackpot is shown before the maximum win, and free games that are won take its place.
CascadeStep Storm_MainUILayer::StepOfResult() const {
    const Storm_GameInfo& result = Storm_GameLogic::m_gameInfo;
    const bool hasPrize = result.iJpWin > 0 || ScattersLeadToFreeGames();
    return {result.iEliminateStep, result.iRoundWin, hasPrize ? 0 : result.iMaxWin,
            Storm_GameLogic::m_baseInfo.iMaxWinMul};
}

std::span<const int32_t> Storm_MainUILayer::Values() const { return Storm_GameLogic::m_gameInfo.iIconBouns; }

float Storm_MainUILayer::ShowStepWin() {
    Slot_BaseSound::PlayEffectSound("storm_symbol_win");
    CountWinOfGrid(0.3f, 0.3f);
    for (const int cell : Winners())
        if (ShowsItsWin(Rule().getItemId(cell))) Effects().ShowSymbolPlayAni(Rule().getItemId(cell), cell);
    return 0.75f;
}

float Storm_MainUILayer::RemoveWinners() {
    const Storm_GameInfo& last = Storm_GameLogic::m_LastGameInfo;
    Slot_BaseSound::PlayEffectSound("storm_symbol_remove");
    for (int cell = 0; cell < kCells; ++cell) {
        if (Vanishes(cell)) {
            TakeOffReel(cell);
            Effects().playItemShowEliminateEffect(cell);
        } else if (last.iIconResult[cell] == Storm::kBall && last.iIconLevel[cell] == Storm::kClimbingBall) {
            IconOf(cell).SetBonusLabelVisiable(false);
            Effects().playBonusSjAni(cell, Storm_GameLogic::GetBonusNextMul(last.iIconBouns[cell]),
                                     Storm::kClimbingBall);
        }
    }
    return 1;
}

// --- the fall

void Storm_MainUILayer::doDownEffect(float) {
    Effects().RemoveSymbols(Storm::kBall);
    WishesForScatter() ? PlayScatterWish() : Slot_MultiplierMainUILayer::doDownEffect(0);
}

void Storm_MainUILayer::ShowScatterWish() {
    Effects().CallBackShowScatterWishColorLayer();
    for (int cell = 0; cell < std::ssize(m_vcFallMap); ++cell)
        if (m_last.codes[cell] == kScatter)
            Effects().PlayScatterAni(m_vcFallMap[cell], Storm_EffectMain::kCheers);
}

void Storm_MainUILayer::LightWishedColumn(int column) {
    column == kNoColumn ? Effects().RemoveScatterLight() : Effects().PlayScatterLight(column);
}

void Storm_MainUILayer::doDownEndAni(float) {
    EndStormFeature();
    Slot_MultiplierMainUILayer::doDownEndAni(0);
}

}  // namespace SLOTCOMMON_NS
