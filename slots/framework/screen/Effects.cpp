// What follows a spin: its wins, free games, and the next spin.
#include <algorithm>

#include "common/animation/SpineCache.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr float kSecondsToNext = 2;  // after the coins of a free game
// On the top bar, from its middle.
constexpr Vec2 kActivityCoins{-282, -1}, kUprightActivityCoins{-28, 0};

}  // namespace

// --- the wins

bool Slot_BaseMainUILayer::IsFreeSpin() { return Base().iGameType == kFreeSpin; }

int64_t Slot_BaseMainUILayer::ShownWin() {
    Slot_BaseGameLogic* logic = Logic();
    const int64_t bag = logic->m_bJbdjOpen ? JbdjModel::getInstance()->GetMoney(0) : 0;
    return AddAmount(logic->GetLastResult().win, bag);
}

int64_t Slot_BaseMainUILayer::ShownTotalWin() {
    return m_pBottomUILayer ? m_pBottomUILayer->GetShowMoney() : Base().llFreeWin;
}

int Slot_BaseMainUILayer::MultipleOf(int64_t coins) {
    const int64_t price = Logic()->getTotalPlayMoney();
    return price > 0 ? static_cast<int>(std::clamp<int64_t>(coins / price, 0, INT_MAX)) : 0;
}

int64_t Slot_BaseMainUILayer::NewInBag() {
    const int64_t fallen = std::exchange(Logic()->m_llNewInBag, 0);
    if (!Logic()->m_bJbdjOpen) return 0;
    m_llShownBag = AddAmount(m_llShownBag, fallen);
    return fallen;
}

void Slot_BaseMainUILayer::ForgetBag() { m_llShownBag = Logic()->m_llNewInBag = 0; }

int Slot_BaseMainUILayer::BigWinLevel() {
    const int multiple = MultipleOf(BigWinAmount());
    int level = 0;
    for (const int32_t least : Base().iBigWinMultiple) {
        if (least <= 0 || multiple < least) break;
        ++level;
    }
    return level;
}

void Slot_BaseMainUILayer::AddWin(int64_t coins) {
    if (coins < 1) return;
    Player().m_lMoney = AddAmount(Player().m_lMoney, coins);
    if (m_pTopUILayer) m_pTopUILayer->addMoney(coins);
}

void Slot_BaseMainUILayer::HoldBackWin(int64_t coins) {
    if (coins < 1 || m_lLastSpinTime != 0) return;
    m_bHoldsBackWin = true;
    Player().m_lMoney = AddAmount(Player().m_lMoney, -coins);
    ShowBalance();
}

void Slot_BaseMainUILayer::PayWin(float seconds) {
    if (ShownWin() < 1) return;
    const int64_t win = Logic()->GetLastResult().win, more = AddAmount(win, NewInBag());
    if (!PaysAtOnce()) {
        if (m_pBottomUILayer && more > 0) m_pBottomUILayer->setTotalWin(more, seconds);
        return;
    }
    AddWin(win);
    if (m_pBottomUILayer) m_pBottomUILayer->setWinNum(ShownWin(), seconds);
}

void Slot_BaseMainUILayer::ShowCells(const SlotCells* cells) {
    for (const auto& reel : m_pRoller) {
        for (int place = 0; reel && place < reel->ResultCount(); ++place) {
            Slot_BaseIcon* icon = reel->ResultIcon(place);
            const int cell = reel->CellOf(place);
            if (icon && cell >= 0 && cell < kSlotCells) icon->setColorMask(cells && (*cells)[cell] != 1);
        }
    }
}

void Slot_BaseMainUILayer::doShowAllLineEffect(float) {
    if (ShownWin() < 1) return doAllAniEffectEnd(0);
    if (!Rule().getPrizeLines().empty()) ShowCells(&Rule().getSlotPrizeResult().iWinPos);
    const float seconds = PlayWinEffectSound(ShownMultiple());
    PayWin(seconds);
    scheduleOnce(BigWinLevel() > 0 ? &Slot_BaseMainUILayer::doShowBigWinEffect
                                   : &Slot_BaseMainUILayer::doAllAniEffectEnd,
                 seconds);
}

void Slot_BaseMainUILayer::doRemoveItemEffect(float) {
    ShowCells(nullptr);
    for (const auto& reel : m_pRoller)
        if (reel) reel->setItemVisble(-1, true);
    if (m_pEffectMain) m_pEffectMain->removeItemEffect();
}

void Slot_BaseMainUILayer::StartOneLines(float secondsEach) {
    const size_t lines = Rule().getSlotPrizeLine().size();  // the last one is all wins together
    m_iLineIndex = 0;
    if (lines > 2) schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, secondsEach);
    if (lines > 1) return doShowOneLineEffect(0);
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
}

