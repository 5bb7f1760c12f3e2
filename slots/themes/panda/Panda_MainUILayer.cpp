/*
 * Runs the main screen through a spin: TakeSpin picks what pays for it, GiveResult hands the
 * outcome to the reels, the rebound and stop reports add landing effects, and ShowResult starts
 * the wins. doCheckPopEffect then decides which feature is entered, paid or left, and is called
 * again after each one until nothing remains. Most branches depend on Mode(), which is the state
 * of the roller layer and so of the machines on show, while the spins still owed are read from the
 * logic's base info.
 */
#include "slots/themes/panda/Panda_MainUILayer.h"

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseRuleUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/panda/Panda_BottomUILayer.h"
#include "slots/themes/panda/Panda_EffectMain.h"
#include "slots/themes/panda/Panda_EffectZCSpin.h"
#include "slots/themes/panda/Panda_FrameUILayer.h"
#include "slots/themes/panda/Panda_RandomLayer.h"
#include "slots/themes/panda/Panda_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char *kBaseReelsPicture = "Panda_frame_kuang_bg.png",
                     *kMachinesPicture = "Panda_frame_kuang_bg2.png";

class Panda_RuleUILayer : public Slot_BaseRuleUILayer {
public:
    explicit Panda_RuleUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseRuleUILayer(
              screen, {.background = {{kPanel}},
                       .pages = Slot_RulePagesStyle::Numbered(3, {{{"panda_rule_word%d.png"}}}),
                       .dots = {.unlit = "panda_rule_point2.png",
                                .lit = "panda_rule_point1.png",
                                .first = {-60, -210},
                                .step = 60},
                       .previous = {.picture = "panda_rule_btn_jt.png", .place = {-230, -264}},
                       .next = {.picture = "panda_rule_btn_jt.png", .place = {230, -264}, .mirrored = true},
                       .close = {.picture = "panda_rule_btn_back.png", .place = {0, -264}}}) {}

protected:
    void onCreate() override {
        Node* title = AddSlotPicture(getChildByName(kPanel), "panda_rule_title1.png", {580, 540});
        // The second picture is a child of the first, so its place counts from the corner of that
        // title and not of the panel.
        AddSlotPicture(title, "panda_rule_title2.png", {260, 55});
    }

private:
    static constexpr const char* kPanel = "panda_rule_bg.png";
};

}  // namespace

// --- the screen

void Panda_MainUILayer::onCreate() {
    // The sheets come first because the pictures added below are looked up by name in them.
    for (const char* sheet : {"panda_icon.plist", "panda_mianui.plist", "panda_word_ui.plist",
                              "panda_rule.plist", "vornPlayerFlyCoin.plist"})
        AddPlist(sheet);
    const Vec2 reels{Middle().x, Panda::kReelsHeight};
    AddSlotPicture(this, "Panda_bg.jpg", Middle());
    AddSkeleton(this, "eff_spine_slot_panda_cj", {.loop = 0}, Middle());
    m_pReelsBackground = AddSlotPicture(this, kBaseReelsPicture, {Middle().x, 378});
    m_pRollerLayer = PutAt(this, make<Panda_RollerLayer>(this), reels);
    // The reels are put into a node that belongs to the roller layer, so that layer has to exist
    // before this loop.
    for (int column = 0; column < Panda::kColumns; ++column)
        AddReel(make<Panda_Roller>(this), column, Panda::PlaceOf(column, 1), {}, m_pRollerLayer->BaseReels());
    AddFrame(make<Panda_FrameUILayer>(this), {Middle().x, 390});
    AddEffects(make<Panda_EffectMain>(this), reels);
    AddBottomBar(make<Panda_BottomUILayer>(this));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    m_pZCSpin = PutAt(this, make<Panda_EffectZCSpin>(this), Middle());
    m_pRandomTable = PutAt(this, make<Panda_RandomLayer>(this), Middle(), 1);

    m_pNearWin = NearWin::Add(
        this, {.countsColumns = true,
               .follows = [this](int column) { return MayWinByScatters(column) || MayWinByCoins(column); },
               .longer = 120,
               .sound = "game_scatterlong",
               .soundDelay = 0.1f});
}

// The cast holds because onCreate adds a Panda_EffectMain and nothing else in this role. Before
// onCreate there is no object to refer to. The same goes for Frame().
Panda_EffectMain& Panda_MainUILayer::Effects() const {
    return static_cast<Panda_EffectMain&>(*m_pEffectMain.get());
}

Panda_FrameUILayer& Panda_MainUILayer::Frame() const {
    return static_cast<Panda_FrameUILayer&>(*m_pFrameUILayer.get());
}

Node* Panda_MainUILayer::CreateRules() { return make<Panda_RuleUILayer>(this); }

int Panda_MainUILayer::Mode() const { return m_pRollerLayer->GameState(); }

