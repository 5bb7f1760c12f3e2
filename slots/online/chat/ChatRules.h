// When a player may write in a table's chat.
#pragma once

#include "framework/framework.h"

namespace SLOTONLINE_NS {

// A toast at that place of the layer.
void RefuseChat(Node* layer, const std::string& reason, const Vec2& place);
// False, and he is told why, while he hasn't spun enough or has just written.
bool MayChat(Node* layer, const Vec2& place);

}  // namespace SLOTONLINE_NS
