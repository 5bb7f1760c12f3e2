#include "slots/themes/tree/Tree_MainUILayer.h"

#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tree/Tree_BottomUILayer.h"
#include "slots/themes/tree/Tree_EffectMain.h"
#include "slots/themes/tree/Tree_FrameUILayer.h"
#include "slots/themes/tree/Tree_PopUps.h"
#include "slots/themes/tree/Tree_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char *kWildBanner = "slot_respins_Eff_wildrespin",
                     *kWildBannerSound = "moneytree_main_preheat";
enum WildBanner { kWildReelsBanner, kRespinBanner };

bool HasWildRespins() { return Tree_GameLogic::m_baseInfo.iRespinLeft > 0; }

std::vector<int> WildReels() {
    std::vector<int> columns;
    for (int column = 0; column < Tree::kColumns; ++column)
        if (Tree_GameLogic::WildMulOf(column) > 0) columns.push_back(column);
    return columns;
}

}  // namespace

// --- the screen

Tree_MainUILayer::Tree_MainUILayer()
    : Slot_StripMainUILayer({.enterSeconds = 0.9f,
                             .transition = "slot_transition_Eff_mtree",
                             .background = "slot_mtree_bg.jpg",
                             .freeBackground = "slot_mtree_fg_bg.jpg",
                             .music = "moneytree_main_bgm",
                             .freeMusic = "moneytree_free_bgm",
                             .reelSound = "moneytree_reel_stop",
                             .triggerSound = "moneytree_scatter_win"}) {}

void Tree_MainUILayer::onCreate() {
    for (const char* sheet :
         {"moneytree_frame_ui.plist", "moneytree_game_word_ui.plist", "moneytree_symbol_ui.plist"})
        AddPlist(sheet);
    AddBackground(0);
    m_pBaseBgAni = AddSkeleton(this, "slot_loadingbg2_Eff_mtree", {.loop = "leaf"}, Middle());
    m_pFreeBgAni = AddSkeleton(this, "slot_freebg2_Eff_mtree", {.loop = "animation"}, Middle());
    m_pFreeBgAni->setVisible(false);
    AddBoards();
    AddEffects(make<Tree_EffectMain>(this), Middle());
    AddBulletins();
    AddSlidingBars();
    AddNearWin(
        {.longer = 90, .longerByColumn = 180, .nextRollTime = 60, .sound = "moneytree_scatter_nearhit"});
}

// The last reel begins as one wild.
void Tree_MainUILayer::AddBoards() {
    static constexpr int kFirstSymbols[] = {7,  2,  6, 1, 3, 10, 7, 1, 6, 4, 1, 8, 1, 5, 4, 9, Tree::kMulWild,
                                            10, 10, 10};
    constexpr int kFirstMultiple = 100;
    constexpr float kSeconds = 0.4f;
    Node* boards = Node::create();
    boards->setPosition(Middle() + Vec2(-100, 0));
    boards->setScale(0.9f);
    boards->runAction(
        Sequence::create(DelayTime::create(0.2f),
                         Spawn::create(MoveTo::create(kSeconds, Middle()), ScaleTo::create(kSeconds, 1))));
    addChild(boards);
    AddFrame(make<Tree_FrameUILayer>(this), {}, boards);
    for (int column = 0; column < Columns(); ++column) {
        auto* reel = make<Tree_Roller>(this);
        if (column == Columns() - 1) reel->SetWildMulRes(kFirstMultiple);
        AddReel(reel, column, {164.0f * column - 328, 19}, kFirstSymbols, boards);
        AddOpacityAni(reel, 0.3f, 0.6f);
    }
    m_pCoinGrid = make<Slot_RespinBoard>(this, Slot_RespinStyle{.rollTime = 60, .rollTimeAdd = 0});
    m_pCoinGrid->setVisible(false);
    boards->addChild(m_pCoinGrid.get());
    m_pCoinGrid->AddCells<Tree_RespinRoller>(
        Tree::kCells, [](int cell) { return Tree_EffectMain::CoinPlace(cell) + Vec2(-1, 0); });
}

