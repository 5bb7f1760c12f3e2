// The room's chat, as texts that fly across the game.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// While it runs it takes the lines from the room's queue, as fast as there is space for them.
class Rocket_GameChatLayer : public PZGameLayer {
public:
    enum Stop { kHide = 0, kLetPass = 1, kFadeOut = 2 };  // what happens to those that fly; faded ones go on

    void onEnter() override;
    void OnTimer(int id) override;
    void StartAllTips();
    void StopAllTips(Stop stop);

private:
    struct ChatNode {
        RefPtr<Node> node;
        bool busy = false;
        float width = 0;
        bool isVip = false;
    };

    // At the right edge, clear of those that are still coming in; nothing if no such place is found.
    std::optional<Vec2> GetCurRandomPostion() const;
    void Launch(ChatNode& slot, const UserChatInfo& chat, const Vec2& start);

    std::array<ChatNode, 10> m_slots;
};

}  // namespace ns_brrocket
