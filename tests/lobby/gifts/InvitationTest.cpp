// The windows that invite and share. Only the chooser has a button in the lobby.
#include "app/GameSceneBase.h"
#include "lobby/gifts/invite/VK_QvInviteACTLayer.h"
#include "lobby/gifts/referral/GameSprederLayer.h"
#include "lobby/gifts/share/Comm_AniZhanJiShare.h"
#include "lobby/gifts/share/ShareExchangeLayer.h"
#include "tests/lobby/gifts/GiftTest.h"

namespace {

using testing::HasSubstr;

class Invitation : public GiftTest {
protected:
    enum { kWriteReferrer = 40, kRefresh = 41, kClaim = 106, kHistory = 114, kOtherAward = 180 };
    static constexpr int kCodeAward = 5000, kBonus = 300'000;

    void SetUp() override {
        LogIn();
        Lobby().strShareUrl = "https://game.example/share?a=1";
        Lobby().strSharePicture = "ann.png";
        Lobby().iInviteSwitch = kCodeAward;
        visit.server.On(kWriteReferrer, [this](Bytes) {
            shop.Change([](ShopHouse::Books& books) { books.coins += kCodeAward; });
            return Packed(kCodeAward, FixedText<20>(std::to_string(shop.Now().coins)));
        });
    }
    static LobbyInfoDef& Lobby() { return VK_LogicLayer::m_LobbyInfo; }

