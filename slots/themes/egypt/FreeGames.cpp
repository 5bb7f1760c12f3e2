// Egypt's free games: the symbols that they collect, and what those win.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/egypt/Egypt_AniFreeGameSymbol.h"
#include "slots/themes/egypt/Egypt_EffectMain.h"
#include "slots/themes/egypt/Egypt_FrameUILayer.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"
#include "slots/themes/egypt/Egypt_PopUps.h"
#include "slots/themes/egypt/Egypt_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- what collected symbols win

void Egypt_MainUILayer::ShowFreeGameSymbolLine(float) {
    // The wait lets the reels that have just been told to fade in do so before the next symbol
    // expands.
    constexpr float kPause = 0.5f;
    // Taking the record out leaves m_shownSymbol empty, so a repeated call doesn't fade the same
    // reels again.
    const auto shown = std::exchange(m_shownSymbol, std::nullopt);
    doRemoveItemEffect(0);
    // With no symbol shown yet, the loop ends at once and only the pause remains. Otherwise just
    // the reels that the symbol covered come back.
    for (int column = 0; shown && column < Egypt::kColumns; ++column)
        if (shown->isOnReel[column] && Reel(column)) Reel<Egypt_Roller>(column)->SetIconFadeTo();
    scheduleOnce(&Egypt_MainUILayer::ExpandNextSymbol, kPause);
}

// Takes one record from the front of a queue that the logic holds. Each round runs from here
// through ContinueShowFreeGameSymbolLine and ShowFreeGameSymbolLine back to here, until the empty
// queue hands over to the check for a big win.
void Egypt_MainUILayer::ExpandNextSymbol(float) {
    std::vector<FreeSymbolLineBaseInfo>& lines = Egypt_GameLogic::m_pFreeLineInfo;
    if (lines.empty()) return CheckShowBigWinOrMaxWin(0);
    // The record is kept before the erase, which ends the life of the element. The effect and the
    // later fade both read this one.
    m_shownSymbol = lines.front();
    lines.erase(lines.begin());
    Effects().CreateFreeSymbolLineAni(*m_shownSymbol);
    if (m_shownSymbol->isOnAllReels) scheduleOnce(&Egypt_MainUILayer::playAllLineAni, 0.5f);
}

// Closes the round of one symbol. A win of zero leaves the total alone, but the next round is
// scheduled all the same, or the queue would never run empty.
void Egypt_MainUILayer::ContinueShowFreeGameSymbolLine(int64_t coins) {
    Slot_BaseSound::PlayEffectSound("egypt_symbol_win2");
    if (coins > 0) AddToTotal(coins);
    scheduleOnce(&Egypt_MainUILayer::ShowFreeGameSymbolLine, 3.5f);
}

void Egypt_MainUILayer::playAllLineAni(float) {
    Frame().playAllLineAni();
    FlashSkeleton(m_pRollerNode, Egypt_FrameUILayer::kScene, "freegame_dogbird_win_u");
}

void Egypt_MainUILayer::CallBackZd() {
    for (Node* node : std::initializer_list<Node*>{m_pRollerNode, m_pFreeSymbols.get(), &Frame()})
        CreateRollerNodeDd(node);
}

// --- they begin, grow and end

// Without their scatters they have been bought, and begin like those that are resumed.
void Egypt_MainUILayer::doEnterFreeGame(float) {
    // Three cases meet here: a new series, games added to a running one, and a plain next free
    // game, which goes straight on.
    const bool isNew = !InFreeGames();
    if (!isNew && !Local().m_bFreeGameAdd) return CallBackEnterFreeGame();
    // Three or more scatters are shown first, and the pop-up waits 1.8 seconds for them.
    if (Rule().getSlotPrizeResult().iScatterCount >= 3) {
        ShowTriggerScatters();
        return scheduleOnce(
            isNew ? &Slot_BaseMainUILayer::doShowEnterFreeGame : &Slot_BaseMainUILayer::doShowAddFreeGame,
            1.8f);
    }
    // From here on there were fewer than three scatters. A new series is left to the check in the
    // next frame; added games get no pop-up, so the counter and the new symbol are brought up to
    // date right here.
    if (isNew) return AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameCheckFreeGame);
    CallBackChangeFreeTimes();
    CallBackCreateChooseSymbol(kAddedGames);
}

Node* Egypt_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Egypt_EffectFreeGameEnter>(this, spins);
}

Node* Egypt_MainUILayer::CreateAddFreeGame(int) {
    // The number comes from the base info, not from the argument. The unary plus makes a temporary
    // of it, so that make gets a plain value and no reference to the field.
    return make<Egypt_EffectAddFreeGame>(this, +Egypt_GameLogic::m_baseInfo.iFreeGamesPerAward);
}

