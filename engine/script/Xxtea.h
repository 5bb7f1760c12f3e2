// The block cipher of encrypted script files.
#pragma once

#include <string>
#include <string_view>

namespace engine {

// XXTEA with a 128-bit key: the key text's first 16 bytes, filled up with zeros. The text's length is
// enciphered with it, behind the last word.
std::string encryptXxtea(std::string_view text, std::string_view key);
// Empty if these bytes weren't made with this key.
std::string decryptXxtea(std::string_view cipher, std::string_view key);

}  // namespace engine
