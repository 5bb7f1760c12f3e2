/*
 * Builds and moves what stands around the reels: the side panel with its icons, the jackpot plates
 * and the pots. onEnter makes all but the icons and leaves panel, plates and pots unseen; the
 * entrance then calls apperFrameNode, setJpAppear and beginPenLevel to bring them in.
 * beginPenLevel copies the room's level of a pot into m_iPotLevel, the level on show, from which
 * later bursts start. After free games showFreeGameView can bring the two faded pots back by way
 * of setJBPappear.
 */
#include "slots/themes/fmyc/Fmyc_FrameUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fmyc/Fmyc_JackpotPlate.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr ThreePots::Colour kFreeGamePots[] = {ThreePots::kBlue, ThreePots::kGreen};
constexpr const char* kPotFlash = "pen_appear_eff";
constexpr float kBurstSeconds = 1.23f, kPotStays = 2.2f;

// The animations count levels from 1.
std::string PotLoop(int level) { return FormatText("pen_level_%d", level + 1); }

}  // namespace

void Fmyc_ItemIcon::onEnter() {
    PZGameLayer::onEnter();
    setCascadeOpacityEnabled(true);
    m_pAni = AddSkeleton(this, "eff_spine_fmyc_yazhu", {});
    m_pLocked = AddSlotPicture(this, "fmyc_main_icon6.png");
    m_pLocked->setVisible(false);
}

void Fmyc_ItemIcon::setIcon(int id) {
    constexpr int kLastUnlocked = 5;
    // std::exchange stores the new id and hands back the old one, so a repeated id returns here
    // and doesn't start the motion again.
    if (std::exchange(m_iIconId, id) == id) return;
    m_pLocked->setVisible(id > kLastUnlocked);
    m_pAni->setVisible(id <= kLastUnlocked);
    if (id > kLastUnlocked) return ChangeSlotPicture(m_pLocked.get(), FormatText("fmyc_main_icon%d.png", id));
    PlayMotion(m_pAni.get(), {FormatText("icon%d", id)});
}

// --- its parts

Fmyc_FrameUILayer::Fmyc_FrameUILayer(Slot_BaseMainUILayer* screen)
    : ThreePotsFrame(screen, {"eff_spine_fmyc_jbp", "pen_shouji_eff", "fmyc_scatter_add"}) {}

void Fmyc_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddPanel();
    Node* pots = Node::create();
    addChild(pots);
    AddPots(pots, 160, 190);
    for (const auto& pot : m_pPot) pot->setVisible(false);
    for (const auto& flash : m_pPotFlash) PlayMotion(flash.get(), {kPotFlash});
    AddJackpots();
}

// Opacity 0 on the node hides its children too, because it cascades, so one FadeIn on the node
// later shows the whole group.
Node* Fmyc_FrameUILayer::AddUnseen() {
    Node* node = Node::create();
    node->setCascadeOpacityEnabled(true);
    node->setOpacity(0);
    addChild(node);
    return node;
}

void Fmyc_FrameUILayer::AddPanel() {
    m_pFrameNode = AddUnseen();
    AddSlotPicture(m_pFrameNode.get(), "fmyc_main_text3.png", {450, 80});
    AddSlotPicture(m_pFrameNode.get(), "fmyc_main_text1.png", {-447, 80});
    AddSlotPicture(m_pFrameNode.get(), "fmyc_main_text2.png", {-445, -74});
}

void Fmyc_FrameUILayer::apperFrameNode() {
    m_pFrameNode->runAction(FadeIn::create(0.4f));
    for (size_t i = 0; i < m_pLegendIcon.size(); ++i) {
        m_pLegendIcon[i] = make<Fmyc_ItemIcon>();
        m_pLegendIcon[i]->setPosition(450, 26 - 50.0f * i);
        // The icon makes its skeleton and picture in onEnter, which addChild runs once the panel
        // is on stage. This must come before setItemValue, whose setIcon uses both.
        m_pFrameNode->addChild(m_pLegendIcon[i].get());
    }
    setItemValue(Local().m_iBetIndex);
}

void Fmyc_FrameUILayer::AddJackpots() {
    constexpr Fmyc_JackpotPlate::Place kPlaces[kJackpotLevels] = {
        {{410, 210}, true}, {{-410, 210}, false, true}, {{365, 267}, true, true}, {{-365, 267}, false}};
    m_pJackpotNode = AddUnseen();
    for (int level = kMiniJackpot; level <= kGrandJackpot; ++level) {
        const auto plate = Fmyc_JackpotPlate::Add(m_pJackpotNode.get(), level, kPlaces[level - 1]);
        // A lower level lies in front: level 1 gets order -1 and level 4 gets -4.
        plate.node->setLocalZOrder(-level);
        AddJackpot(plate.label, Fmyc_JackpotPlate::LabelWidth(level), Fmyc_JackpotPlate::kLabelScale);
    }
}

