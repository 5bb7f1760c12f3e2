#pragma once

#include "cmake/precompiled_engine.h"
#include "engine/engine.h"
