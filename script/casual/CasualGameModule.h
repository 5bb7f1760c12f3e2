// The script module "casual_game": what a fish game does too often to do it in script.
#pragma once

// After "luagame".
void lua_register_all_casual_game();
