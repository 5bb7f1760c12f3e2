// The pop-up after a purchase.
#pragma once

#include <functional>
#include <vector>

#include "common/award/AwardWindow.h"

// One reward of a purchase.
struct ShopChargeProp {
    int iType = 0;  // a PrizeIcon
    int64_t llValue = 0;
    int64_t llUnused = 0;
    int64_t llExtra = 0;
};

// Shows all rewards in a row. Once the player confirms, stars and tools fly to their counters in the shop;
// while an activity is on for which coins count, he may also go there. The purchase itself is booked already.
class Comm_ShopAniAwardProp : public AwardWindow {
public:
    static Comm_ShopAniAwardProp* create() { return make<Comm_ShopAniAwardProp>(); }

    // --- to be set before it enters
    std::vector<ShopChargeProp> m_vcChargeProp;
    int m_iNoLobbyBtn = 0;  // other than 0: the way to the activity isn't offered
    // Where the stars lie in the row, and how large they are.
    std::function<void(int64_t stars, float x, float scale)> m_funcStarFly;
    std::function<void(int type, int64_t value, int64_t extra)> m_funcDigGift;

private:
    void Build() override;
    void OnBtnConfirm();
    void OnBtnGo();

    std::vector<RefPtr<Node>> m_vcAward;  // one for each reward
};
