// The engine alone: a screen with one of everything that a game is made of.
#include "engine/engine.h"
#include "demo/Walk.h"
#include "tests/kit/Art.h"

using namespace engine;

namespace {

// The nodes below load these files by name when they are created, so this must run before them.
// The skeleton's entry supplies both dancer.json and dancer.atlas, and the animation "dance" that
// MakeClippedDancer plays.
void ShipArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
picture demo/button.png 260x80 ""
picture demo/row.png 340x56 ""
skeleton demo/dancer
  slot body 120x120
  slot arm 160x30 at 60,0
  play dance 1.2
)");
}

// Twelve rows of 56 points and eleven gaps of 6 are 738 points high in a view of 420. That leaves
// 318 to scroll, more than the drag of 200 in Play.
ui::ListView* MakeList() {
    ui::ListView* list = ui::ListView::create();
    list->setName("list");
    list->setContentSize({340, 420});
    list->setPosition({880, 150});
    list->setItemsMargin(6);
    for (int row = 1; row <= 12; ++row) {
        ui::Button* item = ui::Button::create("demo/row.png");
        item->setTitleText("Row " + std::to_string(row));
        item->setTitleFontSize(26);
        list->pushBackCustomItem(item);
    }
    return list;
}

// The circle is the stencil: of the children only what lies within 110 points of the window's
// origin is drawn.
Node* MakeClippedDancer() {
    DrawNode* hole = DrawNode::create();
    hole->drawSolidCircle({0, 0}, 110, 48, Color4F(1, 1, 1, 1));
    ClippingNode* window = ClippingNode::create(hole);
    window->setPosition(250, 360);
    window->addChild(LayerColor::create(Color4B(40, 90, 160, 255), 260, 260));
    // The layer is placed by its lower left corner, so half its size to the left and down centres
    // it on the circle. It has to be done before the dancer is added, while the layer is sure to
    // be the first child.
    window->getChildren().front()->setPosition(-130, -130);
    auto* dancer = SkeletonAnimation::createWithJsonFile("demo/dancer.json", "demo/dancer.atlas");
    dancer->setName("dancer");
    dancer->setAnimation(0, "dance", true);
    window->addChild(dancer);
    return window;
}

}  // namespace

void Play(Walk& walk) {
    ShipArt(walk.shipped);
    Node* screen = LayerGradient::create(Color4B(20, 24, 60, 255), Color4B(70, 30, 90, 255));
    walk.scene->addChild(screen);

    // The button's listener refers to this variable and to the counter, both locals of this
    // function, so the button must be gone from the scene before the function ends.
    int taps = 0;
    ui::Text* counter = ui::Text::create("Nobody has tapped yet", "", 32);
    counter->setPosition({640, 250});
    ui::Button* button = ui::Button::create("demo/button.png");
    button->setName("btn_tap");
    button->setTitleText("Tap me");
    button->setTitleFontSize(34);
    button->setPosition({640, 160});
    button->addClickEventListener(
        [&](Ref*) { counter->setString("Tapped " + std::to_string(++taps) + " times"); });

    Label* title = Label::createWithSystemFont("The engine layer", "", 54);
    title->enableOutline(Color4B(160, 60, 0, 255), 3);
    title->setPosition(640, 650);
    Label* mover = Label::createWithSystemFont("moving", "", 30);
    mover->setTextColor(Color4B::YELLOW);
    mover->setPosition(500, 480);
    // From 500 the word goes 240 points in one second and ends at 740, which the check below
    // expects exactly.
    mover->runAction(MoveBy::create(1, Vec2{240, 0}));
    for (Node* node :
         std::initializer_list<Node*>{counter, button, title, mover, MakeList(), MakeClippedDancer()}) {
        screen->addChild(node);
    }

    // The new nodes get two frames to be laid out and drawn before the first picture and the first
    // tap.
    walk.Step(2);
    walk.Show("engine", "A button, a list, texts, a clipped skeleton and a moving word are on the screen.");
    walk.Tap("btn_tap");
    walk.Tap("btn_tap");
    walk.StepSeconds(1);
    // The drag goes upwards, as y grows to the top, and brings the lower rows into view.
    walk.Drag(walk.Find("list"), Vec2{0, 200});
    walk.StepSeconds(1);
    walk.Expect(taps == 2, "the button counts two taps");
    // More than two seconds have run by now, so the action has ended and the position is exact. A
    // check in the middle of the move would depend on the length of a frame.
    walk.Expect(mover->getPositionX() == 740, "the word has moved by 240 points in a second");
    walk.Show("engine-used", "The button was tapped twice, the word has moved, and the list was scrolled.");
    // This takes the listener away with the screen while `taps` still exists, and leaves the scene
    // as it was found.
    screen->removeFromParent();
}
