/*
 * Draws and animates the pots, the jackpot plates and the row of upgraded symbols around the
 * reels. A pot shows its level by standing frozen at a moment of one animation; m_iPotLevel counts
 * the level, while m_iPose holds the one last posed and can lag behind during a rise. Whatever
 * moves a pot's skeleton must first set its time scale back to 1. Full pots go through Burst, then
 * lead to the picking game or to the ox game. Afterwards showFreeGameView and setJBPappear bring
 * the pots back.
 */
#include "slots/themes/jnnf/Jnnf_FrameUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/families/threepots/ThreePotsUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jnnf/JnnfProtocol.h"
#include "slots/themes/jnnf/Jnnf_JackpotPlate.h"
#include "slots/themes/jnnf/Jnnf_Roller.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kUpSymbolSkeleton = "eff_spine_jnnf_allup";
// The highest level at which a pot can be posed. kFullPot, one above it, has no pose: it marks a
// pot that closes.
constexpr int kBrim = ThreePots::kFullPot - 1;
// Moments of "pen_level", indexed by level. They aren't evenly spaced: the first four steps last
// 0.0156 seconds, the later ones about 0.078.
constexpr float kPoseSeconds[kBrim + 1] = {0,       0.0156f, 0.0312f, 0.0468f, 0.0624f,
                                           0.1404f, 0.2184f, 0.2964f, 0.3744f, 0.45f};
constexpr float kPotDistance = 220, kPotY = -10;

}  // namespace

void Jnnf_ItemIcon::onEnter() {
    PZGameLayer::onEnter();
    m_pAni = make<Jnnf_AniUpSymbol>(kUpSymbolSkeleton, 1);
    addChild(m_pAni.get());
}

void Jnnf_ItemIcon::setIcon(int id) {
    // The new id is stored and the old one compared in one step, so the same symbol again neither
    // rebuilds the picture nor flashes. A new id needs m_pAni, which onEnter makes.
    if (std::exchange(m_iIconId, id) == id) return;
    Sprite* symbol = CreateSlotPicture(FormatText(Jnnf_Icon::kFrame, id));
    symbol->setScale(0.25f);
    m_pAni->CallBackAniStartBySlot("icon", symbol, false);
    FlashSkeleton(this, kUpSymbolSkeleton, 2, {}, 50);
}

// --- its parts

Jnnf_FrameUILayer::Jnnf_FrameUILayer(Slot_BaseMainUILayer* screen)
    : ThreePotsFrame(screen, {Jnnf::kPotSkeleton, "pen_shouji", "jnnf_scatter_add"}) {}

void Jnnf_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pPotRoot = Node::create();
    addChild(m_pPotRoot.get(), 2);
    m_pRespinFrame =
        AddSkeleton(this, Jnnf::kRespinSkeleton, {.loop = "z_pan_lan_loop"}, Vec2(0, Jnnf::BoardLift() - 13));
    AddPots(m_pPotRoot.get(), kPotDistance, Jnnf::BoardLift() + kPotY);
    for (int pot = 0; pot < ThreePots::kPots; ++pot) {
        PosePot(pot, 0);
        PlayMotion(m_pPotFlash[pot].get(), {"pen_shouji"});
        // Moves the flash 1.25 seconds on at once, so that its beginning isn't seen when the
        // screen opens.
        m_pPotFlash[pot]->update(1.25f);
    }
    AddPanel();
    AddJackpots();
}

void Jnnf_FrameUILayer::AddPanel() {
    const float y = Jnnf::BoardLift() - 512;
    for (size_t i = 0; i < m_pLegendIcon.size(); ++i) {
        m_pLegendIcon[i] = make<Jnnf_ItemIcon>();
        m_pLegendIcon[i]->setPosition(130 + 37.0f * i, y);
        m_pPotRoot->addChild(m_pLegendIcon[i].get());
    }
    m_pAllUp = AddSkeleton(m_pPotRoot.get(), Jnnf::kPotSkeleton, {}, {315, y});
    m_pAllUp->setVisible(false);
}

void Jnnf_FrameUILayer::AddJackpots() {
    constexpr float kWidths[kJackpotLevels] = {190, 190, 240, 250};
    Node* plates = Node::create();
    addChild(plates);
    for (int level = kMiniJackpot; level <= kGrandJackpot; ++level) {
        const auto plate = Jnnf_JackpotPlate::Add(plates, level, Jnnf_JackpotPlate::UsualPlace(level));
        // Lower jackpots are drawn over higher ones: level 1 gets order -1, level 4 gets -4.
        plate.skeleton->setLocalZOrder(-level);
        m_pPlate[level - 1] = plate.skeleton;
        AddJackpot(plate.label, kWidths[level - 1], level == kGrandJackpot ? 1.4f : 1.2f);
    }
}