void Tree_MainUILayer::AddSlidingBars() {
    constexpr float kWay = 100;
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Tree_BottomUILayer>(this));
    m_pTopUILayer->setPositionY(TopBarPlace().y + kWay);
    m_pBottomUILayer->setPositionY(BottomBarPlace().y - kWay);
    SlideBarsIn({.delay = 0.3f, .eases = false});
    LockBars();
}

Tree_EffectMain& Tree_MainUILayer::Effects() const {
    return static_cast<Tree_EffectMain&>(*m_pEffectMain.get());
}

Tree_FrameUILayer& Tree_MainUILayer::Frame() const {
    return static_cast<Tree_FrameUILayer&>(*m_pFrameUILayer.get());
}

Tree_BottomUILayer& Tree_MainUILayer::Bar() const {
    return static_cast<Tree_BottomUILayer&>(*m_pBottomUILayer.get());
}

Vec2 Tree_MainUILayer::CallBackGetItemPos(int cell, bool onCoinGrid) const {
    return Effects().getPosition() + (onCoinGrid ? Tree_EffectMain::CoinPlace(cell)
                                                 : Effects().GetPos(cell / Tree::kRows, cell % Tree::kRows));
}

Vec2 Tree_MainUILayer::PlaceOfCell(int column, int row) {
    return CallBackGetItemPos(column * Tree::kRows + row, false);
}

Node* Tree_MainUILayer::CreateRules() { return make<Tree_RuleUILayer>(this); }

PZGameLayer::Job Tree_MainUILayer::UnfinishedGame() {
    if (Base().iFreeLeft < 1 && HasWildRespins())
        return JobOf(&Tree_MainUILayer::OnBtnContinueWildRespinGame);
    return Slot_StripMainUILayer::UnfinishedGame();
}

// --- the spin

// Coins and held wilds stay.
void Tree_MainUILayer::resetRoll() {
    if (!BoardInPlay() && !HasWildRespins()) Slot_StripMainUILayer::resetRoll();
}

int Tree_MainUILayer::TakeSpin(int unitBet, int betNum) {
    if (BoardInPlay()) {
        TakeFreeSpin();
        return kFreeSpin;
    }
    return HasWildRespins() || PaySpin(unitBet, betNum) ? kPaidSpin : kNoSpin;
}

void Tree_MainUILayer::CallBackGameInfoNotice() {
    if (Tree_GameLogic::m_gameInfo.iWarning != 1)
        return RunStep(&Tree_MainUILayer::HandResultOver, BoardInPlay() ? 0 : RevealWildReels());
    Slot_BaseSound::PlayEffectSound("moneytree_yr", 1.1f);
    RunStep(&Tree_MainUILayer::HandResultOver, ShowBanner("slot_warning_Eff_mtree", 0, true));
}

float Tree_MainUILayer::RevealWildReels() {
    constexpr float kFirst = 3.3f, kEach = 0.5f;
    const std::vector<int> columns = WildReels();
    if (columns.empty()) return 0;
    scheduleOnce(&Tree_MainUILayer::doShowExpandWildTc, 0.8f);
    float seconds = kFirst;
    for (const int column : columns) {
        RunLater(this, seconds, [this, column, multiple = Tree_GameLogic::WildMulOf(column)] {
            Effects().SetMulWildAni(column, multiple, false);
        });
        seconds += kEach;
    }
    return seconds;
}

void Tree_MainUILayer::doShowExpandWildTc(float) {
    Slot_BaseSound::PlayEffectSound(kWildBannerSound);
    ShowBanner(kWildBanner, kWildReelsBanner, false, 2.5f);
}