    void Add(Node* window) {
        RunningLobby()->addChild(window, 100, "window");
        StepSeconds(1);
    }
    void AddActivity() { Add(make<VK_QvInviteACTLayer>(RunningLobby())); }
    void AddProgramme() { Add(make<GameSprederLayer>(RunningLobby())); }
    // The login's, which hasn't popped up yet. The server counts it already.
    void KeepBonusBack() {
        shop.Change([](ShopHouse::Books& books) { books.coins += kBonus; });
        User().iLoginAward = {1, 0, 0, 0, 0, kBonus};
    }
    void GoOnToPopups() {
        RunningLobby()->ResumePopups();
        CollectAward();
    }
    void Enter(const std::string& shown, const std::string& code, const char* button) {
        Type(shown, code);
        Press(button);
    }
};

TEST_F(Invitation, TheChooserSharesThroughEachChannel) {
    for (const auto& [button, type] :
         {std::pair("Btn_share_1", 1), {"Btn_share_2", 100}, {"Btn_share_3", 101}}) {
        Press("pBtnShare");
        Press(button);
        EXPECT_THAT(shop.phone->shared, HasSubstr(FormatText("shareType=%d&", type)));
        EXPECT_FALSE(Find("chooseShare"));
    }
    EXPECT_THAT(Records(), testing::IsSupersetOf({Record{13, 1}, Record{13, 2}, Record{13, 3}}));

    Lobby().iShareAward = 20'000;
    for (const bool isDue : {false, true}) {
        VK_LogicLayer::SetUserInfoFlagOneBit(3, isDue);
        Press("pBtnShare");
        EXPECT_EQ(Find("Node_Reward") != nullptr, isDue);
        Press("Button_Close");
    }
}

TEST_F(Invitation, AFinishedSharePaysWhatTheWindowPromises) {
    constexpr int kConfiguration = 3;
    visit.server.On(kConfiguration, [](Bytes) {
        constexpr size_t kShareAward = 360 - 8;  // behind the head of a reply
        return std::string(6000, '\0').replace(kShareAward, 4, Packed(3000));
    });
    visit.server.On(kOtherAward, [](Bytes) { return Packed(1, 1, 3000); });
    ASSERT_TRUE(Logic().SendGetGameConfReq().Ok());
    VK_LogicLayer::SetUserInfoFlagOneBit(3, true);
    Press("pBtnShare");
    EXPECT_TRUE(Find("3K"));
    Press("Btn_share_1");
    shop.phone->SendShareLogByPlatformType(7, 1, "");
    EXPECT_TRUE(RunUntil([this] { return Asked(kOtherAward) == 1; }));
}

TEST_F(Invitation, WindowsBuildTheirLinksOrLeaveThatToTheLobby) {
    const auto link = [](const char* start, const char* end) {
        return testing::AllOf(testing::StartsWith(start), testing::EndsWith(end));
    };
    AddActivity();
    Press("Button_copy");
    EXPECT_THAT(shop.phone->shared, HasSubstr("shareType=5&"));
    Lobby().iGameConfFlag |= 1;
    Press("Button_line");
    EXPECT_THAT(shop.phone->shared,
                link("12 https://game.example/share?a=1&pictureName=ann.png&shareType=11&", "&userId=4711"));
    Press("Image_36");
    EXPECT_EQ(shop.phone->copied, "Play with me! My code is 4711.");
    StepSeconds(1);
    Press("Button_close");

    AddProgramme();
    Press("Button_LQ");
    Press("Button_mess");
    EXPECT_THAT(shop.phone->shared, testing::MatchesRegex(R"(10 .*\?a=1&shareType=5&languageType=.)"));
    EXPECT_FALSE(Find("Button_mess"));
}

TEST_F(Invitation, OnlyAnIdNamesWhoHasInvitedThePlayer) {
    AddActivity();
    Press("pBtnTab4");
    EXPECT_TRUE(Find("pNewPlayerTips"));
    std::string shown = LobbyText(99);
    for (const char* code : {"12a", "4294967373"}) {
        Enter(std::exchange(shown, code), code, "Button_ok");
        EXPECT_EQ(Message(), "That is no ID.");
        Press("BtnGreen");
    }
    Press("pBtnTab4");
    EXPECT_FALSE(Find("pNewPlayerTips"));
    EXPECT_EQ(Asked(kWriteReferrer), 0u);

    KeepBonusBack();
    Enter(shown, " 77 ", "Button_ok");
    CollectAward();
    EXPECT_EQ(TextOf("Text_65"), "77");
    Press("Button_close");
    GoOnToPopups();
    ExpectGain(kCodeAward + kBonus);
}

TEST_F(Invitation, TheLoginsBonusCountsOnceThoughAWindowAsksForHisCoins) {
    KeepBonusBack();
    AddProgramme();
    Press("Button_1");
    GoOnToPopups();
    ExpectGain(kBonus);
}

TEST_F(Invitation, TheFourthTabDependsOnThePlayer) {
    User().iInviteTabState = 2;
    AddActivity();
    Press("pBtnTab4");
    EXPECT_EQ(TextOf("Text_info"), LobbyText(443));
    Press("Button_close");

    User().iInviteTabState = 4;
    AddActivity();
    Press("pBtnTab4");
    EXPECT_TRUE(Find("Panel_1") && !Find("Text_tap4"));
}

TEST_F(Invitation, TheHistoryComesPageByPageAndItsAwardsAreClaimed) {
    visit.server.On(kHistory, [](Bytes message) {
        const int page = ByteReader(message.subspan(sizeof(TXWebMsgHead))).Read<int>();
        std::string reply = Packed(2, page, FixedText<20>("15000"), 40);
        for (int id = 40 * page - 39; id <= 40 * page; ++id)
            reply += Packed(InviteHistoryInfo{id, 9000 + id, "Budi", id == 2, "2024-01-10", 0, {}});
        return reply;
    });
    visit.server.On(kClaim, [](Bytes) { return ""; });
    AddActivity();
    Press("pBtnTab2");
    Screenshot("invite-history.png");
    EXPECT_EQ(TextOf("Text_money_2"), "15K");
    Press("Button_LQ");
    Press("Button_3_0");
    EXPECT_EQ(Body(kClaim), Packed(2, 17));
    Press("BtnGreen");
    EXPECT_TRUE(Find("Claimed") && Find("Image_xko") && !Find("Button_LQ"));

    auto* list = Find<TableView>("pHistory");
    list->jumpToBottom();
    StepSeconds(1);
    EXPECT_TRUE(Find("9040") && !Find("9042"));
    list->jumpToBottom();
    for (const char* tab : {"pBtnTab1", "pBtnTab2"}) Press(tab);
    EXPECT_TRUE(Find("9080"));
    EXPECT_EQ(Asked(kHistory), 2u);

    Press("Button_close");
    shop.phone->network = 0;
    AddActivity();
    Press("pBtnTab2");
    EXPECT_EQ(TextOf("Text_money_2"), "15K");
}

TEST_F(Invitation, TheVideoEndsAndTheBackKeyIsTheWindows) {
    AddActivity();
    Press("pBtnTab3");
    Tap("Start video");
    PressBack();
    StepSeconds(1);
    EXPECT_TRUE(Find("Start video") && !Find("m_pLayerColor"));
    EXPECT_EQ(Message(), "");
    Press("Button_rule");
    EXPECT_EQ(TextOf("Text_rule_1"), "Your friend gets 5000 coins.");
    Press("Button_close");
    PressBack();
    EXPECT_NE(Message(), "") << "the lobby asks whether to leave";
}

TEST_F(Invitation, TheProgrammePaysWhatWaitsAndTakesACode) {
    visit.server.On(kRefresh,
                    [](Bytes) { return Packed(FixedText<20>("1234567"), FixedText<20>("120"), 30, 2); });
    visit.server.On(kOtherAward, [](Bytes) { return Packed(1, 2, 30); });
    VK_LogicLayer::SetUserInfoFlagOneBit(4, true);
    AddProgramme();
    Screenshot("referral.png");
    EXPECT_EQ(TextOf("Text_player_num"), "2");
    Press("Button_LQ");
    CollectAward();
    EXPECT_EQ(User().iLottery, 150);
    EXPECT_EQ(TextOf("BitmapFontLabel_3"), "0");
    EXPECT_EQ(TextOf("Text_all_rp_num"), "30");

    User().iSpreadValue = 1;
    Press("Button_VK");
    EXPECT_EQ(TextOf("Text_title"), LobbyText(383));
    Press("Button_1");
    User().iSpreadValue = 0;
    Press("Button_VK");
    Screenshot("referral-code.png");
    Enter(LobbyText(99), "77", "Button_5");
    CollectAward();
    EXPECT_FALSE(Find("Button_VK"));
    Press("Button_1");
    EXPECT_FALSE(Find("window"));
    ExpectGain(kCodeAward);
}

TEST_F(Invitation, ACodeFromALinkIsPaidOnce) {
    auto* window = make<GameSprederLayer>(RunningLobby());
    window->m_iBindMode = 1;
    window->m_strBindCode = "77";
    Add(window);
    CollectAward();
    EXPECT_EQ(User().iSpreaderID, 77);
    ExpectGain(kCodeAward);
}

TEST_F(Invitation, TheHelpListsTasksThatHaveNames) {
    Lobby().strInviteAwards = "1:25|2:40|40:5|x";
    AddProgramme();
    Press("Button_Task");
    EXPECT_EQ(TextOf("Text_8"), "Up to 70 tickets for each friend");
    EXPECT_TRUE(Find("Play ten games") && Find("25"));
    EXPECT_EQ(Find<ui::ListView>("ListView_1")->getItems().size(), 1u);
    EXPECT_FALSE(Find("pBtnPageOn"));
    Press("pBtnPageBack");
    EXPECT_TRUE(Find("pBtnPageOn") && !Find("pBtnPageBack"));
    Press("Button_close");
    EXPECT_FALSE(Find("PageView_1"));
}

TEST_F(Invitation, PopUpsShowLargeAmountsAndHandTheShareOn) {
    auto* win = make<Comm_AniZhanJiShare>();
    win->initAniZhanJiShare(2, 5'000'000'000, 7, RunningLobby());
    auto* card = make<ShareExchangeLayer>();
    card->initShareExchange(3, 0, "5000000000", RunningLobby());
    const RefPtr<Node> popups[] = {win, card};
    for (const auto& [popup, amount, type] : {std::tuple(0, "5000000000", 2), {1, "5,000,000,000", 3}}) {
        popups[popup]->setPosition(GameSceneBase::m_ptSceneMid);
        Add(popups[popup]);
        EXPECT_TRUE(Find(amount));
        Press("pBtnShareNow");
        EXPECT_THAT(shop.phone->shared, HasSubstr(FormatText("shareType=%d&", type)));
        EXPECT_FALSE(Find("window"));
    }
}

}  // namespace
