/*
 * Builds Pearl's screen and drives it through spins and free games. While the reels stop, a
 * gapless run of scatters can hold the next ones; afterwards ShowResult plays pearls and
 * multipliers as one timed sequence that ends with the line wins. Free games add the wild's part
 * of the frame, which is switched on as they begin and off before their result is shown.
 */
#include "slots/themes/pearl/Pearl_MainUILayer.h"

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/pearl/Pearl_BottomUILayer.h"
#include "slots/themes/pearl/Pearl_EffectMain.h"
#include "slots/themes/pearl/Pearl_FrameUILayer.h"
#include "slots/themes/pearl/Pearl_PopUps.h"
#include "slots/themes/pearl/Pearl_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the screen

Pearl_MainUILayer::Pearl_MainUILayer() : ChoiceGame_MainUILayer(PearlStyle()) {}

void Pearl_MainUILayer::onCreate() {
    constexpr float kBoardScale = 1.05f;
    AddPlist("pearl_sprite_ui.plist");
    AddPlist("pearl_game_ui.plist");
    AddBackground();
    AddReels<Pearl_Roller>({Middle().x - 350, 352}, m_game.reelWidth);
    AddFrame(make<Pearl_FrameUILayer>(this), {Middle().x, 370});
    AddEffects(make<Pearl_EffectMain>(this), {Middle().x, 352});
    // Reels, frame and effects share one scale so that they stay aligned. This has to follow the
    // calls that add them.
    for (const auto& reel : m_pRoller) reel->setScale(kBoardScale);
    Frame().setScale(kBoardScale);
    Effects().setScale(kBoardScale);
    AddBottomBar(make<Pearl_BottomUILayer>(this));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    // True if columns 0 up to this one all have scatters and there are at least two of them: for
    // column 1 the run must be 2.
    m_pNearWin = AddNearWin([](int column) { return column > 0 && ScatterRun(column) > column; });
}

Pearl_FrameUILayer& Pearl_MainUILayer::Frame() const {
    // Relies on onCreate having given AddFrame a Pearl_FrameUILayer; before that there is nothing
    // to refer to.
    return static_cast<Pearl_FrameUILayer&>(*m_pFrameUILayer.get());
}

void Pearl_MainUILayer::DoReplayGameStart() {
    CallBackPearlDisappear();
    ChoiceGame_MainUILayer::DoReplayGameStart();
}

// --- the spin

void Pearl_MainUILayer::CallBackPearlDisappear() { Frame().setPearlMultiples(1, false); }

void Pearl_MainUILayer::CallBackGameInfoNotice() {
    ChoiceGame_MainUILayer::CallBackGameInfoNotice();
    // The pearl comes with the notice already; its multiplier follows in MultipleSteps, once the
    // result is shown.
    if (!Pearl_GameLogic::MultiplyingCells(Pearl::kPearl).empty())
        Frame().setPearlState(Pearl_FrameUILayer::kPearlComes);
}

// Stops at the first column without a scatter or after the given one, so the result lies between 0
// and column + 1. With scatters in columns 0, 1 and 3, ScatterRun(3) is 2.
int Pearl_MainUILayer::ScatterRun(int column) {
    int run = 0;
    while (run <= column && Rule().getSlotPrizeResult().iScatterCols[run] > 0) ++run;
    return run;
}

void Pearl_MainUILayer::CallBackRollReBound(int column) {
    Slot_BaseSound::PlayEffectSound("pearl_reel_stop");
    // After a fast stop the sound is all that a reel gets: no pearl effect and no waiting for
    // scatters.
    if (m_iMainUiType == kSpinFastStop) return;
    Effects().playItemShowSpeEffect(column, Pearl::kPearl, 0);
    if (IsFreeSpin()) return;
    // A run no longer than the column's index means a gap at this reel or before it. ScatterRun(2)
    // == 2 says that column 2 has no scatter, so the waiting ends.
    if (ScatterRun(column) <= column) return m_pNearWin->End();
    if (column == Columns() - 1) return;
    ShowLanded(column, ChoiceGame::kScatter, column + 1);
    if (m_pNearWin->LightNext(column)) m_pNearWin->HoldReels(column);
}

void Pearl_MainUILayer::ShowResult() {
    ShowPearls();
    Steps steps = MultipleSteps();
    // With nothing to multiply the lines are shown at once. Otherwise they are appended to the
    // same sequence, so they cannot overtake the last multiplier.
    if (steps.empty()) return doShowAllLineEffect(0);
    steps.emplace_back(DelayTime::create(0.3f));
    steps.emplace_back(CallFunc::create([this] { doShowAllLineEffect(0); }));
    runAction(Sequence::create(std::move(steps)));
}

