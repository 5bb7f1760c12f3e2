// Boxes that fall from the sky at a table. Each opens after a time, and can then be claimed for a while.
#pragma once

#include <string>

#include "app/net/GameProtocol.h"

#pragma pack(push, 1)
struct UserTJBXActOneBoxInfo {
    int32_t iType = 0;      // 0 none, 1 bronze, 2 silver, 3 gold
    int32_t iOpenTime = 0;  // in notices the seconds until then, else server seconds
    int32_t iUnused = 0;
};

struct GetTJBXUserInfoNotice {
    GameMsgHead head = {};
    int32_t iStatus = 0;     // 0: the player has the icon
    int32_t iUnlockVip = 0;  // for the third place
    UserTJBXActOneBoxInfo boxes[3] = {};
};
static_assert(sizeof(GetTJBXUserInfoNotice) == 56);

struct CreateOneTJBXInfoNotice {
    GameMsgHead head = {};
    int32_t iResult = 0;  // 0: there is a new box
    int32_t iIndex = 0;
    UserTJBXActOneBoxInfo box = {};
};
static_assert(sizeof(CreateOneTJBXInfoNotice) == 32);
#pragma pack(pop)

namespace sky_fall {

inline constexpr int kPlaces = 3;
inline constexpr const char* kBoxSkeleton = "eff_spine_XK_tjbx";

enum class BoxState { Empty, Counting, Claimable, Expired };
BoxState StateOf(const UserTJBXActOneBoxInfo& box);
// That are left of counting, or of being claimable.
int SecondsLeft(const UserTJBXActOneBoxInfo& box);

// From 1 to 3; an unknown type is bronze.
int GradeOf(int type);
// Steps: "luo" it falls, "idle", "kai" it opens.
std::string BoxAnimation(int type, const std::string& step);
// Phone credit and phone cards have a name in place of an amount.
inline bool IsSpecialReward(int kind) { return kind == 313 || kind == 314; }

}  // namespace sky_fall
