// What game code includes for the engine layer, whose names it uses without a prefix.
#pragma once

#include "engine/engine.h"

using namespace engine;
