// How Ace and Ace2 show the wins of a chain, multiply them, and turn golden cards into jokers.
#include <map>

#include "framework/RunLater.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ace/Ace_EffectMain.h"
#include "slots/themes/ace/Ace_FrameUILayer.h"
#include "slots/themes/ace/Ace_MainUILayer.h"
#include "slots/themes/ace/Ace_MultipleFrame.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kTurnsSmall = 1;  // of goldenTurn
constexpr float kFlipSeconds = 0.57f;

// What is called out: the card that wins, or how many kinds do. Empty if there is nothing to call.
std::string CallOfWin(const Ace_Style& style, const std::vector<int>& winners) {
    const std::string cards[] = {style.name, "King", "Queen", "Jack", "spade", "heart", "club", "diamond"};
    static const std::map<int, std::string> kMixed = {{2, "onepair"}, {3, "threekinds"}, {4, "fourkinds"}};
    const auto mixed = kMixed.find(Rule().getSlotPrizeResult().iPrizeItemCount);
    int first = 0;
    for (const int cell : winners) {
        const int symbol = CellCode::SymbolOf(style.result.grid[cell]);
        if (symbol < Ace::kFirstCard || symbol > Ace::kLastCard) continue;
        if (first == 0) first = symbol;
        if (symbol != first && mixed != kMixed.end()) return mixed->second;
    }
    return first == 0 ? "" : "win_" + cards[first - Ace::kFirstCard];
}

}  // namespace

CascadeStep Ace_MainUILayer::StepOfResult() const {
    const AceResult& result = m_ace.result;
    return {result.stepIndex, result.stepWin, result.maxWin, m_ace.baseInfo.maxWinMultiple};
}

// --- the win

// The highest win isn't shown on the board.
float Ace_MainUILayer::ShowStepWin() {
    const CascadeStep step = Step();
    if (step.maxWin > 0) return 0;
    Strip().SetWinMoney(0);
    Strip().AddWinMoney(step.win);
    Effects().setRemoveSymbolBlack();
    CountStepWin(step);
    for (const int cell : Winners())
        Effects().playMyItemShowEffect(cell / Ace::kRows, cell % Ace::kRows, m_ace.result.grid[cell]);
    PlayWinSounds();
    return 0.2f;
}

void Ace_MainUILayer::PlayWinSounds() const {
    static const std::map<int, std::string> kTimes = {{2, "double"},      {3, "triple"},   {4, "fourtimes"},
                                                      {5, "fivetimes"},   {6, "sixtimes"}, {10, "tentimes"},
                                                      {20, "twentytimes"}};
    Slot_BaseSound::StopAllEffectSound();
    m_ace.Play("symbol_win1");
    if (const std::string call = CallOfWin(m_ace, Winners()); !call.empty()) m_ace.Play(call);
    const auto times = kTimes.find(m_ace.Multiple(Step().index, IsFreeSpin()));
    if (times != kTimes.end()) m_ace.Play("win_" + times->second, 1.2f);
}

// --- its multiplier

float Ace_MainUILayer::OnRefill() { return FlyToMultipleFrame(GetDoublingMultiple()); }

float Ace_MainUILayer::FlyToMultipleFrame(int multiple) {
    constexpr float kToMiddle = 0.8f, kToStrip = 0.4f;
    if (multiple == 1) return 0.7f;  // the bar counts this win already
    const Vec2 strip = Middle() + Vec2(0, m_ace.multipleLandsAt) + Ace::StripShift();
    Node* copy = Multiples().AddFlyingCopy(this, m_iMulStep, CreateFlyingNumber(multiple));
    copy->runAction(Sequence::create(MoveTo::create(kToMiddle, Middle()), MoveTo::create(kToStrip, strip),
                                     CallFunc::create([this] { MultiplyWin(); }), RemoveSelf::create()));
    return kToMiddle + kToStrip;
}

Node* Ace_MainUILayer::CreateFlyingNumber(int multiple) const {
    return Label::createWithBMFont(m_ace.Art("slot_%s_vk_bc_num.fnt"), FormatText("x%d", multiple));
}

void Ace_MainUILayer::MultiplyWin() {
    const AceResult& last = m_ace.lastResult;
    Strip().SetWinMoney(last.frameWin);
    const int64_t more = Ace::Difference(last.spinWin, last.winOffset);
    if (more > 0) m_pBottomUILayer->setTotalWin(more, 1);
}

// --- the fall

