// Offers to share a picture of a big win.
#pragma once

#include <functional>
#include <string>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

// A theme adds it after a big win and goes on when `done` is called. The history of big wins shares past
// ones.
class Slot_BaseShareLayer : public PZGameLayer, public ns_agame_qv_game::IGameCallBack {
public:
    // The kind of win: 1 to 3 big wins, 4 to 7 jackpots, 99 the highest win; some themes have more.
    void setData(int kind, int gameId, int64_t money, int multiple);
    void doScreenShotAndShare(Node* game, std::function<void()> done);
    // The picture is there. Of a past win there is none.
    void CallBackShot(bool success, const std::string& path);

    bool m_bFromHistory = false;
};

}  // namespace SLOTCOMMON_NS
