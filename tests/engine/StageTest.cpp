// The stage that all tests play on does what it promises.
#include "engine/audio/SoundLength.h"
#include "engine/engine.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

using namespace engine;

using StageTest = GameTest;

namespace {

// Counts the taps that land inside its 100 by 50 box; a touch elsewhere is declined in
// onTouchBegan.
class TapCounter : public Layer {
public:
    explicit TapCounter(const std::string& name) {
        setName(name);
        setContentSize({100, 50});
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
    }
    // The touch comes in screen coordinates, so it is converted first; otherwise a counter that
    // has been moved would test the wrong place.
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
    // The order of adding decides who is in front. The hidden one comes last and would win if
    // visibility were ignored.
    for (TapCounter* counter : {behind, front, hidden}) scene->addChild(counter);
    // The boxes don't overlap, so a tap that lands on this one shows which of the three Tap has
    // chosen.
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
    // The bell rings after 2 seconds, so waiting 1.5 must fail; the second wait goes on from there
    // rather than starting over.
    EXPECT_FALSE(RunUntil([&] { return rang; }, 1.5f));
    EXPECT_TRUE(RunUntil([&] { return rang; }));
    // The wall clock has to advance with the frames played. As these are whole frames, it may miss
    // 2000 by a little.
    EXPECT_NEAR(static_cast<double>(Clock::wallMilliseconds() - start), 2000, 34);
}

TEST_F(StageTest, ReadsAndCapturesWhatThePlayerSees) {
    auto* panel = make<Node>();
    panel->setName("money");
    scene->addChild(panel);
    auto* label = Label::createWithSystemFont("10,500", "Arial", 40);
    label->setPosition(600, 300);
    panel->addChild(label);
    // The panel is found by its name, the label inside it by the text it shows.
    EXPECT_EQ(TextOf("money"), "10,500");
    EXPECT_EQ(Find("10,500"), label);
    const std::string picture = writable.Path() + "money.png";
    ASSERT_TRUE(Screenshot(picture));
    EXPECT_GT(FileUtils::getInstance()->getFileSize(picture), 1000);
}

TEST_F(StageTest, ShipsArtFromOutlines) {
    // Describes files in short lines, where deeper indentation means belonging to the line above.
    // The checks below load each kind through the engine's own loaders.
    Ship(R"(
picture lobby/back.png 300x100
sheet slots/roma/ui.plist
  roma_btn_spin.png 120x40
  roma_coin.png 30x30
font fonts/money.fnt 32 0123456789,.
sound sound/win.mp3 1.5
text agent.txt
  [agent_info]
    game_id = 3
skeleton slots/roma/win
  slots btn title
  slot num 80x20 at 0,-50
  skins gold
  play appear 0.8, event out at 0.6
  play loop 2.0
scene csd/Lobby_Small.csb 800x500
  Node_Title node at 10,20
  Panel_Money layout 300x50 hidden tag 3 order -1
    Text_Money text "10,500"
    Image_Coin image 30x30 picture roma_coin.png
  Button_Close button 40x40 at 760,460
)");
    const FileUtils& files = *FileUtils::getInstance();
    // The indentation shared by the text's lines is removed, deeper indentation stays, and each
    // line ends in a line break.
    EXPECT_EQ(files.getStringFromFile("agent.txt"), "[agent_info]\n  game_id = 3\n");
    EXPECT_EQ(SoundLength(files.getStringFromFile("sound/win.mp3")), 1.5);
    EXPECT_EQ(Sprite::create("lobby/back.png")->getContentSize(), Size(300, 100));
    SpriteFrameCache::getInstance()->addSpriteFramesWithFile("slots/roma/ui.plist");
    auto* coin = Sprite::createWithSpriteFrameName("roma_coin.png");
    EXPECT_EQ(coin->getContentSize(), Size(30, 30));
    coin->setPosition(400, 200);
    scene->addChild(coin);
    auto* money = Label::createWithBMFont("fonts/money.fnt", "10,500");
    EXPECT_GT(money->getContentSize().width, 100);
    money->setPosition(640, 200);
    scene->addChild(money);

    // One skeleton entry in the outline yields both the .json and the .atlas file.
    auto* win = SkeletonAnimation::createWithJsonFile("slots/roma/win.json", "slots/roma/win.atlas");
    win->setPosition(640, 400);
    scene->addChild(win);
    std::string events;
    win->setEventListener([&](TrackEntry*, const std::string& event) { events += event; });
    win->setCompleteListener([&](TrackEntry*) { events += "!"; });
    win->setAnimation(0, "appear", false);
    // One second passes the event at 0.6 and the end at 0.8, in that order.
    StepSeconds(1);
    EXPECT_EQ(events, "out!");
    SkeletonAnimation::SlotState number;
    ASSERT_TRUE(win->getSlotState("num", number));
    // The place is relative to the skeleton, not to where the node stands on the scene.
    EXPECT_EQ(number.position, Vec2(0, -50));
    EXPECT_TRUE(win->setSkin("gold"));

    Node* window = SceneFile::createNode("csd/Lobby_Small.csb");
    scene->addChild(window);
    EXPECT_EQ(window->child("Node_Title")->getPosition(), Vec2(10, 20));
    // The panel is written second, but its order of -1 puts it before its siblings; it is fetched
    // here by its tag, 3.
    EXPECT_EQ(window->getChildren().front(), window->child<ui::Layout>(3));
    EXPECT_EQ(window->find<ui::Text>("Text_Money")->getString(), "10,500");
    EXPECT_TRUE(window->find<ui::ImageView>("Image_Coin")->getSprite()->getTexture());
    EXPECT_TRUE(Find("Button_Close"));
    EXPECT_TRUE(Screenshot("art.png"));
    EXPECT_THROW(Ship("sheet a.plist\n  frame"), std::runtime_error);
    // A frame name may occur again in a sheet of another folder, but not in a second sheet of
    // slots/roma, which already has this coin.
    Ship("sheet other/ui.plist\n  roma_coin.png 30x30");
    EXPECT_THROW(Ship("sheet slots/roma/other.plist\n  roma_coin.png 30x30"), std::runtime_error);
}

TEST_F(StageTest, OutlinesCountThroughRanges) {
    // Both ends of a range count: 9..11 gives icon_09, icon_10 and icon_11, with the zero coming
    // from %02d.
    Ship("sheet icons.plist\n  icon_%02d.png 9..11 30x20 \"No. %d\"\npicture page_%d.png 0..1 8x8\n");
    SpriteFrameCache& frames = *SpriteFrameCache::getInstance();
    frames.addSpriteFramesWithFile("icons.plist");
    for (const char* name : {"icon_09.png", "icon_11.png"}) EXPECT_TRUE(frames.getSpriteFrameByName(name));
    EXPECT_FALSE(frames.getSpriteFrameByName("icon_12.png"));
    EXPECT_TRUE(FileUtils::getInstance()->isFileExist("page_1.png"));
}

TEST_F(StageTest, TimeStandsStillWhileOthersWork) {
    WebServer server;
    server.OnPage("slow", [](const WebRequest&) {
        std::this_thread::sleep_for(std::chrono::milliseconds(300));  // a slow machine
        return WebPage{"done"};
    });
    // Measures by the game's clock, not by real time. It waits for the answer before returning,
    // since the callback writes to a local variable.
    const auto secondsFor = [&](const char* page) {
        const double start = Clock::steadySeconds();
        bool answered = false;
        HttpClient::getInstance()->send({.url = server.Url(page)},
                                        [&](const HttpResponse&) { answered = true; });
        EXPECT_TRUE(RunUntil([&] { return answered; }));
        return Clock::steadySeconds() - start;
    };
    // The handler sleeps for 0.3 real seconds, but the game's clock must hardly move meanwhile.
    EXPECT_LT(secondsFor("slow"), 0.1);
    // This delay, in contrast, is part of the game's time, so the same page now takes about 0.3
    // seconds.
    server.DelayAnswers(0.3);
    EXPECT_NEAR(secondsFor("slow"), 0.3, 0.1) << "a slow server is no slow machine";
}
