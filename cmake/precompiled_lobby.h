#pragma once

#include "cmake/precompiled_game.h"
#include "common/ComMethod.h"
#include "framework/PZGameLayer.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"
