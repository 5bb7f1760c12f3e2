// What players type into a chat, made fit for others to read.
#pragma once

#include <string>
#include <string_view>

// Without empty lines, and with five lines at most.
std::string WithFewLines(std::string_view text);
// The first so many characters; nothing if those are all spaces.
std::string BeginningUnlessBlank(std::string_view text, int characters);
