/*
 * Runs the main screen from its entrance to the end of a spin, and keeps the wilds on show in step
 * with the bet. onCreate builds the parts and hides reels and bars; NextFramePlayEnterEffect
 * brings them in by stages, and CallBackUserLoginOK turns on m_bFollowsBets, without which no
 * note's wilds are drawn. A changed bet takes its wilds from Fmyc_GameLogic's notes, or asks the
 * room and waits for CallBackJPInfoNotice. In a spin, TakeSpin lifts the old wilds, GiveResult
 * sends in the new ones and AfterWins sets the wait before the end.
 */
#include "slots/themes/fmyc/Fmyc_MainUILayer.h"

#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/fmyc/Fmyc_Bars.h"
#include "slots/themes/fmyc/Fmyc_BonusLayer.h"
#include "slots/themes/fmyc/Fmyc_EffectMain.h"
#include "slots/themes/fmyc/Fmyc_FrameUILayer.h"
#include "slots/themes/fmyc/Fmyc_GameLogic.h"
#include "slots/themes/fmyc/Fmyc_PopUps.h"
#include "slots/themes/fmyc/Fmyc_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

void HideUntilEntrance(Node* part) {
    // Cascading must reach the deeper children too, or they would stay in sight while the part is
    // at opacity 0.
    Slot_BaseMainUILayer::enableCascadeOpacityRecursively(part);
    part->setOpacity(0);
}

void FadeInAtEntrance(Node* part) { part->runAction(FadeIn::create(0.4f)); }

}  // namespace

// --- the screen

void Fmyc_MainUILayer::onCreate() {
    for (const char* sheet :
         {"fmyc_base_word.plist", "fmyc_sprite_ui.plist", "fmyc_jp_icon.plist", "lanterns47_frame_u.plist",
          "fmyc_free_ui.plist", "vk_slot_fmyc_load_word.plist"})
        AddPlist(sheet);
    AddBackgrounds();
    // Starts low and enlarged; the entrance moves it to the middle at scale 1 within one second.
    m_pMainBg->setPositionY(-255);
    m_pMainBg->setScale(2.4f);
    Node* root = m_pRootNode.get();
    m_pBgAni = AddSkeleton(root, "eff_spine_fmyc_bg", {});
    m_pEnterAniJz = AddSkeleton(root, "eff_spine_fmyc_ruchang_jz", {});
    AddFrame(make<Fmyc_FrameUILayer>(this), {}, root);
    for (int column = 0; column < ThreePots::kColumns; ++column)
        AddReel(make<Fmyc_Roller>(this), column, {Fmyc::kCellWidth * column - 312, -60}, {}, root);
    AddEffects(make<Fmyc_EffectMain>(this), {}, root);
    ColourScatters();
    AddBottomBar(make<Fmyc_BottomUILayer>(this));
    m_pEnterAniUp = AddSkeleton(this, "eff_spine_fmyc_ruchang_up", {}, Middle());
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));

    // Done once reels and bars have been added; the stages of the entrance fade them in again.
    std::ranges::for_each(Reels(), HideUntilEntrance);
    HideUntilEntrance(m_pTopUILayer.get());
    HideUntilEntrance(m_pBottomUILayer.get());
    m_fFadeInTime = 0.6f;
    m_fFadeInDelay = 1;
}

Fmyc_GameLogic& Fmyc_MainUILayer::Own() { return *Fmyc_GameLogic::shareGameLogic(); }

Fmyc_EffectMain& Fmyc_MainUILayer::Effects() const {
    return static_cast<Fmyc_EffectMain&>(*m_pEffectMain.get());
}

Fmyc_FrameUILayer& Fmyc_MainUILayer::Frame() const {
    return static_cast<Fmyc_FrameUILayer&>(*m_pFrameUILayer.get());
}

std::vector<Fmyc_Roller*> Fmyc_MainUILayer::Reels() const {
    std::vector<Fmyc_Roller*> reels;
    for (int column = 0; column < ThreePots::kColumns; ++column) reels.push_back(Reel<Fmyc_Roller>(column));
    return reels;
}

