// The room behind a slot game, which keeps its own books, and a player at that game. It knows the theme only
// by its id and its messages only as bytes.
#pragma once

#include <atomic>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "slots/framework/entry/Slot_IntoGameLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "tests/kit/RoomServer.h"
#include "tests/kit/Stage.h"

namespace SLOTCOMMON_NS {

// Ten bets: bet n costs (n + 1) * 10 * `multiple` coins, and the player's is the third one. Wins are big from
// 10, mega from 20 and super from 50 times the price on.
BaseInfoBase UsualBets(int multiple = 5);
// A table of texts whose other entries show their number.
std::string NumberedTexts(const std::map<int, std::string>& known, int count);
// The room's notice that so many props have fallen into the bag.
std::string PropsFallen(int count);
// A recording of results, which are whole messages.
void WriteReplay(const TempFolder& writable, const std::string& records, int64_t totalBet, int version = 1);

class SlotHouse {
public:
    // A whole message, and the connection that carries it.
    struct Message {
        std::string bytes;
        RoomServer::Connection connection = RoomServer::kMain;
    };
    // What the room does about the next request of a type.
    struct Answer {
        int request = kSlotStartReq;
        std::vector<Message> messages = {};
        int64_t coins = 0;      // that it books for the player
        bool mayCharge = true;  // it takes the price, if that is a paid spin
        int64_t freeWin = 0;    // of his balance, what he is not to see yet
    };

    // Ships what all slot games need to the player's machine.
    SlotHouse(Stage& player, int gameId);
    // In a room that the lobby knows already, on a machine that has those files. It must outlive the room's
    // last request.
    SlotHouse(Stage& player, int gameId, RoomServer& knownRoom);
    virtual ~SlotHouse();
    static void ShipFiles(const TempFolder& shipped);

    // Into the game, until its loading screen has gone. False if it doesn't come so far.
    bool Enter();
    // The same once somebody has entered it.
    bool Open();
    // Only until the room has sent its greeting.
    bool Greet();
    // Null while there is none.
    static Slot_BaseMainUILayer* Screen();
    static Slot_BaseLocalInfo& Local() { return Slot_BaseGameLogic::m_baseLocalInfo; }
    static bool HasLeft() { return !Slot_IntoGameLayer::sharedIntoGameLayer(); }

    // Tells the lobby where the room is, as a login does.
    void Announce() const;

    // --- the room. It gives these answers in turn, and none to a request that the next one isn't for.
    void PlanAnswers(std::vector<Answer> answers);
    size_t Answered() const { return m_next; }
    // The type and the first number of each request since the plan was made.
    using Request = std::pair<int, int>;
    std::vector<Request> Requests() const;
    void Send(const Message& message);
    // What the player may see of his balance.
    std::string Balance() const;
    // For each spin so far whether it was free.
    std::string Asked();

    // --- the player
    void TapSpin();
    static bool IsIdle();
    // The spin and all that follows it. False if it doesn't end.
    bool Settle(float limitSeconds = 15);

    const int gameId;
    const std::unique_ptr<RoomServer> ownRoom;  // null in a known one
    RoomServer& room;
    std::string baseRecord;            // the whole message with which the room greets him
    std::vector<std::string> notices;  // whole messages that come before it
    std::atomic<int64_t> money = 10'000, freeWin = 0;

protected:
    virtual std::string BaseRecord() const { return baseRecord; }

private:
    void Listen(int type);
    void Hear(int type, Bytes request);
    void MarkUpToDate();

    Stage& m_player;
    mutable std::mutex m_lock;
    std::vector<Answer> m_answers;
    std::vector<Request> m_requests;
    std::atomic<size_t> m_next = 0;
};

}  // namespace SLOTCOMMON_NS
