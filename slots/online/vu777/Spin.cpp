// A spin of the 777 machine, from the tap until its reels are at rest.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/machine/VU777Zavoda_EffectJiTaiLight.h"
#include "slots/online/vu777/machine/VU777Zavoda_EffectMain.h"
#include "slots/online/vu777/machine/VU777Zavoda_Roller.h"
#include "slots/online/vu777/machine/VU777Zavoda_TopUILayer.h"

namespace SLOTONLINE_NS {

namespace {

constexpr float kSecondsToWin = 0.1f, kSecondsToSlowSound = 0.1f;

// In a respin the feature reel keeps its symbol.
int ReelsInPlay() { return Logic777().m_bRespinMode ? kSymbolReels : kAllReels; }

}  // namespace

void VU777Zavoda_MainUILayer::doStartGame(int unitBet, int betNum) {
    m_pReelLight->RemoveEffectLight();
    SlotOnline_MainUILayer::doStartGame(unitBet, betNum);
}

void VU777Zavoda_MainUILayer::resetRoll() {
    m_pWinLight->setVisible(false);
    SlotOnline_MainUILayer::resetRoll();
}

void VU777Zavoda_MainUILayer::startRoll() {
    m_iMainUiType = kSpinRolling;
    for (int reel = 0; reel < ReelsInPlay(); ++reel) MachineReel(reel).startRoll();
}

void VU777Zavoda_MainUILayer::stopRoll() {
    for (int reel = 0; reel < ReelsInPlay(); ++reel) MachineReel(reel).stopRoll(reel != kFeatureReel);
}

void VU777Zavoda_MainUILayer::GiveResult() {
    const VU777Zavoda_GameInfo& result = Result777();
    for (int reel = 0; reel < ReelsInPlay(); ++reel) {
        const bool isFeature = reel == kFeatureReel;
        const int symbol = isFeature ? std::min<int>(result.iFeature, kFeatureRespin) : result.iIcons[reel];
        MachineReel(reel).setResult(isFeature ? result.iNudge : int{kNoNudge}, std::array{symbol});
        MachineReel(reel).setResultFlag(0, std::array{Logic777().m_iResultFlag[reel]});
    }
}

// --- the reels land

void VU777Zavoda_MainUILayer::CallBackRollReBound(int reel) {
    const bool isFast = m_iMainUiType == kSpinFastStop;
    if (!isFast || reel == kFeatureReel) Slot_BaseSound::PlayEffectSound("game_reel_stop");
    if (Logic777().m_bRespinMode) return m_pReelLight->SetRespinGameLight(false, reel + 1);
    if (!isFast && reel == 1) SlowDownForSymbols();
    if (!isFast && reel == 2) SlowDownForFeature();
}

// Two symbols of which three would pay well.
void VU777Zavoda_MainUILayer::SlowDownForSymbols() {
    constexpr int kPayUnit = 100'000, kSteps = 120;
    const int symbol = Result777().iIcons[0];
    if (symbol == kBlank || symbol != Result777().iIcons[1]) return;
    if (Logic777().GetItemPrizes(symbol, 2) / kPayUnit < VU777Zavoda_GameLogic::m_baseInfo.iNearWinPay)
        return;
    for (const int reel : {2, kFeatureReel}) MachineReel(reel).addRollTime(kSteps);
    m_pReelLight->PlayEffectLight(VU777Zavoda_EffectJiTaiLight::kSlowSymbols, true);
    Slot_BaseSound::PlayEffectSound(kSlowSymbolsSound, kSecondsToSlowSound);
}

// A win that a feature would make a big one. That reel needs no nudge then.
void VU777Zavoda_MainUILayer::SlowDownForFeature() {
    constexpr int kSteps = 180;
    m_pReelLight->RemoveEffectLight();
    if (MultipleOf(Result777().llWinMoney) <= VU777Zavoda_GameLogic::m_baseInfo.iFeatureNearWin) return;
    Result777().iNudge = kNoNudge;
    MachineReel(kFeatureReel).SetNudgeType(kNoNudge);
    MachineReel(kFeatureReel).addRollTime(kSteps);
    m_pReelLight->PlayEffectLight(VU777Zavoda_EffectJiTaiLight::kSlowFeature, true);
    Slot_BaseSound::PlayEffectSound(kSlowFeatureSound, kSecondsToSlowSound);
}

void VU777Zavoda_MainUILayer::CallBackRollBeStopping(int reel) {
    constexpr const char* kSounds[] = {"cz777_10x_smart", "cz777_5x_smart", "cz777_2x_smart",
                                       "cz777_s_smart",   "cz777_ss_smart", "cz777_respin_smart"};
    if (reel != kFeatureReel || m_iMainUiType == kSpinFastStop) return;
    m_pReelLight->RemoveEffectLight();
    const int feature = std::min<int>(Result777().iFeature, kFeatureRespin);
    if (feature != kNoFeature) Slot_BaseSound::PlayEffectSound(kSounds[feature - 1]);
}

void VU777Zavoda_MainUILayer::CallBackRollShakeEnd(int) {
    Slot_BaseSound::PlayEffectSound("cz777_reel_springback");
}

void VU777Zavoda_MainUILayer::CallBackAllRollStop() {
    if (Logic777().m_bRespinMode) return;
    m_pReelLight->RemoveEffectLight();
    m_iMainUiType = kSpinStopped;
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    doRemoveItemEffect(0);
    doShowActCoinEffect(0);
    scheduleOnce(&Slot_BaseMainUILayer::CreateDropPropIcon, 0);
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, kSecondsToWin);
}

void VU777Zavoda_MainUILayer::CallBackRespinAllRollStop() {
    if (!Logic777().m_bRespinMode) return;
    m_iMainUiType = kSpinStopped;
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    m_pReelLight->SetBlueLight(false);
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, kSecondsToWin);
}

void VU777Zavoda_MainUILayer::doShowActCoinEffect(float) {
    for (int reel = 0; reel < kAllReels; ++reel) {
        MachineReel(reel).setItemFlag(0);
        if (std::exchange(Logic777().m_iResultFlag[reel], 0) < 1) continue;
        auto* flag = make<VU777Zavoda_EffectFlyFlag>(this);
        flag->initFlagInfo(m_pMachineNode->getPosition() + MachineReel(reel).getPosition(),
                           TopBarPlace() + VU777Zavoda_TopUILayer::ActCoinPlace());
        addChild(flag);
    }
}

}  // namespace SLOTONLINE_NS
