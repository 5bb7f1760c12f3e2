// The login, and what the player does for coins: only the last answer is a lie.
#include "app/GameScene.h"
#include "tests/whole/lying/LyingServers.h"

namespace {

TEST_F(LyingServers, AtTheLogin) {
    // The version, the configuration, the rooms, the proxies, each way to log in and the player.
    for (const int type : {2, 3, 8, 23, 5, 53, 115, 145, 146}) {
        LieOnTheWeb(type);
        GameScene::Current()->QuitLobbyView(0);
        Wait(8);
        TellAllListeners();  // also of the logins that he doesn't choose
        TapIfSeen("pBtnGuestLogin");
        Wait(10);
        TryButtons({}, 3);
        web.End();
        ASSERT_TRUE(LogInAgain()) << "after message " << type;
    }
}

TEST_F(LyingServers, WhereCoinsMove) {
    const auto lieAbout = [this](int message, const std::vector<std::string>& taps) {
        ASSERT_TRUE(LogInAgain()) << "before message " << message;
        GiftHouse::AllowDraws();
        const Buttons lobby = SeenButtons();
        LieOnTheWeb(message);
        for (const std::string& button : taps) ASSERT_TRUE(TapIfSeen(button)) << button;
        Wait(30);
        TryButtons(lobby, 2);
        web.End();
    };
    world.friends->mails = {friends_server::Mail(2, "A gift", "For you")};
    world.friends->mails.front().szAward[0] = "1#25000";
    lieAbout(154, {"pBtnMail", "BtnClaim"});
    lieAbout(178, {"pBtnPackages", "BtnUse"});
    lieAbout(200, {"pBtnSignIn", "BtnSpin"});
    lieAbout(184, {"pBtnUserInfo", "Image_Btn_Add", "pBtnDraw", "pBtnConfirm"});
    lieAbout(4123, {"pBtnTaskWheel", "pBtnSpin"});
    lieAbout(181, {"BtnShop", "BtnTab2", "BtnChange1"});

    // The pages of purchases are texts, in which "#" and "^&*" part the fields.
    const auto lie = [this](const std::string& truth) {
        constexpr const char* kTexts[] = {"", "#", "0#^&*", "99999999999#x", "-1#%s%n", "0##order1"};
        return WebPage{liar.Below(2) ? kTexts[liar.Below(std::size(kTexts))] : liar.About(truth)};
    };
    for (int purchase = 0; purchase < 4; ++purchase) {
        ASSERT_TRUE(LogInAgain()) << "before purchase " << purchase;
        const Buttons lobby = SeenButtons();
        world.shop.PlanPages("/order", {lie("0#order1")});
        world.shop.PlanPages("/receipt", {lie("0#"), lie("0#")});
        LieOnTheWeb();
        ASSERT_TRUE(TapIfSeen("BtnShop") && TapIfSeen("Item2"));
        world.shop.HandOverReceipt();
        Wait(60);
        TryButtons(lobby, 2);
        web.End();
    }
    EXPECT_TRUE(LogInAgain());
}

}  // namespace
