#include "slots/themes/ynhs/Ynhs_MainUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ynhs/Ynhs_BackGround.h"
#include "slots/themes/ynhs/Ynhs_BottomUILayer.h"
#include "slots/themes/ynhs/Ynhs_EffectMain.h"
#include "slots/themes/ynhs/Ynhs_FrameUILayer.h"
#include "slots/themes/ynhs/Ynhs_IconEffectMain.h"
#include "slots/themes/ynhs/Ynhs_PosConf.h"
#include "slots/themes/ynhs/Ynhs_RollerLayer.h"
#include "slots/themes/ynhs/Ynhs_RuleUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;
using namespace ScreenState;

// --- the screen

void Ynhs_MainUILayer::onCreate() {
    m_bReplaysLastMusic = true;
    m_bRefusesInOwnBox = true;
    m_bChecksBetLock = false;
    for (const char* sheet : {"slot_v_top_ui.plist", "slot_v_word_ui.plist", "gamebase_bottom_u.plist",
                              "gamebase_coin_u.plist", "ynhs_free_ui.plist", "ynhs_lobby_ui.plist",
                              "ynhs_bonus_ui.plist", "ynhs_rule_ui.plist", "ynhs_symbol_ui.plist"})
        AddPlist(sheet);

    const Vec2 reels = Ynhs_PosConf::g_ptRollerPos;
    m_pRootNode = Node::create();
    addChild(m_pRootNode.get());
    m_pBackGround = make<Ynhs_BackGround>();
    m_pRootNode->addChild(m_pBackGround.get());
    m_pRollerLayer = make<Ynhs_RollerLayer>(this);
    m_pRootNode->addChild(m_pRollerLayer.get());
    for (int column = 0; column < kColumns; ++column)
        AddReel(make<Ynhs_Roller>(this), column, reels + Ynhs_PosConf::CellPlace(column, 0, 0, 0), {},
                m_pRollerLayer.get());
    m_pIconEffect = make<Ynhs_IconEffectMain>(this, m_pRollerLayer.get());
    m_pIconEffect->setPosition(reels);
    m_pRootNode->addChild(m_pIconEffect.get());
    AddFrame(make<Ynhs_FrameUILayer>(this), {}, m_pRootNode.get());

    AddEffects(make<Ynhs_EffectMain>(this), reels);
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Ynhs_BottomUILayer>(this));
    ShowPlayer();

    constexpr int kLastColumnOfHope = 2;
    const NearWinStyle nearWin{
        .countsColumns = true,
        .follows =
            [this](int column) { return column <= kLastColumnOfHope && m_pNearWin->CountUpTo(column) >= 2; },
        .longer = 120,
        .sound = "ynhs_nearwin",
        .soundDelay = 0.1f};
    m_pNearWin = NearWin::Add(this, nearWin, [this](int column) {
        column == NearWin::kOff ? m_pIconEffect->removeColLightEffect()
                                : m_pIconEffect->playColLightEffect(column);
    });
}

Ynhs_EffectMain& Ynhs_MainUILayer::Effects() const {
    return static_cast<Ynhs_EffectMain&>(*m_pEffectMain.get());
}

Ynhs_FrameUILayer& Ynhs_MainUILayer::Frame() const {
    return static_cast<Ynhs_FrameUILayer&>(*m_pFrameUILayer.get());
}

Ynhs_BottomUILayer& Ynhs_MainUILayer::Bar() const {
    return static_cast<Ynhs_BottomUILayer&>(*m_pBottomUILayer.get());
}

Node* Ynhs_MainUILayer::CreateRules() { return make<Ynhs_RuleUILayer>(this); }

std::string Ynhs_MainUILayer::MusicName(bool freeGame) const {
    return IsOnBoard() ? "ynhs_bonus_bgm" : freeGame ? "ynhs_free_bgm" : "ynhs_main_bgm";
}

