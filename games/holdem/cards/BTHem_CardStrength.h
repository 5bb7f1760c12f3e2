// How strong the player's hand is, for the bar beside its name.
#pragma once

#include <string>
#include <vector>

#include "games/holdem/cards/BTHem_CardRule.h"

namespace ns_bouns_them_qv_game {

// The percentages are looked up in a file that ships with the game. What it doesn't tell is 0.
class BTHem_CardStrength {
public:
    using Cards = std::vector<Card>;
    enum StraightDraw { kNoDraw, kOneWay, kOpenEnded };
    struct Draws {
        StraightDraw straight = kNoDraw;
        bool flush = false;  // beside a straight draw: its cards are of one suit

        bool operator==(const Draws&) const = default;
    };

    static BTHem_CardStrength* GetInstance();

    // The first look-up does it by itself.
    void ReadConf();
    int GetStrengthByCards(const HoleCards& hand, const FiveCards& table, int handClass);
    static Draws IsNeedOneCardStraight(Cards cards);

private:
    using Row = std::vector<std::string>;  // without its label
    using Rows = std::vector<Row>;

    static Rows ReadSection(const char* section);
    static bool IsSameColor(const Cards& cards);
    int GetCardValueByHandCards(const Cards& hand) const;
    int GetCardValueByAllCards(const Cards& hand, Cards table, int handClass) const;

    Rows m_vcDifferentColor, m_vcSameColor, m_vcCardTypeValue;
};

}  // namespace ns_bouns_them_qv_game
