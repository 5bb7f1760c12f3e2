// How items look on stage.
#pragma once

#include "common/hooks/ItemHooks.h"
#include "framework/framework.h"

// An empty sprite if the item has no picture.
Sprite* CreatePropPicture(const PropLook& look);
// At play, with its middle at (0, 0) when it has this scale. Null if the item has no skeleton that plays.
SkeletonAnimation* CreatePropSkeleton(const PropLook& look, float scale = 1);
