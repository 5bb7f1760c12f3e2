#include <gtest/gtest.h>

#include "common/Sums.h"

TEST(Sums, StopAtTheEndsOfTheRange) {
    EXPECT_EQ(Plus(INT64_MAX, 1), INT64_MAX);
    EXPECT_EQ(Plus(-2, INT64_MIN), INT64_MIN);
    EXPECT_EQ(Minus(INT64_MAX - 3, -922), INT64_MAX);
    EXPECT_EQ(Minus(-2, INT64_MAX), INT64_MIN);
    EXPECT_EQ(Times(INT64_MIN, -1), INT64_MAX);
    EXPECT_EQ(Times(INT64_MAX, -2), INT64_MIN);
    EXPECT_EQ(Minus(Plus(Times(-5, 3), 20), 7), -2);
}
