/*
 * Drives the debug panel by taps and checks what they do to the game and to the nodes of a screen.
 * The fixture gives the panel a screen with one label; the tests unfold its buttons, pause the
 * director, and hide, move and scale the label through the panel's list.
 */
#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

struct NotingPanel : Slot_DebugButton {
    void CallBackTestInfo(int index) override { pressed.push_back(index); }
    std::vector<int> pressed;
};

class DebugPanel : public GameTest {
protected:
    // The screen isn't on stage; it holds a label, and that a sprite.
    DebugPanel() {
        screen->addChild(label.get());
        label->addChild(Sprite::create());
        panel->initInfo(screen, 3, 2, 2);
        scene->addChild(panel);
    }
    RefPtr<Slot_BaseMainUILayer> screen{Slot_BaseMainUILayer::create()};
    // Held weakly, so that the screen is its owner and the label really goes when a test removes
    // it.
    WeakRef<Label> label{Label::createWithSystemFont("seven", "Arial", 20)};
    RefPtr<NotingPanel> panel{make<NotingPanel>()};
};

TEST_F(DebugPanel, ItsButtonsUnfoldAndTheGamePausesAndGoesOn) {
    const Vec2 second(1150, 420);
    // This spot is where the second button will be, but the buttons are still folded away; after
    // TestBtn the same tap reports index 1.
    TapAt(second);
    Tap("TestBtn");
    TapAt(second);
    EXPECT_EQ(panel->pressed, std::vector{1});

    Tap("||");
    EXPECT_TRUE(Director::getInstance()->isPaused());
    Tap(">>");
    EXPECT_FALSE(Director::getInstance()->isPaused());
}

TEST_F(DebugPanel, HidesAndNudgesNodesAndMindsThoseThatHaveGone) {
    EXPECT_FALSE(Find("Entry1"));
    Tap("Re");
    EXPECT_FALSE(Find("Entry2"));
    Tap("Entry1");
    EXPECT_FALSE(label->isVisible());
    EXPECT_EQ(TextOf("HeaderLabel2"), "Label");

    Tap("HeaderLabel");
    Tap("ToggleNode");
    Tap("MoveLeft");
    for (int i = 0; i < 12; ++i) Tap("Shrink");
    EXPECT_TRUE(label->isVisible());
    EXPECT_EQ(TextOf("PositionLabel"), "Position: (-1.0, 0.0)");
    EXPECT_NEAR(label->getScale(), 0.2, 0.001);
    EXPECT_EQ(TextOf("ResourceLabel"), "Text: \"seven\"\nFont: System Font\nFont Size: 20.0");
    Screenshot("slot_test_panel.png");

    label->removeFromParent();
    Step();
    // The label no longer exists, so each of these buttons has to cope with a node that has gone.
    for (const char* name : {"Grow", "ToggleNode", "CloseInfo", "Entry1", "HeaderLabel"}) Tap(name);
    EXPECT_FALSE(Find("TitleLabel"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
