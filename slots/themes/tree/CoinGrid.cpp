// Tree's free games. Coins stay where they land, and each new one brings three spins again.
#include "framework/RunLater.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/reels/Slot_RespinBoard.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tree/Tree_BottomUILayer.h"
#include "slots/themes/tree/Tree_EffectMain.h"
#include "slots/themes/tree/Tree_FrameUILayer.h"
#include "slots/themes/tree/Tree_MainUILayer.h"
#include "slots/themes/tree/Tree_PopUps.h"
#include "slots/themes/tree/Tree_Roller.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kWinLabelHeight = 46;  // on the bottom bar

// One sound for the whole landing, the rarest event first: gold or a merge drowns out new red
// coins, and these drown out plain ones.
const char* SoundOf(const Tree_CoinLanding& landing) {
    if (landing.hasGold || landing.merge) return "moneytree_flip_gold";
    if (!landing.newRedCoins.empty()) return "moneytree_flip_red";
    return landing.hasMoreCoins ? "moneytree_flip_yuan" : "moneytree_reel_spin";
}

// The time until the next step is the sum of what is to be seen. A merge with a gold coin takes
// 2.1 + 1.3 + 0.2 = 3.6 seconds, and a landing without anything new just the pause of 0.2.
float SecondsOf(const Tree_CoinLanding& landing) {
    constexpr float kMerge = 2.1f, kGold = 1.3f, kPause = 0.2f;
    return (landing.merge ? kMerge : 0) +
           (landing.newRedCoins.empty() ? 0 : Tree_EffectMain::kNewRedSeconds) +
           (landing.hasGold ? kGold : 0) + kPause;
}

}  // namespace

// --- they begin

void Tree_MainUILayer::doEnterFreeGame(float) {
    // With the grid already on view the game goes on without a pop-up. Otherwise the pop-up comes,
    // 2 seconds later if the scatters of this spin are to be shown first.
    if (BoardInPlay()) return CallBackEnterFreeGame();
    if (Tree_GameLogic::m_gameInfo.iFeatureFlag != Tree::kTriggers) return doShowEnterFreeGame(0);
    ShowTriggerScatters();
    scheduleOnce(&Slot_BaseMainUILayer::doShowEnterFreeGame, 2);
}

Node* Tree_MainUILayer::CreateFreeGameEnter(int spins) { return make<Tree_EffectFreeGameEnter>(this, spins); }

// Answers null outside the look of the free games, so callers must test it.
Slot_RespinBoard* Tree_MainUILayer::BoardInPlay() { return HasFreeGameLook() ? m_pCoinGrid.get() : nullptr; }

// Swaps the reels for the grid of coins or back; a mode other than kFreeGame brings the reels. The
// grid is then filled from the logic's state, so this serves both new free games and those that
// are continued.
void Tree_MainUILayer::initGameLayer(int mode) {
    const bool isFree = mode == kFreeGame;
    m_pBaseBgAni->setVisible(!isFree);
    m_pFreeBgAni->setVisible(isFree);
    for (const auto& reel : m_pRoller) reel->setVisible(!isFree);
    m_pCoinGrid->setVisible(isFree);
    doRemoveItemEffect(0);
    Frame().InitLayer(isFree);
    if (!isFree) return;
    CallBackAddGoldNum(Tree_GameLogic::m_gameInfo.iGoldNum, true);
    Frame().SetRespinTime(ScreenState::Base().iFreeLeft, 0);
    PutCoinsOnGrid();
}