void Panda_MainUILayer::ShowMode(int mode) {
    // From here on Mode() answers with the new value, so music, reel reports and results follow
    // the new machines at once.
    m_pRollerLayer->SetGameState(mode);
    ChangeSlotPicture(m_pReelsBackground.get(),
                      mode == Panda::kBaseGame ? kBaseReelsPicture : kMachinesPicture);
}

std::string Panda_MainUILayer::MusicName(bool) const {
    // Indexed by Mode(), so the order base, free, bonus must match the values of the modes; a new
    // mode needs an entry here.
    constexpr const char* kByMode[] = {"panda_main_bg_loop", "panda_freegame_bg_loop", "panda_bonus_bg_loop"};
    return kByMode[Mode()];
}

void Panda_MainUILayer::ShowFreeGameLook(bool on) {
    // The old effects are cleared while Mode() still names the game being left; ShowMode comes
    // last and switches it.
    doRemoveItemEffect(0);
    m_pZCSpin->Cancel();
    m_pRollerLayer->ReSetLayerFlag();
    Frame().SetBonusExit();
    Frame().setBonusTimesNumber(-1, true);
    // Minus one stands for no count when the look is switched off; otherwise the panel gets the
    // spins left out of the total.
    Frame().setFreeAccumNumber(on ? Base().iFreeLeft : -1, Base().iFreeTotal);
    ShowMode(on ? Panda::kFreeGame : Panda::kBaseGame);
}

void Panda_MainUILayer::EmptyBar() {
    ForgetBag();
    m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kNoTip);
}

// --- entering

void Panda_MainUILayer::CallBackUserLoginOK() {
    PointAtRules();
    Slot_LineGameUILayer::CallBackUserLoginOK();
}

bool Panda_MainUILayer::HasUnfinishedBonusGame() {
    const PandaBaseInfo& info = Panda_GameLogic::m_baseInfo;
    // With 3 respins, no free spins left, a free total of 8 and a wheel level of 1, the answer is
    // false: the free games go on with another wheel, and the respins wait. With a free total of 0
    // the same respins would be resumed.
    const bool isInFreeGames = Base().iFreeTotal > 0 && info.iWheelLevel > 0;
    return info.iRespinLeft > 0 && Base().iFreeLeft < 1 && !isInFreeGames;
}

PZGameLayer::Job Panda_MainUILayer::UnfinishedGame() {
    // A waiting wheel is offered only when no bonus game goes before it; all other cases are left
    // to the base class.
    if (Panda_GameLogic::m_baseInfo.iWheelLevel > 0 && !HasUnfinishedBonusGame())
        return JobOf(&Panda_MainUILayer::OnBtnContinueRandomTable);
    return Slot_LineGameUILayer::UnfinishedGame();
}

// The feature is seen behind the offer to go on with it.
void Panda_MainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    // All three answers are taken before the base class runs, so that whatever it changes can't
    // turn a resumed game into a fresh one.
    const bool hasBonusGame = HasUnfinishedBonusGame();
    const bool hasFreeGames = Panda_GameLogic::m_baseInfo.iWheelLevel > 0 || Base().iFreeLeft > 0;
    const bool resumes = m_iMainUiType == kSpinIdle && (hasFreeGames || hasBonusGame);
    Slot_LineGameUILayer::NextFrameCheckFreeGame(sender);
    if (!resumes) return;
    // The screen stops counting as idle before the feature is rebuilt. A bonus game goes first if
    // both are open.
    m_iMainUiType = kSpinAsked;
    hasBonusGame ? doContinueEnterBonusGame() : ResumeFreeGames();
}

void Panda_MainUILayer::DoReplayGameStart() {
    // The replay is rewound and the wheel hidden before the base class starts, so that it begins
    // from the first step on a clear screen.
    Panda_GameLogic::shareGameLogic()->RewindReplay();
    m_pRandomTable->ShowRandomTable(false);
    Slot_LineGameUILayer::DoReplayGameStart();
}

// --- the spin

Slot_RespinBoard* Panda_MainUILayer::BoardInPlay() {
    return Mode() == Panda::kBaseGame ? nullptr : m_pRollerLayer->Machines();
}

void Panda_MainUILayer::resetRoll() {
    unschedule(&Slot_BaseMainUILayer::doShowOneLineEffect);
    // In the bonus game the effects outlive a single spin, so they aren't cleared between respins.
    if (Mode() != Panda::kBonusGame) doRemoveItemEffect(0);
}

void Panda_MainUILayer::doRemoveItemEffect(float) {
    m_pRollerLayer->ShowAllSymbols();
    Slot_LineGameUILayer::doRemoveItemEffect(0);
}

