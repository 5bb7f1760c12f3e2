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
// The part of an address behind its last separator of either kind, without the query. It's still from
// outside.
std::string FileNameOfUrl(std::string_view url);
// A path from outside that leads into the folder that it's put behind, or into one below. Both kinds of slash
// separate its steps.
bool StaysInFolder(std::string_view path);
