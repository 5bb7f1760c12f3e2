#include "lobby/logic/WebMessage.h"

#include <map>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "framework/Text.h"

namespace {

std::map<uint64_t, IWebMsgInterface*>& LiveListeners() {
    // Some screens stay until the program ends.
    static auto* const listeners = new std::map<uint64_t, IWebMsgInterface*>;
    return *listeners;
}

}  // namespace

void IWebMsgInterface::SetLive(bool live) {
    if (live) {
        LiveListeners()[m_id] = this;
    } else {
        LiveListeners().erase(m_id);
    }
}

IWebMsgInterface* IWebMsgInterface::Find(uint64_t id) {
    const auto found = LiveListeners().find(id);
    return found == LiveListeners().end() ? nullptr : found->second;
}

const WebMessage* FindWebMessage(int type) {
    const std::span<const WebMessage> messages = WebMessages();
    const auto found = std::ranges::lower_bound(messages, type, {}, &WebMessage::type);
    return found != messages.end() && found->type == type ? &*found : nullptr;
}

WebMsgRequest::WebMsgRequest(WebMsgType type) : m_type(type) {
    const WebMessage* message = FindWebMessage(type);
    m_message.resize(message ? message->length : sizeof(TXWebMsgHead));
}

WebMsgRequest& WebMsgRequest::AddBytes(Bytes bytes, size_t width) {
    if (m_position + width > m_message.size()) {
        engine::log("web message %d has no room for its body", m_type);
        return *this;
    }
    std::copy_n(bytes.begin(), std::min(bytes.size(), width), m_message.begin() + m_position);
    m_position += width;
    return *this;
}

std::string WebMsgRequest::Finish() {
    FillWebMsgHead(m_message, m_type, static_cast<int>(engine::Clock::wallSeconds()));
    return std::string(AsText(m_message));
}

std::string WebMsgReply::ReadText(size_t width) {
    const size_t arrived = std::min(width, Left());
    std::string text = ByteReader::ReadText(arrived);
    if (text.size() == arrived) Skip(width - arrived);  // its end is missing, if there is more to skip
    return text;
}

bool WebMsgReply::RefuseIfCut(size_t least) {
    m_isRefused = !Ok() || Position() + Left() < least;
    return m_isRefused;
}

int64_t WebMsgReply::ReadAmount(size_t width) { return ToInt64(ReadText(width)); }
