// What players touch: when a press is a click, how buttons look, what they are as large as.
#include "engine/engine.h"
#include "tests/engine/WidgetKit.h"
#include "tests/kit/GameTest.h"

using namespace engine;
using namespace engine::ui;

namespace {

// Presses and lays out buttons, texts, layouts, sliders and check boxes, and compares what they
// tell their listeners and how large, where and how visible they end up. A button from AddButton
// writes its touch events and clicks as words into heard, so that a whole press can be checked as
// one string. Touches come from TapAt, or from a Finger where something has to happen between down
// and up. Pictures have to be in the frame cache, by AddPicture, before a widget names them.
class WidgetTest : public GameTest {
protected:
    // A button of 100 by 50 in the middle of the window that writes down what it hears.
    Button* AddButton(Node* parent) {
        auto* button = Button::create();
        button->setContentSize({100, 50});
        button->setPosition(640, 360);
        // The value of the event picks the word, so the names have to stay in the order of
        // TouchEventType.
        button->addTouchEventListener([this](Ref*, TouchEventType type) {
            const char* const names[] = {"began ", "moved ", "ended ", "cancelled "};
            heard += names[static_cast<size_t>(type)];
        });
        button->addClickEventListener([this](Ref*) { heard += "click "; });
        parent->addChild(button);
        return button;
    }

    std::string heard;
    const Vec2 middle{640, 360}, outside{640, 500};
};

class Records : public TouchRecords {
public:
    // Installed just as long as it lives, so that the engine keeps no pointer to a recorder that
    // is gone.
    Records() { install(this); }
    ~Records() override { install(nullptr); }
    void* nodeEntered(Node* node) override { return node; }
    void nodeExits(Node*) override {}
    void touchSwitched(Node*, bool on) override { switched += on ? '1' : '0'; }
    void keysSwitched(Node*, bool) override {}
    std::string switched;
};

}  // namespace

TEST_F(WidgetTest, OnlyAPressThatEndsOnItClicks) {
    Button* button = AddButton(scene);
    Finger finger;
    const auto press = [&](std::initializer_list<Vec2> way, const Vec2& end) {
        heard.clear();
        finger.Down(middle);
        for (const Vec2& point : way) finger.Move(point);
        finger.Up(end);
        return heard;
    };
    // The button covers 335 to 385 in height, so 500 is off it. Leaving it costs the click only if
    // the finger also ends there.
    EXPECT_EQ(press({}, middle), "began ended click ");
    EXPECT_EQ(press({outside}, outside), "began moved cancelled ");
    EXPECT_EQ(press({outside, middle}, middle), "began moved moved ended click ");

    heard.clear();
    finger.Down(middle);
    // The button is enabled again at once, but the press is spoilt: it ends as cancelled even with
    // the finger on the button.
    button->setTouchEnabled(false);
    button->setTouchEnabled(true);
    finger.Move(middle + Vec2{1, 0});
    finger.Up(middle);
    EXPECT_EQ(heard, "began moved cancelled ") << "a modal window may have come during the press";

    heard.clear();
    finger.Down(middle);
    button->setVisible(false);
    finger.Up(middle);
    EXPECT_EQ(heard, "began cancelled ") << "it was hidden during the press";
}

TEST_F(WidgetTest, HearsNoTouchesWhenThePlayerCannotPressIt) {
    auto* box = Layout::create();
    box->setContentSize({1280, 720});
    scene->addChild(box);
    Button* button = AddButton(box);
    // The order counts, as the loop restores neither the box's size nor the button's position. The
    // size no longer matters once clipping is off, but the case that moves the button has to be
    // the last.
    struct {
        const char* name;
        std::function<void()> change;
    } const cases[] = {
        {"disabled", [&] { button->setEnabled(false); }},
        {"switched off", [&] { button->setTouchEnabled(false); }},
        {"within a hidden node", [&] { box->setVisible(false); }},
        {"within a disabled one", [&] { box->setEnabled(false); }},
        {"cut off",
         [&] {
             box->setClippingEnabled(true), box->setContentSize({1280, 100});
         }},
        {"shrunk to nothing", [&] { button->setScale(0), button->setPosition(1000, 700); }},
    };
    for (const auto& test : cases) {
        heard.clear();
        button->setEnabled(true), button->setTouchEnabled(true), button->setScale(1);
        box->setVisible(true), box->setEnabled(true), box->setClippingEnabled(false);
        TapAt(middle);
        ASSERT_EQ(heard, "began ended click ");
        heard.clear();
        test.change();
        TapAt(middle);
        TapAt({10, 10});
        EXPECT_EQ(heard, "") << test.name;
    }
}

