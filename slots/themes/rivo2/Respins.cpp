// Rivo2's respins: their board, and the collecting of its coins.
#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/effects/CollectInTurn.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_EffectMain.h"
#include "slots/themes/rivo2/Rivo2_FrameUILayer.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_GearRoller.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"
#include "slots/themes/rivo2/Rivo2_PopUps.h"
#include "slots/themes/rivo2/Rivo2_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// Given to showRespinFrame, it makes it look at all five columns, since 14 / 3 = 4.
constexpr int kLastCell = Rivo2::kCells - 1;

// --- the two views

void Rivo2_MainUILayer::ShowParts(bool isRespin) {
    ChangeSlotPicture(m_pBackground.get(),
                      isRespin ? "slot_dfdcg_fx_dj_bj.jpg" : "slot_dfdcg_basegame_b.jpg");
    Frame().replaceGameFrame(isRespin);
    for (Node* part : std::initializer_list<Node*>{m_pPot[0].get(), m_pPot[1].get(), m_pRollerNode.get(),
                                                   m_pBaseBgAni.get()})
        part->setVisible(!isRespin);
    for (Node* part : std::initializer_list<Node*>{m_pSingleRollerNode.get(), m_pGearRoller.get(),
                                                   m_pFrontEffect.get(), m_pDoubleGrand.get()})
        part->setVisible(isRespin);
}

// Wilds with a value hold their cells too, and are about to turn into coins.
void Rivo2_MainUILayer::ShowRespinView(bool resumes) {
    m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kNoTip);
    // This comes before the loop below, which reads the coin values of the respins to hold their
    // cells.
    Own().BeginRespins(resumes);
    ShowParts(true);
    ShowFreeGame(true);
    refreshJPLabel();
    m_pGearRoller->changeRollerStater(Rivo2_GearRoller::kRollsSlowly);
    Effects().RemoveWins();
    if (resumes) Effects().RemoveWilds();
    for (int cell = 0; cell < Rivo2::kCells; ++cell) {
        const bool isHeld = Own().m_iCoinValue[cell] > 0;
        m_pSingleRollerNode->Cell<Rivo2_SingleRoller>(cell)->setFirstResult();
        m_pSingleRollerNode->Hold(cell, isHeld);
        // On a fresh start a wild stays a wild even if it has a value, and changeWildToCoin turns
        // it later. When the respins are resumed that change is not played, so such a cell gets
        // its coin at once.
        if (Rivo2_GameLogic::m_gameInfo.iIcons[cell] == kWildSymbol && !resumes)
            Effects().ShowWild(cell, Rivo2_EffectMain::kWildIdles);
        else if (isHeld && !Effects().HasCoin(cell))
            Effects().ShowCoin(cell, Rivo2_EffectMain::kCoinIsRestored);
    }
}

// No wild sticks beyond the respins.
void Rivo2_MainUILayer::ShowBaseView() {
    Own().EndRespins();
    m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kNoTip);
    ShowParts(false);
    ShowFreeGame(false);
    Effects().removeItemEffect();
    Effects().RemoveWilds();
    setGearEffDownState({});
    m_pGearRoller->callBackTargetGearAni(Rivo2_GearIcon::kIdles);
    for (int column = 0; column < Rivo2::kColumns; ++column)
        Reel<Rivo2_Roller>(column)->setWildShow(column, Own().m_iWildLock);
    Own().m_iShowGrid = Rivo2_GameLogic::RandomGrid();
    // The reels above have just been given these locks, so they are cleared only now.
    Own().m_iWildLock = {};
}

void Rivo2_MainUILayer::showChansitionEff() {
    Slot_BaseSound::PlayEffectSound(Rivo2::kTransitionSound);
    ExSkeletonAnimation* transition = AddSkeleton(this, Rivo2::kTransitionSkeleton, {}, Middle());
    // The switch of views hangs on the clip's "change" event. What RunStages returns is kept for
    // CallBackGetFreeGameMoney, which calls it before it shows the win.
    m_endTransition = RunStages(transition, {"transition"}, {{"change", [this] { ShowBaseView(); }}});
    RemoveAfter(transition, SecondsOf(transition, "transition") + 0.1f);
}

