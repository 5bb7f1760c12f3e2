/*
 * Plays Rivo's jackpot game on twelve tiles. Open() shows an intro while the background fades in,
 * and showBonus() then lays out the tiles, prepares the results and lets the player pick. The
 * jackpot is fixed by the level given to the layer, not by the picks.
 */
#include "slots/themes/rivo/Rivo_BonusGameLayer.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo/Rivo_EffectMain.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

// Half the side of a tile, so a card is 272 by 272.
constexpr Vec2 kTileMiddle{136, 136};
// From the MINI on.
constexpr int kTileTurns[kJackpotLevels] = {8, 4, 12, 0}, kTileWins[kJackpotLevels] = {11, 7, 15, 3};

}  // namespace

void Rivo_BonusIcon::CreateFace() {
    SetCardSize({2 * kTileMiddle.x, 2 * kTileMiddle.y});
    AddSlotPicture(this, "lanterns47_fw_bg.png", kTileMiddle);
    AddSkeleton(this, Rivo::kPotSkeleton, {.loop = 0}, kTileMiddle, 50);
}

// level counts from 1: the MINI turns with animation 8 and wins with 11. A level of 0 would read
// before the tables.
void Rivo_BonusIcon::rotation(int level) {
    m_iValue = level;
    removeAllChildren();
    m_pAniFuWa = AddSkeleton(this, "slot_babyEff_lanterns47", {}, kTileMiddle, 50);
    // The next step waits for the length of the turning motion.
    RunLater(this, PlayMotion(m_pAniFuWa.get(), {kTileTurns[level - 1]}), [this] { funcRotation3(); });
}

void Rivo_BonusIcon::winning(int level) {
    // Tiles still unturned have no skeleton, and those of another level stay still.
    if (level == m_iValue && m_pAniFuWa) PlayMotion(m_pAniFuWa.get(), {kTileWins[level - 1]});
}

void Rivo_BonusGameLayer::Open() {
    constexpr int kIntro = 8;
    RunLater(this, FlashSkeleton(this, Rivo::kPotSkeleton, kIntro, {}, 50), [this] { showBonus(); });
    Sprite* background = AddSlotPicture(this, "lanterns47_fw_bg.jpg");
    background->setOpacity(0);
    // The background is fully visible after 1.6 seconds, behind the intro.
    background->runAction(Sequence::create(DelayTime::create(1), FadeIn::create(0.6f)));
}

void Rivo_BonusGameLayer::showBonus() {
    // Three rows of four: tile 0 is at (-360, 240), tile 5 at (-120, 0) and tile 11 at (360,
    // -240).
    for (int i = 0; i < 12; ++i)
        AddCard(make<Rivo_BonusIcon>(this), Vec2(-360 + 240 * (i % 4), 240 - 240 * (i / 4)));
    // The results must be ready before StartPicking() lets a tile be turned.
    createBonusResult();
    Slot_BaseSound::PlayBackGroundMusic("slot_bonusBGM_lanterns47", true);
    StartPicking();
}

void Rivo_BonusGameLayer::createBonusResult() {
    m_vcResult = RevealList(m_iLevel, Rivo_GameLogic::UnlockedJackpot());
}

void Rivo_BonusGameLayer::CallBackRotationEnd() {
    ShowWinners(m_iLevel);
    Slot_BaseSound::PlayEffectSound("slot_bonusResult_lanterns47");
    EndIn(2);
}

}  // namespace SLOTCOMMON_NS
