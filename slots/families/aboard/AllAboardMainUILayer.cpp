#include "slots/families/aboard/AllAboardMainUILayer.h"

#include "framework/RunLater.h"
#include "slots/families/aboard/AllAboardRoller.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr float kLineSeconds = 2;

int WinningLines() { return Rule().getSlotPrizeResult().iPrizeItemCount; }

}  // namespace

AllAboardMainUILayer::AllAboardMainUILayer(Names names) : m_names(std::move(names)) {
    m_bRefusesInOwnBox = true;
    m_bChecksBetLock = false;
}

// --- the screen

void AllAboardMainUILayer::AddBoard(Node* parent) {
    m_pBoard = make<Slot_RespinBoard>(this, Slot_RespinStyle{.quickRollTime = 20, .heldCellsSpin = true});
    m_pBoard->setVisible(false);
    parent->addChild(m_pBoard.get());
}

void AllAboardMainUILayer::AddNearWin() {
    const NearWinStyle style{
        .follows = [this](int column) { return WishAfter(column) != AllAboardEffects::kNoWish; },
        .longer = 180,
        .longerByColumn = 90,
        .nextRollTime = 150,
        .sound = m_names.nearWinSound};
    m_pNearWin = NearWin::Add(this, style, [this](int column) {
        if (column != NearWin::kOff) return playColLightEffect(column, WishAfter(column - 1));
        Slot_SoundManage::getInstance()->StopSoundByName(m_names.nearWinSound);
        playColLightEffect(column, AllAboardEffects::kNoWish);
    });
}

void AllAboardMainUILayer::RaiseIn(Node* node, float delay) {
    node->setScale(0.95f);
    node->runAction(Sequence::create(DelayTime::create(delay), ScaleTo::create(0.4f, 1)));
    AddOpacityAni(node, 0.3f, delay);
}

void AllAboardMainUILayer::NextFramePlayEnterEffect(Ref*) {
    ShowPlayer();
    CallBackUserLoginOK();
}

void AllAboardMainUILayer::CallBackUserLoginOK() {
    if (Logic()->IsInReplayGame()) return DoReplayLogin();
    m_pBottomUILayer->showRuleTips({-585, 37}, kArrowBottom, 0);
    PlayMusic();
    RunLater(this, 1.2f, [this] { LetPlayerBegin(); });
}

void AllAboardMainUILayer::DoReplayGameStart() {
    replaceGameView(AllAboard::kBaseGame);
    doRemoveItemEffect(0);
    Close(m_pBonusWin);
    Close(m_pFreeGameWin);
    m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kNoTip);
    scheduleOnce([this](float) { Slot_BaseMainUILayer::DoReplayGameStart(); }, 2.2f, "replay");
}

// --- its modes

void AllAboardMainUILayer::SetMode(int mode, float musicDelay) {
    AllAboardState::m_iGameMode = mode;
    SetFreeGameLook(mode == AllAboard::kFreeGame);
    m_pRollerNode->setVisible(!OnBoard());
    m_pBoard->setVisible(OnBoard());
    if (Slot_BaseSound::IsMusicLooping(MusicName(false))) return;
    Slot_BaseSound::StopBackGroundMusic();
    if (musicDelay <= 0) return PlayMusic();
    RunLater(this, musicDelay, [this] { PlayMusic(); });
}

void AllAboardMainUILayer::ShowFreeGameLook(bool on) {
    // A pop-up may have changed the scenery of free games meanwhile.
    if (on || Mode() != AllAboard::kBaseGame)
        replaceGameView(on ? AllAboard::kFreeGame : AllAboard::kBaseGame);
}

std::string AllAboardMainUILayer::MusicName(bool) const {
    return OnBoard() ? m_names.boardMusic : HasFreeGameLook() ? m_names.freeMusic : m_names.mainMusic;
}

void AllAboardMainUILayer::ShowReelGrid(std::span<const int> grid) {
    for (int column = 0; column < Columns(); ++column) Reel<AllAboardRoller>(column)->ShowGrid(grid);
}

void AllAboardMainUILayer::ClearTips() {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
}

void AllAboardMainUILayer::ShowFreeSpinsLeft() {
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
}

// --- the spin

int AllAboardMainUILayer::TakeSpin(int unitBet, int betNum) {
    m_bSpinStarted = true;
    return OnBoard() ? AllAboard::kRespin : Slot_BaseMainUILayer::TakeSpin(unitBet, betNum);
}

void AllAboardMainUILayer::resetRoll() {
    if (!OnBoard()) Slot_BaseMainUILayer::resetRoll();
}

void AllAboardMainUILayer::startRoll() {
    Slot_BaseMainUILayer::startRoll();
    BoardEffects().setFrameVisible(false);
}

void AllAboardMainUILayer::addAniPrizeWarning() {
    constexpr int kZ = 2;
    Slot_BaseSound::PlayEffectSound(m_names.warningSound);
    Node* warning = AddSkeleton(this, m_names.warningSkeleton, {"waring"}, Middle(), kZ);
    DarkenBehind(warning);
    RemoveAfter(warning, 3.2f);
}

