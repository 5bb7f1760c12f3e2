#include "common/sound/GameSound.h"
#include "lobby/main/VK_QvWebView.h"
#include "lobby/main/hooks/SettingsHooks.h"
#include "tests/kit/Speaker.h"
#include "tests/lobby/settings/SettingsTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kHasPassword = 12, kProtects = 35, kWebsite = 39, kFanPage = 42, kMayDelete = 55;
constexpr int kInsistsOnPassword = 1 << 6, kOffersPip = 1 << 16;

TEST_F(SettingsTest, SoundThatIsSwitchedOffIsStillOffAfterLoggingOutAndIn) {
    Ship("sound music/vorn_Lobby_bgm.mp3 60\nsound music/vorn_button_click.mp3 0.1\n");
    Speaker speaker;
    LogIn();
    OpenSettings();
    EXPECT_EQ(TextOf("Text_ID"), "4711");
    Answer("Btn_Music");
    EXPECT_THAT(speaker.Now(), IsEmpty());
    Answer("Btn_Sound");
    EXPECT_EQ(TextOf("Text_Sound_ON_OFF"), "OFF");
    speaker.Heard();

    Tap("BtnLogout");
    ASSERT_TRUE(ReachesLogin());
    EXPECT_THAT(device.told, ElementsAre("logged out"));
    ASSERT_TRUE(visit.LogInAsGuest());
    OpenSettings();
    EXPECT_THAT(speaker.Heard(), IsEmpty());
    EXPECT_EQ(TextOf("Text_Music_ON_OFF"), "OFF");
    Answer("Btn_Music");
    EXPECT_THAT(speaker.Heard(), ElementsAre("music/vorn_Lobby_bgm.mp3"));
}

TEST_F(SettingsTest, SoundThatWasOffAtTheLastStartIsOffThoughTheLoginHasClicked) {
    Ship("sound music/vorn_Lobby_bgm.mp3 60\nsound music/vorn_button_click.mp3 0.1\n");
    writable.Write("setting.conf", "50\n50\n0\n0\n1\n1\n1");
    Speaker speaker;
    GameSound::shareGameSound()->PlayButtonSound();
    EXPECT_THAT(speaker.Heard(), ElementsAre("music/vorn_button_click.mp3"));
    LogIn();
    speaker.Heard();
    OpenSettings();
    EXPECT_EQ(TextOf("Text_Sound_ON_OFF"), "OFF");
    EXPECT_THAT(speaker.Heard(), IsEmpty());
}

TEST_F(SettingsTest, RowsFillTwoColumnsAndTheirDotsGoOnceTheyAreOpened) {
    LogIn();
    OpenSettings();
    EXPECT_EQ(Find("RowUpdate")->getPosition(), Vec2(-215, 0));
    EXPECT_FALSE(SettingsHooks::needsDot());
    Answer("Button_Close");

    SetFlags({kProtects, kHasPassword, kWebsite, kFanPage, kMayDelete});
    Info().strSocialPage1 = "https://fans.example/";
    Info().strMenuPage = "https://delete.example/";
    Info().iGameConfFlag |= kOffersPip;
    Info().strOfficialPage = "https://game.example/";
    User().szBindPhone = "081234567890";
    User().change_phone_suc = WallSeconds();
    OpenSettings();
    Screenshot("all_rows.png");
    EXPECT_EQ(Find("RowUpdate")->getPosition(), Vec2(215, -162));
    EXPECT_TRUE(Find("last updated 15/01/2024") && !Find("Phone") && !Find("081234567890"));
    Answer("Website");
    EXPECT_EQ(phone->browser, "https://game.example/");
    EXPECT_TRUE(SettingsHooks::needsDot());
    Answer("Picture in Picture");
    EXPECT_FALSE(SettingsHooks::needsDot() || Find("pRedPoint"));
    Answer("Button_Close");
    Answer("Fan Page");
    EXPECT_THAT(phone->browser, testing::StartsWith("https://fans.example/"));
    Answer("BtnDelete");
    EXPECT_TRUE(Find(LobbyText(600)) && !Find("BtnLogout"));
}

