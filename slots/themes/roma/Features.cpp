// Roma's free games and its arena, and how the player goes on with what he has left.
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/roma/Roma_BonusGameLayer.h"
#include "slots/themes/roma/Roma_EffectBonusEnter.h"
#include "slots/themes/roma/Roma_EffectMain.h"
#include "slots/themes/roma/Roma_FrameUILayer.h"
#include "slots/themes/roma/Roma_Gems.h"
#include "slots/themes/roma/Roma_MainUILayer.h"
#include "slots/themes/roma/Roma_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

// The picture is set twice on the way into new free games, with the pop-up and again with the
// look. The music serves the win of the free games and that of the arena.
constexpr const char *kFreeBackground = "RomaX_freegame_bg.jpg", *kWinMusic = "romax_pop_end2";
constexpr float kCountSeconds = 4.5f;

// An amount of the room, such that two of them can be subtracted.
int64_t Coins(int64_t amount) { return std::max<int64_t>(amount, 0); }

}  // namespace

// --- free games

// Without their gems, new ones are offered like unfinished ones, and added ones just come.
void Roma_MainUILayer::doEnterFreeGame(float) {
    // Only with enough gems does the usual entry of the base class run. The check for running free
    // games must come second, since added ones can also arrive with the gems for their own pop-up.
    if (Gems() >= Roma::kGemsForFreeGames) return Slot_BaseMainUILayer::doEnterFreeGame(0);
    if (InFreeGames()) return CallBackEnterFreeGame();
    AddNextFrameToDo(&Roma_MainUILayer::NextFrameCheckFreeGame);
}

float Roma_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    doRemoveItemEffect(0);
    // Added games stop here: the music plays on and the collector already on screen is kept, not
    // made anew.
    if (isAdded) return 0;
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    AddCollector();
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("romax_free_progress");
    return 1.17f;
}

// Shared by new and resumed free games. A fresh collector knows only the gems, so the spins left
// are told to it at once.
void Roma_MainUILayer::AddCollector() {
    Replace(m_pLianxiaoJindu, make<Roma_LianxiaoJindu>(Gems()));
    m_pLianxiaoJindu->CallBackChangeFreeTimes(Base().iFreeLeft);
}

Node* Roma_MainUILayer::CreateFreeGameEnter(int spins) {
    // The horses come in here, while ResumeFreeGames has them standing already.
    Frame().CreateJinma(Roma_FrameUILayer::kHorsesCome);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    ChangeSlotPicture(m_pBgSprite.get(), kFreeBackground);
    return make<Roma_EffectFreeGameEnter>(this, spins);
}

Node* Roma_MainUILayer::CreateAddFreeGame(int) {
    // Indexed by the number of gems: up to three add nothing, four add 3 spins, six add 10. Counts
    // above kGemSlots read the last entry. The number that the caller passes is ignored.
    constexpr int kSpinsByGems[Roma::kGemSlots + 1] = {0, 0, 0, 0, 3, 5, 10, 20};
    return make<Roma_EffectAddFreeGame>(this, kSpinsByGems[std::min(Gems(), Roma::kGemSlots)]);
}

void Roma_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_CascadeMainUILayer::ShowFreeGameLook(on);
    ChangeSlotPicture(m_pBgSprite.get(), on ? kFreeBackground : "RomaX_basegame_bg.jpg");
    Frame().m_bFreeGame = on;
    // The collector is told on the way in as well as out, but closed only on the way out, together
    // with the horses.
    if (m_pLianxiaoJindu) m_pLianxiaoJindu->CallBackDelteJIndu();
    if (on) return;
    Close(m_pLianxiaoJindu);
    Frame().RemoveChildJinma();
}

Node* Roma_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    Slot_BaseSound::PlayBackGroundMusic(kWinMusic, true);
    // The amount shown is ShownTotalWin(), not the win passed in.
    return make<Roma_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

void Roma_MainUILayer::CallBackGetFreeGameMoney() {
    Close(m_pFreeGameWin);
    ShowFreeGame(false);
    // Without a win no coins fly, so the end of the flight is reported by hand. Otherwise nothing
    // would carry the game on.
    if (Base().llFreeWin > 0 || Roma_GameLogic::m_gameInfo.lTotalWin > 0) return FlyGold(kFreeGameCoins);
    CallBackAllFlyEnd(kFreeGameCoins);
}

