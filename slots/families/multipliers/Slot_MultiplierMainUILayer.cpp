#include "slots/families/multipliers/Slot_MultiplierMainUILayer.h"

#include "framework/RunLater.h"
#include "slots/families/multipliers/Slot_MultiplierIcon.h"
#include "slots/families/multipliers/Slot_MultiplierRoller.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace MultiplierBoard;

// --- resuming

void Slot_MultiplierMainUILayer::ResumeChain() {
    FrameAs().SetWinMoney(AddAmount(Logic()->GetLastResult().win, -Step().win), 0);
}

// --- the board

void Slot_MultiplierMainUILayer::GiveResult() {
    Slot_CascadeMainUILayer::GiveResult();
    for (int column = 0; column < kColumns; ++column) Reel(column)->setResultBouns(column, Values());
}

Slot_MultiplierIcon& Slot_MultiplierMainUILayer::IconOf(int cell) const {
    return static_cast<Slot_MultiplierIcon&>(*Reel(cell / kRows)->RowIcon(cell % kRows));
}

void Slot_MultiplierMainUILayer::FlyCoinOf(int cell) {
    IconOf(cell).setFlag(0);
    FlyActCoin(cell / kRows, cell % kRows);
}

std::vector<int> Slot_MultiplierMainUILayer::CellsOf(int symbol) {
    std::vector<int> cells;
    for (int cell = 0; cell < kCells; ++cell)
        if (Rule().getItemId(cell) == symbol) cells.push_back(cell);
    return cells;
}

std::vector<int> Slot_MultiplierMainUILayer::BonusCells() const {
    std::vector<int> cells = CellsOf(kMultiplier);
    std::erase_if(cells, [this](int cell) { return Values()[cell] < 1; });
    return cells;
}

bool Slot_MultiplierMainUILayer::ShowsItsWin(int symbol) {
    return symbol != kScatter && symbol != kMultiplier;
}

bool Slot_MultiplierMainUILayer::Vanishes(int cell) const {
    return m_last.Wins(cell) && m_last.codes[cell] != kScatter;
}

bool Slot_MultiplierMainUILayer::IsRefill(int cell) const {
    const int top = cell - cell % kRows;
    int gone = 0;
    for (int other = top; other < top + kRows; ++other) gone += Vanishes(other);
    return cell < top + gone;
}

void Slot_MultiplierMainUILayer::CreateAniByIndex(int cell) {
    if (cell == m_iScatterLightCol * kRows) MoveWishLight(m_iScatterLightCol + 1);
    if (IsRefill(cell)) OnRefillAtRest(cell);
}

// --- one more scatter would win free games

std::optional<std::vector<int>> Slot_MultiplierMainUILayer::NoteNearWin(int column) {
    std::vector<int> scatters = CellsOf(kScatter);
    std::erase_if(scatters, [&](int cell) { return cell / kRows > column; });
    if (column + 1 < kColumns && std::ssize(scatters) >= ScattersOfWish()) m_iScatterLightCol = column;
    if (m_iScatterLightCol == kNoColumn) return {};
    std::erase_if(scatters, [&](int cell) { return cell / kRows == column; });
    return scatters;
}

void Slot_MultiplierMainUILayer::PlayScatterWish() {
    DropSurvivors([this] {
        ShowScatterWish();
        RunLater(this, 1, [this] { DropWishedColumns(); });
    });
}

void Slot_MultiplierMainUILayer::DropWishedColumns() {
    for (int column = 0, turn = 0; column < kColumns; ++column)
        if (IsRefill(column * kRows)) Reel<Slot_MultiplierRoller>(column)->setFallTurn(++turn);
    MoveWishLight(0);
    Slot_CascadeMainUILayer::doDownEffect(0);
}

void Slot_MultiplierMainUILayer::MoveWishLight(int from) {
    while (from < kColumns && !IsRefill(from * kRows)) ++from;
    m_iScatterLightCol = from < kColumns ? from : kNoColumn;
    LightWishedColumn(m_iScatterLightCol);
}

// --- wins

void Slot_MultiplierMainUILayer::ShowWinsAfterScatters(const std::string& sound) {
    constexpr int kWorthAPause = 3;
    if (Rule().getSlotPrizeResult().iScatterCount < kWorthAPause) return doShowAllLineEffect(0);
    Slot_BaseSound::PlayEffectSound(sound);
    RunStep(&Slot_MultiplierMainUILayer::doShowAllLineEffect, 2);
}

void Slot_MultiplierMainUILayer::CountWinOfGrid(float first, float later) {
    const CascadeStep step = Step();
    CountStepWin(step);
    if (step.index == 0 && !IsFreeSpin()) return FrameAs().SetWinMoney(step.win, first);
    FrameAs().SetAddMoney(step.win, later);
}

void Slot_MultiplierMainUILayer::AddToBar(int64_t amount, float seconds) {
    if (amount > 0) m_pBottomUILayer->setTotalWin(amount, seconds);
}

void Slot_MultiplierMainUILayer::CallBackBonusContinueFly(bool follows) {
    using enum Slot_MultiplierFrame::Turn;
    constexpr float kApart = 0.3f;
    const std::vector<int> cells = BonusCells();
    if (cells.empty()) return CallBackBonusFlyEnd();
    int sent = follows;
    for (const int cell : cells) {
        const bool isLast = cell == cells.back();
        const auto turn = sent == 0 ? (isLast ? kOnly : kFirst) : (isLast ? kLast : kNext);
        RunLater(this, kApart * sent++,
                 [this, cell, value = Values()[cell], turn] { CreateBonusFly(cell, value, turn); });
    }
}

// --- free games

void Slot_MultiplierMainUILayer::doShowFreeGameResult(float) {
    constexpr int kInFront = 10;
    Slot_CascadeMainUILayer::doShowFreeGameResult(0);
    if (m_pFreeGameWin) m_pFreeGameWin->setLocalZOrder(kInFront);
}

void Slot_MultiplierMainUILayer::PlayTransition(const SceneTransition& look, std::function<void()> change,
                                                std::function<void()> then) {
    Node* curtain = AddSkeleton(this, look.skeleton, {look.clip}, Middle(), look.z);
    curtain->setName("pAni");
    RunLater(curtain, look.changeAt, std::move(change));
    RunLater(curtain, look.seconds, [curtain, then = std::move(then)] {
        then();
        curtain->removeFromParent();
    });
}

}  // namespace SLOTCOMMON_NS
