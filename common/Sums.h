// Calculating with amounts that a server tells: what is beyond the range stops at its end.
#pragma once

#include <cstdint>

inline int64_t Plus(int64_t amount, int64_t more) {
    int64_t sum = 0;
    if (!__builtin_add_overflow(amount, more, &sum)) return sum;
    return more > 0 ? INT64_MAX : INT64_MIN;
}

inline int64_t Minus(int64_t amount, int64_t less) {
    int64_t rest = 0;
    if (!__builtin_sub_overflow(amount, less, &rest)) return rest;
    return less < 0 ? INT64_MAX : INT64_MIN;
}

inline int64_t Times(int64_t amount, int64_t factor) {
    int64_t product = 0;
    if (!__builtin_mul_overflow(amount, factor, &product)) return product;
    return (amount < 0) == (factor < 0) ? INT64_MAX : INT64_MIN;
}
