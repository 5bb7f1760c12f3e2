// MD5, SHA-256, AES and DES as the game's servers and stored files use them. The algorithms are libcrypto's;
// the buffer format and the keys are the game's own. Any thread may call these.
#pragma once

#include <optional>
#include <string>
#include <string_view>

// The digest as 32 lower-case hexadecimal digits.
std::string MakeMD5(std::string_view data);
// The digest as 64 upper-case ones.
std::string MakeSHA256(std::string_view data);
// That of a file of any size; empty if it can't be read.
std::string MakeFileSHA256(const std::string& path);

// AES under the key of the settings, in the format below. `keyLength` is the length of the key that the
// caller believes in: it only selects how the settings make the key, so peers must use the same (15 and less,
// or more).
std::string aes_enc_r(std::string_view plain, size_t keyLength);
// Nothing if it's shorter than a block.
std::optional<std::string> aes_dec_r(std::string_view cipher, size_t keyLength);

// The format: a start block, the text in chained blocks, and a last one that overlaps the one before it, so
// that the result is always 16 bytes longer. It has no checksum: a wrong key gives garbage. Keys have 16, 24
// or 32 bytes; with any other there is no result.
std::optional<std::string> EncryptBuffer(std::string_view plain, std::string_view key);
std::optional<std::string> DecryptBuffer(std::string_view cipher, std::string_view key);

// DES texts of the name service, in ECB mode under the first 8 bytes of the key. Mode 0 encrypts and fills
// the last block with bytes that tell their number. Mode 1 decrypts up to the first byte below 0x10, that is
// without the filling; other modes leave it there.
std::string DES_Encrypt(std::string_view text, std::string_view key, int mode);

// DES, or triple DES for keys of 16 and 24 bytes. `blocks` are whole ones of 8 bytes, chained from `start`
// unless that is empty. Nothing if a size is wrong.
std::optional<std::string> DesBlocks(std::string_view blocks, std::string_view key, bool encrypt,
                                     std::string_view start = {});
