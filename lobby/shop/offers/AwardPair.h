// How the offers for skins and cannons show what was bought.
#pragma once

#include <string>

#include "framework/framework.h"

// Darkens the screen and adds the plate above the rewards. `middle` is that of the screen.
void AddAwardBackdrop(Node* parent, const Vec2& middle);
void AddAwardTips(Node* parent, const std::string& text, const Vec2& place);
// Two flashes with a reward between them. Picture and amount keep their own places in it.
void AddAwardPair(Node* parent, const Vec2& place, Node* picture, Node* amount);
// The number ends at that place, and the word for days follows it.
Node* CreateDaysLabel(int days, const Vec2& place);
