#include "slots/themes/train/Train_MainUILayer.h"

#include <algorithm>

#include "slots/families/aboard/AllAboardBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/train/Train_EffectMain.h"
#include "slots/themes/train/Train_FrameUILayer.h"
#include "slots/themes/train/Train_Marquee.h"
#include "slots/themes/train/Train_PopUps.h"
#include "slots/themes/train/Train_Roller.h"
#include "slots/themes/train/Train_Wheel.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Train;
using Pose = CellEffects::Pose;

namespace {

constexpr const char* kBackgrounds[] = {"slot_vado_game_bj_base.jpg", "slot_vado_game_bj_free.jpg",
                                        kBoardBackground};

}  // namespace

// --- the screen

Train_MainUILayer::Train_MainUILayer()
    : AllAboardMainUILayer({.mainMusic = "train_main_bgm",
                            .freeMusic = "train_free_bgm",
                            .boardMusic = "train_respin_bgm",
                            .warningSound = "train_preheat_trigger",
                            .warningSkeleton = "slot_waring_Eff_VezereZoraz",
                            .nearWinSound = "train_scatter_nearhit"}) {}

void Train_MainUILayer::onCreate() {
    for (const char* sheet :
         {"rivo_frame_ui.plist", "train_game_word.plist", "train_sprite_ui.plist", "train_frame_ui.plist",
          "train_tip_ui.plist", "train_rule_ui.plist", "train_line.plist", "train_line2.plist"})
        AddPlist(sheet);
    AddScenery();
    AddMachine();
    AddNearWin();
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Train_BottomUILayer>(this));
    MoveBarsOut();
    SlideBarsIn({.delay = 0.5f, .seconds = 0.5f, .fades = true});
    m_fFadeInTime = 0.3f;
    m_fFadeInDelay = 1;
}

void Train_MainUILayer::AddScenery() {
    m_pBgSprite = AddSlotPicture(this, kBackgrounds[kBaseGame], Middle());
    m_pTreeAni = AddSkeleton(this, "slot_bg_tree_Eff_VezereZoraz", {}, Middle());
    m_pRespinBgAni = AddSkeleton(this, kBoardScenery, {}, Middle());
    m_pTreeAni->setVisible(false);
    m_pRespinBgAni->setVisible(false);
    m_pBaseBgAni = AddSkeleton(this, kBaseScenery, {"bg_appear", "bg_loop"}, Middle());
}

void Train_MainUILayer::AddMachine() {
    constexpr float kDelay = 0.7f, kFade = 0.3f, kLift = 20;
    Node* middle = Node::create();
    AddInMiddle(middle);
    Node* content = (m_pContentNode = make<Train_Zoom>(kLift)).get();
    middle->addChild(content);
    m_pAwardAni = AddSkeleton(content, "slot_award_Eff_VezereZoraz", {.loop = "award"});
    m_pAwardAni->setVisible(false);
    AddFrame(make<Train_FrameUILayer>(this), {}, content);
    RaiseIn(m_pFrameUILayer.get(), kDelay);

    m_pRollerNode = Node::create();
    content->addChild(m_pRollerNode.get());
    AddReels<Train_Roller>({-322, -30}, 162, {}, m_pRollerNode.get());
    RaiseIn(m_pRollerNode.get(), kDelay);
    AddBoard(content);
    m_pBoard->AddCells<Train_SingleRoller>(
        kCells, [](int cell) { return Vec2(162 * (cell / kRows) - 321, 133 - 156 * (cell % kRows)); });

    m_pMarquee = make<Train_Marquee>();
    content->addChild(m_pMarquee.get());
    AddOpacityAni(m_pMarquee.get(), kFade, kDelay);
    AddEffects(make<Train_EffectMain>(this), {}, content);
    AddOpacityAni(m_pEffectMain.get(), kFade, kDelay);
}

Train_EffectMain& Train_MainUILayer::Effects() const {
    return static_cast<Train_EffectMain&>(BoardEffects());
}

Train_FrameUILayer& Train_MainUILayer::Frame() const {
    return static_cast<Train_FrameUILayer&>(*m_pFrameUILayer.get());
}

Node* Train_MainUILayer::CreateRules() { return make<Train_RuleUILayer>(this); }

void Train_MainUILayer::replaceGameView(int mode) {
    SetMode(mode);
    Frame().replaceGameView(mode, 0.5f);
    ChangeSlotPicture(m_pBgSprite.get(), kBackgrounds[mode]);
    m_pMarquee->setFrameState(OnBoard(), kRespins);
    m_pBaseBgAni->setVisible(!OnBoard());
    for (const auto& scenery : {m_pRespinBgAni, m_pTreeAni}) scenery->setVisible(OnBoard());
    mode == kBaseGame ? Effects().removeItemEffectExceptWild() : doRemoveItemEffect(0);
    if (OnBoard()) {
        PlayMotion(m_pRespinBgAni.get(), {.loop = "bg_loop"});
        PlayMotion(m_pTreeAni.get(), {.loop = "tree"});
        return;
    }
    PlayMotion(m_pBaseBgAni.get(), {"bg_appear", "bg_loop"});
    if (mode == kFreeGame) return ShowFreeSpinsLeft();
    ClearTips();
    m_pBottomUILayer->setFreeSpinNum(0, 0, false);
}

