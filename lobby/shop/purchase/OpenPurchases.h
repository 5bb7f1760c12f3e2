// What players have ordered for real money, and which of it the server has credited.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

struct Purchase {
    // The further down, the likelier a growth of the total charge is its own.
    enum State {
        kClosed,   // the server has credited it, or refused it for good
        kFailed,   // a receipt may still come
        kOrdered,  // it has its number
        kOnPage,   // it may be paid at any time, and nobody need tell
        kPaid,     // the store, the page or the player says so
    };
    std::string order = {};  // the server's number
    int user = 0;
    std::string product = {}, price = {};  // its charge id, and its price for the analytics
    int worth = 0;                         // what it adds to the total charge; 0 if nobody can say
    State state = kOrdered;
    std::vector<std::string> goods = {};  // what it's for, see Goods.h
};

// The last orders of this device. The server tells nothing of an order but the player's total charge, and
// each growth of that belongs to the likeliest orders that are worth as much. It knows no web, no window and
// no clock: LobbyCommonVac tells it what happens, and keeps its text for the next start.
class OpenPurchases {
public:
    // Ten are kept; the oldest of the lowest state makes room.
    void Add(Purchase purchase);
    // An unknown order gets a record for that player.
    void Pay(const std::string& order, int user);
    void Fail(const std::string& order);
    void Close(const std::string& order);
    // Payment pages that have been open for long are no likelier than other orders.
    void LeavePages(int user);
    bool Has(int user, Purchase::State atLeast) const;

    // What the server has credited since it last told this player's total charge. An empty list: he has paid
    // elsewhere. Nothing: the total hasn't grown.
    std::optional<std::vector<Purchase>> TakeTotal(int user, int total);

    // The records, and the last total of each player.
    std::string Text() const;
    static OpenPurchases FromText(const std::string& text);

private:
    Purchase* Find(const std::string& order);
    std::vector<Purchase*> FindCredited(int user, int64_t growth);

    std::vector<Purchase> m_purchases;  // the oldest first
    std::map<int, int> m_totals;        // by player
};
