#include "common/messages/VK_QvForceTips.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "tests/common/DialogTest.h"

namespace {

class TipsTest : public DialogTest {
protected:
    static Rect BoundsOf(const Node* node) {
        const Size& size = node->getContentSize();
        return {node->convertToWorldSpace({}), size};
    }
    static Node* FirstChild(const Node* node) { return node->getChildren().front(); }
};

}  // namespace

TEST_F(TipsTest, AToastFadesByItselfAndIsReplacedAtOnce) {
    VK_QvLobbyWordTips& toast = *VK_QvLobbyWordTips::sharedGameWordTips();
    toast.CloseGameWordTips(true);
    toast.ShowGameWordTips("Sent", screen, 2);
    StepSeconds(1.5f);
    toast.ShowGameWordTips("Sent again!@to Ann", screen, 2);
    EXPECT_EQ(toast.getChildrenCount(), 1u);
    StepSeconds(1.9f);
    EXPECT_EQ(FirstChild(&toast)->getDisplayedOpacity(), 255);
    Screenshot("toast.png");
    StepSeconds(0.2f);
    EXPECT_LT(FirstChild(&toast)->getDisplayedOpacity(), 255);
    StepSeconds(0.2f);
    EXPECT_FALSE(toast.isRunning());
    toast.CloseGameWordTips(true);
}

TEST_F(TipsTest, OnlyToastsWithoutLineBreaksWrap) {
    VK_QvLobbyWordTips& toast = *VK_QvLobbyWordTips::sharedGameWordTips();
    const std::string text(80, 'w');
    toast.ShowGameWordTips(text, screen);
    EXPECT_LT(FirstChild(&toast)->getContentSize().width, 750);
    EXPECT_GT(FirstChild(&toast)->getChildrenCount(), 1u);
    toast.ShowGameWordTips(text + "!@x", screen);
    EXPECT_GT(FirstChild(&toast)->getContentSize().width, 1000);
    EXPECT_EQ(FirstChild(&toast)->getChildrenCount(), 2u);
}

TEST_F(TipsTest, BubblesLieBesideWhatTheyPointAt) {
    struct Case {
        int side, arrow;
        Vec2 bubble;  // where its middle is, seen from the target
    };
    const Case kCases[] = {{kArrowLeft, 10, {1, 0}},
                           {kArrowBottom, 10000, {0, 1}},
                           {kArrowRight, 10, {-1, 0}},
                           {kArrowTop, 10000, {0, -1}},
                           {kArrowTop, 30, {1, -1}}};
    const auto sign = [](float value) { return std::abs(value) < 0.01f ? 0 : value > 0 ? 1 : -1; };
    EXPECT_EQ(VK_QvLobbyTipsNode::CreateTipsNode(""), nullptr);
    for (const Case& one : kCases) {
        Node* tips = VK_QvLobbyTipsNode::CreateTipsNode("Tap here for more coins than anybody has ever seen",
                                                        {.side = one.side, .arrow = one.arrow});
        screen->addChild(tips);
        tips->setPosition(640, 360);
        const Rect bubble = BoundsOf(FirstChild(tips));
        const Vec2 way = bubble.origin + Vec2{bubble.size.width / 2, bubble.size.height / 2} - Vec2{640, 360};
        EXPECT_EQ(sign(way.x), one.bubble.x) << one.side;
        EXPECT_EQ(sign(way.y), one.bubble.y) << one.side;
        EXPECT_LT(bubble.size.width, 340);
        tips->removeFromParent();
    }
}

TEST_F(TipsTest, AForcedTipLeavesOneThingToTap) {
    std::string taps;
    for (const char* name : {"in", "out"}) {
        auto* button = ui::Button::create("VK_btn_y.png", "", "", ui::TextureResType::Plist);
        button->setPosition(name == std::string("in") ? Vec2{300, 200} : Vec2{300, 500});
        button->setName(name);
        button->addClickEventListener([&taps, name](Ref*) { taps += name; });
        screen->addChild(button);
    }
    VK_QvForceTips& tips = *VK_QvForceTips::sharedForceTips();
    tips.ShowForceTips(screen, {{180, 150}, {240, 100}}, {300, 260}, {360, 170},
                       "Start here!@and nowhere else",
                       {.fontSize = 26, .side = kArrowBottom, .arrow = 10000});
    Tap("in");
    Tap("out");
    TapAt({181, 151});
    EXPECT_EQ(taps, "in");
    Screenshot("forced_tip.png");
    tips.CloseForceTips();
    Tap("out");
    EXPECT_EQ(taps, "inout");
}
