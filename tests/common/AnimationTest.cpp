#include "common/animation/AniPlayerFlyCoin.h"
#include "common/animation/AniSingleSpine.h"
#include "common/animation/Comm_AniJuBaoPen.h"
#include "common/animation/EaseInOutInOut.h"
#include "common/animation/ExSkeletonAnimation.h"
#include "common/animation/SpineCache.h"
#include "tests/kit/Art.h"
#include "tests/kit/GameTest.h"

namespace {

class AnimationTest : public GameTest {
protected:
    void SetUp() override {
        WriteArt(shipped, R"(
skeleton fx
  slots btn num
  play appear 0.5
  play loop 2.0
skeleton vorn_viz_EFF_winner
  slots light
  play baodian 0.4
  play winner 1.0
sheet vornPlayerFlyCoin.plist
  aniFlyCoin01.png 10x10
)");
    }
};

// Writes down when each stage was told, in frames.
struct Stages : IGameBaseCallBack {
    void CallBackGameAni(int id, int stage) override {
        told[stage] = Director::getInstance()->getTotalFrames();
    }
    std::map<int, unsigned> told;
};

}  // namespace

TEST_F(AnimationTest, SkeletonsAreLoadedOnceAndOutliveTheCache) {
    SpineCache* cache = SpineCache::GetInstance();
    ExSkeletonAnimation* shown = ExSkeletonAnimation::createWithData(cache->getSkeletonData("fx"));
    scene->addChild(shown);
    EXPECT_EQ(cache->getSkeletonData("fx", "fx.json"), shown->getSkeletonData());
    EXPECT_EQ(cache->getAniName(shown, 1), "loop");
    EXPECT_EQ(cache->getAniName(shown, 2), "");
    EXPECT_EQ(cache->getSkeletonData("missing"), nullptr);
    cache->ClearCache();
    EXPECT_FLOAT_EQ(shown->NewSetAnimation(0, "loop", true), 2);
    Step();
    EXPECT_STREQ(shown->GetRunUpdateName(0), "loop");
}

TEST_F(AnimationTest, NodesRideOnSlotsUntilTheSkeletonLeaves) {
    auto* skeleton = ExSkeletonAnimation::createWithData(SpineCache::GetInstance()->getSkeletonData("fx"));
    scene->addChild(skeleton);
    Label* number = Label::createWithSystemFont("7", "Arial", 20);
    skeleton->addSlotExAttachment("no such slot", number, true, true, true, true, true, true);
    EXPECT_EQ(number->getParent(), nullptr);
    skeleton->addSlotExAttachment("num", number, true, true, true, true, true, true);
    ASSERT_NE(number->getParent(), nullptr);
    EXPECT_EQ(number->getParent()->getParent(), skeleton);
}

TEST_F(AnimationTest, PlaysOnceTellsItsOwnerAndGoes) {
    struct Case {
        int animation;
        float timeScale, seconds;
    };
    for (const Case& c : {Case{1, 2, 1}, Case{1, 0, 2}, Case{-1, 1, 0.05f}, Case{9, 1, 0.05f}}) {
        auto* animation = make<AniSingleSpine>("fx", c.animation);
        animation->SetTimeScale(c.timeScale);
        int calls = 0;
        animation->SetCallBackInfo(
            5, [&](int id, int, Bytes data) { calls += id == 5 && AsText(data) == "abc"; }, AsBytes("abc"));
        scene->addChild(animation);
        const WeakRef<Node> shown = animation;
        animation->CallBackAniStart();  // a second start of the same showing changes nothing
        StepSeconds(c.seconds - 0.03f);
        EXPECT_EQ(calls, 0);
        StepSeconds(0.06f);
        EXPECT_EQ(calls, 1);
        EXPECT_FALSE(shown);
    }
}

TEST_F(AnimationTest, FlyingCoinsTellEachStageAndGo) {
    struct Case {
        std::string score;
        bool burst;
        int coins;
        std::map<int, float> stages;  // seconds
    };
    const Case cases[] = {
        {"", false, 6, {{4, 0.8f}, {1, 1.5f}, {2, 2.05f}, {3, 2.05f}}},
        {"+500", false, 6, {{4, 0.8f}, {1, 1.5f}, {2, 2.05f}, {3, 3.0f}}},
        {"", true, 2, {{4, 0.8f}, {1, 1.5f}, {2, 1.75f}, {3, 1.9f}}},
        {"", false, 0, {{3, 0}}},
    };
    for (const Case& c : cases) {
        Stages stages;
        auto* coins = make<AniPlayerFlyCoin>();
        coins->setInfo({0, 0}, {160, 0}, true, c.coins, c.score, c.burst, false);
        coins->setOneCoinFlyTime(1, 0.5f);
        coins->setCallBackInfo(1, &stages);
        const unsigned start = Director::getInstance()->getTotalFrames();
        const WeakRef<Node> shown = coins;
        scene->addChild(coins);
        ASSERT_TRUE(RunUntil([&] { return !shown; }));
        std::map<int, float> told;
        for (const auto& [stage, frame] : stages.told) told[stage] = static_cast<float>(frame - start) / 60;
        ASSERT_EQ(told.size(), c.stages.size());
        for (const auto& [stage, seconds] : c.stages) EXPECT_NEAR(told[stage], seconds, 0.04f) << stage;
    }
}

TEST_F(AnimationTest, CoinsHoverInTheMiddleOfTheirBow) {
    const BezierConfig way = AniPlayerFlyCoin::createBezierConf({0, 0}, {160, 0}, true);
    EXPECT_EQ(way.controlPoint1, (Vec2{50, 26}));
    EXPECT_EQ(way.controlPoint2, (Vec2{108, 20}));
    BezierSpeed speed;
    speed.setControl({0.1154f, 0.75f}, {0.9231f, 0.31f});
    const std::pair<float, float> progress[] = {
        {0, 0}, {0.1f, 0.274f}, {0.5f, 0.518f}, {0.9f, 0.729f}, {1, 1}};
    for (const auto& [time, place] : progress) EXPECT_NEAR(speed.ProgressAt(time), place, 0.001f);
}

TEST_F(AnimationTest, TheTreasureBowlTellsItsAwardOnceAndGoes) {
    struct Host : IGameBaseCallBack {
        void CallBackGetAward(int kind, int64_t amount) override { awards.emplace_back(kind, amount); }
        std::vector<std::pair<int, int64_t>> awards;
    } host;
    WriteArt(shipped, "skeleton eff_spine_yddmn_jbp\n  slots bowl\n  play fill 1.0\n  play shine 1.0");
    const WeakRef<Node> bowl = Comm_AniJuBaoPen::create(9, 5'000'000'000, &host);
    scene->addChild(bowl.get());
    StepSeconds(0.5f);
    EXPECT_NE(Find("5000000000"), nullptr);
    StepSeconds(1);
    EXPECT_EQ(host.awards, (std::vector<std::pair<int, int64_t>>{{9, 5'000'000'000}}));
    EXPECT_FALSE(bowl);
}
