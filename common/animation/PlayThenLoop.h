// The way most skeletons play.
#pragma once

#include "framework/framework.h"

// Plays one animation and then another again and again. The skeleton takes its first pose at once.
void PlayThenLoop(SkeletonAnimation* skeleton, const std::string& once, const std::string& loop);
