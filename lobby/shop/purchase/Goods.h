// What purchases are for, beside the amounts that the server tells.
#pragma once

#include <string>

// Goods are a name from the table in Goods.cpp and its values, such as "pass 934". They stand in the record
// of a purchase, since that may be credited when its window has gone, or even in a later run.
//
// Writes them into the player's records, or has the server tell what he has now.
void BookGoods(const std::string& goods);

// Those of what he has paid for elsewhere.
inline constexpr const char* kUnknownGoods = "unknown";
