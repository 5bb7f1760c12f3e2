// A bubble with a text, in Panda's look.
#pragma once

#include <string>

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS {

struct Panda_TipsNode {
    // Its position is its lower left corner. A text without "!@" is wrapped to the width. Null without a
    // text.
    static Node* CreateTipsNode(const std::string& text, float fontSize, const Color3B& color, float width);
};

}  // namespace SLOTCOMMON_NS
