#include "slots/themes/cfzy/Cfzy_MainUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/cfzy/Cfzy_BackGround.h"
#include "slots/themes/cfzy/Cfzy_BottomUILayer.h"
#include "slots/themes/cfzy/Cfzy_EffectMain.h"
#include "slots/themes/cfzy/Cfzy_FrameUILayer.h"
#include "slots/themes/cfzy/Cfzy_GameView.h"
#include "slots/themes/cfzy/Cfzy_PopUps.h"
#include "slots/themes/cfzy/Cfzy_RollerLayer.h"
#include "slots/themes/cfzy/Cfzy_TopUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;
using namespace ScreenState;

// --- the screen

void Cfzy_MainUILayer::onCreate() {
    m_bRefusesInOwnBox = m_bHasSilentReplays = true;
    m_bChecksBetLock = false;
    for (const char* sheet :
         {"cfzy_frame_ui.plist", "cfzy_icon_ui.plist", "cfzy_btn_ui.plist", "cfzy_free_ui.plist"})
        AddPlist(sheet);

    m_pBackGround = make<Cfzy_BackGround>();
    addChild(m_pBackGround.get());
    AddFrame(make<Cfzy_FrameUILayer>(this), {Middle().x, 371});
    m_pRollerLayer = make<Cfzy_RollerLayer>(this);
    m_pRollerLayer->setPosition(0, -2);
    addChild(m_pRollerLayer.get());
    AddEffects(make<Cfzy_EffectMain>(this, m_pRollerLayer.get()), {Middle().x, 323});
    AddBulletins();
    AddTopBar(make<Cfzy_TopUILayer>(this));
    m_pTopUILayer->setPositionY(2 * Middle().y - 38);
    Frame().setBonusTipsToEffectMain(m_pTopUILayer.get());
    AddBottomBar(make<Cfzy_BottomUILayer>(this));
    ShowBoard(kBaseBoard);
    Effects().SetJPFrameEffect();

    const NearWinStyle nearWin{
        .countsColumns = true, .longer = 120, .sound = "EOF_near_win", .soundDelay = 0.1f};
    m_pNearWin = NearWin::Add(this, nearWin, [this](int column) {
        column == NearWin::kOff ? Effects().removeColLightEffect() : Effects().playColLightEffect(column);
    });
}

Cfzy_EffectMain& Cfzy_MainUILayer::Effects() const {
    return static_cast<Cfzy_EffectMain&>(*m_pEffectMain.get());
}

Cfzy_FrameUILayer& Cfzy_MainUILayer::Frame() const {
    return static_cast<Cfzy_FrameUILayer&>(*m_pFrameUILayer.get());
}

Cfzy_TopUILayer& Cfzy_MainUILayer::TopBar() const {
    return static_cast<Cfzy_TopUILayer&>(*m_pTopUILayer.get());
}

BoardState Cfzy_MainUILayer::ShownBoard() const { return m_pRollerLayer->State(); }

void Cfzy_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    ShowPlayer();
    m_pEffectEnter = make<Cfzy_EffectEnter>(this);
    AddInMiddle(m_pEffectEnter.get());
}

void Cfzy_MainUILayer::CallBackUserLoginOK() {
    Close(m_pEffectEnter);
    if (CfzyLogic().IsInReplayGame()) return DoReplayLogin();
    m_pBottomUILayer->showRuleTips({-585, 37}, kArrowBottom, 0);
    PlayMusic();
    LetPlayerBegin();
}

void Cfzy_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    if (Base().iFreeLeft > 0 && RespinsLeft() < 1) {
        CallBackChangeFreeNum();
        Frame().SetMessageTips(Cfzy_FrameUILayer::kFreeGamesTip);
    }
    Slot_BaseMainUILayer::NextFrameCheckFreeGame(sender);
}

// A replay may have ended in the middle of a bonus game's last steps.
void Cfzy_MainUILayer::DoReplayGameStart() {
    Cfzy_GameLogic::EndRespins();
    Logic()->SetSpinKind(kPaidSpin);
    CfzyLogic().InitBonusPrizeLines();
    ReturnToReels(kBaseBoard, CfzyLogic().m_freeDisConnectResult);
    Slot_BaseMainUILayer::DoReplayGameStart();
}

void Cfzy_MainUILayer::CallBackJPInfoNotice() {
    Frame().setBonusGrand(Cfzy_GameLogic::m_baseInfo.llGrandPool);
}

void Cfzy_MainUILayer::CallBackCloseEffect() {
    if (m_pJackpot) return Close(m_pJackpot);
    if (m_pBonusGameEnter) {
        Close(m_pBonusGameEnter);
        return PlayMusic();
    }
    if (JudgeGameSpeeding()) Slot_BaseSound::StopAllEffectSound();
    Close(m_pBonusWin ? m_pBonusWin : m_pFreeGameWin);
}

