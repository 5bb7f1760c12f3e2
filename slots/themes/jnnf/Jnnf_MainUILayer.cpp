/*
 * Builds the screen from back to front and answers what the shared flow asks of a theme: which
 * unfinished game to resume, where a cell lies, which pop-ups to create and what follows a spin.
 * After a spin, control passes through ShowResult to doAllAniEffectEnd. There the oxen play first
 * if an ox game is running, and otherwise the pop-up check is scheduled. The weak references to
 * the board and the oxen decide between these paths, so they must be empty outside an ox game.
 */
#include "slots/themes/jnnf/Jnnf_MainUILayer.h"

#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/jnnf/Jnnf_BonusLayer.h"
#include "slots/themes/jnnf/Jnnf_BottomUILayer.h"
#include "slots/themes/jnnf/Jnnf_EffectMain.h"
#include "slots/themes/jnnf/Jnnf_FrameUILayer.h"
#include "slots/themes/jnnf/Jnnf_GameLogic.h"
#include "slots/themes/jnnf/Jnnf_Oxen.h"
#include "slots/themes/jnnf/Jnnf_PopUps.h"
#include "slots/themes/jnnf/Jnnf_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the screen

void Jnnf_MainUILayer::onCreate() {
    for (const char* sheet :
         {"jnnf_base_word.plist", "jnnf_frame_ui.plist", "jnnf_sprite_ui2.plist", "jnnf_jp_icon.plist",
          "jnnf_rule_ui.plist", "lanterns47_frame_u.plist", "slot_tipUI_cow.plist"})
        AddPlist(sheet);
    AddBackgrounds();
    Node* root = m_pRootNode.get();
    m_pBgAni = AddSkeleton(root, "slot_bgEff_cow", {.loop = "base"});
    AddFrame(make<Jnnf_FrameUILayer>(this), {}, root);
    m_pReels = Node::create();
    root->addChild(m_pReels.get());
    // Columns are 130 apart around the middle: column 0 is at x -260, column 2 at 0 and column 4
    // at 260.
    for (int column = 0; column < ThreePots::kColumns; ++column)
        AddReel(make<Jnnf_Roller>(this), column, Vec2(130 * column - 260, Jnnf::BoardLift() - 297), {},
                m_pReels.get());
    AddEffects(make<Jnnf_EffectMain>(this), {0, Jnnf::BoardLift() - 300}, root);
    // The ox game later adds its board to the same root with the default order 0. Order 1 keeps
    // the effects, and the oxen inside them, above that board.
    Effects().setLocalZOrder(1);
    AddBottomBar(make<Jnnf_BottomUILayer>(this));
    m_pBottomUILayer->setPositionY(-2);
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
}

// The cast isn't checked. It relies on onCreate having added a Jnnf_EffectMain, so call it only
// after that.
Jnnf_EffectMain& Jnnf_MainUILayer::Effects() const {
    return static_cast<Jnnf_EffectMain&>(*m_pEffectMain.get());
}

Jnnf_FrameUILayer& Jnnf_MainUILayer::Frame() const {
    return static_cast<Jnnf_FrameUILayer&>(*m_pFrameUILayer.get());
}

void Jnnf_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    ColourScatters();
    for (int pot = 0; pot < ThreePots::kPots; ++pot) Frame().beginPenLevel(pot);
    ShowJackpots();
    OpenWith(make<Jnnf_EffectEnter>(this), "jnnf_opening");
}

void Jnnf_MainUILayer::CallBackUserLoginOK() {
    if (!Logic()->IsInReplayGame()) m_pBottomUILayer->showRuleTips({-230, 130}, kArrowBottom, 0);
    ThreePotsUILayer::CallBackUserLoginOK();
}

// The room's stage says what goes on, whatever respins it counts.
PZGameLayer::Job Jnnf_MainUILayer::UnfinishedGame() {
    const int stage = Jnnf_GameLogic::m_baseInfo.bonusStage;
    // The pick is asked about first, so when a pick and an ox game are both open the pick is
    // resumed. An empty Job means that there's nothing to resume.
    if (HasUnfinishedBonusGame()) return JobOf(&Slot_BaseMainUILayer::OnBtnContinueBonusGame);
    if (stage == Jnnf::kInOxGame || stage == Jnnf::kBeforeBoth)
        return JobOf(&Slot_BaseMainUILayer::OnBtnContinueFreeGame);
    return CheckContinueBuyFeatureGame() ? JobOf(&Slot_BaseMainUILayer::OnBtnContinueBuyFeatureGame) : Job();
}

// An ox game that waits behind the pick begins afterwards.
void Jnnf_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    CallBackSetActBottomVisiable(false);
    m_iMainUiType = kSpinStopped;
    doEnterBonusGame(0);
}

Vec2 Jnnf_MainUILayer::PlaceOfCell(int column, int row) {
    // Offsets count from the effects node: column 2, row 1 gives (0, 0), and column 0, row 0 gives
    // (-260, 125). Rows count downwards.
    return Middle() + Effects().getPosition() + Vec2(130 * column - 260, 125 - 125 * row);
}

Node* Jnnf_MainUILayer::CreateRules() { return make<Jnnf_RuleUILayer>(this); }

Node* Jnnf_MainUILayer::CreatePick() { return make<Jnnf_BonusLayer>(this); }

Node* Jnnf_MainUILayer::CreateJackpotCard(int bonusType, int64_t coins) {
    return make<Jnnf_EffectBonusWin>(this, bonusType, coins);
}

// By the coin that has won, whether or not it has climbed.
int Jnnf_MainUILayer::HistoryKindOf(int bonusType) const {
    // The remainder drops the ten of a coin that has climbed, so 1 and 11 give the same kind.
    // Remainders above kGrandJackpot count as that one.
    return std::min<int>(bonusType % 10, kGrandJackpot) + 3;
}

// --- after a spin

// Scatters get a moment before the lines.
void Jnnf_MainUILayer::ShowResult() {
    // Ox games and free spins skip the lines. The pointer names the base method, but the call is
    // virtual and reaches the override below.
    if (m_pBoard || IsFreeSpin()) return scheduleOnce(&Slot_BaseMainUILayer::doAllAniEffectEnd, 0.9f);
    RunStep(&Slot_BaseMainUILayer::doShowAllLineEffect, Effects().getItemEffectCount() > 0 ? 0.6f : 0);
}

void Jnnf_MainUILayer::doAllAniEffectEnd(float) {
    // What follows an ox respin waits for this callback, so the jackpot and the end of the game
    // are looked at after the last ox has collected.
    if (m_pBoard && m_pOxen) return m_pOxen->playJinNiuFuAniEffect([this] { CallBackFreeGameAniEnd(); });
    scheduleOnce(&Slot_BaseMainUILayer::doCheckPopEffect, 0.2f * LastScatterColumn());
}

}  // namespace SLOTCOMMON_NS
