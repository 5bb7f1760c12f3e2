#include "framework/TextLines.h"

#include "engine/text/Label.h"
#include "framework/Text.h"
#include "tests/kit/GameTest.h"

class TextLines : public GameTest {};

TEST_F(TextLines, BreakWhereTheWidthIsFull) {
    const std::string text = "Selamat datang \u0E2A\u0E27\u0E31\u0E2A\u0E14\u0E35 \U0001F600 and welcome";
    const auto width = [](std::string_view line) {
        return engine::Label::createWithSystemFont(std::string(line), "Arial", 26)->getContentSize().width;
    };
    const std::vector<std::string> lines = CutString(text, 150, 26, "Arial");
    ASSERT_GE(lines.size(), 3u);
    std::string joined;
    for (const std::string& line : lines) {
        joined += line;
        EXPECT_EQ(width(line) > 150, &line != &lines.back());
        EXPECT_LE(width(FirstCharacters(line, CountCharacters(line) - 1)), 150);
    }
    EXPECT_EQ(joined, text);
    EXPECT_TRUE(CutString("", 150, 26, "Arial").empty());

    EXPECT_EQ(StringLineBreak("short\nand long enough for several lines", 150, 26), 1);
    EXPECT_EQ(StringLineBreak("wide", 1, 26), 4);
    EXPECT_GE(StringLineBreak(text, 150, 26), static_cast<int>(lines.size()));
}
