// What players become by their purchases: 0 is no VIP, and this the last level.
#pragma once

inline constexpr int kHighestVip = 5;
