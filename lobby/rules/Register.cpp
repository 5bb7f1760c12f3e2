#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rules/VK_RulerLayer.h"

void RegisterLobbyRules() {
    // It begins with the game that was played last, whichever the request names.
    Windows::Add(windows::kRules, [](const WindowRequest&) { return VK_RulerLayer::create(); });
}
