// The stage that all tests play on does what it promises.
#include "engine/core/Clock.h"
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

using StageTest = GameTest;

namespace {

class TapCounter : public Layer {
public:
    explicit TapCounter(const std::string& name) {
        setName(name);
        setContentSize({100, 50});
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
    }
    bool onTouchBegan(Touch* touch, Event*) override {
        return Rect({}, getContentSize()).containsPoint(convertToNodeSpace(touch->getLocation()));
    }
    void onTouchEnded(Touch*, Event*) override { ++taps; }
    int taps = 0;
};

}  // namespace

TEST_F(StageTest, TapsWhatThePlayerSeesInFront) {
    auto* behind = make<TapCounter>("button");
    auto* front = make<TapCounter>("button");
    auto* hidden = make<TapCounter>("button");
    for (TapCounter* counter : {behind, front, hidden}) scene->addChild(counter);
    front->setPosition(300, 200);
    hidden->setVisible(false);
    Tap("button");
    EXPECT_EQ(behind->taps, 0);
    EXPECT_EQ(front->taps, 1);
    EXPECT_THROW(Tap("nothing"), std::runtime_error);
}

TEST_F(StageTest, TimePassesInFramesOnly) {
    const int64_t start = Clock::wallMilliseconds();
    bool rang = false;
    scene->scheduleOnce([&](float) { rang = true; }, 2, "bell");
    EXPECT_FALSE(RunUntil([&] { return rang; }, 1.5f));
    EXPECT_TRUE(RunUntil([&] { return rang; }));
    EXPECT_NEAR(static_cast<double>(Clock::wallMilliseconds() - start), 2000, 34);
}

TEST_F(StageTest, ReadsAndCapturesWhatThePlayerSees) {
    auto* panel = make<Node>();
    panel->setName("money");
    scene->addChild(panel);
    auto* label = Label::createWithSystemFont("10,500", "Arial", 40);
    label->setPosition(600, 300);
    panel->addChild(label);
    EXPECT_EQ(TextOf("money"), "10,500");
    EXPECT_EQ(Find("10,500"), label);
    ASSERT_TRUE(Screenshot("money.png"));
    EXPECT_GT(FileUtils::getInstance()->getFileSize(writable.Path() + "money.png"), 1000);
}