// The multipliers that the spin with the scatters has left become combined coins.
void Tree_MainUILayer::PutCoinsOnGrid() {
    // A reference, as the change of icons below must reach the logic and not a copy.
    Tree_CoinBoard& coins = Tree_GameLogic::m_coins;
    // After a paid spin the logic holds multipliers but not yet coins, so they are turned into
    // kCoin here. In free games that are under way the icons are kept as they are.
    const bool isNew = Tree_GameLogic::m_gameInfo.iGameType == kPaidSpin;
    for (int cell = 0; cell < Tree::kCells; ++cell) {
        // Each cell is cleared first, also those without a value, so nothing of an earlier game
        // stays behind.
        m_pCoinGrid->Cell<Tree_RespinRoller>(cell)->ShowBlank();
        const int value = coins.values[cell];
        if (value < 1) continue;
        if (isNew) coins.icons[cell] = Tree::kCoin;
        if (coins.icons[cell] == Tree::kCoin) Effects().ShowCoin(cell, value, isNew);
        if (coins.icons[cell] == Tree::kRedCoin)
            Effects().ShowRedCoin(cell, value, Tree_EffectMain::kRedIdles);
    }
}

void Tree_MainUILayer::ShowCoinLabels() {
    for (const int cell : Tree_GameLogic::m_coins.CoinCells()) Effects().SetRespinMulAni(cell);
    Bar().setBetMoney();
}

void Tree_MainUILayer::SetEnterFreeGameResAni() {
    ShowCoinLabels();
    Slot_BaseSound::PlayEffectSound("moneytree_flip_yuan");
    Tree::ShowFeedback(this, "score_initial", {Middle().x, kWinLabelHeight}, 1);
    RunLater(this, 0.5f, [this] { CallBackEnterFreeGame(); });
}

void Tree_MainUILayer::CallBackFreeGameRandEnd() {
    log("CallBackFreeGameRandEnd");
    CallBackEnterFreeGame();
}

void Tree_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    // Without free spins left the button does nothing.
    if (ScreenState::Base().iFreeLeft < 1) return;
    HoldBackWin(HeldBackWin());
    ShowFreeGame(true);
    ShowCoinLabels();
    CallBackEnterFreeGame();
}

// --- a spin

void Tree_MainUILayer::TakeFreeSpin() {
    Slot_BaseSound::PlayEffectSound("moneytree_bonus_reel");
    // Cells with a coin are locked for this spin. The flag is written for each cell, so a lock
    // from an earlier spin goes where there is no coin any more.
    for (int cell = 0; cell < Tree::kCells; ++cell)
        m_pCoinGrid->Cell<Tree_RespinRoller>(cell)->m_bLockedCell =
            Tree::IsCoin(Tree_GameLogic::m_coins.icons[cell]);
    UseFreeSpin();
    // Comes after UseFreeSpin, so that the frame shows the count without this spin.
    Frame().SetRespinTime(ScreenState::Base().iFreeLeft, 0);
}

void Tree_MainUILayer::CallBackRespinRollReBonud(int cell) {
    const int symbol = Tree_GameLogic::m_coins.icons[cell], value = Tree_GameLogic::m_coins.values[cell];
    // Gold and red coins make their entrance just when the icon has changed since the last spin. A
    // combined coin is drawn whenever it has a value, because the cell has been blanked.
    const bool isNew = symbol != Tree_GameLogic::m_lastCoins.icons[cell];
    m_pCoinGrid->Cell<Tree_RespinRoller>(cell)->ShowBlank();
    if (symbol == Tree::kCoin && value > 0) Effects().ShowCoin(cell, value);
    if (symbol == Tree::kGoldCoin && isNew) Effects().ShowGoldCoin(cell, value, false);
    if (symbol == Tree::kRedCoin && isNew) Effects().ShowRedCoin(cell, value, Tree_EffectMain::kRedLands);
}

// The frame gives the place in its own space, so its position is added to get the place on the
// screen.
Vec2 Tree_MainUILayer::CallBackGetGoldItemPos() { return Frame().GetGoldPos() + Frame().getPosition(); }

void Tree_MainUILayer::CallBackAddGoldNum(int number, bool isCount) {
    // True sets the number at once, as when the screen is built, and false shows a new gold coming
    // in.
    isCount ? Frame().SetGoldNum(number) : Frame().ShowNewGold(number);
}

