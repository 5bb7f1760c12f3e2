// The turbo bet: for a while the player may bet more than his level allows.
#include <algorithm>
#include <array>

#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

bool IsTurboBet() { return Logic()->CheckCanShowAct(Slot_BaseGameLogic::kBarTurboBet); }

// The server allows the last bet for a while longer, so that a free game can end.
bool IsBetOnlyKept() {
    const int ofLevel = Logic()->m_iLastUnLockIndex;
    return Logic()->m_iTurboLaterBetIndex >= 1 && !IsTurboBet() && ofLevel >= 0 &&
           Local().m_iBetIndex > ofLevel;
}

}  // namespace

ISlotTurboBet* Slot_BaseMainUILayer::CreateTurboBet() {
    Close(m_pTurboBetAni);
    auto* turbo =
        OpenSlotWindow<ISlotTurboBet>(SlotWindow::kTurboBet, {.id = Player().m_iGameID, .host = this});
    m_pTurboBetAni = turbo;
    if (!turbo) return nullptr;
    turbo->SetAnchor(IsUpright() ? GetVertiualBottomPos() : Vec2(-376, -315));
    AddInMiddle(turbo, Player().m_iGameID == kSlotAztec ? m_iZOrderBase : 0);
    return turbo;
}

void Slot_BaseMainUILayer::CallBackCreateTurboBet(Ref*) {
    m_bMayOffer = true;
    ISlotTurboBet* turbo = IsTurboBet() ? CreateTurboBet() : nullptr;
    if (!turbo) return OfferToContinue();
    turbo->CreateEnterLayer();
}

// Without an unfinished game that frees the bars. They stay locked while the game opens and while a purchase
// is unanswered.
void Slot_BaseMainUILayer::OfferToContinue() {
    const bool hasBegun = m_lLastSpinTime != 0 || m_iMainUiType != kSpinIdle;
    if (m_bMayOffer && !hasBegun && !Logic()->IsWaitingFor(kSlotBuyFreeGame))
        AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameCheckFreeGame);
}

Vec2 Slot_BaseMainUILayer::GetVertiualBottomPos() {
    if (!m_pBottomUILayer) return {};
    return PlaceOnBar(m_pBottomUILayer->m_pTotalBetLabel.get()) - Middle();
}

void Slot_BaseMainUILayer::CallBackShowTurboBetLayer() {
    if (m_pTurboBetAni) m_pTurboBetAni->CreateTipsLayer();
}

void Slot_BaseMainUILayer::CallBackChangeTurboBetType(int type, int value) {
    if (m_pTurboBetAni) m_pTurboBetAni->ChangeBottomKuangType(type, value);
}

void Slot_BaseMainUILayer::CallBackChangeTotalBetSp(int on) {
    if (m_pBottomUILayer) m_pBottomUILayer->ChangeTotalBetSp(on);
}

void Slot_BaseMainUILayer::CallBackChangeUnBetIndex() {
    Logic()->ReadBetLimit();
    if (MayBetChange() && m_pBottomUILayer) m_pBottomUILayer->SetMaxBet();
    OfferToContinue();
}

void Slot_BaseMainUILayer::FollowBetLimit() {
    MayBetChange() ? LowerLockedBet() : Logic()->ReadBetLimit();
    OfferToContinue();
}

bool Slot_BaseMainUILayer::MayBetChange() {
    return m_iMainUiType == kSpinIdle && Local().m_iAutoSpinNum == 0 && !m_bIsCardAsked &&
           !IsBuyFreeSpinTcShow() && !CheckNeedResetFreeGame();
}

// Without a rule no bet is locked. Nothing goes on at a bet that the player hasn't chosen for it.
void Slot_BaseMainUILayer::LowerLockedBet() {
    Logic()->ReadBetLimit();
    const int highest = Local().m_iUnLockBetIndex;
    if (highest < 0 || Local().m_iBetIndex <= highest) return;
    Local().EndAutoSpins("the limit of bets has changed");
    if (m_pBottomUILayer) m_pBottomUILayer->SetMaxBet();
}

// --- its end

