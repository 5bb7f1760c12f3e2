// The page that tells a player what opens the next higher bets.
#pragma once

#include "games/betting/B_GlobalInfo.h"
#include "games/betting/BettingParts.h"
#include "games/betting/betlist/BetListRoom.h"

namespace ns_bgame_qv_game {

// A level, or else a VIP medal, each with the bet that it opens. One button closes it. The other goes on to
// the shop, if there is a view to ask.
class BetUnLockPage : public PZGameLayer {
public:
    static constexpr const char* kName = "betUnlockPage";
    static constexpr int kOrder = 100;
    struct Offer {
        int level, vip;
        std::string amountLine;
    };
    BetUnLockPage(BIGameCallBack* view, Offer offer);
    void onEnter() override;

protected:
    static Offer NextOffer(B_SUB_GAME_ID game, const BetListRoom& room);

private:
    Node* AddBox(Node* frame, float x) const;
    void AddLevel(Node* box) const;
    void AddMedal(Node* box) const;
    void OnClickClose() { removeFromParent(); }
    void OnClickCharge();

    const ViewRef m_pCallBack;
    const Offer m_offer;
};

}  // namespace ns_bgame_qv_game
