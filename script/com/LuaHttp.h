// A request without a body, in the background.
#pragma once

#include <string>

#include "framework/framework.h"

namespace common_ns {

// Only native code can send with it, and none does at present.
class LuaHttp {
public:
    LuaHttp() = delete;
    // The method is "get", "post", "put" or "delete", or one of these in capitals; any other fails unsent.
    // The callback may be empty.
    static void sendRequest(const std::string& url, const std::string& method, HttpClient::Callback callback);
};

}  // namespace common_ns