Node* Cfzy_MainUILayer::CreateRules() { return make<Cfzy_RuleUILayer>(this); }

std::string Cfzy_MainUILayer::MusicName(bool freeGame) const {
    return IsInBonusGame() ? "EOF_bonus_bgm" : freeGame ? "EOF_free_bgm" : "EOF_main_bgm";
}

void Cfzy_MainUILayer::ShowBoard(BoardState board) {
    m_pRollerLayer->SetRollerState(board);
    Frame().SetUIState(board);
    TopBar().SetBonusCount(board);
    m_pBackGround->ShowSceneEffect(board);
}

void Cfzy_MainUILayer::ReturnToReels(BoardState board, const Board& symbols) {
    Effects().removeSprItemEffect();
    ShowBoard(board);
    m_pRollerLayer->SetResultAfterSpecial(symbols);
    doRemoveItemEffect(0);
    ShowBonusFrames();
}

void Cfzy_MainUILayer::ShowTotalWin(int64_t coins) {
    m_pBottomUILayer->ShowWin(false);
    m_pBottomUILayer->setWinNum(coins, 0);
}

// --- the spin

// The bonus symbols that have landed stay through the respins.
void Cfzy_MainUILayer::resetRoll() {
    if (IsInBonusGame()) return StopOneLineEffect(0);
    Slot_BaseMainUILayer::resetRoll();
}

int Cfzy_MainUILayer::TakeSpin(int unitBet, int betNum) {
    m_iLastBonusPos = -1;
    if (!IsInBonusGame()) return Slot_BaseMainUILayer::TakeSpin(unitBet, betNum);
    TakeRespin();
    return kRespin;
}

Slot_RespinBoard* Cfzy_MainUILayer::BoardInPlay() {
    return IsInBonusGame() ? &m_pRollerLayer->RespinBoard() : nullptr;
}

void Cfzy_MainUILayer::startRoll() {
    constexpr int kLastCellSteps = 120;
    m_iMainUiType = kSpinRolling;
    m_bKeepLineEffect = false;
    m_bChangeTips = true;
    if (!IsInBonusGame()) {
        Frame().SetMessageTips(ShownBoard() == kFreeBoard ? Cfzy_FrameUILayer::kFreeGamesTip
                                                          : Cfzy_FrameUILayer::kOtherTip);
        CfzyLogic().InitalBonusMoney();
        Effects().removeSprItemEffect();
    }
    m_pRollerLayer->StartRoller();
    if (ShownBoard() == kNineCellsBoard && m_iLastBonusPos >= 0)
        BoardInPlay()->Cell(m_iLastBonusPos)->setRollTime(kLastCellSteps);
}

void Cfzy_MainUILayer::stopRoll() { m_pRollerLayer->StopRoller(); }

void Cfzy_MainUILayer::doFastStop() {
    if (m_iLastBonusPos >= 0) Slot_BaseSound::StopAllEffectSound();
    Slot_BaseMainUILayer::doFastStop();
}

void Cfzy_MainUILayer::GiveResult() {
    m_pRollerLayer->SetResult(Cfzy_GameLogic::LastBoard(), CfzyLogic().m_iResultFlag);
}

// --- the reels land

int Cfzy_MainUILayer::CountBonusSymbols(int column) {
    const auto landed = std::span(Cfzy_GameLogic::m_gameInfo.iIcons).first((column + 1) * kRows);
    return static_cast<int>(std::ranges::count(landed, kBonus));
}

// It takes six of them.
bool Cfzy_MainUILayer::MayWinBonusGame(int column) {
    constexpr int kNeeded = 6;
    return CountBonusSymbols(column) + (kColumns - 1 - column) * kRows >= kNeeded;
}

void Cfzy_MainUILayer::CallBackRollReBound(int index) {
    if (IsInBonusGame()) {
        if (index == m_iLastBonusPos) Effects().RemoveSpeedLine();
        return;
    }
    const bool isFast = m_iMainUiType == kSpinFastStop;
    if (!isFast || index == kColumns - 1) Slot_BaseSound::PlayEffectSound("EOF_reel_stop");
    if (m_pRollerLayer->IsBig(index * kRows)) return;
    if (isFast) {
        for (const int cell : Cfzy_EffectMain::CellsWith(index, kScatter))
            Effects().ShowScatter(cell, Cfzy_EffectMain::kScatterRests);
        return;
    }

    ShowLandedScatters(index);
    const SlotColumns& hasBonus = Rule().getSlotPrizeResult().iBonusCols;
    if (hasBonus[index] > 0 && MayWinBonusGame(index)) {
        const auto columns = std::count(hasBonus.begin(), hasBonus.begin() + index + 1, 1);
        Slot_BaseSound::PlayEffectSound(FormatText("EOF_bonus_smart%d", columns));
    }
}

