// The rows of the pay table on the front of the 777 machine.
#pragma once

#include "framework/framework.h"

namespace SLOTONLINE_NS {

// Three of each symbol come first, then the mixes, whose first row is the wide one.
constexpr int kFirstMixRow = 5, kRowOfS = 8, kRowOfSS = 9, kPayRows = 10;
// Their middles, in the machine.
inline constexpr Vec2 kPayRowPlaces[kPayRows] = {{-255, 263}, {-255, 226}, {-255, 188}, {83, 263},
                                                 {83, 226},   {-245, 151}, {83, 188},   {83, 151},
                                                 {364, 188},  {364, 226}};

}  // namespace SLOTONLINE_NS