TEST_F(SettingsTest, TheRowsOfTheAccountLeadToWhatIsStillMissing) {
    struct Case {
        const char* row;
        bool hasPassword, hasPhone;
        int securityMode;
        int message;  // a base text; a yes to it follows
        bool opensCentre;
    };
    const Case cases[] = {
        {"Password", false, false, 1, 126, true}, {"Password", false, false, 0, 0, true},
        {"Password", true, false, 0, 110, true},  {"Password", true, true, 1, 0, false},
        {"Phone", false, false, 0, 0, true},      {"Phone", false, true, 0, 98, false},
    };
    LogIn();
    StandInFor({windows::kSafetyCentre});
    SetFlags({kProtects});
    Info().strPasswordPage = "100^&*https://password.example/";
    for (const Case& each : cases) {
        SCOPED_TRACE(&each - cases);
        opened.clear();
        SetFlags({kHasPassword}, each.hasPassword);
        User().szBindPhone = each.hasPhone ? "081234567890" : "";
        User().iSecondPwdSet = each.securityMode;
        OpenSettings();
        Answer(each.row);
        EXPECT_EQ(Message(), FormatText(g_szBaseText[each.message], 0));
        if (each.message) Answer(each.message == 126 ? "BtnYellow" : "BtnGreen");
        EXPECT_EQ(opened.size(), each.opensCentre);
        EXPECT_EQ(Find("BtnLogout") != nullptr, each.message == 98);
        if (!each.hasPassword || !each.hasPhone) continue;
        EXPECT_TRUE(VK_QvWebView::sharedMyWebView());
        VK_QvWebView::Close();
        StepSeconds(0.5f);
    }
}

TEST_F(SettingsTest, WhoHasNoSecondPasswordIsAskedBeforeHeLogsOut) {
    LogIn();
    StandInFor({windows::kSafetyCentre});
    SetFlags({kProtects});
    Info().iGameConfFlag |= kInsistsOnPassword;
    OpenSettings();
    Answer("BtnLogout");
    EXPECT_EQ(Message(), g_szBaseText[125]);
    Answer("BtnGreen");
    Info().iGameConfFlag &= ~kInsistsOnPassword;
    Answer("BtnLogout");
    EXPECT_EQ(Message(), g_szBaseText[124]);
    Answer("BtnYellow");
    EXPECT_THAT(opened, ElementsAre(windows::kSafetyCentre));
    OpenSettings();
    Answer("BtnLogout");
    Tap("BtnGreen");
    EXPECT_TRUE(ReachesLogin());
}

TEST_F(SettingsTest, ANewerVersionIsOfferedAndItsLinkDecidesWhereItComesFrom) {
    LogIn();
    CheckVersionUpdate& update = Logic().m_CheckVersionUpdate;
    update = {.szNowVersionNum = "1.23", .szUpdateUrl = ".apk", .szUpdateMsg = "New games!"};
    Info().iVersion = 123;
    OpenSettings();
    Answer("V1.23");
    EXPECT_EQ(Message(), LobbyText(32));
    StepSeconds(5);
    EXPECT_EQ(Message(), "");
    Info().iVersion = 122;
    EXPECT_TRUE(SettingsHooks::needsDot());
    Answer("V1.23");
    EXPECT_TRUE(Find("New games!"));
    Answer("BtnYellow");
    EXPECT_EQ(phone->browser, ".apk");
    update.szUpdateUrl = "https://game.example/new.rwv";
    Answer("BtnYellow");
    EXPECT_TRUE(HasLogged("QuitLobbyView[3]"));
}

TEST_F(SettingsTest, TheModeOfTheSmallPictureIsStoredAndToldAndNeedsThePermission) {
    LogIn();
    Info().iGameConfFlag |= kOffersPip;
    Info().iPipValue = 2;
    Lobby().CallBackLobbyEvent(kActionSmallPicture);
    Step();
    Screenshot("small_picture.png");
    EXPECT_EQ(Find("Icon_gou")->getParent(), Find("Image_3"));
    Answer("Button_Close");

    OpenSettings();  // without the permission
    EXPECT_TRUE(Find(LobbyText(526)));
    Answer("Picture in Picture");
    Answer("Image_4");
    EXPECT_EQ(Stored("PipFlag_4711"), 3);
    EXPECT_THAT(Records(), testing::IsSupersetOf({Record{74, 1, {0, 0, 2}}, Record{74, 1, {0, 3, 0}},
                                                  Record{74, 5, {0, 3, 0}}}));
    device.permitsPip = true;
    for (const char* option : {"Image_2", "Image_2", "Image_1", "Image_3"}) Answer(option);
    Answer("Image_btn_help");
    Answer("BtnYellow");
    EXPECT_THAT(device.told, ElementsAre("open_pip_limit", "1", "0", "open_pip_limit"));
    Answer("Button_Close");
    EXPECT_TRUE(Find(LobbyText(528)));
}

}  // namespace