TEST_F(WidgetTest, OneFingerAtATimePressesIt) {
    AddButton(scene);
    Button* behind = AddButton(scene);
    behind->setLocalZOrder(-1);
    Finger first(0), second(1);
    first.Down(middle);
    // The front button is held by the first finger and takes no press from the second, nor does
    // that one fall through to the button behind, which would write into the same string.
    second.Down(middle);
    second.Up(middle);
    first.Up(middle);
    EXPECT_EQ(heard, "began ended click ");
}

TEST_F(WidgetTest, WorksAgainAfterSomethingHasSwallowedTheEndOfATouch) {
    AddButton(scene);
    Button* front = AddButton(scene);
    front->setSwallowTouches(false);
    Finger finger;
    finger.Down(middle);
    // Both buttons have begun by now. From here on front swallows, so the one behind never hears
    // that its press is over, and yet has to accept the next one.
    front->setSwallowTouches(true);
    finger.Up(middle);
    front->removeFromParent();
    heard.clear();
    TapAt(middle);
    EXPECT_EQ(heard, "began ended click ");
}

TEST_F(WidgetTest, MayGoWithItsWholeScreenInAnyOfItsCallbacks) {
    for (const TouchEventType last : {TouchEventType::Began, TouchEventType::Ended}) {
        auto* screen = Layer::create();
        scene->addChild(screen);
        Button* button = AddButton(screen);
        // Doesn't keep the button alive, so it tells whether the button is really gone after its
        // own callback has removed the screen.
        WeakRef<Button> alive = button;
        button->addTouchEventListener([&](Ref*, TouchEventType type) {
            if (type == last) scene->removeAllChildren();
        });
        TapAt(middle);
        EXPECT_FALSE(alive);
        TapAt(middle);
    }
}

TEST_F(WidgetTest, ReportsItsTouchSwitchUnlessToldNotTo) {
    Records records;
    Button* button = AddButton(scene);
    EXPECT_EQ(button->getTouchRecord(), button);
    button->setTouchEnabled(false);
    button->setTouchEnabled(true, false);
    button->setTouchEnabled(true);
    // The first call gives '0' and the third '1', though the switch is on already; the second has
    // false as its last argument and goes unrecorded.
    EXPECT_EQ(records.switched, "01");
    // The recorder ends with the test body, so the button leaves the scene while it is still
    // there.
    button->removeFromParent();
}

TEST_F(WidgetTest, ButtonsHaveTheSizeOfTheirNormalPictureUntilToldAnother) {
    AddPicture("normal", 120, 60);
    AddPicture("pressed", 100, 40);
    auto* button = Button::create("normal", "pressed", "", TextureResType::Plist);
    EXPECT_EQ(button->getContentSize(), (Size{120, 60}));
    const auto [normal, pressed, disabled] = button->GetBtnSpritePointer();
    EXPECT_EQ(normal->getPosition(), (Vec2{60, 30}));
    // The pressed picture is centred on the button, at 120 / 2 and 60 / 2, and keeps its own size
    // until the button is given one.
    EXPECT_EQ(pressed->getPosition(), (Vec2{60, 30}));
    EXPECT_EQ(pressed->getContentSize(), (Size{100, 40}));
    EXPECT_EQ(disabled, nullptr);

    button->setContentSize({200, 80});
    EXPECT_EQ(pressed->getContentSize(), (Size{200, 80}));
    button->loadTextureNormal("pressed", TextureResType::Plist);
    EXPECT_EQ(button->getContentSize(), (Size{200, 80}));
    button->ignoreContentAdaptWithSize(true);
    EXPECT_EQ(button->getContentSize(), (Size{100, 40}));
    EXPECT_EQ(normal, button->GetBtnSpritePointer()[0]) << "captions on it stay";
    EXPECT_EQ(Button::create("missing")->getContentSize(), Size());
}

TEST_F(WidgetTest, ButtonsCarryExtraPicturesAboveTheirLooks) {
    AddPicture("face", 120, 60);
    AddPicture("caption", 40, 20);
    AddPicture("dot", 10, 10);
    const RefPtr<Button> button =
        Button::createWithExtraAbove("face", "", "", "caption", TextureResType::Plist);
    scene->addChild(button);
    // All three looks exist though only the normal picture was named, and each carries its own
    // caption in the button's middle.
    for (Sprite* look : button->GetBtnSpritePointer()) {
        ASSERT_NE(look, nullptr);
        const Node* caption = look->getChildByTag(Button::kExtraTag);
        ASSERT_NE(caption, nullptr);
        EXPECT_EQ(caption->convertToWorldSpaceAR({}), button->getPosition());
    }
    EXPECT_EQ(button->GetBtnSpritePointer()[2]->getColor(), (Color3B{150, 150, 150}));

    ASSERT_TRUE(button->AddExtraImgAboveBtn("dot", {105, 45}));
    std::array<Node*, 3> nodes{Node::create(), Node::create(), Node::create()};
    button->AddExtraImgAboveBtn(nodes);
    // The walk stops at the first hidden node or runs past the root to null, so a node counts as
    // seen only if its ancestors are visible too.
    const auto isSeen = [](const Node* node) {
        while (node && node->isVisible()) node = node->getParent();
        return !node;
    };
    const auto seen = [&] { return std::array{isSeen(nodes[0]), isSeen(nodes[1]), isSeen(nodes[2])}; };
    EXPECT_EQ(seen(), (std::array{true, false, false}));
    button->setHighlighted(true);
    EXPECT_EQ(seen(), (std::array{false, true, false}));
    // The button is still highlighted, but being disabled goes first.
    button->setEnabled(false);
    EXPECT_EQ(seen(), (std::array{false, false, true}));

    // Kept so that its parent can be asked for after the removal, which leaves the caption from
    // the button's creation in place.
    const RefPtr<Node> last = nodes[2];
    button->RemoveExtraImgAboveBtn();
    EXPECT_EQ(last->getParent(), nullptr);
    EXPECT_NE(button->GetBtnSpritePointer()[0]->getChildByTag(Button::kExtraTag), nullptr);
}

