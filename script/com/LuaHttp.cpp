/*
 * Turns a method name into a request type and sends the request, or reports an unknown name
 * through the callback.
 */
#include "script/com/LuaHttp.h"

namespace common_ns {

void LuaHttp::sendRequest(const std::string& url, const std::string& method, HttpClient::Callback callback) {
    using enum HttpRequest::Type;
    constexpr std::pair<std::string_view, HttpRequest::Type> kMethods[] = {
        {"get", Get}, {"GET", Get}, {"post", Post},     {"POST", Post},
        {"put", Put}, {"PUT", Put}, {"delete", Delete}, {"DELETE", Delete}};
    // Calling an empty std::function would throw, so one that does nothing takes its place.
    if (!callback) callback = [](const HttpResponse&) {};
    for (const auto& [name, type] : kMethods) {
        if (name == method) return HttpClient::getInstance()->send({.url = url, .type = type}, callback);
    }
    // The failure also arrives through the scheduler, with url and callback copied because the
    // arguments may be gone by then.
    Director::getInstance()->getScheduler()->performFunctionInMainThread(
        [url, callback] { callback({.request = {.url = url}, .error = "unknown method"}); });
}

}  // namespace common_ns
