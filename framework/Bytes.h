// Bytes from outside: how they are read into records without ever reading past their end.
#pragma once

#include <cstdint>
#include <cstring>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

// Received bytes that somebody else owns; they live as long as the call that hands them over.
using Bytes = std::span<const uint8_t>;

inline Bytes AsBytes(std::string_view text) {
    return {reinterpret_cast<const uint8_t*>(text.data()), text.size()};
}
inline std::string_view AsText(Bytes bytes) {
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}
// The bytes of a record, to send them.
template <class Record>
    requires std::is_trivially_copyable_v<Record>
Bytes RecordBytes(const Record& record) {
    return {reinterpret_cast<const uint8_t*>(&record), sizeof(Record)};
}

// The longest beginning of `text` that has at most `most` bytes and ends between two UTF-8 characters.
std::string_view CutAtCharacter(std::string_view text, size_t most);

// A text inside a record. It lies in memory like char[N], always ends within it and never ends inside
// a character.
template <size_t N>
struct FixedText {
    char szText[N] = {};

    FixedText() = default;
    FixedText(std::string_view text) { Set(text); }
    FixedText(const char* text) { Set(text ? std::string_view(text) : std::string_view()); }

    void Set(std::string_view text) {
        const std::string_view kept = CutAtCharacter(text.substr(0, text.find('\0')), N - 1);
        std::memset(szText, 0, N);
        std::memcpy(szText, kept.data(), kept.size());
    }
    // At most N - 1 characters, even if the sender forgot the final zero.
    std::string_view View() const { return {szText, strnlen(szText, N - 1)}; }
    std::string Text() const { return std::string(View()); }
    bool Empty() const { return szText[0] == '\0'; }
    void Clear() { std::memset(szText, 0, N); }

    operator std::string_view() const { return View(); }
    friend bool operator==(const FixedText& left, std::string_view right) { return left.View() == right; }
};

// Logs a message that was dropped because it is too short.
void LogShortRecord(const char* record, size_t have, size_t need);

// Reads a record from the front of a message; nothing (and a line in the log) when the message is
// shorter than the record. Where older servers may send less, `least` names the least length, and the
// missing rest reads as 0.
template <class Record>
    requires std::is_trivially_copyable_v<Record>
std::optional<Record> ReadRecord(Bytes message, size_t least = sizeof(Record)) {
    if (message.size() < least) {
        LogShortRecord(__PRETTY_FUNCTION__, message.size(), least);
        return std::nullopt;
    }
    std::optional<Record> record(std::in_place);
    std::memset(static_cast<void*>(&*record), 0, sizeof(Record));
    std::memcpy(static_cast<void*>(&*record), message.data(), std::min(message.size(), sizeof(Record)));
    return record;
}

// Walks through a message of several fields and records. Reading past the end gives zeros, empty texts
// and nothing else, and `Ok` tells it afterwards.
class ByteReader {
public:
    explicit ByteReader(Bytes bytes) : m_bytes(bytes) {}

    template <class Value>
        requires std::is_trivially_copyable_v<Value>
    Value Read() {
        Value value{};
        const Bytes part = Take(sizeof(Value));
        if (part.size() == sizeof(Value)) std::memcpy(static_cast<void*>(&value), part.data(), sizeof(Value));
        return value;
    }
    // A text field of fixed width; it ends at its first zero.
    std::string ReadText(size_t width);
    // The next `count` bytes, or none if there are fewer.
    Bytes Take(size_t count);
    void Skip(size_t count) { Take(count); }
    void Seek(size_t position);

    size_t Position() const { return m_position; }
    size_t Left() const { return m_bytes.size() - m_position; }
    bool Ok() const { return m_ok; }

private:
    Bytes m_bytes;
    size_t m_position = 0;
    bool m_ok = true;
};
