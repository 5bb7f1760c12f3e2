// The lobbies take over what the server says that the player has, and no coin counts twice.
#include "app/hooks/PurchaseHooks.h"
#include "tests/lobby/shop/ShopTest.h"

namespace {

class BalanceTest : public ShopTest {
protected:
    enum Message { kKeyInfo = 34, kProps = 126 };

    void Pay(int64_t coins) {
        house.Change([coins](ShopHouse::Books& books) { books.coins += coins; });
    }
};

TEST_F(BalanceTest, WhatIsSpentWhileTheServerAnswersStaysSpent) {
    LogInAsCustomer();
    visit.server.DelayAnswers(1);
    Pay(500);
    const auto check = [] { PurchaseHooks::checkBalance(); };
    const auto comeBack = [this] {
        visit.application.enterBackground();
        visit.application.enterForeground();
    };
    const auto usePouch = [this] {
        Logic().AddPropNum(ShopHouse::kPouch, -1);
        house.Change([](ShopHouse::Books& books) { --books.pouches; });
    };
    const auto payDiamonds = [this] {
        User().iDiamondNum -= 10;
        house.Change([](ShopHouse::Books& books) { books.diamonds -= 10; });
    };
    const struct {
        const char* name;
        std::function<void()> ask;
        int answer;
        std::function<void()> spend;
    } kCases[] = {{"props", check, kProps, usePouch},
                  {"diamonds", check, kKeyInfo, payDiamonds},
                  {"diamonds, after a return", comeBack, kKeyInfo, payDiamonds}};
    for (const auto& [name, ask, answer, spend] : kCases) {
        SCOPED_TRACE(name);
        const size_t before = visit.server.Messages(answer).size();
        ask();
        ASSERT_TRUE(RunUntil([&] { return visit.server.Messages(answer).size() > before; }));
        spend();
        StepSeconds(1.5f);
        EXPECT_EQ(Logic().GetPropInfo(ShopHouse::kPouch).iPropNum, house.Now().pouches);
        EXPECT_EQ(User().iDiamondNum, house.Now().diamonds);
    }
    ExpectServersBalance();
}

}  // namespace
