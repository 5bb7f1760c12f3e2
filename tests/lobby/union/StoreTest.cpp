#include "lobby/shop/purchase/BalanceCheck.h"  // so that the server is asked for the bag
#include "lobby/union/store/StoreAmount.h"
#include "tests/lobby/union/UnionTest.h"

TEST(StoreAmountTest, TypedTextStepAndCapGiveTheAmount) {
    const struct {
        const char *rules, *typed;
        int count, amount;
    } cases[] = {
        {"7#10#0", "37", 35, 30},   {"7#10#0", "0", 35, 10},
        {"7#10#0", "abc", 35, 10},  {"7#10#25", "30", 90, 20},
        {"7#0#0", "34", 35, 34},    {"7#10,8#10#0", "7", 35, 7},
        {"", "4294967297", 35, 35}, {"8#1#1,7#5#0", "9999999999", 2'147'483'647, 2'147'483'645},
    };
    for (const auto& it : cases)
        EXPECT_EQ(StoreAmount::Of(it.rules, 7, it.count).Fit(ToInt64(it.typed)), it.amount)
            << it.rules << " " << it.typed;
    EXPECT_FALSE(StoreAmount::Of("7#10#0", 7, 9).IsPossible());
    EXPECT_FALSE(StoreAmount::Of("7#10#9", 7, 90).IsPossible());
}

class StoreTest : public UnionTest {
protected:
    void EnterStore(Role role) {
        Enter({.role = role});
        Press("TabStore");
    }
    bool IsUsable(const char* button) const { return Find<ui::Widget>(button)->isTouchEnabled(); }
    static std::string CountOn(const Node* cell) {
        if (!cell) return "none";
        const Node* badge = cell->getChildren().back();
        return dynamic_cast<Label&>(*badge->getChildren().front()).getString();
    }
    void CloseFrame() {
        TapAt({20, 20});
        Step(2);
    }
};

TEST_F(StoreTest, BagStoreAndHistoryAgreeWithTheServer) {
    EnterStore(kLeader);
    EXPECT_FALSE(BagCell(*this, kKeyProp) || StoreCell(*this, kBoxProp));
    Press(BagCell(*this, kBoxProp));
    EXPECT_FALSE(IsUsable("Button_Muins"));
    Type("AmountBox", "9999999999");
    EXPECT_EQ(TextOf("Text_Number"), "70");
    EXPECT_FALSE(IsUsable("Button_ADD"));
    CloseKeyboard();
    Tap("AmountBox");
    EXPECT_EQ(Find<ui::EditBox>("AmountBox")->getText(), "") << "the next digit begins a new number";
    EXPECT_EQ(TextOf("Text_Number"), "70");
    Press("Button_Muins");
    Press("BtnTransfer");
    Confirm(476);
    Press("Button_Muins");
    Press("BtnTransfer");
    Confirm(kDone);
    EXPECT_EQ(CountOn(BagCell(*this, kBoxProp)), "25");
    EXPECT_THAT(Uses(unions::kDepositsProp), ElementsAre("15 1001 50 0 50"));

    Press(StoreCell(*this, kBoxProp));
    EXPECT_FALSE(Find("Text_DayCun"));
    Press("Button_ADD");
    Press("BtnTransfer");
    Confirm(kDone);
    EXPECT_EQ(CountOn(BagCell(*this, kBoxProp)), "45");
    EXPECT_EQ(CountOn(StoreCell(*this, kBoxProp)), "30");
    EXPECT_EQ(std::pair(books->bag[kBoxProp], books->store[kBoxProp]), std::pair(45, 30));

    books->store[kKeyProp] = 0;
    Press(StoreCell(*this, kKeyProp));
    Press("BtnTransfer");
    Confirm("Somebody was quicker.");
    EXPECT_FALSE(Find("Frame_CunQu") || StoreCell(*this, kKeyProp));

    Press("Button_3");
    Press("BtnConfirm");
    EXPECT_EQ(Count(176), 0u);
    Press("Button_L_1");
    Press("Button_R_2");
    Press("BtnConfirm");
    Confirm(kDone);
    EXPECT_EQ(std::pair(books->mayStore, books->mayTake), std::pair(0, 1));

    Press("Button_2");
    EXPECT_TRUE(Find("History1") && Find("20") && Find("50"));
    EXPECT_FALSE(Find("History2") || Find("Text_NoDate"));
}

TEST_F(StoreTest, ADepositWhoseAnswerIsLostIsMadeOnce) {
    constexpr int kDeposit = 173, kRefresh = 41;
    EnterStore(kMember);
    const auto deposit = [this] {
        Press(BagCell(*this, kBoxProp));
        Press("BtnTransfer");
    };
    visit.server.LoseAnswer(kDeposit);
    deposit();
    Confirm(kOffline);
    EXPECT_FALSE(Find("Frame_CunQu"));
    EXPECT_EQ(CountOn(BagCell(*this, kBoxProp)) + " " + CountOn(StoreCell(*this, kBoxProp)), "65 10");

    for (const int message : {kDeposit, kRefresh}) visit.server.LoseAnswer(message);
    deposit();
    Confirm(kOffline);
    deposit();
    EXPECT_EQ(Message(), "");
    EXPECT_EQ(CountOn(BagCell(*this, kBoxProp)) + " " + CountOn(StoreCell(*this, kBoxProp)), "55 20");
    EXPECT_EQ(Count(kDeposit), 2u);
    EXPECT_EQ(User().iUnionStoreValue1, books->depositedToday);
}

TEST_F(StoreTest, AMemberMovesOnlyWhatHeMay) {
    EnterStore(kMember);
    EXPECT_FALSE(Find("Button_2") || Find("Button_3"));
    Press(StoreCell(*this, kKeyProp));
    Press("BtnTransfer");
    Confirm(477);
    CloseFrame();

    books->mayStore = 0;
    books->store[kBoxProp] = 7;
    Press("TabMembers");
    Press("TabStore");
    Press(StoreCell(*this, kBoxProp));
    EXPECT_EQ(TextOf("Text_Number"), "7");
    EXPECT_FALSE(IsUsable("BtnTransfer") || IsUsable("Button_ADD"));
    CloseFrame();
    Press(BagCell(*this, kBoxProp));
    Press("BtnTransfer");
    Confirm(512);
    EXPECT_EQ(Count(173), 0u);

    Logic().m_UnionAllInfo.bMayStore = true;
    books->members.pop_back();
    Press("BtnTransfer");
    Confirm("You are no member.");
    EXPECT_FALSE(Find(windows::kUnion));
    EXPECT_EQ(User().iUnionID, 0);
}

TEST_F(StoreTest, ANewDayBringsANewQuotaAndVipsHaveMore) {
    EnterStore(kMember);
    User().iUnionStoreValue1 = 50;
    Press(BagCell(*this, kBoxProp));
    EXPECT_EQ(TextOf("Text_DayCun"), "50/50");
    Logic().m_iLuckTaisResetTime = 2;
    StepSeconds(6);
    EXPECT_EQ(Count(177), 2u);
    EXPECT_EQ(TextOf("Text_DayCun"), "0/50");
    EXPECT_THAT(TextOf("Text_Time"), testing::StartsWith("24:00:0"));

    Watch(windows::kShop);
    Watch(windows::kFirstCharge);
    Press("Btn_AddVip");
    EXPECT_TRUE(Find("Bronze VIPs may deposit") && Find("200"));
    Press("Button_Go");
    EXPECT_EQ(opened.size(), 1u);
    EXPECT_FALSE(Find(windows::kUnion));
}
