// The script module "luagame": timers, small helpers, and the layer of script games.
#pragma once

void lua_register_all_luagame();
