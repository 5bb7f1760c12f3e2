/*
 * Queues the looping animation behind the single run on track 0, so the skeleton changes over by
 * itself.
 */
#include "common/animation/PlayThenLoop.h"

void PlayThenLoop(SkeletonAnimation* skeleton, const std::string& once, const std::string& loop) {
    skeleton->setAnimation(0, once, false);
    skeleton->addAnimation(0, loop, true);
    skeleton->update(0);
}
