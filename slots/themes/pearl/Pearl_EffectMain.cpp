#include "slots/themes/pearl/Pearl_EffectMain.h"

#include "slots/effects/TrailFlight.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/pearl/Pearl_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Pearl_EffectMain::Pearl_EffectMain(Slot_BaseMainUILayer* screen)
    : ChoiceGame_EffectMain(screen, PearlStyle()) {}

Slot_BaseIcon* Pearl_EffectMain::NewIcon() { return make<Pearl_Icon>(nullptr); }

void Pearl_EffectMain::playItemShowSpeEffect(int column, int symbol, int) {
    for (const int cell : CellsShowing(column, symbol)) {
        if (symbol == Pearl::kPearl)
            ShowPearlLanding(cell);
        else if (!Cells().At(cell))
            Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kLand);
    }
}

// On its cell, and behind its whole column.
void Pearl_EffectMain::ShowPearlLanding(int cell) {
    ExSkeletonAnimation* pearl = CreateSkeleton(Pearl::kPearlSkeleton);
    if (!Cells().Add(cell, kPearlLands, pearl, 100)) return;
    PlayMotion(pearl, {4});
    AddSkeleton(&Cells(), Pearl::kPearlSkeleton, {5}, GetPos(ColumnOf(cell), 1), -5);
}

void Pearl_EffectMain::playRuleItemShowEffect(int column, int row, int symbol) {
    if (symbol == kWildSymbol) playWildEffect();
    if (symbol != Pearl::kPearl) return;
    playPearlSymbolEffect(column, row);
    playPearlEffect(column, row);
}

void Pearl_EffectMain::playPearlSymbolEffect(int column, int row) {
    ExSkeletonAnimation* pearl = CreateSkeleton(Pearl::kPearlSkeleton);
    if (Cells().Add(Rule().getPos(column, row), kPearlShines, pearl)) PlayMotion(pearl, {.loop = 6});
}

void Pearl_EffectMain::playWildEffect() { FlyToMultiple(Pearl::kWildMultiplePlace); }

void Pearl_EffectMain::FlyToMultiple(const Vec2& from) {
    FlyWithTrail(&Cells(),
                 {.from = from,
                  .to = {510, 5},
                  .seconds = 0.7f,
                  .cargo = CreateSlotPicture("pearl_frame_icon_zl.png"),
                  .z = 101,
                  .sparks = {.files = {"eff_spine_slot_pearl_twlizi.plist", "eff_spine_slot_pearl_tw.plist"},
                             .seconds = 0.5f,
                             .place = {142, 142}}});
}

}  // namespace SLOTCOMMON_NS
