// The turbo bet: for a while the player may bet more than his level allows.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/entry/SlotGameId.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

bool IsTurboBet() { return Logic()->CheckCanShowAct(Slot_BaseGameLogic::kActTurboBet); }

void ReadHighestBet() { Local().m_iUnLockBetIndex = Logic()->getBetUnLockIndex(); }

// Without a rule no bet is.
bool IsBetTooHigh() {
    return Local().m_iUnLockBetIndex >= 0 && Local().m_iBetIndex > Local().m_iUnLockBetIndex;
}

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
    ISlotTurboBet* turbo = IsTurboBet() ? CreateTurboBet() : nullptr;
    if (!turbo) return OfferToContinue();
    turbo->CreateEnterLayer();
}

void Slot_BaseMainUILayer::OfferToContinue() {
    if (m_lLastSpinTime == 0 && m_iMainUiType == kSpinIdle)
        AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameCheckFreeGame);
}

Vec2 Slot_BaseMainUILayer::GetVertiualBottomPos() {
    if (!m_pBottomUILayer) return {};
    return PlaceOnBar(m_pBottomUILayer->m_pTipsNode.get()) - Middle() + Vec2(0, -6);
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
    ReadHighestBet();
    if (!CheckNeedResetFreeGame() && m_pBottomUILayer) m_pBottomUILayer->SetMaxBet();
    OfferToContinue();
}

// --- its end

void Slot_BaseMainUILayer::OnBtnCloseTurboBet(Ref*) {
    ReadHighestBet();
    ReturnToIdle();
    if (IsBetTooHigh() && m_pBottomUILayer) m_pBottomUILayer->SetMaxBet();
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    Local().m_iAutoSpinNum = 0;
    NextCloseTurboToDo();
}

void Slot_BaseMainUILayer::NextCloseTurboToDo() {
    Logic()->m_bTurboError = false;
    const bool isAskedToGoOn = m_lLastSpinTime == 0 && CheckNeedResetFreeGame();
    if (!isAskedToGoOn) NextCheckPop();
}

void Slot_BaseMainUILayer::CallBackCreateTurboBetErrorMsgBox() {
    ShowCommonMessage(Slot_BaseText::g_szSlotText[48], JobOf(&Slot_BaseMainUILayer::OnBtnCloseTurboBet));
}

// Spins and free games aren't interrupted: the player hears it when they are over.
void Slot_BaseMainUILayer::CallBackCreateOverTimeLayer() {
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    const bool isBusy = m_iMainUiType != kSpinIdle || m_bIsCardAsked || CheckNeedResetFreeGame();
    Logic()->m_bTurboOverTime = isBusy;
    if (isBusy) return;
    CallBackRemoveBuyLayer(1);
    if (!m_pTurboBetAni && CreateTurboBet()) m_pTurboBetAni->SetAnchor({});
    if (m_pTurboBetAni) m_pTurboBetAni->CreateOverTimeLayer();  // it reports the bet that was kept
    Logic()->m_iTurboLaterBetIndex = 0;
    if (!m_pTurboBetAni) OnBtnCloseTurboBet(nullptr);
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
        later = Local().m_iAutoSpinNum = 0;
        if (m_pBottomUILayer) m_pBottomUILayer->SetMaxBet();
    }
    const bool hasCardPaid = logic.CheckUseBuyFeatureProp();
    logic.ClearUseBuyFeatureProp();
    if ((logic.m_bTurboOverTime || IsBetOnlyKept()) && !CheckNeedResetFreeGame()) {
        m_iMainUiType = kSpinIdle;
        Local().m_iAutoSpinNum = 0;
        CallBackCreateOverTimeLayer();
        return true;
    }
    if (!hasCardPaid) return false;
    // The bet that only the card allowed goes.
    ReadHighestBet();
    if (m_pBottomUILayer && IsBetTooHigh()) m_pBottomUILayer->SetMaxBet();
    if (m_pBottomUILayer) m_pBottomUILayer->ShowBottomBetKuangAni(0);
    ReturnToIdle();
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    Local().m_iAutoSpinNum = 0;
    NextCheckPop();
    return true;
}

}  // namespace SLOTCOMMON_NS
