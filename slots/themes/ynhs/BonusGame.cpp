// The bonus game of Ynhs: coins stay while the other cells spin again, open the upper rows, and pay at the
// end.
#include <algorithm>

#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ynhs/YnhsArt.h"
#include "slots/themes/ynhs/Ynhs_BackGround.h"
#include "slots/themes/ynhs/Ynhs_BottomUILayer.h"
#include "slots/themes/ynhs/Ynhs_EffectMain.h"
#include "slots/themes/ynhs/Ynhs_FrameUILayer.h"
#include "slots/themes/ynhs/Ynhs_IconEffectMain.h"
#include "slots/themes/ynhs/Ynhs_MainUILayer.h"
#include "slots/themes/ynhs/Ynhs_PopUps.h"
#include "slots/themes/ynhs/Ynhs_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;
using namespace ScreenState;

// --- the way in

// Also after each respin.
void Ynhs_MainUILayer::doEnterBonusGame(float) {
    if (IsOnBoard()) {
        if (RespinsLeft() < 1) return doShowBonusGameResult();
        return scheduleOnce([this](float) { CallBackEnterBonusGame(); }, 0.2f, "CallBackEnterBonusGame");
    }
    m_bBonusInFreeGames = IsFreeSpin();
    ClearWins();
    for (int cell = 0; cell < kReelCells && !m_bBonusInFreeGames; ++cell)
        if (Rule().getItemId(cell) == kCoin) m_pIconEffect->playItemShowIconEffect(cell, true);
    Slot_BaseSound::PlayEffectSound("ynhs_bonus_pay");
    ShowShakeBeforeBonus();
    scheduleOnce(&Ynhs_MainUILayer::doShowEnterBonusGame, kRumbleSeconds);
}

void Ynhs_MainUILayer::doShowEnterBonusGame(float) {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("vo_bonusgame");
    doRemoveItemEffect(0);
    EndSpinsUntilFeature();
    Effects().ShowLavaEffect();
    m_pBackGround->Erupt([this] { Effects().PlayChangeBonusEffect(); });
}

void Ynhs_MainUILayer::ShowChangeFrameEffect() {
    m_pIconEffect->ShowChangeFrameEffect([this] { CallBackShowBonusRoller(); });
}

void Ynhs_MainUILayer::CallBackShowBonusRoller() {
    ShowRespins(kAllRespins);
    ShowBoard(YnhsLogic().LockedRows(), true);
    Frame().PrepareSmashEffect();
}

void Ynhs_MainUILayer::ShowBoard(int lockRows, bool fade) {
    YnhsLogic().m_iLockRows = lockRows;
    m_vcNewCoinCells.clear();
    SetUIState(kBonusState);
    m_pRollerLayer->ShowBoard();
    m_pRollerLayer->SetUIState(kBonusState, fade);
    for (const int cell : YnhsLogic().CoinCells(lockRows))
        m_pIconEffect->ShowBoardCoin(cell,
                                     fade ? Ynhs_IconEffectMain::kFadesIn : Ynhs_IconEffectMain::kRests);
}

void Ynhs_MainUILayer::StartFrameShake() {
    Shake(m_pRollerLayer.get());
    m_pIconEffect->StartFrameShake();
}

// The room's balance has what free games have won before it.
void Ynhs_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    Ynhs_GameLogic& logic = YnhsLogic();
    m_bBonusInFreeGames = Base().iFreeTotal > Base().iFreeLeft;
    if (m_bBonusInFreeGames) HoldBackWin(HeldBackWin());

    const int lockRows = std::clamp<int>(logic.m_baseInfo.iLockRows, 0, kMostLockedRows);
    logic.m_iCoinCount = static_cast<int>(logic.CoinCells(lockRows).size());
    ShowBoard(lockRows, false);
    Frame().SetStaticLockState();
    m_pIconEffect->SetStaticLockState();
    PlayMusic();
    m_iMainUiType = kSpinIdle;
    Bar().startAutoSpin();
}

// --- the respins

void Ynhs_MainUILayer::ShowRespins(int count) { Bar().setFreeSpinNum(count, kAllRespins, true); }

void Ynhs_MainUILayer::CallBackEnterBonusGame() { scheduleOnce(&Ynhs_MainUILayer::StartBonusRoller, 0.3f); }

void Ynhs_MainUILayer::StartBonusRoller(float) {
    if (RespinsLeft() < 1) return;
    Slot_BaseSound::PlayEffectSound("EOF_btn_bonus_spin");
    m_iMainUiType = kSpinIdle;
    Bar().startAutoSpin();
}

// A coin in a locked row waits for that to open.
void Ynhs_MainUILayer::CallBackBonusReBound(int cell) {
    const Ynhs_GameLogic& logic = YnhsLogic();
    if (logic.BoardCoins()[cell] == 0 || cell % kBoardRows < logic.m_iLockRows) return;
    Slot_BaseSound::PlayEffectSound("ynhs_bonus_bgsmart");
    m_pIconEffect->ShowBoardCoin(cell, Ynhs_IconEffectMain::kLands);
    m_vcNewCoinCells.push_back(cell);
}

