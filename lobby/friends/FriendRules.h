// The order of friends, what is said of their whereabouts, and the limits of friends and gifts.
#pragma once

#include <string>
#include <vector>

#include "common/TypedText.h"
#include "lobby/friends/SocialParts.h"

// A new player's first friend, whom no server knows.
inline constexpr int kSampleFriendId = 10000;

// Of CLGameFriendInfo::iGetFlag and CLFBFriendInfo::iGameFriendState.
enum GiftState { kGiftWaits = 1, kGiftCollected = 2 };
enum GameFriendState { kStranger, kApplied, kGameFriend };

// Whether the first goes before the second: who is online, then who was seen last. In the list of friends the
// sample leads, in that of gifts those that wait.
bool SortFriendInfo(const CLGameFriendInfo& first, const CLGameFriendInfo& second);
bool SortFriendInfo2(const CLGameFriendInfo& first, const CLGameFriendInfo& second);

struct Whereabouts {
    bool isOnline = false;
    std::string text;       // "online", or how long ago he was
    std::string game = {};  // the one that he plays
};
Whereabouts WhereaboutsOf(int onlineState, int lastOnlineTime);

// False if the limit is reached, which the player is told on that layer then.
bool MayAddFriend(PZGameLayer* layer);
bool MayGiveGift(PZGameLayer* layer);
bool MayCollectGift(PZGameLayer* layer);

// Those with that id or, if there are none, with that text in their names.
template <class Record>
std::vector<Record> SearchFriends(const std::vector<Record>& records, const std::string& text) {
    constexpr size_t kMostDigits = 10;
    const int id = text.size() <= kMostDigits ? ParseUserId(text).value_or(0) : 0;
    std::vector<Record> withId, withName;
    for (const Record& record : records) {
        if (id >= 1 && record.iUserID == id) withId.push_back(record);
        if (record.szNickName.find(text) != std::string::npos) withName.push_back(record);
    }
    return withId.empty() ? withName : withId;
}

inline const char* SexMark(int sex) { return sex != 0 ? "XK_friend_icon_FM.png" : "XK_friend_icon_M.png"; }