TEST_F(WidgetTest, PressedButtonsGrowOrShowTheirPressedPicture) {
    AddPicture("normal", 100, 50);
    AddPicture("pressed", 100, 50);
    // Without a wish, a button grows by 0.2 when its pressed picture is absent or the same as the
    // normal one, and stays at 1 when it differs. A wish overrides this both ways.
    struct {
        std::string pressed;
        std::optional<bool> wish;
        float scale;
    } const cases[] = {
        {"", {}, 1.2f}, {"normal", {}, 1.2f}, {"pressed", {}, 1}, {"pressed", true, 1.2f}, {"", false, 1},
    };
    for (const auto& test : cases) {
        auto* button = Button::create("normal", test.pressed, "", TextureResType::Plist);
        button->setPosition(middle);
        button->setZoomScale(0.2f);
        if (test.wish) button->setPressedActionEnabled(*test.wish);
        scene->addChild(button);
        // The scale is on the sprite's parent. Without a pressed picture the normal one stays in
        // view, hence index 0. The reference lets the scale be read after the button has left.
        const RefPtr<Node> look = button->GetBtnSpritePointer()[test.pressed.empty() ? 0 : 1]->getParent();
        Finger finger;
        finger.Down(middle);
        Step(10);
        EXPECT_FLOAT_EQ(look->getScale(), test.scale) << test.pressed;
        EXPECT_TRUE(look->isVisible());
        finger.Up(middle);
        button->removeFromParent();
        EXPECT_EQ(look->getScale(), 1) << "also when it leaves at once";
    }
}

TEST_F(WidgetTest, OpacityReachesPicturesButOnlyChildrenThatShallFollow) {
    AddPicture("normal", 100, 50);
    auto* button = Button::create("normal", "", "", TextureResType::Plist);
    Node* child = Node::create();
    button->addChild(child, -1);
    button->setOpacity(0);
    // Pictures follow the button's opacity even without cascading, while the child needs it
    // switched on.
    EXPECT_EQ(button->GetBtnSpritePointer()[0]->getDisplayedOpacity(), 0);
    EXPECT_EQ(child->getDisplayedOpacity(), 255);
    button->setCascadeOpacityEnabled(true);
    EXPECT_EQ(child->getDisplayedOpacity(), 0);
    button->removeAllChildren();
    EXPECT_NE(button->GetBtnSpritePointer()[0]->getParent(), nullptr);
}

TEST_F(WidgetTest, TextsWrapInTheSizeThatTheyAreGiven) {
    auto* text = Text::create("several words in one line", "Arial", 24);
    const Size line = text->getContentSize();
    EXPECT_GT(line.width, 100);
    // Half the width forces a second line, and the height of 0 sets no limit. An empty size turns
    // the wrapping off again.
    text->setTextAreaSize({line.width / 2, 0});
    EXPECT_GT(text->getContentSize().height, line.height * 1.5f);
    text->setTextAreaSize({});
    EXPECT_EQ(text->getContentSize(), line);
    // From here the size is fixed: a shorter string doesn't shrink it, and the label sits in its
    // middle.
    text->setContentSize({300, 100});
    text->setString("short");
    EXPECT_EQ(text->getContentSize(), (Size{300, 100}));
    EXPECT_EQ(text->getVirtualRenderer()->getPosition(), (Vec2{150, 50}));
}

