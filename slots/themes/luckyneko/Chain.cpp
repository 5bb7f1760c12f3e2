// How LuckyNeko shows the wins of a chain, collects its cats, and lets the stones fall.
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/luckyneko/LuckyNeko_BottomUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_EffectMain.h"
#include "slots/themes/luckyneko/LuckyNeko_FrameUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_GameLogic.h"
#include "slots/themes/luckyneko/LuckyNeko_Icon.h"
#include "slots/themes/luckyneko/LuckyNeko_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr float kColumnPause = 0.1f;
static constexpr int kFirstCodeFlag = 3;  // those from 1 to this one take a symbol away

// --- a grid is at rest

void LuckyNeko_MainUILayer::ShowResult() {
    JudgeGrid(std::ssize(ScatterCells()) == TopReel::kScattersOfNearWin, 0);
}

void LuckyNeko_MainUILayer::doDownEndAni(float) {
    doRemoveItemEffect(0);
    doShowActCoinEffect(0);
    scheduleOnce(&Slot_BaseMainUILayer::CreateDropPropIcon, 0);
    const bool isBig = MultipleOf(Result().llTotalWin) >= Base().iBigWinMultiple[0];
    JudgeGrid(std::ssize(ScatterCells()) >= TopReel::kScattersOfNearWin, isBig ? 0.9f : 0.5f);
}

void LuckyNeko_MainUILayer::JudgeGrid(bool scattersWait, float pause) {
    const bool wins = Step().win > 0;
    m_bScatterTease = wins && scattersWait;
    for (int cell = 0; cell < TopReel::kShape.Cells(); ++cell)
        Effects().playItemShowMySpeEffect(
            cell, m_bScatterTease ? LuckyNeko_EffectMain::kWaits : LuckyNeko_EffectMain::kIdles);
    if (!wins && std::ssize(ScatterCells()) == TopReel::kScattersOfNearWin)
        Slot_BaseSound::PlayEffectSound("neko_scatter_nearhitend");
    Frame().ChangeLineNumByCount(WaysUpTo(TopReel::kColumns));
    if (wins) return doAllAniEffectEnd(0);
    RunStep(&LuckyNeko_MainUILayer::doShowAllLineEffect, CollectCatsWithoutWin() + pause);
}

// --- the win

void LuckyNeko_MainUILayer::doAllAniEffectEnd(float) {
    RunStep(&LuckyNeko_MainUILayer::doShowAllLineEffect, 0.3f);
}

float LuckyNeko_MainUILayer::ShowStepWin() {
    const bool isAwarded = Base().iFreeTotal > 0 && Base().iFreeTotal == Base().iFreeLeft;
    if (!isAwarded && !Local().m_bFreeGameAdd) {
        Zhongjiang();
    } else {
        RunLater(this, 0.2f, [this] {
            doRemoveItemEffect(0);
            Zhongjiang();
        });
    }
    return kUntilTold;
}

// Each of its ways ends with CallBackChangeBottomBet.
void LuckyNeko_MainUILayer::Zhongjiang() {
    const int multiple = Frame().Multiple();
    const bool hasCats = !CheckZcmNum().empty();
    const float wait = multiple > 0 && hasCats ? 0.4f : 0;
    Bar().setTotalWin(Step().win, 1);
    Effects().CreateColordeleteNode();
    std::array<bool, TopReel::kColumns> hasSounded = {};
    for (const int cell : Winners()) {
        const int column = LuckyNeko_EffectMain::ColumnOf(cell) % TopReel::kColumns;
        const float delay = wait + kColumnPause * column;
        if (!std::exchange(hasSounded[column], true))
            Slot_BaseSound::PlayEffectSound("neko_symbol_win", delay);
        RunLater(this, delay, [this, cell] { ShowWinner(cell); });
    }
    if (multiple >= 1) {
        addChild(make<LuckNeko_EffectTuoWei>(this, !hasCats, multiple), 100);
        if (!hasCats) ShowUnmultipliedWin();
    } else if (hasCats) {
        ZCMEffectShow(false);
    } else {
        RunLater(this, 1.3f, [this] {
            CallBackDeleteIcon();
            CallBackChangeBottomBet(0);
        });
    }
}

void LuckyNeko_MainUILayer::ShowWinner(int cell) {
    const TallSymbol* symbol = Shown().At(cell);
    const bool changes =
        symbol && !Shown().IsOnTopReel(cell) && TallCode::FrameOf(symbol->code) == TallCode::kSilver;
    changes ? Effects().playItemChangeIconEffect(cell) : Effects().playItemDestoryIconEffect(cell);
}

void LuckyNeko_MainUILayer::CallBackDeleteIcon() { Effects().CallBackDelateIcon(); }

void LuckyNeko_MainUILayer::ShowUnmultipliedWin() {
    if (Result().iMultiple >= 1) Bar().SetWinMoneyKuang(Step().win / Result().iMultiple);
}

void LuckyNeko_MainUILayer::CallBackChangeBottomBet(int multiple) {
    const int prices = MultipleOf(Result().llTotalWin);
    const int level = prices >= 20 ? 2 : prices > 4 ? 1 : 0;
    Close(m_pMiddleX2);
    RunStep(&LuckyNeko_MainUILayer::doEliminateSendStart, Bar().SetBetNum(multiple, Step().win, level));
}

