// What the windows of events have in common.
#pragma once

#include <string>

#include "framework/framework.h"

namespace events {

void PlayEffect(const std::string& sound);

// From now on the layer's onTouchBegan and the others hear one touch at a time.
void HearTouches(Layer* layer);
// False without a node.
bool IsTouchOn(const Node* node, const Touch& touch);
// A veil that leaves touches to the window.
LayerColor* AddShade(Node* window, uint8_t opacity);

// A strip with a line of text, so far above the middle of the screen.
void AddAwardNote(Node* window, const std::string& text, float y);
// Until that time of the server; 0 once it has passed.
int SecondsUntil(int64_t time);

inline constexpr Color3B kTipYellow = {249, 225, 174}, kTipBlue = {174, 252, 255};

}  // namespace events