int Panda_MainUILayer::TakeSpin(int unitBet, int betNum) {
    // The order is the rule of payment: free spins, then respins, then the bet. With 2 free spins
    // and 3 respins, a free spin is used and the respins stay at 3. Only the last path reaches the
    // base class with the bet.
    if (Base().iFreeLeft > 0) {
        Logic()->UseFreeSpin();
        ShowFreeSpins();
        return kFreeSpin;
    }
    if (Panda_GameLogic::m_baseInfo.iRespinLeft < 1) return Slot_LineGameUILayer::TakeSpin(unitBet, betNum);
    Frame().setBonusTimesNumber(Panda_GameLogic::UseRespin(), false);
    LightLastOpenCell(0, 0);
    return Panda::kBonusGame;
}

void Panda_MainUILayer::GiveResult() {
    if (Mode() != Panda::kBaseGame) return m_pRollerLayer->SetResult();
    for (int column = 0; column < Panda::kColumns; ++column) {
        Reel<Panda_Roller>(column)->setGameResult();
        Reel(column)->setResultFlag(column, Logic()->m_iResultFlag);
    }
}

void Panda_MainUILayer::CallBackRollReBound(int reel) {
    // A report carries one number for machine and column together. In the base game the machine is
    // not used.
    const auto [machine, column] = Panda::ReelCode(reel);
    const bool isFast = m_iMainUiType == kSpinFastStop;
    const int lastMachine = Mode() == Panda::kBaseGame ? 0 : Panda::kMachines - 1;
    // On a fast stop the reels land together, so only the last column of the last machine sounds;
    // otherwise each reel does.
    if (!isFast || reel == Panda::ReelCode::Of(lastMachine, Panda::kColumns - 1))
        Slot_BaseSound::PlayEffectSound("game_reel_stop");
    // The landing shows are skipped on a fast stop, but CallBackRollReStop has no such exit and
    // still handles the coins and scatters.
    if (isFast) return;
    if (Mode() == Panda::kBaseGame) ShowLandedScatters(column);
    if (Mode() == Panda::kBonusGame) OnCoinReelRebound(machine, column);
}

bool Panda_MainUILayer::MayWinByScatters(int column) const {
    // One short of the win is enough for hope: if three scatters were needed, two up to this
    // column would do.
    return m_pNearWin->CountUpTo(column) >= Panda::kScattersToWin - 1;
}

bool Panda_MainUILayer::MayWinByCoins(int column) const {
    // The cells are stored column after column, so column 2 means the first three columns, or 3 *
    // kRows cells. They come from the result and not from the reels on screen.
    const auto landed = std::span(Rule().getSlotPrizeResult().iBonusPos).first((column + 1) * Panda::kRows);
    return std::ranges::count(landed, 1) >= Panda::kCoinsToWin - 1;
}

// Each of the two hopes holds the reels behind.
void Panda_MainUILayer::ShowLandedScatters(int column) {
    if (m_pNearWin->AnnounceScatter(column)) Effects().playItemShowSpeEffect(column, Panda::kScatter, true);
    if (!m_pNearWin->LightNext(column)) return;
    // Both may be true for one column, and then HoldReels is called twice.
    if (MayWinByScatters(column)) m_pNearWin->HoldReels(column);
    if (MayWinByCoins(column)) m_pNearWin->HoldReels(column);
}

void Panda_MainUILayer::CallBackRollReStop(int reel) {
    const auto [machine, column] = Panda::ReelCode(reel);
    if (Mode() == Panda::kBonusGame) OnCoinReelStop(machine, column);
    // CollectScatters answers for the whole column, so two scatters in it still give one sound.
    if (Mode() == Panda::kFreeGame && CollectScatters(machine, column, false))
        Slot_BaseSound::PlayEffectSound("game_scatter_2");
}

void Panda_MainUILayer::RemoveLandingEffects() {
    if (Mode() == Panda::kBaseGame) doRemoveItemEffect(0);
}

void Panda_MainUILayer::doShowActCoinEffect(float) {
    if (Mode() == Panda::kBaseGame) Slot_LineGameUILayer::doShowActCoinEffect(0);
}

// What still moves on the machines is waited for.
void Panda_MainUILayer::ShowResult() {
    // The bonus game waits 1.1 seconds and free games 2, but only if effects are still there;
    // without them the next step gets no delay.
    if (Mode() == Panda::kBonusGame)
        return RunStep(&Panda_MainUILayer::doBonusAllRollEnd,
                       Effects().GetAddEffectNodeCount() > 0 ? 1.1f : 0);
    if (Mode() == Panda::kFreeGame)
        return RunStep(&Panda_MainUILayer::doFreeAllRollEnd, Effects().getItemSpeEffectCount() > 0 ? 2 : 0);
    doShowAllLineEffect(0);
}

// --- its wins