int64_t Roma_MainUILayer::TakeFreeGameWin() { return Roma_GameLogic::TakeTotalWin(); }

void Roma_MainUILayer::CallBackFirstFlyEnd(int flight) {
    // The arena's win is added when the first of its coins lands; other flights are left to the
    // base class.
    if (flight == kArenaCoins) return AddWin(Roma_GameLogic::TakeArenaWin());
    Slot_CascadeMainUILayer::CallBackFirstFlyEnd(flight);
}

// --- the arena

void Roma_MainUILayer::ShowBonusSymbols() {
    for (int column = 0; column < Roma::kColumns; ++column)
        Effects().playItemShowSpeEffect(column, Roma::kBonusSymbol, 0);
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("romax_symbol_bonuswin");
    // The wait lets the symbols play before CreateEnterBonusEffect removes their effects, and fast
    // play cuts it from 2.51 to 1.18 seconds.
    scheduleOnce(&Roma_MainUILayer::CreateEnterBonusEffect, IsFast() ? 1.18f : 2.51f);
}

void Roma_MainUILayer::CreateEnterBonusEffect(float) {
    doRemoveItemEffect(0);
    Replace(m_pBonusEnter, make<Roma_EffectBonusEnter>(this), 5);
}

void Roma_MainUILayer::CallBackBonusEnter() { OpenArena(false); }

// The speed button stays at hand.
void Roma_MainUILayer::OpenArena(bool isResumed) {
    Replace(m_pBonusGameLayer, make<Roma_BonusGameLayer>(this, Roma_GameLogic::m_gameInfo.iBonusLeft,
                                                         isResumed ? Roma_BonusGameLayer::kResumed
                                                                   : Roma_BonusGameLayer::kNewGame));
    // Lifted only while the arena is open; CallBackBonusWinLayer sets it back to 0.
    if (m_pAddSpeedLayer) m_pAddSpeedLayer->setLocalZOrder(1);
}

void Roma_MainUILayer::DelaySendToServer(float) {
    // When the check returns true, no turn is asked for in this run. The method passes itself
    // along as the job to come back to.
    if (doCheckBeginSpinElse(&Roma_MainUILayer::DelaySendToServer))
        return log("Roma_BonusGameLayer::doCheckBeginSpinElse");
    log("Roma_BonusGameLayer::DelaySendToServer");
    // The clamp keeps the index inside both tables of bets: -1 reads the first bet. One index
    // serves both, so the unit and the number belong together.
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    AskForResult(Roma::kArenaTurn, Base().iUnitBets[bet], Base().iBetNums[bet]);
}

void Roma_MainUILayer::CallBackBonusInfoNotice() {
    // The result may come when no arena is open, and is then not passed on.
    if (m_pBonusGameLayer) m_pBonusGameLayer->CallBackFanYingBi();
}

void Roma_MainUILayer::CallBackBonusWinLayer() {
    Close(m_pBonusGameLayer);
    if (m_pAddSpeedLayer) m_pAddSpeedLayer->setLocalZOrder(0);
    Slot_BaseSound::PlayBackGroundMusic(kWinMusic, true);
    doRemoveItemEffect(0);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    // This amount is from m_BonusGameInfo, whereas CallBackGetBonusGameMoney reads the field of
    // the same name in m_baseInfo.
    Replace(m_pBonusWin, make<Roma_EffectBonusWin>(this, 0, Roma_GameLogic::m_BonusGameInfo.lBonusTotalWin,
                                                   kCountSeconds));
}

// Its coins are paid with the total of the spin.
void Roma_MainUILayer::CallBackGetBonusGameMoney() {
    Close(m_pBonusWin);
    Slot_BaseSound::PlayBackGroundMusic(MusicName(false), true);
    const int64_t won = Roma_GameLogic::m_baseInfo.lBonusTotalWin;
    // Only the bar changes here, not the balance. The spin then goes on to its lines after half a
    // second.
    if (won > 0) m_pBottomUILayer->setTotalWin(won, 0);
    scheduleOnce(&Roma_MainUILayer::doShowAllLineEffect, 0.5f);
}

// --- resuming

bool Roma_MainUILayer::CheckBonusContinue() { return Roma_GameLogic::m_gameInfo.iBonusLeft > 0; }

