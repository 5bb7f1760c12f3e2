// JSON from outside.
#pragma once

#include <rapidjson/document.h>

#include <string_view>

namespace engine {

// Reads a text into `document`. False if it's damaged, or nested deeper than any text of the game, which
// would exhaust the stack of whoever walks through it; `document` is then null.
bool ParseJson(std::string_view text, rapidjson::Document& document);

}  // namespace engine