void Slot_BaseMainUILayer::doShowOneLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    if (lines.size() < 2) return;
    const size_t shown = m_iLineIndex % (lines.size() - 1);
    m_iLineIndex = static_cast<int>(shown) + 1;
    ShowCells(&lines[shown].iCells);
    const int line = Rule().getLineIndexs()[shown];
    if (m_pBottomUILayer && line >= 0)
        m_pBottomUILayer->showOneLineWinsInfo(line + 1,
                                              SlotProduct(Local().ResultUnitBet(), lines[shown].iPrize));
}

// --- what follows them

void Slot_BaseMainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Slot_BaseMainUILayer::doCheckPopEffect)) return;
    if (Local().m_iAutoSpinNum == 0) m_iFastAutoTips = 0;
    const Slot_BaseGameLogic& logic = *Logic();
    const bool isRecordingOver = logic.IsInReplayGame() && logic.IsReplayOver();
    const bool spinsOn = Base().iFreeLeft > 0 && !isRecordingOver;
    if ((BonusGoesFirst() || !spinsOn) && HasWonBonusGame()) return doEnterBonusGame(0);
    if (spinsOn) return RunStep(&Slot_BaseMainUILayer::doEnterFreeGame, m_fFreeGamePause);
    if (EndsFreeGames()) return RunStep(&Slot_BaseMainUILayer::doShowFreeGameResult, m_fFreeGamePause);
    RunStep(&Slot_BaseMainUILayer::doCheckNextDothing, m_fNextSpinPause);
}

