// The slot lobby: all slot games to choose from.
#pragma once

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Games.h"

namespace SLOTCOMMON_NS {

// It stays on stage, hidden, while a game runs that was chosen in it.
class Slot_MoreGameLayer : public PZGameLayer {
public:
    Slot_MoreGameLayer() { g_pSlotMoreGameLaye = this; }
    ~Slot_MoreGameLayer() override {
        if (g_pSlotMoreGameLaye == this) g_pSlotMoreGameLaye = nullptr;
    }
    static Slot_MoreGameLayer* sharedMoreGameLayer() { return g_pSlotMoreGameLaye; }

    // The player is back from a game.
    void CallBackRefresh();
    // Whether all files of a game that is downloaded are there.
    static bool CheckFilesDownloadIcon(const GameInfo& game);

private:
    static inline Slot_MoreGameLayer* g_pSlotMoreGameLaye = nullptr;
};

}  // namespace SLOTCOMMON_NS
