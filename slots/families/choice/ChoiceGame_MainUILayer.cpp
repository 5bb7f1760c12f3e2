/*
 * Leads a round from the landed reels through its win to the choice of free games and into those.
 * The length of the win's tune sets when the next step comes, and doCheckPopEffect then decides
 * where the round goes. While FreeGamesWon is kChoicePending, the way leads to the pop-up with the
 * offers, which waits for the room's notice. Its report, CallBackSelectFreeGameEnd, starts the
 * free games.
 */
#include "slots/families/choice/ChoiceGame_MainUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/families/choice/ChoiceGame_EffectMain.h"
#include "slots/families/choice/ChoiceGame_PopUps.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// The style is kept by reference, so it has to outlive the screen.
ChoiceGame_MainUILayer::ChoiceGame_MainUILayer(const ChoiceGameStyle& game)
    : Slot_LineGameUILayer({}), m_game(game) {
    m_bReplaysLastMusic = m_bHasSilentReplays = true;
}

// --- the screen

void ChoiceGame_MainUILayer::AddBackground() {
    m_pBackground = AddSlotPicture(this, m_game.Own("bg.jpg"), Middle());
}

Node* ChoiceGame_MainUILayer::CreateRules() { return make<Slot_BaseRuleUILayer>(this, m_game.RulePages()); }

void ChoiceGame_MainUILayer::DoReplayGameStart() {
    // A choice left open would cover the replay.
    Close(m_pFreeGameEnter);
    Slot_LineGameUILayer::DoReplayGameStart();
}

// --- reels that land

NearWin* ChoiceGame_MainUILayer::AddNearWin(std::function<bool(int column)> follows) {
    const NearWinStyle style{
        .follows = std::move(follows), .longer = 80, .sound = m_game.Own("scatter_long"), .soundDelay = 0.1f};
    return NearWin::Add(this, style, [this](int column) {
        column == NearWin::kOff ? Effects().removeColLightEffect() : Effects().playColLightEffect(column);
    });
}

// The sounds end at scatter_3, so a fourth scatter plays that one again.
void ChoiceGame_MainUILayer::ShowLanded(int column, int symbol, int count) {
    Effects().playItemShowSpeEffect(column, symbol, 0);
    Slot_BaseSound::PlayEffectSound(
        m_game.Own(FormatText("scatter_%d", std::min(count, ChoiceGame::kScattersToWin))));
}

// --- wins

void ChoiceGame_MainUILayer::doShowAllLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();  // the last one is all of them
    const bool hasWon = Logic()->GetLastResult().win > 0, hasLines = lines.size() >= 2;
    // With neither a win nor lines to show, the round goes straight on.
    if (!hasWon && !(hasLines && m_game.showsLinesWithoutWin)) return doCheckPopEffect(0);
    if (hasLines) ShowWinningCells(lines.back().iCells);
    const float seconds = MyDoShowBigWin();
    // The next step is already scheduled by MyDoShowBigWin, so without a win only the payment is
    // left out.
    if (!hasWon) return;
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    PayWin(seconds);
}

// Schedules exactly one next step, after the tune. A big win that shows more than the result
// itself has won goes through ShowBagsShare first; any other waits one more second.
float ChoiceGame_MainUILayer::MyDoShowBigWin() {
    const float seconds = PlayWinEffectSound(ShownMultiple());
    Slot_BaseSound::PauseBackGroundMusic(seconds);
    const bool isBig = BigWinLevel() > 0;
    if (isBig) Effects().playBigWinEffect(seconds);
    if (isBig && ShownWin() > Logic()->GetLastResult().win)
        scheduleOnce(&ChoiceGame_MainUILayer::ShowBagsShare, seconds);
    else
        scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, seconds + 1);
    return seconds;
}

void ChoiceGame_MainUILayer::ShowBagsShare(float) {
    CreateJbdjCxAni(Logic()->GetLastResult().win);
    // If no animation was made, there is none to wait for, and the round would stop here without
    // this call.
    if (!m_pJbdjCxAni) CallBackShowBigWin();
}

float ChoiceGame_MainUILayer::PlayWinEffectSound(int multiple) {
    struct Tune {
        int fromMultiple, seconds, variants = 1;
    };
    const int32_t* big = Base().iBigWinMultiple;
    // The first row that the multiple reaches is taken, so the rows must run from high to low. A
    // multiple of 8, if below the big wins, takes {7, 7} and plays win_7s. The INT_MIN row fits
    // any multiple, so the search can't come back empty.
    const Tune tunes[] = {{big[2], 15}, {big[1], 14}, {big[0], 12}, {9, 9}, {7, 7},      {6, 6},
                          {5, 5},       {4, 4, 2},    {2, 2, 3},    {1, 1}, {INT_MIN, 0}};
    const Tune& tune =
        *std::ranges::find_if(tunes, [&](const Tune& t) { return multiple >= t.fromMultiple; });
    // Variant 0 has no suffix: a multiple of 3 plays win_2s, win_2s_1 or win_2s_2.
    const int variant = Random::between(0, tune.variants - 1);
    Slot_BaseSound::PlayEffectSound(
        m_game.Own(FormatText(variant > 0 ? "win_%ds_%d" : "win_%ds", tune.seconds, variant)));
    // Below a multiple of 1 the tune has 0 seconds, but the steps that follow still get half a
    // second.
    return std::max<float>(tune.seconds, 0.5f);
}

