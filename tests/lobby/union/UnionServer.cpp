#include "tests/lobby/union/UnionServer.h"

#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"
#include "lobby/union/VK_QvUnionMianLayer.h"
#include "tests/kit/ClearHooks.h"
#include "tests/lobby/union/UnionArt.h"

namespace union_server {

namespace {

constexpr int kNoon = 1'705'320'000;  // when every visit begins
constexpr int kDailyQuota = 50;

constexpr char kItemTable[] = R"([1001]
prop_name = Union box
prop_text = Open it for!@1,000 coins
prop_img_name = VK_prop_05.png
package_show = 1
order_num = 1
[1003]
prop_name = Key
prop_text = It opens a chest
prop_img_name = VK_prop_03.png
package_show = 1
order_num = 2
)";

const std::map<int, const char*> kNames = {
    {kAnn, "Ann"}, {kBob, "Bob"}, {kCleo, "Cleo"}, {kDan, "Dan"}, {kEve, "Eve"}};

UnionUserInfo Person(int id, int role = 1) {
    return {
        .iUserID = id, .szNickName = kNames.at(id), .iLevel = 7 + id % 9, .iHeadID = id % 4, .iRole = role};
}

void Remove(std::vector<UnionUserInfo>& players, int id) {
    std::erase_if(players, [id](const UnionUserInfo& player) { return player.iUserID == id; });
}

std::string PropsOf(const std::map<int, int>& counts) {
    std::vector<PropInfo> props;
    for (const auto& [id, count] : counts) props.push_back({.iPropID = id, .iPropNum = count});
    return Counted(props);
}

void FillBooks(Books& books, Role role) {
    books.base = {kOtters, role == kLeader ? kAnn : kBob, "Otters", "We play every evening.", 30, 2, 1};
    books.members = {Person(kBob, role == kLeader ? 1 : 2), Person(kCleo)};
    if (role != kOutsider) books.members.push_back(Person(kAnn, role == kLeader ? 2 : 1));
    books.applications = {Person(kDan)};
    books.invitations = {{kHerons, 0, "Herons", "Early birds only.", 20, 19, kNoon - 7200},
                         {kOtters, kBob, "Otters", "We play every evening.", 30, 2, kNoon - 600}};
    books.tasks = {
        {1, 1, "5", "1", 1, "1"}, {2, 2, "10,20", "4", 0, "10,50"}, {3, 3, "15,30", "6000000", 0, "5,20"}};
    books.boxes = {
        {1, 2, 100, 10, 1, {}}, {2, 5, 200, 30, 0, {}}, {3, 10, 300, 60, 0, {}}, {4, 20, 900, 90, 0, {}}};
}

WebReply Describe(Books& books, Bytes) {
    books.base.iMemberNum = static_cast<int>(books.members.size());
    std::vector<UnionUserExScoreInfo> scores;
    for (const UnionUserInfo& member : books.members)
        scores.push_back({member.iUserID, member.iUserID == kAnn ? books.score : member.iLevel * 11});
    return Packed(books.base) + Counted(books.members) + PackedAll(scores);
}

WebReply Join(Books& books, Bytes message) {
    const int id = NumberOf(message), operation = NumberOf(message, 1);
    if (operation == 2) {
        books.appliedTo.push_back(id);
        return Packed(0);
    }
    std::erase_if(books.invitations, [id](const UnionInfo& info) { return info.iUnionID == id; });
    if (operation == 1) return "";
    books.members.push_back(Person(kAnn));
    return Packed(id);
}

WebReply Operate(Books& books, Bytes message) {
    const int id = NumberOf(message), operation = NumberOf(message, 1);
    if (operation == 0) Remove(books.blackList, id);
    if (operation == 1 || operation == 6) books.blackList.push_back(Person(id));
    if (operation == 2) books.invited.push_back(id);
    if (operation == 3) books.members.push_back(Person(id));
    if (operation == 3 || operation == 4) Remove(books.applications, id);
    if (operation >= 5) Remove(books.members, id);
    return "";
}

WebReply Change(Books& books, Bytes message) {
    switch (NumberOf(message)) {
        case 1: books.base.iApplySet = NumberOf(message, 1); break;
        case 2:
            books.mayStore = NumberOf(message, 2);
            books.mayTake = NumberOf(message, 3);
            break;
        case 3:
            books.base.szName.Set(TextAt(message, 16, 32));
            books.coins -= kRenamingCost;
            break;
        case 4: books.base.szNotice.Set(TextAt(message, 48, 200)); break;
    }
    return "";
}

WebReply ClaimTask(Books& books, Bytes message) {
    constexpr int kReward = 15;
    UnionTaskInfo& task = books.tasks.at(NumberOf(message) - 1);
    ++task.iStep;
    for (int* sum : {&books.score, &books.points, &books.unionPoints}) *sum += kReward;
    return Packed(books.score, books.points, books.unionPoints, task.iTaskID, task.iStep);
}

WebReply ClaimBox(Books& books, Bytes message) {
    UnionBoxInfo& box = books.boxes.at(NumberOf(message) - 1);
    box.iGetFlag = 1;
    books.points -= box.iSelfScore;
    books.bag[kBoxProp] += box.iPrizeNum;
    return Packed(books.points, kBoxProp, box.iPrizeNum);
}

WebReply Transfer(Books& books, Bytes message) {
    const int deposits = NumberOf(message), prop = NumberOf(message, 1), amount = NumberOf(message, 2);
    int &from = (deposits ? books.bag : books.store)[prop], &to = (deposits ? books.store : books.bag)[prop];
    if (amount > from) return WebReply::Refusal(341, "Somebody was quicker.");
    from -= amount;
    to += amount;
    if (deposits && prop == kBoxProp) books.depositedToday += amount;
    books.history.insert(books.history.begin(),
                         {deposits, kNoon, prop, amount, kAnn, "Ann", 0, 0, 12, 0, 0, 0});
    return "";
}

FixedText<20> CoinsOf(const Books& books) { return std::string_view(std::to_string(books.coins)); }

using Answer = WebReply (*)(Books& books, Bytes message);

const std::map<int, Answer> kForAnybody = {
    {34, [](Books& books, Bytes) -> WebReply { return Packed(CoinsOf(books), 0, 0, 0, 0); }},
    {41, [](Books& books, Bytes) -> WebReply { return Packed(CoinsOf(books), FixedText<20>(), 0, 0); }},
    {103,
     [](Books&, Bytes message) -> WebReply {
         const int id = NumberOf(message);
         if (!kNames.contains(id)) return WebReply::Refusal(9, "There is no such player.");
         SearchUserInfoRes found;
         found.iUserID = id;
         found.szNickName = kNames.at(id);
         found.iLevel = Person(id).iLevel;
         return found;
     }},
    {126, [](Books& books, Bytes) -> WebReply { return Packed(0) + PropsOf(books.bag); }},
    {164, [](Books& books, Bytes) -> WebReply { return Counted(books.invitations); }},
    {165,
     [](Books& books, Bytes message) -> WebReply {
         return books.base.szName == TextAt(message, 0, 32) ? Packed(1, books.base) : Packed(0);
     }},
    {166, Join},
    {167,
     [](Books& books, Bytes message) -> WebReply {
         books.coins -= kFoundingCost;
         books.Found(kFounded, TextAt(message, 0, 32));
         return Packed(kFounded);
     }},
    {177,
     [](Books& books, Bytes) -> WebReply {
         return Packed(books.depositedToday, kDailyQuota, books.HasAnn() ? books.base.iUnionID : 0);
     }},
};

const std::map<int, Answer> kForMembers = {
    {168, Describe},
    {169,
     [](Books& books, Bytes) -> WebReply {
         return Payload().At(8, books.score, books.points).At(32, Counted(books.tasks));
     }},
    {170, ClaimTask},
    {171,
     [](Books& books, Bytes) -> WebReply {
         return Packed(books.mayStore, books.mayTake) + PropsOf(books.store);
     }},
    {172, [](Books& books, Bytes) -> WebReply { return Counted(books.history); }},
    {173, Transfer},
    {174, Operate},
    {175,
     [](Books& books, Bytes message) -> WebReply {
         const int list = NumberOf(message);
         return Packed(list) + Counted(list == 0 ? books.blackList : books.applications);
     }},
    {176, Change},
    {179,
     [](Books& books, Bytes message) -> WebReply {
         if (NumberOf(message) == 1) books.members.clear();
         Remove(books.members, kAnn);
         return "";
     }},
    {190,
     [](Books& books, Bytes) -> WebReply {
         return Payload().At(8, books.unionPoints, books.points).At(32, Counted(books.boxes));
     }},
    {191, ClaimBox},
};

void ServeLogin(Visit& visit, const Books& books, const Options& options) {
    constexpr int kChat = 1 << 3, kNotices = 1 << 11, kUnionChat = 1 << 17, kUnionRanking = 1 << 18;
    Payload configuration{std::string(6000, '\0')};
    configuration.At(8, kChat | kUnionChat | kUnionRanking | (options.showsNotices ? kNotices : 0))
        .At(4216, 12 * 3600)
        .At(4512, options.conditions)
        .At(4576, "200,400,600,800,1000")
        .At(4928, "7#1,1001#10#0");
    visit.server.On(3, [configuration](Bytes) -> WebReply { return configuration; });

    constexpr int kTopRow = 1 << 10, kUnions = 1 << 17, kMayChat = 1, kRankings = 2;
    Payload guest{visit.SetPlayer("Ann", books.coins)};
    guest.At(304, kNoon).At(344, kTopRow | kUnions).At(1568, kMayChat | kRankings);
    guest.At(1772, books.HasAnn() ? kOtters : 0);
    visit.server.On(146, [guest](Bytes) -> WebReply { return guest; });
}

Node* CellIn(const Node* grid, int prop) { return grid ? grid->getChildByTag(prop) : nullptr; }

}  // namespace