void Panda_MainUILayer::doShowAllLineEffect(float) {
    // On the machines this step closes the round in its own way instead of showing the reels'
    // winning lines.
    if (Mode() == Panda::kBonusGame) return EndRespin();
    if (Mode() == Panda::kFreeGame) return ShowFreeGameWins();
    Slot_LineGameUILayer::doShowAllLineEffect(0);
}

void Panda_MainUILayer::doShowOneLineEffect(float) {
    // This one check asks the game type in the base info and not Mode().
    if (Base().iGameType == Panda::kBaseGame) Slot_LineGameUILayer::doShowOneLineEffect(0);
}

void Panda_MainUILayer::CallBackEndBigWin() {
    Slot_BaseSound::StopAllEffectSound();
    Slot_LineGameUILayer::CallBackEndBigWin();
}

void Panda_MainUILayer::CallBackLevelClose() {
    Slot_BaseSound::StopBackGroundMusic();
    PlayMusic();
    doAllAniEffectEnd(0);
}

void Panda_MainUILayer::doAllAniEffectEnd(float) {
    constexpr float kRing = 0.7f;
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    if (Mode() != Panda::kBaseGame) return doCheckPopEffect(0);
    // Scatters are looked at first, so a spin that wins both features rings only for the scatters.
    // The rings start at 0, 0.7 and 1.4 seconds, and the next step comes at 2.1, when the third
    // has had its time.
    if (result.iScatterCount >= Panda::kScattersToWin) {
        for (int ring = 0; ring < 3; ++ring) Slot_BaseSound::PlayEffectSound("panda_scatter3", ring * kRing);
        return ShowTrigger(Panda::kScatter, 3 * kRing);
    }
    if (result.iBonusCount < Panda::kCoinsToWin) return doCheckPopEffect(0);
    Slot_BaseSound::PlayEffectSound("panda_bonus_spinbutton");
    ShowTrigger(Panda::kCoin, 2.5f);
}

void Panda_MainUILayer::ShowTrigger(int symbol, float seconds) {
    for (int column = 0; column < Panda::kColumns; ++column)
        Effects().playItemShowSpeEffect(column, symbol, false);
    // The chain goes on only through this timer, which leads to doCheckPopEffect.
    scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, seconds);
}

// --- what follows them

// One spin may win both features: what is over is paid before the next one begins. Free games with another
// wheel aren't over, so respins wait for their end.
void Panda_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Panda_MainUILayer::doCheckPopEffect)) return;
    if (Base().iFreeLeft > 0) return doEnterFreeGame(0);
    const bool hasRespins = Panda_GameLogic::m_baseInfo.iRespinLeft > 0;
    const bool hasWheel = Panda_GameLogic::m_baseInfo.iWheelLevel > 0;
    if (Mode() == Panda::kBonusGame && !hasRespins) return doShowBonusGameResult(0);
    if (Mode() == Panda::kFreeGame && !hasWheel) return doShowFreeGameResult(0);
    // Say the base game wins 3 respins and a wheel: the respins are played first, their result is
    // shown once none are left, and a later call finds the wheel. In free games with another wheel
    // this line is passed over and the wheel opens.
    if (hasRespins && Mode() != Panda::kFreeGame) return doEnterBonusGame(0);
    if (hasWheel) return doShowCrossAniToRandom(0);
    doCheckNextDothing(0);
}

void Panda_MainUILayer::CallBackAllFlyEnd(int) {
    Close(m_pFlyGold);
    // The feature has to be left before the next check. Still in its mode with nothing left to
    // play, doCheckPopEffect would show its result once more.
    ShowFreeGame(false);
    doCheckPopEffect(0);
}

// --- for the test panel

void Panda_MainUILayer::CallBackTestButton(int button) {
    enum { kOpenWheel, kStopWheel, kHideWheel, kFirstSymbol, kClear = 8 };
    constexpr const char* kTestNode = "test";
    constexpr const char* kSkeletons[] = {"eff_spine_slot_panda_ji", "eff_spine_slot_panda_lianhua",
                                          "eff_spine_slot_panda_zhuzi", "eff_spine_slot_panda_door"};
    if (button == kOpenWheel) {
        m_pRandomTable->InitTableNumber(1);
        m_pRandomTable->ShowRandomTable(true, true);
    }
    if (button == kStopWheel) m_pRandomTable->SetRunResult(1, 2);
    if (button == kHideWheel) m_pRandomTable->ShowRandomTable(false);
    // Buttons 3 to 6 pick from the four skeletons, so 5 shows the third; 7 does nothing. They all
    // get the same name and may pile up, which is why clearing repeats until none is found.
    if (button >= kFirstSymbol && button - kFirstSymbol < std::ssize(kSkeletons))
        AddSkeleton(this, kSkeletons[button - kFirstSymbol], {.loop = 0}, Middle())->setName(kTestNode);
    while (button == kClear && getChildByName(kTestNode)) removeChildByName(kTestNode);
}

}  // namespace SLOTCOMMON_NS