// The music stops and a length is drawn even if nothing plays, as the caller needs the seconds for
// its count. The tune runs as background music, so stopping that music cuts it short.
float ChoiceGame_MainUILayer::PlayLongTune(bool plays) const {
    constexpr int kSeconds[] = {58, 61, 64};
    const int seconds = kSeconds[Random::between(0, 2)];
    Slot_BaseSound::StopBackGroundMusic();
    if (plays) Slot_BaseSound::PlayBackGroundMusic(m_game.Own(FormatText("win_%ds", seconds)), false);
    return seconds;
}

// --- the choice

void ChoiceGame_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&ChoiceGame_MainUILayer::doCheckPopEffect)) return;
    // A bonus game won in the same round goes before the choice, so that case is left to the base
    // class.
    if (IsChoicePending() && !HasWonBonusGame()) return doEnterFreeGame(0);
    Slot_LineGameUILayer::doCheckPopEffect(0);
}

void ChoiceGame_MainUILayer::doEnterFreeGame(float) {
    if (!IsChoicePending()) return GoOnWithFreeGames();
    // The trigger answers how long it takes, and the choice opens after it.
    RunStep(&Slot_BaseMainUILayer::doShowEnterFreeGame, ShowFreeGameTrigger(false));
}

float ChoiceGame_MainUILayer::ShowFreeGameTrigger(bool) {
    // With too few scatters on the reels there is nothing to show, so it takes no time.
    if (Rule().getSlotPrizeResult().iScatterCount < ChoiceGame::kScattersToWin) return 0;
    doRemoveItemEffect(0);
    Slot_BaseSound::PlayEffectSound(m_game.Own("scatterfeature"));
    return 2;
}

void ChoiceGame_MainUILayer::doShowEnterFreeGame(float) {
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = CreateFreeGameEnter(0);
    AddInMiddle(m_pFreeGameEnter.get());
    Slot_BaseSound::PlayBackGroundMusic(m_game.Own("select_free_bgm"), true);
}

// The logic has stored the notice's numbers before it calls this, so FreeGamesWon no longer has to
// stand for a pending choice. The cast is unchecked: CreateFreeGameEnter of a theme must make a
// ChoiceGame_Choice.
void ChoiceGame_MainUILayer::CallBackSelectFreeGameNotice() {
    UpdateLastSpinTime();
    if (m_pFreeGameEnter)
        static_cast<ChoiceGame_Choice*>(m_pFreeGameEnter.get())->selectFreeGame(FreeGamesWon());
}

// The total win starts from 0 and the look changes before the first free spin is entered.
void ChoiceGame_MainUILayer::CallBackSelectFreeGameEnd() {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(0, 1);
    ShowFreeGame(true);
    CallBackEnterFreeGame();
}

// A choice that is still pending counts as an unfinished game; continuing it opens the pop-up
// again.
PZGameLayer::Job ChoiceGame_MainUILayer::UnfinishedGame() {
    if (IsChoicePending()) return JobOf(&Slot_BaseMainUILayer::OnBtnContinueFreeGame);
    return Slot_LineGameUILayer::UnfinishedGame();
}

void ChoiceGame_MainUILayer::OnBtnContinueFreeGame(Ref* sender) {
    if (IsChoicePending()) return doShowEnterFreeGame(0);
    Slot_LineGameUILayer::OnBtnContinueFreeGame(sender);
}

// --- free games

void ChoiceGame_MainUILayer::ShowFreeGameLook(bool on) {
    Slot_LineGameUILayer::ShowFreeGameLook(on);
    ShowFreeGameScene(on);
}

void ChoiceGame_MainUILayer::ShowFreeGameScene(bool on) {
    ChangeSlotPicture(m_pBackground.get(), m_game.Own(on ? "freegame_bg.jpg" : "bg.jpg"));
}

Node* ChoiceGame_MainUILayer::CreateAddFreeGame(int) {
    return make<ChoiceGame_AddFreeGame>(this, FreeGamesWon(), m_game);
}

void ChoiceGame_MainUILayer::CallBackEnterFreeGame() {
    // The pop-up for added free games is still set here when more were won, so the counter takes
    // the new total first.
    if (m_pAddFreeGame) m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    Slot_LineGameUILayer::CallBackEnterFreeGame();
}

// The win given here only decides whether the tune plays; the amount shown is ShownTotalWin.
Node* ChoiceGame_MainUILayer::CreateFreeGameWin(int spins, int64_t win) {
    return CreateResult(spins, ShownTotalWin(), PlayLongTune(win > 0));
}

void ChoiceGame_MainUILayer::CallBackAllFlyEnd(int flight) {
    Close(m_pFlyGold);
    // Other flights only have their coins removed; those of the free games also bring back the
    // normal look, and then the round goes on.
    if (flight != kFreeGameCoins) return;
    ShowFreeGame(false);
    doCheckNextDothing(0);
}

}  // namespace SLOTCOMMON_NS
