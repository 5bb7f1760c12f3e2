// What follows a spin: its wins, free games, and the next spin.
#include <algorithm>

#include "common/animation/SpineCache.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kFreeSpin = 1;               // the game type of its result
constexpr float kSecondsToNext = 2;        // after the coins of a free game
constexpr float kSecondsForALine = 3;      // of those that are shown one by one
constexpr Vec2 kActivityCoins{-282, 324};  // on the top bar, from the middle of the screen

Slot_BaseGameLogic* Logic() { return Slot_BaseGameLogic::shareGameLogic(); }
BaseInfoBase& Base() { return Slot_BaseGameLogic::m_baseLocalInfo.m_baseInfo; }

}  // namespace

// --- the wins

bool Slot_BaseMainUILayer::IsFreeSpin() { return Base().iGameType == kFreeSpin; }

int64_t Slot_BaseMainUILayer::ShownWin() {
    Slot_BaseGameLogic* logic = Logic();
    const int64_t bag = logic->m_bJbdjOpen ? JbdjModel::getInstance()->GetMoney(0) : 0;
    return logic->GetLastResult().win + bag;
}

int Slot_BaseMainUILayer::ShownMultiple() {
    const int64_t price = Logic()->getTotalPlayMoney();
    return price > 0 ? static_cast<int>(std::min<int64_t>(ShownWin() / price, INT_MAX)) : 0;
}

int Slot_BaseMainUILayer::BigWinLevel() {
    const int multiple = ShownMultiple();
    int level = 0;
    for (const int32_t least : Base().iBigWinMultiple) {
        if (least <= 0 || multiple < least) break;
        ++level;
    }
    return level;
}

void Slot_BaseMainUILayer::PayWin(float seconds) {
    if (IsFreeSpin()) {
        if (m_pBottomUILayer) m_pBottomUILayer->setTotalWin(ShownWin(), seconds);
        return;
    }
    const int64_t win = Logic()->GetLastResult().win;
    Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney += win;
    if (m_pTopUILayer) m_pTopUILayer->addMoney(win, 0);
    if (m_pBottomUILayer) m_pBottomUILayer->setWinNum(ShownWin(), seconds);
}

void Slot_BaseMainUILayer::ShowCells(const SlotCells* cells) {
    const Slot_BaseGameLogic& logic = *Logic();
    const int rows = logic.getRowCount();
    for (int column = 0; column < kColumns; ++column) {
        for (int row = 0; row < rows && m_pRoller[column]; ++row) {
            Slot_BaseIcon* icon = m_pRoller[column]->ResultIcon(rows - 1 - row);
            const int cell = logic.getPos(column, row);
            if (icon && cell >= 0 && cell < kSlotCells) icon->setColorMask(cells && (*cells)[cell] != 1);
        }
    }
}

void Slot_BaseMainUILayer::doShowAllLineEffect(float) {
    if (ShownWin() < 1) return doAllAniEffectEnd(0);
    if (!Logic()->getPrizeLines().empty()) ShowCells(&Logic()->getSlotPrizeResult().iWinPos);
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

void Slot_BaseMainUILayer::CallBackShowBigWin() {
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, 0);
}
void Slot_BaseMainUILayer::doShowBigWinEffect(float) { doCheckPopEffect(0); }
void Slot_BaseMainUILayer::CallBackEndBigWin() { doCheckPopEffect(0); }

void Slot_BaseMainUILayer::StartOneLines() {
    const size_t lines = Logic()->getSlotPrizeLine().size();  // the last one is all wins together
    m_iShownLine = 0;
    if (lines > 2) schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, kSecondsForALine);
    if (lines > 1) return doShowOneLineEffect(0);
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
}

void Slot_BaseMainUILayer::doShowOneLineEffect(float) {
    const Slot_BaseGameLogic& logic = *Logic();
    const std::vector<Slot_BasePrizeLine>& lines = logic.getSlotPrizeLine();
    if (lines.size() < 2) return;
    const size_t shown = m_iShownLine % (lines.size() - 1);
    m_iShownLine = static_cast<int>(shown) + 1;
    ShowCells(&lines[shown].iCells);
    const int bet = std::clamp(Slot_BaseGameLogic::m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1);
    const int line = logic.getLineIndexs()[shown];
    if (m_pBottomUILayer && line >= 0)
        m_pBottomUILayer->showOneLineWinsInfo(
            line + 1, SlotProduct<int64_t>(lines[shown].iPrize, Base().iUnitBets[bet]));
}

// --- what follows them

void Slot_BaseMainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Slot_BaseMainUILayer::doCheckPopEffect)) return;
    const Slot_BaseGameLogic& logic = *Logic();
    const bool isRecordingOver = logic.IsInReplayGame() && logic.IsReplayOver();
    if (Base().iFreeLeft > 0 && !isRecordingOver) return doEnterFreeGame(0);
    if (IsFreeSpin()) return doShowFreeGameResult(0);
    doCheckNextDothing(0);
}