bool Books::HasAnn() const {
    return std::ranges::any_of(members, [](const UnionUserInfo& member) { return member.iUserID == kAnn; });
}

void Books::Found(int id, const std::string& name) {
    base = {id, kAnn, std::string_view(name), "", 30, 1, 1};
    members = {Person(kAnn, 2)};
}

std::shared_ptr<Books> Open(Stage& player, Visit& visit, const Options& options) {
    const auto books = std::make_shared<Books>();
    FillBooks(*books, options.role);
    WriteUnionArt(player.shipped);
    player.shipped.Write("prop_info_2.conf", kItemTable);
    ServeLogin(visit, *books, options);
    for (const auto& [type, answer] : kForAnybody)
        visit.server.On(type, [books, answer = answer](Bytes message) { return answer(*books, message); });
    for (const auto& [type, answer] : kForMembers) {
        visit.server.On(type, [books, answer = answer](Bytes message) {
            return books->HasAnn() ? answer(*books, message) : WebReply::Refusal(330, "You are no member.");
        });
    }
    for (const int report : {18, 144}) visit.server.On(report, [](Bytes) { return ""; });
    return books;
}

bool LogIn(Visit& visit) {
    if (!visit.Start()) return false;
    ClearHooks("PopupQueueHooks.h");
    return visit.LogInAsGuest();
}

Node* PartOfRow(const Stage& player, const char* row, int id, std::string_view part) {
    const Node* found = player.Find(row + std::to_string(id));
    return found ? found->find(part) : nullptr;
}

Node* BagCell(const Stage& player, int prop) { return CellIn(player.Find("ScrollView_R"), prop); }
Node* StoreCell(const Stage& player, int prop) { return CellIn(player.Find("ScrollView_L"), prop); }

}  // namespace union_server
