/*
 * Loads a 3D model, poses it under the given parent and runs one of three dances on it, each an
 * opening clip followed by a repeated part.
 */
#include "slots/effects/model/JackpotDancer.h"

#include "slots/effects/model/Slot_ExSprite3D.h"

namespace {

constexpr const char* kDancer = "Fushen_JP.c3b";

Action* DanceOf(int dance) {
    const auto play = [](int from, int to) {
        return AnimateModel::create(ModelClip::createWithFrames(kDancer, from, to));
    };
    switch (dance) {
        case 0: return Sequence::create(play(0, 20), Repeat::create(play(390, 475), 6));
        case 1: return Sequence::create(play(100, 119), Repeat::create(play(180, 208), 12));
        // Any number but 0 and 1 ends here. The repeated part is three clips, frames 320 to 350
        // twice and then 355 to 372, played five times.
        default:
            return Sequence::create(
                play(260, 286),
                Repeat::create(Sequence::create(play(320, 350), play(320, 350), play(355, 372)), 5));
    }
}

}  // namespace

void AddJackpotDancer(Node* parent, int dance, float scale, float y) {
    Slot_ExSprite3D* god = Slot_ExSprite3D::create(kDancer);
    if (!god) return;
    god->setScale(scale);
    god->setPosition3D({0, y, -400});
    god->setRotation3D({4, 0, 0});
    parent->addChild(god);
    god->runAction(DanceOf(dance));
}
