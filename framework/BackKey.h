// The device's back key.
#pragma once

#include <functional>

#include "framework/framework.h"

// While the node is on stage, nothing behind it hears the key.
void TakeBackKey(Node* node, std::function<void()> onBack = {});