// Scatters are shown while there may still be three. From the second on, the reels behind take their time.
void Cfzy_MainUILayer::ShowLandedScatters(int column) {
    constexpr int kNeeded = 3;
    const bool mayWin = m_pNearWin->CountUpTo(column) + kColumns - 1 - column >= kNeeded;
    if (mayWin && Rule().getSlotPrizeResult().iScatterCols[column] > 0) {
        for (const int cell : Cfzy_EffectMain::CellsWith(column, kScatter))
            Effects().ShowScatter(cell, Cfzy_EffectMain::kScatterLands);
        Slot_BaseSound::PlayEffectSound("EOF_scatter_smart");
    }
    if (column < kColumns - 1 && m_pNearWin->LightNext(column)) m_pNearWin->HoldReels(column);
}

void Cfzy_MainUILayer::CallBackRollReStop(int index) {
    if (IsInBonusGame()) return CallBackBonusStop(index);
    if (!m_pRollerLayer->IsBig(index * kRows)) return ShowLandedBonusSymbols(index);

    const Slot_BaseIcon& block = *m_pRollerLayer->IconAt(kBlockCell);
    if (block.getIconId() != kBonus) return;
    Effects().playItemBonusEffect(kBlockCell, block.getBounsNum(), Cfzy_EffectMain::kBonusLands);
    Effects().playItemBonusFrameLightEffect(kBlockCell);
    Slot_BaseSound::PlayEffectSound("EOF_respin_smart");
}

void Cfzy_MainUILayer::ShowLandedBonusSymbols(int column) {
    const bool celebrates = m_iMainUiType != kSpinFastStop && MayWinBonusGame(column);
    for (int cell = column * kRows; cell < (column + 1) * kRows; ++cell) {
        const Slot_BaseIcon& icon = *m_pRollerLayer->IconAt(cell);
        if (icon.getIconId() != kBonus) continue;
        if (celebrates) Effects().playItemBonusEffect(cell, icon.getBounsNum(), Cfzy_EffectMain::kBonusLands);
        if (celebrates && icon.getFlag() > 0) Effects().ShowActivityCoin(cell);
        Effects().playItemBonusFrameLightEffect(cell);
    }
}

Vec2 Cfzy_MainUILayer::PlaceOfCell(int column, int row) {
    return Effects().getPosition() + Effects().GetPos(column, row);
}

void Cfzy_MainUILayer::doShowActCoinEffect(float) {
    Effects().RemoveActivityCoins();
    Slot_BaseMainUILayer::doShowActCoinEffect(0);
}

// --- all have stopped

void Cfzy_MainUILayer::ShowResult() {
    if (IsInBonusGame()) return scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 0.6f);
    m_bAllBonus = Cfzy_GameLogic::IsAllBonus();
    if (HasWonBonusGame()) return scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, 1);
    doAllAniEffectEnd(0);
}

// Bonus symbols that have raised hopes up to the last reel get a moment to end their landing.
void Cfzy_MainUILayer::doAllAniEffectEnd(float) {
    constexpr int kLastButOne = kColumns - 2;
    const bool wasNear =
        MayWinBonusGame(kLastButOne) && Rule().getSlotPrizeResult().iBonusCols[kLastButOne] > 0;
    const auto showWin = [this](float) {
        doRemoveItemEffect(0);
        doShowAllLineEffect(0);
    };
    scheduleOnce(showWin, wasNear ? 0.3f : 0, "doPrepareShowWin");
}

void Cfzy_MainUILayer::doRemoveItemEffect(float) {
    m_pRollerLayer->ShowAllSymbols();
    Slot_BaseMainUILayer::doRemoveItemEffect(0);
}

void Cfzy_MainUILayer::doCheckPopEffect(float) {
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    if (!m_bKeepLineEffect) Effects().RemoveWinFrames();
    Slot_BaseMainUILayer::doCheckPopEffect(0);
}

void Cfzy_MainUILayer::doCheckNextDothing(float) {
    if (!m_bKeepLineEffect) StartOneLines(2);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void Cfzy_MainUILayer::NextCheckPop() {
    Logic()->SetSpinKind(kPaidSpin);
    if (Local().m_iAutoSpinNum == 0) return Slot_BaseMainUILayer::NextCheckPop();
    scheduleOnce([this](float) { Slot_BaseMainUILayer::NextCheckPop(); }, m_fNextStepDelay,
                 "CallBackStartAutoSpin");
}

}  // namespace SLOTCOMMON_NS
