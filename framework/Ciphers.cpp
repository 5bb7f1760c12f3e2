#include "framework/Ciphers.h"

#include <openssl/evp.h>

#include <algorithm>
#include <fstream>
#include <memory>
#include <stdexcept>

#include "engine/core/Log.h"
#include "framework/Hex.h"
#include "framework/Text.h"
#include "settings.h"

namespace {

constexpr size_t kAesBlock = 16;
constexpr size_t kDesBlock = 8;

const unsigned char* Raw(std::string_view bytes) {
    return reinterpret_cast<const unsigned char*>(bytes.data());
}

// Appends as many bytes as there are in `blocks`, which are whole. libcrypto refuses only when memory has run
// out.
void AppendBlocks(std::string& result, const EVP_CIPHER* cipher, std::string_view key, std::string_view start,
                  bool encrypt, std::string_view blocks) {
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    const size_t before = result.size();
    result.resize(before + blocks.size());
    auto* const out = reinterpret_cast<unsigned char*>(result.data() + before);
    int written = 0;
    const bool done =
        context &&
        EVP_CipherInit_ex(context.get(), cipher, nullptr, Raw(key), start.empty() ? nullptr : Raw(start),
                          encrypt) &&
        EVP_CIPHER_CTX_set_padding(context.get(), 0) &&
        EVP_CipherUpdate(context.get(), out, &written, Raw(blocks), static_cast<int>(blocks.size()));
    if (!done || static_cast<size_t>(written) != blocks.size())
        throw std::runtime_error("libcrypto refused a cipher");
}

std::string RunCipher(const EVP_CIPHER* cipher, std::string_view key, std::string_view start, bool encrypt,
                      std::string_view blocks) {
    std::string result;
    AppendBlocks(result, cipher, key, start, encrypt, blocks);
    return result;
}

struct AesCiphers {
    const EVP_CIPHER* single;
    const EVP_CIPHER* chained;
};

std::optional<AesCiphers> AesFor(std::string_view key) {
    switch (key.size()) {
        case 16: return AesCiphers{EVP_aes_128_ecb(), EVP_aes_128_cbc()};
        case 24: return AesCiphers{EVP_aes_192_ecb(), EVP_aes_192_cbc()};
        case 32: return AesCiphers{EVP_aes_256_ecb(), EVP_aes_256_cbc()};
        default: return std::nullopt;
    }
}

std::string Mixed(std::string_view text, std::string_view with) {
    std::string mixed(text);
    for (size_t at = 0; at < mixed.size(); ++at) mixed[at] ^= with[at];
    return mixed;
}

// The servers and the stored accounts depend on how this key is made.
std::string SettingsKey(size_t keyLength) {
    const bool filled = keyLength < kAesBlock;
    std::string key(settings::aesKey.substr(0, kAesBlock));
    key.resize(kAesBlock, filled ? static_cast<char>(ToInt(settings::aesFillByte)) : '\0');
    return key;
}

}  // namespace

static std::string Digest(const EVP_MD* algorithm, std::string_view data) {
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned int length = 0;
    if (!EVP_Digest(data.data(), data.size(), digest, &length, algorithm, nullptr)) {
        throw std::runtime_error("libcrypto refused a digest");
    }
    return {reinterpret_cast<const char*>(digest), length};
}

std::string MakeMD5(std::string_view data) { return des_CharArrayToHexString(Digest(EVP_md5(), data)); }

std::string MakeSHA256(std::string_view data) { return CharArrayToHexString(Digest(EVP_sha256(), data)); }

std::string MakeFileSHA256(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    bool done = context && EVP_DigestInit_ex(context.get(), EVP_sha256(), nullptr);
    std::string piece(1 << 16, '\0');
    while (done && file) {
        file.read(piece.data(), static_cast<std::streamsize>(piece.size()));
        done = EVP_DigestUpdate(context.get(), piece.data(), static_cast<size_t>(file.gcount()));
    }
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned int length = 0;
    if (!done || !file.eof() || !EVP_DigestFinal_ex(context.get(), digest, &length)) return {};
    return CharArrayToHexString({reinterpret_cast<const char*>(digest), length});
}