void Ynhs_MainUILayer::EndRespin() {
    if (RespinsLeft() == 0 || !m_vcNewCoinCells.empty()) ShowRespins(RespinsLeft() == 0 ? 0 : kAllRespins);
    if (RespinsLeft() == kAllRespins) {
        Slot_BaseSound::PlayEffectSound("ynhs_bonus_reset");
        ExSkeletonAnimation* flash = AddFreeGamesSkeleton(this, kCounterFlash, {"animation"}, {340, 60});
        RemoveAfter(flash, SecondsOf(flash, "animation"));
    }
    scheduleOnce(&Ynhs_MainUILayer::CalBonusResult, 0.5f);
}

// Each takes its time while there are locks to shake.
void Ynhs_MainUILayer::CalBonusResult(float) {
    Ynhs_GameLogic& logic = YnhsLogic();
    while (!m_vcNewCoinCells.empty()) {
        m_vcNewCoinCells.pop_front();
        ++logic.m_iCoinCount;
        const int lockedBefore = logic.m_iLockRows;
        if (lockedBefore < 1) continue;
        logic.m_iLockRows = std::clamp(logic.LockedRows(), lockedBefore - 1, lockedBefore);
        Frame().SetLockCount();
        return Effects().ChangeLastLockCount(lockedBefore);
    }
    doCheckPopEffect(0);
}

void Ynhs_MainUILayer::RemoveLockFrame(int row) { Frame().RemoveLockFrame(row); }

void Ynhs_MainUILayer::OpenRow(int row) {
    for (int cell = row; cell < kBoardCells; cell += kBoardRows) {
        if (YnhsLogic().BoardCoins()[cell] == 0) continue;
        m_pRollerLayer->Cell(cell).SetIconState();
        m_pIconEffect->ShowBoardCoin(cell, Ynhs_IconEffectMain::kRests);
        m_vcNewCoinCells.push_back(cell);
    }
}

// --- the coins of the open rows pay

void Ynhs_MainUILayer::doShowBonusGameResult() {
    const std::vector<int> cells = YnhsLogic().CoinCells(YnhsLogic().m_iLockRows);
    m_vcCoinsToCollect.assign(cells.begin(), cells.end());
    Slot_BaseSound::PlayEffectSound("ynhs_bonus_endpay");
    for (const int cell : cells) m_pIconEffect->ShowBonusAllWin(cell);
    RunLater(this, 2, [this] { ShowBonusByOrder(0.15f); });
}

void Ynhs_MainUILayer::ShowBonusByOrder(float delay) {
    if (m_vcCoinsToCollect.empty()) return doShowBonusGameResultEffect();
    const int cell = m_vcCoinsToCollect.front(), code = YnhsLogic().BoardCoins()[cell];
    m_vcCoinsToCollect.pop_front();
    m_pIconEffect->MoveBonusLabel(cell);
    Bar().MoveBonusLabel(cell, WorthOf(code), YnhsLogic().GetSingleBonusWin(WorthOf(code)), delay, [=, this] {
        HasPopUp(code) ? doShowJackpot(WorthOf(code)) : ShowBonusByOrder(delay);
    });
}

void Ynhs_MainUILayer::doShowJackpot(int worth) {
    constexpr int kMajorInHistory = 6, kGrandInHistory = 7;
    const bool isMajor = worth == kMajor;
    const int64_t win = Ynhs_GameLogic::GetJPValueByType(worth);
    Slot_BaseSound::PauseBackGroundMusic(isMajor ? 23 : 22);
    Slot_BaseSound::PlayEffectSound(isMajor ? "ynhs_major_music" : "ynhs_grand_music");
    if (worth == kGrand) {
        Ynhs_GameLogic::EmptyGrandPool();
        Frame().setBonusValue(Local().m_iBetIndex);
    }
    Close(m_pJackpotEffect);
    m_pJackpotEffect = make<Ynhs_EffectJackpot>(this, win, isMajor);
    AddInMiddle(m_pJackpotEffect.get());
    SlotWinHistory::add(Player().m_iGameID, isMajor ? kMajorInHistory : kGrandInHistory, win, 0);
}

void Ynhs_MainUILayer::CallBackCloseJackpot() {
    Close(m_pJackpotEffect);
    Slot_BaseSound::ResumeBackGroundMusic();
    ShowBonusByOrder(0.2f);
}

// --- the way out

void Ynhs_MainUILayer::doShowBonusGameResultEffect() {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("ynhs_bonus_music", true);
    Close(m_pBonusWin);
    m_pBonusWin = make<Ynhs_EffectBonusWin>(this, Ynhs_GameLogic::m_baseInfo.llBonusWin);
    AddInMiddle(m_pBonusWin.get());
}

void Ynhs_MainUILayer::LeaveBoard() {
    if (!m_bBonusInFreeGames) return ResumeGameResult();
    SetUIState(kFreeState);
    ClearWins();
}

void Ynhs_MainUILayer::CallBackGetBonusGameMoney() {
    Logic()->SetSpinKind(m_bBonusInFreeGames ? kFreeSpin : kPaidSpin);
    Close(m_pBonusWin);
    FlyCoins(kBonusCoins, Ynhs_GameLogic::m_baseInfo.llBonusWin);
}

// The bar goes on adding up the free games.
void Ynhs_MainUILayer::EndBonusGame() {
    ShowFreeGame(m_bBonusInFreeGames);
    if (!m_bBonusInFreeGames) return;
    Bar().ShowWin(false);
    Bar().setWinNum(Base().llFreeWin, 0);
}

}  // namespace SLOTCOMMON_NS
