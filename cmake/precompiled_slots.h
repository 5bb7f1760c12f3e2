#pragma once

#include "cmake/precompiled_lobby.h"
#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/view/Slot_ThemeView.h"
