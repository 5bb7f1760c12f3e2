// "In a moment, do that."
#pragma once

#include <functional>

#include "framework/framework.h"

// Calls the function once, after so many seconds that the node spends on stage. It's forgotten when the node
// is removed; the node's `stopAction` with the result forgets it earlier.
Action* RunLater(Node* node, float seconds, std::function<void()> function);
