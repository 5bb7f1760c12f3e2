// For the handlers of the web server: the fields of a request, and the body of a reply.
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "framework/net/WebMessageHead.h"
#include "tests/kit/WebServer.h"

// The numbers of a request's body.
inline int NumberOf(Bytes message, int index = 0) {
    return ByteReader(message.subspan(sizeof(TXWebMsgHead) + index * sizeof(int32_t))).Read<int32_t>();
}
inline std::string TextAt(Bytes message, size_t offset, size_t width) {
    return ByteReader(message.subspan(sizeof(TXWebMsgHead) + offset)).ReadText(width);
}

template <class Record>
std::string PackedAll(const std::vector<Record>& records) {
    std::string bytes;
    for (const Record& record : records) bytes += Packed(record);
    return bytes;
}
// Behind their number.
template <class Record>
std::string Counted(const std::vector<Record>& records) {
    return Packed(static_cast<int32_t>(records.size())) + PackedAll(records);
}

// A reply with fields at positions, which count from the first byte of its head.
struct Payload {
    std::string bytes = {};

    template <class... Parts>
    Payload& At(size_t position, const Parts&... parts) {
        const std::string packed = Packed(parts...);
        const size_t at = position - sizeof(TXCommonRes);
        bytes.resize(std::max(bytes.size(), at + packed.size()));
        bytes.replace(at, packed.size(), packed);
        return *this;
    }
    operator WebReply() const { return bytes; }
};
