// Vegas's free games and its pick bonus, and how features are resumed. Both end with flying coins, which pay
// them.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/vegas/Vegas_BonusGameLayer.h"
#include "slots/themes/vegas/Vegas_EffectMain.h"
#include "slots/themes/vegas/Vegas_FrameUILayer.h"
#include "slots/themes/vegas/Vegas_GameLogic.h"
#include "slots/themes/vegas/Vegas_MainUILayer.h"
#include "slots/themes/vegas/Vegas_PopUps.h"
#include "slots/themes/vegas/Vegas_ProgressBarUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- free games

void Vegas_MainUILayer::doEnterFreeGame(float) {
    if (!m_bBigRoller) {
        SendJackpots();
        ShowFreeGameScatters();
        return scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, 2);
    }
    if (!Local().m_bFreeGameAdd) return scheduleOnce(&Vegas_MainUILayer::DelatyStartRoller, 0.5f);
    doRemoveItemEffect(0);
    doShowAddFreeGame(0);
}

// Those of the grid that has opened the free games, or the respins that have won them.
void Vegas_MainUILayer::ShowFreeGameScatters() {
    const Vegas_GameLogic& logic = *Vegas_GameLogic::shareGameLogic();
    const int scatters = Rule().getSlotPrizeResult().iScatterCount;
    for (int column = 0; column < Vegas::kColumns; ++column) {
        if (scatters >= Vegas::kScattersToWin)
            Effects().playItemShowSpeEffect(column, Vegas::kScatter, Vegas_EffectMain::kScatterWins);
        else
            Effects().MyplayItemShowSpeEffect(column);
    }
    if (std::ranges::count(logic.m_iFreeGameFirstResult, Vegas::kScatter) >= Vegas::kScattersToWin)
        Slot_BaseSound::PlayEffectSound("vegas2_collect4", 0.6f);
}

void Vegas_MainUILayer::doShowEnterFreeGame(float) {
    doRemoveItemEffect(0);
    RestoreFreeGames();
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = make<Vegas_EffectFreeGameEnter>(this);
    AddInMiddle(m_pFreeGameEnter.get());
}

void Vegas_MainUILayer::RestoreFreeGames() {
    ForgetBag();
    SetFreeGameBigRoller();
    SetFreeGameLook(true);
    ShowFeatureLook(true);
    ShowOnBar(Base().llFreeWin);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
}

Node* Vegas_MainUILayer::CreateAddFreeGame(int spins) { return make<Vegas_EffectAddFreeGame>(this, spins); }

void Vegas_MainUILayer::CallBackEnterFreeGame() {
    if (m_pFreeGameEnter) PlayMusic();
    Slot_LineGameUILayer::CallBackEnterFreeGame();
}

void Vegas_MainUILayer::doShowFreeGameResult(float) {
    doRemoveItemEffect(0);
    SetNormalRoller();
    ShowFeatureLook(false);
    Slot_LineGameUILayer::doShowFreeGameResult(0);
}

Node* Vegas_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Vegas_EffectFreeGameWin>(this, spins, ShownTotalWin());
}

// The counter of free spins stays until the coins have landed.
void Vegas_MainUILayer::CallBackGetFreeGameMoney() {
    const Vegas_GameLogic& logic = *Vegas_GameLogic::shareGameLogic();
    ShowGrid(logic.m_iFreeGameFirstResult, logic.m_llFreeGameFirstValue);
    SetFreeGameLook(false);
    PlayMusic();
    FlyFreeGameMoney();
}

// --- the pick bonus

bool Vegas_MainUILayer::HasWonBonusGame() { return Vegas_GameLogic::m_baseInfo.cBonusMul > 0; }

void Vegas_MainUILayer::doEnterBonusGame(float) {
    if (!IsRespinning()) doRemoveItemEffect(0);
    Frame().playEnterBonusEffect();
}

