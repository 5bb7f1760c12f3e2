#include "lobby/events/cards/VK_QvSmallGameLayer.h"
#include "tests/lobby/events/EventTest.h"

namespace {

using Cards = VK_QvSmallGameLayer::Cards;
using Flags = VK_QvSmallGameLayer::Flags;

TEST(ThreeCards, HandsAndAdvice) {
    constexpr Flags kAll = {1, 1, 1};
    constexpr struct {
        Cards cards;
        int hand;
        Flags keep;
    } kCases[] = {{{0x01, 0x11, 0x21}, 8, kAll},      {{0x0d, 0x1d, 0x2d}, 7, kAll},
                  {{0x1d, 0x11, 0x1c}, 6, kAll},      {{0x0d, 0x1b, 0x2c}, 5, kAll},
                  {{0x31, 0x32, 0x33}, 4, kAll},      {{0x0b, 0x1b, 0x2c}, 3, kAll},
                  {{0x04, 0x15, 0x2d}, 2, kAll},      {{0x01, 0x17, 0x2d}, 1, kAll},
                  {{0x02, 0x19, 0x05}, 0, {1, 0, 1}}, {{0x0a, 0x1b, 0x22}, 0, {1, 1, 0}},
                  {{0x02, 0x1d, 0x2c}, 0, {0, 1, 1}}, {{0x07, 0x16, 0x27}, 0, {1, 0, 1}},
                  {{0x0b, 0x15, 0x2d}, 0, {1, 0, 1}}, {{0x02, 0x14, 0x2d}, 0, {1, 1, 0}},
                  {{0x02, 0x15, 0x2d}, 0, {0, 0, 1}}, {{0x02, 0x15, 0x29}, 0, {0, 0, 0}},
                  {{0x14, 0x15, 0x00}, 0, {1, 1, 0}}};
    for (const auto& [cards, hand, keep] : kCases) {
        Flags advice = {};
        EXPECT_EQ(VK_QvSmallGameLayer::AutoChooseSaveCards(cards, advice), hand)
            << testing::PrintToString(cards);
        EXPECT_EQ(advice, keep) << testing::PrintToString(cards);
    }
}

class CardGame : public EventTest {
protected:
    void SetUp() override {
        LogIn();
        GoToTable();
        VK_QvSmallGameLayer::m_SmallGameConf = {
            .iMultiples = {0, 30}, .llBets = {1000, 0, 5000}, .llReserve = 500};
        Vec2 bar, big, small;
        View()->SetSmallGamePos(bar, big, small);
        game = make<VK_QvSmallGameLayer>(View());
        game->SetPos(bar, big, small);
        View()->addChild(game, 102);
        game->InitSmallGame(1000, 0, {});
        Press("Button_Open");
    }
    int64_t HearBet() {
        const auto bet = table.Hear<TableSmallGameBet>(4);
        return bet ? int64_t{bet->llBet} : -1;
    }
    std::string HearChange() {
        return table.HearBytes(kTableSmallGameChange).value_or(std::string(12, ' ') + "none").substr(12);
    }

    RefPtr<VK_QvSmallGameLayer> game;
};

TEST_F(CardGame, ARoundByHand) {
    Press("Button_Rule");
    EXPECT_TRUE(Find("JACKPOT") && Find("x30"));
    Press("Button_Close");
    for (int twice = 0; twice < 2; ++twice) Tap("Button_Right");
    Purse::TakeOver(Purse::kCoins, 5500);
    Press("Btn_Bet");
    EXPECT_EQ(Message(), g_szBaseText[kLineTooPoorToPlay]);
    Press("BtnGreen");
    Purse::TakeOver(Purse::kCoins, 5501);
    Tap("Btn_Bet");
    EXPECT_EQ(HearBet(), 5000);

    game->HandleBetRes({0x02, 0x19, 0x05});
    Press("Btn_Bet", 2.5f);
    for (const char* button : {"Button_Card_0", "Button_Card_1", "Button_Left"}) Tap(button);
    Screenshot("card-game.png");
    Tap("Btn_Bet");
    EXPECT_EQ(HearChange(), std::string("\0\x19\x05\0", 4));
    game->HandleChangeRes({0x34, 0x19, 0x05}, {0, 1, 1}, 4, 15'000);
    game->HandleJpUpdate(1, 2500);
    StepSeconds(2.05f);
    EXPECT_TRUE(Find("15,000"));
    EXPECT_EQ(TextOf("JPFnt"), "1200");
    StepSeconds(14);
    EXPECT_TRUE(Find("Icon_start") && Find("2500") && Find("5,000"));
    EXPECT_EQ(
        table.room.Messages(kTableSmallGameBet).size() + table.room.Messages(kTableSmallGameChange).size(),
        2u);

    game->HandleBetRes({0x01, 0x11, 0x21});
    EXPECT_EQ(HearChange(), std::string("\x01\x11\x21\0", 4)) << "three aces are kept without asking";
}

TEST_F(CardGame, ALongPressPlaysOnWhileAWindowIsOpen) {
    Drag(Find("Btn_Bet"), {1, 0}, 1.7f);
    EXPECT_EQ(HearBet(), 1000);
    game->HandleBetRes({0x02, 0x15, 0x2d});
    EXPECT_EQ(HearChange(), std::string("\0\0\x2d\0", 4));
    game->HandleChangeRes({-1, 0x7f, 0x2d}, {0, 0, 1}, 99, 5);
    EXPECT_EQ(HearBet(), 1000);

    game->HandleBetRes({0x02, 0x15, 0x29});
    Tap("Button_Close");
    EXPECT_EQ(HearChange(), "none");
    Tap("Button_Open");
    EXPECT_EQ(HearChange(), std::string(4, '\0'));
    game->HandleChangeRes({0x03, 0x16, 0x2b}, {}, 0, 0);
    Press("Btn_Bet", 1.5f);
    EXPECT_TRUE(Find("PlayAgain"));
    EXPECT_EQ(HearBet(), -1);

    VK_QvSmallGameLayer::m_SmallGameConf = {};
    game->InitSmallGame(0, 0, {});
    EXPECT_FALSE(game->getParent());
}

}  // namespace
