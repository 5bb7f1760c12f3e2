#include "common/labels/LabelAsciiEx.h"
#include "common/labels/NumberScroller.h"
#include "tests/kit/GameTest.h"

namespace {

constexpr const char* kCharacters = "0123456789+-";

class Digits : public GameTest {
protected:
    Digits() { TextureCache::getInstance()->addImage(Image::blank(240, 30), "digits.png"); }

    // The characters that a label shows, read from the cells of its picture.
    static std::string Shown(const LabelAsciiEx* label) {
        std::string text;
        for (const auto& letter : label->getParts()[0]->getChildren()) {
            text += kCharacters[int(static_cast<Sprite*>(letter.get())->getTextureRect().origin.x / 20)];
        }
        return text;
    }
    static Vec2 PlaceOf(const LabelAsciiEx* label, size_t letter) {
        const Node* letters = label->getParts()[0];
        return letters->getPosition() + letters->getChildren().at(letter)->getPosition();
    }

    // The digits that stand still in the scroller's window.
    static std::string Shown(const NumberScroller* scroller) {
        std::string text;
        std::function<void(const Node*)> read = [&](const Node* node) {
            const auto* digit = dynamic_cast<const Label*>(node);
            if (digit && std::abs(digit->convertToWorldSpace({}).y) < 0.01f) text = digit->getString() + text;
            for (const auto& part : node->getParts()) read(part);
            for (const auto& child : node->getChildren()) read(child);
        };
        read(scroller);
        return text;
    }
};

}  // namespace

TEST_F(Digits, ShowNumbers) {
    struct Case {
        int64_t number;
        std::string format;
        bool showPlus;
        std::string shown;
    };
    const Case cases[] = {
        {5, "", true, "+5"},         {0, "", true, "0"},        {-5, "", true, "-5"},
        {7, "%03d", true, "007"},    {1234, "", false, "1234"}, {8, "1", false, "8"},
        {12, "%s%n%d", false, "12"},
    };
    auto* label = LabelAsciiEx::CreateLableAscIIEx("digits.png", kCharacters);
    EXPECT_EQ(Shown(label), "0");
    for (const Case& c : cases) {
        label->SetNum(c.number, c.format, c.showPlus);
        EXPECT_EQ(Shown(label), c.shown);
    }
    EXPECT_EQ(label->GetNum(), 12);
    label = LabelAsciiEx::CreateLableAscIIEx("missing.png", kCharacters);
    label->SetNum(12);
    EXPECT_EQ(label->GetWidth(), 0);
}

TEST_F(Digits, StandSideBySide) {
    struct Case {
        TextHAlignment alignment;
        int gap;
        float first, last, width;
    };
    const Case cases[] = {
        {TextHAlignment::Left, 0, 10, 50, 60},
        {TextHAlignment::Center, 0, -20, 20, 60},
        {TextHAlignment::Right, 0, -50, -10, 60},
        {TextHAlignment::Left, 4, 12, 60, 72},
    };
    for (const Case& c : cases) {
        auto* label = LabelAsciiEx::CreateLableAscIIEx("digits.png", kCharacters, c.gap, c.alignment);
        label->SetString("1 23");
        EXPECT_EQ(PlaceOf(label, 0), Vec2(c.first, 0));
        EXPECT_EQ(PlaceOf(label, 2), Vec2(c.last, 0));
        EXPECT_EQ(label->GetWidth(), c.width);
    }
}

TEST_F(Digits, RollToTheirTarget) {
    struct Case {
        int from, to, interval, steps;
        std::vector<int> numbers;  // before the first call and after each
    };
    const Case cases[] = {
        {0, 100, 2, 10, {0, 0, 20, 20, 40, 40, 60, 60, 80, 80, 100, 100}},
        {10, 3, 1, 3, {10, 8, 6, 4, 3, 3}},
        {0, 2, 0, 5, {0, 2, 2}},
        {0, 100, 5, 4, {100, 100}},
    };
    auto* label = LabelAsciiEx::CreateLableAscIIEx("digits.png", kCharacters);
    for (const Case& c : cases) {
        label->ShowRollingNum(c.from, c.to, c.interval, c.steps);
        for (const int number : c.numbers) {
            EXPECT_EQ(Shown(label), std::to_string(number));
            label->UpdateRolling();
        }
        EXPECT_EQ(label->UpdateRolling(), LabelAsciiEx::kArrived);
    }
}

TEST_F(Digits, RollLikeAnOdometer) {
    struct Case {
        bool countsUp;
        int start;
        std::vector<std::pair<int, std::string>> numbers;
    };
    const Case cases[] = {
        {true, 57, {{40, "057"}, {63, "063"}, {100, "100"}, {999, "999"}}},
        {false, 212, {{220, "212"}, {209, "209"}, {100, "100"}, {0, "000"}}},
    };
    auto* scroller = NumberScroller::create(3, 15, 30, 10, 26);
    scene->addChild(scroller);
    for (const Case& c : cases) {
        scroller->initOrther(c.start, 0.6f, Color3B::GREEN, c.countsUp);
        for (const auto& [number, shown] : c.numbers) {
            scroller->setNumber(number);
            StepSeconds(0.65f);
            EXPECT_EQ(Shown(scroller), shown);
        }
    }
    scroller->initOrther(1, 0.6f, Color3B::GREEN, true);
    scroller->setNumber(7);
    StepSeconds(0.3f);  // half of the way
    EXPECT_EQ(Shown(scroller), "004");
}