void Tree_MainUILayer::CallBackAddItemMul(int cell) { Effects().AddRespinMul(cell); }

void Tree_MainUILayer::CallBackAllRespinRollStop() {
    m_iMainUiType = kSpinStopped;
    Bar().setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    // Compares the coins with those of the last spin. All that follows, the effects, the sound and
    // the waiting time, comes from this one answer.
    const Tree_CoinLanding landing = Tree_GameLogic::m_coins.Land(Tree_GameLogic::m_lastCoins);
    if (landing.hasMoreCoins) Frame().SetRespinTime(Tree_FrameUILayer::kLights, 0.5f);
    if (landing.merge) Effects().doShowRespinItemFly(*landing.merge);
    for (const int cell : landing.newRedCoins) Effects().ShowNewRedCoin(cell);
    Slot_BaseSound::PlayEffectSound(SoundOf(landing));
    // The red coins are copied into the callback, as the landing is gone by the time it runs.
    RunLater(this, SecondsOf(landing), [this, reds = landing.newRedCoins] { DoCheckNextGoldOver(reds); });
}

// Each new red coin adds 1 to all other coins.
void Tree_MainUILayer::DoCheckNextGoldOver(const std::vector<int>& newRedCoins) {
    // Red coins open one after the other, 0.8 seconds apart. Three of them start at 0, 0.8 and
    // 1.6, and the next step follows at 2.5. Without any, the next step has no delay.
    constexpr float kEach = 0.8f;
    float seconds = 0;
    for (const int cell : newRedCoins) {
        RunLater(this, seconds, [this, cell] {
            Effects().ShowRedCoin(cell, Tree_GameLogic::m_coins.values[cell], Tree_EffectMain::kRedOpens);
            std::vector<int> others = Tree_GameLogic::m_coins.CoinCells();
            // A red coin doesn't raise its own value, so its cell leaves the list.
            std::erase(others, cell);
            CallBackGoldFly(others, {.from = Tree_EffectMain::CoinPlace(cell) + Vec2(0, 50)});
        });
        seconds += kEach;
    }
    RunStep(&Tree_MainUILayer::RespinNextAct, newRedCoins.empty() ? 0 : seconds + 0.1f);
}

// So many golds fly as the logic has taken off the coins.
void Tree_MainUILayer::RespinNextAct(float) {
    const Tree_GameInfo& result = Tree_GameLogic::m_gameInfo;
    // With no golds to fly there is just a pause of a second before the usual checks.
    if (result.iFeatureFlag != Tree::kGoldsFly)
        return scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 1);
    // The frame must show the logic's number before golds leave it, so a number that lags behind
    // is put right first.
    if (Frame().GoldNum() != result.iGoldNum) Frame().SetGoldNum(result.iGoldNum);
    // False means that nothing flies, so the checks follow here. Otherwise the last arrival in
    // CallBackGoldFly schedules them.
    if (!Frame().RunRespinGoldAction()) doCheckPopEffect(0);
}

void Tree_MainUILayer::CallBackGoldFly(const std::vector<int>& cells, const GoldFlight& flight) {
    constexpr float kTogether = 0.6f, kPause = 0.2f;
    // A step of 0 sends all trails at once after 0.6 seconds. With a step of 0.3 three cells start
    // after 0.2, 0.5 and 0.8 seconds.
    const bool isTogether = flight.step == 0;
    int turn = 0;
    for (const int cell : cells) {
        const bool isLastCell = cell == cells.back();
        TrailFlight sparks{
            .from = Middle() + flight.from,
            .to = CallBackGetItemPos(cell, true),
            .seconds = 0.4f,
            .stay = kPause,
            .sparks = {.files = {"slot_symbol_tw1_Eff_mtree.plist", "slot_symbol_tw2_Eff_mtree.plist",
                                 "slot_symbol_tw3_Eff_mtree.plist"},
                       .place = {10, 25}}};
        // Each arrival raises its own coin. Just the last cell of the last flight goes on with the
        // game, so the next step is scheduled once and not for each trail.
        sparks.onArrival = [this, cell, goesOn = flight.isLast && isLastCell] {
            CallBackAddItemMul(cell);
            if (goesOn) scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, kPause);
        };
        RunLater(this, isTogether ? kTogether : flight.step * turn++ + kPause, [=, this] {
            // Trails that leave together share one sound, and those in turn have one each.
            if (!isTogether || isLastCell) Slot_BaseSound::PlayEffectSound("moneytree_fly_coin");
            FlyWithTrail(this, sparks);
        });
    }
}

