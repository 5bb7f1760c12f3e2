#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/news/bars/GameTopBull.h"
#include "lobby/news/bars/VK_ImgLobbyBannerAdsLayer.h"
#include "lobby/news/bars/VK_QvLobbyRollBull.h"
#include "tests/kit/ChatServer.h"
#include "tests/lobby/news/NewsTest.h"

namespace {

class BarsTest : public NewsTest {
protected:
    // It opens a page of its number.
    static std::string Banner(int number, const std::string& lines = {}) {
        return FormatText(
            "[%d]\n%s\nclick_event = 99\nclick_event_url = http://example.test/%d\nimg_name = "
            "banner_%d.png\n",
            number, lines, number, number % 3);
    }
    std::string TappedBanner() {
        phone->browser.clear();
        Tap("BannerPages");
        return phone->browser.substr(std::min<size_t>(phone->browser.size(), 20), 1);
    }

    GameTopBull* AddBar(int style) {
        auto* bar = make<GameTopBull>(style);
        bar->setPosition(640, 736);
        RunningLobby()->addChild(bar, 200);
        return bar;
    }
    static void Tell(GameTopBull* bar, const std::string& text, CommBullMsg notice = {}) {
        notice.szText.Set(text);
        bar->ShowNotice(RecordBytes(notice));
    }
};

TEST_F(BarsTest, BannersHaveTheirConditions) {
    LogIn();
    Logic().m_vcUserTag = {5};
    VK_LogicLayer::m_vcShowGamID = {80};
    VK_LogicLayer::m_vcShowActivity = {41};
    const std::string off = "show_condition_0 = 0\nshow_condition_1 = 1\nshow_condition_2 = 0\n";
    const std::pair<std::string, bool> kCases[] = {
        {"img_name = missing.png", false},
        {"show_condition_0 = 1", false},
        {"show_condition_2 = 1", true},
        {off + "show_condition_3 = 1,10|20", true},
        {off + "show_condition_3 = 1,10|12", false},
        {off + "show_condition_3 = 1", false},
        {off + "show_condition_3 = 0,1|2\nshow_condition_4 = 1,1|9", false},
        {"click_event = 10080", true},
        {"click_event = 10081", false},
        {"click_event = 39", true},
        {"click_event = 42", false},
        {"show_tag_cndtion_0 = 4", false},
    };
    for (const auto& [lines, shows] : kCases) {
        desk.PutBanners(Banner(0, lines) + Banner(1) + Banner(3));
        VK_ImgLobbyBannerAdsLayer::ReadActData();
        EXPECT_EQ(VK_ImgLobbyBannerAdsLayer::m_pImgBannerInfo.banners.size(), shows ? 2u : 1u) << lines;
    }
}

TEST_F(BarsTest, BannersTurnWithoutEndAndFollowTheirFile) {
    desk.PutBanners(Banner(0) + Banner(1) + Banner(2));
    LogIn();
    const auto* view = Find<ui::PageView>("BannerPages");
    for (const int page : {1, 2}) ASSERT_TRUE(RunUntil([&] { return view->getCurrentPageIndex() == page; }));
    std::string turns;
    StepSeconds(1);
    for (int turn = 0; turn < 4; ++turn) {
        StepSeconds(3);
        turns += TappedBanner();
    }
    EXPECT_EQ(turns, "2012");

    const WeakRef<Node> pages = Find("BannerPages");
    RunningLobby()->CallBackRefreshMoney(1);
    EXPECT_EQ(Find("BannerPages"), pages.get());
    desk.PutBanners(Banner(0, "click_event_url = http://example.test/7") + Banner(1) + Banner(2));
    RunningLobby()->CallBackRefreshMoney(1);
    EXPECT_EQ(TappedBanner(), "7");
    desk.PutBanners(Banner(0));
    RunningLobby()->CallBackRefreshMoney(1);
    EXPECT_EQ(TappedBanner(), "0");
    const float x = Find("BannerPages")->convertToWorldSpace({}).x;
    Drag(Find("BannerPages"), {-150, 0});
    EXPECT_LT(Find("BannerPages")->convertToWorldSpace({}).x, x - 50) << "a single one moves with the games";
    desk.PutBanners("");
    RunningLobby()->CallBackRefreshMoney(1);
    StepSeconds(4);
    EXPECT_FALSE(Find("BannerPages"));
}

TEST_F(BarsTest, BroadcastsOfTheChatFollowEachOtherEveryFifteenSeconds) {
    ChatServer chat;
    chat.ListOn(visit.server);
    LogIn();
    VK_LogicLayer::m_vcShowBanBullGameID = {81};
    CommBullMsg banned = NewsDesk::Win("Dan", 1), withoutLogo = banned;
    banned.iGameID = 81;
    withoutLogo.iGameID = 82;
    for (const CommBullMsg& win :
         {banned, NewsDesk::Win("Bob", 2'500'000), withoutLogo, NewsDesk::Win("Cleo", 5)})
        chat.Send(0xC038, win);
    ASSERT_TRUE(RunUntil([&] { return Find("Bob"); }, 1));
    EXPECT_TRUE(Find("2,500,000"));
    EXPECT_TRUE(NewsHooks::broadcastBar());
    StepSeconds(13.5f);
    EXPECT_FALSE(Find("Broadcast"));
    StepSeconds(15);
    EXPECT_FALSE(Find("Broadcast"));
    StepSeconds(2);
    EXPECT_TRUE(Find("Cleo"));
    Answer("Broadcast");
    EXPECT_THAT(visit.server.Messages(103), testing::SizeIs(1));
}

TEST_F(BarsTest, NoticesShowAllTheirPiecesOneAfterTheOther) {
    LogIn();
    GameTopBull* bar = AddBar(12);
    CommBullMsg vip = NewsDesk::Win(std::string(60, 'W'), 0);
    vip.cVipLevel = 3;
    Tell(bar, "one^&*two");
    Tell(bar, "has won", vip);
    StepSeconds(1);
    EXPECT_EQ(bar->getPositionY(), 698);
    EXPECT_EQ(Find<Label>("two")->getTextColor(), Color4B(Color3B(255, 235, 104)));
    EXPECT_FALSE(Find("has won"));
    StepSeconds(10);
    EXPECT_TRUE(Find("has won") && Find("Avatar") && Find("VipBadge") &&
                Find(LobbyText(kTextCongratulations)));

    ASSERT_TRUE(RunUntil([&] { return bar->getPositionY() > 710; }));
    Tell(bar, std::string(150, 'W'));
    StepSeconds(11);
    EXPECT_TRUE(bar->isVisible()) << "a long line scrolls for longer";
    EXPECT_EQ(bar->getPositionY(), 698);
    EXPECT_TRUE(RunUntil([&] { return !bar->isVisible(); }, 60));
    EXPECT_EQ(bar->getPositionY(), 736);
}

TEST_F(BarsTest, InTheChatTheBarFadesAndEveryLineScrolls) {
    LogIn();
    GameTopBull* bar = AddBar(GameTopBull::kChatStyle);
    Tell(bar, "Be kind");
    StepSeconds(1);
    const float x = Find("Be kind")->convertToWorldSpace({}).x;
    StepSeconds(1);
    EXPECT_NEAR(Find("Be kind")->convertToWorldSpace({}).x, x - 90, 1);
    EXPECT_EQ(bar->getPositionY(), 736);
    EXPECT_TRUE(RunUntil([&] { return !bar->isVisible(); }, 15));
}

TEST_F(BarsTest, TheMarqueeCyclesItsTextsAndAsksEveryFiveMinutes) {
    visit.server.On(4,
                    [](Bytes) { return Packed(int32_t{2}, int32_t{10}, "red!@tan!@", int32_t{99}, "cut"); });
    LogIn();
    const RefPtr<Node> marquee = make<VK_QvLobbyRollBull>();
    marquee->setPosition(640, 600);
    for (const auto& [wait, requests] : {std::pair(0, 1u), {100, 1u}, {200, 2u}}) {
        PassTime(wait);
        RunningLobby()->addChild(marquee, 200);
        for (const char* text : {"red", "tan", "red"})
            EXPECT_TRUE(RunUntil([&] { return Find(text) && !Find("cut"); }, 9)) << text;
        EXPECT_EQ(visit.server.Messages(4).size(), requests);
        marquee->removeFromParent();
    }
}

}  // namespace
