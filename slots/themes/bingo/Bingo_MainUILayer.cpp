#include "slots/themes/bingo/Bingo_MainUILayer.h"

#include <algorithm>

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/Bingo_BottomUILayer.h"
#include "slots/themes/bingo/Bingo_EffectMain.h"
#include "slots/themes/bingo/Bingo_FrameUILayer.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"
#include "slots/themes/bingo/Bingo_JackPotUILayer.h"
#include "slots/themes/bingo/Bingo_PopUps.h"
#include "slots/themes/bingo/Bingo_PosConf.h"
#include "slots/themes/bingo/Bingo_Roller.h"

namespace SLOTCOMMON_NS {

using namespace Bingo;
using namespace ScreenState;

static constexpr int kPlainWild = 4;  // of the wild's animations
static constexpr const char* kSuspenseSound = "dezoverora_main_scatterlong";

// --- the screen

void Bingo_MainUILayer::onCreate() {
    m_bReplaysLastMusic = true;
    m_bRefusesInOwnBox = true;
    m_bChecksBetLock = false;
    for (const char* sheet : {"slot_icon_ui.plist", "gamebase_coin_u.plist", "slot_bingo_ui.plist",
                              "slot_bingo_wheel.plist", "slot_bingo_word.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, "slot_bingo_bg.jpg", Middle());
    AddBoard();
    AddBottomBar(make<Bingo_BottomUILayer>(this));
    Bar().setPosition(Bingo_PosConf::g_ptBottomUIPos);
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    SilenceAtFastStop(this, kSuspenseSound);
}

// On all but tall windows it's smaller, and stands higher.
void Bingo_MainUILayer::AddBoard() {
    constexpr float kTall = 1560;
    Node* board = Node::create();
    m_pBoard = board;
    AddInMiddle(board);
    if (2 * Middle().y < kTall) {
        board->setScale(0.9f);
        board->setPositionY(Middle().y + 40);
    }
    AddFrame(make<Bingo_FrameUILayer>(this), {}, board);
    AddEffects(make<Bingo_EffectMain>(this), {}, board);
    Effects().setLocalZOrder(2);
    for (int cell = 0; cell < kCells; ++cell)
        AddReel(make<Bingo_Roller>(this), cell, Effects().GetPos(cell / kSide, cell % kSide), {}, board);
    m_pJackPotUILayer = make<Bingo_JackPotUILayer>(this);
    board->addChild(m_pJackPotUILayer.get());
}

Bingo_EffectMain& Bingo_MainUILayer::Effects() const {
    return static_cast<Bingo_EffectMain&>(*m_pEffectMain.get());
}

Bingo_FrameUILayer& Bingo_MainUILayer::Frame() const {
    return static_cast<Bingo_FrameUILayer&>(*m_pFrameUILayer.get());
}

Bingo_BottomUILayer& Bingo_MainUILayer::Bar() const {
    return static_cast<Bingo_BottomUILayer&>(*m_pBottomUILayer.get());
}

Vec2 Bingo_MainUILayer::PlaceOfCell(int column, int row) {
    return m_pBoard->getPosition() + Vec2(97.0f * column - 219, -126.0f - 72 * row);
}

ISlotFlight* Bingo_MainUILayer::CreateFlyFlag() { return make<Bingo_EffectFlyFlag>(this); }

Node* Bingo_MainUILayer::CreateRules() { return make<Bingo_RuleUILayer>(this); }

// --- the spin

void Bingo_MainUILayer::doStartGame(int unitBet, int betNum) {
    const int key = Bingo_GameLogic::IsInBonusGame() ? kBonusCard : unitBet;
    const BingoNote& card = Bingo_GameLogic::m_gameBingoNote[key];
    // The spin clears marks that still appear, and so nobody would tell that the card can glow.
    Effects().IsCardAppearing() ? ShowWaitingCard(card) : ShowCard(card);
    Slot_BaseMainUILayer::doStartGame(key, betNum);
}

// Quick automatic spins leave no other time to end them.
void Bingo_MainUILayer::KeepStopButtonIfQuick() {
    if (GetFastAutoTips()) Bar().setSpinStopStatus(Slot_BaseBottomUILayer::kCanStop);
}

void Bingo_MainUILayer::doFastStop() {
    Slot_BaseMainUILayer::doFastStop();
    KeepStopButtonIfQuick();
}

void Bingo_MainUILayer::CallBackGameInfoNotice() {
    m_bCanStopRoll = Result().cCardEvent != kRandomAdd;
    if (m_bCanStopRoll)
        Bar().setSpinStopStatus(Slot_BaseBottomUILayer::kCanStop);
    else
        AddRandomMarks();
    Bingo_GameLogic::CollectDiamonds();
    GiveResult();
    if (!IsFreeSpin()) Bar().setFreeSpinNum(0, 0, false);
}

void Bingo_MainUILayer::GiveResult() {
    Slot_BaseMainUILayer::GiveResult();
    for (int cell = 0; cell < kCells; ++cell) Reel(cell)->setResultBouns(cell, Result().iDiamonds);
}

void Bingo_MainUILayer::CallBackRollReBound(int cell) {
    const int symbol = Rule().getItemId(cell);
    if (symbol == kDiamond || symbol == kScatter) {
        Effects().playItemShowEffect(cell, symbol, Result().iDiamonds[cell], false, kPlainWild);
        Slot_BaseSound::PlayEffectSound(symbol == kDiamond ? "dezoverora_diamond_smart"
                                                           : "dezoverora_scatter_smart");
    }
    if (cell % kSide != kSide - 1) return;
    Slot_BaseSound::PlayEffectSound("dezoverora_reel_stop");
    if (m_iMainUiType != kSpinFastStop) AwaitScatter(cell / kSide + 1);
}

// After two columns with scatters, this one and those behind it take their time.
void Bingo_MainUILayer::AwaitScatter(int column) {
    constexpr int kLonger = 120;
    const auto landed = std::span(Rule().getSlotPrizeResult().iScatterCols).first(column);
    if (column >= kSide || std::ranges::count_if(landed, [](int scatters) { return scatters > 0; }) < 2)
        return;
    Slot_BaseSound::PlayEffectSound(kSuspenseSound, 0.1f);
    Effects().playColLightEffect(column);
    for (int cell = column * kSide; cell < kCells; ++cell) Reel(cell)->addRollTime(kLonger);
}

void Bingo_MainUILayer::doShowActCoinEffect(float) {
    for (const auto& reel : m_pRoller) reel->setItemFlag(0);
    Slot_BaseMainUILayer::doShowActCoinEffect(0);
}

void Bingo_MainUILayer::ShowResult() {
    KeepStopButtonIfQuick();
    doShowAllLineEffect(0);
}

// --- its wins

void Bingo_MainUILayer::doShowAllLineEffect(float) {
    constexpr float kRest = 0.7f;
    doRemoveItemEffect(0);
    Effects().removeSprColLightEffect();
    const float flight = Effects().ShowBounsFlyAni();
    const float seconds = ShowSpinWin() + kRest;
    ShowWinningCells();
    m_fRestOfWin = std::max(seconds - flight, 0.0f);
    if (flight > 0) return;
    if (Bingo_GameLogic::HasBalls()) return AfterDiamonds();  // a random add has completed the line
    doShowBigWinEffect(seconds);
    if (Result().cCardEvent == kRandomAdd) Effects().playShowBingo4Wait1GuangEffect(Bingo_GameLogic::Card());
}

float Bingo_MainUILayer::ShowSpinWin() {
    constexpr int kMidWin = 6;  // prices of a spin
    if (Result().llWinMoney < 1) return 0;
    const bool isSmall = MultipleOf(Result().llWinMoney) < kMidWin;
    Slot_BaseSound::PlayEffectSound(isSmall ? "dezoverora_main_smallwin" : "dezoverora_main_midwin");
    const float seconds = GetFastAutoTips() ? 0.3f : isSmall ? 2 : 4;
    Bar().setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    PayWin(seconds);
    return seconds;
}

// In free games the wild in the centre shows its multiple.
void Bingo_MainUILayer::ShowWinningCells() {
    const std::vector<std::vector<int>>& lines = Rule().getPrizeLines();
    if (lines.size() < 2) return;
    const int multiple = IsFreeSpin() ? Result().iWildMultiple : 1;
    const int ofCentre = multiple == 2 ? 1 : multiple == 3 ? 3 : kPlainWild;
    for (int cell = 0; cell < std::min<int>(kCells, std::ssize(lines.back())); ++cell)
        if (lines.back()[cell] > 0)
            Effects().playItemShowEffect(cell, Rule().getItemId(cell), 0, true,
                                         cell == kCentre ? ofCentre : kPlainWild);
    Effects().playItemLightEffect(lines);
}

void Bingo_MainUILayer::doShowBigWinEffect(float delay) {
    if (BigWinLevel() > 0) return Slot_BaseMainUILayer::doShowBigWinEffect(0);
    scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, delay);
}

void Bingo_MainUILayer::CallBackEndBigWin() {
    if (!Game().m_bNewNote) return Slot_BaseMainUILayer::CallBackEndBigWin();
    Close(m_pBigWin);
    doInitBingoUI(0);
}

void Bingo_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Bingo_MainUILayer::doCheckPopEffect)) return;
    Game().m_bNewNote ? doInitBingoUI(0) : Slot_BaseMainUILayer::doCheckPopEffect(0);
}

void Bingo_MainUILayer::doCheckNextDothing(float) {
    const bool spinsOn = Base().iFreeLeft > 0 && IsFreeSpin();
    Bar().setSpinTips(spinsOn ? Slot_BaseBottomUILayer::kNoTip : Slot_BaseBottomUILayer::kIdleTip, nullptr);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTCOMMON_NS
