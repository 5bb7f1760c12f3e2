#include <gtest/gtest.h>

#include "common/ComMethod.h"
#include "common/MoneyText.h"

TEST(Money, IsWrittenInEveryStyle) {
    struct Case {
        int64_t amount;
        const char* shortText;  // style 0
        const char* grouped;    // 1 and 4
        const char* whole;      // 2
        const char* thousands;  // 5
        const char* millions;   // 6
        const char* fromTenUp;  // 7
    };
    const Case cases[] = {
        {0, "0", "0", "0", "0", "0", "0"},
        {999, "999", "999", "999", "999", "999", "999"},
        {1005, "1K", "1,005", "1K", "1K", "1005", "1005"},
        {1050, "1.05K", "1,050", "1K", "1K", "1050", "1050"},
        {1500, "1.5K", "1,500", "1K", "1K", "1500", "1500"},
        {10000, "10K", "10,000", "10K", "10K", "10000", "10K"},
        {12045, "12.04K", "12,045", "12K", "12K", "12045", "12.04K"},
        {999999, "999.99K", "999,999", "999K", "999K", "999999", "999.9K"},
        {-1234567, "-1.23M", "-1,234,567", "-1M", "-1,234K", "-1M", "-1.2M"},
        {1234567890123456, "1.23MB", "1,234,567,890,123,456", "1MB", "1,234,567,890,123K", "1,234,567,890M",
         "1.2MB"},
        {INT64_MIN, "-9.22MT", "-9,223,372,036,854,775,808", "-9MT", "-9,223,372,036,854,775K",
         "-9,223,372,036,854M", "-9.2MT"},
    };
    for (const Case& c : cases) {
        const std::string digits = std::to_string(c.amount);
        const std::string expected[] = {c.shortText, c.grouped,   c.whole,    digits,
                                        c.grouped,   c.thousands, c.millions, c.fromTenUp};
        for (int style = -1; style <= 8; ++style) {
            const bool known = style >= 0 && style <= 7;
            EXPECT_EQ(ComMethod::GetMonyString(c.amount, style, false), known ? expected[style] : digits)
                << style;
        }
    }
    EXPECT_EQ(ComMethod::GetMonyString(1234, 0, true), "+1.23K");
    EXPECT_EQ(ComMethod::GetMonyString(0, 0, true), "+0");
    EXPECT_EQ(ComMethod::GetMonyString(-1234, 0, true), "-1.23K");
    EXPECT_EQ(MoneyText(1234567, 4, false, {.separator = '.'}), "1.234.567");
}
