// How mahjong tiles win, go and fall.
#include <algorithm>
#include <set>

#include "framework/FormatText.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mahjong/Mahjong_EffectTotalWin.h"
#include "slots/themes/mahjong/Mahjong_TileUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the win

int Mahjong_TileUILayer::WinLevel(int64_t win) const {
    const auto isAbove = [&](int limit) {
        return win > SlotProduct<int64_t>(Logic()->getTotalPlayMoney(), WinFrameLimit(limit));
    };
    return isAbove(1) ? 3 : isAbove(0) ? 2 : 1;
}

float Mahjong_TileUILayer::ShowStepWin() {
    const CascadeStep step = Step();
    Effects().SetXiaoChuBlackColor();
    Slot_BaseSound::StopAllEffectSound();
    m_pTotalWin->SetWinMoneyKuang(step.win, WinLevel(step.win));
    Slot_BaseSound::PlayEffectSound(m_look.sounds.win);
    CountStepWin(step);
    for (const int cell : Winners())
        Effects().playMyItemShowEffect(cell, Logic()->GetLastResult().grid[cell]);
    CallOutWin();
    return 1.07f;
}

// A voice names the tile if only one has won.
void Mahjong_TileUILayer::CallOutWin() {
    std::set<int> symbols;
    for (const int cell : Winners()) {
        const int symbol = Rule().getItemId(cell);
        if (symbol > kWildSymbol && symbol <= m_look.tiles.lastSymbol) symbols.insert(symbol);
    }
    Slot_BaseSound::PlayEffectSound(symbols.size() == 1
                                        ? FormatText(m_look.sounds.oneSymbol, *symbols.begin())
                                        : FormatText(m_look.sounds.manySymbols, Frame().LitPlace()),
                                    0.5f);
}

// --- the fall

float Mahjong_TileUILayer::RemoveWinners() {
    const int rows = m_look.board.rows;
    Slot_BaseSound::PlayEffectSound(m_look.sounds.clear);
    for (const int cell : m_last.Winners()) {
        Effects().playItemShowEliminateEffect(cell / rows, cell % rows, m_last.codes[cell]);
        TakeOffReel(cell);
    }
    Effects().RemoveXiaoChuBlackColor();
    return m_look.removalSeconds;
}

void Mahjong_TileUILayer::SkipRemoval() {
    Frame().SetScaleBet(Step().index, IsFreeSpin());
    Slot_CascadeMainUILayer::SkipRemoval();
}

void Mahjong_TileUILayer::doDownEffect(float) {
    Frame().SetScaleBet(Step().index, IsFreeSpin());
    Slot_CascadeMainUILayer::doDownEffect(0);
}

// One that comes from behind the frame lands with a sound.
void Mahjong_TileUILayer::CallBackScatterEffect(int column, int place) {
    const int rows = m_look.board.rows, row = rows - 1 - place;
    const auto gone = std::ranges::count_if(
        m_last.Winners(), [&](int winner) { return winner / rows == column && Vanishes(winner); });
    Effects().playItemShowSpeEffect(column * rows + row,
                                    row <= gone ? Mahjong_EffectMain::kLanding : Mahjong_EffectMain::kIdle);
}

void Mahjong_TileUILayer::doDownEndAni(float) {
    initScatterEffectType(Mahjong_EffectMain::kIdle);
    Slot_CascadeMainUILayer::doDownEndAni(0);
}

void Mahjong_TileUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Mahjong_TileUILayer::doCheckPopEffect)) return;
    const std::string& sound = m_look.sounds.chainEnd;
    Slot_BaseSound::StopAllEffectSound();
    if (Step().index > 0 && !sound.empty()) Slot_BaseSound::PlayEffectSound(sound);
    Slot_CascadeMainUILayer::doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
