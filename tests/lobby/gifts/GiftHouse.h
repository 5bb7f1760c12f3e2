// The server's side of the gifts, beside that of the shop.
#pragma once

#include <atomic>
#include <deque>
#include <mutex>
#include <string>

#include "tests/lobby/shop/ShopHouse.h"

// To be made after the shop, before the visit starts. Feature cards, the lucky gift and the islands are open
// for three days, and the player has the paid wheel.
class GiftHouse {
public:
    enum Message {
        kTier = 160,
        kSpin = 161,
        kWinners = 162,
        kProgress = 163,
        kActivities = 183,
        kDraw = 184,
        kReplace = 185,
        kLuckyLevels = 194,
        kMakeUp = 195,
        kIslands = 4120,
        kClaim = 4121,
        kCards = 4125,
    };
    static constexpr const char* kGames = "10,80,81,82,87";
    static constexpr int kDay = 86400, kWonSegment = 3;
    static constexpr int64_t kDrawPrice = 100'000;
    // What a segment of a tier pays.
    static constexpr int64_t Prize(int tier, int segment) { return 100'000 * tier * (segment + 1); }

    GiftHouse(Stage& player, Visit& visit, ShopHouse& shop);
    ~GiftHouse();

    // After the login: he has the free draw and two more, and the day is young.
    static void AllowDraws();
    // Who comes next has spun, drawn and claimed nothing yet.
    void WelcomeAnother();
    // The next draws give these talismans, each for two days.
    void PlanDraws(std::deque<std::string> talismans);

    std::atomic<int> freeTier = 0;  // of a spin that the server gives

private:
    void ServeCards();
    void ServeTurntable();
    void ServeTalismans();
    void ServeIslands();
    void On(int type, std::function<WebReply(ByteReader& request)> answer);
    void Pay(int64_t coins);
    int ReadyTier() const;

    Visit& m_visit;
    ShopHouse& m_shop;
    std::mutex m_lock;
    std::vector<int> m_served;
    static constexpr int kPearls = 30;
    int m_spins = 0, m_draws = 0, m_pearls = kPearls, m_claims = 0;
    std::deque<std::string> m_talismans;
    std::string m_drawn;
};
