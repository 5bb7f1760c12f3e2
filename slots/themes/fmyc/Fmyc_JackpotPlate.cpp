/*
 * Puts one jackpot together under a parent node: frame, idle motion, amount, title, word and a
 * side piece, added in that order. Add returns bare pointers to the parts that a caller may
 * change, while the node tree owns them, so they last no longer than the plate stays in it.
 */
#include "slots/themes/fmyc/Fmyc_JackpotPlate.h"

#include "framework/FormatText.h"
#include "slots/families/threepots/ThreePots.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

std::string Fmyc_JackpotPlate::NameOf(int level) {
    constexpr const char* kNames[] = {"mini", "minor", "major", "grand", "doublegrand"};
    // The level must lie between kMiniJackpot and four above it, for the index isn't checked.
    return kNames[level - kMiniJackpot];
}

float Fmyc_JackpotPlate::LabelWidth(int level) { return level >= kMajorJackpot ? 180 : 170; }

// The pictures count from the GRAND on.
Fmyc_JackpotPlate Fmyc_JackpotPlate::Add(Node* parent, int level, const Place& place) {
    constexpr Vec2 kTitlePlace{0, 20};
    const std::string name = NameOf(level);
    // Higher levels get lower numbers: the GRAND uses frame 1 and title 5, the major frame 2 and
    // title 6.
    const int fromGrand = kGrandJackpot - level;
    Node* node = Node::create();
    node->setCascadeOpacityEnabled(true);
    node->setPosition(place.middle);
    node->setScale(level >= kMajorJackpot ? 0.92f : 0.84f);
    parent->addChild(node);
    AddSlotPicture(node, FormatText("fmyc_jp_kuang%d.png", 1 + fromGrand));
    AddSkeleton(node, kSkeleton, {.loop = name + "_idle"});
    Label* label = Label::createWithBMFont("fmyc_jp_num.fnt", "0");
    label->setPositionX(level == kGrandJackpot ? 5 : 0);
    node->addChild(label);
    Sprite* title = AddSlotPicture(node, FormatText("fmyc_jp_kuang_title%d.png", 5 + fromGrand), kTitlePlace);
    ExSkeletonAnimation* word = AddSkeleton(node, kSkeleton, {.loop = name + "_zi_idle"}, kTitlePlace);
    AddSkeleton(node, kSkeleton, {.loop = name + "_idle_js"}, Vec2(place.hasSideOnRight ? 120 : -120, 6))
        ->setScaleX(place.mirrorsSide ? -1 : 1);
    return {node, label, title, word};
}

}  // namespace SLOTCOMMON_NS
