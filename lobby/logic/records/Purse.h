// What the player owns: coins, tickets, diamonds, activity coins.
#pragma once

#include <cstdint>
#include <type_traits>

// An amount that everybody may read, and only Purse may change. A whole record may still be copied.
template <class T>
class Owned {
public:
    constexpr operator T() const { return m_value; }
    template <class U>
    Owned& operator=(U) = delete;  // Purse::Add or Purse::TakeOver

private:
    friend class Purse;
    T m_value = 0;
};
static_assert(!std::is_assignable_v<Owned<int64_t>&, int64_t>);

// Every change goes through here, so that whoever shows an amount can hear of it.
class Purse {
public:
    enum Kind { kCoins, kTickets, kDiamonds, kActivityCoins };

    // He has won, bought or paid so much. The result is what he has now, never less than `least`.
    static int64_t Add(Kind kind, int64_t amount, int64_t least = INT64_MIN);
    // He has so much, as the server or a room says.
    static void TakeOver(Kind kind, int64_t total);
    static int64_t Has(Kind kind);
};
