// The card of a player or of the dealer at the bonus hold'em table.
#pragma once

#include "games/holdem/HoldemTable.h"
#include "games/table/TablePlayerCard.h"

namespace ns_bouns_them_qv_game {

class BTHem_PlayerDetailsInfo : public TablePlayerCard {
public:
    static BTHem_PlayerDetailsInfo* sharePlayerDetailsInfo() { return Lasting<BTHem_PlayerDetailsInfo>(); }

    // Without a player it's the dealer's, which has only the emotes. A plain card has none.
    void ShowPlayerDetailsInfo(const A_PlayerNode* player, Node* view, IGameCallBack* host, int place,
                               bool isPlain, int zOrder);
    // Asks the player who is shown. The card has no button for it at present.
    void OnBtnAddFriend();

private:
    int m_iUserID = 0;
};

}  // namespace ns_bouns_them_qv_game