void Ynhs_MainUILayer::DoReplayGameStart() {
    Bar().HideOneLineWin();
    ResumeGameResult();
    Slot_BaseMainUILayer::DoReplayGameStart();
}

void Ynhs_MainUILayer::SetUIState(UIState state) {
    m_state = state;
    Frame().SetUIState(state);
    m_pBackGround->SetUIState(state);
    m_pRollerLayer->SetUIState(state, false);
    m_pIconEffect->RemoveLandedSymbols();
    if (HasReels(state)) m_pIconEffect->RemoveBoard();
    if (state == kFreeState) ChangeFreeSpin();
    if (state != kChangingState) return;
    ShowRespins(RespinsLeft());
    Bar().ShowWin(false);
    Frame().setBonusValue(Local().m_iBetIndex);
}

void Ynhs_MainUILayer::ResumeGameResult() {
    SetUIState(kBaseState);
    ClearWins();
    for (int column = 0; column < kColumns; ++column)
        Reel<Ynhs_Roller>(column)->ResumeResult(Ynhs_GameLogic::m_baseInfo.iLastBaseResult);
    YnhsLogic().ParseResumeGame();
}

void Ynhs_MainUILayer::StopSoundsIfQuick() {
    if (JudgeGameSpeeding()) Slot_BaseSound::StopAllEffectSound();
}

// --- the spin

void Ynhs_MainUILayer::doStartGame(int unitBet, int betNum) {
    Bar().HideOneLineWin();
    Slot_BaseMainUILayer::doStartGame(unitBet, betNum);
}

int Ynhs_MainUILayer::TakeSpin(int unitBet, int betNum) {
    if (!IsOnBoard()) return Slot_BaseMainUILayer::TakeSpin(unitBet, betNum);
    Ynhs_GameLogic::UseRespin();
    ShowRespins(RespinsLeft());
    return kRespin;
}

Slot_RespinBoard* Ynhs_MainUILayer::BoardInPlay() { return IsOnBoard() ? &m_pRollerLayer->Board() : nullptr; }

void Ynhs_MainUILayer::startRoll() {
    m_pIconEffect->RemoveLandedSymbols();
    m_pIconEffect->RemoveWinFrames();
    Slot_BaseMainUILayer::startRoll();
}

void Ynhs_MainUILayer::GiveResult() {
    if (IsOnBoard()) return m_pRollerLayer->SetBoardResult();
    const Ynhs_GameLogic& logic = YnhsLogic();
    if (!IsFreeSpin()) Frame().setBonusGrand(logic.m_baseInfo.llGrandPool);
    for (int column = 0; column < kColumns; ++column) {
        Reel(column)->setResult(column, logic.GetParseResult());
        Reel(column)->setResultBouns(column, logic.ReelCoins());
        Reel(column)->setResultFlag(column, logic.m_iResultFlag);
    }
}

// --- the reels land

void Ynhs_MainUILayer::CallBackRollReBound(int index) {
    if (IsOnBoard()) return CallBackBonusReBound(index);
    if (m_iMainUiType != kSpinFastStop || index == kColumns - 1)
        Slot_BaseSound::PlayEffectSound("game_reel_stop");
    if (m_pNearWin->LightNext(index)) m_pNearWin->HoldReels(index);
}

void Ynhs_MainUILayer::CallBackRollReStop(int index) {
    if (!HasReels(m_state) || index >= kColumns) return;
    CheckBonusReBound(index);
    if (m_iMainUiType != kSpinFastStop) CallBackPlayScatter(index);
    if (IsFreeSpin() && Reel<Ynhs_Roller>(index)->IsAllWild()) m_pIconEffect->PlayAllWildEffect(index);
}

