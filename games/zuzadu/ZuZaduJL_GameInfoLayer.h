// The empty seats of the zuzadu table.
#pragma once

#include "games/table/TableInfoPanel.h"
#include "games/table/TableParts.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// The behaviour is TableInfoPanel's; this class only gives it this table's ring and seat picture,
// and being registered lets callers find it without a pointer.
class ZuZaduJL_GameInfoLayer : public TableInfoPanel, Registered<ZuZaduJL_GameInfoLayer> {
public:
    ZuZaduJL_GameInfoLayer() : TableInfoPanel(kRing, "VZ_game_tx_bg2.png"), Registered(this) {}
    static ZuZaduJL_GameInfoLayer* sharedGameInfoLayer() { return NewestOrNew(); }
};

}  // namespace ns_zuzadujl_qv_game
