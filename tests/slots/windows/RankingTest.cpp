// The ranking of the slot lobby.
#include "app/GameSceneBase.h"
#include "framework/net/WebMessageHead.h"
#include "tests/slots/windows/WindowTest.h"

namespace SLOTCOMMON_NS {
namespace {

class Ranking : public WindowTest {
protected:
    void Open(std::function<WebReply(int tab)> reply, bool hasArt = true) {
        Start(kSlotRivo, hasArt);
        player->visit.server.On(WindowVisit::kSlotRanking, [reply](Bytes message) {
            return reply(*ReadRecord<int32_t>(message.subspan(sizeof(TXWebMsgHead))));
        });
        player->OpenSlotLobby();
        Press("BtnRank");
    }
    size_t Requests() { return player->visit.server.Messages(WindowVisit::kSlotRanking).size(); }
};

TEST_F(Ranking, ListsAreKeptForAnHourAndRowsOpenCards) {
    Open([](int tab) { return WindowVisit::Ranking(tab, tab == 3 ? 0 : 20); });
    EXPECT_TRUE(Find("900,000") && Find("4,200") && Find("Player20"));
    EXPECT_EQ(PlaceOf("RankingClose"), Vec2(640 - 583 + 1150, 360 - 330 + 600));
    Press("Player2");
    EXPECT_EQ(TextOf("Text_money"), "2,222");
    Press("Button_1");
    Press("4,200");
    EXPECT_EQ(TextOf("Text_money"), "10,000");
    Press("Button_1");

    for (const char* tab : {"RankingTab3", "RankingTab2", "RankingTab3"}) Tap(tab);
    EXPECT_FALSE(Find("Player1"));
    Press("RankingClose");
    Press("BtnRank");
    EXPECT_TRUE(Find("900,000"));
    EXPECT_EQ(Requests(), 3u);
    VK_LogicLayer::m_UserInfo.iServerTimeAtLogin += 3600;
    Tap("RankingTab2");
    EXPECT_TRUE(Find("1,800,000"));
    EXPECT_EQ(Requests(), 4u);

    VK_LogicLayer::shareLogicLayer()->m_iLuckTaisResetTime = 1;  // midnight
    StepSeconds(3);
    for (const char* tab : {"RankingTab3", "RankingTab2"}) Tap(tab);
    EXPECT_EQ(Requests(), 6u);
}

TEST_F(Ranking, BadRepliesAndMissingArtLeaveItUsable) {
    Open(
        [](int tab) -> WebReply {
            if (tab == 2) return WebReply::Refusal(5, "Come back later.");
            std::string reply = WindowVisit::Ranking(tab, 5);
            reply.replace(44 + 4, 64, 64, 'x');  // a name without an end
            return reply.substr(0, tab == 1 ? 44 + 2 * 480 + 100 : 20);
        },
        false);
    EXPECT_TRUE(Find("Player2"));
    EXPECT_FALSE(Find("Player3"));
    Tap("RankingTab2");
    EXPECT_EQ(TextOf("RankingStatus"), "Come back later.");
    EXPECT_FALSE(Find("Player2") || Find("4,200")) << "those of another tab";
    Tap("RankingTab3");
    EXPECT_EQ(TextOf("RankingStatus"), GameSceneBase::g_szBaseText[kLineNoServer]);
    Tap("RankingTab1");
    EXPECT_TRUE(Find("Player2"));
    Press("RankingClose");
    EXPECT_FALSE(Find("Player2"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