// --- the way in

void Rivo2_MainUILayer::doShowEnterFreeGame(float) {
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = make<Rivo2_EffectRespinEnter>(this);
    AddInMiddle(m_pFreeGameEnter.get());
}

void Rivo2_MainUILayer::FreeGameEnterTipExit() {
    Close(m_pFreeGameEnter);
    changeWildToCoin();
}

void Rivo2_MainUILayer::changeWildToCoin() {
    std::vector<int> wilds = CellsWithWilds();
    // A wild without a value in the last result gives no coin and is left out.
    std::erase_if(wilds, [](int cell) { return Rivo2_GameLogic::m_gameInfo.iCoinValue[cell] < 1; });
    const auto change = [this](int cell, NextCoin next) {
        Slot_BaseSound::PlayEffectSound("rivo2_trans_wildbonus");
        Effects().ShowCoin(cell, Rivo2_EffectMain::kCoinWasWild);
        Effects().ShowWild(cell, Rivo2_EffectMain::kWildTurnsCoin);
        next(0.5f);
    };
    CollectInTurn(this, wilds, 0, change, [this] {
        // The frames come a second before the first move, because a column that is already full
        // earns its gear there, and DoNextFreeGame decides by the count of gears.
        RunLater(this, 0.2f, [this] { showRespinFrame(true, kLastCell); });
        RunLater(this, 1.2f, [this] { CallBackEnterFreeGame(); });
    });
}

void Rivo2_MainUILayer::CallBackEnterFreeGame() {
    DoNextFreeGame(0);
    CallBackRemoveBuyLayer(kWholeOffer);
}

void Rivo2_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    // Fewer left than in total means that respins have already been played, so there may be a win
    // to hold back.
    if (Base().iFreeLeft < Base().iFreeTotal) HoldBackWin(HeldBackWin());
    CallBackSetActBottomVisiable(false);
    m_iMainUiType = kSpinStopped;
    ShowRespinView(true);
    // Coin values have to be in place before the frames are drawn, and the gears have to be
    // counted before CallBackEnterFreeGame decides what comes next.
    showRespinFrame(false, kLastCell);
    CallBackEnterFreeGame();
    Frame().refreshGearL(Rivo2_FrameUILayer::kCount, Base().iFreeLeft);
}

void Rivo2_MainUILayer::SetFreeGameRoller() {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(Rivo2_GameLogic::m_gameInfo.llWinMoney, 1);
}

// --- a respin

void Rivo2_MainUILayer::LandCell(int cell) {
    const int value = Rivo2_GameLogic::m_gameInfo.iCoinValue[cell];
    // A cell without a coin, or one that held its coin before this respin, changes nothing.
    if (value < 1 || Own().m_iCoinValue[cell] > 0) return;
    // Stored before showRespinFrame is called, which draws a square only where this value is above
    // zero.
    Own().m_iCoinValue[cell] = value;
    m_pSingleRollerNode->Hold(cell);
    Effects().ShowCoin(cell, Rivo2_EffectMain::kCoinLands);
    Frame().refreshGearL(Rivo2_FrameUILayer::kEarned, Base().iFreeLeft);
    showRespinFrame(true, cell);
}

