#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/chat/ui/Lobby_SmallChatLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace {

// A window that is open already goes where it's asked to.
Node* OpenChatWindow(const WindowRequest& request) {
    if (Lobby_ChatLayer* open = Lobby_ChatLayer::shared()) {
        open->GoTo(request);
        return nullptr;
    }
    auto* window = make<Lobby_ChatLayer>();
    window->initChatLayer(dynamic_cast<VK_QvLobbyLayer*>(request.host));
    window->GoTo(request);
    return window;
}

}  // namespace

void RegisterLobbyChatUi() {
    Windows::Add(windows::kChat, OpenChatWindow);
    Windows::Add(windows::kSmallChat, [](const WindowRequest&) { return Lobby_SmallChatLayer::create(); });
}
