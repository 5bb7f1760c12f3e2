// What players have ordered for real money, and which of it the server has credited.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

struct Purchase {
    // The further down, the likelier a growth of the total charge is its own.
    enum State {
        kClosed,   // the server has credited it
        kFailed,   // a receipt may still come
        kOrdered,  // it has its number
        kOnPage,   // it may be paid at any time, and nobody need tell
        kPaid,     // the store or the page says so
    };
    std::string order = {};  // the server's number, or the result of PageOrder
    int user = 0;
    std::string product = {}, price = {};  // its charge id, and its price for the analytics
    int worth = 0;                         // what it adds to the total charge; 0 if nobody can say
    State state = kOrdered;
    std::vector<std::string> goods = {};  // what it's for, see Goods.h

    // Stands in place of the number for what is paid on the server's own page, which tells none. Each item of
    // a player has one; the product is empty if he chooses it there.
    static std::string PageOrder(int user, const std::string& product);
    bool HasNumber() const { return order != PageOrder(user, product); }
};

// The last orders of this device. The server tells nothing of an order but the player's total charge, and
// each growth of that belongs to the likeliest orders that are worth as much. It knows no web, no window and
// no clock: LobbyCommonVac tells it what happens, and keeps its text for the next start.
class OpenPurchases {
public:
    // Ten are kept; the oldest of the lowest state makes room.
    void Add(Purchase purchase);
    // It's paid or, as kOnPage, may be. An unknown order gets a record for that player; one that is closed
    // stays closed.
    void Pay(const std::string& order, int user, Purchase::State state = Purchase::kPaid);
    void Fail(const std::string& order);
    // Payment pages that have been open for long are no likelier than other orders.
    void LeavePages(int user);
    bool Has(int user, Purchase::State atLeast) const;
    // The likeliest one of this product that may still be credited. Null if there is none.
    const Purchase* FindOpen(int user, const std::string& product) const;
    // Null if it's unknown.
    const Purchase* Find(const std::string& order) const;

    // What the server has credited since it last told this player's total charge. An empty list: he has paid
    // elsewhere. Nothing: the total hasn't grown.
    std::optional<std::vector<Purchase>> TakeTotal(int user, int total);

    // The records, and the last total of each player.
    std::string Text() const;
    static OpenPurchases FromText(const std::string& text);

private:
    Purchase* Record(const std::string& order);
    std::vector<Purchase*> FindCredited(int user, int64_t growth);

    std::vector<Purchase> m_purchases;  // the oldest first
    std::map<int, int> m_totals;        // by player
};
