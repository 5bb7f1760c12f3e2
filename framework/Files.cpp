/*
 * Judges and cuts names and paths by their characters alone, without looking at the disk.
 */
#include "framework/Files.h"

#include <algorithm>

#include "framework/Text.h"

bool IsPlainFileName(std::string_view name) {
    const bool harmless = std::all_of(name.begin(), name.end(), [](char letter) {
        // Without the cast, bytes from 0x80 up, as in UTF-8, would be negative and refused where
        // char is signed.
        return letter != '/' && letter != '\\' && static_cast<unsigned char>(letter) >= 0x20;
    });
    return harmless && !name.empty() && name != "." && name != "..";
}

std::string FileNameOfUrl(std::string_view url) {
    // The query is cut first, as it may hold slashes: "a/b.zip?x=/c" gives "b.zip".
    const std::string_view path = url.substr(0, url.find_first_of("?#"));
    return std::string(path.substr(path.find_last_of("/\\") + 1));
}

bool StaysInFolder(std::string_view path) {
    constexpr std::string_view kSlashes = "/\\";
    if (path.empty() || path.find_first_of(kSlashes) == 0) return false;
    return std::ranges::all_of(SplitAtAny(path, kSlashes),
                               [](const std::string& step) { return step == "." || IsPlainFileName(step); });
}
