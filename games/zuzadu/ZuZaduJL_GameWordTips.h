// The toast of the zuzadu table.
#pragma once

#include "common/messages/WordTip.h"
#include "games/table/TableParts.h"

namespace ns_zuzadujl_qv_game {

class ZuZaduJL_GameWordTips : public WordTip {
public:
    static ZuZaduJL_GameWordTips* sharedGameWordTips() {
        return ns_agame_qv_game::Lasting<ZuZaduJL_GameWordTips>();
    }
};

}  // namespace ns_zuzadujl_qv_game
