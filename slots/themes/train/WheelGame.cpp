// The steps of Train's main screen around its wheel.
#include <algorithm>

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/themes/train/Train_EffectMain.h"
#include "slots/themes/train/Train_FrameUILayer.h"
#include "slots/themes/train/Train_MainUILayer.h"
#include "slots/themes/train/Train_PopUps.h"
#include "slots/themes/train/Train_Wheel.h"

namespace SLOTCOMMON_NS {

using namespace Train;

// The train coin wakes for 2 seconds before the wheel comes out of it, and the first spin follows
// 2.3 seconds later, when the wheel has reached the middle. The wheel must be on stage before
// Open, as its movements run on it.
void Train_MainUILayer::EnterWheel(int cell) {
    Effects().WakeTrainCoin(cell);
    RunLater(this, 2, [this, cell] {
        AddWheel(cell);
        m_pWheel->Open();
        Effects().SendTrainCoinOff(cell);
        RunLater(this, 2.3f, [this] { CallBackEnterBonusGame(); });
    });
}

// The results of the wheel needn't tell where the train coin lies.
void Train_MainUILayer::AddWheel(int cell) {
    AllAboardState::m_iGameMode = kWheel;
    m_iLastTrainCell = cell;
    // Without a cell, as when FindTrain answers a negative number, the wheel's home is the middle
    // itself.
    m_pWheel = make<Train_Wheel>(this, cell >= 0 ? Effects().PlaceOf(cell) : Vec2());
    AddInMiddle(m_pWheel.get());
}

void Train_MainUILayer::doContinueTrainGame(int spinsLeft) {
    // A board with a coin in each cell has won the grand jackpot, so the bar shows that win again
    // and the frame's jackpot goes to 0.
    if (std::ranges::count(TrainLogic().m_board.symbol, kBonus) == kCells) {
        m_pBottomUILayer->setTotalWin(TrainLogic().getBonusMoneyByType(kGrand), 1);
        Frame().setMyBonusGrand(0);
    }
    AddWheel(TrainLogic().m_board.FindTrain());
    m_pWheel->Restore(spinsLeft);
    RunLater(this, 1, [this] { SpinOn(); });
}

// Decides what follows a spin of the wheel. A full wheel first shows its jackpot, spins that are
// left are played, and otherwise the coins are collected. The exchange clears the flag, and the
// spins are set to 0, so that the call after the jackpot goes straight to collecting.
void Train_MainUILayer::doEnterTrain(float) {
    if (std::exchange(TrainLogic().m_bWheelFull, false)) {
        m_pWheel->SetSpinsLeft(0);
        m_pBonusWin = make<Train_EffectBonusGrandWin>(this, 0, TrainLogic().getBonusMoneyByType(kTrainMax),
                                                      kJackpotCountSeconds);
        return AddInMiddle(m_pBonusWin.get(), kJackpotZ);
    }
    if (m_pWheel->SpinsLeft() > 0) return CallBackEnterBonusGame();
    // Turns the train coin into a plain coin worth the wheel's sum. With no known cell there is
    // nothing to change, and the collecting goes on.
    const auto becomeCoin = [this](int multiple) {
        if (m_iLastTrainCell < 0) return;
        TrainLogic().m_board.PutCoin(m_iLastTrainCell, multiple);
        Effects().ShowBonutSymbolAni(m_iLastTrainCell, Train_EffectMain::CoinState::kLand);
    };
    // The wheel is closed in the second callback, because its own timers still have to run until
    // the sum is home.
    m_pWheel->Collect(becomeCoin, [this] {
        flyNumToBottom();
        Close(m_pWheel);
    });
}

void Train_MainUILayer::CallBackBonusMaxLayerEnd() {
    Close(m_pBonusWin);
    PlayMusic();
    m_pBottomUILayer->setTotalWin(TrainLogic().getBonusMoneyByType(kTrainMax), 1);
    // Comes back to doEnterTrain, which now finds the flag cleared and no spins left.
    scheduleOnce(&Train_MainUILayer::doEnterTrain, 1);
}

void Train_MainUILayer::test3() {
    // Tests the wheel in each round, so without one nothing happens. Unless a sum is on show, the
    // flights don't count.
    for (int slot = 0; slot < 3 && m_pWheel; ++slot) m_pWheel->FlyToCentre(slot);
}

}  // namespace SLOTCOMMON_NS
