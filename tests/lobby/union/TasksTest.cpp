#include "lobby/union/tasks/TaskStep.h"
#include "tests/lobby/union/UnionTest.h"

TEST(TaskStepTest, FollowsTargetsAndClaims) {
    const struct {
        UnionTaskInfo task;
        TaskStep::State state;
        int64_t target;
        int percent, reward;
    } cases[] = {
        {{1, 3, "15,30", "6000000", 0, "5,20"}, TaskStep::kClaimable, 5'000'000, 100, 15},
        {{1, 3, "15,30", "6000000", 1, "5,20"}, TaskStep::kNotDone, 20'000'000, 30, 30},
        {{1, 2, "15,30", "29", 2, "5,20"}, TaskStep::kAllClaimed, 20, 100, 30},
        {{1, 2, "15", "20", 1, "5,20"}, TaskStep::kClaimable, 20, 100, 0},
        {{1, 2, "15", "0", 0, "0"}, TaskStep::kClaimable, 0, 0, 15},
        {{1, 3, "1", "9", 0, "99999999999999999"}, TaskStep::kNotDone, 9'223'372'036'854'000'000, 0, 1},
    };
    for (const auto& it : cases) {
        const TaskStep step = TaskStep::Of(it.task).value();
        EXPECT_EQ(std::tuple(step.state, step.target, step.Percent(), step.reward),
                  std::tuple(it.state, it.target, it.percent, it.reward));
    }
    EXPECT_FALSE(TaskStep::Of({1, 2, "15", "3", 0, ""}));
    EXPECT_FALSE(TaskStep::Of({1, 2, "15", "3", -1, "5"}));
}

using TasksTest = UnionTest;

TEST_F(TasksTest, AStepAndABoxAreClaimedAndTheDotFollows) {
    Enter({.role = kMember});
    const auto hasDot = [this] { return Find("TabTasks")->getChildByTag(9999) != nullptr; };
    EXPECT_TRUE(hasDot());
    Press("TabTasks");
    EXPECT_TRUE(Find("Win 5M coins") && Find("5,000,000/5,000,000") && Find("Play 10 games"));
    EXPECT_FALSE(InRow("Task", 1, "BtnClaim") || InRow("Task", 2, "BtnClaim"));

    Press("Image_2");
    EXPECT_EQ(TextOf("Text_Up_Num"), "290");
    EXPECT_FALSE(InRow("Box", 1, "BtnClaim") || InRow("Box", 3, "BtnClaim"));
    Press(InRow("Box", 2, "BtnClaim"));
    EXPECT_EQ(Message(), LobbyText(309));
    StepSeconds(2);
    EXPECT_EQ(Count(191), 0u);

    Press("Image_1");
    Press(InRow("Task", 3, "BtnClaim"));
    EXPECT_EQ(Message(), LobbyText(593));
    StepSeconds(2);
    EXPECT_FALSE(hasDot());
    EXPECT_TRUE(Find("6,000,000/20,000,000"));
    EXPECT_EQ(TextOf("Text_Up_Num"), "55");

    Press("Image_2");
    EXPECT_TRUE(InRow("Box", 3, "BtnClaim"));
    Press(InRow("Box", 2, "BtnClaim"));
    CollectAward();
    EXPECT_FALSE(InRow("Box", 2, "BtnClaim"));
    EXPECT_EQ(TextOf("Text_Self_2"), "10");
    EXPECT_EQ(Logic().GetPropInfo(kBoxProp).iPropNum, 80);
    EXPECT_THAT(Uses(unions::kClaimsBox), ElementsAre("15 25 30 2", "15 40 30 2"));

    Watch(windows::kRankings);
    Press("Button_Rank");
    EXPECT_THAT(opened, ElementsAre("rankings 3 0"));
    EXPECT_FALSE(Find(windows::kUnion));
}

TEST_F(TasksTest, TheStripOpensAtTheFirstBoxThatIsLeft) {
    Enter({.role = kMember});
    books->tasks.clear();
    books->boxes.clear();
    for (int id = 1; id <= 9; ++id) books->boxes.push_back({id, 1, 10, 10, id <= 2, {}});
    Press("TabTasks");
    EXPECT_TRUE(Find(LobbyText(592)));
    Press("Image_2");
    EXPECT_EQ(Find<ui::ScrollView>("ScrollView_1")->getInnerContainerPosition().x, -391);
}
