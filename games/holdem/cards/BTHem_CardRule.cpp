#include "games/holdem/cards/BTHem_CardRule.h"

#include <algorithm>
#include <span>

#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

namespace {

using Rule = BTHem_CardRule;

// Cards by their compare value, each value's in the order in which they came.
class Tally {
public:
    // False for a fifth card of one value.
    bool Add(Card card) {
        Value& value = m_values[Rule::GetCardCompareValue(card)];
        if (value.count == Rule::kSuits) return false;
        value.cards[value.count++] = card;
        return true;
    }

    // For each size the highest value left that has so many cards. Only single cards may be missing.
    bool FindGroups(std::initializer_list<int> sizes, FiveCards& best) const {
        FiveCards found{};
        Card* next = found.data();
        unsigned taken = 0;
        for (const int size : sizes) {
            int value = Rule::kAceValue;
            while (value > 1 && (m_values[value].count < size || (taken >> value & 1))) --value;
            if (value == 1 && size > 1) return false;
            taken |= 1u << value;
            for (int i = 0; i < size; ++i) *next++ = m_values[value].cards[i];
        }
        best = found;
        return true;
    }

    // The highest one; an ace also stands below the 2.
    bool FindStraight(FiveCards& best) const {
        FiveCards found{};
        size_t length = 0;
        for (int rank = Rule::kAceValue; rank >= 1 && length < found.size(); --rank) {
            const Value& value = m_values[rank == 1 ? Rule::kAceValue : rank];
            found[length] = value.cards[0];
            length = value.count > 0 ? length + 1 : 0;
        }
        if (length == found.size()) best = found;
        return length == found.size();
    }

private:
    struct Value {
        int count = 0;
        Card cards[Rule::kSuits] = {};
    };
    Value m_values[Rule::kAceValue + 1];
};

// Fills in the cards of a suit that has five; false if none has.
bool FindFlush(std::span<const Card> cards, Tally& flush) {
    int counts[Rule::kSuits] = {}, suit = -1;
    for (const Card card : cards) {
        if (Rule::IsCardLegal(card) && ++counts[Rule::GetSuit(card)] == 5) suit = Rule::GetSuit(card);
    }
    if (suit < 0) return false;
    for (const Card card : cards) {
        if (Rule::IsCardLegal(card) && Rule::GetSuit(card) == suit) flush.Add(card);
    }
    return true;
}

HandType FindBestHand(std::span<const Card> cards, FiveCards& best) {
    Tally all, flush;
    for (const Card card : cards) {
        if (Rule::IsCardLegal(card) && !all.Add(card)) return kNoType;
    }
    const bool hasFlush = FindFlush(cards, flush);
    if (hasFlush && flush.FindStraight(best))
        return Rule::GetCardCompareValue(best[0]) == Rule::kAceValue ? kRoyalFlush : kStraightFlush;
    if (all.FindGroups({4, 1}, best)) return kFourOfAKind;
    if (all.FindGroups({3, 2}, best)) return kFullHouse;
    if (hasFlush && flush.FindGroups({1, 1, 1, 1, 1}, best)) return kFlush;
    if (all.FindStraight(best)) return kStraight;
    if (all.FindGroups({3, 1, 1}, best)) return kThreeOfAKind;
    if (all.FindGroups({2, 2, 1}, best)) return kTwoPairs;
    if (all.FindGroups({2, 1, 1, 1}, best)) return kOnePair;
    all.FindGroups({1, 1, 1, 1, 1}, best);
    return kHighCard;
}

}  // namespace

bool BTHem_CardRule::IsCardLegal(Card card) {
    return GetSuit(card) >= 0 && GetCardVal(card) >= 1 && GetCardVal(card) <= kRanks;
}

CardTypeInfo BTHem_CardRule::JudgeCardType(const HoleCards& hand, const FiveCards& table, bool needHand) {
    const bool hasFlop = IsCardLegal(table[0]) && IsCardLegal(table[1]) && IsCardLegal(table[2]);
    const bool withHand = !hasFlop || (IsCardLegal(hand[0]) && IsCardLegal(hand[1]));
    if (!withHand && needHand) return {};

    const Card turn = IsCardLegal(table[3]) ? table[3] : Card{};
    const Card river = turn && IsCardLegal(table[4]) ? table[4] : Card{};
    const std::array<Card, 7> cards = {hand[0], hand[1], table[0], table[1], table[2], turn, river};
    CardTypeInfo info;
    if (withHand) info.cCards = cards;
    info.iCardType = FindBestHand(std::span(cards).subspan(withHand ? 0 : hand.size()), info.cBestCards);
    return info;
}

int BTHem_CardRule::CompareCardType(const CardTypeInfo& first, const CardTypeInfo& second) {
    if (first.iCardType != second.iCardType) return first.iCardType > second.iCardType ? 1 : -1;
    if (first.iCardType == kNoType) return 0;
    for (size_t i = 0; i < first.cBestCards.size(); ++i) {
        if (const int order = CompareCard(first.cBestCards[i], second.cBestCards[i])) return order;
    }
    return 0;
}

int BTHem_CardRule::CompareCard(Card first, Card second) {
    return std::clamp(GetCardCompareValue(first) - GetCardCompareValue(second), -1, 1);
}

std::vector<Card> BTHem_CardRule::RandomShuffleLogic(std::vector<Card> cards) {
    std::vector<Card> shuffled;
    while (!cards.empty()) {
        const auto drawn = cards.begin() + BTHem_Tool::UnsignedRandom(10, 10000) % std::ssize(cards);
        shuffled.push_back(*drawn);
        cards.erase(drawn);
    }
    return shuffled;
}

std::vector<Card> BTHem_CardRule::CreateAllCard() {
    std::vector<Card> deck;
    for (uint8_t suit = 0; suit < kSuits; ++suit) {
        for (uint8_t rank = 1; rank <= kRanks; ++rank) deck.push_back(MakeCard(suit, rank));
    }
    return RandomShuffleLogic(std::move(deck));
}

}  // namespace ns_bouns_them_qv_game
