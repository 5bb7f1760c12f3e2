// What the windows of the themes are drawn with. A name is that of a frame of a loaded sheet, or else of a
// file.
#pragma once

#include <string>

#include "common/pieces/Pieces.h"

namespace SLOTCOMMON_NS {

Sprite* CreateSlotPicture(const std::string& name);
Sprite* AddSlotPicture(Node* parent, const std::string& name, const Vec2& place = {});
// The old picture stays if there is no such one.
void ChangeSlotPicture(Node* picture, const std::string& name);
// The picture to the left of the node's position and its mirror image to the right. Each reaches so far
// beyond it.
Node* CreateSlotHalves(const std::string& name, float overlap);
Node* CreateSlotStretched(const std::string& name, const Size& size, const Rect& insets);
Node* AddSlotStretched(Node* parent, const std::string& name, const Size& size, const Vec2& place,
                       const Rect& insets = {}, int z = 0);
// Puts the picture on a button so far above its middle.
void LiftCaption(ui::Button* button, float lift);

}  // namespace SLOTCOMMON_NS
