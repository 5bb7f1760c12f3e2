// One of Rivo2's jackpots with its amount: above the reels, the respin board or the coins to pick.
#pragma once

#include <string>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

class Rivo2_JackpotPanel : public Node {
public:
    struct Look {
        int kind;  // a Rivo2::Jackpot
        const char *picture, *animation;
        Vec2 place;
        float labelY = -7;
        bool isNarrow = false;  // with smaller digits
    };
    explicit Rivo2_JackpotPanel(const Look& look);
    static Rivo2_JackpotPanel* Add(Node* parent, const Look& look);

    // For the present bet, and the logic's pool or this one.
    void Refresh();
    void ShowPool(int64_t grandPool);

private:
    const Look m_look;
    RefPtr<Label> m_pLabel;
};

}  // namespace SLOTCOMMON_NS
