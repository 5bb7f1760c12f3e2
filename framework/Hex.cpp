/*
 * Converts between bytes and hexadecimal digits, with one shared routine for writing either case
 * and a strict reader.
 */
#include "framework/Hex.h"

#include <charconv>

namespace {

std::string ToDigits(std::string_view bytes, const char* digits) {
    std::string text;
    text.reserve(bytes.size() * 2);
    // Must be unsigned: a negative char would give a negative index after the shift.
    for (const unsigned char byte : bytes) {
        text += digits[byte >> 4];
        text += digits[byte & 15];
    }
    return text;
}

}  // namespace

std::string CharArrayToHexString(std::string_view bytes) { return ToDigits(bytes, "0123456789ABCDEF"); }
std::string des_CharArrayToHexString(std::string_view bytes) { return ToDigits(bytes, "0123456789abcdef"); }

bool HexStringToCharArray(std::string_view digits, std::string& bytes) {
    bytes.clear();
    if (digits.size() % 2 != 0) return false;
    for (; !digits.empty(); digits.remove_prefix(2)) {
        unsigned char byte = 0;
        // Both characters must be used up: "7G" stops after the 7 and fails.
        if (std::from_chars(digits.data(), digits.data() + 2, byte, 16).ptr != digits.data() + 2)
            return false;
        bytes += static_cast<char>(byte);
    }
    return true;
}

bool ReadHexReply(std::string_view reply, std::string& bytes) {
    // If all is white space, npos + 1 is 0, and the empty text gives no bytes and true.
    return HexStringToCharArray(reply.substr(0, reply.find_last_not_of(" \t\r\n") + 1), bytes);
}
