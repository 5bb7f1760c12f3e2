#include <gmock/gmock.h>

#include <numeric>

#include "common/BaseCommUI.h"
#include "common/ComMethod.h"

using testing::ElementsAre;
using testing::Pair;
using testing::SizeIs;

TEST(TypedText, IsReadAsConfigurationFilesHaveIt) {
    EXPECT_THAT(ComMethod::GetParamMap("a = 1 & b=2&c&=5&b=3=4", "&", "=:"),
                ElementsAre(Pair("", "5"), Pair("a", "1"), Pair("b", "3=4")));

    struct Range {
        const char *lower, *upper;
        int value;
        bool inside;
    };
    for (const Range& r : {Range{"", "10", 10, true},
                           {"", "10", 11, false},
                           {"5", "", 1000000, true},
                           {"5", "", 4, false},
                           {"5", "7", 8, false},
                           {"", "", 0, true},
                           {"", "", 1, false}}) {
        EXPECT_EQ(ComMethod::InRange(r.lower, r.upper, r.value), r.inside) << r.lower << "&" << r.upper;
    }
    EXPECT_TRUE(ComMethod::Endswith("abc", "abc"));
    EXPECT_FALSE(ComMethod::Endswith("abc", ""));
    EXPECT_FALSE(ComMethod::Startswith("abc", "xabc"));

    EXPECT_EQ(ComMethod::GetColorByString("1,2", 1), (Color3B{1, 2, 0}));
    EXPECT_EQ(ComMethod::GetColorByString("1,2,3", 0), Color3B::WHITE);
    EXPECT_EQ(ComMethod::hexToColor3B("#FF8000"), (Color3B{255, 128, 0}));
    EXPECT_EQ(ComMethod::hexToColor3B(""), Color3B::BLACK);
}

TEST(TypedText, IsMaskedWhereItsPrivate) {
    const std::pair<const char*, const char*> numbers[] = {
        {"081234567890", "0812****7890"}, {"12345", "****5"}, {"1234", "****"}, {"12", "****"}, {"", ""}};
    for (const auto& [number, masked] : numbers) {
        EXPECT_EQ(ComMethod::EncryptionSafeInformation(number, false), masked);
    }
    EXPECT_EQ(ComMethod::EncryptionSafeInformation("someone@mail.test@x", true), "som****@mail.test");
    EXPECT_EQ(ComMethod::EncryptionSafeInformation("nobody", true), "nobody");
    EXPECT_EQ(ComMethod::HideUserID(12345678), "****5678");
    EXPECT_EQ(ComMethod::HideUserID(999), "999");
}

TEST(TypedText, MayBeANicknameWithoutControlCharacters) {
    for (const char* name : {"", "Budi 7 ~!", "\u0E2A\u0E21\u0E0A\u0E32\u0E22", "\U0001F600"}) {
        EXPECT_TRUE(ComMethod::isAllowedString(name)) << name;
    }
    for (const char* name :
         {"a\tb", "a\n", "a\x7F", "a\x80", "\xF8\x88\x80\x80\x80", "\xC0\x8A", "ab\xE4\xB8"}) {
        EXPECT_FALSE(ComMethod::isAllowedString(name)) << name;
    }
}

TEST(TypedText, IsCutIntoLabelsAndPictures) {
    EXPECT_EQ(ComMethod::ReadRichText("Buy!@%d coins!@[icon_gold]now"),
              (std::vector<RichTextPiece>{{"Buy"}, {"%d coins", true}, {"[icon_gold]"}, {"now"}}));
    EXPECT_EQ(ComMethod::ReadRichText("!@100%!@[icon"), (std::vector<RichTextPiece>{{"100%"}, {"[icon"}}));
}

TEST(TypedText, FallsIntoRunsOfEmojiAndLetters) {
    std::vector<std::string> runs;
    EXPECT_FALSE(BaseCommUI::splitEmoji("", runs));
    EXPECT_FALSE(BaseCommUI::splitEmoji("hi\U0001F600\u2764yo", runs));
    EXPECT_THAT(runs, ElementsAre("hi", "\U0001F600\u2764", "yo"));
    EXPECT_TRUE(BaseCommUI::splitEmoji("\U0001F600", runs));

    runs.clear();
    std::string mixture;
    for (int i = 0; i < 100; ++i) mixture += "a\u2600";
    BaseCommUI::splitEmoji(mixture, runs);
    EXPECT_THAT(runs, SizeIs(60)) << "each becomes a label";
    EXPECT_EQ(std::accumulate(runs.begin(), runs.end(), std::string()), mixture);

    for (const char* other : {"\u2800", "\U0001FA70", "\u00E9", "a", ""})
        EXPECT_FALSE(BaseCommUI::isEmoji(other));
    EXPECT_TRUE(BaseCommUI::isChinese("\u4E00") && BaseCommUI::isChinese("\u9FA5"));
    EXPECT_FALSE(BaseCommUI::isChinese("\u9FA6") || BaseCommUI::isChinese("\u3042"));
}