void Fmyc_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    GreetPlayer();
    ShowJackpots();
    m_pMainBg->runAction(Spawn::create(MoveTo::create(1, Vec2()), ScaleTo::create(1, 1)));
    RunStages(m_pEnterAniJz.get(), {"animation"}, EntranceStages());
    PlayMotion(m_pEnterAniUp.get(), {"animation"});
    Slot_BaseSound::PlayEffectSound("fmyc_entergame");
    m_pEnterEffect = make<Fmyc_EffectEnter>(this);
    AddInMiddle(m_pEnterEffect.get());
    Slot_BaseSound::PlayEffectSound("fmyc_opening");
    RunLater(this, 1.5f, [this] { Logic()->IsInReplayGame() ? DoReplayLogin() : LetPlayerBegin(); });
}

// Pairs names with what they set off, for RunStages to use with the motion of m_pEnterAniJz. The
// lambdas hold this, and look up the frame, effects and reels when they run.
SkeletonStages Fmyc_MainUILayer::EntranceStages() {
    const auto bars = [this] {
        FadeInAtEntrance(m_pTopUILayer.get());
        FadeInAtEntrance(m_pBottomUILayer.get());
    };
    const auto board = [this] {
        Frame().beginPenLevel(ThreePots::kRed);
        Frame().apperFrameNode();
        Effects().appearScatterEffAni();
        Effects().appearWildEffAni();
        std::ranges::for_each(Reels(), FadeInAtEntrance);
    };
    const auto otherPots = [this] {
        for (const int pot : {ThreePots::kBlue, ThreePots::kGreen}) Frame().beginPenLevel(pot);
    };
    return {{"ui", bars}, {"jp", [this] { Frame().setJpAppear(); }}, {"jbp", board}, {"jbp2", otherPots}};
}

void Fmyc_MainUILayer::CallBackUserLoginOK() {
    Close(m_pEnterEffect);
    // A replay stops here: m_bFollowsBets isn't set, so no bet's wilds are fetched and the music
    // isn't started from here.
    if (Logic()->IsInReplayGame()) return;
    m_bFollowsBets = true;
    // Has to follow the flag, since setWildResult draws nothing while it is false.
    FetchWilds();
    PlayMusic();
}

void Fmyc_MainUILayer::DoReplayGameStart() {
    // Notes kept from earlier spins would otherwise lend their wilds to a replayed paid spin, as
    // UpdateWildResult starts from the note.
    Own().ForgetNotes();
    ThreePotsUILayer::DoReplayGameStart();
}

Vec2 Fmyc_MainUILayer::PlaceOfCell(int column, int row) {
    return Middle() + Vec2(Fmyc::kCellWidth * column - 323, 97 - Fmyc::kCellHeight * row);
}

Node* Fmyc_MainUILayer::CreateRules() { return make<Fmyc_RuleUILayer>(this); }

Node* Fmyc_MainUILayer::CreatePick() { return make<Fmyc_BonusLayer>(this); }

Node* Fmyc_MainUILayer::CreateJackpotCard(int bonusType, int64_t coins) {
    return make<Fmyc_EffectBonusWin>(this, bonusType, coins);
}

// Both ways to the double GRAND are one kind.
int Fmyc_MainUILayer::HistoryKindOf(int bonusType) const { return std::min(bonusType, 14) + 3; }

// --- the wilds

void Fmyc_MainUILayer::CallBackUpdateFrame() {
    ThreePotsUILayer::CallBackUpdateFrame();
    if (!m_bFollowsBets) return;
    resetRoll();
    FetchWilds();
}

// A known note is drawn at once. Otherwise the old bet's wilds go away first, so that they aren't
// seen under the new bet while the room's answer is on its way.
void Fmyc_MainUILayer::FetchWilds() {
    if (Own().HasNote()) return setWildResult();
    RemoveWilds();
    Own().SendChangeBetReq();
}

