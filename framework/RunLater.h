// "In a moment, do that."
#pragma once

#include <functional>

#include "framework/framework.h"

// Calls the function once, after so many seconds that the node spends on stage. It's forgotten when the node
// is removed; the node's `stopAction` with the result forgets it earlier.
Action* RunLater(Node* node, float seconds, std::function<void()> function);

// Slot games may run several times as fast as usual, and with them all actions and timers. This is how long
// one has to be to last so many real seconds at the present speed.
float RealSeconds(float seconds);
