#include "common/BaseCommUI.h"
#include "common/labels/MyRichText.h"
#include "tests/engine/WidgetKit.h"
#include "tests/kit/GameTest.h"

namespace {

class RichTexts : public GameTest {
protected:
    RichTexts() {
        AddPicture("wide", 300, 20);
        AddPicture("high", 250, 30);
        scene->addChild(text);
    }
    MyRichText* const text = MyRichText::create();
};

}  // namespace

TEST_F(RichTexts, BreakRowsBetweenPieces) {
    text->myInit({{.image = "wide"}, {.image = "high", .imageOffsetY = 3}, {.image = "missing"}}, 500);
    EXPECT_EQ(text->getRenderLine(), 2);
    EXPECT_EQ(text->getRenderWidth(), 500);
    EXPECT_EQ(text->getRenderHeight(), 50);
    EXPECT_EQ(text->getChildren()[0]->getPosition(), Vec2(0, 0));
    EXPECT_EQ(text->getChildren()[1]->getPosition(), Vec2(0, -25 + 3));
    text->setPos(10, 100);
    EXPECT_EQ(text->getPosition(), Vec2(10, 90));

    text->setRowSpace(4);
    text->myInit({{.image = "wide"}, {.image = "high"}}, 500);
    EXPECT_EQ(text->getChildren()[1]->getPosition(), Vec2(0, -33));

    text->myInit({{.image = "wide", .imageScale = 0.5f}, {.image = "high"}}, 500);
    EXPECT_EQ(text->getChildren()[1]->getPosition(), Vec2(150, 0));
    EXPECT_EQ(text->getRenderWidth(), 400);

    text->setDrawType(2);
    text->myInit({{.image = "wide"}, {.image = "high", .underline = true}}, 500);
    EXPECT_EQ(text->getChildren()[1]->getPosition(), Vec2(0, -30));
    text->myInit({}, 500);
    EXPECT_EQ(text->getRenderWidth(), 0);
    EXPECT_EQ(text->getChildrenCount(), 0u);
}

TEST_F(RichTexts, CutTextsAtTheirMarks) {
    text->myInit({{.text = "You have won!@1,000^&*coins!@", .image = "wide", .underline = true}}, 1000);
    std::string shown;
    int lines = 0;
    for (const auto& child : text->getChildren()) {
        const auto* piece = dynamic_cast<const ui::Text*>(child.get());
        if (piece) shown += piece->getString() + "|";
        lines += dynamic_cast<const DrawNode*>(child.get()) != nullptr;
    }
    EXPECT_EQ(shown, "You have won|1,000|coins|");
    EXPECT_EQ(lines, 3);
}

TEST_F(RichTexts, TellWhichPieceIsTouched) {
    std::vector<int> touched;
    const auto note = [&](int id) { touched.push_back(id); };
    text->myInit({{.text = "Terms", .id = 1, .onTouch = note},
                  {.text = " and "},
                  {.image = "wide", .id = 3, .onTouch = note}},
                 1000);
    text->setPosition(100, 100);
    for (const auto& piece : text->getChildren()) Tap(piece);
    EXPECT_EQ(touched, (std::vector{1, 3}));
}

TEST_F(RichTexts, ShowEmojiLarger) {
    auto* chat = BaseCommUI::createRichText("hi\U0001F600yo", 20, "", Color3B::RED, 300);
    scene->addChild(chat);
    for (const auto& [run, size] : {std::pair{"hi", 20}, {"\U0001F600", 22}, {"yo", 20}}) {
        const auto* label = Find<Label>(run);
        ASSERT_TRUE(label) << run;
        EXPECT_EQ(label->getDisplayedColor(), Color3B::RED) << "white can't be seen on a light bubble";
        EXPECT_EQ(label->getTTFConfig().fontSize, size);
    }
}