void Train_MainUILayer::Focus(bool on) {
    if (!m_pContentNode->Focus(on)) return;
    m_pAwardAni->setVisible(on);
    if (on) PlayMotion(m_pAwardAni.get(), {.loop = "award"});
}

// --- the spin

int Train_MainUILayer::TakeSpin(int unitBet, int betNum) {
    if (m_pWheel) {
        m_pWheel->BeginSpin();
    } else if (OnBoard()) {
        Slot_BaseSound::PlayEffectSound("train_dragrespin_times");
        Slot_BaseSound::PlayEffectSound("Train_allaboard_spin");
        --TrainLogic().m_iRespinCount;
        ShowRespinsLeft(std::max(+TrainResult().iRespinLeft, 1) - 1);
    }
    if (OnBoard()) Slot_BaseSound::PlayEffectSound("train_dragrespin_spin");
    return AllAboardMainUILayer::TakeSpin(unitBet, betNum);
}

Slot_RespinBoard* Train_MainUILayer::BoardInPlay() {
    return m_pWheel ? &m_pWheel->Balls() : AllAboardMainUILayer::BoardInPlay();
}

void Train_MainUILayer::GiveResult() {
    if (OnBoard()) return m_pBoard->SetResult(TrainResult().iCellValue);
    Frame().setBonusGrand(TrainBase().llGrandPool);
    AllAboardMainUILayer::GiveResult();
}

// The wheel can't be stopped.
void Train_MainUILayer::CallBackGameInfoNotice() {
    constexpr int kWarningSteps = 170;
    if (m_pWheel) return m_pWheel->Balls().SetResult(TrainResult().iWheelResult);
    AllAboardMainUILayer::CallBackGameInfoNotice();
    if (TrainResult().iWarning > 0 && HoldForPrizeWarning(this, kWarningSteps)) addAniPrizeWarning();
}

void Train_MainUILayer::CallBackRollReBound(int index) {
    if (m_pWheel) return m_pWheel->BallHasLanded(index);
    if (OnBoard()) return CellHasLanded(index);
    if (m_iMainUiType != kSpinFastStop) Slot_BaseSound::PlayEffectSound("train_reel_down");
    for (int cell = index * kRows; cell < std::min((index + 1) * kRows, kCells); ++cell)
        Effects().ShowSymbolItemAni(TrainLogic().m_iShowIcons[cell], cell, Pose::kLand);
    FlyActCoins(index);
}

void Train_MainUILayer::CallBackRollReStop(int column) {
    if (!OnBoard()) PlayNearWin(column);
}

AllAboardEffects::Wish Train::WishOf(int scatters, int coins, bool inFreeGames, int column) {
    const bool hasScatters = scatters >= 2;
    const bool hasCoins = coins >= 4 && (!inFreeGames || column == kColumns - 2);
    if (hasCoins) return hasScatters || inFreeGames ? AllAboardEffects::kBoth : AllAboardEffects::kBonuses;
    return hasScatters ? AllAboardEffects::kScatters : AllAboardEffects::kNoWish;
}

AllAboardEffects::Wish Train_MainUILayer::WishAfter(int column) const {
    int coins = 0;
    for (int cell = 0; cell < (column + 1) * kRows; ++cell)
        if (Rule().getItemId(cell) == kBonus) coins += TrainLogic().GroupOn(cell).size();
    return WishOf(CountUpTo(column, kScatter), coins, Mode() == kFreeGame, column);
}

void Train_MainUILayer::playColLightEffect(int column, AllAboardEffects::Wish wish) {
    Effects().playColLightEffectBlack(column, wish);
    Focus(wish != AllAboardEffects::kNoWish);
}

void Train_MainUILayer::ShowResult() {
    constexpr float kRest = 0.5f;
    m_pNearWin->End();
    if (m_pWheel) {
        m_pWheel->BallsHaveStopped();
        return scheduleOnce(&Train_MainUILayer::doEnterTrain, kRest);
    }
    if (OnBoard()) return scheduleOnce(&Train_MainUILayer::doEnterRespin, kRest);
    RunStep(&Slot_BaseMainUILayer::doShowAllLineEffect, Mode() == kFreeGame ? NudgeWilds() : 0);
}