void Rivo2_MainUILayer::showRespinFrame(bool isLive, int cell) {
    int& gears = Own().m_iGearCount;
    // Cells are numbered down the columns, so cell 7 is in column 7 / 3 = 2, and columns 0 to 2
    // are looked at. Columns further right wait for their own cells.
    for (int column = 0; column <= cell / Rivo2::kRows; ++column) {
        const int first = column * Rivo2::kRows;
        const auto values = std::span(Rivo2_GameLogic::m_baseInfo.iCoinValue).subspan(first, Rivo2::kRows);
        const auto empty = std::ranges::count(values, 0);
        for (int row = 0; row < Rivo2::kRows; ++row) {
            // Empty places are counted in m_baseInfo, landed coins in Own(). With values 50, 0, 20
            // the middle cell is the last one missing and gets its square marked so, though no
            // coin is there.
            const bool isLast = empty == 1 && values[row] == 0;
            const bool hasLanded = Own().m_iCoinValue[first + row] > 0;
            if (isLast || hasLanded) Effects().showRespinSquareFrame(first + row, isLast);
        }
        // The long frame also serves as the mark that a column has had its gear, so later coins
        // can't earn a second one for it.
        if (empty > 0 || Effects().HasLongFrame(column)) continue;
        Slot_BaseSound::PlayEffectSound("rivo2_respin_newreel");
        Effects().showRespinLongFrame(column, isLive);
        // The count before the increase is passed, which is the new gear's index from 0. With two
        // gears it passes 2 and leaves 3; selectRespinFrame counts down first and so passes 2
        // again when that gear is used.
        if (isLive) Frame().refreshGearR(Rivo2_FrameUILayer::kEarned, gears++);
    }
    if (isLive) return;
    // When the board is only restored, no gears are counted on the way. The room's number is taken
    // instead, held between 0 and one for each column.
    gears = std::clamp(+Rivo2_GameLogic::m_baseInfo.iGearCount, 0, Rivo2::kColumns);
    Frame().refreshGearR(Rivo2_FrameUILayer::kCount, gears);
}

// The last respin has brought the first gear with it; each later one is asked for.
void Rivo2_MainUILayer::DoNextFreeGame(float) {
    Rivo2_GameLogic::RespinState& state = Own().m_iRespinState;
    const bool spinsOn = state == Rivo2_GameLogic::kRespins && Base().iFreeLeft > 0;
    // The state goes from kRespins, perhaps through kFullBoard, to kGears, and never back here.
    // Coins are collected once neither a respin nor a gear is left.
    if (!spinsOn && Own().m_iGearCount < 1) return flyCoin();
    if (state == Rivo2_GameLogic::kGears) {
        const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
        return doStartGame(Base().iUnitBets[bet], Base().iBetNums[bet]);
    }
    // A full board ends the respins even if some are left. The state is changed first, so the
    // jackpot is shown once; CallBackAniBonusEnd then leads back here for the gears.
    if (state == Rivo2_GameLogic::kRespins && Own().CoinCount() == Rivo2::kCells) {
        state = Rivo2_GameLogic::kFullBoard;
        return ShowJackpot(Rivo2::kPickedKinds + Rivo2::kDoubleGrand);
    }
    if (!spinsOn) {
        state = Rivo2_GameLogic::kGears;
        // The last result still holds this gear's column and multiple, so no request is needed.
        return selectRespinFrame();
    }
    m_iMainUiType = kSpinIdle;
    m_pBottomUILayer->startAutoSpin();
}

// --- the coins are collected

void Rivo2_MainUILayer::flyCoin() {
    static constexpr int kLastSound = 9;
    std::vector<int> coins;
    for (int cell = 0; cell < Rivo2::kCells; ++cell)
        if (Own().m_iCoinValue[cell] > 0) coins.push_back(cell);
    OpenSettlement();
    const auto collect = [this, coins](int cell, NextCoin next) {
        // The coin's turn picks the sound: the first coin plays number 0, and from the tenth on it
        // stays at 9.
        const int number = static_cast<int>(std::ranges::find(coins, cell) - coins.begin());
        Slot_BaseSound::PlayEffectSound(FormatText("rivo2_respin_settle%d", std::min(number, kLastSound)));
        flySingleCoin(cell);
        next(0.5f);
    };
    // The two seconds after the last coin give its flight of 0.5 s time to land and be added to
    // the total.
    CollectInTurn(this, coins, 0.5f, collect,
                  [this] { scheduleOnce(&Rivo2_MainUILayer::doShowFreeGameExit, 2); });
}