Node* Egypt_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    // The win passed in is ignored in favour of the total that the screen shows.
    return make<Egypt_EffectFreeGameWin>(this, spins, ShownTotalWin());
}

void Egypt_MainUILayer::initGameLayer(int mode) {
    // Only the way back to the base game closes the panel; on entering free games it stays.
    if (mode == kBaseGame) Close(m_pFreeSymbols);
    Frame().InitLayer(mode == kFreeGame);
}

void Egypt_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    // With no games left there is nothing to resume, and the screen stays as it is.
    if (Base().iFreeLeft < 1) return;
    ShowFreeGame(true);
    // The panel, the held back win and the bar are restored before the next free game starts, as
    // that game builds on them.
    CallBackCreateChooseSymbol(kResumedSeries);
    HoldBackWin(HeldBackWin());
    m_pBottomUILayer->setWinNum(Base().llFreeWin, 0);
    CallBackEnterFreeGame();
}

void Egypt_MainUILayer::CallBackChangeFreeTimes() {
    RemoveAfter(AddSkeleton(this, "slot_popoup_Eff_aj", {"feedback"}, Middle() + Vec2(288, -313)), 0.93f);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
}

// --- the panel

void Egypt_MainUILayer::OpenPanel(const Egypt::Collected& collected, bool isNew) {
    using Panel = Egypt_AniFreeGameSymbol;
    // The member holds one panel, so the old one must go before it is overwritten.
    Close(m_pFreeSymbols);
    m_pFreeSymbols = make<Panel>(this, collected, isNew ? Panel::kNewSeries : Panel::kResumed);
    // A resumed panel starts at -1, the order that SetAddFreeLayerZorder gives it after a symbol
    // was added. A new one starts at 0.
    AddInMiddle(m_pFreeSymbols.get(), isNew ? 0 : -1);
}

void Egypt_MainUILayer::CallBackCreateChooseSymbol(Occasion occasion) {
    const EgyptGameInfo& result = Egypt_GameLogic::m_gameInfo;
    // A resumed series has its symbols in the base info; a new one has them in the result of the
    // spin.
    if (occasion == kResumedSeries) return OpenPanel(Egypt_GameLogic::m_baseInfo.iCollected, false);
    if (occasion == kNewSeries) {
        const Egypt::Collected& is = result.iCollected;
        log("CallBackCreateChooseSymbol----0[%d,%d,%d,%d,%d,%d,%d,%d,%d]", is[0], is[1], is[2], is[3], is[4],
            is[5], is[6], is[7], is[8]);
        Close(m_pFreeGameEnter);
        return OpenPanel(is, true);
    }
    log("CallBackCreateChooseSymbol----1[%d]", result.iNewIndex);
    // Valid symbols run from 0 to kSymbols - 1. Without one, or without a panel to put it on, the
    // free games go on at once, since no animation will report back.
    if (result.iNewIndex < 0 || result.iNewIndex >= Egypt::kSymbols || !m_pFreeSymbols) {
        m_pAddFreeGame = nullptr;  // it plays to its end
        return CallBackEnterFreeGame();
    }
    CreateRollerNodeDd(m_pRollerNode);
    // Lifts the panel while it adds the symbol; SetAddFreeLayerZorder lowers it again.
    m_pFreeSymbols->setLocalZOrder(1);
    m_pFreeSymbols->addSymbolID(result.iNewIndex);
}

// Plays the landing of the panel: a stone sound, and dust at the panel's resting place and scale,
// removed after 0.83 seconds. The reels and the frame both get their effect from
// CreateRollerNodeDd.
void Egypt_MainUILayer::XuanZeEnd() {
    using Panel = Egypt_AniFreeGameSymbol;
    Slot_BaseSound::PlayEffectSound("egypt_stone");
    Node* dust = AddSkeleton(this, Panel::kSkeleton, {"shake"}, Middle() + Panel::kRestPlace);
    dust->setScale(Panel::kRestScale);
    RemoveAfter(dust, 0.83f);
    CreateRollerNodeDd(m_pRollerNode);
    CreateRollerNodeDd(&Frame());
}

void Egypt_MainUILayer::SetAddFreeLayerZorder() {
    if (m_pFreeSymbols) m_pFreeSymbols->setLocalZOrder(-1);
}

void Egypt_MainUILayer::CallBackFreeGameRandEnd() {
    log("CallBackFreeGameRandEnd");
    CallBackEnterFreeGame();
}

}  // namespace SLOTCOMMON_NS
