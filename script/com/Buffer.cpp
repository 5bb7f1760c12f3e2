/*
 * Keeps a message as one growing run of bytes with separate read and write cursors. Every typed
 * write ends in WriteField and every typed read in ReadField, so bounds and cursor steps are
 * settled there alone. Writing leaves the read cursor where it is, so a freshly filled buffer
 * reads from its start.
 */
#include "script/com/Buffer.h"

#include <algorithm>

#include "framework/Files.h"

namespace common_ns {

Buffer::Buffer(int capacity) { m_vcData.reserve(std::clamp(capacity, 0, kMostBytes)); }

Buffer* Buffer::create(Bytes message) {
    auto* buffer = make<Buffer>();
    buffer->WriteField(message, message.size());
    return buffer;
}

void Buffer::saveToFile(const std::string& path) const { ReplaceFile(path, AsText(m_vcData)); }

void Buffer::setWritePos(int position) {
    if (position >= 0) m_iWritePos = position;
}

void Buffer::setReadPos(int position) {
    if (position >= 0) m_iReadPos = position;
}

void Buffer::WriteField(Bytes bytes, size_t width) {
    const size_t end = m_iWritePos + width;
    // A refused write leaves the bytes and the cursor as they were.
    if (end > kMostBytes) return log("a script's buffer of %zu bytes is too long", end);
    if (end > m_vcData.size()) m_vcData.resize(end);
    std::ranges::copy(bytes, m_vcData.begin() + m_iWritePos);
    m_iWritePos = static_cast<int>(end);
}

void Buffer::writeString(std::string_view text, int width, bool keepsEnd) {
    if (width < 1) return;
    // Width 8 with keepsEnd gives room for 7 bytes; the eighth isn't written, yet the cursor
    // passes it.
    const size_t room = width - keepsEnd;
    if (text.size() > room) log("Buffer warning: length of string to write is longer than given length");
    WriteField(AsBytes(text.substr(0, room)), width);
}

// Copied first, because growing m_vcData would invalidate a view into it.
void Buffer::writeData(Bytes bytes) { WriteField(std::vector(bytes.begin(), bytes.end()), bytes.size()); }

Bytes Buffer::ReadField(int width) {
    const int64_t end = int64_t{m_iReadPos} + width;
    // The cursor moves even when the read fails: from 6, width 4 in a buffer of 8 bytes leaves it
    // at 10 and gives nothing.
    const int start = std::exchange(m_iReadPos, static_cast<int>(std::min<int64_t>(end, INT32_MAX)));
    return end <= getLength() ? Bytes(m_vcData).subspan(start, width) : Bytes();
}

std::string Buffer::readString(int width) {
    return width < 1 ? std::string() : std::string(AsText(ReadField(width)).substr(0, width - 1));
}

}  // namespace common_ns
