// Bytes as text: the standard Base64 alphabet with "=" at the end, no line breaks.
#pragma once

#include <optional>
#include <string>

#include "framework/Bytes.h"

std::string ToBase64(Bytes bytes);

// Nothing when the text isn't whole Base64.
std::optional<std::string> FromBase64(std::string_view text);
