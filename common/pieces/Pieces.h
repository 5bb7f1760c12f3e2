// What every window is put together from. A function takes the parent, what it adds, the place and the look,
// in that order (for texts the look comes first), and returns what it has added.
#pragma once

#include "common/pieces/Buttons.h"
#include "common/pieces/Lists.h"
#include "common/pieces/Pictures.h"
#include "common/pieces/Placing.h"
#include "common/pieces/Scenes.h"
#include "common/pieces/Skeletons.h"
#include "common/pieces/Texts.h"
