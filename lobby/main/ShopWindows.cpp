#include "lobby/main/LobbyHost.h"

void LobbyHost::ShowFirstCharge(int offer) {}

void LobbyHost::ShowShop(int page, int tab) {}

bool LobbyHost::HasCharged() { return {}; }

Node* LobbyHost::OpenWindow(const char* window, const WindowRequest& request, int z,
                            const std::string& name) {
    return nullptr;
}

void LobbyHost::ShowAward(int type, int64_t amount) {}
