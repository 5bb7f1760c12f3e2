// The bytes of a message, on their way between native code and scripts.
#pragma once

#include <string>
#include <vector>

#include "framework/Bytes.h"
#include "framework/framework.h"

namespace common_ns {

// It has one cursor for reading and one for writing. Numbers lie in it little-endian and without alignment.
// It grows with what is written, up to kMostBytes; what would go further isn't written. What lies beyond its
// end, even in part, reads as zero or as an empty text. Negative cursors and lengths change nothing.
class Buffer : public Ref {
public:
    static constexpr int kUsualCapacity = 512, kMostBytes = 64 << 20;

    explicit Buffer(int capacity = kUsualCapacity);
    // One that holds the message, ready to be read.
    static Buffer* create(Bytes message);

    // Valid until it grows.
    std::span<uint8_t> getData() { return m_vcData; }
    int getLength() const { return static_cast<int>(m_vcData.size()); }
    // All of it. A failure is only logged.
    void saveToFile(const std::string& path) const;

    void writeByte(int8_t value) { Write(value); }
    void writeUByte(uint8_t value) { Write(value); }
    void writeShort(int16_t value) { Write(value); }
    void writeUShort(uint16_t value) { Write(value); }
    void writeInt32(int32_t value) { Write(value); }
    void writeUInt32(uint32_t value) { Write(value); }
    void writeInt64(int64_t value) { Write(value); }
    void writeUInt64(uint64_t value) { Write(value); }
    void writeFloat32(float value) { Write(value); }
    // Into a field of that width, whose other bytes stay. A longer text is cut, with `keepsEnd` before the
    // field's last byte.
    void writeString(std::string_view text, int width, bool keepsEnd = true);
    // They may be its own.
    void writeData(Bytes bytes);
    int getWritePos() const { return m_iWritePos; }
    void setWritePos(int position);

    int8_t readByte() { return Read<int8_t>(); }
    uint8_t readUByte() { return Read<uint8_t>(); }
    int16_t readShort() { return Read<int16_t>(); }
    uint16_t readUShort() { return Read<uint16_t>(); }
    int32_t readInt32() { return Read<int32_t>(); }
    uint32_t readUInt32() { return Read<uint32_t>(); }
    int64_t readInt64() { return Read<int64_t>(); }
    uint64_t readUInt64() { return Read<uint64_t>(); }
    float readFloat32() { return Read<float>(); }
    // A field of that width without its last byte, zeros included.
    std::string readString(int width);
    int getReadPos() const { return m_iReadPos; }
    void setReadPos(int position);

private:
    template <class Number>
    void Write(Number value) {
        WriteField(RecordBytes(value), sizeof(value));
    }
    template <class Number>
    Number Read() {
        return ByteReader(ReadField(sizeof(Number))).Read<Number>();
    }
    // Both move their cursor over the whole field.
    void WriteField(Bytes bytes, size_t width);
    Bytes ReadField(int width);

    std::vector<uint8_t> m_vcData;
    int m_iReadPos = 0, m_iWritePos = 0;
};

}  // namespace common_ns
