/*
 * Plays the passage into the bonus game and the answer of the locks to a counted coin. On the way
 * in, a curtain hides the change of state, an empty frame stands for a moment, and the screen is
 * then told to go on. In the game, the locks jolt or one opens, and after a pause CalBonusResult
 * is called for the next step.
 */
#include "slots/themes/ynhs/Ynhs_EffectMain.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ynhs/YnhsArt.h"
#include "slots/themes/ynhs/Ynhs_MainUILayer.h"
#include "slots/themes/ynhs/Ynhs_PosConf.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

// Ynhs_FrameUILayer::AddLock sets its plates 97 apart as well; the two must change together, or
// the effects miss the locks.
static constexpr float kLockHeight = 97;

Ynhs_MainUILayer& Ynhs_EffectMain::Screen() const {
    return static_cast<Ynhs_MainUILayer&>(*m_pMainUILayer.get());
}

// --- the way in

void Ynhs_EffectMain::ShowLavaEffect() {
    Slot_BaseSound::PlayEffectSound("ynhs_lava_explosion2");
    AddFreeGamesSkeleton(&Cells(), kLava, {"bonus_zc"}, Ynhs_PosConf::WindowMiddle());
}

void Ynhs_EffectMain::PlayChangeBonusEffect() {
    constexpr float kDarkening = 0.2f;
    Slot_BaseSound::PauseBackGroundMusic(10);
    Slot_BaseSound::PlayEffectSound("ynhs_bonus_translate");

    Node* shade = LayerColor::create({0, 0, 0, 0});
    Screen().addChild(shade);
    shade->runAction(FadeTo::create(kDarkening, 200));
    // The curtain hangs on the shade and is removed with it.
    ExSkeletonAnimation* curtain =
        AddSkeleton(shade, kCurtain, {}, getPosition() + Ynhs_PosConf::WindowMiddle());
    RemoveAfter(shade, kDarkening + SecondsOf(curtain, "animation"));
    const auto change = [this, shade] {
        shade->runAction(EaseSineOut::create(FadeTo::create(0.3f, 0)));
        ChangeToBoard();
    };
    RunStages(curtain, {"animation"}, {{"qiehuan", change}});
}

void Ynhs_EffectMain::ChangeToBoard() {
    constexpr float kEmptyFrameSeconds = 0.5f;
    Screen().SetUIState(kChangingState);
    RemoveAfter(AddSlotPicture(&Cells(), "ynhs_bonus_frame_kuaang.png", {-1, -21}), kEmptyFrameSeconds);
    RunLater(this, kEmptyFrameSeconds, [this] { Screen().ShowChangeFrameEffect(); });
}

// --- the locks

void Ynhs_EffectMain::ChangeLastLockCount(int lockedBefore) {
    const int locked = YnhsLogic().m_iLockRows;
    // If four rows were locked and three are now, rows 0 to 2 jolt and row 3 opens; if four
    // remain, all four jolt. The new count serves as the index of the row to open, which fits one
    // row per coin.
    const bool opens = locked != lockedBefore;
    Slot_BaseSound::PlayEffectSound("ynhs_bonus_numcha");
    for (int row = 0; row < lockedBefore - opens; ++row)
        FlashSkeleton(&Cells(), kLockSkeleton, "suo", {-150, 540 - kLockHeight * row});
    opens ? UnLockBonusMask(locked) : CountNextIn(0.6f);
}

void Ynhs_EffectMain::UnLockBonusMask(int row) {
    constexpr int kInFront = 99;
    Screen().RemoveLockFrame(row);
    Slot_BaseSound::PlayEffectSound("ynhs_bonus_unlock");
    ExSkeletonAnimation* opening = AddSkeleton(&Cells(), kLockSkeleton, {}, {0, 543 - kLockHeight * row});
    opening->setBlendFunc(BlendFunc::ADDITIVE);
    // The row opens at the burst within the animation, and the next count is timed from there, so
    // it can't overtake the opening.
    const auto burst = [this, opening, row] {
        AddSparks(opening, "eff_ynhs_bao.plist", {0, -16}, kInFront);
        Screen().OpenRow(row);
        CountNextIn(0.8f);
    };
    RunStages(opening, {"suo_kai"}, {{"baozha", burst}});
}

void Ynhs_EffectMain::CountNextIn(float seconds) {
    RunLater(this, seconds, [this] { Screen().CalBonusResult(0); });
}

}  // namespace SLOTCOMMON_NS