int AllAboardMainUILayer::CountUpTo(int column, int symbol) {
    int count = 0;
    for (int cell = 0; cell < (column + 1) * AllAboard::kRows; ++cell)
        count += Rule().getItemId(cell) == symbol;
    return count;
}

void AllAboardMainUILayer::CallBackMoveEffect(int cell, float dy) {
    BoardEffects().CallBackMoveEffectByTag(cell, dy);
}

Vec2 AllAboardMainUILayer::PlaceOfCell(int column, int row) {
    return Middle() + Vec2(164 * column - 328, 147 - 152 * row);
}

// --- its wins

void AllAboardMainUILayer::doShowAllLineEffect(float) {
    const int64_t win = Logic()->GetLastResult().win;
    if (win > 0) ShowWinOnBar(win);
    ShowAllWins(win);
    if (WinningLines() < 2 && (win < 1 || HasWonGrand())) return doAllAniEffectEnd(0);
    if (Base().iGameType == kPaidSpin) ClearTips();
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, kLineSeconds);
}

void AllAboardMainUILayer::ShowWinOnBar(int64_t win) {
    const int64_t shown = AddAmount(win, NewInBag());
    if (Mode() != AllAboard::kBaseGame) return m_pBottomUILayer->setTotalWin(shown, 1);
    if (!HasWonGrand()) m_pBottomUILayer->setWinNum(shown, 1);
    if (PaysAtOnce()) AddWin(win);
}

// A prize warning leaves the coins on the board.
void AllAboardMainUILayer::doRemoveItemEffect(float) {
    if (!OnBoard() || m_iMainUiType != kSpinRolling) Slot_BaseMainUILayer::doRemoveItemEffect(0);
}

void AllAboardMainUILayer::doCheckNextDothing(float) {
    m_iLineIndex = 0;
    if (WinningLines() >= 2 && m_bSpinStarted)
        schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, kLineSeconds);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void AllAboardMainUILayer::doShowOneLineEffect(float) {
    if (WinningLines() < 1) return;
    const int shown = m_iLineIndex % WinningLines();
    m_iLineIndex = shown + 1;
    BoardEffects().removeItemEffectExceptWild();
    ShowOneLine(Rule().getSlotPrizeResult().stPrizeItem[shown]);
}

// --- free games

bool AllAboardMainUILayer::EndsFreeGames() const { return Base().iFreeTotal > 0; }

bool AllAboardMainUILayer::FreeGamesRun() {
    return Base().iFreeTotal > 0 && Base().iFreeLeft != Base().iFreeTotal;
}

void AllAboardMainUILayer::doEnterFreeGame(float) {
    if (Base().iFreeLeft < 1) return doShowFreeGameResult(0);
    if (FreeGamesRun()) {
        if (!Local().m_bFreeGameAdd) return CallBackEnterFreeGame();
        return scheduleOnce(&Slot_BaseMainUILayer::doShowAddFreeGame, kTriggerSeconds);
    }
    doRemoveItemEffect(0);
    log("doEnterFreeGame[%d]", Rule().getSlotPrizeResult().iScatterCount);
    ClearTips();
    scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, ShowFreeGameTrigger(false));
}

void AllAboardMainUILayer::OnBtnContinueFreeGame(Ref*) {
    if (Base().iFreeLeft < 1) return;
    ShowFreeGame(true);
    TakeUpWin();
    SpinOn();
}

void AllAboardMainUILayer::TakeUpWin() {
    CallBackSetActBottomVisiable(false);
    HoldBackWin(HeldBackWin());
    m_pBottomUILayer->setWinNum(ResumedWin(), 1);
    ClearTips();
}

void AllAboardMainUILayer::SpinOn() {
    m_iMainUiType = kSpinIdle;
    m_pBottomUILayer->startAutoSpin();
}

// --- the board

void AllAboardMainUILayer::CallBackEnterBonusGame() {
    Close(m_pFreeGameEnter);
    CallBackRemoveBuyLayer(kWholeOffer);
    RunLater(this, 1.3f, [this] { SpinOn(); });
}

void AllAboardMainUILayer::FlyBoardMoney(int64_t win) {
    Close(m_pFreeGameWin);
    if (win < 1 || EndsFreeGames()) return CallBackAllFlyEnd(kBoardCoins);
    FlyGold(kBoardCoins);
}

void AllAboardMainUILayer::RecordBoardWin(int64_t win) {
    constexpr int kBoardInHistory = 5;
    SlotWinHistory::add(Player().m_iGameID, kBoardInHistory, win, 0);
}

void AllAboardMainUILayer::PaySeries() {
    ClearTips();
    AddWin(TakeFreeGameWin());
    scheduleOnce(&Slot_BaseMainUILayer::doCheckNextDothing, 1);
}

void AllAboardMainUILayer::PlayNearWin(int column) {
    m_pNearWin->HoldReels(column);
    m_pNearWin->SlowNextReel(column);
    m_pNearWin->LightNext(column);
}

}  // namespace SLOTCOMMON_NS
