// Where a player types.
#pragma once

#include "engine/ui/EditBox.h"
#include "engine/ui/TextField.h"
