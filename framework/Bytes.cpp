#include "framework/Bytes.h"

#include "engine/core/Log.h"
#include "engine/text/Utf8.h"

std::string_view CutAtCharacter(std::string_view text, size_t most) {
    if (text.empty()) return "";  // it may have no memory, which can't be copied from
    return text.substr(0, engine::bytesWithin(text, most));
}

void LogShortRecord(const char* record, size_t have, size_t need) {
    engine::log("dropped a message of %zu bytes, %zu needed: %s", have, need, record);
}

std::string ByteReader::ReadText(size_t width) {
    const std::string_view field = AsText(Take(width));
    return std::string(field.substr(0, field.find('\0')));
}

Bytes ByteReader::Take(size_t count) {
    if (count > Left()) {
        m_ok = false;
        m_position = m_bytes.size();
        return {};
    }
    const Bytes part = m_bytes.subspan(m_position, count);
    m_position += count;
    return part;
}

void ByteReader::Seek(size_t position) {
    m_ok = m_ok && position <= m_bytes.size();
    m_position = std::min(position, m_bytes.size());
}
