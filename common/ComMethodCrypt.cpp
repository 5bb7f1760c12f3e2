#include "common/ComMethod.h"
#include "engine/files/FileUtils.h"
#include "framework/Ciphers.h"
#include "framework/Hex.h"
#include "framework/PZUnZip.h"

namespace {

constexpr std::string_view strAesPre = "|!|";
constexpr size_t kLongestText = 2048;  // plain or encrypted

}  // namespace

std::string ComMethod::GetAesEncHexStr(const std::string& text, const std::string& key) {
    if (text.starts_with(strAesPre)) return text;
    const std::string cipher = aes_enc_r(text, key.size());
    if (cipher.empty() || cipher.size() > kLongestText) return {};
    return std::string(strAesPre) + des_CharArrayToHexString(cipher);
}

std::string ComMethod::GetAesDecByHex(const std::string& text, const std::string& key) {
    if (!text.starts_with(strAesPre)) return text;
    std::string cipher;
    if (!HexStringToCharArray(std::string_view(text).substr(strAesPre.size()), cipher)) return {};
    if (cipher.size() > kLongestText) return {};
    const std::string plain = aes_dec_r(cipher, key.size()).value_or(std::string());
    return plain.substr(0, plain.find('\0'));
}

bool ComMethod::IsEncodeFile(const std::string& path) {
    const std::string content = engine::FileUtils::getInstance()->getStringFromFile(path);
    return content.size() >= 10 && content.starts_with("HEXMODE|");
}

int ComMethod::UnZip(const std::string& archive, const std::string& folder) {
    return PZUnZip::UnZip(archive, folder);
}

int ComMethod::GetZipInfo(const std::string& archive, std::vector<std::string>& names) {
    return PZUnZip::ListEntries(archive, names);
}

bool ComMethod::UnZipFinish(const std::string& archive, const std::string& folder) {
    return PZUnZip::IsUnpacked(archive,
                               folder.empty() ? engine::FileUtils::getInstance()->getWritablePath() : folder);
}
