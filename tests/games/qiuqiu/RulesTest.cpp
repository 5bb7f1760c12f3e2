#include "games/qiuqiu/AmountSlider.h"
#include "games/qiuqiu/QiuQiu_CardRule.h"
#include "games/qiuqiu/QiuQiu_PotChipsLayer.h"
#include "games/qiuqiu/QiuQiu_PotMoney.h"
#include "games/table/TableParts.h"
#include "tests/kit/GameTest.h"

using namespace ns_qiuqiu_qv_game;

namespace {

using Values = std::vector<int64_t>;

Values ValuesOf(const Chips& chips) {
    Values values;
    for (const QiuQiu_SingleChipInfo& chip : chips) values.push_back(chip.m_llMoney);
    return values;
}

TEST(QiuQiuRules, HandsHaveTheirTypesAndPoints) {
    const std::pair<Hand, QiuQiuCardType> kCases[] = {
        {{0x06, 0x15, 0x24, 0x33}, {kSixDevil, 2, 2}},     {{0x00, 0x11, 0x22, 0x33}, {kTwinCards, 2, 0}},
        {{0x00, 0x01, 0x04, 0x13}, {kSmallCards, 1, 8}},   {{0x00, 0x01, 0x04, 0x14}, {kPoints, 1, 9}},
        {{0x36, 0x45, 0x46, 0x56}, {kBigCards, 8, 1}},     {{0x36, 0x45, 0x46, 0x55}, {kPoints, 8, 0}},
        {{0x36, 0x00, 0x44, 0x01}, {kQiuQiu, 9, 9}},       {{0x00, 0x44, 0x36, 0x01}, {kPoints, 8, 0}},
        {{0x36, 0x01, kNoTile, 0x44}, {kUndecided, 0, -1}}};
    for (const auto& [hand, type] : kCases)
        EXPECT_EQ(QiuQiu_CardRule::JudgeCardType(hand), type) << testing::PrintToString(hand);
}

TEST(QiuQiuRules, TheBestArrangementsComeFirst) {
    using Orders = std::vector<QiuQiuCardType>;
    EXPECT_EQ(QiuQiu_CardRule::GetThreeCardsOrder({0x01, 0x12, 0x03, 0x66}),
              (Orders{{kUndecided, 6, -1, {0x12, 0x03, 0x01, kNoTile}},
                      {kUndecided, 4, -1, {0x01, 0x12, 0x03, kNoTile}},
                      {kUndecided, 4, -1, {0x01, 0x03, 0x12, kNoTile}}}));
    EXPECT_EQ(QiuQiu_CardRule::GetFourCardsOrder({0x12, 0x26, 0x14, 0x01}),
              (Orders{{kUndecided, 9, 8, {0x26, 0x01, 0x12, 0x14}},
                      {kUndecided, 6, 1, {0x14, 0x01, 0x12, 0x26}},
                      {kUndecided, 4, 3, {0x12, 0x01, 0x26, 0x14}}}));
    EXPECT_EQ(QiuQiu_CardRule::GetFourCardsOrder({0x00, 0x44, 0x36, 0x01}),
              (Orders{{kQiuQiu, 9, 9, {0x00, 0x36, 0x44, 0x01}}}));
    EXPECT_EQ(QiuQiu_CardRule::GetFourCardsOrder({0x33, 0x11, 0x22, 0x00}),
              (Orders{{kTwinCards, -1, -1, {0x33, 0x11, 0x22, 0x00}}}));
    EXPECT_EQ(QiuQiu_CardRule::GetFourCardsOrder({0x03, 0x12, 0x26, 0x35}).size(), 6u);
}

TEST(QiuQiuRules, SlidersKeepTheirEndsAndRoundBetweenThem) {
    struct Case {
        int64_t least, most;
        int step;
        int64_t amount;
    };
    const Case kRaises[] = {{2000, 2'600'000, 0, 2000},
                            {2000, 2'600'000, 500, 1'300'000},
                            {2000, 2'600'000, 100, 261'000},
                            {4500, 90'000, 1, 4500},
                            {200, 900, 500, 200},
                            {2000, 17'000'003, 1000, 17'000'003},
                            {2000, 987'654'321'987, 1000, 987'654'321'987},
                            {5000, 3000, 700, 5000}};
    for (const Case& it : kRaises)
        EXPECT_EQ(RaiseAt({0, 1000, it.least, it.most}, it.step), it.amount) << it.most << " " << it.step;

    const Case kTakeIns[] = {{23'456, 223'456, 500, 123'450},      {23'456, 223'456, 0, 23'456},
                             {23'456, 223'456, 1000, 223'456},     {1234, 1834, 1, 1234},
                             {234'567, 2'234'567, 500, 1'230'000}, {700, 700, 300, 700}};
    for (const Case& it : kTakeIns)
        EXPECT_EQ(TakeInAt({0, 1000, it.least, it.most}, it.step, 5'000'000), it.amount)
            << it.most << " " << it.step;
    EXPECT_EQ(TakeInAt({0, 1000, 20'000, 200'000}, 900, 50'123), 50'123);
}

using QiuQiuChips = GameTest;

TEST_F(QiuQiuChips, AmountsBecomeChipsAndPotsGetChange) {
    EXPECT_EQ(ValuesOf(CreateChips(3725)), (Values{2000, 1000, 500, 200, 20, 5}));
    EXPECT_EQ(ValueOf(CreateChips(INT64_MAX)), INT64_MAX);
    EXPECT_TRUE(CreateChips(0).empty());

    struct Split {
        Values bets, pots;
        std::vector<Values> stacks;
    };
    const Split kSplits[] = {{{200, 100, 100}, {300, 100}, {{200, 100}, {100}}},
                             {{200}, {150}, {{100, 50}}},
                             {{500}, {90, 410}, {{50, 20, 20}, {200, 200, 10}}},
                             {{200}, {150, 60}, {}}};
    auto* table = PutAt(scene, make<QiuQiu_PotChipsLayer>());
    for (const Split& split : kSplits) {
        table->RemoveAllChips();
        for (const int64_t bet : split.bets) table->AddChips(bet, false);
        EXPECT_EQ(table->PartPot(split.pots, false, {}) == QiuQiu_PotChipsLayer::kDone,
                  !split.stacks.empty());
        std::vector<Values> stacks;
        for (const Chips& stack : table->GetPots()) stacks.push_back(ValuesOf(stack));
        EXPECT_EQ(stacks, split.stacks);
    }

    table->RemoveAllChips();
    table->AddChips(50, false);
    table->AddChips(50, false);
    table->PartPot(Values{100}, false, {});
    EXPECT_EQ(table->GetChipsFromPot(0, 70, {}, 0), QiuQiu_PotChipsLayer::kDone);
    EXPECT_EQ(ValuesOf(table->GetPots()[0]), (Values{20, 10}));
    EXPECT_EQ(table->GetChipsFromPot(0, 70, {}, 0), QiuQiu_PotChipsLayer::kTooFewChips);
}

TEST_F(QiuQiuChips, ACounterCountsUpUntilItIsToldAnotherAmount) {
    auto* counter = PutAt(scene, QiuQiu_PotMoney::create("digits.fnt", 6, 26));
    counter->ShowMoneyScrolling(1'000'000 - 1, 10, 1);
    StepSeconds(0.55f);
    EXPECT_EQ(counter->GetText(), "124999");
    counter->ShowMoney(-12'345'678, true);
    StepSeconds(1);
    EXPECT_EQ(counter->GetText(), "345678");
}

}  // namespace
