#include "framework/Windows.h"

void RegisterLobbyMain() {}