void Tree_MainUILayer::CallBackSetIconWild(int column, int multiple) {
    if (auto* reel = Reel<Tree_Roller>(column)) reel->setIconWIld(multiple);
}

void Tree_MainUILayer::GiveResult() {
    const Tree_GameInfo& result = Tree_GameLogic::m_gameInfo;
    if (BoardInPlay()) return m_pCoinGrid->SetResult(result.iIcons, result.iIconMuls);
    Effects().SetWildRespinRes();
    for (int column = 0; column < Columns(); ++column) {
        Reel<Tree_Roller>(column)->SetWildMulRes(Tree_GameLogic::WildMulOf(column));
        Reel(column)->setResult(column, Tree_GameLogic::m_iShowIcons);
        Reel(column)->setResultFlag(column, Logic()->m_iResultFlag);
    }
}

void Tree_MainUILayer::CallBackRollReBound(int column) {
    if (BoardInPlay()) return CallBackRespinRollReBonud(column);
    PlayReelSound();
    const bool isLit = NeedsOneScatter(column - 1) && m_iMainUiType == kSpinRolling;
    for (const int cell : CellsOf(column, kWildSymbol)) {
        if (Tree_GameLogic::m_iShowIcons[cell] != kWildSymbol) continue;  // one has jumped there
        if (!isLit) Slot_BaseSound::PlayEffectSound("moneytree_wild_appear");
        Effects().doShwoNormalWildAni(cell, Tree_EffectMain::kWildLands);
    }
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    PoseScatters(column, result.iScatterCount >= 3 ? ScatterPose::kLandsAndWishes : ScatterPose::kLands);
    for (int landed = 0; landed <= column && NeedsOneScatter(column); ++landed) {
        if (result.iScatterCols[landed] > 0) Effects().doshowBonusBjLight(landed);
        if (landed < column) PoseScatters(landed, ScatterPose::kWishes);
    }
    AwaitScatter(column);
}

void Tree_MainUILayer::CallBackAllRollStop() {
    if (BoardInPlay()) return CallBackAllRespinRollStop();
    Effects().ReleaseWilds();
    for (int column = 0; column < Columns(); ++column)
        for (const int cell : CellsOf(column, kWildSymbol))
            if (Effects().Cells().SymbolAt(cell) != kWildSymbol)  // one has jumped there
                Effects().doShwoNormalWildAni(cell, Tree_EffectMain::kWildIdles);
    Effects().clearLight();
    Slot_StripMainUILayer::CallBackAllRollStop();
}

// --- its wins

void Tree_MainUILayer::doShowAllLineEffect(float) {
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    const bool showsLines = Tree_GameLogic::m_gameInfo.llWinMoney > 0 && result.llTotalPrize > 0;
    PayLineWin();
    if (showsLines) {
        Slot_BaseSound::PlayEffectSound("game_smallwin");
        Effects().ClearLineNodeAni();
        Effects().ShowWin(result.iWinPos);
        for (int item = 0; item < result.iPrizeItemCount; ++item)
            Effects().playLineAni(result.stPrizeItem[item]);
        ShowWildReels(result.iWinPos);
    }
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, showsLines ? 1.5f : 0);
}

void Tree_MainUILayer::PayLineWin() {
    const Tree_GameInfo& result = Tree_GameLogic::m_gameInfo;
    if (result.iWildRespinState == Tree::kLastWildRespin) AddWin(result.llWildRespinWin);
    if (result.llWinMoney < 1) return;
    Bar().setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    const int64_t shown = AddAmount(result.llWinMoney, NewInBag());
    if (result.iWildRespinState != Tree::kPlainSpin) return Bar().setTotalWin(shown, 1);
    AddWin(result.llWinMoney);
    Bar().setWinNum(shown, 1);
}

