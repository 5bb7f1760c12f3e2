#include "framework/PZDataForLua.h"

#include <algorithm>

#include "engine/core/Log.h"

void PZDataForLua::SetBuffer(Bytes message) {
    Reset(true);
    WriteBytes(message);
    m_iCursor = 0;
}

void PZDataForLua::SetBufferLen(int length) {
    if (length >= 0 && MakeRoom(length)) m_iLength = length;
}

void PZDataForLua::Reset(bool clear) {
    m_iCursor = 0;
    if (!clear) return;
    std::fill(m_buffer.begin(), m_buffer.end(), 0);
    m_iLength = 0;
}

void PZDataForLua::ResetBufferLen(int size) {
    if (size > static_cast<int>(m_buffer.size()) && MakeRoom(size)) Reset(true);
}

std::string PZDataForLua::GetString(int length) {
    const int left = static_cast<int>(m_buffer.size()) - m_iCursor;
    const auto start = m_buffer.begin() + m_iCursor;
    const int taken = std::clamp(length, 0, left);
    m_iCursor += taken;
    return {start, start + taken};
}

void PZDataForLua::WriteBytes(Bytes bytes) {
    if (!MakeRoom(m_iCursor + static_cast<long long>(bytes.size()))) return;
    std::copy(bytes.begin(), bytes.end(), m_buffer.begin() + m_iCursor);
    m_iCursor += bytes.size();
    m_iLength = std::min(m_iLength + static_cast<int>(bytes.size()), static_cast<int>(m_buffer.size()));
}

void PZDataForLua::Move(long long bytes, bool grow) {
    const long long target = std::max(m_iCursor + bytes, 0LL);
    if (!MakeRoom(target)) return;
    m_iCursor = target;
    if (grow) m_iLength = std::clamp<long long>(m_iLength + bytes, 0, m_buffer.size());
}

bool PZDataForLua::MakeRoom(long long size) {
    if (size > kMostBytes) {
        engine::log("a script message of %lld bytes is too long", size);
        return false;
    }
    if (size > static_cast<long long>(m_buffer.size())) m_buffer.resize(size);
    return true;
}
