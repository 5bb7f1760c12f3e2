#include <gtest/gtest.h>

#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "tests/kit/TempFolder.h"

namespace {

class TimeText : public testing::Test {
protected:
    void SetUp() override { UseZone("WIB-7"); }  // seven hours ahead of UTC
    void TearDown() override { UseZone("UTC"); }
    static void UseZone(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
};

constexpr int64_t kMoment = 1709597289;  // 5 March 2024, 00:08:09 UTC

}  // namespace

TEST_F(TimeText, ShowsLocalDatesInEveryStyle) {
    const char* const expected[] = {"2024-03-05 07:08:09",
                                    "2024-03-05",
                                    "07:08",
                                    "2024-03-05 07:08",
                                    "2024-03-05-07-08-09",
                                    "03.05",
                                    "03-05",
                                    "05/03/2024 07:08",
                                    "05/03/2024",
                                    "05/03/2024 07:08:09",
                                    "2024-03-05 07:08:09"};
    for (int style = 0; style <= 10; ++style)
        EXPECT_EQ(ComMethod::TimeToString(kMoment, style), expected[style]);
    EXPECT_EQ(ComMethod::GetDayTime(kMoment), kMoment - 7 * 3600 - 8 * 60 - 9);
}

TEST_F(TimeText, ReadsBackWhatItShowsInSummerAndWinter) {
    UseZone("CET-1CEST,M3.5.0,M10.5.0/3");
    for (int64_t moment : {kMoment, kMoment + 120 * 86400}) {
        EXPECT_EQ(ComMethod::StringToGMTime(ComMethod::TimeToString(moment, 0)), moment);
    }
    // On 31 March 2024 the clocks went from 2 to 3.
    EXPECT_EQ(ComMethod::TimeToString(ComMethod::GetDayTime(1711886400), 0), "2024-03-31 00:00:00");
    for (const char* text : {"", "2024-03-05", "soon", "-2147483648-01-01 00:00:00"})
        EXPECT_EQ(ComMethod::StringToGMTime(text), 0) << text;
}

TEST_F(TimeText, CountsDown) {
    struct Case {
        int seconds;
        const char *minutes, *spelled, *hours, *days, *left;
    };
    const Case cases[] = {
        {-5, "00:00", "00j 00m 00d", "00:00:00", "00:00:00", "00:00"},
        {59, "00:59", "00j 00m 59d", "00:00:59", "00:00:59", "00:59"},
        {3599, "59:59", "00j 59m 59d", "00:59:59", "00:59:59", "59:59"},
        {3600, "60:00", "01j 00m 00d", "01:00:00", "01:00:00", "01:00:00"},
        {86399, "1439:59", "23j 59m 59d", "23:59:59", "23:59:59", "23:59:59"},
        {86400, "1440:00", "1h 00j 00m 00d", "24:00:00", "1 Hari", "24:00:00"},
        {360000, "6000:00", "4h 04j 00m 00d", "100:00:00", "4 Hari", "100:00:00"},
    };
    for (const Case& c : cases) {
        EXPECT_EQ(ComMethod::GetClockString(c.seconds, 0), c.minutes);
        EXPECT_EQ(ComMethod::GetClockString(c.seconds, 2), c.spelled);
        EXPECT_EQ(ComMethod::GetClockString(c.seconds, 3), c.hours);
        EXPECT_EQ(ComMethod::GetNewClockString(c.seconds), c.days);
        EXPECT_EQ(ComMethod::GetLeftTimeString(c.seconds), c.left);
    }
    EXPECT_EQ(ComMethod::GetClockString(86399, 1), "23:59:59");
    const TempFolder folder;
    std::string lines;
    for (int line = 1; line <= 150; ++line) lines += std::to_string(line) + "th\r\n";
    ASSERT_TRUE(g_szBaseText.Load(folder.Write("texts.conf", lines)));
    EXPECT_EQ(ComMethod::GetClockString(2 * 86400, 1), "2 149th");
    EXPECT_EQ(ComMethod::GetClockString(5, 4), "");
}
