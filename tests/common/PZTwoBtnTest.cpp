#include "common/PZTwoBtn.h"
#include "tests/engine/WidgetKit.h"
#include "tests/kit/GameTest.h"

namespace {

class Tabs : public GameTest {
protected:
    Tabs() {
        AddPicture("off", 100, 40);
        AddPicture("on", 100, 40);
        scene->addChild(group);
        for (int i = 0; i < 2; ++i) {
            auto* tab = PZTwoBtn::Create({100, 40}, {"off"}, {"on", "off"}, [this](PZTwoBtn* selected) {
                for (PZTwoBtn* other : tabs)
                    if (other != selected) other->SetIsSelected(false);
                ++selections;
            });
            tab->setPosition(200 * i, 0);
            group->addChild(tab);
            tabs.push_back(tab);
        }
    }
    Node* const group = Node::create();
    std::vector<PZTwoBtn*> tabs;
    int selections = 0;
};

}  // namespace

TEST_F(Tabs, StaySelectedUntilAnotherOneIs) {
    TapAt({50, 20});
    EXPECT_TRUE(tabs[0]->IsSelected());
    TapAt({250, 20});
    EXPECT_FALSE(tabs[0]->IsSelected());
    EXPECT_TRUE(tabs[1]->IsSelected());
    TapAt({250, 20});
    TapAt({150, 20});
    EXPECT_EQ(selections, 3);
    group->setVisible(false);
    TapAt({50, 20});
    EXPECT_FALSE(tabs[0]->IsSelected());
}

TEST_F(Tabs, CarryOneBadge) {
    Node *first = Node::create(), *second = Node::create();
    tabs[0]->AddExpNode(first, {90, 30});
    tabs[0]->AddExpNode(second, {90, 30});
    EXPECT_FALSE(first->getParent());
    EXPECT_TRUE(second->isRunning());
    tabs[0]->RemoveExpNode();
    EXPECT_EQ(tabs[0]->getChildrenCount(), 0u);
}
