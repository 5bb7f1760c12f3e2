// Texts broken into lines by the room that they take on the screen.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// The lines of a text in a system font. A line ends with the character that made it wider than `maxWidth`.
std::vector<std::string> CutString(std::string_view text, float maxWidth, float fontSize,
                                   const std::string& font);

// How many lines the first paragraph needs in Arial if none may be wider than `maxWidth`. No code calls it at
// present.
int StringLineBreak(std::string_view text, float maxWidth, float fontSize);
