#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

#include <algorithm>

#include "framework/RunLater.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_BonusLayer.h"
#include "slots/themes/rivo2/Rivo2_BottomUILayer.h"
#include "slots/themes/rivo2/Rivo2_EffectMain.h"
#include "slots/themes/rivo2/Rivo2_FrameUILayer.h"
#include "slots/themes/rivo2/Rivo2_GearRoller.h"
#include "slots/themes/rivo2/Rivo2_PopUps.h"
#include "slots/themes/rivo2/Rivo2_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

constexpr const char* kFrontSkeleton = "slot_FrontG_Eff_dfdcg";

// --- the screen

Rivo2_MainUILayer::Rivo2_MainUILayer()
    : Slot_LineGameUILayer({.soundsWithoutLines = false, .secondsEach = 2, .singleLineWaits = true}) {
    m_bChecksBetLock = false;
}

void Rivo2_MainUILayer::onCreate() {
    for (const char* sheet :
         {"rivo2_frame_ui.plist", "rivo2_game_word.plist", "rivo2_sprite_ui.plist", "rivo2_tip_ui.plist"})
        AddPlist(sheet);
    m_pBackground = AddSlotPicture(this, "slot_dfdcg_basegame_b.jpg", Middle());
    m_pBaseBgAni = AddSkeleton(this, "slot_BGbase_Eff_dfdcg", {.loop = "base_bg"}, Middle());
    AddPots();
    m_pGearDownNode = AddHolder();
    m_pGearRoller = make<Rivo2_GearRoller>(this);
    m_pGearRoller->setPosition(Middle() + Vec2(0, 260));
    addChild(m_pGearRoller.get());
    AddFrame(make<Rivo2_FrameUILayer>(this), Middle());
    AddBoards();
    m_pFrontEffect = AddSkeleton(this, kFrontSkeleton, {.loop = "qj"}, Middle());
    m_pDoubleGrand = Rivo2_JackpotPanel::Add(this, {Rivo2::kDoubleGrand, "slot_dfdcg_respin_vz_dk.png",
                                                    "double_grand", Middle() + Vec2(0, 325), -12, true});
    AddEffects(make<Rivo2_EffectMain>(this), Middle());
    m_pEffectNode = AddHolder();
    m_pWarningNode = AddHolder();
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Rivo2_BottomUILayer>(this));
    ShowParts(false);
    LetPartsAppear();
}

Node* Rivo2_MainUILayer::AddHolder() {
    Node* holder = Node::create();
    AddInMiddle(holder);
    return holder;
}

void Rivo2_MainUILayer::AddBoards() {
    m_pRollerNode = AddHolder();
    for (int column = 0; column < Rivo2::kColumns; ++column)
        AddReel(make<Rivo2_Roller>(this), column, {Rivo2::kCellWidth * column - 363, -31.8f}, {},
                m_pRollerNode.get());
    m_pSingleRollerNode =
        make<Slot_RespinBoard>(this, Slot_RespinStyle{.quickRollTime = 20, .heldCellsSpin = true});
    AddInMiddle(m_pSingleRollerNode.get());
    m_pSingleRollerNode->AddCells<Rivo2_SingleRoller>(Rivo2::kCells, [](int cell) {
        return Vec2(-358 + Rivo2::kCellWidth * (cell / Rivo2::kRows),
                    116 - Rivo2::kCellHeight * (cell % Rivo2::kRows));
    });
}

void Rivo2_MainUILayer::LetPartsAppear() {
    constexpr float kDelay = 0.9f, kSeconds = 0.3f;
    MoveBarsOut();
    SlideBarsIn({.delay = kDelay, .seconds = kSeconds});
    for (Node* part :
         std::initializer_list<Node*>{m_pTopUILayer.get(), &Frame(), m_pRollerNode.get(), &Effects()})
        AddOpacityAni(part, kSeconds, kDelay);
    for (const auto& pot : m_pPot) pot->setVisible(false);
    RunLater(this, 0.6f, [this] {
        for (int pot = 0; pot < Rivo2::kPots; ++pot) changePotState(pot, kPotAppears);
        FlashSkeleton(m_pEffectNode.get(), "slot_bowlFX_Eff_dfdcg", "appear");
    });
    m_fFadeInTime = 0.9f;
    m_fFadeInDelay = 1;
}

Rivo2_GameLogic& Rivo2_MainUILayer::Own() { return *Rivo2_GameLogic::shareGameLogic(); }

Rivo2_EffectMain& Rivo2_MainUILayer::Effects() const {
    return static_cast<Rivo2_EffectMain&>(*m_pEffectMain.get());
}

Rivo2_FrameUILayer& Rivo2_MainUILayer::Frame() const {
    return static_cast<Rivo2_FrameUILayer&>(*m_pFrameUILayer.get());
}

