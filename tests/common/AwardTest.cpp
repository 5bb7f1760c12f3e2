#include <gmock/gmock.h>

#include "common/BaseText.h"
#include "common/LobbyTexts.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/award/Comm_AniAwardProp.h"
#include "common/award/Comm_NewAniAwardProp.h"
#include "common/award/Comm_ShopAniAwardProp.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "common/hooks/ItemHooks.h"
#include "common/hooks/PlayerHooks.h"
#include "framework/FormatText.h"
#include "tests/common/DialogTest.h"

using testing::Contains;
using testing::ElementsAre;
using testing::IsSupersetOf;

namespace {

struct Host : PZGameLayer, IGameBaseCallBack {
    void CallBackGetAward(int kind, int64_t amount) override {
        news += "award " + std::to_string(kind) + " " + std::to_string(amount) + ";";
    }
    void CallBackRefreshMoney(int64_t) override { news += "money;"; }
    void CallBackGetPropAward(int prop, int64_t amount, int extra, int64_t) override {
        news +=
            "prop " + std::to_string(prop) + " " + std::to_string(amount) + " " + std::to_string(extra) + ";";
    }
    std::string news;
};

class AwardTest : public DialogTest {
protected:
    AwardTest() {
        host = make<Host>();
        scene->addChild(host);
    }
    template <class Window>
    Window* Open(Window* window) {
        window->setPosition(640, 360);
        window->setName("award");
        screen->addChild(window);
        return window;
    }
    Comm_AniAwardMoney* OpenMoney(int kind, int64_t amount) {
        auto* window = make<Comm_AniAwardMoney>();
        window->initAnidAwardMoney(kind, amount, host);
        return Open(window);
    }
    std::vector<std::string> Texts(const Node* node) const {
        std::vector<std::string> texts;
        if (const auto* label = dynamic_cast<const Label*>(node)) texts.push_back(label->getString());
        for (const auto& child : node->getChildren()) {
            for (const std::string& text : Texts(child)) texts.push_back(text);
        }
        return texts;
    }
    // Gives the table one line and leaves the others empty.
    void SetText(TextTable& table, int line, const std::string& text) {
        std::string file;
        for (int i = 1; i < line; ++i) file += "-\n";
        table.Load(shipped.Write("texts.conf", file + text));
    }
    std::string TakeNews() { return std::exchange(host->news, {}); }

    Host* host;
    static constexpr int64_t kMuch = 12'345'678'901;
};

}  // namespace

TEST_F(AwardTest, EachKindReportsOnceInItsWay) {
    struct Case {
        int kind;
        const char* button;  // null: it closes alone
        const char* amount;
        const char* news;
    };
    constexpr Case kCases[] = {
        {0, nullptr, "12.34B", "award 0 12345678901;"},
        {3, "BtnGreen", "12.34B", "award 3 12345678901;"},
        {5, nullptr, "12.34B", "award 5 12345678901;"},
        {9, nullptr, "12345678901", "award 9 12345678901;"},
        {22, "BtnGreen", "12.34B", "money;"},
        {22, nullptr, "12.34B", "money;"},
        {4, "BtnGreen", "12.34B", "award 4 12345678901;"},
        {45, "BtnYellow", "12.34B", ""},
    };
    for (const Case& one : kCases) {
        SCOPED_TRACE(one.kind);
        Comm_AniAwardMoney* window = OpenMoney(one.kind, kMuch);
        EXPECT_THAT(Texts(window), Contains(one.amount));
        if (one.button) {
            StepSeconds(0.5f);
            Tap(one.button);
        } else {
            StepSeconds(2.9f);
            EXPECT_TRUE(Find("award"));
            StepSeconds(0.2f);
        }
        EXPECT_FALSE(Find("award"));
        StepSeconds(4);
        EXPECT_EQ(TakeNews(), one.news);
    }
}

