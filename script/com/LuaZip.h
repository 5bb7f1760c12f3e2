// Archives, for scripts.
#pragma once

#include <filesystem>
#include <string>

#include "framework/PZUnZip.h"

namespace common_ns {

class LuaZip {
public:
    LuaZip() = delete;
    // For scripts a missing archive is no failure.
    static bool uncompress(const std::string& archive, const std::string& folder) {
        std::error_code error;
        return !std::filesystem::exists(archive, error) || PZUnZip::UnZip(archive, folder) == PZUnZip::kDone;
    }
};

}  // namespace common_ns
