// The servers' side of the activities and of the widgets in games, beside that of the shop.
#pragma once

#include <atomic>
#include <string>

#include "tests/games/qiuqiu/QiuQiuHouse.h"
#include "tests/lobby/shop/ShopHouse.h"
#include "tests/slots/TestHouse.h"

// To be made after the shop, before the visit starts.
class EventHouse {
public:
    enum Message {
        kReferrer = 40,
        kRelief = 99,
        kOtherAward = 180,
        kWheel = 4122,
        kSpin = 4123,
        kFinishTask = 4124
    };
    static constexpr const char* kGames = "12,80,85";
    static constexpr int kTableGame = 12, kSlotGame = 80, kUprightSlotGame = 85;
    static constexpr int kReliefCoins = 20'000, kAdCoins = 30'000, kReferrerCoins = 5000;
    // What a segment of the task wheel pays; they are won in this order, counted from 1.
    static constexpr int64_t WheelCoins(int segment) { return 10'000 * segment; }
    static constexpr int kWonSegments[] = {3, 1, 6, 2, 5, 4};

    EventHouse(Stage& player, Visit& visit, ShopHouse& shop);
    ~EventHouse();

    // For the server, and so at his next login: he has no coins, and gets relief so many times.
    void BookPoor(int reliefs);
    // The same when he has logged in already.
    void MakePoor(int reliefs);
    // What the device reports of an advertisement.
    void TellAd(int type, int code);
    // From the lobby into the slot game, whose room lets pouches fall and pays for their use.
    bool EnterSlot(SLOTCOMMON_NS::TestHouse& slot);
    void TapBag();
    // The task of the table, with its pictures.
    void TellTask(TableHouse& table);
    // He has the task wheel, with so many spins; its first task is done.
    void GiveWheel(int spins);

private:
    void ServeWheel();
    void On(int type, std::function<WebReply(ByteReader& request)> answer);
    void Pay(int64_t coins);

    Stage& m_player;
    Visit& m_visit;
    ShopHouse& m_shop;
    std::vector<int> m_served;
    std::atomic<int> m_spins = 0, m_won = 0;
};
