#include "common/hooks/ActivityCoinHooks.h"
#include "lobby/news/popups/VK_BullListLayer.h"
#include "lobby/news/popups/VK_ImgBullLayer.h"
#include "lobby/news/popups/VK_ImgInviteAdsLayer.h"
#include "lobby/news/popups/VK_ImgTJBXAdsLayer.h"
#include "lobby/news/popups/VK_LobbyPopUpBulletin.h"
#include "lobby/news/popups/VK_PopActLayer.h"
#include "tests/lobby/news/NewsTest.h"

namespace {

using testing::ElementsAre;

class PopupsTest : public NewsTest {
protected:
    static constexpr const char *kPicture = "imgBull", *kActivity = "PopupPicture", *kList = "bullList",
                                *kCard = "lobby_popup_bulletin";

    // Events 2 and 3 stay due, 22 is once a login, 78 once a visit.
    void MakeAllDue() {
        desk.PutPictureBulletin("pop_id = 1\nopen_everyday = -1");
        desk.PutBulletinList("pop_id = 1\nopen_everyday = -1");
        desk.PutActivity("pop_id = 1\nopen_everyday = 1");
        desk.SetBulletins(NewsDesk::Bulletin(7, BulletinInfo::kEachVisit));
    }
};

TEST_F(PopupsTest, TheChainShowsSpecialEventsOnceAndThenTheFirstDueOneOfEachGroup) {
    MakeAllDue();
    desk.SetChains({{-1, "78"}, {9999, "x,3"}, {4, "3"}, {9, "500,22,2"}, {4, "2"}, {9999, "500"}});
    LogIn();
    EXPECT_THAT(CloseAll(), ElementsAre(kList, kActivity, kPicture, kCard));

    Run(kActionBulletins);
    EXPECT_THAT(CloseAll(), ElementsAre(kList)) << "the chain is over";
    desk.SetChains({{1, "2"}});
    LogInAgain();
    EXPECT_THAT(CloseAll(), ElementsAre(kPicture));
}

TEST_F(PopupsTest, WhoFollowsTheNewsIsLeftAlone) {
    desk.PutPictureBulletin(
        "pop_id = 1\nactivity_other_event = 99\nactivity_other_url = http://example.test/all");
    desk.PutBulletinList("pop_id = 1");
    desk.SetChains({{2, "2"}, {1, "3"}});
    LogIn();
    ASSERT_TRUE(Find(kPicture));
    TapAt({300, 500});
    EXPECT_THAT(phone->browser, testing::HasSubstr("/all"));
    EXPECT_THAT(CloseAll(), ElementsAre());
}

TEST_F(PopupsTest, AReturnFromAGameShowsTwoGroupsAtMost) {
    MakeAllDue();
    desk.SetChains({{1, "500"}}, {{1, "22"}, {2, "2"}, {3, "78"}, {9999, "3"}});
    LogIn();
    for (int time = 0; time < 2; ++time) {
        ComeBackFromGame();
        EXPECT_THAT(CloseAll(), ElementsAre(kList, kCard, kPicture));
        ComeBackFromGame();
        EXPECT_THAT(CloseAll(), ElementsAre(kList)) << "so soon only the special one";
        PassTime(121);
    }
}

TEST_F(PopupsTest, WhatTheLoginHasMissedComesAfterTheNextGame) {
    constexpr int kChains = 198, kCards = 206;
    MakeAllDue();
    desk.SetChains({{1, "78"}}, {{1, "78"}});
    ASSERT_TRUE(visit.Start());
    for (const int message : {kChains, kCards}) visit.server.LoseAnswer(message);
    ASSERT_TRUE(visit.LogInAsGuest());
    EXPECT_THAT(CloseAll(), ElementsAre());
    StepSeconds(60);
    ComeBackFromGame();
    EXPECT_THAT(CloseAll(), ElementsAre(kCard));
}

TEST_F(PopupsTest, BrokenFilesShowNothingAndTheChainGoesOn) {
    MakeAllDue();
    desk.PutActivity("pop_id = 1\nactivity_img = ../activity.png");
    desk.PutPictureBulletin("pop_id = 1");
    writable.Write("bulletin.png", "no picture");
    desk.SetBulletins("{");
    desk.SetChains({{4, "2"}, {3, "22"}, {2, "78"}, {1, "3"}});
    LogIn();
    EXPECT_THAT(CloseAll(), ElementsAre(kList));
    EXPECT_EQ(Stored("key_img_bull_showid"), 0) << "a mended picture can still be shown";
}

TEST_F(PopupsTest, WindowsWhoseSceneFilesAreMissingAreTappedAway) {
    MakeAllDue();
    shipped.Write("csd/VornHallBulletinlLayer.csb", "");
    shipped.Write("csd/Lobby_Kuang_Big.csb", "");
    desk.SetChains({{3, "78"}, {2, "3"}, {1, "2"}});
    LogIn();
    for (const char* window : {kCard, kList, kPicture}) {
        EXPECT_TRUE(Find(window)) << window;
        TapAt({20, 20});
        StepSeconds(1);
    }
}

TEST_F(PopupsTest, EditionsComeOnceOrDailyWithinTheirTime) {
    const struct {
        void (NewsDesk::*put)(const std::string&);
        bool (*isDue)();
        int action;
    } kPopups[] = {
        {&NewsDesk::PutPictureBulletin, VK_ImgBullLayer::IfShowImgBullLayer, kActionPictureBulletin},
        {&NewsDesk::PutActivity, VK_PopActLayer::IfShowPopActLayer, kActionPopupActivityWindow},
        {&NewsDesk::PutBulletinList, VK_BullListLayer::IfShowPopBullListLayer, kActionBulletins}};
    // For each of the three: whether it comes now, again, and tomorrow.
    const struct {
        const char* lines;
        Names comes;
    } kCases[] = {
        {"pop_id = 1\nend_time = 2024-1-16 0:0:0", {"---", "---", "---"}},
        {"pop_id = 1", {"---", "---", "---"}},
        {"pop_id = 2\nend_time = soon", {"---", "---", "---"}},
        {"pop_id = 2\nleast_ver = 99999", {"---", "---", "---"}},
        {"pop_id = 2\nstart_time = 2024-1-30 0:0:0", {"---", "---", "---"}},
        {"pop_id = 2", {"+--", "+--", "+--"}},
        {"pop_id = 3\nopen_everyday = 1", {"+-+", "+-+", "+-+"}},
        {"pop_id = 3\nopen_everyday = -1", {"+++", "---", "+++"}},
    };
    LogIn();
    for (const auto& it : kCases) {
        Names comes(3);
        for (const int wait : {0, kDay, kDay}) {
            for (size_t i = 0; i < comes.size(); ++i) {
                (desk.*kPopups[i].put)(it.lines);
                const bool isDue = kPopups[i].isDue();
                comes[i] += isDue ? '+' : '-';
                if (!isDue) continue;
                RunningLobby()->CallBackLobbyEvent(kPopups[i].action);
                EXPECT_EQ(CloseAll().size(), 1u);
            }
            if (comes[0].size() < 3 || comes[0][2] == '+') PassTime(wait);
        }
        EXPECT_EQ(comes, it.comes) << it.lines;
    }
}

TEST_F(PopupsTest, WhatWasShownStaysSoOverARestart) {
    desk.PutPictureBulletin("pop_id = 1");
    desk.PutActivity("pop_id = 1\nopen_everyday = 1");
    desk.SetBulletins(NewsDesk::Bulletin(7, BulletinInfo::kOnce) + "," +
                      NewsDesk::Bulletin(8, BulletinInfo::kDaily));
    desk.SetChains({{3, "2"}, {2, "22"}, {1, "78"}});
    LogIn();
    EXPECT_THAT(CloseAll(), ElementsAre(kPicture, kActivity, kCard, kCard));
    UserDefault::getInstance()->reload();
    LogInAgain();
    EXPECT_THAT(CloseAll(), ElementsAre());

    constexpr int kNewDayBit = 2;
    desk.SetPlayer({kNewDayBit}, 1, kNow + kDay);
    LogInAgain();
    EXPECT_THAT(CloseAll(), ElementsAre(kActivity, kCard));
    desk.SetBulletins(NewsDesk::Bulletin(7, BulletinInfo::kOnce, R"("start_time": "2024-1-17 0:0:0",)"));
    LogInAgain();
    EXPECT_THAT(CloseAll(), ElementsAre(kCard)) << "another one that leads to the same place";
    desk.SetBulletins(NewsDesk::Bulletin(7, BulletinInfo::kOnce, R"("title1": "One more",)"));
    LogInAgain();
    EXPECT_THAT(CloseAll(), ElementsAre(kCard)) << "and one that also began with the first";
}

TEST_F(PopupsTest, APictureLeadsWhereItsFileSays) {
    const std::string button =
        "show_bottim_control = 1\nshow_bottom_start = 2024-1-1 0:0:0\nshow_bottom_end = 2024-2-1 0:0:0\n"
        "bottom_event = 99\nbottom_url = http://example.test/button\n";
    const Vec2 kBeside(20, 20), kOnPicture(300, 500), kOnButton(639, 198);
    const struct {
        std::string lines;
        Vec2 tap;
        bool closes;
        const char* page = "";
    } kCases[] = {
        {"", kBeside, false},
        {"", kOnPicture, true},
        {"activity_other_event = -1", kOnPicture, false},
        {"activity_other_event = -1\nclose_btn_rect = 1,2,3", kBeside, true},
        {"activity_other_event = 99\nactivity_other_url = http://example.test/all", kOnPicture, true, "/all"},
        {button + "show_bottom_version = 0|9999", kOnButton, true, "/button"},
        {button + "activity_other_event = -1", kOnButton, false},
    };
    LogIn();
    for (const auto& it : kCases) {
        SCOPED_TRACE(it.lines);
        phone->browser.clear();
        desk.PutPictureBulletin("pop_id = 1\n" + it.lines);
        Run(kActionPictureBulletin);
        TapAt(it.tap);
        Step(2);
        EXPECT_EQ(Find(kPicture) == nullptr, it.closes);
        EXPECT_EQ(phone->browser.empty(), *it.page == '\0');
        EXPECT_THAT(phone->browser, testing::HasSubstr(it.page));
        CloseAll();
    }
    EXPECT_THAT(Reports(kUsePopupPicture), testing::Contains(1).Times(1));
}

TEST_F(PopupsTest, APictureBulletinAsksForTagsAndItsActivity) {
    LogIn();
    Logic().m_vcUserTag = {5, 1};
    VK_LogicLayer::m_vcShowActivity = {27};
    for (const auto& [line, isDue] : {std::pair("show_tag_cndtion_0 = 4,5", true),
                                      {"show_tag_cndtion_1 = 4,5", false},
                                      {"show_tag_cndtion_40 = 1", false},
                                      {"check_activity_id = 27", true},
                                      {"check_activity_id = 28", false}}) {
        desk.PutPictureBulletin(std::string("pop_id = 1\n") + line);
        EXPECT_EQ(VK_ImgBullLayer::IfShowImgBullLayer(), isDue) << line;
    }
}

TEST_F(PopupsTest, TheActivityHasItsButtonItsOfferAndItsCoins) {
    desk.PutActivity(
        "pop_id = 1\nactivity_btn_show = 9998\nlobby_window_act_coin_num = 0\n"
        "real_start_time = 2024-1-1 0:0:0\nreal_end_time = 2024-1-17 0:0:0\n"
        "lobby_window_text = Your && are waiting!@Spend them now");
    desk.SetChains({{1, "79"}});
    LogIn();
    EXPECT_TRUE(ActivityCoinHooks::activityRuns());
    EXPECT_THAT(ActivityCoinHooks::activityText(), testing::StartsWith("Your &&"));
    EXPECT_TRUE(Find("ShopActIcon"));
    ASSERT_TRUE(Find("Spend them now"));
    EXPECT_EQ(Find("Spend them now")->getPositionY(), 200);
    Screenshot("news_activity_offer.png");
    Answer("BtnGo");
    EXPECT_THAT(CloseAll(), ElementsAre(kActivity));
    EXPECT_THAT(Reports(kUsePopupOffer), ElementsAre(0, 1));
    Answer("pBtnActivity");
    EXPECT_THAT(CloseAll(), ElementsAre(kActivity));

    PassTime(kDay);
    EXPECT_FALSE(ActivityCoinHooks::activityRuns());
    EXPECT_TRUE(VK_PopActLayer::IfShowLobbyBtn());
    Answer("pBtnActivity");
    CloseAll();
    EXPECT_FALSE(Find("ShopActIcon")) << "a purchase brings no coins any more";
    writable.Write("game_activity.conf", "[pop_activity]\nactivity_sh_type = 1\npop_id = 1");
    EXPECT_EQ(ActivityCoinHooks::activityText(), "");
    EXPECT_FALSE(VK_PopActLayer::m_pPopActInfo);
}

TEST_F(PopupsTest, NoticesAreNewUntilTheyAreRead) {
    desk.PutBulletinList("bull_4_title_left = Holiday\nbull_4_title_top = We are back on Monday");
    LogIn();
    Run(kActionBulletins);
    EXPECT_TRUE(Find("Four jackpots wait for you.\nGood luck!"));
    EXPECT_FALSE(Find("BtnDetails"));
    Answer("Holiday");
    EXPECT_TRUE(Find("We are back on Monday"));
    EXPECT_FALSE(Find("Four jackpots wait for you.\nGood luck!")) << "it's the text of another notice";
    EXPECT_TRUE(VK_BullListLayer::IfHaveNewBullClue());
    desk.PutBulletinList("bull_3_url = http://example.test/other");
    VK_BullListLayer::IfShowPopBullListLayer();  // the open window keeps what it has
    Answer("Tournament");
    EXPECT_FALSE(Find("NewFlag"));
    EXPECT_FALSE(VK_BullListLayer::IfHaveNewBullClue());
    EXPECT_EQ(Stored("vyx_last_sbull_2_id"), 1);
    Answer("BtnDetails");
    EXPECT_THAT(phone->browser, testing::HasSubstr("/rules"));
    EXPECT_FALSE(Find(kList));
    EXPECT_THAT(Records(), testing::IsSupersetOf({Record{60, 0, {0, 0, 0}, "New game"},
                                                  Record{60, 1, {0, 99, 1}, "Tournament"},
                                                  Record{60, 2, {0, 99, 1}, "Tournament"}}));
    desk.PutBulletinList("bull_3_id = 2");
    VK_BullListLayer::IfShowPopBullListLayer();
    EXPECT_TRUE(VK_BullListLayer::IfHaveNewBullClue());
}

TEST_F(PopupsTest, WithoutAFileTheListSaysSo) {
    LogIn();
    Run(kActionBulletins);
    EXPECT_TRUE(Find(g_szBaseText[45]));
    EXPECT_THAT(CloseAll(), ElementsAre(kList));
}

TEST_F(PopupsTest, CardsFollowEachOtherUntilOneIsConfirmed) {
    const std::string endsSoon = R"("activity_type": 0, "end_time": "2024-1-16 12:0:20",)";
    const std::string notYet =
        R"("popup_type": [-1, 0], "time_zone": ["2024-1-20 0:0:0", "2024-1-31 0:0:0"],)";
    desk.SetBulletins(NewsDesk::Bulletin(5, 0, endsSoon) + ", 3," + NewsDesk::Bulletin(6, 0, notYet) + "," +
                      NewsDesk::Bulletin(0, 2, R"("activity_type": 1, "content2": "Twice the coins",)") +
                      "," + NewsDesk::Bulletin(9, 0));
    desk.PutBulletinList("pop_id = 1");
    desk.SetChains({{2, "78"}, {1, "3"}});
    LogIn();
    EXPECT_TRUE(RunUntil([&] { return Find("00:00:03"); }, 20));
    StepSeconds(3.5f);
    EXPECT_TRUE(Find("Card 0") && Find("Twice the coins"));
    Tap("Button_confirm");
    EXPECT_THAT(CloseAll(), ElementsAre(kList));
    EXPECT_THAT(Reports(kUsePopupBulletins), ElementsAre(0, 1, 0, 2));
}

TEST(BulletinText, IsCutAroundWholeColourTags) {
    using Pieces = std::vector<BulletinRichtextInfo>;
    const std::string longRun(20000, 'a');
    const std::pair<std::string, Pieces> kCases[] = {
        {"", {}},
        {"a[color=#FF0000]b[/color]c[color=#00ff00]d[/color]e",
         {{"a"}, {"b", "#FF0000"}, {"c"}, {"d", "#00ff00"}, {"e"}}},
        {"a[color=#FF0000]b", {{"a[color=#FF0000]b"}}},
        {"[color=#F0][color=#123456]b[/color][color=#", {{"[color=#F0]"}, {"b", "#123456"}, {"[color=#"}}},
        {"[color=#123456]" + longRun + "[/color]", {{longRun, "#123456"}}},
    };
    for (const auto& [text, pieces] : kCases)
        EXPECT_TRUE(VK_LobbyPopUpBulletin::ParseRichTextDesc(text) == pieces) << text.substr(0, 60);
}

TEST_F(PopupsTest, AdvertisementsCloseByTheirAreasOrWithoutTheirPicture) {
    LogIn();
    const auto staysAfter = [&](Node* ad, const Vec2& inPicture) {
        const RefPtr<Node> window = ad;
        RunningLobby()->addChild(window, 300);
        StepSeconds(0.5f);
        if (window->isRunning()) TapAt(Vec2(160, 60) + inPicture);
        Step(2);
        const bool stays = window->isRunning();
        window->removeFromParent();
        return stays;
    };
    EXPECT_FALSE(staysAfter(make<VK_ImgTJBXAdsLayer>(), {}));
    WriteArt(writable, "picture XK_ad_tjbx.png 960x600\npicture XK_ad_invite.png 960x600");
    EXPECT_FALSE(staysAfter(make<VK_ImgTJBXAdsLayer>(), {920, 560}));
    EXPECT_TRUE(staysAfter(make<VK_ImgTJBXAdsLayer>(), {480, 70}));
    EXPECT_FALSE(staysAfter(make<VK_ImgInviteAdsLayer>(), {480, 70}));
}

}  // namespace
