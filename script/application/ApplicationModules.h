// The modules through which scripts use the application itself.
#pragma once

#include "script/Conventions.h"

// "wjGame": the scene, the lobby, the views of script games, and shared widgets and windows.
void register_all_wjGame();
// "wjLogic": the lobby's logic and its records.
void register_all_wjLogic();

// Parts of "wjGame", each in a file of its own.
void OfferWidgetsToScripts(ScriptModule& module);
void OfferShopToScripts(ScriptModule& module);
void OfferRaceToScripts(ScriptModule& module);