Rivo2_BonusLayer* Rivo2_MainUILayer::BonusLayer() const {
    return static_cast<Rivo2_BonusLayer*>(m_pBonusLayer.get());
}

void Rivo2_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    GreetPlayer();
    m_bTellsBets = !Logic()->IsInReplayGame();
    CallBackUserLoginOK();
    RunLater(this, 1.5f, [this] { Logic()->IsInReplayGame() ? DoReplayLogin() : LetPlayerBegin(); });
}

void Rivo2_MainUILayer::CallBackUserLoginOK() {
    PointAtRules();
    PlayMusic();
    refreshPotLevel(false);
}

void Rivo2_MainUILayer::DoReplayGameStart() {
    Close(m_pBonusLayer);
    Close(m_pSettlementAni);
    Own().m_lBonusWin = 0;
    ShowBaseView();
    CallBackSetActBottomVisiable(false);
    Slot_LineGameUILayer::DoReplayGameStart();
}

PZGameLayer::Job Rivo2_MainUILayer::UnfinishedGame() {
    const bool hasGears = Rivo2_GameLogic::m_baseInfo.iGearCount > 0 && !HasUnfinishedBonusGame();
    return hasGears ? JobOf(&Slot_BaseMainUILayer::OnBtnContinueFreeGame)
                    : Slot_LineGameUILayer::UnfinishedGame();
}

Vec2 Rivo2_MainUILayer::PlaceOfCell(int column, int row) {
    return Middle() + Vec2(Rivo2::kCellWidth * column - 378.5f, 133 - Rivo2::kCellHeight * row);
}

Node* Rivo2_MainUILayer::CreateRules() { return make<Rivo2_RuleUILayer>(this); }

std::string Rivo2_MainUILayer::MusicName(bool isRespin) const {
    return m_pBonusLayer ? "rivo2_bonus_bgm" : isRespin ? "rivo2_respin_bgm" : "rivo2_main_bgm";
}

// --- the bet

void Rivo2_MainUILayer::changeWildFromBet(int from, int to) {
    Own().ChangeBet(from, to);
    refreshJPLabel();
    if (BoardInPlay()) return;
    Effects().removeItemEffect();
    Effects().RemoveWilds();
    for (int cell = 0; cell < Rivo2::kCells; ++cell)
        if (Own().m_iWildLock[cell] > 0) Effects().ShowWild(cell, Rivo2_EffectMain::kWildIdles);
    ShowGrid();
}

void Rivo2_MainUILayer::ShowGrid() {
    for (int column = 0; column < Rivo2::kColumns; ++column)
        Reel<Rivo2_Roller>(column)->setIconShow(column, Own().m_iShowGrid);
}

void Rivo2_MainUILayer::CallBackUpdateFrame() {
    if (BoardInPlay()) return;
    doRemoveItemEffect(0);
    resetRoll();
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    if (m_bTellsBets) Own().SendChangeBetReq(Base().iUnitBets[bet], Base().iBetNums[bet]);
}

// --- the spin

// A gear is asked for like a respin, but no cell spins.
void Rivo2_MainUILayer::doStartGame(int unitBet, int betNum) {
    if (Own().m_iRespinState != Rivo2_GameLogic::kGears)
        return Slot_LineGameUILayer::doStartGame(unitBet, betNum);
    LockBars();
    m_iMainUiType = kSpinAsked;
    AskForResult(Rivo2::kRespin, unitBet, betNum);
}

Slot_RespinBoard* Rivo2_MainUILayer::BoardInPlay() {
    return Own().m_iRespinState == Rivo2_GameLogic::kNoRespins ? nullptr : m_pSingleRollerNode.get();
}

void Rivo2_MainUILayer::startRoll() {
    Slot_LineGameUILayer::startRoll();
    if (BoardInPlay()) return Frame().refreshGearL(Rivo2_FrameUILayer::kUsed, Base().iFreeLeft);
    AgeWilds();
    doRemoveItemEffect(0);
    Own().m_iPotIndex = -1;
}

void Rivo2_MainUILayer::AgeWilds() {
    int lastLeft = 0;
    for (int cell = 0; cell < Rivo2::kCells; ++cell) {
        Effects().ShowWild(cell, Rivo2_EffectMain::kWildAges);
        if (int& lock = Own().m_iWildLock[cell]; lock > 0) lastLeft = --lock;
    }
    if (lastLeft == 1) Slot_BaseSound::PlayEffectSound("rivo2_wild1_appear");
}

