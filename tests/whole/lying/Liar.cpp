/*
 * Builds false message bodies out of 4-byte numbers and 20-byte amounts. About chooses between a
 * body made from nothing, a truth cut short and a truth with some fields replaced; the wrong
 * fields come from small tables of awkward values. Each choice draws on the one seeded generator,
 * so an added or reordered draw changes all lies after it.
 */
#include "tests/whole/lying/Liar.h"

#include <cctype>

#include "tests/kit/Packed.h"

namespace {

constexpr size_t kNumberSize = sizeof(int32_t), kAmountSize = 20;

// The byte before must not be a digit, or the rest of a long amount would pass for a new one.
bool BeginsAmount(const std::string& body, size_t at) {
    const auto isDigit = [&](size_t place) { return std::isdigit(static_cast<uint8_t>(body[place])); };
    return at + kAmountSize <= body.size() && isDigit(at) && isDigit(at + 1) && (at == 0 || !isDigit(at - 1));
}

}  // namespace

std::string Liar::WrongNumber() {
    constexpr int32_t kWrong[] = {-1,  -2,        7,          12,        31,         99,       101,
                                  255, 1'000'000, -1'000'000, INT32_MAX, 0x01010101, INT32_MIN};
    return Packed(Below(2) ? static_cast<int32_t>(Below(5)) : kWrong[Below(std::size(kWrong))]);
}

std::string Liar::WrongAmount() {
    constexpr const char* kWrong[] = {"0",           "-5",       "9223372036854775807", "-922337203685477580",
                                      "%s%n%d\xff{", "1,,2|3#4", "3|2|80,92#1#5",       "4294967296"};
    return Packed(FixedText<kAmountSize>(kWrong[Below(std::size(kWrong))]));
}

std::string Liar::Invented(size_t size) {
    // With 1 each field is wrong, with 6 about one in six.
    const size_t wildness = 1 + Below(6);
    std::string body;
    while (body.size() < size) {
        if (Below(wildness) != 0) {
            body += Packed(static_cast<int32_t>(Below(4)));
        } else {
            body += Below(8) ? WrongNumber() : WrongAmount();
        }
    }
    // The last field may overshoot: an amount begun at byte 60 of 64 ends at 80.
    return body.substr(0, size);
}

std::string Liar::Garbled(const std::string& truth) {
    // 2, 4 or 8: one number in so many is replaced, on average.
    const size_t rarity = 2 << Below(3);
    std::string body = truth;
    for (size_t at = 0; at + kNumberSize <= body.size(); at += kNumberSize) {
        if (Below(rarity) != 0) continue;
        const std::string wrong = BeginsAmount(truth, at) ? WrongAmount() : WrongNumber();
        body.replace(at, wrong.size(), wrong);
    }
    // Works with the offsets of `truth`, so the replacements above must keep the length. c_str()
    // ends each address at its zero byte.
    for (size_t at = truth.find("http"); at != std::string::npos; at = truth.find("http", at + 1)) {
        const std::string address = truth.c_str() + at;
        body.replace(at, address.size(), address);
    }
    return body;
}

std::string Liar::About(const std::string& truth) {
    constexpr size_t kLongest = 3000;
    if (truth.empty() || Below(6) == 0) return Invented(Below(kLongest));
    return Below(6) == 0 ? Cut(truth) : Garbled(truth);
}
