/*
 * Puts together a jackpot plate from a skeleton, an amount and a title, and keeps the tables that
 * give its place, colour and pictures by level. Levels count from 1, so the tables are read at
 * level - 1.
 */
#include "slots/themes/jnnf/Jnnf_JackpotPlate.h"

#include "slots/families/threepots/ThreePots.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

// In a window that isn't tall all plates stand 50 lower: the GRAND at 518 instead of 568.
Vec2 Jnnf_JackpotPlate::UsualPlace(int level) {
    constexpr Vec2 kPlaces[kJackpotLevels] = {{152, 370}, {-152, 370}, {0, 455}, {0, 568}};
    return kPlaces[level - 1] + Vec2(0, ThreePots::IsTall() ? 0 : -50);
}

std::string Jnnf_JackpotPlate::ColourOf(int level) {
    constexpr const char* kColours[kJackpotLevels] = {"lv", "lan", "zi", "hong"};
    return kColours[level - 1];
}

const char* Jnnf_JackpotPlate::TitleOf(int level) {
    // One title more than there are levels: the fifth is reached when the picking game raises the
    // GRAND.
    constexpr const char* kTitles[] = {"jnnf_jp_mini.png", "jnnf_jp_minor.png", "jnnf_jp_major.png",
                                       "jnnf_jp_grand.png", "jnnf_jp_grand_up.png"};
    return kTitles[level - 1];
}

Jnnf_JackpotPlate Jnnf_JackpotPlate::Add(Node* parent, int level, const Vec2& place) {
    const Jnnf_JackpotPlate plate{AddSkeleton(parent, kSkeleton, {.loop = ColourOf(level) + "_idle"}, place),
                                  Label::createWithBMFont("jnnf_jp_num.fnt", "0"),
                                  CreateSlotPicture(TitleOf(level))};
    // The place is relative to the slot it is attached to, not to the parent. The amount reads "0"
    // until the caller sets it.
    plate.label->setPosition(0, 5);
    AttachToSlot(plate.skeleton, "shuzi", plate.label);
    AttachToSlot(plate.skeleton, "zi", plate.title);
    return plate;
}

}  // namespace SLOTCOMMON_NS
