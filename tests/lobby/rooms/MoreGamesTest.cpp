#include <gmock/gmock.h>

#include "app/LobbyEntry.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/visit/VisitTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class MoreGamesTest : public VisitTest {
protected:
    static constexpr int kMoreGamesFolder = -1, kMiniGamesFolder = -3;

    MoreGamesTest() : VisitTest("10,11,-1,-3") {
        OfferRooms(*this, visit,
                   {RoomType(12, 1, "0", "9000000", "10"), RoomType(43, 2, "0", "9000000", "10")},
                   {GameServer(12, 101, 1), GameServer(43, 102, 2)});
        visit.server.On(9, [](Bytes) { return Packed(2, 101, 1'234'567'890, 102, 77); });
        StandInFor({windows::kBettingGame, windows::kRankings, windows::kMail});
        LogIn();
    }
    ~MoreGamesTest() override { LobbyEntry::m_iIfShowMoreGameLayer = 0; }

    static VK_QvLobbyLayer& Lobby() { return *VK_QvLobbyLayer::sharedLobbyLayer(); }
    void OpenFolder(int folder) {
        Tap(FormatText("pBtnGame%d", folder));
        StepSeconds(0.6f);
    }
    // The games of the tiles, in the order of their places.
    std::vector<int> Tiles() const {
        std::map<std::pair<int, float>, int> byPlace;
        for (int game = 0; game <= 1100; ++game) {
            if (!Find("pMoreGameLayer")->find(FormatText("BtnMoreGame%d", game))) continue;
            const Vec2 place = Find(FormatText("BtnMoreGame%d", game))->getParent()->getPosition();
            byPlace[{place.y < 200, place.x}] = game;
        }
        std::vector<int> games;
        for (const auto& [place, game] : byPlace) games.push_back(game);
        return games;
    }
};

TEST_F(MoreGamesTest, ATileEntersItsGameAndThePanelIsThereAgainUntilItIsClosed) {
    OpenFolder(kMoreGamesFolder);
    EXPECT_THAT(Tiles(), ElementsAre(12, 13, 47, 1100));
    EXPECT_NEAR(Find("1234567890")->getBoundingBox().size.width, 65, 0.1);
    const auto visitRooms = [this](const char* tile) {
        Tap(tile);
        StepSeconds(1);
        ASSERT_TRUE(Find("RoomBg_0"));
        Tap("BtnQuit");
        StepSeconds(1);
    };
    visitRooms("BtnMoreGame12");
    EXPECT_THAT(Tiles(), ElementsAre(12, 13, 47, 1100));
    Answer("BtnClose");
    Lobby().CallBackLobbyEvent(kActionGame + 12);
    StepSeconds(1);
    Answer("BtnQuit");
    EXPECT_FALSE(Find("pMoreGameLayer"));
}

TEST_F(MoreGamesTest, EightGamesWithPicturesGetTilesInTheirOrder) {
    std::vector<GameInfo>& games = VK_LogicLayer::m_vcMoreGameInfo;
    games = {{.iGameID = 80}, {.iGameID = 200}};  // a slot game, and one without a picture
    for (int game = 60; game < 70; ++game) games.push_back({.iGameID = game, .iOrderNum = 100 - game});
    WriteArt(writable, "picture VK_mg_room_b_%d.png 60..80 200x240\n");
    Lobby().ShowMoreGame(kMoreGamesFolder, 67);
    Step();
    EXPECT_THAT(Tiles(), ElementsAre(69, 68, 67, 66, 65, 64, 63, 62));
    EXPECT_EQ(Find("ItemHandle")->getParent(), Find("BtnMoreGame67"));
}

TEST_F(MoreGamesTest, SmallGamesWithoutAPictureHaveNoTileUnlessTheyAreToCome) {
    VK_LogicLayer::SetUserInfoFlagOneBit(33, true);
    const RefPtr<Node> broadcasts = Node::create();
    Lobby().addChild(broadcasts);
    NewsHooks::broadcastBar = [broadcasts] { return broadcasts.get(); };
    OpenFolder(kMiniGamesFolder);
    Screenshot("mini_games.png");
    EXPECT_THAT(Tiles(), ElementsAre(44, 46, 43));
    EXPECT_TRUE(Find("77"));
    Answer("BtnMoreGame43");
    Answer("BtnRank");
    EXPECT_THAT(opened, ElementsAre(windows::kBettingGame, windows::kRankings));
    EXPECT_EQ(broadcasts->getPositionY(), -30);
    NewsHooks::broadcastBar.Clear();

    std::ranges::find(VK_LogicLayer::m_vcMiniGameInfo, 49, &GameInfo::iGameID)->iGameState = -1;
    OpenFolder(kMiniGamesFolder);
    EXPECT_THAT(Tiles(), ElementsAre(44, 49, 46, 43));
    Answer("BtnMoreGame49");
    EXPECT_TRUE(Find(g_szBaseText[kLineNotOpenYet]));
}

TEST_F(MoreGamesTest, TilesWaitHalfASecondWhateverTheDateSays) {
    Tap("pBtnGame-3");
    StepSeconds(0.2f);
    Tap("BtnMoreGame43");
    EXPECT_THAT(opened, IsEmpty());
    Clock::setWall(Clock::wallMilliseconds() - 3'600'000);
    StepSeconds(0.5f);
    Tap("BtnMoreGame43");
    EXPECT_THAT(opened, ElementsAre(windows::kBettingGame));
}

TEST_F(MoreGamesTest, TheNoticeOfARewardLeadsToTheMailbox) {
    visit.server.On(46, [](Bytes) { return Packed(0); });
    Lobby().CallBackLobbyEvent(kActionMessageReward);
    StepSeconds(0.5f);
    Screenshot("message_reward.png");
    Answer("BtnYellow");
    EXPECT_FALSE(Find("QvMsgRewardLayer"));
    EXPECT_THAT(opened, ElementsAre(windows::kMail));
}

}  // namespace
