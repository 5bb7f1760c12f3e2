// The pop-up for all that a mail or a purchase holds.
#pragma once

#include <deque>
#include <vector>

#include "common/award/AwardWindow.h"
#include "common/award/GetPropAwardInfo.h"

// Shows items page by page: first each exchange, then all others together as far as they fit. It closes by
// itself if there is nothing to show.
class Comm_NewAniAwardProp : public AwardWindow {
public:
    void initPropRewardInfo(const std::vector<GetPropAwardInfo>& awards);

private:
    struct Award {
        int prop;
        int64_t amount;

        bool IsThere() const { return prop >= 1 && amount >= 1; }
    };
    struct Exchange {
        Award lost, got;
    };

    void Build() override;
    // False if nothing is left.
    bool ShowNextRewardItem();
    void ShowExchange(const Exchange& exchange);
    Node* AddAward(const Award& award);

    std::deque<Exchange> m_vcExchange;
    std::deque<Award> m_vcAward;
    RefPtr<Node> m_pPage;
};
