// The web server of a visit, with friends, mails and coins for others. It keeps books of its own.
#pragma once

#include <memory>
#include <vector>

#include "lobby/logic/VK_LogicLayer.h"
#include "tests/kit/ChatServer.h"
#include "tests/kit/Payload.h"
#include "tests/visit/Visit.h"

namespace friends_server {

// Bob and Cleo are friends, and a gift of Cleo's waits; Dan asks to be one; Eve is a stranger; Finn and Gus
// are friends of the social network. Each other id is refused.
inline constexpr int kBob = 5001, kCleo = 5002, kDan = 5003, kEve = 5004, kFinn = 5005, kGus = 5006;
inline constexpr int kGiftCoins = 5000;
inline constexpr char kSecondPassword[] = "safe123";

// Only to be touched while no request is under way.
struct Books {
    int64_t coins = 20'000'000;

    std::vector<GameFriendRecord> friends;
    std::vector<GameFDApplyUserInfo> applications;
    GameFriendSumInfo limits = {.iMaxFriendNum = 50, .iMaxGiveNum = 10, .iMaxGetNum = 10};

    std::vector<UserMailInfo> mails;

    // Coins go in steps of 1M, 5M at once and 8M a day at most; 10M must stay.
    int feeRate = 25;
    int lockState = 3, lockAsks = 0;
    std::vector<LastUserInfo> receivers;
    std::vector<SendLogInfo> sendings;
};

struct Options {
    std::vector<int> flags = {};  // of the player, beside those for the chat and for sending coins
    bool hasSocialLogin = true;
};

// Before the visit starts. The guest is Ann.
std::shared_ptr<Books> Open(Stage& player, Visit& visit, const ChatServer& chat, const Options& options = {});
// Into the lobby, where nothing pops up.
bool LogIn(Visit& visit);

// An hour old, less its id in seconds.
UserMailInfo Mail(int id, const std::string& title, const std::string& text = "Hello!");
// What the server does with message 50.
WebReply TakeCoins(Books& books, Bytes message);

// The part of that name in the row of that name; it throws if there is none.
Node* PartOfRow(const Stage& player, const char* row, int userId, std::string_view part);

}  // namespace friends_server