// Wilds that reach into the reel from above or below move into it.
float Train_MainUILayer::NudgeWilds() {
    // By the rows with a wild, the top one being the lowest bit.
    constexpr int kRowsToMove[] = {0, -2, 0, -1, 2, 0, 1, 0};
    constexpr float kSecondsByRows[] = {0, 1, 1.8f};
    float seconds = 0;
    for (int column = 0; column < kColumns; ++column) {
        int wilds = 0;
        for (int row = 0; row < kRows; ++row)
            wilds |= (TrainResult().iIcons[column * kRows + row] == kWildSymbol) << row;
        if (kRowsToMove[wilds] == 0) continue;
        Effects().showWildAni(column, kRowsToMove[wilds]);
        seconds = std::max(seconds, kSecondsByRows[std::abs(kRowsToMove[wilds])]);
    }
    return seconds;
}

void Train_MainUILayer::setIconWild(int column) {
    if (auto* reel = Reel<Train_Roller>(column)) reel->setIconWild();
    Effects().Cells().RemoveColumn(column);
    for (int cell = column * kRows; cell < (column + 1) * kRows; ++cell)
        Effects().ShowSymbolItemAni(kWildSymbol, cell, Pose::kIdle);
}

// --- its wins

void Train_MainUILayer::ShowAllWins(int64_t win) {
    constexpr int kSoundBelow[] = {1, 2, 5, 10};  // prices of a spin
    if (win < 1) return;
    bool hasWild = false;
    for (int cell = 0; cell < kCells; ++cell) {
        if (Rule().getSlotPrizeResult().iWinPos[cell] < 1) continue;
        hasWild |= Rule().getItemId(cell) == kWildSymbol;
        Effects().ShowSymbolItemAni(Rule().getItemId(cell), cell, Pose::kWin);
        Effects().playItemLightEffect(cell, Train_IconFrame::kLit);
    }
    if (hasWild) return Slot_BaseSound::PlayEffectSound("train_wild_win");
    for (int i = 0; i < std::ssize(kSoundBelow); ++i)
        if (win < TrainLogic().TimesBet(kSoundBelow[i]))
            return Slot_BaseSound::PlayEffectSound("train_symbol_win" + std::to_string(i));
}

// Wilds go on as they are.
void Train_MainUILayer::ShowOneLine(const Slot_BasePrizeItem& line) {
    m_pBottomUILayer->showOneLineWinsInfo(line.iLineIndex + 1,
                                          SlotProduct(line.iPrize, Local().ResultUnitBet()));
    Effects().showWinLine(line.iLineIndex, line.iLineType);
    for (int cell = 0; cell < kCells; ++cell) {
        const int symbol = Rule().getItemId(cell);
        const bool wins = line.iCells[cell] > 0;
        if (wins) Effects().setFrame(cell, Train_IconFrame::kLit);
        if (symbol == kWildSymbol) continue;
        if (!wins) {
            Effects().removeItemEffectByPos(cell);
            continue;
        }
        Effects().ShowSymbolItemAni(symbol, cell, Pose::kWin);
        Effects().showWinLineBg(cell);
    }
}

// --- free games

void Train_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Train_MainUILayer::doCheckPopEffect)) return;
    if (!Local().m_bFreeGameAdd) return AllAboardMainUILayer::doCheckPopEffect(0);
    scheduleOnce(&Slot_BaseMainUILayer::doShowAddFreeGame, ShowFreeGameTrigger(true));
}

float Train_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    if (!isAdded) Slot_BaseSound::PlayEffectSound("train_free_trigger");
    for (int cell = 0; cell < kCells; ++cell)
        if (TrainLogic().m_iShowIcons[cell] == kScatter)
            Effects().ShowSymbolItemAni(kScatter, cell, Pose::kWin);
    return kTriggerSeconds;
}

Node* Train_MainUILayer::CreateFreeGameEnter(int spins) {
    PlayMotion(m_pBaseBgAni.get(), {"bg_disappear"});
    return make<Train_EffectFreeGameEnter>(this, spins);
}

void Train_MainUILayer::doShowAddFreeGame(float) {
    Local().m_bFreeGameAdd = false;
    AllAboardMainUILayer::doShowAddFreeGame(0);
}

Node* Train_MainUILayer::CreateAddFreeGame(int spins) { return make<Train_EffectAddFreeGame>(this, spins); }

void Train_MainUILayer::CallBackAddFreeGame() {
    Close(m_pAddFreeGame);
    scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 1);
}

Node* Train_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    m_bSpinStarted = false;
    PlayMotion(m_pBaseBgAni.get(), {"bg_disappear"});
    return make<Train_EffectFreeGameWin>(this, spins, ShownTotalWin(), kWinCountSeconds);
}

// Free games pay for a board that has come before them or during them.
void Train_MainUILayer::CallBackAllFlyEnd(int flight) {
    Close(m_pFlyGold);
    if (flight == kBoardCoins) RecordBoardWin(TrainResult().llRespinWin);
    if (flight == kBoardCoins && EndsFreeGames())
        return scheduleOnce(&Slot_BaseMainUILayer::doEnterFreeGame, 1);
    PaySeries();
}

}  // namespace SLOTCOMMON_NS
