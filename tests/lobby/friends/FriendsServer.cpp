#include "tests/lobby/friends/FriendsServer.h"

#include "common/pieces/Lists.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "tests/kit/ClearHooks.h"
#include "tests/lobby/chat/ChatVisit.h"
#include "tests/lobby/friends/FriendsArt.h"

namespace friends_server {

namespace {

using SharedBooks = std::shared_ptr<Books>;

constexpr int kNoon = 1'705'320'000;  // when every visit begins
constexpr int kMillion = 1'000'000;

const char* NameOf(int id) {
    constexpr const char* kNames[] = {"Bob", "Cleo", "Dan", "Eve", "Finn", "Gus"};
    return id >= kBob && id <= kGus ? kNames[id - kBob] : nullptr;
}

template <class Record>
Record Person(int id) {
    Record record{};
    record.iUserID = id;
    record.szNickName = NameOf(id);
    record.iSex = id == kCleo || id == kEve;
    record.iLevel = id - kBob + 7;
    if constexpr (requires { record.szMoney; }) record.szMoney = "2500000";
    return record;
}

template <size_t Width>
FixedText<Width> Digits(int64_t amount) {
    return std::string_view(std::to_string(amount));
}

void FillBooks(Books& books) {
    books.friends = {Person<GameFriendRecord>(kBob), Person<GameFriendRecord>(kCleo)};
    books.friends[0].iLastOnlineTime = kNoon - 7200;
    books.friends[1].iOnlineState = 999;
    books.friends[1].iLastOnlineTime = kNoon - 60;
    books.friends[1].iGetFlag = 1;
    books.applications = {Person<GameFDApplyUserInfo>(kDan)};
    books.applications[0].szApplyText = "We met at the table!";
    books.receivers = {
        {.iUserId = kGus, .szNickName = "Gus", .iLevel = 12, .szSendMoney = "0", .iListType = 1},
        {.iUserId = kFinn, .szNickName = "Finn", .iLevel = 11, .szSendMoney = "1000000"}};
}

WebReply ChangeRelation(Books& books, Bytes message) {
    const int32_t relation = NumberOf(message), id = NumberOf(message, 1);
    const auto isHim = [id](const auto& record) { return record.iUserID == id; };
    std::erase_if(books.applications, isHim);
    if (relation == VK_LogicLayer::kFriendDelete) std::erase_if(books.friends, isHim);
    if (relation != VK_LogicLayer::kFriendAccept) return Packed(relation);
    return Packed(relation, books.friends.emplace_back(Person<GameFriendRecord>(id)));
}

WebReply SwapGift(Books& books, Bytes message) {
    const int id = NumberOf(message, 1);
    const auto him =
        std::ranges::find_if(books.friends, [id](const auto& record) { return record.iUserID == id; });
    const bool collects = NumberOf(message) == 1;
    if (him == books.friends.end() || (collects && him->iGetFlag != 1))
        return WebReply::Refusal(9, "There is no gift.");
    if (!collects) {
        him->iGiveFlag = 1;
        return "";
    }
    him->iGetFlag = 2;
    books.coins += kGiftCoins;
    return Packed(int32_t{1}, int32_t{1}, int32_t{kGiftCoins});
}

void ServeFriends(WebServer& server, const SharedBooks& books) {
    server.On(71, [books](Bytes) {
        GameFriendSumInfo sums = books->limits;
        sums.iFDApplyNum = static_cast<int>(books->applications.size());
        sums.iFriendNum = static_cast<int>(books->friends.size());
        return Packed(sums) + PackedAll(books->friends);
    });
    server.On(72, [books](Bytes message) { return SwapGift(*books, message); });
    // In two batches.
    server.On(73, [](Bytes message) {
        const bool isFirst = NumberOf(message) == 0;
        return Packed(int32_t{isFirst}) +
               Counted(std::vector{Person<FBFriendRecord>(isFirst ? kFinn : kGus)});
    });
    server.On(80, [](Bytes) { return ""; });
    server.On(81, [books](Bytes) { return Counted(books->applications); });
    server.On(82, [books](Bytes message) { return ChangeRelation(*books, message); });
    server.On(83, [](Bytes) {
        return Counted(std::vector<GameFDApplyLogInfo>{{1, "Cleo", kNoon - 90'000, kCleo},
                                                       {3, "Eve", kNoon - 200'000, kEve}});
    });
    server.On(19, [](Bytes message) {
        return Packed(NumberOf(message)) + Counted(std::vector<OneUserGameInfo>{{10}, {7777}, {12}});
    });
    server.On(103, [](Bytes message) -> WebReply {
        if (!NameOf(NumberOf(message))) return WebReply::Refusal(9, "There is no such player.");
        auto found = Person<SearchUserInfoRes>(NumberOf(message));
        found.szUserMoney = "2500000";
        return found;
    });
}

WebReply Claim(Books& books, Bytes message) {
    const auto mail = std::ranges::find_if(
        books.mails, [&](const auto& each) { return each.szMailID == TextAt(message, 0, 20); });
    if (mail == books.mails.end() || std::exchange(mail->iState, 1) != 0)
        return WebReply::Refusal(226, "You have claimed this before.");
    std::vector<GetPropAwardInfo> awards;
    for (const auto& slot : mail->szAward) {
        const std::vector<std::string> fields = CutString(slot, "#");
        if (fields.size() != 2) continue;
        awards.push_back({ToInt(fields[0]), std::string_view(fields[1])});
        if (fields[0] == "1") books.coins += ToInt64(fields[1]);
    }
    return Counted(awards);
}

void ServeMail(WebServer& server, const SharedBooks& books) {
    server.On(46, [books](Bytes message) {
        std::vector<UserMailInfo> mails = books->mails;
        std::erase_if(mails, [after = ToInt(TextAt(message, 0, 16))](const UserMailInfo& mail) {
            return ToInt(mail.szMailID) <= after || mail.iState != 0;
        });
        return Counted(mails);
    });
    server.On(154, [books](Bytes message) { return Claim(*books, message); });
}

std::string Limits(const Books& books, bool withReceivers) {
    int64_t today = 0;
    for (const SendLogInfo& sending : books.sendings) today += ToInt64(sending.szMoney);
    std::string reply = Packed(Digits<16>(kMillion), Digits<16>(today), Digits<16>(8 * kMillion),
                               Digits<16>(10 * kMillion), Digits<16>(5 * kMillion));
    reply.resize(216 - sizeof(TXCommonRes));
    reply += Packed(books.feeRate);
    reply.resize(280 - sizeof(TXCommonRes));
    return reply + Counted(withReceivers ? books.receivers : std::vector<LastUserInfo>()) +
           Packed(FixedText<256>(), books.lockState, books.lockAsks);
}

void ServeSending(WebServer& server, const SharedBooks& books) {
    server.On(196, [books](Bytes message) { return Limits(*books, NumberOf(message) == 1); });
    server.On(50, [books](Bytes message) { return TakeCoins(*books, message); });
    server.On(52, [books](Bytes) { return Counted(books->sendings); });
    server.On(34, [books](Bytes) { return Packed(Digits<20>(books->coins), 0, 0, 0, 0); });
    server.On(41, [books](Bytes) { return Packed(Digits<20>(books->coins), Digits<20>(120), int64_t{0}); });
    server.On(126, [](Bytes) { return Packed(0, 0); });
    server.On(137, [books](Bytes message) {
        books->lockState = NumberOf(message);
        return "";
    });
    server.On(65, [](Bytes message) -> WebReply {
        if (TextAt(message, 0, 64) == MakeMD5(kSecondPassword)) return "";
        return WebReply::Refusal(9, "This password is wrong.");
    });
}

void ServePlayer(Visit& visit, const Books& books, const Options& options) {
    constexpr int kSendsCoins = 6, kTopRow = 10, kChats = 32;
    uint64_t flags = 1ull << kSendsCoins | 1ull << kTopRow | 1ull << kChats;
    for (const int flag : options.flags) flags |= 1ull << flag;
    std::string record = visit.SetPlayer("Ann", books.coins);
    const std::pair<size_t, uint32_t> numbers[] = {
        {304, kNoon}, {344, flags}, {368, !options.hasSocialLogin}, {1568, flags >> 32}};
    for (const auto& [place, number] : numbers)
        record.replace(place - sizeof(TXCommonRes), sizeof number, Packed(number));
    visit.server.On(146, [record](Bytes) { return record; });
}

}  // namespace

SharedBooks Open(Stage& player, Visit& visit, const ChatServer& chat, const Options& options) {
    const SharedBooks books = std::make_shared<Books>();
    FillBooks(*books);
    AddChatTo(visit, player, chat);
    WriteFriendsArt(player.shipped);
    ServePlayer(visit, *books, options);
    for (const auto serve : {ServeFriends, ServeMail, ServeSending}) serve(visit.server, books);
    for (const int report : {18, 102, 144}) visit.server.On(report, [](Bytes) { return ""; });
    return books;
}

bool LogIn(Visit& visit) {
    if (!visit.Start()) return false;
    ClearHooks("PopupQueueHooks.h");
    return visit.LogInAsGuest();
}

UserMailInfo Mail(int id, const std::string& title, const std::string& text) {
    UserMailInfo mail{};
    mail.szMailID = Digits<20>(id);
    mail.szTitle.Set(title);
    mail.szContent.Set(text);
    mail.iTime = kNoon - 3600 + id;
    return mail;
}

WebReply TakeCoins(Books& books, Bytes message) {
    const int id = NumberOf(message);
    const int64_t amount = ToInt64(TextAt(message, 4, 16));
    books.coins -= amount + amount * books.feeRate / 1000;
    books.sendings.push_back({id, kNoon, Digits<16>(amount)});
    LastUserInfo* receiver = FindRecord(books.receivers, id, &LastUserInfo::iUserId);
    if (!receiver) receiver = &books.receivers.emplace_back(LastUserInfo{id, {NameOf(id)}});
    receiver->szSendMoney = Digits<16>(amount);
    return "";
}

Node* PartOfRow(const Stage& player, const char* row, int userId, std::string_view part) {
    const Node* found = player.Find(row + std::to_string(userId));
    if (!found || !found->find(part))
        throw std::runtime_error(FormatText("no %s in %s%d", part, row, userId));
    return found->find(part);
}

}  // namespace friends_server
