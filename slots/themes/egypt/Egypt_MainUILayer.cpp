/*
 * Runs the screen from the start of a spin to the showing of its win. onCreate stacks scenery,
 * board, effects and bars. The result is handed over after an optional warning, and each stopping
 * reel then poses its scatters. doShowAllLineEffect books the coins, shows the lines and goes on
 * to the collected symbols or to the big or highest win, while doShowOneLineEffect shows a single
 * line. They share m_pFreeLineInfo, which AddToTotal may empty, so the coins have to be booked
 * before the next step is chosen.
 */
#include "slots/themes/egypt/Egypt_MainUILayer.h"

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/egypt/Egypt_EffectMain.h"
#include "slots/themes/egypt/Egypt_FrameUILayer.h"
#include "slots/themes/egypt/Egypt_PopUps.h"
#include "slots/themes/egypt/Egypt_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the screen

Egypt_MainUILayer::Egypt_MainUILayer()
    : Slot_StripMainUILayer({.enterSeconds = 1.33f,
                             .transition = "slot_transition_Eff_aj",
                             .background = "VK_slot_aj_beasbg.jpg",
                             .freeBackground = "VK_slot_aj_freebg.jpg",
                             .music = "egypt_main_bgm",
                             .freeMusic = "egypt_free_bgm",
                             .reelSound = "game_reel_stop",
                             .triggerSound = "egypt_scatter_win"}) {
    m_bChecksBetLock = false;
}

void Egypt_MainUILayer::onCreate() {
    // Lower orders are drawn first, so the scenery at -3 stays behind the board's skeleton at -2.
    constexpr int kSceneryZ = -3;
    for (const char* sheet : {"lanterns47_frame_u.plist", "egypt_frame_ui.plist", "egypt_game_word_ui.plist",
                              "egypt_symbol_ui.plist"})
        AddPlist(sheet);
    AddBackground(kSceneryZ);
    AddFrame(make<Egypt_FrameUILayer>(this), Middle());
    Frame().setLocalZOrder(kSceneryZ);
    AddBoard();
    AddEffects(make<Egypt_EffectMain>(this), Middle());
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(Egypt_BottomUILayer::create(this));
    AddNearWin({.longer = 90, .longerByColumn = 90, .nextRollTime = 70});
}

// The board rides on its animation, and shows its reels when it has come.
void Egypt_MainUILayer::AddBoard() {
    static constexpr int kFirstSymbols[] = {3, 1, 10, 6, 7, 5, 10, 1, 2, 4, 8, 9, 10, 1, 7};
    ExSkeletonAnimation* carrier = AddSkeleton(this, Egypt_FrameUILayer::kScene, {}, Middle(), -2);
    // Whatever is added to this node follows the carrier's slot "pm". The reels are added to it
    // below, so shaking the node moves them along with the picture behind them.
    m_pRollerNode = Node::create();
    AttachToSlot(carrier, "pm", m_pRollerNode);
    AddSlotPicture(m_pRollerNode, "VK_slot_aj_pm.png", {0, 3});
    AddReels<Egypt_Roller>({-330, -32}, 164, kFirstSymbols, m_pRollerNode);
    // The reels stay hidden until the carrier's animation sends "symbol". An animation without
    // that event would leave the board empty.
    for (const auto& reel : m_pRoller) reel->setVisible(false);
    const auto showReels = [this] {
        for (const auto& reel : m_pRoller) {
            reel->setVisible(true);
            AddOpacityAni(reel.get(), 0.4f, 0);
        }
    };
    RunStages(carrier, {"pm_d", "pm_loop"}, {{"symbol", showReels}});
    RemoveAfter(AddSkeleton(this, Egypt_FrameUILayer::kScene, {"pm_u"}, Middle()), 2);
}

Egypt_EffectMain& Egypt_MainUILayer::Effects() const {
    return static_cast<Egypt_EffectMain&>(*m_pEffectMain.get());
}

Egypt_FrameUILayer& Egypt_MainUILayer::Frame() const {
    return static_cast<Egypt_FrameUILayer&>(*m_pFrameUILayer.get());
}

Node* Egypt_MainUILayer::CreateRules() { return make<Egypt_RuleUILayer>(this); }

