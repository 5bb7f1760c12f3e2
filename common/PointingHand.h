// The hand that shows new players where to tap.
#pragma once

#include "framework/framework.h"

// Lets the picture of a hand point at a place: it swings to and fro along `sway`, in points, and breathes.
Sprite* PointAt(Sprite* hand, const Vec2& place, const Vec2& sway = {-13, 13}, float scale = 0.8f,
                float seconds = 0.8f);
// Moves a hint that way and back, again and again.
void Bob(Node* hint, const Vec2& way);
