// A player's card at the zuzadu table.
#pragma once

#include "games/table/TableParts.h"
#include "games/table/TablePlayerCard.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

class ZuZaduJL_PlayerDetailsInfo : public TablePlayerCard {
public:
    ZuZaduJL_PlayerDetailsInfo() : TablePlayerCard({"VK_lb_player_info.plist"}) {}
    static ZuZaduJL_PlayerDetailsInfo* sharePlayerDetailsInfo() {
        return Lasting<ZuZaduJL_PlayerDetailsInfo>();
    }

    // Position (0, 0) is beside the seat.
    void ShowPlayerDetailsInfo(const A_PlayerNode& player, Node* parent, IGameCallBack* host, int seat,
                               const Vec2& position, bool selfStyle, int zOrder);
};

}  // namespace ns_zuzadujl_qv_game
