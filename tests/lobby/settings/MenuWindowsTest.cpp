// Customer service, codes and the choice of a game.
#include "common/GlobalGameInfo.h"
#include "tests/lobby/settings/SettingsTest.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

TEST_F(SettingsTest, CustomerServiceOpensAndClosesOverTheLoginAndTheLobby) {
    ASSERT_TRUE(visit.Start());
    Answer("pBtnKefu");
    Screenshot("service.png");
    EXPECT_TRUE(Find(g_szBaseText[50]));
    Answer("Button_Close");
    ASSERT_TRUE(visit.LogInAsGuest());
    Info().strSocialPage1 = "https://fans.example/";
    ChooseInMenu("pBtnKefu");
    Answer("BtnFanPage");
    EXPECT_EQ(phone->browser, "https://fans.example/");
    Answer("Button_Close");
    OpenSettings();
    EXPECT_TRUE(Find("BtnLogout"));
}

TEST_F(SettingsTest, AGoodCodePaysAndOthersLeaveTheWindowOpen) {
    constexpr int kRedeem = 151, kOffersCodes = 1 << 12;
    visit.server.On(kRedeem, [](Bytes message) {
        const std::string code = ByteReader(message.subspan(148)).ReadText(32);
        if (code == "LATE") return WebReply::Refusal(300, "Please log in again.");
        if (code != "GOOD") return WebReply::Refusal(4, "This code is wrong.");
        return WebReply(Packed(2, 1, FixedText<20>("500"), 2, FixedText<20>("9")));
    });
    LogIn();
    Info().iGameConfFlag |= kOffersCodes;
    ChooseInMenu("pBtnChangKey");
    Answer("BtnYellow");
    EXPECT_THAT(visit.server.Messages(kRedeem), IsEmpty());
    Type("Your code", "BAD");
    Screenshot("code.png");
    phone->network = 0;
    Answer("BtnYellow");
    EXPECT_THAT(Message(), HasSubstr(g_szBaseText[kLineNoServer]));
    Answer("BtnGreen");
    phone->network = 2;
    Answer("BtnYellow");
    EXPECT_EQ(Message(), "This code is wrong.");
    Answer("BtnGreen");
    Type("BAD", " GOOD\n");  // pasted
    Answer("BtnYellow");
    CollectAward();
    EXPECT_EQ(User().iMoney, 1'235'067);
    EXPECT_EQ(visit.server.Messages(kRedeem).back().size(), 180);

    ChooseInMenu("pBtnChangKey");
    Answer("Button_Close");
    ChooseInMenu("pBtnChangKey");
    Type("Your code", "LATE");
    Answer("BtnYellow");
    Tap("BtnGreen");
    EXPECT_TRUE(ReachesLogin());
}

class GameChoiceTest : public SettingsTest {
protected:
    GameChoiceTest() {
        LogIn();
        Windows::Add(windows::kSlotGame, [this](const WindowRequest& request) {
            entered.push_back(request.id);
            return nullptr;
        });
    }
    ~GameChoiceTest() override { StandInFor({windows::kSlotGame}); }

    void Offer(const std::string& lines) {
        writable.Write("lobby_base_info.conf", "[game_fast_select]\n" + lines);
        Lobby().CallBackLobbyEvent(kActionChooseGame);
        Step(2);
    }
    std::vector<int> Page() const {
        std::vector<int> games;
        for (const int game : {10, 11, 12, 13, 80, 81, 82, 87})
            if (Find(FormatText("BtnChoose%d", game))) games.push_back(game);
        return games;
    }

    std::vector<int> entered;
};

TEST_F(GameChoiceTest, PagesTurnAndATapEntersItsGame) {
    const int language = g_GlobalGameInfo.m_iLanguageType;
    Offer(FormatText("game_id=80,81\ngame_id_%d=10,11,12,13,999,80,81,87", language));
    Lobby().CallBackLobbyEvent(kActionChooseGame);  // once is enough
    Screenshot("choose_game.png");
    EXPECT_THAT(Page(), ElementsAre(11, 12, 13, 80));
    Answer("BtnSwitchGame");
    EXPECT_THAT(Page(), ElementsAre(81, 87));
    EXPECT_EQ(Find("BtnChoose87")->getPositionX(), 143);
    Answer("BtnSwitchGame");
    Answer("BtnChoose80");
    EXPECT_THAT(entered, ElementsAre(80));
    EXPECT_THAT(Page(), IsEmpty());
    EXPECT_THAT(Records(), Contains(Record{12, 1, {80}}));
}

TEST_F(GameChoiceTest, OneGameIsNoChoiceAndAfterTenSecondsTheFirstIsEntered) {
    Offer("game_id=80,999");
    EXPECT_THAT(Page(), IsEmpty());
    Answer("BtnGreen");  // the quick start has found no room
    Offer("game_id=82,80,81");
    EXPECT_THAT(Page(), ElementsAre(80, 81));
    EXPECT_FALSE(Find("BtnSwitchGame"));
    StepSeconds(9.5f);
    EXPECT_THAT(entered, IsEmpty());
    StepSeconds(1);
    EXPECT_THAT(entered, ElementsAre(82));
}

}  // namespace
