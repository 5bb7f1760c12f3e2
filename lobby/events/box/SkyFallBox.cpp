/*
 * Works out a box's state from its type, its opening time and the server's clock, and names its
 * animations.
 */
#include "lobby/events/box/SkyFallBox.h"

#include "lobby/events/EventParts.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace sky_fall {

int SecondsLeft(const UserTJBXActOneBoxInfo& box) {
    if (const int untilOpen = events::SecondsUntil(box.iOpenTime)) return untilOpen;
    // The claim window starts at the opening time; adding in 64 bits keeps a late opening time
    // from overflowing.
    return events::SecondsUntil(int64_t{box.iOpenTime} + VK_LogicLayer::m_LobbyInfo.iSkyFallValue);
}

BoxState StateOf(const UserTJBXActOneBoxInfo& box) {
    if (box.iType < 1) return BoxState::Empty;
    if (VK_LogicLayer::GetServerTime() < box.iOpenTime) return BoxState::Counting;
    return SecondsLeft(box) > 0 ? BoxState::Claimable : BoxState::Expired;
}

int GradeOf(int type) { return type == 2 || type == 3 ? type : 1; }

std::string BoxAnimation(int type, const std::string& step) {
    constexpr const char* kMetals[] = {"tong_", "yin_", "jin_"};
    return kMetals[GradeOf(type) - 1] + step;
}

}  // namespace sky_fall
