#include "common/ComMethod.h"
#include "tests/engine/WidgetKit.h"
#include "tests/kit/GameTest.h"

namespace {

class LayoutHelpers : public GameTest {
protected:
    Node* BoxOnStage() const {
        Node* node = Box(100);
        scene->addChild(node);
        return node;
    }
    static Node* Box(float width, float height = 50) {
        Node* node = Node::create();
        node->setContentSize({width, height});
        return node;
    }
};

std::vector<Vec2> Places(const Node::Children& nodes) {
    std::vector<Vec2> places;
    for (const auto& node : nodes) places.push_back(node->getPosition());
    return places;
}

}  // namespace

TEST_F(LayoutHelpers, PlaceNodesInARow) {
    const std::vector<Node*> nodes = {Box(100), Box(100), Box(100)};
    const Node::Children row(nodes.begin(), nodes.end());
    ComMethod::BePlacedInTheMid(nodes, {0, 7}, 10, {1});
    EXPECT_EQ(Places(row), (std::vector<Vec2>{{-150, 8}, {-40, 7}, {70, 7}}));
    nodes[1]->setScale(0.5f);
    ComMethod::BePlacedInTheMidNew({0, 0}, nodes[0], static_cast<Node*>(nullptr), nodes[1]);
    EXPECT_EQ(nodes[0]->getPosition(), Vec2(-75, 0));
    EXPECT_EQ(nodes[1]->getPosition(), Vec2(25, 0));
}

TEST_F(LayoutHelpers, BreakRowsThatAreFull) {
    Node* list = Box(0, 400);
    for (int i = 0; i < 5; ++i) list->addChild(Box(100));
    EXPECT_EQ(ComMethod::layoutNodeElements(list, 300, 0, 5, 10, 2, 0, true), 160);
    EXPECT_EQ(Places(list->getChildren()),
              (std::vector<Vec2>{{90, 375}, {200, 375}, {90, 320}, {200, 320}, {200, 265}}));
    ComMethod::layoutNodeElements(list, 300, 0, 5, 10, 1, 1, true);
    EXPECT_EQ(list->getChildren().back()->getPosition(), Vec2(100, 145));
    EXPECT_EQ(ComMethod::layoutNodeElements(Box(10), 300, 0, 5, 10, 0, 0, true), 0);
}

TEST_F(LayoutHelpers, ShakenNodesComeToRestWhereTheyWere) {
    Node* node = BoxOnStage();
    node->setPosition(30, 40);
    ComMethod::DoDitheringAni(node);
    ComMethod::DoDitheringAni(node);
    Step(5);
    EXPECT_NE(node->getPosition(), Vec2(30, 40));
    ComMethod::DoDitheringAni(node);
    StepSeconds(0.5f);
    EXPECT_EQ(node->getPosition(), Vec2(30, 40));
}

TEST_F(LayoutHelpers, DialogsPopUp) {
    Node* node = BoxOnStage();
    ComMethod::DoPopAni(node, 0, true);
    EXPECT_EQ(node->getScale(), 0);
    StepSeconds(0.18f);
    EXPECT_GT(node->getScale(), 1);
    StepSeconds(0.2f);
    EXPECT_EQ(node->getScale(), 1);
}

TEST_F(LayoutHelpers, BadgesCountUpTo99) {
    AddPicture("VK_lb_dian_b.png", 30, 30);
    Node* node = BoxOnStage();
    const std::pair<int64_t, std::string> cases[] = {{0, ""}, {3, "3"}, {150, "99"}, {-3, ""}, {1, "1"}};
    for (const auto& [count, text] : cases) {
        ComMethod::SetRedPointAndNum(node, count);
        const auto* label = Find<Label>("RedDianLabel");
        EXPECT_EQ(label ? label->getString() : "", text);
    }
    EXPECT_EQ(node->getChildrenCount(), 1u);
}

TEST_F(LayoutHelpers, OrdersAndFadesButtonsWithAllTheyAreMadeOf) {
    AddPicture("up", 100, 40);
    Node* window = BoxOnStage();
    auto* button = ui::Button::create("up", {}, {}, ui::TextureResType::Plist);
    button->setTitleText("Buy");
    window->addChild(button);
    ComMethod::AddBtnExtraTTF(button, "Buy", 20, kCaptionPlain);
    const Node* look = button->GetBtnSpritePointer()[0];
    ComMethod::SetGlobalZOrder(window, 5, true);
    EXPECT_EQ(button->getTitleRenderer()->getGlobalZOrder(), 5);
    EXPECT_EQ(look->getChildren()[0]->getGlobalZOrder(), 5);
    ComMethod::enableCascadeOpacityRecursively(window);
    window->setOpacity(0);
    EXPECT_EQ(look->getChildren()[0]->getDisplayedOpacity(), 0);
}

TEST_F(LayoutHelpers, FindSkeletonsWithAllTheirFiles) {
    std::string name = "spine/win";
    for (const char* ending : {".atlas", ".json"}) shipped.Write(name + ending, "x");
    EXPECT_EQ(ComMethod::JudgeHaveAniSpine(name), 0);
    shipped.Write(name + ".png", "x");
    EXPECT_EQ(ComMethod::JudgeHaveAniSpine(name), 1);
    for (const char* ending : {".atlas", ".json", ".png"}) writable.Write(name + ending, "x");
    EXPECT_EQ(ComMethod::JudgeHaveAniSpine(name), 2);
    EXPECT_EQ(name, writable.Path() + "spine/win");
}

TEST_F(LayoutHelpers, DialogsShareTheirFrames) {
    Ship(R"(
scene csd/Lobby_Kuang_Small.csb 800x500
  Node_Tittle node
  Button_Close button 40x40 at 760,460
scene csd/Help_Layer.csd 800x500
)");
    AddPicture("title", 100, 40);
    scene->addChild(ComMethod::CreateLobbyCommonKuangNode("title", 0, false));
    EXPECT_TRUE(Find("pSprTitle"));
    EXPECT_FALSE(Find("Button_Close"));
    EXPECT_FALSE(ComMethod::CreateLobbyCommonKuangNode("title", 4, true));
    EXPECT_TRUE(ComMethod::CreateLobbyCommonKuangNode("title", 1, true));  // its file is missing
    EXPECT_EQ(ComMethod::CreateMyCSNode("csd/Help_Layer.csd")->getContentSize(), Size(1280, 720));
}
