// Who hears of the replies to web messages.
#pragma once

#include <cstdint>
#include <string>

// Windows derive from it and name themselves as the listener of their requests. A reply comes when its
// content is in the records; one that comes after its listener has gone is handled all the same.
class IWebMsgInterface {
public:
    IWebMsgInterface() { SetLive(true); }
    virtual ~IWebMsgInterface() { SetLive(false); }
    IWebMsgInterface(const IWebMsgInterface&) = delete;
    IWebMsgInterface& operator=(const IWebMsgInterface&) = delete;

    // The type of the message, 0 for success, and else a text for the player.
    virtual void CallBackHandleWebMsg(int type, int result, const std::string& text) {}

    // Whether it wants to hear of replies, which is so unless it says no.
    void SetLive(bool live);
    // No two listeners have had the same one.
    uint64_t ListenerId() const { return m_id; }
    // Null if it has gone or doesn't want to hear.
    static IWebMsgInterface* Find(uint64_t id);

private:
    static inline uint64_t s_lastId = 0;
    const uint64_t m_id = ++s_lastId;
};
