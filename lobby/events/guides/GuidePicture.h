// Where the pictures of guides lie.
#pragma once

#include <string>

#include "common/pieces/Pieces.h"
#include "framework/Files.h"

// The downloaded file of that name, or else the shipped one. Empty if there is none, or if it's no plain
// name.
inline std::string FindGuidePicture(const std::string& name) {
    if (!IsPlainFileName(name)) return {};
    const std::string file = FindPicture(name).name;
    return FileUtils::getInstance()->isFileExist(file) ? file : std::string();
}