// The effect of a cell gives its picture back when it goes, so the reel loses that afterwards.
float Ace_MainUILayer::RemoveWinners() {
    for (const int cell : m_last.Winners()) {
        Effects().playItemShowEliminateEffect(cell / Ace::kRows, cell % Ace::kRows, m_last.codes[cell]);
        TakeOffReel(cell);
    }
    m_ace.Play("symbol_disappear");
    Effects().RemoveXiaoChuBlackColor();
    return 1;
}

// The room has counted the step all the same.
void Ace_MainUILayer::SkipRemoval() {
    if (GetDoublingMultiple() > 1) MultiplyWin();
    Multiples().RiseTo(++m_iMulStep);
    PlaceGrid();
}

void Ace_MainUILayer::doDownEffect(float) {
    Multiples().RiseTo(++m_iMulStep);
    Slot_CascadeMainUILayer::doDownEffect(0);
}

void Ace_MainUILayer::doDownEndAni(float) {
    m_iRollerStopFlag = {};
    OfferAutoStop();
    doShowActCoinEffect(0);
    RunStep(&Ace_MainUILayer::showWildSplitEffect, 0.3f);
}

// --- jokers

void Ace_MainUILayer::showWildSplitEffect(float) {
    constexpr float kNoTurnSeconds = 0.3f, kSplitSeconds = 2, kEachBigJoker = 0.1f;
    std::vector<int> golden = m_last.Winners();
    std::erase_if(golden, [this](int cell) { return !CellCode::IsFramed(m_last.codes[cell]); });
    if (golden.empty()) return AfterJokers(0);
    m_ace.Play("turn_wild");
    const bool doTurn = std::ranges::any_of(
        golden, [this](int cell) { return m_ace.lastResult.goldenTurn[cell] >= kTurnsSmall; });
    const auto bigJokers = std::ranges::count_if(golden, [this](int cell) { return TurnIntoJoker(cell); });
    if (bigJokers == 0) return AfterJokers(doTurn ? kFlipSeconds : kNoTurnSeconds);
    m_ace.Play("wild_appear", kFlipSeconds);
    m_ace.Play("wild_fly", kFlipSeconds + 1);
    AfterJokers(kFlipSeconds + kSplitSeconds + kEachBigJoker * static_cast<float>(bigJokers));
}

bool Ace_MainUILayer::TurnIntoJoker(int cell) {
    const int turn = m_ace.lastResult.goldenTurn[cell];
    if (turn < kTurnsSmall) {
        Cells()->Remove(cell);  // the back of a card would hide the one that has come
        return false;
    }
    const int code = CellCode::Of(turn == kTurnsSmall ? Ace::kSmallJoker : Ace::kBigJoker);
    setIconByPos(cell, code);
    Effects().playItemShowSpeEffect(cell, code, Ace_EffectMain::kJokerTurns);
    if (turn == kTurnsSmall) return false;
    RunLater(this, kFlipSeconds, [this, cell, code] {
        Effects().playItemShowSpeEffect(cell, code, Ace_EffectMain::kJokerSplits);
    });
    return true;
}

// --- a chain that he has left

int64_t Ace_MainUILayer::ResumedWin(bool inFreeGames) {
    const int64_t won = inFreeGames ? Base().llFreeWin : 0;
    if (!GetCanEliminateByInfo()) return won;
    return AddAmount(won, Ace::Difference(m_ace.result.winOffset, m_ace.result.stepWin));
}

void Ace_MainUILayer::ResumeChain() {
    const AceResult& result = m_ace.result;
    m_iMulStep = Step().index;
    Multiples().continueFreeChangeMulFrame(IsFreeSpin(), m_iMulStep);
    if (!IsFreeSpin() && result.freeTotal == 0) HoldBackWin(m_ace.baseInfo.lastBetCost);
    if (result.winOffset > 0) Strip().SetWinMoney(Ace::Difference(result.winOffset, result.stepWin));
}

// As it's evaluated, with all its jokers and golden cards.
void Ace_MainUILayer::PlaceGrid() {
    DealToReels(m_ace.result.grid);
    Slot_CascadeMainUILayer::PlaceGrid();
    for (int cell = 0; cell < Ace::kCells; ++cell) {
        const int code = m_ace.result.grid[cell], symbol = CellCode::SymbolOf(code);
        if (!CellCode::IsKnown(code) || symbol >= Ace::kFirstCard) continue;
        Effects().playItemShowSpeEffect(
            cell, code,
            symbol == Ace::kScatter ? +Ace_EffectMain::kScatterRests : +Ace_EffectMain::kJokerRests);
    }
}

}  // namespace SLOTCOMMON_NS
