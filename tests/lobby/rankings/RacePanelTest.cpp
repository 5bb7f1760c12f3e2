#include <gmock/gmock.h>

#include "app/GameSceneBase.h"
#include "app/Rooms.h"
#include "app/net/CoinRace.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/rankings/race/RaceParts.h"
#include "lobby/rankings/race/VK_QvCoinRankInGameLayer.h"
#include "tests/app/table/TableGame.h"
#include "tests/lobby/rankings/RankingArt.h"
#include "tests/lobby/rankings/RankingServer.h"

class RacePanel : public TableGameTest {
protected:
    RacePanel() {
        WriteRankingArt(shipped);
        RegisterRooms();
        Logic();
        User().iUserID = kMe;
        GameSceneBase::m_ptSceneMid = {640, 360};
        rankings::Race().m_iActOpen = rankings::Race().m_iActInfoOk = 1;
        game->ShowCoinRankPanel();
        panel = game->child<VK_QvCoinRankInGameLayer>(ICoinRankPanel::kName);
    }
    ~RacePanel() override {
        GameSceneBase::m_ptLOffset = {};
        VK_QvCoinRankModel::destroyQvCoinRankModel();
    }

    void Report(int rank) { After(kGameCoinRankRes, ranking_server::RaceReport(kMe, rank)); }
    float HeightOf(const char* name) const {
        const Node* node = Find(name);
        return node->convertToWorldSpace(MiddleOf(*node)).y;
    }
    float PanelX() const { return panel->find("Image_RightBtn")->getPositionX(); }

    RefPtr<VK_QvCoinRankInGameLayer> panel;
};

TEST_F(RacePanel, OnlyAFarClimbOpensIt) {
    Report(40);
    Report(21);
    EXPECT_FALSE(panel->IsOpen() || Find("pAniCell"));
    Report(1);
    EXPECT_TRUE(panel->IsOpen() && Find("pAniCell"));
    StepSeconds(4);
    EXPECT_FALSE(Find("pAniCell"));
    GameSceneBase::m_ptLOffset = {140, 0};  // of a wide screen
    panel->ChangeState(0, 360);
    Tap("Image_RightBtn");
    StepSeconds(0.5f);
    EXPECT_FALSE(panel->IsOpen());
    EXPECT_LT(panel->find("Image_RightBtn")->convertToWorldSpace({}).x, 0);
}

TEST_F(RacePanel, TheClimbEndsOnTheOwnRow) {
    game->ShowCoinRankLayer();
    for (const auto& [from, to] : {std::pair(12, 9), {6, 2}, {3, 1}, {2, 1}}) {
        Report(from);
        StepSeconds(3);
        Report(to);
        StepSeconds(0.35f);
        EXPECT_EQ(Find("pAniCell")->child<ui::Text>("Fnt_Number")->getString(), std::to_string(to));
        EXPECT_NEAR(HeightOf("pAniCell"), HeightOf("Image_BG"), 3) << from << " to " << to;
    }
}

TEST_F(RacePanel, WithoutAHostItSpeaksByEvents) {
    panel->removeFromParent();
    panel = VK_QvCoinRankInGameLayer::create();
    scene->addChild(panel);
    std::vector<int> states;
    scene->getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create(
            "SET_COMMON_ACTIVITY_SHOW",
            [&](Event* event) { states.push_back(static_cast<int*>(event->getUserData())[1]); }),
        panel);
    Report(30);
    Report(5);
    panel->CallBackRefreshUI(CoinRace::kRankFarUp);
    StepSeconds(0.1f);

    CoinRankPlace place{1, 300};
    scene->getEventDispatcher()->dispatchCustomEvent("RESET_COIN_RANK_IN_GAME_POS", &place);
    StepSeconds(1);
    EXPECT_EQ(panel->getPosition(), Vec2(1201, 300));
    EXPECT_EQ(PanelX(), 170) << "it stays open on its new side";
    Tap("Image_LeftBtn");
    StepSeconds(0.5f);
    EXPECT_EQ(PanelX(), 310);
    EXPECT_THAT(states, testing::ElementsAre(1, 2));
}