// --- they end

void Tree_MainUILayer::AddUpCoins() {
    // The total must start from 0 before the first multiplier arrives. If nothing flies, no
    // arrival will lead on to the win, so that happens here.
    m_iRespinTotalMul = 0;
    if (!Effects().RunRespinMulFly()) CallBackShowBottomWinMoney();
}

void Tree_MainUILayer::CallBackSetRespinTotalMul(int value, bool isLast) {
    constexpr const char *kGlow = "pTotalMulAni", *kTotal = "pRespinTolMulLabel";
    constexpr int kZ = 10;
    // Made at the first multiplier and found again by name at the next, so one glow and one label
    // serve the whole count.
    if (!getChildByName(kGlow)) AddSkeleton(this, Tree::kMulWildSkeleton, {}, Middle(), kZ)->setName(kGlow);
    auto* glow = child<ExSkeletonAnimation>(kGlow);
    PlayMotion(glow, {"num_bonus", "num_loop_bonus"});

    auto* total = child<Label>(kTotal);
    if (!total) {
        total = Label::createWithBMFont("slot_mtree_hb2_num.fnt", "");
        total->setName(kTotal);
        AddInMiddle(total, kZ + 1);
    }
    m_iRespinTotalMul = AddAmount(m_iRespinTotalMul, value);
    total->setString(Tree::MulText(m_iRespinTotalMul));
    // Multipliers may come faster than the 0.3 seconds of a pulse, so the old pulse is stopped.
    // The new one ends at scale 1 again.
    total->stopAllActions();
    total->runAction(Sequence::create(ScaleTo::create(0.15f, 1.3f), ScaleTo::create(0.15f, 1)));
    if (!isLast) return;

    constexpr float kStay = 0.5f, kWay = 0.3f;
    // Glow and total wait 0.5 seconds, move to the bottom bar in 0.3 and remove themselves. The
    // win is shown after the same 0.8 seconds, and the next count makes both anew.
    for (Node* node : std::initializer_list<Node*>{glow, total})
        node->runAction(
            Sequence::create(DelayTime::create(kStay),
                             EaseIn::create(MoveTo::create(kWay, Vec2(Middle().x, kWinLabelHeight)), 2),
                             RemoveSelf::create()));
    RunLater(this, kStay + kWay, [this] { CallBackShowBottomWinMoney(); });
}

void Tree_MainUILayer::CallBackShowBottomWinMoney() {
    Tree::ShowFeedback(this, "score2", {Middle().x, kWinLabelHeight}, 1);
    Bar().ShowWin(false);  // the bet goes, also if nothing is won
    Bar().setWinNum(Tree_GameLogic::m_gameInfo.llWinMoney, 0);
    Slot_BaseSound::PlayEffectSound("moneytree_get_momey");
    // Leaves half a second to see the win on the bar before the result covers the screen.
    scheduleOnce(&Slot_BaseMainUILayer::doShowFreeGameResult, 0.5f);
}

Node* Tree_MainUILayer::CreateFreeGameWin(int spins, int64_t win) {
    // Making the pop-up also sends the win to the chat, so it should be made once for each result.
    LobbyChat().SendChatContentVipReqByGameId(ScreenState::Player().m_iGameID, win, 0, false);
    return make<Tree_EffectFreeGameWin>(this, spins, win);
}

}  // namespace SLOTCOMMON_NS
