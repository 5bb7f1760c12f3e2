#include "lobby/main/LobbyHost.h"

void LobbyHost::CallBackGetJiuJi(int kind, int64_t amount) {}

void LobbyHost::NextFrameAlms(Ref* sender) {}

void LobbyHost::NextFrameAdmAward(Ref* sender) {}

bool LobbyHost::NeedsRelief() { return {}; }
