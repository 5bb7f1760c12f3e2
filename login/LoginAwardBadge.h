// The coins for the first login through the social network, on a corner of its button.
#pragma once

#include "framework/framework.h"

// Nothing without a button or coins. It juts out above the button by so many points.
void AddLoginAwardBadge(const ui::Button* button, int coins, float above);
