#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/union/VK_QvUnionMianLayer.h"
#include "lobby/union/join/VK_QvJoinUnionLayer.h"

// A host has each of the two windows once at most.
static void AddSingleWindow(const char* name, Windows::Factory create) {
    Windows::Add(name, [name, create](const WindowRequest& request) -> Node* {
        if (request.host && request.host->getChildByName(name)) return nullptr;
        Node* window = create(request);
        window->setName(name);
        return window;
    });
}

void RegisterLobbyUnion() {
    AddSingleWindow(windows::kJoinUnion, [](const WindowRequest&) { return VK_QvJoinUnionLayer::create(); });
    AddSingleWindow(windows::kUnion,
                    [](const WindowRequest& request) { return make<VK_QvUnionMianLayer>(request.host); });
}