void Slot_BaseMainUILayer::doCheckNextDothing(float) {
    StartOneLines();
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void Slot_BaseMainUILayer::doEnterBonusGame(float) { CallBackEnterBonusGame(); }

// --- free games

void Slot_BaseMainUILayer::ShowFreeGame(bool on) {
    m_bFreeGameLook = on;
    if (m_pBottomUILayer)
        m_pBottomUILayer->setFreeSpinNum(on ? Base().iFreeLeft : 0, on ? Base().iFreeTotal : 0, on);
    for (const auto& reel : m_pRoller)
        if (reel) reel->setRollerBG(on);
    PlayMusic();
}

void Slot_BaseMainUILayer::PlayMusic() {
    const std::string name = MusicName(m_bFreeGameLook);
    if (!name.empty()) Slot_BaseSound::PlayBackGroundMusic(name, true);
}

void Slot_BaseMainUILayer::doEnterFreeGame(float) {
    if (!IsFreeSpin()) return doShowEnterFreeGame(0);
    if (Slot_BaseGameLogic::m_baseLocalInfo.m_bFreeGameAdd) return doShowAddFreeGame(0);
    CallBackEnterFreeGame();
}

void Slot_BaseMainUILayer::doShowEnterFreeGame(float) {
    if (m_pBottomUILayer) m_pBottomUILayer->setTotalWin(0, 1);
    ShowFreeGame(true);
    CallBackEnterFreeGame();
}

void Slot_BaseMainUILayer::doShowAddFreeGame(float) {
    addBottomFreeGame();
    CallBackEnterFreeGame();
}

void Slot_BaseMainUILayer::addBottomFreeGame() {
    if (m_pBottomUILayer) m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    SkeletonAnimation* flash = SpineCache::GetInstance()->getSpine("slot_feedback_Eff_Universal");
    if (!flash) return;
    flash->setPosition(Middle().x + 289, 43);
    addChild(flash);
    flash->setAnimation(0, "feedback", false);
    const float seconds = SpineCache::GetInstance()->getSpineAniDuration(flash, "feedback");
    flash->runAction(Sequence::create(DelayTime::create(seconds), RemoveSelf::create()));
}

void Slot_BaseMainUILayer::CallBackEnterFreeGame() {
    for (WeakRef<Node>* popUp : {&m_pFreeGameEnter, &m_pAddFreeGame}) {
        if (*popUp) (*popUp)->removeFromParent();
        *popUp = nullptr;
    }
    if (Base().iFreeLeft > 0) {
        m_iMainUiType = kSpinIdle;
        if (m_pBottomUILayer) m_pBottomUILayer->startAutoSpin();
    }
    CallBackRemoveBuyLayer(0);
}

void Slot_BaseMainUILayer::doShowFreeGameResult(float) {
    m_pFreeGameWin = OpenSlotWindow(SlotWindow::kFreeGameWin,
                                    {.kind = Base().iFreeTotal, .amount = Base().llFreeWin, .host = this});
    if (!m_pFreeGameWin) return CallBackGetFreeGameMoney();
    m_pFreeGameWin->setPosition(Middle());
    addChild(m_pFreeGameWin.get());
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("slot_result_lanterns47", false);
}

void Slot_BaseMainUILayer::CallBackGetFreeGameMoney() {
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    if (m_pFreeGameWin) m_pFreeGameWin->removeFromParent();
    m_pFreeGameWin = nullptr;
    const int64_t win = std::exchange(Base().llFreeWin, 0);
    if (win > 0) {
        Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney += win;
        if (m_pTopUILayer) m_pTopUILayer->addMoney(win, 0);
    }
    ShowFreeGame(false);
    if (win > 0) return scheduleOnce(&Slot_BaseMainUILayer::doCheckNextDothing, kSecondsToNext);
    doCheckNextDothing(0);
}

// The server has paid what the free game has won so far; the player sees it at the end.
void Slot_BaseMainUILayer::OnBtnContinueFreeGame(Ref*) {
    if (Base().iFreeLeft < 1) return;
    if (const int64_t win = Base().llFreeWin; win > 0) {
        int64_t& money = Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney;
        money -= win;
        if (m_pTopUILayer) m_pTopUILayer->setMoney(money);
    }
    if (m_pBottomUILayer) m_pBottomUILayer->setTotalWin(Base().llFreeWin, 1);
    ShowFreeGame(true);
    m_iMainUiType = kSpinIdle;
    if (m_pBottomUILayer) m_pBottomUILayer->startAutoSpin();
}

// --- activity coins

void Slot_BaseMainUILayer::doShowActCoinEffect(float) {
    constexpr float kWidth = 174, kHeight = 140;  // of a cell
    const Slot_BaseGameLogic& logic = *Logic();
    const Vec2 board = m_pEffectMain ? m_pEffectMain->getPosition() : Middle();
    for (int column = 0; column < std::min(logic.getColCount(), kColumns); ++column) {
        if (m_pRoller[column]) m_pRoller[column]->setItemFlag(0);
        for (int row = 0; row < logic.getRowCount(); ++row) {
            const int cell = logic.getPos(column, row);
            if (cell < 0 || cell >= kSlotCells || logic.judgeGridDisabled(cell)) continue;
            if (logic.m_iResultFlag[cell] < 1) continue;
            auto* flag = OpenSlotWindow<ISlotFlight>(SlotWindow::kFlyFlag, {.host = this});
            if (!flag) {
                CallBackFlyFlagEnd();
                continue;
            }
            flag->initFlagInfo(board + Vec2(kWidth * (column - 2), kHeight * (1 - row)),
                               Middle() + kActivityCoins);
            addChild(flag);
        }
    }
}

void Slot_BaseMainUILayer::CallBackFlyFlagEnd() {
    if (m_pTopUILayer) m_pTopUILayer->addActCoin(1);
}

// The place in front of the effects.
int Slot_BaseMainUILayer::getActGameOrderOfArrival() {
    const Children& nodes = getChildren();
    const auto effects = std::ranges::find(nodes, m_pEffectMain.get(), &RefPtr<Node>::get);
    return static_cast<int>(effects - nodes.begin()) + 1;
}

}  // namespace SLOTCOMMON_NS
