/*
 * Shows a won jackpot while its amount counts up. The level picks the animations, the dance and
 * the closing effect, so one class serves all six. Touches are shut off shortly before the count
 * ends and again when it has ended.
 */
#include "slots/themes/fdll/Fdll_EffectBonusWin.h"

#include "framework/RunLater.h"
#include "slots/effects/PopUpMoves.h"
#include "slots/effects/model/JackpotDancer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/FdllArt.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

Slot_PopUpStyle Fdll_EffectBonusWin::Style() const {
    constexpr const char* kNames[kLevels] = {"MINI", "MINOR", "MAJOR", "MAXI", "ULTRA", "GRAND"};
    // The name is also the prefix of the animations: level 5 gives GRAND, GRAND_h and their loops.
    const std::string name = kNames[Level()], skeleton = Skeleton("jackpotjs");
    return {
        .layers = {{skeleton, name + "_h", name + "_loop_h"},
                   {.skeleton = skeleton, .appear = name, .loop = name + "_loop", .isMain = true, .z = 200}},
        .amount = {.font = "fdll_fgwin_num.fnt", .slot = "sz", .place = {0, 2}, .maxWidth = 500},
        .stopsMusic = true,
        .sound = "fdll_jackpot2",
        .counting = {.touchAfter = 3},
        .stay = 1,
        .stayWithoutWin = 1};
}

void Fdll_EffectBonusWin::Decorate() {
    // With a count of 8 seconds, touches end after 6.
    RunLater(this, m_fRollTime - 2, [this] { ForbidTouches(); });
    // Whole division gives dances 0, 0, 1, 1, 2, 2 for levels 0 to 5.
    AddJackpotDancer(this, Level() / 2, 2.8f, -70);  // two levels share a dance
}

void Fdll_EffectBonusWin::OnTouched() { Slot_BaseSound::PlayEffectSound("fdll_jackpot_stop"); }

void Fdll_EffectBonusWin::OnCounted() {
    Slot_BaseEffectBonusWin::OnCounted();
    ForbidTouches();
    // Order 201 puts the effect just above the main layer at 200.
    AddSkeleton(this, Skeleton("jackpotjs"), {Level() == kGrand ? 25 : 24}, {}, 201);
    ThrobAmount(m_pMoneyLabel.get());
}

}  // namespace SLOTCOMMON_NS
