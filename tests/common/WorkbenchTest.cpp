#include "common/workbench/WorkbenchMainManager.h"
#include "tests/kit/GameTest.h"

namespace {

struct TestedGame : SubGameTestDelegate {
    void ShowSubGame(ui::Layout* panel) override {
        panel->addChild(Label::createWithSystemFont("the game", "Arial", 20));
    }
};

class Workbench : public GameTest {};

}  // namespace

TEST_F(Workbench, ShowsTheGameThatIsTriedOut) {
    Ship(R"(
scene workbench/Workbench_MainNode.csb 1280x720
  Panel_1 layout 800x600
  Button_AddTest button 100x40 at 1000,300
  Button_Close button 100x40 at 1000,200
)");
    auto* workbench = WorkbenchMainManager::getInstance();
    workbench->ShowMainLayer(Node::create());
    workbench->ShowMainLayer(scene);
    workbench->ShowMainLayer(scene);
    Tap("Button_AddTest");
    EXPECT_FALSE(Find("the game"));
    workbench->SetGameDelegate(std::make_unique<TestedGame>());
    Tap("Button_AddTest");
    EXPECT_TRUE(Find("the game"));
    Tap("Button_Close");
    EXPECT_FALSE(Find("Panel_1"));
    workbench->RemoveMainLayer();
    workbench->RemoveGameDelegate();
}
