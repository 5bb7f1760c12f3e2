// Places, looks and the order of nodes.
#include "engine/engine.h"
#include "tests/kit/GameTest.h"

using namespace engine;

namespace {

class Nodes : public GameTest {
protected:
    // The scene takes the node in, and the caller gets a bare pointer that is good as long as the
    // node stays there.
    Node* AddNode(const std::string& name, int order = 0) {
        auto* node = make<Node>();
        node->setName(name);
        scene->addChild(node, order);
        return node;
    }
    std::string Order() const {
        std::string names;
        for (const auto& child : scene->getChildren()) names += child->getName();
        return names;
    }
};

void ExpectNear(const Vec2& have, const Vec2& want) {
    EXPECT_NEAR(have.x, want.x, 1e-2);
    EXPECT_NEAR(have.y, want.y, 1e-2);
}

}  // namespace

TEST_F(Nodes, KeepTheirOrder) {
    Node* a = AddNode("a");
    AddNode("b");
    AddNode("c", -1);
    AddNode("d", 2);
    AddNode("e");
    // Lower orders come first, equals in the order they were added: c has -1, then a, b and e
    // share 0, d has 2.
    EXPECT_EQ(Order(), "cabed");
    a->setLocalZOrder(0);
    EXPECT_EQ(Order(), "cabed");
    // Setting the order a node already has moves nothing, but a real change counts as a new
    // arrival: back at 0, a stands behind b and e.
    a->setLocalZOrder(1);
    a->setLocalZOrder(0);
    EXPECT_EQ(Order(), "cbead") << "there and back leads to the front of its equals";
}

TEST_F(Nodes, KnowTheirPlaceInTheWorld) {
    Node* parent = AddNode("parent");
    auto* child = make<Node>();
    parent->addChild(child);
    parent->setPosition(100, 50);
    parent->setRotation(90);  // clockwise: its x axis points down
    parent->setScale(2);
    child->setPosition(10, 0);
    // The point lies 10 + 5 = 15 along the parent's x axis. Scale 2 makes that 30, the turn points
    // it down, so y is 50 - 30 = 20.
    ExpectNear(child->convertToWorldSpace({5, 0}), {100, 20});
    ExpectNear(child->convertToNodeSpace({100, 20}), {5, 0});

    child->setContentSize({20, 10});
    child->setAnchorPoint({0.5f, 0.5f});
    // The anchor sits at the child's position: 10 along the axis, doubled, is 20 below the
    // parent's 50.
    ExpectNear(child->convertToWorldSpaceAR({}), {100, 30});
    // Now the lower left corner takes the place the anchor had.
    child->setIgnoreAnchorPointForPosition(true);
    ExpectNear(child->convertToWorldSpace({}), {100, 30});
    // Moving only the parent must reach the child's place too, though nothing on the child has
    // changed.
    parent->setPosition(200, 50);
    ExpectNear(child->convertToWorldSpace({}), {200, 30});
    // The box is in the parent's coordinates, so the parent's scale of 2 does not show.
    const Rect box = child->getBoundingBox();
    EXPECT_EQ(box.size, Size(20, 10));
}

TEST_F(Nodes, LayersStandWhereTheyAreSetAndFillTheWindowWhenColoured) {
    auto* layer = make<Layer>();
    EXPECT_EQ(layer->getContentSize(), Size());
    layer->setContentSize({100, 100});
    layer->setPosition(30, 40);
    ExpectNear(layer->convertToWorldSpace({}), {30, 40});
    // A layer ignores its anchor at first. Once it counts, half of 100 is taken off each side: 30
    // - 50 = -20 and 40 - 50 = -10.
    layer->setIgnoreAnchorPointForPosition(false);
    ExpectNear(layer->convertToWorldSpace({}), {-20, -10});
    EXPECT_EQ(make<LayerColor>(Color4B::RED)->getContentSize(), Size(1280, 720));
}

TEST_F(Nodes, PassColourAndOpacityOnWhenToldTo) {
    Node* parent = AddNode("parent");
    // Held here because the child has to outlive its first parent.
    const RefPtr<Node> child = make<Node>();
    parent->addChild(child);
    parent->setOpacity(128);
    parent->setColor({255, 0, 51});
    child->setOpacity(128);
    EXPECT_EQ(child->getDisplayedOpacity(), 128);
    parent->setCascadeOpacityEnabled(true);
    parent->setCascadeColorEnabled(true);
    // 128 * 128 / 255 is 64; the child's own value stays 128.
    EXPECT_EQ(child->getDisplayedOpacity(), 64);
    EXPECT_EQ(child->getDisplayedColor(), Color3B(255, 0, 51));
    EXPECT_EQ(child->getOpacity(), 128);
    scene->removeAllChildren();
    parent = AddNode("other");
    child->removeFromParent();
    parent->addChild(child);
    EXPECT_EQ(child->getDisplayedOpacity(), 128) << "a new parent gives nothing of the old one's";
    EXPECT_EQ(child->getDisplayedColor(), Color3B::WHITE);
}

TEST_F(Nodes, AreFoundByNameNearestFirst) {
    Node* shallow = AddNode("a");
    auto* deep = make<Layer>();
    deep->setName("x");
    shallow->addChild(deep);
    Node* near = AddNode("x");
    // The deeper x was added first, yet the scene's direct child wins. Asking for a Layer skips
    // that one, and child() does not look below the first level.
    EXPECT_EQ(scene->find("x"), near);
    EXPECT_EQ(scene->find<Layer>("x"), deep);
    EXPECT_EQ(scene->child<Layer>("x"), nullptr);
    EXPECT_EQ(scene->child("x"), near);
    EXPECT_EQ(scene->find("nothing"), nullptr);
}

TEST_F(Nodes, RefuseASecondParentAndThemselves) {
    Node* a = AddNode("a");
    Node* b = AddNode("b");
    b->addChild(a);
    a->addChild(a);
    // The scene has no parent that could forbid this; it is refused because the tree would close
    // to a ring.
    a->addChild(scene);
    EXPECT_EQ(a->getParent(), scene.get());
    EXPECT_EQ(scene->getParent(), nullptr);
    EXPECT_EQ(Order(), "ab");
}