TEST_F(AwardTest, ImpatientPlayersGetTheirAwardOnce) {
    Comm_AniAwardMoney* window = OpenMoney(19, kMuch);
    std::string confirmed;
    window->m_funcConfirm = [&](int kind, int64_t amount) {
        confirmed += std::to_string(kind) + " " + std::to_string(amount) + ";";
    };
    StepSeconds(2.8f);
    Tap("BtnGreen");
    Tap("BtnGreen");
    StepSeconds(1);
    EXPECT_EQ(confirmed, "19 12345678901;");
    EXPECT_EQ(TakeNews(), "");
    EXPECT_FALSE(Find("award"));
}

TEST_F(AwardTest, PrizesAreTakenAfterALookAtThem) {
    Comm_AniAwardMoney* window = OpenMoney(40, 50);
    std::string looks;
    window->m_funcSecondBtn = [&](int kind, int64_t amount) { looks += std::to_string(kind + amount) + ";"; };
    StepSeconds(0.5f);
    Tap("BtnYellow");
    Tap("BtnYellow");
    Tap("BtnGreen");
    EXPECT_EQ(looks, "90;90;");
    EXPECT_EQ(TakeNews(), "award 40 50;");
}

TEST_F(AwardTest, TellsWhatTheAwardIsFor) {
    SetText(VK_QvGameText::g_szGameText, 15, "You get");
    PlayerHooks::inviterId = [] { return 4711; };
    PlayerHooks::needsHand = [] { return true; };
    const auto open = [this](int kind) {
        Comm_AniAwardMoney* window = OpenMoney(kind, 5'000);
        StepSeconds(0.7f);
        Screenshot("award_" + std::to_string(kind) + ".png");
        const std::vector<std::string> texts = Texts(window);
        window->removeFromParent();
        return texts;
    };
    EXPECT_THAT(open(1), IsSupersetOf({"You get", "5K"}));
    SetText(VK_QvGameText::g_szGameText, 382, "Thanks to player %d, %s");
    EXPECT_THAT(open(8), Contains("Thanks to player 4711, %s"));
    SetText(g_szBaseText, 135, "A present: %s, 100%% yours");
    EXPECT_THAT(open(31), Contains("A present: 5K, 100% yours"));

    OpenMoney(6, 1);
    StepSeconds(0.5f);
    EXPECT_TRUE(Find("SprHandle"));
}

TEST_F(AwardTest, ListsTheFriendsWhoHaveSentCoins) {
    auto* window = make<Comm_AniAwardMoney>();
    window->initAnidAwardMoney(4, 600, host);
    window->addUserName({"Ann", "Bob", "Cid", "Dora", "Emil"});
    Open(window);
    StepSeconds(0.7f);
    Screenshot("award_friends.png");
    EXPECT_THAT(Texts(window), IsSupersetOf({"Ann", "Emil"}));
    EXPECT_EQ(Find("BtnGreen")->getPosition(), Vec2(0, -320));
}

TEST_F(AwardTest, ItemsStandSideBySideAndTheFirstIsReported) {
    ItemHooks::propLook = [](int prop) {
        return PropLook{.type = 2, .lastsDays = prop == 7, .picture = "VK_lc_shop_icon_star_big.png"};
    };
    auto* window = make<Comm_AniAwardProp>();
    window->initAnidAwardMoney(0, 0, host, 0, 33);
    window->initAniAwardPropEx(5, 100'000, 0, 0, 7, 3);
    window->m_strTips = "They wait in your bag";
    window->m_iBtnMode = 2;
    Open(window);
    StepSeconds(0.7f);
    Screenshot("award_items.png");
    EXPECT_THAT(Texts(window), IsSupersetOf({"100K", "3", "They wait in your bag"}));
    Tap("BtnGreen");
    EXPECT_EQ(TakeNews(), "prop 5 100000 33;");

    window = make<Comm_AniAwardProp>();
    window->initAnidAwardMoney(1, 99'999, host, 5);
    Open(window);
    StepSeconds(4.9f);
    EXPECT_THAT(Texts(window), ElementsAre("99999"));
    EXPECT_FALSE(Find("BtnGreen"));
    StepSeconds(0.2f);
    EXPECT_EQ(TakeNews(), "prop 1 99999 0;");
}

TEST_F(AwardTest, ExchangesComeFirstAndThenAllOthers) {
    const auto show = [this](const std::vector<GetPropAwardInfo>& awards) {
        auto* window = make<Comm_NewAniAwardProp>();
        window->initPropRewardInfo(awards);
        Open(window);
        StepSeconds(0.5f);
        return window;
    };
    show({{0, "5", 0, 0, ""}, {7, "", 0, 0, ""}});
    EXPECT_FALSE(Find("award"));

    std::vector<GetPropAwardInfo> awards = {{7, "1", 2, 1, "300"}, {8, "4", 0, 9, "5"}};
    for (int prop = 11; prop <= 14; ++prop) awards.push_back({prop, "1", 0, 0, ""});
    Comm_NewAniAwardProp* window = show(awards);
    Screenshot("award_exchange.png");
    EXPECT_THAT(Texts(window), IsSupersetOf({"2", "300"}));
    Tap("BtnGreen");
    EXPECT_THAT(Texts(window), ElementsAre("1", "4", "5", "1", "1"));
    Screenshot("award_five.png");
    Tap("BtnGreen");
    EXPECT_THAT(Texts(window), ElementsAre("1", "1"));
    Tap("BtnGreen");
    EXPECT_FALSE(Find("award"));
}

TEST_F(AwardTest, StarsFlyFromTheirPlaceInTheRow) {
    std::string activity;
    ActivityCoinHooks::activityText = [&] { return activity; };
    SetText(g_szBaseText, 32, "Thank you");
    std::string flown;
    const auto open = [&] {
        Comm_ShopAniAwardProp* window = Comm_ShopAniAwardProp::create();
        window->m_vcChargeProp = {{.iType = 0, .llValue = 5'000'000}, {.iType = 8, .llValue = 30}};
        window->m_funcStarFly = [&](int64_t stars, float x, float scale) {
            flown += FormatText("%d %.0f %.1f;", stars, x, scale);
        };
        Open(window);
        StepSeconds(0.8f);
        return window;
    };
    EXPECT_THAT(Texts(open()), Contains("Thank you"));
    Tap("BtnGreen");
    EXPECT_EQ(flown, "30 140 0.8;");

    activity = "Coins count!@ for&&the race";
    int visits = 0;
    Node::getEventDispatcher()->addCustomEventListener("CLOSE_SHOP_AND_GO_ACT_LAYER",
                                                       [&](Event*) { ++visits; });
    EXPECT_THAT(Texts(open()), IsSupersetOf({"Coins count for", "the race"}));
    Screenshot("award_shop.png");
    Tap("BtnYellow");
    EXPECT_EQ(visits, 1);
    EXPECT_FALSE(Find("award"));
}

TEST_F(AwardTest, TipsComeWithTheirStripAndOnlySomeTakeTheAmount) {
    struct Case {
        int kind, line;
        const char *text, *shown;
    };
    for (const Case& one :
         {Case{23, 32, "100% safe", "100% safe"}, {31, 135, "You got %s", "You got 12.34B"}}) {
        SetText(g_szBaseText, one.line, one.text);
        Comm_AniAwardMoney* window = OpenMoney(one.kind, kMuch);
        Step();
        const Node* early = Find(one.shown);
        EXPECT_TRUE(!early || early->getDisplayedOpacity() == 0);
        StepSeconds(0.5f);
        ASSERT_TRUE(Find(one.shown));
        EXPECT_EQ(Find(one.shown)->getDisplayedOpacity(), 255);
        window->removeFromParent();
    }
}