// Each move is relative to the place before it. {4, 4} and {-3, -3} become a jump by (4, 4) and a
// move by (-7, -7), and the last move takes back what is left, here (3, 3). The moves add up to
// zero, so the node ends where it began. The jump takes no time and each further move 0.1 seconds,
// so six places take 0.6 seconds.
void Egypt_MainUILayer::Shake(Node* node, std::initializer_list<Vec2> places) {
    constexpr float kSeconds = 0.1f;
    if (!node) return;
    Steps moves;
    Vec2 at;
    for (const Vec2& place : places)
        moves.emplace_back(MoveBy::create(moves.empty() ? 0 : kSeconds, place - std::exchange(at, place)));
    moves.emplace_back(MoveBy::create(kSeconds, Vec2() - at));
    node->runAction(Sequence::create(std::move(moves)));
}

// --- the spin

int Egypt_MainUILayer::TakeSpin(int unitBet, int betNum) {
    Slot_BaseSound::PlayEffectSound("egypt_reel_spin");
    return Slot_StripMainUILayer::TakeSpin(unitBet, betNum);
}

float Egypt_MainUILayer::ShowPreheat() {
    Slot_BaseSound::PlayEffectSound("egypt_preheat_appear");
    return ShowBanner("slot_symbol2_Eff_aj", 13, true);
}

void Egypt_MainUILayer::CallBackGameInfoNotice() {
    // The reels' result waits for as long as the warning lasts, or for 0 seconds without one.
    RunStep(&Egypt_MainUILayer::HandResultOver,
            Egypt_GameLogic::m_gameInfo.iPreheat == 1 ? ShowPreheat() : 0);
}

void Egypt_MainUILayer::CallBackRollReBound(int column) {
    PlayReelSound();
    PoseScatters(column, ScatterPose::kLands);
    // The condition doesn't depend on landed, so the loop reaches all reels from 0 to column or
    // none. With column 2 it covers reels 0, 1 and 2. It comes after the landing pose, which it
    // replaces on the reel that has just stopped.
    for (int landed = 0; landed <= column && NeedsOneScatter(column); ++landed)
        PoseScatters(landed, ScatterPose::kWishes);
    AwaitScatter(column);
}

// --- its wins

bool Egypt_MainUILayer::PaysAtOnce() { return !IsFreeSpin() && Egypt_GameLogic::m_gameInfo.iFreeLeft < 1; }

void Egypt_MainUILayer::doShowAllLineEffect(float) {
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    // A win without lines is possible, for instance when only collected symbols pay. Its coins are
    // still booked, but there is nothing to light up.
    const bool hasWon = Egypt_GameLogic::m_gameInfo.llWinMoney > 0,
               showsLines = hasWon && result.iPrizeItemCount > 0;
    if (hasWon) {
        doRemoveItemEffect(0);
        ShowSpinCoins();
    }
    if (showsLines) {
        Slot_BaseSound::PlayEffectSound("egypt_symbol_win1");
        Effects().CreateLineColor();
        Effects().ShowWin(result.iWinPos);
        for (int item = 0; item < result.iPrizeItemCount; ++item)
            Effects().playLineAni(result.stPrizeItem[item]);
    }
    // The list is read only now, since ShowSpinCoins may have emptied it on reaching the highest
    // win. Lines get two seconds on screen before the next step, which otherwise follows with no
    // delay.
    scheduleOnce(Egypt_GameLogic::m_pFreeLineInfo.empty() ? &Egypt_MainUILayer::CheckShowBigWinOrMaxWin
                                                          : &Egypt_MainUILayer::ShowFreeGameSymbolLine,
                 showsLines ? 2 : 0);
}

// What the collected symbols have won comes later.
void Egypt_MainUILayer::ShowSpinCoins() {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    // Outside free games, and with none waiting, the win is paid right here. In the other cases it
    // only adds to the total on the bar.
    if (PaysAtOnce()) return PayWin(1);
    int64_t coins = AddAmount(Logic()->GetLastResult().win, NewInBag());
    // Their coins are taken off the sum, because each symbol is shown in its own turn. If the sum
    // is 900 and two symbols win 500 and 100, 300 remain for now. Negative coins count as 0, so
    // they can't raise the sum.
    for (const FreeSymbolLineBaseInfo& line : Egypt_GameLogic::m_pFreeLineInfo)
        coins = AddAmount(coins, -std::max<int64_t>(line.coins, 0));
    AddToTotal(coins);
}

