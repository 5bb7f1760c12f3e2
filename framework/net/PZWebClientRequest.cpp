// How a single request of the web client is served, on whatever thread.
#include <future>

#include "framework/Device.h"
#include "framework/Hex.h"
#include "framework/Json.h"
#include "framework/net/HostInfo.h"
#include "framework/net/PZWebClient.h"
#include "settings.h"

namespace {

using namespace std::chrono_literals;

// How long a request may take on all its ways.
constexpr double kPatienceSeconds = 61;
constexpr int kMostAttempts = 10;
constexpr size_t kLongestWebReply = 409600;
constexpr int kLookUpSeconds = 20;
constexpr int kAddressRecord = 1;  // the name service's other records hold names and texts

int ReadAnswer(const HttpResponse& answer, bool isHex, std::string& reply) {
    if (!answer.succeeded) return answer.code ? static_cast<int>(answer.code) : kWebNoAnswer;
    bool isSound = true;
    if (isHex) {
        isSound = ReadHexReply(answer.data, reply);
    } else {
        reply = answer.data;
    }
    if (isSound && !reply.empty() && reply.size() <= kLongestWebReply) return 0;
    reply.clear();
    return kWebBadReply;
}

std::string TextMember(const rapidjson::Value& object, const char* name) {
    const auto member = object.FindMember(name);
    const bool isText = member != object.MemberEnd() && member->value.IsString();
    return isText ? std::string(member->value.GetString(), member->value.GetStringLength()) : std::string();
}

// Where sites are blocked, name services give the address of a page that says so.
bool IsUsableAddress(const rapidjson::Value& answer) {
    if (!answer.IsObject()) return false;
    const auto type = answer.FindMember("type");
    return type != answer.MemberEnd() && type->value.IsInt() && type->value.GetInt() == kAddressRecord &&
           TextMember(answer, "name").find(settings::blockingPageHost) == std::string::npos &&
           IsNumericHost(TextMember(answer, "data"));
}

std::vector<std::string> ReadAddresses(const std::string& json) {
    std::vector<std::string> addresses;
    rapidjson::Document document;
    if (!ParseJson(json, document) || !document.IsObject()) return addresses;
    const auto answers = document.FindMember("Answer");
    if (answers == document.MemberEnd() || !answers->value.IsArray()) return addresses;
    for (const auto& answer : answers->value.GetArray()) {
        if (IsUsableAddress(answer)) addresses.push_back(TextMember(answer, "data"));
    }
    return addresses;
}

}  // namespace

int PZWebClient::Ask(const Request& request, Connections& connections, std::string& reply) const {
    if (request.useSSL) return NewGetWebsiteContent(request, reply, connections.hasGoneOut);
    const PZHttpClient::Url server = PZHttpClient::ParseURL(request.url);
    PZHttpClient& client = connections.clients[server.host + ":" + std::to_string(server.port)];
    connections.last = &client;
    client.m_iRecTimeOutSec = request.timeOut;
    client.SetConnectiongKeepAlive(request.keepAlive);
    if (request.useHex) client.SetUseHexMode(true);
    const int result = GetWebsiteContent(request, client, reply);
    connections.hasGoneOut = result != kHttpNoHost && result != kHttpNoConnection && result != kHttpNotSent;
    // Something on the way may swallow bodies. But the server may as well have acted on this one, so only the
    // next goes in the address.
    if (result == kHttpEmpty && !request.body.empty()) client.SetUseHexMode(true);
    return result;
}

int PZWebClient::GetWebsiteContent(const Request& request, PZHttpClient& client, std::string& reply) {
    constexpr auto kBody = PZHttpClient::Data::kBody;
    const int result = client.GetWebsiteContent(request.url, reply, request.body, kBody, request.proxyUrl);
    if (result != kHttpNoProxy) return result;
    return client.GetWebsiteContent(request.url, reply, request.body);
}

int PZWebClient::NewGetWebsiteContent(const Request& request, std::string& reply, bool& hasGoneOut) const {
    std::string url = request.url;
    if (request.useHex) {
        url = url.substr(0, url.find('?')) + "?v=" + CharArrayToHexString(request.body);
    } else if (!request.body.empty()) {
        log("a request's body is lost, since %s doesn't take it in hex",
            url.substr(0, url.find('?')).c_str());
    }
    HostInfo& host = HostInfo::GetMainHostInfo(PZHttpClient::ParseURL(url).host);
    const Deadline deadline(kPatienceSeconds);
    const auto lookUp = [&](const std::string& name) {
        return GetDohIp(request.dohEndpoint, name, deadline);
    };
    const bool hasBody = request.useHex && !request.body.empty();
    for (int attempt = 1;; ++attempt) {
        const HostWay way = host.GetUsingHost();
        const auto answer = WaitForAnswer(RequestOnWay(url, way, request.timeOut, hasBody), deadline);
        hasGoneOut = !answer || answer->wasSent;
        const int result = answer ? ReadAnswer(*answer, request.useHex, reply) : kWebTooLate;
        if (result == 0) return 0;
        if (request.isBlocking && Device::Get().networkState() == 0) return kWebConnectionLost;
        const bool hasNext = host.UseNextHost(way, lookUp);
        if (hasBody && (!answer || answer->wasSent)) return result;
        if (!hasNext || attempt == kMostAttempts || deadline.Passed()) return result;
    }
}

std::optional<HttpResponse> PZWebClient::WaitForAnswer(HttpRequest request, const Deadline& deadline) const {
    // Shared, since it may come when nobody waits any more.
    const auto answer = std::make_shared<std::promise<HttpResponse>>();
    std::future<HttpResponse> arrival = answer->get_future();
    HttpClient::getInstance()->sendImmediateBlock(
        std::move(request), [answer](const HttpResponse& response) { answer->set_value(response); });
    while (arrival.wait_for(50ms) != std::future_status::ready) {
        if (deadline.Passed() || m_isStopping) return std::nullopt;
    }
    return arrival.get();
}

std::optional<std::vector<std::string>> PZWebClient::GetDohIp(const std::string& endpoint,
                                                              const std::string& host,
                                                              const Deadline& deadline) const {
    if (deadline.Passed()) return std::nullopt;
    const std::string url = endpoint + "?name=" + host + "&type=A";
    const Deadline end(std::min<double>(kLookUpSeconds, deadline.MillisecondsLeft() / 1000.0));
    const auto answer = WaitForAnswer({.url = url, .timeoutSeconds = kLookUpSeconds}, end);
    if (!answer && deadline.Passed()) return std::nullopt;
    return answer && answer->succeeded ? ReadAddresses(answer->data) : std::vector<std::string>();
}
