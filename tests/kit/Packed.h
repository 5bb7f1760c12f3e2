// Messages as they travel: Packed(int32_t{3}, FixedText<20>("Ann"), record).
#pragma once

#include <string>
#include <string_view>
#include <type_traits>

#include "framework/Bytes.h"

inline void AppendPacked(std::string& out, std::string_view text) { out += text; }

template <class Record>
    requires std::is_trivially_copyable_v<Record> && (!std::is_convertible_v<Record, std::string_view>)
void AppendPacked(std::string& out, const Record& record) {
    out += AsText(RecordBytes(record));
}

// A text in a field of fixed width is packed with its zeros.
template <size_t N>
void AppendPacked(std::string& out, const FixedText<N>& text) {
    out.append(text.szText, N);
}

template <class... Parts>
std::string Packed(const Parts&... parts) {
    std::string result;
    (AppendPacked(result, parts), ...);
    return result;
}