void Slot_BaseMainUILayer::doCheckNextDothing(float) {
    StartOneLines();
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void Slot_BaseMainUILayer::doEnterBonusGame(float) { CallBackEnterBonusGame(); }

// --- free games

void Slot_BaseMainUILayer::ShowFreeGame(bool on) {
    ShowFreeGameLook(on);
    const float silence = MusicDelay(on);
    if (silence == kByTheme) return;
    if (silence <= 0 || Slot_BaseSound::IsMusicLooping(MusicName(on))) return PlayMusic();
    Slot_BaseSound::StopBackGroundMusic();
    scheduleOnce([this](float) { PlayMusic(); }, silence, "music");
}

void Slot_BaseMainUILayer::ShowFreeGameLook(bool on) {
    SetFreeGameLook(on);
    if (m_pBottomUILayer)
        m_pBottomUILayer->setFreeSpinNum(on ? Base().iFreeLeft : 0, on ? Base().iFreeTotal : 0, on);
}

void Slot_BaseMainUILayer::SetFreeGameLook(bool on) {
    m_bFreeGameLook = on;
    for (const auto& reel : m_pRoller)
        if (reel) reel->setRollerBG(on);
}

void Slot_BaseMainUILayer::PlayMusic() {
    const std::string name = MusicName(m_bFreeGameLook);
    if (!name.empty()) Slot_BaseSound::PlayBackGroundMusic(name, true);
}

void Slot_BaseMainUILayer::doEnterFreeGame(float) {
    const bool isAdded = InFreeGames();
    if (isAdded && !Local().m_bFreeGameAdd) return CallBackEnterFreeGame();
    const auto popUp =
        isAdded ? &Slot_BaseMainUILayer::doShowAddFreeGame : &Slot_BaseMainUILayer::doShowEnterFreeGame;
    RunStep(popUp, ShowFreeGameTrigger(isAdded));
}

void Slot_BaseMainUILayer::doShowEnterFreeGame(float) {
    // A win that the free games will pay stays on the bar.
    if (m_pBottomUILayer && PaysAtOnce()) m_pBottomUILayer->setTotalWin(0, 1);
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = CreateFreeGameEnter(Base().iFreeTotal);
    if (m_pFreeGameEnter) return AddInMiddle(m_pFreeGameEnter.get());
    ShowFreeGame(true);
    CallBackEnterFreeGame();
}

void Slot_BaseMainUILayer::doShowAddFreeGame(float) {
    Close(m_pAddFreeGame);
    m_pAddFreeGame = CreateAddFreeGame(Local().m_iFreeGameAddNum);
    if (m_pAddFreeGame) return AddInMiddle(m_pAddFreeGame.get());
    addBottomFreeGame();
    CallBackEnterFreeGame();
}

void Slot_BaseMainUILayer::addBottomFreeGame() {
    if (m_pBottomUILayer) m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    SkeletonAnimation* flash = SpineCache::GetInstance()->getSpine("slot_feedback_Eff_Universal");
    if (!flash) return;
    PutAt(this, flash, {Middle().x + 289, 43});
    flash->setAnimation(0, "feedback", false);
    const float seconds = SpineCache::GetInstance()->getSpineAniDuration(flash, "feedback");
    RemoveAfter(flash, seconds);
}

void Slot_BaseMainUILayer::CallBackEnterFreeGame() {
    if (m_pFreeGameEnter && !m_bFreeGameLook) ShowFreeGame(true);  // unless its transition has done that
    Close(m_pFreeGameEnter);
    Close(m_pAddFreeGame);
    if (Base().iFreeLeft > 0) {
        m_iMainUiType = kSpinIdle;
        if (m_pBottomUILayer) m_pBottomUILayer->startAutoSpin();
    }
    CallBackRemoveBuyLayer(kWholeOffer);
}

Node* Slot_BaseMainUILayer::CreateFreeGameWin(int spins, int64_t win) {
    Node* popUp = OpenSlotWindow(SlotWindow::kFreeGameWin, {.kind = spins, .amount = win, .host = this});
    if (!popUp) return nullptr;
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("slot_result_lanterns47", false);
    return popUp;
}

void Slot_BaseMainUILayer::doShowFreeGameResult(float) {
    Close(m_pFreeGameWin);
    m_pFreeGameWin = CreateFreeGameWin(Base().iFreeTotal, Base().llFreeWin);
    if (!m_pFreeGameWin) return CallBackGetFreeGameMoney();
    AddInMiddle(m_pFreeGameWin.get());
}

int64_t Slot_BaseMainUILayer::TakeFreeGameWin() { return Logic()->TakeFreeWin(); }

int64_t Slot_BaseMainUILayer::HeldBackWin() { return Base().llFreeWin; }

void Slot_BaseMainUILayer::CallBackGetFreeGameMoney() {
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    Close(m_pFreeGameWin);
    const int64_t win = TakeFreeGameWin();
    AddWin(win);
    ShowFreeGame(false);
    if (win > 0) return scheduleOnce(&Slot_BaseMainUILayer::doCheckNextDothing, kSecondsToNext);
    doCheckNextDothing(0);
}

void Slot_BaseMainUILayer::OnBtnContinueFreeGame(Ref*) {
    if (Base().iFreeLeft < 1) return;
    m_bInFreeGames = true;
    HoldBackWin(HeldBackWin());
    if (m_pBottomUILayer) m_pBottomUILayer->setTotalWin(Base().llFreeWin, 1);
    ShowFreeGame(true);
    m_iMainUiType = kSpinIdle;
    if (m_pBottomUILayer) m_pBottomUILayer->startAutoSpin();
}

// --- activity coins

Vec2 Slot_BaseMainUILayer::PlaceOfCell(int column, int row) {
    constexpr float kWidth = 174, kHeight = 140;
    const Vec2 board = m_pEffectMain ? m_pEffectMain->getPosition() : Middle();
    return board + Vec2(kWidth * (column - 2), kHeight * (1 - row));
}

ISlotFlight* Slot_BaseMainUILayer::CreateFlyFlag() {
    return OpenSlotWindow<ISlotFlight>(SlotWindow::kFlyFlag, {.host = this});
}

void Slot_BaseMainUILayer::doShowActCoinEffect(float) {
    for (int column = 0; column < Rule().getColCount(); ++column) FlyActCoins(column);
}

void Slot_BaseMainUILayer::FlyActCoins(int column) {
    if (Slot_BaseRoller* reel = Reel(column)) reel->setItemFlag(0);
    for (int row = 0; row < Rule().getRowCount(); ++row) FlyActCoin(column, row);
}

void Slot_BaseMainUILayer::FlyActCoin(int column, int row) {
    const int cell = Rule().getPos(column, row);
    if (cell < 0 || cell >= kSlotCells || Rule().judgeGridDisabled(cell)) return;
    if (std::exchange(Logic()->m_iResultFlag[cell], 0) < 1) return;
    ISlotFlight* flag = CreateFlyFlag();
    if (!flag) return CallBackFlyFlagEnd();
    flag->initFlagInfo(PlaceOfCell(column, row),
                       TopBarPlace() + (IsUpright() ? kUprightActivityCoins : kActivityCoins));
    addChild(flag);
}

void Slot_BaseMainUILayer::CallBackFlyFlagEnd() {
    if (m_pTopUILayer) m_pTopUILayer->addActCoin(1);
}

// The place in front of the effects.
int Slot_BaseMainUILayer::getActGameOrderOfArrival() { return OrderInFrontOf(m_pEffectMain.get()); }

int Slot_BaseMainUILayer::OrderInFrontOf(const Node* child) {
    const Children& nodes = getChildren();
    return static_cast<int>(std::ranges::find(nodes, child, &RefPtr<Node>::get) - nodes.begin()) + 1;
}

}  // namespace SLOTCOMMON_NS