void Slot_BaseMainUILayer::OnBtnCloseTurboBet(Ref*) {
    CallBackRemoveBuyLayer(kOfferDialog);  // its price was that of the old bet
    ReturnToIdle();
    LowerLockedBet();
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    Local().EndAutoSpins("the raised bet is over");
    NextCloseTurboToDo();
}

void Slot_BaseMainUILayer::NextCloseTurboToDo() {
    Logic()->m_bTurboError = Logic()->m_bTurboOverTime = false;
    NextCheckPop();
}

void Slot_BaseMainUILayer::CallBackCreateTurboBetErrorMsgBox() {
    ShowCommonMessage(Slot_BaseText::g_szSlotText[kTurboBetEndedText],
                      JobOf(&Slot_BaseMainUILayer::OnBtnTurboBetEnded));
}

// If the room hasn't answered a spin by then, nothing tells whether it still plays that one. Its word on the
// balance comes with the next greeting.
void Slot_BaseMainUILayer::OnBtnTurboBetEnded(Ref*) {
    const Slot_BaseGameLogic& logic = *Logic();
    if (!logic.m_bTurboError) return;  // the end of the spin has come before
    const auto isAwaited = [&](int request) { return logic.IsWaitingFor(request); };
    if (std::ranges::any_of(std::array{kSlotStartReq, kSlotBuyFreeGame, kSlotBuyFeaturePropReq}, isAwaited))
        return AutoConnetGameServer(nullptr);
    if (m_bIsRefused || !IsInRound()) OnBtnCloseTurboBet(nullptr);
}

// Spins and free games aren't interrupted: the player hears it when they are over.
void Slot_BaseMainUILayer::CallBackCreateOverTimeLayer() {
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    const bool isBusy = IsInRound();
    Logic()->m_bTurboOverTime = isBusy;
    if (isBusy) return;
    CallBackRemoveBuyLayer(kOfferDialog);
    if (!m_pTurboBetAni && CreateTurboBet()) m_pTurboBetAni->SetAnchor({});
    if (m_pTurboBetAni) m_pTurboBetAni->CreateOverTimeLayer();  // it reports the bet that was kept
    Logic()->m_iTurboLaterBetIndex = 0;
    if (!m_pTurboBetAni) return OnBtnCloseTurboBet(nullptr);
    if (m_pTurboBetAni->IsAsking()) MakeWayForQuestion();
}

// The bag would lie above it, and a finger may be on "spin" already. The answer frees the bars.
void Slot_BaseMainUILayer::MakeWayForQuestion() {
    if (m_pResidentActivity) {
        Close(m_pResidentActivity);
        DoStopTouch(false);
    }
    LockBars();
}

bool Slot_BaseMainUILayer::CheckTurboBetOverTime() {
    constexpr int kGuideAfterSpin = 3;
    Slot_BaseGameLogic& logic = *Logic();
    if (logic.IsInReplayGame()) return false;
    auto* guide = dynamic_cast<ISlotNewPlayerGuide*>(getChildByName(kNewPlayerGuide));
    if (logic.m_iNewPlayerFlag == 1 && guide) {
        guide->ShowGuideByIndex(kGuideAfterSpin);
        return true;
    }

    int& later = logic.m_iTurboLaterBetIndex;
    if (later >= 1 && IsTurboBet() && later != logic.m_iTurboMinBetIndex) {  // a new one has begun
        later = 0;
        LowerLockedBet();
    }
    const bool hasCardPaid = logic.CheckUseBuyFeatureProp();
    logic.ClearUseBuyFeatureProp();
    if (hasCardPaid) TakeBackCardBet();
    const bool isOver = logic.m_bTurboOverTime || logic.m_bTurboError || IsBetOnlyKept();
    if (isOver && !m_bIsSpinBought && !CheckNeedResetFreeGame()) {
        m_iMainUiType = kSpinIdle;
        Local().EndAutoSpins("the raised bet is over");
        CallBackCreateOverTimeLayer();
        return true;
    }
    if (!hasCardPaid) return false;
    ReturnToIdle();
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    Local().EndAutoSpins("a card has paid the spin");
    NextCheckPop();
    return true;
}

}  // namespace SLOTCOMMON_NS
