#include "tests/kit/WebServer.h"

#include <openssl/evp.h>

#include <algorithm>
#include <charconv>

#include "engine/core/Log.h"
#include "framework/net/WebMessageHead.h"
#include "settings.h"
#include "tests/kit/Tampering.h"

namespace {

constexpr size_t kDigestSize = sizeof(TXWebMsgHead::szDigest);

std::string ToHex(std::string_view bytes, const char* digits) {
    std::string text;
    for (const char byte : bytes) {
        text += digits[static_cast<uint8_t>(byte) >> 4];
        text += digits[byte & 15];
    }
    return text;
}

std::string FromHex(std::string_view text) {
    std::string bytes;
    for (; text.size() >= 2; text.remove_prefix(2)) {
        uint8_t byte = 0;
        std::from_chars(text.data(), text.data() + 2, byte, 16);
        bytes += static_cast<char>(byte);
    }
    return bytes;
}

std::string Md5(const std::string& text) {
    uint8_t digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    EVP_Digest(text.data(), text.size(), digest, &size, EVP_md5(), nullptr);
    return ToHex(AsText({digest, size}), "0123456789abcdef");
}

std::string LowerCase(std::string text) {
    std::transform(text.begin(), text.end(), text.begin(),
                   [](char c) { return static_cast<char>(std::tolower(c)); });
    return text;
}

std::string Trimmed(const std::string& text) {
    const size_t start = text.find_first_not_of(' ');
    return start == std::string::npos ? std::string() : text.substr(start);
}

void ReadHead(const std::string& head, WebRequest& request) {
    size_t end = head.find("\r\n");
    const std::string line = head.substr(0, end);
    const size_t target = line.find(' ') + 1;
    request.method = line.substr(0, target - 1);
    request.path = line.substr(target, line.find(' ', target) - target);
    if (const size_t mark = request.path.find('?'); mark != std::string::npos) {
        request.query = request.path.substr(mark + 1);
        request.path.resize(mark);
    }
    while (end != std::string::npos) {
        const size_t start = end + 2, colon = head.find(':', start);
        end = head.find("\r\n", start);
        if (colon < end)
            request.headers[LowerCase(head.substr(start, colon - start))] =
                Trimmed(head.substr(colon + 1, end - colon - 1));
    }
}

// Takes the signature off a body that has one.
void CheckSignature(WebRequest& request) {
    if (request.query.starts_with("v=")) {
        request.isHex = true;
        request.body = FromHex(request.query.substr(2));
    }
    if (request.body.size() < kDigestSize) return;
    const std::string body = request.body.substr(0, request.body.size() - kDigestSize);
    request.isSigned = request.body.ends_with(Md5(body + std::string(settings::webBodySalt)));
    if (request.isSigned) request.body = body;
}

// Takes the first whole request from the received bytes.
std::optional<WebRequest> TakeRequest(std::string& received) {
    const size_t head = received.find("\r\n\r\n");
    if (head == std::string::npos) return std::nullopt;
    WebRequest request;
    ReadHead(received.substr(0, head), request);
    const auto length = request.headers.find("content-length");
    const size_t size =
        length == request.headers.end() ? 0 : std::strtoul(length->second.c_str(), nullptr, 10);
    if (received.size() < head + 4 + size) return std::nullopt;
    request.body = received.substr(head + 4, size);
    received.erase(0, head + 4 + size);
    CheckSignature(request);
    return request;
}

std::string ToHttp(const WebPage& page) {
    const char* reason = page.status == 200 ? "OK" : page.status == 206 ? "Partial Content" : "Other";
    std::string text = "HTTP/1.1 " + std::to_string(page.status) + " " + reason + "\r\n";
    for (const std::string& header : page.headers) text += header + "\r\n";
    return text + "Content-Length: " + std::to_string(page.body.size()) + "\r\n\r\n" + page.body;
}

WebPage FilePage(const std::string& content, const WebRequest& request) {
    const auto range = request.headers.find("range");
    if (range == request.headers.end()) return {content};
    const size_t start = std::strtoul(range->second.c_str() + std::strlen("bytes="), nullptr, 10);
    if (start >= content.size()) return {{}, 416};
    const std::string part = std::to_string(start) + "-" + std::to_string(content.size() - 1);
    return {
        content.substr(start), 206, {"Content-Range: bytes " + part + "/" + std::to_string(content.size())}};
}

}  // namespace

