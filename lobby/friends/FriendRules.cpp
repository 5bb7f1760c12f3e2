#include "lobby/friends/FriendRules.h"

#include "common/VipLevel.h"
#include "lobby/chat/Lobby_ChatManage.h"

namespace {

constexpr int64_t kOnlineRank = 2'100'000'000;

int64_t RankByPresence(const CLGameFriendInfo& info) {
    if (info.iOnlineState > 0) return kOnlineRank;
    if (info.iLastOnlineTime < 1) return 0;
    return kOnlineRank - std::abs(int64_t{info.iLastOnlineTime} - VK_LogicLayer::GetServerTime());
}

// Some tables have a placeholder in these texts, others only the word behind the number.
std::string CountedText(int text, int64_t count) {
    const std::string& line = LobbyText(text);
    return line.find('%') == line.npos ? FormatText("%d %s", count, line) : FormatText(line, count);
}

std::string TimeAway(int64_t seconds) {
    constexpr int kJustNow = 256, kMinutes = 257, kHours = 258, kDays = 259;
    constexpr int kMinute = 60, kHour = 3600, kDay = 86400;
    if (seconds < 5 * kMinute) return LobbyText(kJustNow);
    if (seconds < kHour) return CountedText(kMinutes, seconds / kMinute);
    return seconds < kDay ? CountedText(kHours, seconds / kHour) : CountedText(kDays, seconds / kDay);
}

bool IsBelowLimit(PZGameLayer* layer, int count, int limit, int text) {
    constexpr int kVipsGetMore = 272;
    if (count < limit) return true;
    const bool isTopVip = VK_LogicLayer::GetVip() >= kHighestVip;
    Say(layer, LobbyText(text) + (isTopVip ? "." : "," + LobbyText(kVipsGetMore)));
    return false;
}

}  // namespace

bool SortFriendInfo(const CLGameFriendInfo& first, const CLGameFriendInfo& second) {
    const auto rank = [](const CLGameFriendInfo& info) {
        return info.iUserID == kSampleFriendId ? kOnlineRank + 2 : RankByPresence(info);
    };
    return rank(first) > rank(second);
}

bool SortFriendInfo2(const CLGameFriendInfo& first, const CLGameFriendInfo& second) {
    const auto rank = [](const CLGameFriendInfo& info) {
        return info.iGetFlag == kGiftWaits ? kOnlineRank + 1 : RankByPresence(info);
    };
    return rank(first) > rank(second);
}

Whereabouts WhereaboutsOf(int onlineState, int lastOnlineTime) {
    constexpr int kOffline = 62, kOnline = 255;
    constexpr int kNoticeHolds = 12 * 3600;
    const int64_t seconds = int64_t{VK_LogicLayer::GetServerTime()} - lastOnlineTime;
    if (onlineState != 0 && seconds <= kNoticeHolds)
        return {true, LobbyText(kOnline),
                onlineState == Lobby_ChatManage::kInLobby ? "" : VK_LogicLayer::GetGameName(onlineState)};
    return {false, lastOnlineTime == 0 ? LobbyText(kOffline) : TimeAway(seconds)};
}

bool MayAddFriend(PZGameLayer* layer) {
    constexpr int kListIsFull = 271;
    const GameFriendSumInfo& sums = Logic().m_GameFriendSumInfo;
    return IsBelowLimit(layer, sums.iFriendNum, sums.iMaxFriendNum, kListIsFull);
}

bool MayGiveGift(PZGameLayer* layer) {
    constexpr int kAllGiven = 269;
    const GameFriendSumInfo& sums = Logic().m_GameFriendSumInfo;
    return IsBelowLimit(layer, sums.iGiveNum, sums.iMaxGiveNum, kAllGiven);
}

bool MayCollectGift(PZGameLayer* layer) {
    constexpr int kAllCollected = 270;
    const GameFriendSumInfo& sums = Logic().m_GameFriendSumInfo;
    return IsBelowLimit(layer, sums.iGetNum, sums.iMaxGetNum, kAllCollected);
}