// No card shows other multipliers than five, but they are paid.
void Vegas_MainUILayer::CallBackEnterBonusGame() {
    if (!Vegas_BonusGameLayer::IsFace(Vegas_GameLogic::m_baseInfo.cBonusMul)) return CallBackExitBonusGame();
    Close(m_pBonusLayer);
    m_pBonusLayer = make<Vegas_BonusGameLayer>(this);
    AddInMiddle(m_pBonusLayer.get());
    Slot_BaseSound::StopBackGroundMusic();
    PlayMusic();
}

void Vegas_MainUILayer::CallBackExitBonusGame() {
    const Vegas_BaseInfo& info = Vegas_GameLogic::m_baseInfo;
    m_llBonusWin = SlotProduct<int64_t>(info.llBonusWin, info.cBonusMul);
    Close(m_pBonusLayer);
    Close(m_pBonusWin);
    m_pBonusWin = make<Vegas_EffectBonusWin>(this, +info.cBonusMul, +info.llBonusWin);
    AddInMiddle(m_pBonusWin.get());
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    AskForResult(Vegas::kSettlement, Base().iUnitBets[bet], Base().iBetNums[bet]);
}

// --- their coins

void Vegas_MainUILayer::CallBackFirstFlyEnd(int flight) {
    Slot_LineGameUILayer::CallBackFirstFlyEnd(flight);
    if (flight != kBonusCoins) return;
    AddWin(std::exchange(m_llBonusWin, 0));
    Vegas_GameLogic::EndBonusGame();
    m_pProgressBar->CallBackUpdateProgress(0);
}

// The room knows what the jackpots show for the respins, so they stay until those are over.
void Vegas_MainUILayer::CallBackAllFlyEnd(int flight) {
    if (!IsRespinning()) Frame().setBonusValue(Local().m_iBetIndex);
    if (flight == kBonusCoins) PlayMusic();
    if (flight == kFreeGameCoins) m_pBottomUILayer->setFreeSpinNum(0, 0, false);
    Slot_LineGameUILayer::CallBackAllFlyEnd(flight);
}

// --- resuming

PZGameLayer::Job Vegas_MainUILayer::UnfinishedGame() {
    if (!HasWonBonusGame() && Vegas_GameLogic::m_baseInfo.cRespinLeft > 0)
        return JobOf(&Vegas_MainUILayer::OnBtnContinueRespin);
    return Slot_LineGameUILayer::UnfinishedGame();
}

const std::string& Vegas_MainUILayer::PromptText(int number) {
    constexpr int kGoOnWithRespins = 3, kGoOnWithFreeGames = 4, kGoOnWithBonus = 5;
    const TextTable& texts = Slot_BaseText::g_szGameText;
    if (number == kGoOnText && Vegas_GameLogic::m_baseInfo.cBonusMul > 0) return texts[kGoOnWithBonus];
    if (number == kGoOnText && Vegas_GameLogic::m_baseInfo.cRespinLeft > 0) return texts[kGoOnWithRespins];
    if (number == kGoOnText && Base().iFreeLeft > 0) return texts[kGoOnWithFreeGames];
    return Slot_BaseMainUILayer::PromptText(number);
}

void Vegas_MainUILayer::ResumeFeature() {
    const BaseInfoBase& base = Base();
    const bool hasRespins = Vegas_GameLogic::m_baseInfo.cRespinLeft > 0;
    const bool isFeature = base.iFreeLeft > 0 || hasRespins || base.iGameType != Vegas::kPaid;
    const bool haveBegun = isFeature && base.iFreeLeft < base.iFreeTotal;
    m_iMainUiType = kSpinAsked;
    LockBars();
    if (haveBegun || base.iFreeLeft > 0) HoldBackWin(HeldBackWin());
    if (haveBegun) RestoreFreeGames();
    if (hasRespins) {
        ShowOnBar(0);
        ShowRespinBoard();
    }
}

void Vegas_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    if (Base().iFreeLeft < 1) return;
    ResumeFeature();
    SendJackpots();
    RestoreFreeGames();
    PlayMusic();
    scheduleOnce(&Vegas_MainUILayer::DelatyRollerRun, 1);
}

void Vegas_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    if (!HasWonBonusGame()) return;
    ResumeFeature();
    doEnterBonusGame(0);
}

}  // namespace SLOTCOMMON_NS
