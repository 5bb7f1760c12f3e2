// The buffer through which scripts and native code hand each other binary messages.
#pragma once

#include <string>
#include <vector>

#include "framework/Bytes.h"

// Values lie in it raw and little-endian: both sides know the layout. There is one cursor; writing and
// reading move it, and writing also counts towards the length of the message. The buffer grows with what is
// written, up to kMostBytes; what would go further is not written. Beyond its end there are zeros to read.
class PZDataForLua {
public:
    static constexpr int kFirstSize = 8192;
    static constexpr int kMostBytes = 16 << 20;

    PZDataForLua() : m_buffer(kFirstSize) {}

    // Replaces the message and puts the cursor at its start.
    void SetBuffer(Bytes message);
    // The message.
    Bytes GetBuffer() const { return {m_buffer.data(), static_cast<size_t>(m_iLength)}; }
    void SetBufferLen(int length);
    // Puts the cursor at the start; `clear` also empties the message.
    void Reset(bool clear = true);
    // Makes room, which empties the message; smaller sizes than the present one change nothing.
    void ResetBufferLen(int size);

    int GetIntValue() { return Read<int32_t>(); }
    int GetUShortValue() { return Read<uint16_t>(); }
    int GetShortValue() { return Read<int16_t>(); }
    int GetUCharValue() { return Read<uint8_t>(); }
    int GetCharValue() { return Read<int8_t>(); }
    float GetFloatValue() { return Read<float>(); }
    double GetDoubleValue() { return Read<double>(); }
    // Exactly `length` bytes, zeros included; fewer at the end of the buffer.
    std::string GetString(int length);

    void SetIntValue(int value) { Write(value); }
    void SetUShortVlaue(int value) { Write(static_cast<uint16_t>(value)); }
    void SetShortVlaue(int value) { Write(static_cast<uint16_t>(value)); }
    void SetUCharValue(int value) { Write(static_cast<uint8_t>(value)); }
    void SetCharValue(int value) { Write(static_cast<uint8_t>(value)); }
    void SetFloatValue(float value) { Write(value); }
    void SetDoubleValue(double value) { Write(value); }
    // The bytes alone, without a length or an end.
    void SetString(std::string_view text) { WriteBytes(AsBytes(text)); }

    // Moves the cursor, back too; `grow` counts the bytes towards the length of the message.
    void MovePosForInt(int count, bool grow = false) { Move(4LL * count, grow); }
    void MovePosForShort(int count, bool grow = false) { Move(2LL * count, grow); }
    void MovePosForStr(int count, bool grow = false) { Move(count, grow); }

private:
    template <class Value>
    Value Read() {
        Value value{};
        const std::string bytes = GetString(sizeof(Value));
        std::memcpy(&value, bytes.data(), bytes.size());
        return value;
    }
    template <class Value>
    void Write(Value value) {
        WriteBytes(RecordBytes(value));
    }
    void WriteBytes(Bytes bytes);
    void Move(long long bytes, bool grow);
    // False if the buffer may not become that large.
    bool MakeRoom(long long size);

    std::vector<uint8_t> m_buffer;
    int m_iCursor = 0, m_iLength = 0;
};
