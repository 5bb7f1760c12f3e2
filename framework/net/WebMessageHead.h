// The frame of the web messages: a head before each request, and one before each reply.
#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <string>

#include "framework/Bytes.h"

#pragma pack(push, 1)

// Texts that fill their field have no zero at their end.
struct TXWebMsgHead {
    char szDigest[32] = {};  // of all that follows and the salt that the servers share with us
    int32_t iHeadLen = 148;
    int32_t iMsgType = 0;
    int32_t iTime = 0;  // Unix seconds
    char szMacAddr[40] = {};
    int32_t iOne = 1;
    int32_t iAgentID = 0;
    char szVersion[12] = {};
    int32_t iZero = 0;
    int32_t iUserID = 0;
    char szUserToken[32] = {};
    int32_t iLanguageType = 0;
};
static_assert(sizeof(TXWebMsgHead) == 148);

// Followed by the payload, or by a text for the player if the result isn't 0.
struct TXCommonRes {
    int32_t iMsgType;
    int32_t iResult;
};
static_assert(sizeof(TXCommonRes) == 8);

#pragma pack(pop)

// Who sends a web message.
struct WebSender {
    std::string macAddr, version, token;
    int agentId = 0, userId = 0, languageType = 0;

    // The player who is logged in. The lobby's logic says who that is.
    static WebSender Now() { return s_now ? s_now() : WebSender(); }
    static void SetNow(std::function<WebSender()> now) { s_now = std::move(now); }

private:
    static inline std::function<WebSender()> s_now;
};

// Writes the head of a message whose body is in place. The time is in Unix seconds. A message that is shorter
// than a head stays as it is.
void FillWebMsgHead(std::span<uint8_t> message, int type, int time,
                    const WebSender& sender = WebSender::Now());
