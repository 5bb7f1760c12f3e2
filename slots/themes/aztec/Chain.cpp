// How Aztec shows the wins of a chain, changes framed symbols, and lets the others fall.
#include "framework/RunLater.h"
#include "slots/families/tall/Slot_TallIcon.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/aztec/Aztec_EffectMain.h"
#include "slots/themes/aztec/Aztec_FrameUILayer.h"
#include "slots/themes/aztec/Aztec_MainUILayer.h"
#include "slots/themes/aztec/Aztec_Roller.h"

namespace SLOTCOMMON_NS {

// --- the win

// The goddess cheers once, when the spin has become a big win.
void Aztec_MainUILayer::doShowAllLineEffect(float) {
    const int64_t total = Result().llTotalWin;
    if (!m_bHasCheered && total > 0) {
        m_bHasCheered = MultipleOf(total) >= ScreenState::Base().iBigWinMultiple[0];
        if (m_bHasCheered) Frame().SetGoddessAni(Aztec_FrameUILayer::kKiss);
        if (m_bHasCheered || Step().win > 0)
            Slot_BaseSound::PlayEffectSound(m_bHasCheered ? "aztec_symbol_disappear2"
                                                          : "aztec_symbol_disappear1");
    }
    Slot_TopReelMainUILayer::doShowAllLineEffect(0);
}

float Aztec_MainUILayer::ShowStepWin() {
    Slot_BaseSound::PlayEffectSound("aztec_symbol_win");
    CountStepWin(Step());
    Effects().CreateXcColor();
    for (const int cell : Winners()) {
        Effects().playIconShowAni(cell);
        HideSymbol(cell);
    }
    return 0.5f;
}

void Aztec_MainUILayer::doShowBigWinEffect(float) {
    m_bHasCheered = false;
    Slot_TopReelMainUILayer::doShowBigWinEffect(0);
}

// --- the winners go

bool Aztec_MainUILayer::StaysWhenItWins(int code) {
    const int frame = TallCode::FrameOf(code);
    return frame == TallCode::kSilver ||
           (frame == TallCode::kGold && TallCode::SymbolOf(code) != kWildSymbol);
}

bool Aztec_MainUILayer::Vanishes(int cell) const {
    return m_last.Wins(cell) && !StaysWhenItWins(m_last.codes[cell]);
}

float Aztec_MainUILayer::RemoveWinners() {
    constexpr float kFlicker = 0.7f;
    constexpr int kFewFalls = 2;
    Effects().RemoveXcColor();
    Effects().CallBackStartUpdate();
    RunLater(this, kFlicker, [this] { Effects().CallBackStopUpdate(); });
    Slot_BaseSound::PlayEffectSound(Result().iMultiple > kFewFalls ? "aztk_xc_2" : "aztk_xc_1");
    for (const int cell : m_last.Winners()) {
        if (TallCode::FrameOf(m_last.codes[cell]) == TallCode::kSilver)
            RunLater(this, kFlicker, [this, cell] { Effects().playIconXcAni(cell); });
        else
            Effects().playIconXcAni(cell);
    }
    return 1;
}

void Aztec_MainUILayer::CallBackChangeIcon(int cell) {
    const TallSymbol* next = Slot_TopReelLogic::m_gNowResInfo.At(Landings()[cell]);
    Slot_TallIcon* icon = IconAt(cell);
    if (!next || !icon) return;
    icon->setIcon(next->code);
    icon->setVisible(true);
}

void Aztec_MainUILayer::CallBackChangeWild(int cell) {
    if (Slot_TallIcon* icon = IconAt(cell))
        icon->setIcon(TallCode::Of(kWildSymbol, icon->getCellCount(), TallCode::kGold));
}

// The room has counted the fall all the same.
void Aztec_MainUILayer::SkipRemoval() {
    RaiseMultiple();
    Slot_TopReelMainUILayer::SkipRemoval();
}

// --- the fall

void Aztec_MainUILayer::doDownEffect(float) {
    std::ssize(ScatterCells()) == TopReel::kScattersOfNearWin ? SetScatterEffectQiDai() : Fall();
}

// One more may fall in.
void Aztec_MainUILayer::SetScatterEffectQiDai() {
    Effects().SetNearWinBlackColor(TopReel::kColumns);
    ShowScatters(Aztec_EffectMain::kWaits);
    RunLater(this, 1, [this] {
        Effects().RemoveNearWinBlackColor();
        ShowScatters(Aztec_EffectMain::kRests);
        Fall();
    });
}

void Aztec_MainUILayer::Fall() {
    RaiseMultiple();
    OrderFalls();
    Slot_TopReelMainUILayer::doDownEffect(0);
}

void Aztec_MainUILayer::RaiseMultiple() { setBetNumber(TopReel::IsFree(Result().iSeverState) ? 2 : 1, true); }

// The columns that have lost a symbol begin from the right; the top reel at once.
void Aztec_MainUILayer::OrderFalls() {
    const auto vanishes = [this](const TallSymbol& symbol) { return Vanishes(symbol.cell); };
    for (int reel = TopReel::kColumns, earlier = 0; reel >= 1; --reel)
        Reel<Aztec_Roller>(reel)->SetFallOrder(std::ranges::any_of(SymbolsOf(reel), vanishes) ? earlier++
                                                                                              : 0);
}

// Scatters and wilds that were there have brought their skeletons along.
void Aztec_MainUILayer::CallBackFallBound(int reel, int place) {
    const int cell = Reel(reel)->CellOf(place);
    const TallSymbol* symbol = Shown().At(cell);
    Effects().playItemPreReBoundEffect(cell);
    if (!symbol || Cells()->At(cell)) return;
    const int id = TallCode::SymbolOf(symbol->code);
    if (id == kWildSymbol) Effects().CreateWildAni(cell, true);
    if (id == TopReel::kScatter) Effects().CreateScatterAni(cell, Aztec_EffectMain::kLands);
}

void Aztec_MainUILayer::doDownEndAni(float) {
    Frame().SetLineNum(WaysUpTo(TopReel::kColumns));
    Slot_TopReelMainUILayer::doDownEndAni(0);
}

}  // namespace SLOTCOMMON_NS
