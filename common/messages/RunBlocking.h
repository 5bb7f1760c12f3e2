// "Please wait", a request to a server, and what it came to.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"

// What a request came to: 0 for success, or else a number and mostly a text for the player. Any other result
// with these two members will do, such as that of a web message.
struct RequestResult {
    int code = 0;
    std::string text;
    bool isLost = false;  // the server may not have heard of it
    bool isOpen = false;  // of a payment: what the player has may have changed all the same

    RequestResult(int code, std::string text = {}) : code(code), text(std::move(text)) {}
    template <class Result>
        requires requires(const Result& result) { result.code, result.text; }
    RequestResult(const Result& result) : code(result.code), text(result.text) {
        if constexpr (requires { result.isLost, result.isOpen; })
            isLost = result.isLost, isOpen = result.isOpen;
    }
};

// Codes that several rooms know.
enum ResultCode : int32_t {
    kNoUsableReply = -999,  // it belongs to another message, or has been cut; also: there's no network
    // A payment wasn't made, since the player first had to see what an earlier one has come to. His new
    // numbers are on the screen, so that there is nothing to read.
    kAskedInstead = -998,
    kGivenBefore = 226,  // the server has paid that already
    kLoginExpired = 300,
    // The player is in no union any more.
    kNoUnionMember = 329,
    kNoUnion = 330,
    kActivityIsOver = 603,
};

// What the player reads of a failure that has no text of its own.
std::string NetworkError(int code);
// The result with that text, if it's such a failure.
RequestResult WithText(RequestResult result);

// Shows the waiting box on the layer and, once it's on the screen, calls `request`, which may block. A
// success closes the box and calls `done`; a failure's text takes the box's place, and if the login has
// expired the player has to log in again. Nothing more happens if the layer has gone by then.
//
// `refused` hears of a failure first. If it returns true, it has shown a message of its own.
//
//     RunBlocking(this, [=] { return logic->SendUseProp(prop); }, [=] { ShowProps(); });
void RunBlocking(PZGameLayer* layer, std::function<RequestResult()> request, std::function<void()> done = {},
                 std::function<bool(const RequestResult& result)> refused = {});

// The same boxes for a request whose answer comes later. Whoever hears of its success closes the box; some
// answers are told to nobody, so it also goes by itself once there can't be one any more.
void ShowWaiting(PZGameLayer* layer);
void ShowRefusal(PZGameLayer* layer, const RequestResult& result);