std::string aes_enc_r(std::string_view plain, size_t keyLength) {
    return *EncryptBuffer(plain, SettingsKey(keyLength));
}

std::optional<std::string> aes_dec_r(std::string_view cipher, size_t keyLength) {
    if (cipher.size() < kAesBlock) {
        engine::log("aes_dec_r inlen error[%zu]", cipher.size());
        return std::nullopt;
    }
    return DecryptBuffer(cipher, SettingsKey(keyLength));
}

std::optional<std::string> EncryptBuffer(std::string_view plain, std::string_view key) {
    const auto aes = AesFor(key);
    if (!aes) return std::nullopt;
    const std::string start(kAesBlock, '\0');
    const size_t overhang = plain.size() % kAesBlock;
    const std::string_view blocks = plain.substr(0, plain.size() - overhang);

    std::string result;
    result.reserve(plain.size() + 2 * kAesBlock);
    AppendBlocks(result, aes->single, key, {}, true, start);
    if (!blocks.empty()) AppendBlocks(result, aes->chained, key, start, true, blocks);
    const std::string last = result.substr(result.size() - kAesBlock);
    const std::string tail = Mixed(plain.substr(blocks.size()), blocks.empty() ? start : last);
    result.resize(result.size() - kAesBlock + overhang);
    AppendBlocks(result, aes->single, key, {}, true, last.substr(overhang) + tail);
    return result;
}

std::optional<std::string> DecryptBuffer(std::string_view cipher, std::string_view key) {
    const auto aes = AesFor(key);
    if (!aes || cipher.size() < kAesBlock) return std::nullopt;
    const size_t overhang = cipher.size() % kAesBlock;
    const std::string end = RunCipher(aes->single, key, {}, false, cipher.substr(cipher.size() - kAesBlock));

    // The last block gives back what it took of the one before it.
    std::string blocks(cipher.substr(0, cipher.size() - kAesBlock));
    blocks += end.substr(0, kAesBlock - overhang);
    const std::string start = RunCipher(aes->single, key, {}, false, blocks.substr(0, kAesBlock));
    const std::string last = blocks.substr(blocks.size() - kAesBlock);
    blocks.erase(0, kAesBlock);

    const std::string tail = Mixed(end.substr(kAesBlock - overhang), blocks.empty() ? start : last);
    return (blocks.empty() ? "" : RunCipher(aes->chained, key, start, false, blocks)) + tail;
}

std::string DES_Encrypt(std::string_view text, std::string_view key, int mode) {
    std::string exactKey(key.substr(0, kDesBlock));
    exactKey.resize(kDesBlock, '\0');
    if (mode == 0) {
        const size_t missing = kDesBlock - text.size() % kDesBlock;
        return *DesBlocks(std::string(text) + std::string(missing, static_cast<char>(missing)), exactKey,
                          true);
    }
    std::string plain = *DesBlocks(text.substr(0, text.size() / kDesBlock * kDesBlock), exactKey, false);
    const auto filling =
        std::find_if(plain.begin(), plain.end(), [](unsigned char byte) { return byte < 0x10; });
    if (mode == 1) plain.erase(filling, plain.end());
    return plain;
}

std::optional<std::string> DesBlocks(std::string_view blocks, std::string_view key, bool encrypt,
                                     std::string_view start) {
    const bool fits = blocks.size() % kDesBlock == 0 && (start.empty() || start.size() == kDesBlock) &&
                      (key.size() == kDesBlock || key.size() == 2 * kDesBlock || key.size() == 3 * kDesBlock);
    if (!fits) return std::nullopt;
    // Triple DES encrypts, decrypts and encrypts again: with three equal keys it is plain DES.
    std::string threeKeys(key);
    while (threeKeys.size() < 3 * kDesBlock) threeKeys += key.substr(0, kDesBlock);
    return RunCipher(start.empty() ? EVP_des_ede3_ecb() : EVP_des_ede3_cbc(), threeKeys, start, encrypt,
                     blocks);
}
