// How the union's windows show a player.
#pragma once

#include <functional>

#include "lobby/union/UnionParts.h"

namespace unions {

// Where the parts of a player stand.
struct PlayerLayout {
    float avatarSize;
    Vec2 avatar, level, name, id;
    float idSize = 24, nameWidth = 120, vipMargin = 24;
    Color3B nameColor = kCrimson, idColor = kOchre;
};
// His avatar with his level, his name and his id.
void AddPlayer(Node* parent, const UnionUserInfo& player, const PlayerLayout& layout);

}  // namespace unions

// One player in a list. It only reports taps: his id, and a number that each kind of row gives its actions.
class UnionPlayerRow : public DelayedRow {
public:
    using CallBack = std::function<void(int userId, int action)>;
    void SetCallBackInfo(CallBack callBack) { m_fnCallBack = std::move(callBack); }

protected:
    // Its name is the kind with the player's id behind it.
    UnionPlayerRow(const char* kind, const UnionUserInfo& player, const Size& size);

    // Returns the background, on which the rest stands. A tap beside the buttons is that action.
    Node* AddPlate(float height, int action);
    Handler Reports(int action);

    alignas(int32_t) const UnionUserInfo m_Player;

private:
    CallBack m_fnCallBack;
};
