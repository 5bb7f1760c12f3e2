#include "engine/net/HttpClient.h"

#include <future>
#include <memory>

#include "engine/files/FileUtils.h"
#include "engine/net/Transfer.h"
#include "engine/scene/Director.h"

namespace engine {

HttpClient* HttpClient::getInstance() {
    static HttpClient* instance = new HttpClient;  // answers may still come at exit
    return instance;
}

void HttpClient::start(HttpRequest request, std::function<void(HttpResponse)> done) {
    auto transfer = std::make_shared<Transfer>();
    transfer->request = std::move(request);
    const int seconds = transfer->request.timeoutSeconds;
    constexpr int kLongestConnect = 10;
    transfer->connectSeconds = seconds > 0 ? std::min(seconds, kLongestConnect) : m_connectSeconds.load();
    transfer->silentSeconds = seconds > 0 ? seconds : m_readSeconds.load();
    transfer->done = [done = std::move(done)](HttpResponse response, int) { done(std::move(response)); };
    StartTransfer(std::move(transfer));
}

void HttpClient::send(HttpRequest request, Ref* target, Callback callback) {
    const uint64_t id = ++m_lastId;
    m_waiting[id] = {target, std::move(callback)};
    start(std::move(request), [this, id](HttpResponse response) {
        Director::getInstance()->getScheduler()->performFunctionInMainThread(
            [this, id, response = std::move(response)] { answer(id, response); });
    });
}

void HttpClient::answer(uint64_t id, const HttpResponse& response) {
    const auto waiting = m_waiting.extract(id);
    if (waiting.mapped().callback) waiting.mapped().callback(response);
}

HttpResponse HttpClient::sendAndWait(const HttpRequest& request) {
    const auto answer = std::make_shared<std::promise<HttpResponse>>();
    start(request, [answer](HttpResponse response) { answer->set_value(std::move(response)); });
    return answer->get_future().get();
}

void HttpClient::sendImmediateBlock(HttpRequest request, Callback callback) {
    start(std::move(request), [callback = std::move(callback)](const HttpResponse& response) {
        if (callback) callback(response);
    });
}

void HttpClient::setCertificateFile(const std::string& path) {
    TrustCertificates(FileUtils::getInstance()->getStringFromFile(path));
}

}  // namespace engine
