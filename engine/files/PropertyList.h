// Property lists: XML with the elements plist, dict, key, array, string, integer, real, true, false, date and
// data.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

// The value inside the list; null if any of the text is damaged or it's nested too deeply. Dates and data
// stay texts as they're written.
Value ParsePropertyList(std::string_view text);

std::string WritePropertyList(const Value& value);

}  // namespace engine
