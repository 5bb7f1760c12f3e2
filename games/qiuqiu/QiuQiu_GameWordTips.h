// The toast of the QiuQiu table.
#pragma once

#include "common/messages/WordTip.h"
#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

class QiuQiu_GameWordTips : public WordTip {
public:
    static QiuQiu_GameWordTips* sharedGameWordTips() {
        return ns_agame_qv_game::Lasting<QiuQiu_GameWordTips>();
    }
};

}  // namespace ns_qiuqiu_qv_game