// Those of the last reel are celebrated only if there are enough.
void Ynhs_MainUILayer::CheckBonusReBound(int column) {
    constexpr int kEnough = 4;
    const std::vector<int> coins = Ynhs_IconEffectMain::CellsWith(column, kCoin);
    if (coins.empty()) return;
    const bool isFast = m_iMainUiType == kSpinFastStop;
    const bool counts =
        column < kColumns - 1 || std::ranges::count(YnhsLogic().GetParseResult(), kCoin) >= kEnough;
    for (const int cell : coins) m_pIconEffect->ShowReelCoin(cell, counts && !isFast);
    if (counts || isFast) Slot_BaseSound::PlayEffectSound(FormatText("ynhs_bonus_smart%d.mp3", column + 1));
}

// Scatters are shown while there may still be three.
void Ynhs_MainUILayer::CallBackPlayScatter(int column) {
    constexpr int kNeeded = 3;
    const int landed = m_pNearWin->CountUpTo(column);
    if (landed + kColumns - 1 - column < kNeeded || Rule().getSlotPrizeResult().iScatterCols[column] < 1)
        return;
    for (const int cell : Ynhs_IconEffectMain::CellsWith(column, kScatter))
        m_pIconEffect->ShowLandedScatter(cell);
    Slot_BaseSound::PlayEffectSound(FormatText("ynhs_scatter_smart%d", std::min(landed, kNeeded)));
}

void Ynhs_MainUILayer::CallBackAllRollStop() {
    if (!IsOnBoard()) return Slot_BaseMainUILayer::CallBackAllRollStop();
    m_iMainUiType = kSpinStopped;
    LockBars();
    EndRespin();
}

Vec2 Ynhs_MainUILayer::PlaceOfCell(int column, int row) {
    return m_pIconEffect->getPosition() + m_pIconEffect->GetPos(column, row) + Vec2(-15, 20);
}

// --- their wins

void Ynhs_MainUILayer::doRemoveItemEffect(float) {
    Slot_BaseMainUILayer::doRemoveItemEffect(0);
    m_pIconEffect->removeItemEffect();
}

void Ynhs_MainUILayer::ClearWins() {
    doRemoveItemEffect(0);
    m_pIconEffect->RemoveWinFrames();
}

void Ynhs_MainUILayer::doShowAllLineEffect(float) {
    doRemoveItemEffect(0);
    const bool hasLines = Rule().getPrizeLines().size() >= 2;
    const bool hasWon = Ynhs_GameLogic::m_gameInfo.llTotalWin > 0;
    if (!hasLines && !hasWon)
        return RunStep(&Slot_BaseMainUILayer::doCheckPopEffect, JudgeGameSpeeding() ? 0.5f : 0);

    const float counting = hasLines ? 2 : PlayWinEffectSound(ShownMultiple());
    if (hasLines) {
        m_pIconEffect->ShowAllWins();
        Slot_BaseSound::PlayEffectSound("ynhs_main_smallwin");
    } else {
        Slot_BaseSound::PauseBackGroundMusic(counting);
    }
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, counting + 0.8f);
    Bar().setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    if (hasWon) PayWin(counting);
}

void Ynhs_MainUILayer::CallBackEndBigWin() {
    StopSoundsIfQuick();
    Slot_BaseMainUILayer::CallBackEndBigWin();
}

// Several lines stay together for a while before they take turns. After a feature none is shown.
void Ynhs_MainUILayer::doCheckNextDothing(float) {
    const bool wasBonusGame = Ynhs_GameLogic::m_gameInfo.iGameType == kRespin;
    const size_t lists = wasBonusGame || Base().iFreeTotal > 0 ? 0 : Rule().getPrizeLines().size();
    m_iLineIndex = 0;
    if (lists > 2)
        schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, 3);
    else if (lists == 2)
        doShowOneLineEffect(0);
    else
        Bar().setSpinTips(wasBonusGame ? Slot_BaseBottomUILayer::kNoTip : Slot_BaseBottomUILayer::kIdleTip,
                          nullptr);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void Ynhs_MainUILayer::doShowOneLineEffect(float) {
    Bar().ShowOneLineWin(m_iLineIndex);
    ClearWins();
    m_pIconEffect->ShowNextLine(m_iLineIndex);
}

}  // namespace SLOTCOMMON_NS
