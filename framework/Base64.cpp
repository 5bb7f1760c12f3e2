#include "framework/Base64.h"

#include <openssl/evp.h>

std::string ToBase64(Bytes bytes) {
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // the encoder writes a zero at the end
    const int length = EVP_EncodeBlock(reinterpret_cast<uint8_t*>(text.data()), bytes.data(),
                                       static_cast<int>(bytes.size()));
    text.resize(length);
    return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
    const size_t digits = std::min(text.find('='), text.size());
    const size_t padding = text.size() - digits;
    const bool plain = std::all_of(text.begin(), text.begin() + digits, [](char c) {
        return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') || c == '+' ||
               c == '/';
    });
    if (!plain || padding > 2 || text.size() % 4 != 0 ||
        text.substr(digits) != std::string_view("==", padding)) {
        return std::nullopt;
    }
    std::string bytes(text.size() / 4 * 3, '\0');
    EVP_DecodeBlock(reinterpret_cast<uint8_t*>(bytes.data()), AsBytes(text).data(),
                    static_cast<int>(text.size()));
    bytes.resize(bytes.size() - padding);
    return bytes;
}