void Pearl_MainUILayer::ShowPearls() {
    auto& effects = Effects<Pearl_EffectMain>();
    for (int cell = 0; cell < Pearl::kCells; ++cell)
        if (effects.FallenSymbol(cell) == Pearl::kPearl)
            effects.playPearlSymbolEffect(effects.ColumnOf(cell), effects.RowOf(cell));
    // A second pass for the flagged pearls alone; the first one covers each fallen pearl, flagged
    // or not.
    for (const int cell : Pearl_GameLogic::MultiplyingCells(Pearl::kPearl))
        effects.playRuleItemShowEffect(effects.ColumnOf(cell), effects.RowOf(cell), Pearl::kPearl);
}

Steps Pearl_MainUILayer::MultipleSteps() {
    constexpr float kFlight = 0.7f;
    // Copied now, because the steps run later, and in 64 bits, so that the product with the wild's
    // multiple is 64 bits wide too.
    const int64_t pearl = Pearl_GameLogic::m_gameInfo.iPearlMultiple;
    const int wild = Pearl_GameLogic::m_gameInfo.iWildMultiple;
    const auto showWild = [this, wild] { Frame().setWildlState(Pearl_FrameUILayer::kWildMultiplies, wild); };
    Steps steps;
    const auto after = [&steps](float seconds, std::function<void()> step) {
        steps.emplace_back(DelayTime::create(seconds));
        steps.emplace_back(CallFunc::create(std::move(step)));
    };
    if (Pearl_GameLogic::MultiplyingCells(Pearl::kPearl).empty()) {
        // Without a multiplying pearl the wild is shown alone, and in free games only.
        if (IsFreeSpin() && !Pearl_GameLogic::MultiplyingCells(kWildSymbol).empty()) after(0.2f, showWild);
        return steps;
    }
    // Each delay counts from the step before it. In free games with a pearl of 3 and a wild of 5,
    // the 3 and the wild's 5 appear at 0.7 s, the wild's effect plays at 1.4 s, and 15 replaces
    // the 3 at 2.1 s.
    after(kFlight, [this, pearl] { Frame().setPearlMultiples(pearl, true); });
    if (!IsFreeSpin()) return steps;
    after(0, showWild);
    after(kFlight, [this] { Effects().playRuleItemShowEffect(0, 0, kWildSymbol); });
    after(kFlight, [this, both = pearl * wild] { Frame().setPearlMultiples(both, true); });
    return steps;
}

// --- free games

int Pearl_MainUILayer::FreeGamesWon() const { return Pearl_GameLogic::m_baseInfo.iFreeWon; }

float Pearl_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    const float seconds = ChoiceGame_MainUILayer::ShowFreeGameTrigger(isAdded);
    // A time of 0 from the base means no scatter effects here. The run is taken over all columns,
    // so scatters after a gap are left out.
    for (int column = 0; seconds > 0 && column < ScatterRun(Columns() - 1); ++column)
        Effects().playItemShowEffect(column, ChoiceGame::kScatter);
    return seconds;
}

Node* Pearl_MainUILayer::CreateFreeGameEnter(int) { return make<Pearl_EffectFreeGameEnter>(this); }

void Pearl_MainUILayer::CallBackAniFire() {
    constexpr int kInFrontOfAll = 20231207;
    // Null if the offer is outside the table; the fire of offer 0 is then played instead.
    const Pearl_Offer* chosen = Pearl_Offer::Chosen();
    FlashSkeleton(this, Pearl::kChoiceSkeleton, (chosen ? chosen : Pearl_Offer::Of(0))->fire, Middle(),
                  kInFrontOfAll);
    Slot_BaseSound::PlayEffectSound("pearl_enter_free");
}

void Pearl_MainUILayer::ShowFreeGameScene(bool on) {
    ChoiceGame_MainUILayer::ShowFreeGameScene(on);
    Frame().setWildTitle(on);
    Frame().setWildlState(on ? Pearl_FrameUILayer::kWildWaits : Pearl_FrameUILayer::kWildHidden, 0);
}

void Pearl_MainUILayer::CallBackEnterFreeGame() {
    Frame().setPearlState(Pearl_FrameUILayer::kPearlHidden);
    Frame().setWildlState(Pearl_FrameUILayer::kWildWaits, 0);
    Frame().setWildTitle(true);
    ChoiceGame_MainUILayer::CallBackEnterFreeGame();
}

void Pearl_MainUILayer::doShowFreeGameResult(float) {
    // Takes the wild and its title off the frame before the result comes up.
    ShowFreeGameScene(false);
    ChoiceGame_MainUILayer::doShowFreeGameResult(0);
}

Node* Pearl_MainUILayer::CreateResult(int spins, int64_t win, float) {
    constexpr float kCountSeconds = 10;
    return make<Pearl_EffectFreeGameWin>(this, spins, win, kCountSeconds);
}

}  // namespace SLOTCOMMON_NS
