// The empty seats.
#pragma once

#include "framework/PZGameLayer.h"

namespace ns_bouns_them_qv_game {

// For a watcher each is a button with which he sits down there.
class BTHem_GameSeatLayer : public PZGameLayer {
public:
    // As the view's seats are now.
    void ShowSetState();

private:
    static void ClickBtn(int place);
};

}  // namespace ns_bouns_them_qv_game
