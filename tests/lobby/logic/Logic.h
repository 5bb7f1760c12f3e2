// The lobby's logic for tests that play its server.
#pragma once

#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/kit/Packed.h"

inline std::string Reply(int type, int result, const std::string& body = {}) {
    return Packed(int32_t{type}, int32_t{result}, body);
}

// The lobby's logic with a server that answers when the test says so.
struct Logic : VK_LogicLayer {
    int AskServer(const std::string&, const std::string&, std::string& reply) override {
        patience = PZWebClient::shareWebClient()->GetBlockTimeOut();
        reply = answer;
        return error;
    }
    void PostToServer(const std::string&, const std::string&, int type) override {
        posted.push_back(type);
        if (refusal) CallBackAsyncHttpRes({}, "", type, refusal);
    }
    void Answer(const std::string& reply, int type) { CallBackAsyncHttpRes(AsBytes(reply), "", type, 0); }

    std::string answer;
    int error = 0;
    int patience = 0;  // of the last request, in seconds
    int refusal = 0;   // of requests that can't even be posted
    std::vector<int> posted;
};
