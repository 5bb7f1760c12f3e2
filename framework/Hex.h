// Bytes written as hexadecimal digits, two a byte, the high half first.
#pragma once

#include <string>
#include <string_view>

// Upper-case digits.
std::string CharArrayToHexString(std::string_view bytes);
// Lower-case digits.
std::string des_CharArrayToHexString(std::string_view bytes);

// Reads digits of either case into `bytes`. False if their number is odd, or at the first character that is
// no digit; `bytes` then holds what came before it.
bool HexStringToCharArray(std::string_view digits, std::string& bytes);
// The same for what a server has printed, which may end with white space.
bool ReadHexReply(std::string_view reply, std::string& bytes);
