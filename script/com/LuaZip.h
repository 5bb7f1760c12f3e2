// Archives, for scripts.
#pragma once

#include <filesystem>
#include <string>

#include "framework/PZUnZip.h"
#include "framework/Paths.h"

namespace common_ns {

class LuaZip {
public:
    LuaZip() = delete;
    // For scripts a missing archive is no failure.
    static bool uncompress(const std::string& archive, const std::string& folder) {
        std::error_code error;
        return PZUnZip::UnZip(archive, folder) == PZUnZip::kDone ||
               !std::filesystem::exists(WithSlashes(archive), error);
    }
};

}  // namespace common_ns
