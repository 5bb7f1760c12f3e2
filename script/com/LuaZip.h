// Archives, for scripts.
#pragma once

#include <string>

#include "framework/PZUnZip.h"

namespace common_ns {

class LuaZip {
public:
    LuaZip() = delete;
    static bool uncompress(const std::string& archive, const std::string& folder) {
        return PZUnZip::UnZip(archive, folder) == PZUnZip::kDone;
    }
};

}  // namespace common_ns