void Rivo2_MainUILayer::CallBackGameInfoNotice() {
    const Rivo2GameInfoNotice& result = Rivo2_GameLogic::m_gameInfo;
    if (result.iGameType == Rivo2::kPick) {
        if (BonusLayer()) BonusLayer()->TakeAnswer();
        return;
    }
    if (BoardInPlay()) log("%d,%d,%d", +result.iGearMultiple, Own().m_iGearCount, Own().m_iRespinState);
    if (Own().m_iRespinState == Rivo2_GameLogic::kGears) {
        if (std::exchange(m_iMainUiType, kSpinStopped) != kSpinAsked) return;
        return result.iGearMultiple > 0 ? selectRespinFrame() : flyCoin();
    }
    Slot_LineGameUILayer::CallBackGameInfoNotice();
    if (result.iWarning == 1 && !BoardInPlay() && HoldForPrizeWarning(this, 120, 2)) addAniPrizeWarning();
}

void Rivo2_MainUILayer::GiveResult() {
    const Rivo2GameInfoNotice& result = Rivo2_GameLogic::m_gameInfo;
    if (Slot_RespinBoard* board = BoardInPlay()) return board->SetResult(result.iIcons);
    Frame().setBonusValue();
    for (int column = 0; column < Rivo2::kColumns; ++column)
        Reel(column)->setResultBouns(column, result.iCoinValue);
    Slot_LineGameUILayer::GiveResult();
}

void Rivo2_MainUILayer::addAniPrizeWarning() {
    Slot_BaseSound::PlayEffectSound("rivo2_main_preheat");
    DarkenBehind(m_pWarningNode.get());
    RemoveAfter(AddSkeleton(m_pWarningNode.get(), kFrontSkeleton, {"warning"}), 5);
}

// --- the reels stop

void Rivo2_MainUILayer::CallBackRollReBound(int index) {
    const bool isUnseen = BoardInPlay() && BoardInPlay()->IsHeld(index);
    if (m_iMainUiType != kSpinFastStop && !isUnseen) Slot_BaseSound::PlayEffectSound("rivo2_reel_down");
}

void Rivo2_MainUILayer::CallBackRollReStop(int index) { BoardInPlay() ? LandCell(index) : LandColumn(index); }

void Rivo2_MainUILayer::LandColumn(int column) {
    const Rivo2GameInfoNotice& result = Rivo2_GameLogic::m_gameInfo;
    for (int cell = column * Rivo2::kRows; cell < std::min((column + 1) * Rivo2::kRows, Rivo2::kCells);
         ++cell) {
        const bool isNew = result.iNewWild[cell] > 0 || Logic()->IsInReplayGame();
        if (result.iIcons[cell] == kWildSymbol)
            Effects().ShowWild(cell,
                               isNew ? Rivo2_EffectMain::kWildIsNew : Rivo2_EffectMain::kWildSendsCoins);
        if (result.iIcons[cell] == Rivo2::kCoin) Effects().ShowCoin(cell, Rivo2_EffectMain::kCoinLands);
    }
}

void Rivo2_MainUILayer::CallBackAllRollStop() {
    m_iMainUiType = kSpinStopped;
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    if (BoardInPlay()) return scheduleOnce(&Rivo2_MainUILayer::DoNextFreeGame, 1.5f);
    doShowActCoinEffect(0);
    scheduleOnce(&Slot_BaseMainUILayer::CreateDropPropIcon, 0);
    if (Own().m_bWildLocked) scheduleOnce(&Rivo2_MainUILayer::doShowAllWildChangeEffect, 0.8f);
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, Own().m_bWildLocked ? 1.8f : 0.8f);
}

// A new wild makes the older ones stick as long as itself.
void Rivo2_MainUILayer::doShowAllWildChangeEffect(float) {
    bool hasAny = false;
    for (const int cell : CellsWithWilds()) {
        const int lock = Own().m_iWildLock[cell];
        if (lock < 1 || lock == Rivo2::kWildSpins) continue;
        Effects().ShowWild(cell, Rivo2_EffectMain::kWildIsRenewed);
        hasAny = true;
    }
    if (hasAny) Slot_BaseSound::PlayEffectSound("rivo2_wild2_lock");
}

std::vector<int> Rivo2_MainUILayer::CellsWithWilds() {
    std::vector<int> cells;
    for (int cell = 0; cell < Rivo2::kCells; ++cell)
        if (Rivo2_GameLogic::m_gameInfo.iIcons[cell] == kWildSymbol) cells.push_back(cell);
    return cells;
}

// --- after the wins

// What has won before goes on winning.
void Rivo2_MainUILayer::ShowWinningCells(const SlotCells& cells) { Effects().ShowWin(cells); }

void Rivo2_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Rivo2_MainUILayer::doCheckPopEffect)) return;
    if (const int pot = Own().BurstingPot(); pot >= 0)
        return changePotState(Own().m_iPotIndex = pot, kPotBursts);
    if (!Own().m_bRespinsWon && Base().iFreeLeft < 1) return doCheckNextDothing(0);
    Slot_BaseSound::PlayEffectSound("rivo2_trigger_respin");
    for (const int cell : CellsWithWilds()) Effects().ShowWild(cell, Rivo2_EffectMain::kWildWins);
    scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, 2);
}

}  // namespace SLOTCOMMON_NS
