// Whole files and plain file names.
#pragma once

#include <string_view>

#include "engine/files/Files.h"

using engine::FileReplacement;
using engine::ReadWholeFile;
using engine::ReplaceFile;

// A name from outside that may become part of a path: not empty, no separators, no "..", no control
// characters.
bool IsPlainFileName(std::string_view name);
