// The card of a player.
#pragma once

#include <functional>

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Ranking.h"

struct SearchUserInfoRes;

// A modal window that shows the record as it is when the card comes on stage. It asks no server; for the way
// from a player's id to his card see ShowPlayerCard.
class VK_QvRankingUserDetails : public PZGameLayer {
public:
    static VK_QvRankingUserDetails* create() { return make<VK_QvRankingUserDetails>(); }
    static GoldRankingInfo RecordOf(const SearchUserInfoRes& player);
    // With his coins, not with his score.
    static GoldRankingInfo RecordOf(const SlotRankingRow& row);

    // Only the record changes what the card shows.
    void InitInfo(const GoldRankingInfo& info, int = 0, int = 0, const std::function<void(int)>& = {}) {
        m_info = info;
    }

    void onEnter() override;
    void onBtnClose(Ref* sender);
    void onBtnCopy(Ref* sender);

private:
    void ShowPlayer(Node* content) const;
    void ShowStanding(Node* part) const;

    GoldRankingInfo m_info;
};