void Egypt_MainUILayer::AddToTotal(int64_t coins) {
    const int64_t most = Egypt_GameLogic::m_gameInfo.llMaxWin;
    // With a highest win of 1000 and 800 on the bar, 300 coins are cut to 200, and the symbols
    // still waiting are dropped. Reaching exactly 1000 cuts nothing and keeps them.
    if (most > 0 && AddAmount(ShownTotalWin(), coins) > most) {
        Egypt_GameLogic::m_pFreeLineInfo.clear();
        coins = most - ShownTotalWin();
    }
    // Nothing is sent to the bar if no coins are left, as when it already shows the highest win.
    if (coins > 0) m_pBottomUILayer->setTotalWin(coins, 1);
}

void Egypt_MainUILayer::CheckShowBigWinOrMaxWin(float) {
    Egypt_GameLogic::m_gameInfo.llMaxWin > 0 ? doShowMaxWinEffect(0) : doShowBigWinEffect(0);
}

void Egypt_MainUILayer::doShowMaxWinEffect(float) {
    const int64_t win = Egypt_GameLogic::m_gameInfo.llMaxWin;
    m_pBottomUILayer->setWinNum(win, 0);
    ShowMaxWin(win, Egypt_GameLogic::m_baseInfo.iMaxWinMultiple);
}

// It also ends free games that haven't begun, which would have paid this spin.
void Egypt_MainUILayer::CallBackMaxWinEnd() {
    // Outside free games PaysAtOnce is false only while iFreeLeft is at least 1, which is when
    // ShowSpinCoins left the win unpaid. Both questions are asked before EndFreeSpins ends the
    // series they ask about.
    if (!IsFreeSpin() && !PaysAtOnce()) AddWin(TakeFreeGameWin());
    Logic()->EndFreeSpins();
    Slot_StripMainUILayer::CallBackMaxWinEnd();
}

void Egypt_MainUILayer::doShowOneLineEffect(float) {
    const Slot_BasePrizeItem* line = NextPrizeItem();
    if (!line) return;
    // The line shown before has to go first, or its picture would stay beside the new one. With no
    // next line the method returns earlier and leaves everything as it is.
    Effects().ClearLineNodeAni();
    Effects().CreateLineColor();
    Effects().playLineAni(*line);
    Effects().ShowMoneyAni(*line);
    Effects().ShowWin(line->iCells);
    // iLineIndex counts from 0, the bar from 1.
    m_pBottomUILayer->showOneLineWinsInfo(line->iLineIndex + 1, Egypt_GameLogic::CoinsOf(*line));
}

// --- for developers

void Egypt_MainUILayer::CallBackTestButton(int number) {
    constexpr int kSpins = 10, kSuperWin = 3;
    // A pop-up still held by the same member is closed before the new one takes its place, so
    // repeated presses don't pile them up.
    const auto open = [this](WeakRef<Node>& member, Node* popUp) {
        Close(member);
        member = popUp;
        AddInMiddle(popUp);
    };
    // Numbers without a case, 7 among them, do nothing.
    switch (number) {
        case 0:
            Shake(m_pRollerNode, {{6, 6}, {-5, -5}, {4, 4}, {3, -3}, {-2, 2}, {1, 1}});
            return OpenPanel({0, 1}, true);
        case 1: return Effects().playIconCx(2, 3);
        case 2:
            for (const auto& reel : m_pRoller) reel->setItemVisble(-1, true);
            return Effects().RemoveCxAni();
        case 3:
            for (const auto& reel : m_pRoller)
                if (Slot_BaseIcon* top = reel->RowIcon(0)) top->setVisible(false);
            return;
        case 4: return static_cast<void>(ShowPreheat());
        case 5: return open(m_pAddFreeGame, make<Egypt_EffectAddFreeGame>(this, kSpins));
        // Ten billion doesn't fit in 32 bits, so the win has to stay an int64_t all the way to the
        // pop-up.
        case 6: return open(m_pFreeGameWin, make<Egypt_EffectFreeGameWin>(this, kSpins, 10'000'000'000));
        case 8: return FlyGold(kFreeGameCoins);
        case 9: return open(m_pBigWin, CreateBigWin(kSuperWin, 1'000'000));
    }
}

}  // namespace SLOTCOMMON_NS
