#include "framework/FormatText.h"

#include <gtest/gtest.h>

TEST(FormatText, FillsOnlyWhatFits) {
    struct Case {
        std::string result, expected;
    };
    const Case cases[] = {
        {FormatText("%s wins %lld coins", "Ann", int64_t{5'000'000'000}), "Ann wins 5000000000 coins"},
        {FormatText("%d%% of %s", 50, "100"), "50% of 100"},
        {FormatText("%05d|%-4d|%.2f", 42, 7, 1.005), "00042|7   |1.00"},
        {FormatText("%s and %s", "one"), "one and %s"},
        {FormatText("%n%d %*d", 1, 2), "%n1 %*d"},
        {FormatText("%d", "text"), "%d"},
        {FormatText("%999999999d", 1).substr(60), "   1"},
        {FormatText("ends with %"), "ends with %"},
    };
    for (const Case& c : cases) EXPECT_EQ(c.result, c.expected);
}
