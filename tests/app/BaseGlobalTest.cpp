#include "app/BaseGlobal.h"

#include "framework/framework.h"
#include "tests/kit/GameTest.h"

namespace {

using std::string;

TEST(BaseGlobalTexts, FindWhatStandsBetweenMarks) {
    const string json = R"({"a":"x","b":"y"})";
    EXPECT_EQ(BaseGlobal::GetJSON("a", json), "x");
    EXPECT_EQ(BaseGlobal::GetJSON("b", json), "y");
    EXPECT_EQ(BaseGlobal::GetJSON("c", json), "");
    EXPECT_EQ(BaseGlobal::GetJSON("City", R"({"City":"","Street":"x"})"), "");
    EXPECT_EQ(BaseGlobal::GetXML("b", "<a>1</a><b>2</b>"), "2");
    EXPECT_EQ(BaseGlobal::GetXML("a", "<a>1"), "");
    EXPECT_EQ(BaseGlobal::GetOtherCount("url=", "&", R"(url=http:\/\/x&)"), "http://x");
}

TEST(BaseGlobalNumbers, DistanceIsInKilometres) {
    EXPECT_NEAR(BaseGlobal::GetDistance(106.8, -6.2, 112.75, -7.25), 667, 5);  // Jakarta to Surabaya
    EXPECT_EQ(BaseGlobal::GetDistance(106.8, -6.2, 106.8, -6.2), 0);
}

TEST(BaseGlobalNumbers, OnlyWeightedIndexesAreDrawn) {
    for (int draw = 0; draw < 50; ++draw) EXPECT_EQ(BaseGlobal::CheckRateFatalIndex({0, 5, 0}), 1);
    EXPECT_EQ(BaseGlobal::CheckRateFatalIndex({0, 0}), 0);
}

TEST(BaseGlobalNumbers, AmountsShowThatTheyAreMoreThanWholeThousands) {
    const std::pair<int64_t, const char*> amounts[] = {{1'000'000, "1M"},
                                                       {1'005'000, "1.0M"},
                                                       {1'050'000, "1.05M"},
                                                       {1'200'000, "1.2M"},
                                                       {1'234'567, "1.23M"}};
    for (const auto& [amount, text] : amounts) EXPECT_EQ(BaseGlobal::GetMonyString(amount), text);
}

class BaseGlobalFiles : public GameTest {};

TEST_F(BaseGlobalFiles, AreWrittenListedAndRemoved) {
    ASSERT_TRUE(BaseGlobal::WriteBinaryFiles("mail/7/1.dat", AsBytes("one")));
    ASSERT_TRUE(BaseGlobal::WriteBinaryFiles("mail/index", AsBytes("two")));
    const string folder = writable.Path() + "mail/";
    EXPECT_EQ(BaseGlobal::GetDirAllFolder("mail", false), std::vector{folder + "7"});
    EXPECT_EQ(BaseGlobal::GetDirAllFiles(folder, true), (std::vector{folder + "7", folder + "index"}));
    EXPECT_EQ(BaseGlobal::removeDir("mail", false), 0);
    EXPECT_TRUE(BaseGlobal::GetDirAllFiles("mail", false).empty());
    EXPECT_EQ(BaseGlobal::removeDir("", true), -1);
}

TEST_F(BaseGlobalFiles, ALabelIsCutUntilItFits) {
    RefPtr<Label> label = Label::createWithSystemFont("a rather long name", "Arial", 20);
    const float whole = label->getContentSize().width;
    BaseGlobal::CutTTFWidth(label, whole);
    EXPECT_EQ(label->getString(), "a rather long name");
    BaseGlobal::CutTTFWidth(label, whole / 2);
    EXPECT_LE(label->getContentSize().width, whole / 2);
    EXPECT_TRUE(label->getString().starts_with("a rat") && label->getString().ends_with(".."))
        << label->getString();
}

}  // namespace
