// The server of the lobby's chat. It lets the player in, records what he sends, and says what a test wants.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "tests/kit/RoomServer.h"
#include "tests/kit/WebServer.h"

// What it allows the player. Locks are 0 for none.
struct ChatRights {
    int vipLevel = 0;
    int worldLock = 0, worldLockValue = 0, unionLock = 0, unionLockValue = 0;
    int sendInterval = 0;
    int vipChatOpen = 1, vipChatNeedVip = 0, likeAward = 0;
};

// Somebody else in the chat.
struct Chatter {
    int id = 0;
    std::string name = {};
    int vipLevel = 0, frame = 0;
    std::string headUrl = {};
};

// `Send`, `Cut` and `Messages` are those of every room: Send(0xC038, CommBullMsg{...}).
class ChatServer : public RoomServer {
public:
    static constexpr int kGame = 999;
    // Kinds of talk.
    enum Kind {
        kUnion = -19,
        kFriend = -10,
        kVip = -9,
        kWorld = 0,
        kPrivate = 1,
        kFriendLeft = 2,
        kInvitation = 3
    };
    // The requests that carry the player's texts.
    enum Request {
        kToWorld = 0xC002,
        kToPlayer = 0xC003,
        kToFriend = 0xC006,
        kToVips = 0xC007,
        kToUnion = 0xC008
    };

    ChatServer();

    // --- how the program finds it
    // For a list of rooms that has games too.
    static HttpRoomTypeRecord RoomKind();
    static HttpServerInfo RoomAt(int port);
    // The web server's list of rooms, with a chat on that port and nothing else.
    static std::string RoomList(int port);
    // Makes it the one room of that web server.
    void ListOn(WebServer& web) const;

    // --- who comes next. At first everybody is let in, and may write everywhere.
    void Admit(const ChatRights& rights);
    void Refuse();
    // Whom it calls online when it's asked; at first nobody.
    void SetOnline(std::set<int> players);

    // --- what it says
    void Say(int kind, const Chatter& sender, const std::string& text) {
        Send(0xC004, Talk(kind, sender, text));
    }
    // The body of that message.
    static std::string Talk(int kind, const Chatter& sender, const std::string& text);
    void Announce(const std::string& text) { Send(0xC005, text + '\0'); }
    void TellPlace(int friendId, int place, int value = 0, int time = 0);
    // Up to three that a friend wrote while the player was away.
    void HandOverLeft(int friendId, const std::vector<std::string>& texts);

    // --- the quiz. States: 0 announced, 1 running, 2 over. Options count from 1.
    void TellQuiz(int state, int startsInSeconds, int questions, int ticketsPerAnswer);
    void Ask(int number, const std::string& question, const std::vector<std::string>& options, int seconds);
    // Judges the answers that come from now on.
    void ExpectAnswer(int rightOption);
    void TellResult(int number, int rightOption, const std::vector<int>& answers,
                    const std::vector<Chatter>& winners);

    // What the player has written, in order.
    std::vector<std::string> Texts(Request request);
};
