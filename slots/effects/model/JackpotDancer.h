// The god who dances to the jackpots of Fdll, in the game and in the history of wins.
#pragma once

#include "framework/framework.h"

// He has three dances, from 0 for the small jackpots. Without his file nothing is added.
void AddJackpotDancer(Node* parent, int dance, float scale, float y);