TEST_F(WidgetTest, LayoutsKeepTheirWidgetsInOrder) {
    auto* column = Layout::create();
    column->setContentSize({200, 300});
    column->setLayoutType(Layout::Type::Vertical);
    Widget* rows[3];
    for (Widget*& row : rows) {
        row = Widget::create();
        row->setContentSize({100, 40});
        column->addChild(row);
    }
    rows[1]->setLayoutMargin({.left = 0, .top = 10, .right = 5, .bottom = 20});
    rows[1]->setLayoutGravity(Widget::Gravity::Right);
    EXPECT_EQ(rows[0]->getPosition(), (Vec2{50, 280}));
    // Row 0 ends at 260, the margin of 10 puts the top of row 1 at 250 and its centre at 230; to
    // the right it is 200 - 5 - 50 = 145. Row 2 starts 20 below the end at 210, so its centre is
    // 190 - 20 = 170.
    EXPECT_EQ(rows[1]->getPosition(), (Vec2{145, 230}));
    EXPECT_EQ(rows[2]->getPosition(), (Vec2{50, 170}));
    column->removeChild(rows[0]);
    EXPECT_EQ(rows[2]->getPosition(), (Vec2{50, 210}));
    column->setLayoutType(Layout::Type::Horizontal);
    // Row 1 now takes 100 and its right margin of 5 sideways, so row 2 begins at 105 and has its
    // centre at 155.
    EXPECT_EQ(rows[2]->getPosition(), (Vec2{155, 280}));
}

TEST_F(WidgetTest, CopiesHaveAllThatTheModelHolds) {
    AddPicture("face", 120, 60);
    auto* model = Layout::create();
    model->setContentSize({300, 100});
    model->setName("row");
    auto* button = Button::create("face", "", "", TextureResType::Plist);
    int clicks = 0;
    button->addClickEventListener([&](Ref*) { ++clicks; });
    button->setTitleText("Buy");
    model->addChild(button, 3, "buy");
    button->setPosition(100, 50);
    auto* icon = Sprite::createWithSpriteFrameName("face");
    model->addChild(icon, 1, "icon");
    auto* price = Text::create("9", "Arial", 20);
    price->setTextColor(Color4B::RED);
    // A text below a plain sprite: cloning has to go through nodes that are no widgets as well.
    icon->addChild(price, 0, "price");

    // The model itself never enters the scene, so the tap below reaches the copy's button, and the
    // count shows that the listener was copied too.
    Widget* copy = model->clone();
    scene->addChild(copy);
    copy->setPosition(0, 0);
    EXPECT_EQ(copy->getContentSize(), (Size{300, 100}));
    EXPECT_EQ(copy->getName(), "row");
    EXPECT_EQ(copy->child<Button>("buy")->getTitleText(), "Buy");
    EXPECT_EQ(copy->child<Sprite>("icon")->getContentSize(), (Size{120, 60}));
    EXPECT_EQ(copy->find<Text>("price")->getTextColor(), Color4B::RED);
    EXPECT_EQ(copy->find<Text>("price")->getString(), "9");
    Tap("buy");
    EXPECT_EQ(clicks, 1);
}

TEST_F(WidgetTest, CheckBoxesToggleWithEachClick) {
    AddPicture("box", 40, 40);
    AddPicture("cross", 30, 30);
    auto* box = CheckBox::create("box", "cross", TextureResType::Plist);
    std::string events;
    box->addEventListener([&](Ref*, bool selected) { events += selected ? '1' : '0'; });
    box->setPosition(middle);
    scene->addChild(box);
    // Selecting by code tells the listener nothing, so the two taps give just '0' and then '1'.
    box->setSelected(true);
    TapAt(middle);
    TapAt(middle);
    EXPECT_EQ(events, "01");
    EXPECT_TRUE(box->isSelected());
}

TEST_F(WidgetTest, TheBallOfATurnedSliderFollowsTheFinger) {
    AddPicture("bar", 200, 20);
    AddPicture("ball", 30, 30);
    auto* slider = Slider::create("bar", "ball", TextureResType::Plist);
    slider->setMaxPercent(1000);
    slider->setRotation(-90);  // upwards
    slider->setPosition(middle);
    scene->addChild(slider);
    std::vector<Slider::EventType> events;
    slider->addEventListener([&](Ref*, Slider::EventType type) { events.push_back(type); });
    TapAt(middle);
    EXPECT_TRUE(events.empty()) << "the bar isn't the ball";
    using enum Slider::EventType;
    Finger finger;
    // Turned upwards, the bar of 200 reaches from 260 to 460, with the ball at its lower end for
    // 0.
    finger.Down({640, 260});
    finger.Move({700, 310});
    // Only the way along the bar counts: (310 - 260) / 200 * 1000 = 250. The 60 to the side change
    // nothing.
    EXPECT_EQ(slider->getPercent(), 250);
    // Far beyond the upper end, where the value stops at the maximum.
    finger.Move({640, 900});
    EXPECT_EQ(slider->getPercent(), 1000);
    finger.Up({640, 900});
    EXPECT_EQ(events, (std::vector{SlideBallDown, PercentageChanged, PercentageChanged, SlideBallUp}));
}
