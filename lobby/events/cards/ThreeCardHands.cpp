// The hands of three cards, and which cards are worth keeping.
#include <algorithm>
#include <cstdlib>

#include "lobby/events/cards/VK_QvSmallGameLayer.h"

namespace {

using Game = VK_QvSmallGameLayer;

enum Rank { kAce = 1, kTen = 10, kQueen = 12, kKing = 13 };

// Ranks 11 to 13. An empty card has rank 0 and doesn't count.
bool IsFace(int8_t card) { return Game::GetCardVal(card) > kTen && Game::GetCardVal(card) <= kKing; }
int RanksApart(int8_t first, int8_t second) {
    return std::abs(Game::GetCardVal(first) - Game::GetCardVal(second));
}

// The best first.
constexpr bool (*kPairsToKeep[])(int8_t, int8_t) = {
    [](int8_t a, int8_t b) { return Game::GetCardSuit(a) == Game::GetCardSuit(b); },
    [](int8_t a, int8_t b) { return RanksApart(a, b) == 0; },
    [](int8_t a, int8_t b) { return RanksApart(a, b) == 1; },
    [](int8_t a, int8_t b) { return IsFace(a) && IsFace(b); },
    [](int8_t a, int8_t b) { return RanksApart(a, b) == 2; },
};

}  // namespace

int8_t VK_QvSmallGameLayer::MakeOneCard(int suit, int rank) {
    // The shift binds first, then the bar, then the choice: suit 2 with rank 5 gives 2 * 16 + 5 =
    // 37. The highest card, suit 3 with rank 13, is 61, so int8_t holds them all.
    return static_cast<int8_t>(suit >= 0 && suit <= 3 && rank >= kAce && rank <= kKing ? suit << 4 | rank
                                                                                       : -1);
}

int VK_QvSmallGameLayer::GetCardPoint(int8_t card) { return GetCardVal(card) < kTen ? GetCardVal(card) : 0; }

void VK_QvSmallGameLayer::SortCards(Cards& cards) {
    // Each pass swaps the lowest rank still left to the front of the rest; suits play no part.
    for (auto next = cards.begin(); next != cards.end(); ++next)
        std::iter_swap(next, std::ranges::min_element(next, cards.end(), {}, GetCardVal));
}

int VK_QvSmallGameLayer::CheckCardsType(const Cards& dealt) {
    // A single empty or invalid card, 0 or -1, is enough to make no hand.
    if (std::ranges::min(dealt) <= 0) return kNothing;
    Cards cards = dealt;
    SortCards(cards);
    const int low = GetCardVal(cards[0]), middle = GetCardVal(cards[1]), high = GetCardVal(cards[2]);
    if (low == high) return low == kAce ? kThreeAces : kThreeOfAKind;
    // The ace sorts lowest but only completes a straight above the king: 1, 12, 13 counts, 1, 2, 3
    // doesn't.
    const bool isStraight =
        low == kAce ? middle == kQueen && high == kKing : middle == low + 1 && high == middle + 1;
    const bool isFlush = std::ranges::count(cards, GetCardSuit(cards[0]), GetCardSuit) == std::ssize(cards);
    if (isStraight) return isFlush ? kStraightFlush : kStraight;
    if (isFlush) return kFlush;
    if (std::ranges::all_of(cards, IsFace)) return kThreeFaces;
    // Only the last digit counts: 7, 2 and a king make 9, while 9, 9 and a ten make 18, thus 8.
    const int points = (GetCardPoint(cards[0]) + GetCardPoint(cards[1]) + GetCardPoint(cards[2])) % 10;
    return points == 9 ? kNinePoints : points == 8 ? kEightPoints : kNothing;
}

// Without a hand this sets flags but clears none, so keep has to come in cleared.
int VK_QvSmallGameLayer::AutoChooseSaveCards(const Cards& cards, Flags& keep) {
    if (const int hand = CheckCardsType(cards); hand != kNothing) {
        keep.fill(1);
        return hand;
    }
    for (const auto isWorthKeeping : kPairsToKeep) {
        // All pairs are tried against one rule before the next rule, so the better rule wins
        // wherever its pair lies. Of the cards 5, 21 and 2 the first and third stay for their
        // suit, though 5 and 21 share a rank.
        for (const auto& [first, second] : {std::pair{0, 1}, {1, 2}, {0, 2}}) {
            if (!isWorthKeeping(cards[first], cards[second])) continue;
            keep[first] = keep[second] = 1;
            return kNothing;
        }
    }
    if (const auto face = std::ranges::find_if(cards, IsFace); face != cards.end())
        keep[face - cards.begin()] = 1;
    return kNothing;
}
