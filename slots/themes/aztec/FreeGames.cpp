// How Aztec's free games begin, grow, end, and are resumed.
#include "framework/RunLater.h"
#include "slots/effects/Flights.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/FreeSpinOffer.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/aztec/Aztec_EffectMain.h"
#include "slots/themes/aztec/Aztec_FrameUILayer.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"
#include "slots/themes/aztec/Aztec_MainUILayer.h"
#include "slots/themes/aztec/Aztec_PopUps.h"

namespace SLOTCOMMON_NS {

// A refusal stands in the theme's box, and never ends the offer.
void Aztec_MainUILayer::CallBackBuySuccessStartGame(int result) {
    if (result == ScreenState::kBought) return Slot_TopReelMainUILayer::CallBackBuySuccessStartGame(result);
    EndRefusedPurchase(result);
    const std::string reason = ScreenState::WhyNotBought(result);
    ShowMessage(reason.empty() ? PromptText(kOfferEndedText) : reason);
}

float Aztec_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    ShowScatters(Aztec_EffectMain::kWins);
    if (isAdded) return 2;
    m_pBottomUILayer->setTotalWin(0, 1);
    Frame().SetGoddessAni(Aztec_FrameUILayer::kVictory);
    return 1.67f;
}

Node* Aztec_MainUILayer::CreateFreeGameEnter(int spins) {
    return make<Aztec_EffectFreeGameEnter>(this, spins);
}

void Aztec_MainUILayer::CallBackMainFreeChangJing() {
    constexpr int kFirstMultiple = 2;
    doRemoveItemEffect(0);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    ShowFreeGame(true);
    setBetNumber(kFirstMultiple, false);
}

// The goddess strikes the ground, and the fire flares up.
void Aztec_MainUILayer::CallBackJsZaDi() {
    Frame().SetGoddessAni(Aztec_FrameUILayer::kStrike);
    RunLater(this, 0.67f, [this] {
        Frame().CallBackHuoYan(true);
        RunLater(this, 0.83f, [this] { CallBackEnterFreeGame(); });
    });
}

float Aztec_MainUILayer::BeginFreeGames() {
    PlayMusic();
    return 0;
}

void Aztec_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_TopReelMainUILayer::ShowFreeGameLook(on);
    Frame().InitGameType(on);
}

Node* Aztec_MainUILayer::CreateAddFreeGame(int spins) {
    return make<Aztec_EffectAddFreeGame>(this, AddedSpins(spins));
}

Node* Aztec_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Aztec_EffectFreeGameWin>(this, spins, ShownTotalWin(), 6);
}

void Aztec_MainUILayer::CallBackGetFreeGameMoney() { FlyFreeGameMoney(Slot_BaseEffectFlyGoldNew::kUpright); }

// --- resuming

// Bought games that the room has counted already go on like any others.
PZGameLayer::Job Aztec_MainUILayer::UnfinishedGame() {
    if (SavedState() == TopReel::kBoughtGames && ScreenState::Base().iFreeLeft > 0)
        return JobOf(&Aztec_MainUILayer::OnBtnContinueFreeGame);
    return Slot_TopReelMainUILayer::UnfinishedGame();
}

bool Aztec_MainUILayer::CheckNeedResetFreeGame() {
    return SavedState() == TopReel::kBoughtGames || Slot_TopReelMainUILayer::CheckNeedResetFreeGame();
}

void Aztec_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    if (SavedState() == TopReel::kBoughtGames) Aztec_GameLogic::m_BuyFreegameInfo = {};
    Slot_TopReelMainUILayer::NextFrameCheckFreeGame(sender);
}

// The fire of free games burns, unless he comes back to the paid spin that has won them: then the goddess is
// still to light it.
void Aztec_MainUILayer::ShowSavedMultiple(int multiple) {
    setBetNumber(multiple, false);
    const bool isFree = ScreenState::Base().iFreeLeft > 0 || IsFreeSpin();
    if (isFree && SavedState() != TopReel::kPaidRefill) Frame().CallBackHuoYan(false);
}

// A chain that is over has been paid by the room.
void Aztec_MainUILayer::GoOnWithGrid() {
    if (Step().win < 1) return doShowBigWinEffect(0);
    RunLater(this, 0.2f, [this] { PlaceGrid(); });
}

}  // namespace SLOTCOMMON_NS
