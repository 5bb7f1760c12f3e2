// The web server of a visit, with one small union that it keeps books of.
#pragma once

#include <map>
#include <memory>
#include <vector>

#include "lobby/logic/records/Union.h"
#include "tests/kit/Payload.h"
#include "tests/visit/Visit.h"

namespace union_server {

// The guest is Ann. Bob leads the Otters, and Cleo is one of them. Dan applies to Ann's union; Eve is a
// stranger. Each other id is refused.
inline constexpr int kAnn = Visit::kGuestId, kBob = 5001, kCleo = 5002, kDan = 5003, kEve = 5004;
inline constexpr int kOtters = 15, kFounded = 16, kHerons = 17;
// Boxes go in tens, 50 a day; keys can't be deposited.
inline constexpr int kBoxProp = 1001, kKeyProp = 1003;
inline constexpr int64_t kFoundingCost = 500'000, kRenamingCost = 100'000;

enum Role { kOutsider, kMember, kLeader };

// Only to be touched while no request is under way.
struct Books {
    bool HasAnn() const;
    // The union is a new one, with only her in it.
    void Found(int id, const std::string& name);

    int64_t coins = 2'000'000;
    UnionInfo base;
    std::vector<UnionUserInfo> members, applications, blackList;
    std::vector<UnionInfo> invitations;
    std::vector<int> invited, appliedTo;

    int score = 40, points = 25, unionPoints = 290;
    std::vector<UnionTaskInfo> tasks;
    std::vector<UnionBoxInfo> boxes;

    int mayStore = 1, mayTake = 0, depositedToday = 0;
    std::map<int, int> bag = {{kBoxProp, 75}, {kKeyProp, 2}}, store = {{kKeyProp, 4}};
    std::vector<UnionStoreHistoryInfo> history;
};

struct Options {
    Role role = kOutsider;  // Ann's, with the Otters
    // Level, VIP level and coins for founding, and coins for renaming.
    std::string conditions = "5,0,500000,100000";
    bool showsNotices = true;
};

// Before the visit starts.
std::shared_ptr<Books> Open(Stage& player, Visit& visit, const Options& options = {});
// Into the lobby, where nothing pops up.
bool LogIn(Visit& visit);

// The part of that name in the row of that kind and id, or null.
Node* PartOfRow(const Stage& player, const char* row, int id, std::string_view part);
// The cell of that prop in the bag or in the store, or null.
Node* BagCell(const Stage& player, int prop);
Node* StoreCell(const Stage& player, int prop);

}  // namespace union_server