// Takes the symbols from Pots() and not from its parameter. Places without an icon are skipped, so
// a call before apperFrameNode changes nothing.
void Fmyc_FrameUILayer::setItemValue(int) {
    for (int i = 0; i < std::ssize(m_pLegendIcon); ++i)
        if (m_pLegendIcon[i]) m_pLegendIcon[i]->setIcon(Pots().SymbolAtBet(i + 1, 1));
}

// --- the pots

void Fmyc_FrameUILayer::beginPenLevel(int pot) {
    const int level = m_iPotLevel[pot] = Pots().potLevel[pot];
    m_pPot[pot]->setVisible(true);
    PlayMotion(m_pPot[pot].get(), {FormatText("pen_appear%d", level + 1), PotLoop(level)});
    PlayMotion(m_pPotFlash[pot].get(), {kPotFlash});
}

void Fmyc_FrameUILayer::runAniPotUpLevel(int pot, int from, int to) {
    if (from == to || from > ThreePots::kFullPot) return;
    Slot_BaseSound::PlayEffectSound("fmyc_bowl_up");
    // A target of 0 means one level up. From 2 to 0 gives level 3: unless that fills the pot,
    // "pen_level_3_4" plays and "pen_level_4" loops, as the names count from 1.
    const int level = to == 0 ? from + 1 : to;
    if (level == ThreePots::kFullPot) {
        PlayMotion(m_pPot[pot].get(), {FormatText("pen_level_%d_10_b", from + 1)});
        // Queued on the same track, so it follows the filling motion. This branch returns before
        // m_iPotLevel is raised; Burst, when it is the caller, sets that to 0.
        m_pPot[pot]->addAnimation(0, "pen_jp_bom", false);
        return Slot_BaseSound::PlayEffectSound("fmyc_close_trigger");
    }
    PlayMotion(m_pPot[pot].get(), {FormatText("pen_level_%d_%d", from + 1, level + 1), PotLoop(level)});
    ++m_iPotLevel[pot];
}

void Fmyc_FrameUILayer::Burst(int pot) {
    runAniPotUpLevel(pot, m_iPotLevel[pot], ThreePots::kFullPot);
    m_iPotLevel[pot] = 0;
}

void Fmyc_FrameUILayer::playEnterBonusEffect() {
    Burst(ThreePots::kRed);
    RunLater(this, kBurstSeconds, [this] {
        if (m_pMainUILayer) m_pMainUILayer->CallBackEnterBonusGame();
    });
    // At 2.23 s, one second after the screen was called, the red pot goes back to the loop of its
    // lowest level.
    RunLater(this, kBurstSeconds + 1,
             [this] { PlayMotion(m_pPot[ThreePots::kRed].get(), {.loop = PotLoop(0)}); });
}

void Fmyc_FrameUILayer::playEnterFreeGameEffect() {
    for (const ThreePots::Colour pot : kFreeGamePots) {
        if (!Pots().WasOpenedBy(pot)) continue;
        FadePot(pot == ThreePots::kBlue ? ThreePots::kGreen : ThreePots::kBlue, kPotStays);
        playExploreAniByType(pot);
    }
}

// Counted from the burst: the transition starts at 1.23 s, the pot fades from 3.53 to 3.83 s, and
// the loop of its lowest level starts at 5.33 s, when that fade is over.
void Fmyc_FrameUILayer::playExploreAniByType(int pot) {
    constexpr float kBurstOver = kBurstSeconds + 0.1f;
    Burst(pot);
    RunLater(this, kBurstSeconds, [this, pot] {
        ExSkeletonAnimation* transition = AddSkeleton(this, "eff_spine_fmyc_jpzc", {"zc_free"});
        transition->setScaleX(pot == ThreePots::kBlue ? 1 : -1);
        RemoveAfter(transition, SecondsOf(transition, "zc_free"));
    });
    FadePot(pot, kBurstOver + kPotStays);
    RunLater(this, kBurstOver + 4, [this, pot] { PlayMotion(m_pPot[pot].get(), {.loop = PotLoop(0)}); });
}

void Fmyc_FrameUILayer::FadePot(int pot, float delay) {
    m_pPot[pot]->runAction(Sequence::create(DelayTime::create(delay), FadeTo::create(0.3f, 0)));
}

void Fmyc_FrameUILayer::playContinueFreeGameEffect() {
    for (const int pot : kFreeGamePots) m_pPot[pot]->setOpacity(0);
}

void Fmyc_FrameUILayer::showFreeGameView(bool inFreeGames) {
    if (inFreeGames) return;
    if (Pots().bonusType > 0) m_pPot[ThreePots::kRed]->setVisible(true);
    resetPenSize();
    if (Local().m_baseInfo.iGameType == 0) setJBPappear();
}

void Fmyc_FrameUILayer::setJBPappear() {
    for (const int pot : kFreeGamePots) {
        // FadePot leaves the pot visible at opacity 0, and beginPenLevel sets just the visibility,
        // so the opacity has to come back here.
        m_pPot[pot]->setOpacity(255);
        beginPenLevel(pot);
    }
}

}  // namespace SLOTCOMMON_NS
