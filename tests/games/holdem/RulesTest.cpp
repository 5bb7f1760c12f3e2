#include <map>
#include <set>

#include "games/holdem/cards/BTHem_CardStrength.h"
#include "games/holdem/chips/BTHem_PotChip.h"
#include "tests/games/holdem/HoldemArt.h"
#include "tests/games/holdem/HoldemHouse.h"
#include "tests/kit/GameTest.h"

using namespace ns_bouns_them_qv_game;

namespace {

using Rule = BTHem_CardRule;

// The first two are the hole cards.
CardTypeInfo Judge(std::vector<Card> cards) {
    cards.resize(7);
    return Rule::JudgeCardType({cards[0], cards[1]}, {cards[2], cards[3], cards[4], cards[5], cards[6]},
                               true);
}

TEST(HoldemRules, AllHandsOfFiveGiveTheKnownCounts) {
    const std::vector<Card> deck = Rule::CreateAllCard();
    ASSERT_EQ(std::set(deck.begin(), deck.end()).size(), 52u);
    std::array<int, 11> counts{};
    for (int a = 0; a < 52; ++a)
        for (int b = 0; b < a; ++b)
            for (int c = 0; c < b; ++c)
                for (int d = 0; d < c; ++d)
                    for (int e = 0; e < d; ++e)
                        ++counts[Rule::JudgeCardType({deck[a], deck[b]}, {deck[c], deck[d], deck[e]}, true)
                                     .iCardType /
                                 16];
    EXPECT_EQ(counts, (std::array{0, 1'302'540, 1'098'240, 123'552, 54'912, 10'200, 5108, 3744, 624, 36, 4}));
}

TEST(HoldemRules, SevenCardsAreAsGoodAsTheirBestFive) {
    Random::seed(13);
    for (int round = 0; round < 4000; ++round) {
        std::vector<Card> seven = Rule::CreateAllCard();
        // Every other deck is short, so that rare hands come up.
        if (round % 2) std::erase_if(seven, [](Card card) { return Rule::GetCardVal(card) > 6; });
        seven.resize(7);
        CardTypeInfo best;
        for (int second = 1; second < 7; ++second) {
            for (int first = 0; first < second; ++first) {
                std::vector<Card> five = seven;
                five.erase(five.begin() + second);
                five.erase(five.begin() + first);
                if (Rule::CompareCardType(Judge(five), best) > 0) best = Judge(five);
            }
        }
        ASSERT_EQ(Rule::CompareCardType(Judge(seven), best), 0) << testing::PrintToString(seven);
    }
}

TEST(HoldemRules, TheBestCardsStandInTheirOrder) {
    const std::tuple<const char*, int, const char*> cases[] = {
        {"As Kd Qh Jc Ts 2d 3c", 80, "As Kd Qh Jc Ts"},
        {"As 2d 3h 4c 5s", 80, "5s 4c 3h 2d As"},
        {"9h Th Jh Qh Kh Ad", 144, "Kh Qh Jh Th 9h"},
        {"4s 4d 4h 9c 9s 9d Kd", 112, "9c 9s 9d 4s 4d"},
        {"4s 4d 8h 8c Js Jd 2d", 48, "Js Jd 8h 8c 4s"},
        {"As Ad", 32, "As Ad"},
        {"7s 7d 7h 7c 7s", 0, ""},
    };
    for (const auto& [cards, type, best] : cases) {
        EXPECT_EQ(Judge(ReadCards(cards)).iCardType, type) << cards;
        EXPECT_EQ(Judge(ReadCards(cards)).cBestCards, Cards(best)) << cards;
    }
    EXPECT_EQ(Rule::JudgeCardType({}, Cards("5s 5d 5h"), true).iCardType, 0);
    EXPECT_EQ(Rule::JudgeCardType({}, Cards("5s 5d 5h"), false).iCardType, 64);
    EXPECT_EQ(Rule::JudgeCardType({31, '\xff'}, {15}, true).cBestCards, FiveCards{});
}

TEST(HoldemRules, HandsAreCompared) {
    const std::tuple<const char*, const char*, int> cases[] = {
        {"2s 3d 4h 5c 6s", "As 2d 3h 4c 5s", 1},
        {"5s 6d 7h 8c 9s", "5d 6h 7c 8s 9d", 0},
        {"As Js 9s 5s 3s", "Ah Jh 9h 5h 2h", 1},
        {"Ks Kd Ah 7c 3s", "Kh Kc Ad 7s 2s", 1},
        {"As Ad 2h 2c 3s", "Ks Kd Qh Qc As", 1},
        {"3s 3d 3h 2c 2s", "2s 2d 2h Ac As", 1},
        {"2s 3d 8h 8c 8s 8d Ks", "Qs Jd 8h 8c 8s 8d Ks", 0},
    };
    for (const auto& [first, second, order] : cases) {
        EXPECT_EQ(Rule::CompareCardType(Judge(ReadCards(first)), Judge(ReadCards(second))), order) << first;
        EXPECT_EQ(Rule::CompareCardType(Judge(ReadCards(second)), Judge(ReadCards(first))), -order) << first;
    }
}

using HoldemPieces = GameTest;

TEST_F(HoldemPieces, StrengthComesFromTheFile) {
    WriteStrengthTable(shipped);
    BTHem_CardStrength strength;
    const std::tuple<const char*, const char*, int, int> cases[] = {
        {"Ks As", "", 1, 67},
        {"As Kd", "", 1, 64},
        {"7s 7d", "", 2, 66},  // behind a missing line
        {"2s 3s", "", 1, 0},   // a row without its value
        {"As", "", 1, 0},
        {"8d 2c", "5s 6d 7h Kc", 1, 31},  // open at both ends
        {"6d Ac", "2s 3d 4h Tc", 1, 31},  // a gap, and the ace below
        {"9d Ac", "2s 3d 4h 7c", 1, 12},  // no draw
        {"9s 2c", "5s 6s 8s", 1, 13},
        {"2h Kc", "5h 9h Qh", 1, 15},  // beside a card of a lower suit
        {"2h Kc", "5h 9h 7h 3d", 1, 35},
        {"8d 8c", "5s 6d 7h 2c", 2, 22},
        {"8d 2c", "5s 6d 7h Kd Qc", 1, 13},  // draws no longer count
        {"8d 2c", "5s 6d 7h Kd Qc", 11, 0},
    };
    for (const auto& [hand, table, handClass, expected] : cases)
        EXPECT_EQ(strength.GetStrengthByCards(Cards<HoleCards>(hand), Cards(table), handClass), expected)
            << hand << table;

    using Strength = BTHem_CardStrength;
    const std::pair<const char*, Strength::StraightDraw> draws[] = {
        {"5s 6d 7h 8d 2c", Strength::kOpenEnded}, {"Ts Jd Qh Kd 3c", Strength::kOneWay},
        {"2s 3d 4h 6d Ac", Strength::kOneWay},    {"2s 3d 4h 9d Ac", Strength::kNoDraw},
        {"5s 6d 6h 7d 8c", Strength::kNoDraw},
    };
    for (const auto& [cards, draw] : draws)
        EXPECT_EQ(Strength::IsNeedOneCardStraight(ReadCards(cards)).straight, draw) << cards;
}

TEST_F(HoldemPieces, StacksShowTheirAmount) {
    struct Case {
        int64_t amount, denomination;
        bool isBonus;
        int chips;
        const char* value;
    };
    const Case cases[] = {{150'000, 50'000, false, 3, "50K"},
                          {750'000, 50'000, false, 11, "50K"},
                          {30'000'000, 1'000'000, true, 6, "5M"},
                          {400'000, 10'000, true, 11, "10K"},
                          {1'000'000, 10'000, true, 1, "1M"}};
    const auto shown = [](const Node* stack) {
        return std::ranges::count_if(stack->getChildren(), &Node::isVisible);
    };
    for (const Case& it : cases) {
        Node* node = PutAt(scene, Node::create(), {}, 0, "stack");
        const WeakRef<BTHem_ChipStack> stack =
            (it.isBonus ? BTHem_PotChip::DrawBonusChipStack : BTHem_PotChip::DrawBetChipStack)(
                node, it.amount, it.denomination);
        StepSeconds(0.5f);
        EXPECT_EQ(shown(node), it.chips) << it.amount;
        EXPECT_EQ(TextOf("stack"), it.value);
        stack->SetChipStackMoney(0);
        stack->ChipStackChangeAni();
        StepSeconds(1.5f);
        EXPECT_EQ(shown(node), 0);
        node->removeFromParent();
        Step();
        EXPECT_FALSE(stack);
    }
    BTHem_TableInfo::DestoryInstance();
}

}  // namespace
