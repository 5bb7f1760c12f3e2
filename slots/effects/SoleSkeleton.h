// An effect that is there only once, and is moved when it's wanted elsewhere: the light of a column, say.
#pragma once

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS {

// The child of that name, which plays on as it is. If there is none, a new skeleton that gets the name.
inline SkeletonAnimation* SoleSkeleton(Node* parent, const std::string& name, const std::string& skeleton,
                                       const Motion& motion, int z = 0) {
    if (auto* shown = dynamic_cast<SkeletonAnimation*>(parent->getChildByName(name))) return shown;
    SkeletonAnimation* added = AddSkeleton(parent, skeleton, motion, {}, z);
    added->setName(name);
    return added;
}

}  // namespace SLOTCOMMON_NS
