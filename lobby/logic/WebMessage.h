// What all web messages of the lobby have in common. A message is a row in the table of WebMessages.cpp, a
// request that writes its body, and a function that reads its reply.
#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "framework/Bytes.h"
#include "framework/net/WebMessageHead.h"
#include "lobby/logic/IWebMsgInterface.h"

class VK_LogicLayer;
enum WebMsgType : int32_t;  // WebMsgType.h

// What a request came to: 0 for success, or else a number and mostly a text for the player.
struct WebMsgResult {
    int code = 0;
    std::string text = {};
    bool isLost = false;  // the server may not have heard of it, so it can be asked again
    // Whether a payment was made wasn't known, so that the server was asked for what the player has. Windows
    // draw that anew before they tell the failure.
    bool isOpen = false;

    bool Ok() const { return code == 0; }
};
// Of a request that needn't be sent now.
inline WebMsgResult NotSent(int code = -1) { return {code}; }
// Nothing was sent, since the list in the records is recent enough.
inline bool IsFresh(const WebMsgResult& result) { return result.code == 1 && !result.isLost; }

// How a request waits for its reply.
class WebMsgWay {
public:
    // The call returns with the result of the reply; until then everything stands still.
    WebMsgWay() = default;
    // The call returns at once; the listener hears the result later. Without a listener it's as above.
    WebMsgWay(IWebMsgInterface* listener) : m_listener(listener) {}
    // The call returns at once; the reply fills the records, and nobody hears of it.
    static WebMsgWay Background() {
        WebMsgWay way;
        way.m_background = true;
        return way;
    }

    IWebMsgInterface* Listener() const { return m_listener; }
    bool IsBlocking() const { return !m_listener && !m_background; }

private:
    IWebMsgInterface* m_listener = nullptr;
    bool m_background = false;
};

// A request being written. Its length is that of its row; what isn't written is zero.
class WebMsgRequest {
public:
    explicit WebMsgRequest(WebMsgType type);

    template <class Value>
        requires std::is_arithmetic_v<Value> || std::is_enum_v<Value>
    WebMsgRequest& Add(Value value) {
        return AddBytes(RecordBytes(value));
    }
    // In a field of that width, with at least one zero at its end.
    template <size_t Width>
    WebMsgRequest& AddText(std::string_view text) {
        return AddBytes(RecordBytes(FixedText<Width>(text)));
    }
    // Without an end; shorter ones leave zeros.
    WebMsgRequest& AddBytes(Bytes bytes, size_t width);
    WebMsgRequest& AddBytes(Bytes bytes) { return AddBytes(bytes, bytes.size()); }
    WebMsgRequest& Skip(size_t width) { return AddBytes({}, width); }

    WebMsgType Type() const { return m_type; }
    // The whole message, with its head.
    std::string Finish();

private:
    WebMsgType m_type;
    std::vector<uint8_t> m_message;
    size_t m_position = sizeof(TXWebMsgHead);
};

// The reply to a request that succeeded. Reading begins behind the head, but positions count from its first
// byte. What didn't arrive reads as 0 and empty.
class WebMsgReply : public ByteReader {
public:
    explicit WebMsgReply(Bytes reply) : ByteReader(reply) { Seek(sizeof(TXCommonRes)); }

    int ReadInt() { return Read<int32_t>(); }
    int ReadIntAt(size_t position) {
        Seek(position);
        return ReadInt();
    }
    // Of a field that has come in part, that part. It counts as whole if its zero is there.
    std::string ReadText(size_t width);
    // An amount that is written as a text.
    int64_t ReadAmount(size_t width = 20);
    // That many records, or those that arrived; none if there are more than `most`.
    template <class Record>
    std::vector<Record> ReadList(int64_t count, int64_t most = INT32_MAX) {
        std::vector<Record> records;
        if (count > most) return records;
        for (; count > 0 && Left() >= sizeof(Record); --count) records.push_back(Read<Record>());
        return records;
    }

    // For readers that can't do without their fields: true if one that was read is missing, or if the reply
    // has less than `least` bytes. The request fails then, and the reader must leave everything as it is.
    bool RefuseIfCut(size_t least = 0);
    bool IsRefused() const { return m_isRefused; }

private:
    bool m_isRefused = false;
};

// A row of the table.
struct WebMessage {
    // What holds for this message beside the common rules.
    enum Rule : unsigned {
        kNetwork = 1,        // nothing is sent without a network; the result is 1 then
        kOfflineMinus1 = 2,  // ... or -1
        kCounted = 4,        // the loading screen waits for its reply
        kSendsAlways = 8,    // a listener's request goes out though an equal one is under way
        kPays = 16,          // if the answer gets lost, the player may have more than the records say
        kTellsCode = 32,     // the text about a failed transfer has its code; without a handler it always has
        kTellsBody = 64,     // ... and what has come in place of a reply
        kFailsMinus1 = 128,  // a failed transfer has the result -1
        kAnyEcho = 256,      // the server doesn't repeat the type of this one
        kKeepsText = 512,    // a success has a text for the player too
        kCosts = 1024,       // whoever repeats it pays twice, see OpenPayment.cpp
        kChanges = 2048,     // like a payment, it changes a list that may be on its way
        kIsList = 4096,      // such a list: one from before the change is dropped, and fetched anew
        kCanWait = 8192,     // a report, which goes its own way to the server
        kAwaited = 16384,    // a window waits for it, so it goes before others
    };
    using Handler = void (VK_LogicLayer::*)(WebMsgReply& reply, WebMsgResult& result);

    WebMsgType type;
    int length;  // of the whole request, head included
    std::string_view name;
    unsigned rules = 0;
    // Reads a success into the records; it may turn it into a failure. Without it only a blocking request can
    // read its reply.
    Handler handle = nullptr;
    // For the few who must know of a failure: `reply` is empty after a failed transfer.
    Handler refused = nullptr;
};

// In the order of their types.
std::span<const WebMessage> WebMessages();
// Null for a type that isn't in the table.
const WebMessage* FindWebMessage(int type);