// The bet index is ignored, since the tier comes from Pots(). The icons ask for bets 7, 6, 5 and
// so on, from left to right.
void Jnnf_FrameUILayer::setItemValue(int) {
    constexpr int kFirstShown = 7;
    for (int i = 0; i < std::ssize(m_pLegendIcon); ++i)
        m_pLegendIcon[i]->setIcon(Pots().SymbolAtBet(kFirstShown - i, Jnnf_Roller::kBestSymbol));
    const bool areAllUp = Pots().BetTier() == kSymbolTiers;
    // It plays only when it has been hidden, so moving between bets of the top tier doesn't
    // restart it.
    if (areAllUp && !m_pAllUp->isVisible()) PlayMotion(m_pAllUp.get(), {"allup"});
    m_pAllUp->setVisible(areAllUp);
}

void Jnnf_FrameUILayer::setJPSsmall(bool small) {
    constexpr Vec2 kSmallPlaces[kJackpotLevels] = {{120, 415}, {-120, 415}, {0, 473}, {0, 533}};
    // Asking for small plates isn't enough: the window must not be tall and the ox board must have
    // its largest size. In other cases the usual scale and places are set, so a call with false
    // also undoes the small layout.
    small &= !ThreePots::IsTall() && Pots().fuNiuLevel == Jnnf::kOxSizes;
    for (int level = kMiniJackpot; level <= kGrandJackpot; ++level) {
        m_pPlate[level - 1]->setScale(small ? 0.72f : 1);
        m_pPlate[level - 1]->setPosition(small ? kSmallPlaces[level - 1]
                                               : Jnnf_JackpotPlate::UsualPlace(level));
    }
}

void Jnnf_FrameUILayer::showFreeGameView(bool inOxGame) {
    setJPSsmall(inOxGame);
    m_pPotRoot->setVisible(!inOxGame);
    // The frame rises for an ox game and comes down after it; in a replay it goes straight to its
    // loop.
    PlayMotion(m_pRespinFrame.get(), inOxGame ? Motion{"z_pan_lan_sheng"}
                                     : ScreenState::Logic()->IsInReplayGame()
                                         ? Motion{.loop = "z_pan_lan_loop"}
                                         : Motion{"z_pan_lan_jiang"});
    if (inOxGame) return;
    // playEnterBonusEffect hides the red pot, and setJBPDisappear shrinks pots, so both are undone
    // here. Height and opacity are restored by setJBPappear.
    m_pPot[ThreePots::kRed]->setVisible(true);
    resetPenSize();
    for (const auto& pot : m_pPot) pot->setScale(1);
}

// --- the pots

void Jnnf_FrameUILayer::PosePot(int pot, int level) {
    // A full pot is posed at the brim, which also keeps the index inside kPoseSeconds.
    m_iPose[pot] = std::min(level, kBrim);
    // The order matters. update() multiplies its step by the time scale, so a pot still frozen at
    // 0 wouldn't move. The animation restarts, jumps to its moment (level 5: 0.1404 seconds) and
    // is frozen again.
    m_pPot[pot]->setTimeScale(1);
    PlayMotion(m_pPot[pot].get(), {"pen_level"});
    m_pPot[pot]->update(kPoseSeconds[m_iPose[pot]]);
    m_pPot[pot]->setTimeScale(0);
}

void Jnnf_FrameUILayer::beginPenLevel(int pot) { PosePot(pot, m_iPotLevel[pot] = Pots().potLevel[pot]); }

// A target of 0 means one level more than from. Nothing happens if the levels are equal, if the
// pot is already at the brim, or if the target lies above it.
void Jnnf_FrameUILayer::runAniPotUpLevel(int pot, int from, int to) {
    if (from == to || from >= kBrim || to > kBrim) return;
    Slot_BaseSound::PlayEffectSound("jnnf_bowl_up");
    const int level = to == 0 ? from + 1 : to;
    m_pPot[pot]->setTimeScale(1);
    // The animation runs on from the present pose for just the time between the two moments: from
    // level 3 to 5 that's 0.1404 - 0.0468 = 0.0936 seconds. PosePot then stops it exactly there. A
    // pose already past the target gives a wait of 0, not a negative one.
    RunLater(this, std::max(kPoseSeconds[level] - kPoseSeconds[m_iPose[pot]], 0.0f),
             [this, pot, level] { PosePot(pot, level); });
    ++m_iPotLevel[pot];
}

