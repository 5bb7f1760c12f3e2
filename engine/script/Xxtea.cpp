/*
 * Enciphers and deciphers texts with XXTEA. The text is copied into 32-bit words with its length
 * as the last one, and each round changes every word by a mix of its two neighbours, the key and a
 * running sum. Deciphering takes the same steps backwards, then uses the length to check the
 * result and cut off the padding.
 */
#include "engine/script/Xxtea.h"

#include <array>
#include <cstdint>
#include <cstring>
#include <vector>

namespace engine {
namespace {

constexpr uint32_t kDelta = 0x9e3779b9;
using Key = std::array<uint32_t, 4>;

// Words are little-endian, as on every device that this runs on.
Key makeKey(std::string_view text) {
    Key key{};
    std::memcpy(key.data(), text.data(), std::min(text.size(), sizeof(key)));
    return key;
}

uint32_t mix(const Key& key, uint32_t sum, uint32_t before, uint32_t after, size_t place) {
    return (((before >> 5) ^ (after << 2)) + ((after >> 3) ^ (before << 4))) ^
           ((sum ^ after) + (key[(place & 3) ^ ((sum >> 2) & 3)] ^ before));
}

// Short texts get more rounds: 2 words take 32, 53 or more take 6. Both callers pass at least 2
// words, so this never divides by zero.
uint32_t rounds(size_t words) { return 6 + 52 / static_cast<uint32_t>(words); }

}  // namespace

std::string encryptXxtea(std::string_view text, std::string_view keyText) {
    if (text.empty()) return {};
    const Key key = makeKey(keyText);
    // Rounded up, plus one for the length: 5 bytes take 2 + 1 words, and the 3 spare bytes stay
    // zero.
    std::vector<uint32_t> words((text.size() + 3) / 4 + 1);
    std::memcpy(words.data(), text.data(), text.size());
    words.back() = static_cast<uint32_t>(text.size());

    const size_t last = words.size() - 1;
    uint32_t sum = 0;
    for (uint32_t round = rounds(words.size()); round > 0; --round) {
        sum += kDelta;
        // Works in place: the word before is already new, the one after still old, so the order
        // matters.
        for (size_t i = 0; i <= last; ++i) {
            words[i] += mix(key, sum, words[i ? i - 1 : last], words[i < last ? i + 1 : 0], i);
        }
    }
    return {reinterpret_cast<const char*>(words.data()), words.size() * 4};
}

std::string decryptXxtea(std::string_view cipher, std::string_view keyText) {
    if (cipher.size() < 8 || cipher.size() % 4 != 0) return {};
    const Key key = makeKey(keyText);
    std::vector<uint32_t> words(cipher.size() / 4);
    std::memcpy(words.data(), cipher.data(), cipher.size());

    const size_t last = words.size() - 1;
    // Unsigned wrapping brings the sum back to exactly 0 after as many steps as there were rounds.
    for (uint32_t sum = rounds(words.size()) * kDelta; sum != 0; sum -= kDelta) {
        for (size_t i = last + 1; i-- > 0;) {
            words[i] -= mix(key, sum, words[i ? i - 1 : last], words[i < last ? i + 1 : 0], i);
        }
    }
    const size_t length = words.back();
    // The length must end within the last text word: with 2 of them, only 5 to 8 pass.
    if (length > last * 4 || length + 4 <= last * 4) return {};
    return {reinterpret_cast<const char*>(words.data()), length};
}

}  // namespace engine