int64_t Tree_MainUILayer::ShowWildReels(const SlotCells& cells) {
    int64_t sum = 0;
    for (const int column : WildReels()) {
        if (std::ranges::count(std::span(cells).subspan(column * Tree::kRows, Tree::kRows), 1) == 0) continue;
        Effects().SetMulWildAni(column, Tree_GameLogic::WildMulOf(column), true);
        sum += Tree_GameLogic::WildMulOf(column);
    }
    return sum;
}

void Tree_MainUILayer::CallBackEndBigWin() {
    if (Logic()->IsInReplayGame() && !WildReels().empty()) return ShowReplayEnd();
    Slot_StripMainUILayer::CallBackEndBigWin();
}

void Tree_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Tree_MainUILayer::doCheckPopEffect)) return;
    if (HasWildRespins() && !BoardInPlay()) return doShowWildRespinTc(0);
    if (Base().iFreeLeft > 0) return doEnterFreeGame(0);
    BoardInPlay() ? AddUpCoins() : doCheckNextDothing(0);
}

// A single line stays as it is.
void Tree_MainUILayer::doCheckNextDothing(float) {
    m_iLineIndex = 0;
    if (Rule().getSlotPrizeResult().iPrizeItemCount < 2)
        Bar().setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
    else
        schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, kSecondsALine);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void Tree_MainUILayer::doShowOneLineEffect(float) {
    const Slot_BasePrizeItem* line = NextPrizeItem();
    if (!line) return;
    Effects().ClearLineNodeAni();
    Effects().playLineAni(*line);
    Effects().ShowWin(line->iCells);
    const int64_t prize = SlotProduct(line->iPrize, std::max<int64_t>(ShowWildReels(line->iCells), 1));
    Bar().showOneLineWinsInfo(line->iLineIndex + 1, SlotProduct(prize, Local().ResultUnitBet()));
}

// --- wild respins

void Tree_MainUILayer::doShowWildRespinTc(float) {
    Slot_BaseSound::PlayEffectSound(kWildBannerSound);
    scheduleOnce(&Tree_MainUILayer::doWildRespinOneSpin, ShowBanner(kWildBanner, kRespinBanner, false));
}

void Tree_MainUILayer::doWildRespinOneSpin(float) {
    Slot_StripMainUILayer::resetRoll();
    for (int column = 0; column < Columns(); ++column)
        for (const int cell : CellsOf(column, kWildSymbol)) Effects().HoldWild(cell);
    m_iMainUiType = kSpinIdle;
    Bar().startAutoSpin();
    CallBackRemoveBuyLayer(kWholeOffer);
}

// The reels land on the grid that he has left, and all goes on from there.
void Tree_MainUILayer::OnBtnContinueWildRespinGame(Ref*) {
    const int64_t won = Tree_GameLogic::m_baseInfo.llTotalWin;
    Bar().setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    Bar().setWinNum(won, 0);
    HoldBackWin(won);
    m_iMainUiType = kSpinFastStop;
    GiveResult();
    for (const auto& reel : m_pRoller) reel->ContinueGame();
}

// --- for developers

void Tree_MainUILayer::CallBackTestButton(int number) {
    switch (number) {
        case 0:
            Lobby().m_UsePropCard = {.iFlag = 1, .iSubID = 701, .iPropID = 1};
            return CallBackBuyFeatureCardToGame();
        case 1: return CallBackUseBuyPropSuccessStartGame(1, 5, {});
        case 2:
            Close(m_pFreeGameWin);
            m_pFreeGameWin = make<Tree_EffectFreeGameWin>(this, 0, 20'000'000'000'000'000);
            return AddInMiddle(m_pFreeGameWin.get());
        case 3: return doShowActCoinEffect(0);
        case 4: Frame().InitLayer(true); return Frame().SetGoldNum(Tree::kMostGolds);
        case 5: return CallBackGoldFly({0}, {});
        case 6: m_iRespinTotalMul = 0; return;
        case 7:
        case 8: return CallBackSetRespinTotalMul(100, number == 8);
    }
}

}  // namespace SLOTCOMMON_NS
