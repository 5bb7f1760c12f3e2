#include "framework/PZEncImageLoader.h"

#include "framework/Bytes.h"
#include "framework/Text.h"
#include "framework/framework.h"
#include "settings.h"

namespace {

struct Head {
    char szMagic[4];
    int32_t iVersion;
    int32_t iUnused;
};
static_assert(sizeof(Head) == 12);

constexpr int32_t kVersion = 2000;

bool IsScrambled(std::string_view file) {
    if (file.size() <= sizeof(Head)) return false;
    Head head;
    std::memcpy(&head, file.data(), sizeof(head));
    const std::string_view magic(head.szMagic, sizeof(head.szMagic));
    return (magic == "rwvu" || magic == "vorn") && head.iVersion == kVersion;
}

}  // namespace

std::optional<std::string> PZEncImageLoader::GetImageData(const std::string& path) {
    std::optional<std::string> file = FileUtils::getInstance()->getDataFromFile(path);
    if (!file || !IsScrambled(*file)) return file;
    static const size_t stride = std::max(ToInt(settings::imageScrambleStride), 1);
    static const char mask = static_cast<char>(ToInt(settings::imageScrambleByte));
    file->erase(0, sizeof(Head));
    for (size_t at = 0; at < file->size(); at += stride) (*file)[at] ^= mask;
    return file;
}

bool PZEncImageLoader::IsEncImage(const std::string& path) {
    const std::optional<std::string> file = FileUtils::getInstance()->getDataFromFile(path);
    return file && IsScrambled(*file);
}
