// A series of respins on the 777 machine.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_EffectJiTaiLight.h"
#include "slots/online/vu777/machine/VU777Zavoda_FrameUILayer.h"
#include "slots/online/vu777/popups/RespinPopUps.h"

namespace SLOTONLINE_NS {

void VU777Zavoda_MainUILayer::doEnterFreeGame(float) {
    if (Logic777().m_bRespinMode) return CallBackEnterFreeGame();
    CallBackCloseUserDetails(true);
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = make<VU777Zavoda_EffectFreeGameEnter>(this);
    AddInMiddle(m_pFreeGameEnter.get());
    Slot_BaseSound::PlayEffectSound("cz777_respin_smart");
    Slot_BaseSound::PlayBackGroundMusic("cz777_respin_bgm", true);
}

void VU777Zavoda_MainUILayer::CallBackEnterFreeGameAniEnd() {
    Close(m_pFreeGameEnter);
    ShowRespinLook(true);
    ShowOwnBigWinFace();
    scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, 1);
}

void VU777Zavoda_MainUILayer::ShowRespinLook(bool on) {
    Logic777().m_bRespinMode = on;
    Frame().SetGameViewByType(on);
    m_pReelLight->ShowRespinGameLight(on);
    m_pReelLight->SetBlueLight(false);
    m_pReelLight->RemoveEffectLight();
    m_pBackLeft->CallBackAniChange(true, on ? kBackLeftRespin : kBackLeft);
    m_pBackRight->CallBackAniChange(true, on ? kBackRightRespin : kBackRight);
    FlashWinLight();
}

void VU777Zavoda_MainUILayer::doShowEnterFreeGame(float) {
    m_iRespinLevel = -1;
    CallBackEnterFreeGame();
}

void VU777Zavoda_MainUILayer::CallBackEnterFreeGame() {
    if (Result777().iRespinsLeft < 1 || !Logic777().m_bRespinMode) return;
    --Result777().iRespinsLeft;
    m_iRespinLevel = std::min(m_iRespinLevel + 1, VU777Zavoda_EffectJiTaiLight::kHighestLevel);
    m_pReelLight->PlayEffectLight(m_iRespinLevel, false);
    resetRoll();
    startRoll();
    m_pReelLight->SetRespinGameLight(true, VU777Zavoda_EffectJiTaiLight::kAllSymbolReels);
    m_pReelLight->SetBlueLight(true);
    Slot_BaseMainUILayer::CallBackGameInfoNotice();
}

// --- its end

void VU777Zavoda_MainUILayer::doShowFreeGameResult(float) {
    constexpr float kCountSeconds = 8;
    const int respins = Result777().iFeature - kFeatureRespin + 1;
    CallBackCloseUserDetails(false);
    Close(m_pFreeGameWin);
    m_pFreeGameWin = make<VU777Zavoda_EffectFreeGameWin>(this, respins, ShownTotalWin(), kCountSeconds);
    AddInMiddle(m_pFreeGameWin.get());
}

void VU777Zavoda_MainUILayer::CallBackGetFreeGameMoney() {
    Close(m_pFreeGameWin);
    ShowRespinLook(false);
    FlyGold(kFreeGameCoins);
}

void VU777Zavoda_MainUILayer::CallBackFirstFlyEnd(int flight) {
    if (flight == kFreeGameCoins) AddWin(Logic777().TakeUnpaidWin());
}

// A win whose show is cut off has been paid all the same.
int64_t VU777Zavoda_MainUILayer::TakeUnpaidWin() { return Logic777().TakeUnpaidWin(); }

void VU777Zavoda_MainUILayer::CallBackAllFlyEnd(int flight) {
    CallBackCloseUserDetails(true);
    PlayMusic();
    SlotOnline_MainUILayer::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTONLINE_NS
