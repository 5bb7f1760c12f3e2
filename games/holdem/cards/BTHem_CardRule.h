// The arithmetic of cards: what a byte means, and which hand some cards make.
#pragma once

#include <array>
#include <cstdint>
#include <vector>

namespace ns_bouns_them_qv_game {

// The suit, 0 to 3, times 32, plus the rank, from 1 for the ace to 13. 0 is no card, or a hidden one.
using Card = char;
using HoleCards = std::array<Card, 2>;
using FiveCards = std::array<Card, 5>;

// A hand's type divided by kTypeStep is its class, 1 to 10.
inline constexpr int kTypeStep = 16;
enum HandType {
    kNoType = 0,
    kHighCard = 16,
    kOnePair = 32,
    kTwoPairs = 48,
    kThreeOfAKind = 64,
    kStraight = 80,
    kFlush = 96,
    kFullHouse = 112,
    kFourOfAKind = 128,
    kStraightFlush = 144,
    kRoyalFlush = 160,
};

struct CardTypeInfo {
    int32_t iCardType = kNoType;
    std::array<Card, 7> cCards{};  // the hole cards and the table's that counted; none without hole cards
    FiveCards cBestCards{};        // the weightiest first
};

// The server decides every result; the table judges hands only to show them.
class BTHem_CardRule {
public:
    static constexpr int kSuits = 4, kRanks = 13, kAceValue = 14;
    static constexpr Card kInvalid = static_cast<Card>(0xFF);

    BTHem_CardRule() = delete;

    static constexpr Card MakeCard(uint8_t suit, uint8_t rank) {
        return suit < kSuits && rank >= 1 && rank <= kRanks ? static_cast<Card>(suit << 5 | rank) : kInvalid;
    }
    static int GetSuit(Card card) { return static_cast<int8_t>(card) >> 5; }
    static int GetCardVal(Card card) { return card & 31; }
    // The rank, but an ace is the highest.
    static int GetCardCompareValue(Card card) { return GetCardVal(card) == 1 ? kAceValue : GetCardVal(card); }
    static bool IsCardLegal(Card card);

    // Before the flop the hole cards are judged alone. From then on the table is judged alone if there are no
    // hole cards, unless `needHand` asks for them. Bytes that are no cards don't count.
    static CardTypeInfo JudgeCardType(const HoleCards& hand, const FiveCards& table, bool needHand);
    // 1 if the first wins, -1 if the second, else 0.
    static int CompareCardType(const CardTypeInfo& first, const CardTypeInfo& second);
    static int CompareCard(Card first, Card second);

    static std::vector<Card> RandomShuffleLogic(std::vector<Card> cards);
    // Shuffled.
    static std::vector<Card> CreateAllCard();
};

}  // namespace ns_bouns_them_qv_game
