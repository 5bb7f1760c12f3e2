#pragma once

#include "cmake/precompiled.h"
#include "engine/engine.h"