PZGameLayer::Job Roma_MainUILayer::UnfinishedGame() {
    // The arena goes before free games and chains, because resuming it also restores the free
    // games around it.
    if (CheckBonusContinue()) return JobOf(&Roma_MainUILayer::OnBtnContinueBonusGame);
    return Slot_CascadeMainUILayer::UnfinishedGame();
}

void Roma_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    // A chain is offered only if no free games wait to be continued. An open arena, checked next,
    // replaces either text.
    const bool isChain = !GetNeedContinueFreeGame() && GetCanEliminateByInfo();
    // Roma's own words for a chain have the same number.
    m_strOffer = (isChain ? Slot_BaseText::g_szGameText : Slot_BaseText::g_szSlotText)[kGoOnText];
    if (CheckBonusContinue()) {
        m_strOffer = Slot_BaseText::g_szSlotText[kGoOnWithBonusText];
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    }
    // Must come last, as the text it asks for through PromptText is the one chosen above.
    Slot_CascadeMainUILayer::NextFrameCheckFreeGame(sender);
}

const std::string& Roma_MainUILayer::PromptText(int number) {
    // The text is returned by reference, so the offer has to be a member that outlives the call.
    return number == kGoOnText ? m_strOffer : Slot_CascadeMainUILayer::PromptText(number);
}

// The total has the grid that has led here, but in free games only the spins before it; those are paid anew
// at their end.
void Roma_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    // Both amounts are raised to at least 0 first, so a negative one can't distort the difference.
    // A total of 5000 with 2000 from the arena leaves 3000 for the reels.
    const int64_t onReels =
        Coins(Roma_GameLogic::m_gameInfo.lTotalWin) - Coins(Roma_GameLogic::m_baseInfo.lBonusTotalWin);
    LockBars();
    m_iMainUiType = kSpinStopped;
    if (IsFreeSpin()) {
        HoldBackWin(onReels);
        ResumeFreeGames();
    }
    OpenArena(true);
    Frame().SetLanbaoshiNum(Gems());
    // With 3000 on the reels and 500 from the current step, a paid spin shows 2500. In free games
    // the 3000 stay whole, since that step isn't part of them.
    if (onReels >= 1) m_pBottomUILayer->setWinNum(onReels - (IsFreeSpin() ? 0 : Step().win), 0);
    GiveResult();
    for (const auto& reel : m_pRoller) reel->TurnToOrgin();
}

void Roma_MainUILayer::ResumeFreeGames() {
    AddCollector();
    Frame().CreateJinma(Roma_FrameUILayer::kHorsesStand);
    ShowFreeGame(true);
}

int64_t Roma_MainUILayer::HeldBackWin() { return Roma_GameLogic::m_gameInfo.lTotalWin; }

int64_t Roma_MainUILayer::ResumedWin(bool inFreeGames) {
    const Roma_GameInfo& result = Roma_GameLogic::m_gameInfo;
    // Take a total of 3000, a spin win of 800 and a step of 300, so the earlier steps won 500. A
    // paid spin resumes at 2700, free games without a chain at 3000, and with a chain the 500 are
    // added to make 3500. If the step exceeds the spin win, a chain in free games resumes at 0.
    const int64_t total = Coins(result.lTotalWin), earlierSteps = Coins(result.lSpinWin) - Step().win;
    if (!inFreeGames) return total - Step().win;
    if (!GetCanEliminateByInfo()) return total;
    return earlierSteps >= 0 ? AddAmount(total, earlierSteps) : 0;
}

// Of what the room has booked for a paid spin, he keeps what its grids have won.
void Roma_MainUILayer::ResumeChain() {
    const Roma_GameInfo& result = Roma_GameLogic::m_gameInfo;
    Frame().SetLanbaoshiNum(Gems());
    // The gems are shown in every case, but the balance is corrected only for a paid spin with
    // something booked.
    if (IsFreeSpin() || result.lTotalWin < 1) return;
    // The sum added is zero or less when the grids have won no more than was booked: with 1000
    // booked and 400 won so far, a balance of 10000 becomes 9400.
    Player().m_lMoney = AddAmount(Player().m_lMoney, Coins(result.lSpinWin) - result.lTotalWin);
    ShowBalance();
}

}  // namespace SLOTCOMMON_NS
