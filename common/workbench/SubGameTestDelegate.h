#pragma once

#include "framework/framework.h"

// A developer's own code, which builds the game to be tried out.
class SubGameTestDelegate {
public:
    virtual ~SubGameTestDelegate() = default;
    virtual void ShowSubGame(ui::Layout* panel) = 0;
};
