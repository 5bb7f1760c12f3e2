// The quick texts of the betting games, and how their chat window looks.
#pragma once

#include "app/table/ChatData.h"

namespace ns_bgame_qv_game {

using B_ChatTextInfo = ChatTextInfo;
using B_HistoryChat = HistoryChat;

// A store of its own beside that of the seated games, filled from other files. Its game type is a game's id.
class B_ChatData : public ChatData {
public:
    static B_ChatData* GetInstance() {
        static B_ChatData data;
        return &data;
    }
    void LoadLocalQuickText(int language, int gameId) {
        ChatData::LoadLocalQuickText(language, gameId, "%d_b_urge_text_%d.conf");
    }
};

}  // namespace ns_bgame_qv_game
