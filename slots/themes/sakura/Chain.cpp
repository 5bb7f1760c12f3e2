// How Sakura shows the wins of a chain, lets the symbols fall, and multiplies the sum by its doors.
#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/sakura/Sakura_EffectMain.h"
#include "slots/themes/sakura/Sakura_MainUILayer.h"
#include "slots/themes/sakura/Sakura_Marquee.h"
#include "slots/themes/sakura/Sakura_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// Of the spin so far, before the multipliers.
static int64_t PlainWin() {
    return std::max(int64_t{Sakura_GameLogic::m_gameInfo.lSpinTotalWin}, int64_t{0});
}

CascadeStep Sakura_MainUILayer::StepOfResult() const {
    const Sakura_GameInfoNotice& result = Sakura_GameLogic::m_gameInfo;
    return {result.iEliminate, result.lRoundWin, result.lMaxWin, Sakura_GameLogic::m_baseInfo.iMaxWinMul};
}

bool Sakura_MainUILayer::IsKnownCode(int code) {
    constexpr int kLastTolerated = 12;
    return code < 0 || TallCode::SymbolOf(code) <= kLastTolerated;
}

void Sakura_MainUILayer::ResumeChain() {
    m_pMarquee->SetWinMoney(ResumedWin(false));
    RestoreDoors();
}

// --- the win

float Sakura_MainUILayer::ShowStepWin() {
    int longest = 0;
    for (const Slot_BasePrizeItem& item : std::span(Rule().getSlotPrizeResult().stPrizeItem)
                                              .first(Rule().getSlotPrizeResult().iPrizeItemCount))
        longest = std::max(longest, item.iLineType);
    if (longest >= 3) Slot_BaseSound::PlayEffectSound(FormatText("sakura_symbol_win%d", longest));
    Effects().SetXiaoChuBlackColor();
    float delay = 0;
    for (const int cell : Winners()) {
        if (cell < Sakura::kDoors) m_pDoor[cell]->SetLit(true);
        delay = 0.1f * (cell / Sakura::kRows);
        RunLater(this, delay,
                 [this, cell] { Effects().ShowEliminateSymbolItemAni(cell, Sakura_EffectMain::kWin); });
    }
    CountWin();
    return delay + 0.6f;
}

// Never beyond the highest win.
void Sakura_MainUILayer::CountWin() {
    const CascadeStep step = Step();
    if (step.maxWin < 1) {
        m_pMarquee->AddWinMoney(step.win);
        return CountStepWin(step);
    }
    const int64_t rest = AddAmount(step.maxWin, -ShownTotalWin());
    m_pMarquee->AddWinMoney(rest);
    if (rest > 0) m_pBottomUILayer->setTotalWin(rest, 1);
}

// --- the removal

float Sakura_MainUILayer::RemoveWinners() {
    Slot_BaseSound::PlayEffectSound("sakura_symbol_clear");
    for (int column = 0; column < Sakura::kColumns; ++column)
        RunLater(this, 0.05f * (Sakura::kColumns - 1 - column),
                 [this, column] { doShowEliminateEffectByCol(column); });
    RunLater(this, 0.5f, [this] { Effects().RemoveXiaoChuBlackColor(); });
    return 1;
}

void Sakura_MainUILayer::doShowEliminateEffectByCol(int column) {
    bool showsMultiple = false;
    for (const int cell : m_last.Winners()) {
        if (cell / Sakura::kRows != column) continue;
        Effects().ShowEliminateSymbolItemAni(cell, Sakura_EffectMain::kRemove);
        HideSymbol(cell);
        if (cell >= Sakura::kDoors) continue;
        showsMultiple |= m_pDoor[cell]->Value() >= Sakura::kOpen;
        RunLater(this, 0.7f, [this, cell] { m_pDoor[cell]->Advance(); });
    }
    if (showsMultiple) Slot_BaseSound::PlayEffectSound("sakura_window_num");
}

// The room has counted the step all the same.
void Sakura_MainUILayer::SkipRemoval() {
    for (int row = 0; row < Sakura::kDoors; ++row)
        if (m_last.Wins(row)) m_pDoor[row]->Advance();
    Slot_TallMainUILayer::SkipRemoval();
}

// --- the fall

// The single cells keep their places.
std::vector<int> Sakura_MainUILayer::Landings() const {
    std::vector<int> landings = Slot_TallMainUILayer::Landings();
    for (int cell = 0; cell < Sakura::kDoors; ++cell) landings[cell] = Vanishes(cell) ? -1 : cell;
    return landings;
}

bool Sakura_MainUILayer::HasWinners(int column) const {
    return std::ranges::any_of(m_last.Winners(),
                               [column](int cell) { return cell / Sakura::kRows == column; });
}

