// The toast of the bonus hold'em table.
#pragma once

#include "common/messages/WordTip.h"
#include "games/holdem/HoldemTable.h"

namespace ns_bouns_them_qv_game {

// It says nothing while the guide speaks.
class BTHem_GameWordTips : public WordTip {
public:
    static constexpr float kUntilClosed = 0;
    static constexpr Vec2 kBelowCards{0, -60};

    BTHem_GameWordTips();
    static BTHem_GameWordTips* GetInstance() { return Lasting<BTHem_GameWordTips>(); }
    void ShowGameWordTips(const std::string& text, float seconds, const Vec2& offset = {},
                          GameWordTipsType kind = kWordTipPlain);
};

inline BTHem_GameWordTips& WordTips() { return *BTHem_GameWordTips::GetInstance(); }

}  // namespace ns_bouns_them_qv_game