void Rivo2_MainUILayer::OpenSettlement() {
    Close(m_pSettlementAni);
    Own().m_iRespinWinTotal = 0;
    m_pSettlementAni = AddSkeleton(this, Rivo2::kSettlementSkeleton, {"frame_appear_d"}, Middle());
    AttachToSlot(m_pSettlementAni.get(), "frame_u", CreateSlotPicture(Rivo2::kSettlementBox));
    m_pSettlementLabel = Label::createWithBMFont(Rivo2::kSettlementFont, "");
    m_pSettlementLabel->setScale(0.75f);
    AttachToSlot(m_pSettlementAni.get(), "u_num", m_pSettlementLabel.get());
    FlashSkeleton(this, Rivo2::kSettlementSkeleton, "frame_appear_u", Middle());
}

void Rivo2_MainUILayer::flySingleCoin(int cell) {
    const Vec2 from = Middle() + Effects().PlaceOf(cell), to = Middle() + Vec2(0, 270);
    Effects().ShowCoin(cell, Rivo2_EffectMain::kCoinIsCollected);
    ExSkeletonAnimation* coin = CreateSkeleton("slot_BBGcointw_Eff_dfdcg");
    // The value is added on arrival and not at the start, so the total climbs as the coins reach
    // the box.
    FlyWithTrail(this, {.from = from,
                        .to = to,
                        .seconds = 0.5f,
                        .cargo = coin,
                        .endScale = 0.3f,
                        .facesWay = true,
                        .trail = {.picture = "slot_BBGcointwpic_Eff_dfdcg.png",
                                  .fade = 0.6f,
                                  .width = 100,
                                  .isAdditive = true},
                        .sparks = {.files = {"slot_BBGcointwlizi_Eff_dfdcg.plist"}},
                        .onArrival = [this, cell] { AddToSettlement(Own().m_iCoinValue[cell]); }});
    PlayMotion(coin, {.loop = "cointw"});
}

void Rivo2_MainUILayer::AddToSettlement(int value) {
    // The sum grows even when the box is gone, because the pop-up of doShowFreeGameExit is given
    // this total.
    Own().m_iRespinWinTotal += value;
    if (!m_pSettlementAni) return;
    PlayMotion(m_pSettlementAni.get(), {"frame_increase_d"});
    m_pSettlementLabel->setString(BaseGlobal::GetMonyString(Own().m_iRespinWinTotal, kGrouped));
    FlashSkeleton(this, Rivo2::kSettlementSkeleton, "frame_increase_u", Middle());
}

// The values of coins are percent of a spin's price.
void Rivo2_MainUILayer::doShowFreeGameExit(float) {
    Close(m_pSettlementAni);
    Close(m_pFreeGameWin);
    // With a total of 250 and a price of 2000, one percent is 20 and the coins are worth 250 * 20
    // = 5000.
    m_pFreeGameWin = make<Rivo2_EffectRespinWin>(this, Own().m_iRespinWinTotal,
                                                 Logic()->getTotalPlayMoney() / 100, +Base().llFreeWin, 4.5f);
    AddInMiddle(m_pFreeGameWin.get());
}

void Rivo2_MainUILayer::CallBackGetFreeGameMoney() {
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    Close(m_pFreeGameWin);
    // The exchange empties m_endTransition before the call, so it runs at most once. It runs
    // before the win is set, so that what it still does to the bar can't cover the win.
    if (const auto finish = std::exchange(m_endTransition, nullptr)) finish();
    m_pBottomUILayer->setTotalWin(Base().llFreeWin, 1);
    scheduleOnce(&Rivo2_MainUILayer::ShowFlyCoin, 1);
}

void Rivo2_MainUILayer::ShowFlyCoin(float) {
    // With nothing to pay and a pot about to burst, the flight is skipped and the waiting effects
    // are checked at once.
    if (Base().llFreeWin < 1 && Own().BurstingPot() >= 0) return doCheckPopEffect(0);
    FlyFreeGameMoneyInItsLook();
}

}  // namespace SLOTCOMMON_NS