// The player may have been quicker than the room.
void Fmyc_MainUILayer::CallBackJPInfoNotice() {
    // HasNote looks at the present bet, so an answer for a bet that the player has left is kept in
    // the map but finds nothing to draw here unless the present bet has a note too.
    if (!m_bFollowsBets || !Own().HasNote() || HasFreeGameLook()) return;
    setWildResult();
    // TakeSpin made the climb before these wilds were there, so they do it now.
    if (m_iMainUiType == kSpinRolling) LetWildsClimb();
}

void Fmyc_MainUILayer::setWildResult() {
    RemoveWilds();
    if (!m_bFollowsBets) return;
    Effects().addWildEff(Own().Note().wildState);
    for (Fmyc_Roller* reel : Reels()) reel->setWildBgAppear(Own().Note().wildState, false);
}

void Fmyc_MainUILayer::RemoveWilds() {
    Effects().removeWildEffect();
    for (Fmyc_Roller* reel : Reels()) reel->setWildBgDisAppear();
}

void Fmyc_MainUILayer::LetWildsClimb() {
    Effects().gameBeginUpWild();
    for (Fmyc_Roller* reel : Reels()) reel->setWildBgUp();
}

// --- the spin

int Fmyc_MainUILayer::TakeSpin(int unitBet, int betNum) {
    const int kind = ThreePotsUILayer::TakeSpin(unitBet, betNum);
    // Paid spins lift the wilds; free spins clear the bet's wilds and show the spins left; other
    // kinds leave both alone.
    if (kind == kPaidSpin) LetWildsClimb();
    if (kind != kFreeSpin) return kind;
    RemoveWilds();
    ShowSpinsLeft();
    return kind;
}

void Fmyc_MainUILayer::startRoll() {
    Effects().removeScatterEff();
    ThreePotsUILayer::startRoll();
}

void Fmyc_MainUILayer::GiveResult() {
    const FmycGameInfo& result = Fmyc_GameLogic::m_gameInfo;
    ThreePotsUILayer::GiveResult();
    Effects().gameBeginFlyWild(result.wildMarks);
    for (Fmyc_Roller* reel : Reels()) reel->setWildBgAppear(result.wildMarks, true);
    // Two scatters with 1 extra spin each raise the sum by 2; cells without a valid value add 0.
    for (int cell = 0; cell < ThreePots::kCells; ++cell)
        m_iSpinsInFlight += Fmyc_GameLogic::ExtraSpinsOn(cell);
}

void Fmyc_MainUILayer::CallBackRollReBound(int) {
    if (m_iMainUiType != kSpinFastStop) Slot_BaseSound::PlayEffectSound("fmyc_ReelStop");
}

void Fmyc_MainUILayer::CallBackAllRollStop() {
    if (m_iMainUiType == kSpinFastStop) Effects().hideSmallWildEff();
    ThreePotsUILayer::CallBackAllRollStop();
}

void Fmyc_MainUILayer::doShowAllLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();  // the last one is all of them
    bool hasWildWon = false;
    // With fewer than two entries there is no won line to look at, and the loop doesn't start.
    for (int cell = 0; cell < ThreePots::kCells && lines.size() > 1; ++cell)
        hasWildWon |= lines.back().iCells[cell] > 0 && Rule().getItemId(cell) == kWildSymbol;
    if (hasWildWon) Slot_BaseSound::PlayEffectSound("fmyc_main_horse_win");
    ThreePotsUILayer::doShowAllLineEffect(0);
}

// Where no lines have taken their time, coins and wilds get theirs to arrive.
void Fmyc_MainUILayer::AfterWins() {
    // The comparison yields 0 or 1, so new wilds alone count as column 1.
    const int column =
        std::max<int>(LastScatterColumn(), std::ranges::max(Fmyc_GameLogic::m_gameInfo.wildMarks) > 0);
    const bool waits = Rule().getSlotPrizeLine().size() < 2 && column > 0;
    // A last scatter in column 3 gives 0.8 + 0.6 = 1.4 s, and wilds alone give 1 s. With won
    // lines, or with column 0, no wait is added.
    scheduleOnce(&Slot_BaseMainUILayer::doAllAniEffectEnd, waits ? 0.8f + 0.2f * column : 0);
}

}  // namespace SLOTCOMMON_NS
