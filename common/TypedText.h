// What players type: lines made fit for others to read, and ids.
#pragma once

#include <optional>
#include <string>
#include <string_view>

// Without empty lines, and with five lines at most.
std::string WithFewLines(std::string_view text);
// The first so many characters; nothing if those are all spaces.
std::string BeginningUnlessBlank(std::string_view text, int characters);
// The id of a player, with spaces around it if it was pasted; nothing unless it's all digits and can be an
// id.
std::optional<int> ParseUserId(std::string_view typed);
