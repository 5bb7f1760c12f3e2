#include "framework/Text.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

TEST(Text, SplitsAtAWordOrAtAnyOfSomeCharacters) {
    EXPECT_THAT(CutString("a;;b;", ";"), ElementsAre("a", "", "b", ""));
    EXPECT_THAT(CutString("one!@two! @", "!@"), ElementsAre("one", "two! @"));
    EXPECT_THAT(CutString("", ","), ElementsAre(""));
    EXPECT_THAT(CutString("abc", ""), ElementsAre("abc"));

    EXPECT_THAT(SplitAtAny(",a;b,,c", ",;"), ElementsAre("a", "b", "c"));
    EXPECT_THAT(SplitAtAny("abc", ""), ElementsAre("abc"));
    EXPECT_THAT(SplitAtAny(";;", ";"), IsEmpty());
    EXPECT_THAT(ToInts("12,-3;x,99999999999", ",;"), ElementsAre(12, -3, 0, 2147483647));
}

TEST(Text, ReplacesEveryOccurrenceAndAlwaysEnds) {
    struct Case {
        std::string text, searched, replacement, expected;
        int count;
    };
    const Case cases[] = {
        {"|!|ab|!|", "|!|", "", "ab", 2},
        {"a////b", "//", "/", "a/b", 3},
        {"a&b", "&", "&&", "a&&b", 1},
        {"aab", "", "x", "aab", 0},
    };
    for (Case c : cases) {
        EXPECT_EQ(ReplaceStr(c.text, c.searched, c.replacement), c.count) << c.expected;
        EXPECT_EQ(c.text, c.expected);
    }
}

TEST(Text, LosesItsLineEnd) {
    for (std::string line : {"ab", "ab\r\ncd", "ab\ncd"}) {
        DeleteStringEnter(line);
        EXPECT_EQ(line, "ab");
    }
}

TEST(Text, WalksCharactersOfEveryLengthToTheVeryEnd) {
    const std::string text =
        "a\xC3\xA9\xE4\xB8\xAD\x80\xF0\x9F\x98\x80\xE4\xB8";  // a stray byte, a broken end
    EXPECT_THAT(SplitCharacters(text),
                ElementsAre("a", "\xC3\xA9", "\xE4\xB8\xAD", "\xF0\x9F\x98\x80", "\xE4\xB8"));
    EXPECT_EQ(CountCharacters(text), 5);
    EXPECT_EQ(FirstCharacters(text, 3), "a\xC3\xA9\xE4\xB8\xAD");
    EXPECT_EQ(FirstCharacters(text, 99), text);
    EXPECT_EQ(FirstCharacters(text, -1), "");

    const std::pair<char32_t, std::string> codePoints[] = {
        {0x41, "A"}, {0xE9, "\xC3\xA9"}, {0x4E2D, "\xE4\xB8\xAD"}, {0x1F600, "\xF0\x9F\x98\x80"}};
    for (const auto& [codePoint, bytes] : codePoints) {
        std::string written;
        AppendCodePoint(written, codePoint);
        EXPECT_EQ(written, bytes);
        EXPECT_EQ(FirstCodePoint(bytes + "!"), codePoint);
    }
    EXPECT_EQ(FirstCodePoint("\xE4\xB8"), 0u);
}