// The right one begins. A reel waits only if the column on its left has won.
void Sakura_MainUILayer::DropReels(bool onlyTheRest) {
    int winning = 0;
    for (int reel = kFirstSingle - 1; reel >= 0; --reel) {
        winning += HasWinners(reel + 1);
        Reel<Sakura_Roller>(reel)->PrepareFall(HasWinners(reel) ? 50 + 3 * winning : 0, Sakura::kCellSize);
    }
    Slot_TallMainUILayer::DropReels(onlyTheRest);
}

// The highest symbol ends the fall of a reel.
void Sakura_MainUILayer::CallBackSymbolEffect(int cell) {
    Slot_BaseSound::PlayEffectSound("sakura_reel_spin");
    if (cell >= Sakura::kRows && cell % Sakura::kRows == 0)
        Slot_BaseSound::PlayEffectSound("Sakura_reel_down");
    Effects().ShowSymbolItemAni(cell, Sakura_EffectMain::kIdle);
}

void Sakura_MainUILayer::doDownEndAni(float) {
    SetLine(m_shown.Ways());
    Slot_TallMainUILayer::doDownEndAni(0);
}

// --- the multipliers

// The highest win on a winning grid leaves them where they are.
void Sakura_MainUILayer::BeforePaying() {
    if (Step().win > 0 || PlainWin() < 1 || !showMulFlyAni()) EndChainWithBag(0);
}

bool Sakura_MainUILayer::showMulFlyAni() {
    constexpr float kFirst = 0.2f, kEach = 0.7f;
    int flights = 0;
    for (int row = 0; row < Sakura::kDoors; ++row) {
        const int multiple = m_pDoor[row]->Value();
        if (multiple > 0)
            RunLater(this, kFirst + kEach * flights++,
                     [this, row, multiple] { moveToMiddleScore(row, multiple); });
    }
    if (flights > 0) RunLater(this, kFirst + kEach * flights, [this] { DropMiddleScore(); });
    return flights > 0;
}

void Sakura_MainUILayer::moveToMiddleScore(int row, int multiple) {
    FlyWithTrail(this, {.from = Middle() + m_pDoor[row]->getPosition(),
                        .to = Middle(),
                        .seconds = 0.2f,
                        .cargo = Label::createWithBMFont("slot_yjwy_bs3_num.fnt",
                                                         "x" + BaseGlobal::GetMonyString(multiple, kGrouped)),
                        .onArrival = [this, multiple] { AddToMiddleScore(multiple); }});
}

void Sakura_MainUILayer::AddToMiddleScore(int multiple) {
    int& total = Sakura_GameLogic::m_iTotalMul;
    const bool isFirst = total == 0;
    total = AddAmount(total, multiple);
    Slot_BaseSound::PlayEffectSound("sakura_num_sum");
    m_pMulLabel->setString(FormatText("x%d", total));
    m_pMulLabel->setPosition(Middle());
    m_pMulLabel->setScale(isFirst ? 0.5f : 1);
    m_pMulLabel->setVisible(true);
    m_pMulLabel->stopAllActions();
    m_pMulLabel->runAction(Sequence::create(ScaleTo::create(isFirst ? 0.2f : 0, 1),
                                            ScaleTo::create(0.1f, 1.3f), ScaleTo::create(0.3f, 1)));
}

void Sakura_MainUILayer::DropMiddleScore() {
    constexpr float kDrop = 0.3f, kToBigWin = 1.25f;
    m_pMulLabel->stopAllActions();
    m_pMulLabel->runAction(
        Sequence::create(Spawn::create(EaseInOut::create(MoveTo::create(kDrop, Middle() + kMarqueePlace), 2),
                                       ScaleTo::create(kDrop, 0.5f)),
                         Hide::create()));
    RunLater(this, kDrop, [this] {
        Slot_BaseSound::PlayEffectSound("sakura_num_fly");
        ShowMultipliedWin();
        EndChainWithBag(kToBigWin - kDrop);
    });
}

void Sakura_MainUILayer::ShowMultipliedWin() {
    const int64_t highest = Step().maxWin, product = Logic()->GetLastResult().win;
    const bool isFree = HasFreeGameLook();
    m_pMarquee->SetWinMoney(highest < 1 ? product : isFree ? PlainWin() : highest);
    const int64_t more = highest < 1
                             ? product - PlainWin()
                             : AddAmount(isFree ? int64_t{Base().llFreeWin} : highest, -ShownTotalWin());
    if (more > 0) m_pBottomUILayer->setTotalWin(more, 1);
}

// What the bag of props has won is only shown.
void Sakura_MainUILayer::EndChainWithBag(float beforeBigWin) {
    const int64_t more = PlainWin() > 0 ? NewInBag() : 0;
    if (more > 0) m_pBottomUILayer->setTotalWin(more, 1);
    EndChain(beforeBigWin);
}

int64_t Sakura_MainUILayer::ChainWin() {
    if (Step().maxWin > 0) return Step().maxWin;
    return PlainWin() > 0 ? int64_t{Sakura_GameLogic::m_gameInfo.lAddMoney} : 0;
}

}  // namespace SLOTCOMMON_NS