void Jnnf_FrameUILayer::Burst(int pot) {
    runAniPotUpLevel(pot, m_iPotLevel[pot], kBrim);
    // Set after the rise, which adds one to the count itself, and also needed when the pot was at
    // the brim and didn't rise. resetPenSize knows a burst pot by this value.
    m_iPotLevel[pot] = ThreePots::kFullPot;
    RunLater(this, 1, [this, pot] {
        // The rise takes at most 0.45 seconds, so PosePot has frozen the pot by now and it must be
        // released before it can close.
        m_pPot[pot]->setTimeScale(1);
        PlayMotion(m_pPot[pot].get(), {"pen_he"});
        Slot_BaseSound::PlayEffectSound("jnnf_close_trigger");
    });
}

void Jnnf_FrameUILayer::playEnterBonusEffect() {
    Burst(ThreePots::kRed);
    // The pot began to close one second ago. It's hidden before it is emptied, so the player
    // doesn't see it jump to level 0.
    RunLater(this, 2, [this] {
        m_pPot[ThreePots::kRed]->setVisible(false);
        PosePot(ThreePots::kRed, 0);
        EnterBonusEffect(0);
    });
}

void Jnnf_FrameUILayer::EnterBonusEffect(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackEnterBonusGame();
}

void Jnnf_FrameUILayer::playEnterJinNiuEffect() {
    setJBPDisappear(ThreePots::kRed);
    // The red pot just leaves. Blue and green burst if they opened this game, otherwise they leave
    // with it.
    for (const ThreePots::Colour pot : {ThreePots::kBlue, ThreePots::kGreen})
        Pots().WasOpenedBy(pot) ? playExploreAniByType(pot) : setJBPDisappear(pot);
}

void Jnnf_FrameUILayer::playExploreAniByType(int pot) {
    Burst(pot);
    RunLater(this, 1, [this, pot] {
        PlayMotion(m_pPotFlash[pot].get(), {"pen_he_gx"});
        if (auto* screen = static_cast<ThreePotsUILayer*>(m_pMainUILayer.get()))
            screen->CallBackAniBurstGold(pot);
    });
    // setJBPDisappear waits another 2.2 seconds and takes 0.3, so the pot is gone at 1.1 + 2.5 =
    // 3.6 seconds. It is emptied at 5.1, when that can't be seen.
    RunLater(this, 1.1f, [this, pot] { setJBPDisappear(pot); });
    RunLater(this, 5.1f, [this, pot] { PosePot(pot, 0); });
}

void Jnnf_FrameUILayer::setJBPDisappear(int pot) {
    constexpr float kSeconds = 0.3f;
    m_pPot[pot]->runAction(
        Sequence::create(DelayTime::create(2.2f),
                         Spawn::create(ScaleTo::create(kSeconds, 0.3f),
                                       MoveBy::create(kSeconds, Vec2(0, -20)), FadeOut::create(kSeconds))));
}

void Jnnf_FrameUILayer::setJBPappear() {
    constexpr float kSeconds = 0.3f, kRise = 100;
    for (int index = 0; index < ThreePots::kPots; ++index) {
        Node* pot = m_pPot[index].get();
        // Ends a disappearance that may still be running, which would otherwise shrink and fade
        // the pot while it returns.
        pot->stopAllActions();
        pot->setScale(0.2f);
        // It starts 100 below its place and MoveBy lifts it by the same amount, so kRise must
        // serve both. It grows to 1.08 on the way and settles at 1.
        pot->setPosition(kPotDistance * (index - ThreePots::kRed), Jnnf::BoardLift() + kPotY - kRise);
        pot->runAction(
            Spawn::create(MoveBy::create(kSeconds, Vec2(0, kRise)), FadeIn::create(kSeconds),
                          Sequence::create(ScaleTo::create(kSeconds, 1.08f), ScaleTo::create(0.2f, 1))));
    }
}

void Jnnf_FrameUILayer::resetPenSize() {
    // Only pots counted as full are posed empty here.
    for (int pot = 0; pot < ThreePots::kPots; ++pot)
        if (m_iPotLevel[pot] == ThreePots::kFullPot) PosePot(pot, 0);
    ThreePotsFrame::resetPenSize();
}

}  // namespace SLOTCOMMON_NS
