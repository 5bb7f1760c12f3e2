#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"
#include "tests/lobby/main/LobbyTest.h"
#include "tests/lobby/rankings/card/CardArt.h"

class PlayerCard : public LobbyTest {
protected:
    PlayerCard() { WriteCardArt(shipped); }

    void Show(int userId, int level) {
        SearchUserInfoRes player;
        player.iUserID = userId;
        player.szNickName = "Budi";
        player.szUserMoney = "5000000000";
        player.szRemark = "Good luck";
        player.iLevel = level;
        auto* card = VK_QvRankingUserDetails::create();
        card->InitInfo(VK_QvRankingUserDetails::RecordOf(player));
        scene->addChild(card, 100);
        StepSeconds(1);
    }
};

TEST_F(PlayerCard, ShowsThePlayerAndCopiesHisId) {
    Show(77, 12);
    EXPECT_EQ(TextOf("Text_name"), "Budi");
    EXPECT_EQ(TextOf("Text_id"), "ID: 77");
    EXPECT_EQ(TextOf("Text_money"), "5,000,000,000");
    Tap("Button_copy");
    EXPECT_EQ(phone->copied, "77");
    StepSeconds(2);
    Tap("Button_1");
    Step(2);
    EXPECT_FALSE(Find("Text_name"));
}

TEST_F(PlayerCard, OthersSignaturesNeedTheirSwitchAndLevelsHaveAnEnd) {
    const struct {
        bool isOwn, signatures;
        int level;
        std::string signature, shownLevel;
    } cases[] = {{false, false, 100, LobbyText(kTextNoSignature), "100"},
                 {false, true, 101, "Good luck", "99"},
                 {true, false, 3, "Good luck", "3"}};
    for (const auto& it : cases) {
        VK_LogicLayer::SetUserInfoFlagOneBit(52, it.signatures);
        Show(it.isOwn ? User().iUserID : 77, it.level);
        EXPECT_EQ(TextOf("Text_1"), it.signature);
        EXPECT_EQ(TextOf("Text_lev"), it.shownLevel);
        Tap("Button_1");
    }
}
