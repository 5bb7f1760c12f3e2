// The menu in the lobby's corner.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvLobbyLayer;

// Its entries are the lobby's, which does what they say.
class VK_QvLobbyMenu : public PZGameLayer {
public:
    static VK_QvLobbyMenu* create() { return make<VK_QvLobbyMenu>(); }
    void initQvLobbyMenu(VK_QvLobbyLayer* lobby) { m_pLobby = lobby; }

private:
    WeakRef<VK_QvLobbyLayer> m_pLobby;
};