WebServer::WebServer(const Certificate* certificate)
    : m_isSecure(certificate),
      m_listener({.received = [this](auto& peer) { Answer(peer); }}, 1, certificate) {}

std::string WebServer::Url(const std::string& path) const {
    return (m_isSecure ? "https://127.0.0.1:" : "http://127.0.0.1:") + std::to_string(Port()) + "/" + path;
}

void WebServer::On(int type, MessageHandler handler) {
    const std::lock_guard lock(m_lock);
    m_messageHandlers[type] = std::move(handler);
}

void WebServer::OnPage(const std::string& path, PageHandler handler) {
    const std::lock_guard lock(m_lock);
    m_pageHandlers["/" + path] = std::move(handler);
}

void WebServer::Serve(const std::string& path, std::string content) {
    OnPage(path,
           [content = std::move(content)](const WebRequest& request) { return FilePage(content, request); });
}

void WebServer::LoseAnswer(int type) {
    const std::lock_guard lock(m_lock);
    m_lost.insert(type);
}

bool WebServer::IsAnswerLost(const WebRequest& request) {
    const std::lock_guard lock(m_lock);
    const auto head = ReadRecord<TXWebMsgHead>(AsBytes(request.body), 0);
    return request.isSigned && m_lost.erase(head->iMsgType) > 0;
}

void WebServer::DelayAnswers(double seconds) {
    const std::lock_guard lock(m_lock);
    m_delay = seconds;
}

std::vector<std::string> WebServer::Messages(int type) {
    m_listener.Settle();
    const std::lock_guard lock(m_lock);
    std::vector<std::string> result;
    for (const auto& [own, message] : m_messages) {
        if (own == type) result.push_back(message);
    }
    return result;
}

std::vector<WebRequest> WebServer::Requests(const std::string& path) {
    m_listener.Settle();
    const std::lock_guard lock(m_lock);
    std::vector<WebRequest> result;
    std::copy_if(m_requests.begin(), m_requests.end(), std::back_inserter(result),
                 [&path](const WebRequest& request) { return request.path == "/" + path; });
    return result;
}

void WebServer::Answer(Listener::Peer& peer) {
    while (const auto request = TakeRequest(peer.received)) {
        double delay = 0;
        {
            const std::lock_guard lock(m_lock);
            m_requests.push_back(*request);
            delay = m_delay;
        }
        if (delay > 0) peer.Pause(delay);
        const std::string answer = ToHttp(PageFor(*request));
        IsAnswerLost(*request) ? peer.Close() : peer.Send(answer);
    }
}

WebPage WebServer::PageFor(const WebRequest& request) {
    PageHandler handler;
    {
        const std::lock_guard lock(m_lock);
        const auto found = m_pageHandlers.find(request.path);
        if (found != m_pageHandlers.end()) handler = found->second;
    }
    if (handler) return handler(request);
    if (!request.isSigned) return {"no such page", 404};
    const std::string reply = ReplyTo(request.body);
    return {request.isHex ? ToHex(reply, "0123456789ABCDEF") : reply};
}

std::string WebServer::ReplyTo(const std::string& message) {
    const auto head = ReadRecord<TXWebMsgHead>(AsBytes(message));
    const int type = head ? head->iMsgType : 0;
    const auto refuse = [type](const std::string& why) {
        engine::log("the test's web server refuses message %d: %s", type, why.c_str());
        return WebReply::Refusal(1, why);
    };
    const auto pack = [type](const WebReply& reply) {
        return Packed(TXCommonRes{reply.type ? reply.type : type, reply.result}, reply.body);
    };
    if (!head || head->iHeadLen != sizeof(TXWebMsgHead)) return pack(refuse("it has no header"));
    const std::string signedPart = message.substr(kDigestSize) + std::string(settings::webMessageSalt);
    if (!message.starts_with(Md5(signedPart))) return pack(refuse("its digest is wrong"));

    MessageHandler handler;
    {
        const std::lock_guard lock(m_lock);
        m_messages.emplace_back(type, message);
        const auto found = m_messageHandlers.find(type);
        if (found != m_messageHandlers.end()) handler = found->second;
    }
    WebReply reply = handler ? handler(AsBytes(message)) : refuse("the test has no answer for it");
    Tampering::Apply(type, reply);
    return pack(reply);
}
