#include "framework/Windows.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/main/FeatureWindows.h"

void RegisterLobbyGiftsTalisman() {
    Windows::Add(windows::kTalismanIcon, [](const WindowRequest& request) -> Node* {
        if (request.kind == 1) return VK_LuckyTaismanSys::CreateLobbyLuckTaisIconNode(request.id);
        return VK_LuckyTaismanSys::CreateLuckTaisIconNode(request.id);
    });
}
