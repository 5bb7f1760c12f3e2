#include <gmock/gmock.h>

#include "lobby/logic/Shorthands.h"
#include "lobby/main/BroadcastLogos.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/news/wheel/WheelSign_AniAwardMoney.h"
#include "tests/visit/VisitTest.h"

namespace {

class WheelAwardTest : public VisitTest, protected IWheelAwardOwner {
protected:
    void CallBackGetAward(int type, int64_t amount) override {
        told.push_back("take");
        BookWheelPrize(type, amount, RunningLobby());
    }
    void CallBackGotoUserProp(int) override { told.push_back("use"); }
    void Show(int type, int64_t amount) {
        WheelSign_AniAwardMoney::Show(RunningLobby(), type, amount, this);
        StepSeconds(1);
    }
    std::vector<std::string> told;
};

TEST_F(WheelAwardTest, EachPrizeHasItsAmountTipsAndButtonsAndIsBookedOnce) {
    LogIn();
    const struct {
        int type;
        const char* amount;
        int tips;
        bool canBeUsed;
    } kCases[] = {{1, "1.5M", 0, false},     {2, "1500000", 0, false},  {3, "1500000", 140, true},
                  {6, "1500000", 142, true}, {10, "1500000", 0, false}, {99, "1500000", 178, false}};
    for (const auto& it : kCases) {
        SCOPED_TRACE(it.type);
        Show(it.type, 1'500'000);
        EXPECT_TRUE(Find(it.amount));
        EXPECT_TRUE(it.tips == 0 || Find(LobbyText(it.tips)));
        EXPECT_EQ(Find("BtnYellow") != nullptr, it.canBeUsed);
        Tap("BtnGreen");
        EXPECT_FALSE(Find(WheelSign_AniAwardMoney::kName));
    }
    EXPECT_EQ(User().iMoney, 1'234'567 + 1'500'000);
    EXPECT_EQ(User().iLottery, 120 + 1'500'000);
    EXPECT_EQ(User().iDiamondNum, 1'500'000);
    EXPECT_EQ(User().iActiCoin, 1'500'000);
}

TEST_F(WheelAwardTest, ActivityCoinsCanBeUsedIfTheServerSaysWhere) {
    LogIn();
    Logic().m_SignInWheel.iLobbyAction = kActionPopupActivity;
    Show(kWheelActivityCoins, 5);
    Tap("BtnYellow");
    EXPECT_THAT(told, testing::ElementsAre("use"));
}

TEST_F(WheelAwardTest, ABroadcastHasNoLogoIfItsFileIsBrokenButAlwaysWords) {
    Ship("sheet VK_lobby_slots_bull.plist\n  Slot_grand_logo_81.png 160x70");
    SpriteFrameCache::getInstance()->addSpriteFramesWithFile("VK_lobby_slots_bull.plist");
    writable.Write("Slot_grand_logo_81.png", "no picture");
    EXPECT_TRUE(CreateSlotsBullGameIcon(80));
    EXPECT_FALSE(CreateSlotsBullGameIcon(81));
    EXPECT_FALSE(CreateSlotsBullGameIcon(82));
    EXPECT_EQ(CreateSlotsBullRewardType(9)->getContentSize().width, 170);
}

}  // namespace
