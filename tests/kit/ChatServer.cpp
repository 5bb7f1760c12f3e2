#include "tests/kit/ChatServer.h"

#include <arpa/inet.h>

#include <numeric>

#include "engine/core/Clock.h"

namespace {

constexpr size_t kHead = sizeof(GameMsgHead);

// A message being written. Places count from the start of its head.
class ChatBody {
public:
    explicit ChatBody(size_t end) : m_bytes(end - kHead, '\0') {}
    ChatBody& Put(size_t place, const auto&... values) {
        const std::string bytes = Packed(values...);
        m_bytes.replace(place - kHead, bytes.size(), bytes);
        return *this;
    }
    const std::string& Text() const { return m_bytes; }

private:
    std::string m_bytes;
};

int NumberAt(Bytes message, size_t place) {
    ByteReader reader(message);
    reader.Seek(place);
    return reader.Read<int32_t>();
}

std::string Admission(int result) {
    return RoomMessage(kGameAuthenRes, GameAuthenRes{.cResult = int8_t(result)});
}

}  // namespace

ChatServer::ChatServer() {
    Admit({});
    SetOnline({});
}

HttpRoomTypeRecord ChatServer::RoomKind() {
    return {.iGameID = kGame, .iRoomTypeID = kGame, .szMaxMoney = "1"};
}

HttpServerInfo ChatServer::RoomAt(int port) {
    return {.iGameID = kGame,
            .iServerID = kGame,
            .server = {htonl(INADDR_LOOPBACK), port},
            .iRoomTypeID = kGame,
            .iOpenHours = 24};
}

std::string ChatServer::RoomList(int port) { return Packed(1, 1, RoomKind(), RoomAt(port)); }

void ChatServer::ListOn(WebServer& web) const {
    constexpr int kRooms = 8;
    web.On(kRooms, [list = RoomList(Port())](Bytes) { return list; });
}

void ChatServer::Admit(const ChatRights& rights) {
    On(kGameAuthenReq, [room = static_cast<RoomServer*>(this), rights](Bytes message) {
        const auto request = ReadRecord<GameAuthenReq>(message);
        if (message.size() != sizeof(GameAuthenReq) || request->iUserID < 1 || request->szToken.Empty())
            return Admission(1);
        ChatBody info(344);
        info.Put(12, int{request->iUserID});
        info.Put(304, rights.vipLevel, rights.worldLock, rights.worldLockValue, rights.sendInterval);
        info.Put(324, rights.vipChatOpen, rights.vipChatNeedVip, rights.likeAward);
        room->Send(0xC001,
                   info.Put(336, rights.unionLock, rights.unionLockValue).Text());  // after the answer
        return Admission(0);
    });
    On(0xC010, [rights](Bytes) {
        ChatBody info(52);
        info.Put(12, rights.worldLock, rights.worldLockValue);
        return RoomMessage(0xC010,
                           info.Put(40, rights.vipLevel, rights.unionLock, rights.unionLockValue).Text());
    });
}

void ChatServer::Refuse() {
    On(kGameAuthenReq, [](Bytes) { return Admission(1); });
}

void ChatServer::SetOnline(std::set<int> players) {
    On(0xC027, [players = std::move(players)](Bytes message) {
        const int asked = NumberAt(message, 12);
        return RoomMessage(0xC027, ChatBody(48).Put(12, asked).Put(28, int{players.contains(asked)}).Text());
    });
}

std::string ChatServer::Talk(int kind, const Chatter& sender, const std::string& text) {
    constexpr int kFixed = 124, kHeadNumber = 3;
    constexpr float kLevel = 12.5f;
    const std::string url = sender.headUrl + '\0';
    ChatBody body(kFixed);
    body.Put(12, int8_t(kind))
        .Put(16, sender.id, FixedText<64>(sender.name), kLevel, kHeadNumber, sender.vipLevel);
    body.Put(100, int(kFixed + url.size()), int(text.size())).Put(120, sender.frame);
    return body.Text() + url + text;
}

void ChatServer::TellPlace(int friendId, int place, int value, int time) {
    Send(0xC023, Packed(friendId, place, value, time));
}

void ChatServer::HandOverLeft(int friendId, const std::vector<std::string>& texts) {
    ChatBody body(48);
    body.Put(16, friendId, int(texts.size()));
    std::string all;
    for (size_t i = 0; i < texts.size(); ++i) {
        body.Put(24 + 4 * i, int(engine::Clock::wallSeconds() - 60)).Put(36 + 4 * i, int(texts[i].size()));
        all += texts[i] + '\0';
    }
    Send(0xC025, body.Text() + all);
}

void ChatServer::TellQuiz(int state, int startsInSeconds, int questions, int ticketsPerAnswer) {
    constexpr int kAnnouncement = 60, kSecondsToAnswer = 15, kTickets = 2, kCoins = 1;
    ChatBody body(72);
    body.Put(12, int8_t(state)).Put(24, int(engine::Clock::wallSeconds() + startsInSeconds), kAnnouncement);
    body.Put(32, kSecondsToAnswer).Put(40, questions);
    Send(0xCA00, body.Put(48, ticketsPerAnswer, kTickets, 20, kCoins, 50'000, startsInSeconds).Text());
}

void ChatServer::Ask(int number, const std::string& question, const std::vector<std::string>& options,
                     int seconds) {
    ChatBody body(1044);
    body.Put(12, seconds, int8_t(number), FixedText<512>(question), int8_t(options.size()));
    for (size_t i = 0; i < options.size(); ++i) body.Put(530 + 128 * i, options[i]);
    Send(0xCA01, body.Text());
}

void ChatServer::ExpectAnswer(int rightOption) {
    On(0xCA02, [rightOption](Bytes message) -> Answer {
        if (message.size() != 288) return {};
        const int8_t isRight = message[285] == rightOption;
        return RoomMessage(0xCA03, Packed(NumberAt(message, 12), message[284], isRight));
    });
}

void ChatServer::TellResult(int number, int rightOption, const std::vector<int>& answers,
                            const std::vector<Chatter>& winners) {
    constexpr int kShownSeconds = 10;
    ChatBody body(856);
    body.Put(12, kShownSeconds, int8_t(number), int8_t(rightOption), int8_t(answers.size()));
    body.Put(20, std::accumulate(answers.begin(), answers.end(), 0));
    for (size_t i = 0; i < answers.size(); ++i) body.Put(24 + 4 * i, answers[i]);
    for (size_t i = 0; i < winners.size(); ++i) body.Put(40 + 272 * i, winners[i].id, winners[i].name);
    Send(0xCA04, body.Text());
}

std::vector<std::string> ChatServer::Texts(Request request) {
    const size_t start = request == kToPlayer || request == kToFriend ? 52 : 20;
    std::vector<std::string> texts;
    for (const std::string& message : Messages(request))
        texts.push_back(message.substr(start, NumberAt(AsBytes(message), start - 4)));
    return texts;
}