void LuckyNeko_MainUILayer::doEliminateSendStart(float) {
    Effects().FadeColordeleteNode();
    Slot_TopReelMainUILayer::doEliminateSendStart(0);
}

// --- the cats

std::vector<int> LuckyNeko_MainUILayer::CheckZcmNum() const {
    std::vector<int> cells;
    for (int cell = 0; cell < TopReel::kShape.Cells(); ++cell)
        if (const LuckyNeko_Icon* icon = NekoAt(cell); icon && icon->HasX2()) cells.push_back(cell);
    return cells;
}

void LuckyNeko_MainUILayer::ZCMEffectShow(bool toBadge) {
    const std::vector<int> cats = CheckZcmNum();
    const Vec2 target = Middle() + (toBadge ? LuckyNeko::BetChengKuangPos : Vec2());
    for (const int cell : cats) {
        const int rows = TopReel::kShape.CellsOfColumn();
        const Vec2 start = ConversionCoordinates(cell / rows, cell % rows) + Vec2(0, -19);
        const CatFlight kind = toBadge               ? CatFlight::kToBadge
                               : cell == cats.back() ? CatFlight::kLastToMiddle
                                                     : CatFlight::kToMiddle;
        RunLater(this, kColumnPause * (cell / rows), [=, this] {
            addChild(make<LuckNeko_EffectX2>(this, start, target, kind), 98);
            if (LuckyNeko_Icon* icon = NekoAt(cell)) icon->SetX2(false);
        });
    }
}

float LuckyNeko_MainUILayer::CollectCatsWithoutWin() {
    const bool isInSeries = Base().iFreeTotal >= 1 && Base().iFreeTotal != Base().iFreeLeft;
    if (!isInSeries || CheckZcmNum().empty()) return 0;
    ZCMEffectShow(true);
    return 2.8f;
}

void LuckyNeko_MainUILayer::CallBackZCMFlyEnd(CatFlight kind) {
    if (kind == CatFlight::kTrailToMiddle) {
        ShowMiddleMultiple(Frame().Multiple(), false);
        return ZCMEffectShow(false);
    }
    const int multiple = AddAmount(Frame().Multiple(), LuckyNeko::kCatMultiple);
    Frame().ChangeBeiShu(multiple, kind != CatFlight::kToMiddle);
    if (kind == CatFlight::kToBadge) return Close(m_pMiddleX2);
    const bool isLast = kind == CatFlight::kLastToMiddle;
    ShowMiddleMultiple(multiple, isLast);
    if (!isLast) return;
    ShowUnmultipliedWin();
    CallBackDeleteIcon();
}

void LuckyNeko_MainUILayer::ShowMiddleMultiple(int multiple, bool drops) {
    Slot_BaseSound::PlayEffectSound("neko_symbol_multi");
    Close(m_pMiddleX2);
    m_pMiddleX2 = make<LuckNeko_MiddolX2>(this, multiple, drops);
    addChild(m_pMiddleX2.get(), 99);
}

// --- the refill

int LuckyNeko_MainUILayer::PosFlagOf(int cell) const {
    const TallSymbol* symbol = Shown().At(cell);
    return symbol ? Result().iPosFlags[symbol->entry] : 0;
}

bool LuckyNeko_MainUILayer::Vanishes(int cell) const {
    return PosFlagOf(cell) > 0 && PosFlagOf(cell) < kFirstCodeFlag;
}

float LuckyNeko_MainUILayer::RemoveWinners() {
    const bool changes = Effects().CallBackChangeTips();
    const float wait = changes ? 0.67f : 0.2f;
    if (changes) {
        Effects().DeleteLoopNode();
        RunLater(this, 0.5f, [this] { Effects().CallBackChangeEnd(); });
    }
    if (!m_bScatterTease) return wait + 0.2f;
    Slot_BaseSound::PlayEffectSound("neko_scatter_nearhit2");
    RunLater(this, wait, [this] { Effects().CallBackSanDengYi(ScatterCells()); });
    RunLater(this, wait + 3, [this] { Effects().DelateSandengyi(); });
    return wait + 4;
}

void LuckyNeko_MainUILayer::CallBackZcmInitIcon(int cell) {
    if (LuckyNeko_Icon* icon = NekoAt(cell)) icon->SetX2(true);
}

void LuckyNeko_MainUILayer::CallBackRollerSetValue() {
    for (int cell = 0; cell < TopReel::kShape.Cells(); ++cell) {
        LuckyNeko_Icon* icon = NekoAt(cell);
        if (!icon || icon->getIconKind() == TallCode::kNoFrame || PosFlagOf(cell) < kFirstCodeFlag) continue;
        icon->setIcon(PosFlagOf(cell));
        icon->setVisible(true);
        Cells()->Follow(cell, 0);  // unless a wild stands in for it
    }
}

void LuckyNeko_MainUILayer::doDownEffect(float) {
    Effects().CallBackDeleteEffectFor200To700();
    Slot_TopReelMainUILayer::doDownEffect(0);
}

// --- the end of a round

// A spin that wins free games is paid with them.
void LuckyNeko_MainUILayer::BeforePaying() {
    m_llUnpaid = Slot_TopReelMainUILayer::PaysAtOnce() ? ChainWin() : 0;
    EndChain();
}

// The bar keeps its line.
void LuckyNeko_MainUILayer::doCheckNextDothing(float) {
    AddWin(std::exchange(m_llUnpaid, 0));
    LuckyNeko_GameLogic::EndRound();
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTCOMMON_NS
