#include "common/ComMethod.h"
#include "common/labels/MyTTFLabel.h"
#include "tests/engine/WidgetKit.h"
#include "tests/kit/GameTest.h"

namespace {

class Labels : public GameTest {};

struct GradientLabel : MyTTFLabel {
    using MyTTFLabel::getGlyphQuads;
};

}  // namespace

TEST_F(Labels, LettersChangeTheirColourFromTopToBottom) {
    auto* label = make<GradientLabel>();
    label->setString("a");
    label->setColor(Color3B::RED);
    const Quad& quad = label->getGlyphQuads().at(0);
    EXPECT_EQ(quad.corners[0].color, Color4F(1, 0, 0, 1));
    label->setGradientColorEnd({0, 255, 0, 255});
    EXPECT_EQ(quad.corners[0].color, Color4F(0, 1, 0, 1));
    EXPECT_EQ(quad.corners[3].color, Color4F(1, 0, 0, 1));
    label->setOpacity(51);  // both ends fade
    EXPECT_EQ(quad.corners[1].color, Color4F(0, 0.2f, 0, 0.2f));
    EXPECT_EQ(quad.corners[2].color, Color4F(0.2f, 0, 0, 0.2f));
}

TEST_F(Labels, LookAsTheirTextLineSays) {
    const std::string look = "|2|255,0,0,255|0,0,0,255|9,9,9,255|8,8,8,255";
    auto* label = ComMethod::CreateThaiMyTTFOutLineLabelByConf("Quiz" + look, 20, 2);
    EXPECT_EQ(label->getString(), "Quiz");
    EXPECT_EQ(label->getColor(), Color3B::RED);
    const Size plain = ComMethod::CreateThaiBigTTFOutLineLabelByConf("Quiz|2||||", 20)->getContentSize();
    EXPECT_EQ(label->getContentSize().width, plain.width + 4);
    EXPECT_EQ(ComMethod::CreateThaiBigTTFOutLineLabelByConf("Quiz|2|1,2,3|4,5,6||", 20)->getContentSize(),
              plain);

    for (const std::string& damaged : {std::string(), std::string("Quiz"), "Quiz" + look + "|"}) {
        EXPECT_FALSE(ComMethod::CreateThaiMyTTFOutLineLabelByConf(damaged, 20, 0)) << damaged;
        EXPECT_FALSE(ComMethod::CreateThaiBigTTFOutLineLabelByConf(damaged, 20)) << damaged;
    }
    for (const int font : {-1, 3}) {
        EXPECT_FALSE(ComMethod::CreateThaiMyTTFOutLineLabelByConf("Quiz" + look, 20, font));
        EXPECT_FALSE(ComMethod::CreateButtonOutLineTTF("Quiz", 20, font));
    }
    for (const int font : {-1, 6}) EXPECT_FALSE(ComMethod::CreateLocalDefaultTTFLabel("Quiz", 20, font));
}

TEST_F(Labels, AreMadeToFit) {
    struct Case {
        float width, maxWidth, margin, usual, scale;
    };
    const Case cases[] = {
        {400, 200, 0, 1, 0.5f},    {150, 200, 0, 1, 1},
        {400, 200, 80, 1, 0.625f}, {150, 85, 0, 0.7f, 85 / 150.0f},
        {10, 200, 20, 0.7f, 0.7f}, {20, 200, 20, 1, 1},
        {400, 0, 0, 1, 1},
    };
    for (const Case& c : cases) {
        Node* node = Node::create();
        node->setContentSize({c.width, 30});
        ComMethod::SetLabelScaleByMaxWidth(node, c.maxWidth, c.margin, c.usual);
        EXPECT_FLOAT_EQ(node->getScale(), c.scale) << c.width << " " << c.maxWidth;
    }

    auto* text = ui::Text::create("Congratulations", "", 20);
    const float room = ui::Text::create("Congr..", "", 20)->getContentSize().width;
    ComMethod::CutTTFWidth(text, room);
    EXPECT_EQ(text->getString(), "Congr..");
    ComMethod::CutTTFWidth(text, 1);
    EXPECT_EQ(text->getString(), "C..");
}

TEST_F(Labels, ButtonsCarryTheirCaptionOnEachLook) {
    AddPicture("up", 100, 40);
    AddPicture("icon", 10, 10);
    auto* button = ui::Button::create("up", "up", {}, ui::TextureResType::Plist);
    ComMethod::AddBtnExtraTTF(button, "Buy", 20, kCaptionGreen);
    ComMethod::AddBtnExtraImage(button, "icon", {5, 5}, true);
    ComMethod::AddBtnExtraImage(button, "icon", {25, 5}, true);
    const auto looks = button->GetBtnSpritePointer();
    EXPECT_FALSE(looks[2]);
    for (const int look : {0, 1}) {
        const auto& children = looks[look]->getChildren();
        ASSERT_EQ(children.size(), 2u);
        EXPECT_EQ(children[0]->getPosition(), Vec2(50, 20));
        EXPECT_EQ(children[1]->getChildrenCount(), 2u);
    }
    ComMethod::AddBtnExtraText(nullptr, "Buy", 20, kCaptionPlain);
}
