/*
 * Fills in the head in front of a web message's body and completes it with a digest over head,
 * body and salt.
 */
#include "framework/net/WebMessageHead.h"

#include <algorithm>

#include "framework/Ciphers.h"
#include "settings.h"

namespace {

template <size_t N>
void CopyText(char (&field)[N], const std::string& text) {
    // A longer text is cut to the field; a shorter one leaves the field's zeros behind it.
    std::copy_n(text.begin(), std::min(text.size(), N), field);
}

}  // namespace

void FillWebMsgHead(std::span<uint8_t> message, int type, int time, const WebSender& sender) {
    if (message.size() < sizeof(TXWebMsgHead)) return;
    TXWebMsgHead head = {.iMsgType = type,
                         .iTime = time,
                         .iAgentID = sender.agentId,
                         .iUserID = sender.userId,
                         .iLanguageType = sender.languageType};
    CopyText(head.szMacAddr, sender.macAddr);
    CopyText(head.szVersion, sender.version);
    CopyText(head.szUserToken, sender.token);
    std::memcpy(message.data(), &head, sizeof(head));

    // The digest covers all bytes after its own 32, so the other fields must be in place first.
    std::string digested(AsText(message.subspan(sizeof(head.szDigest))));
    const std::string digest = MakeMD5(digested.append(settings::webMessageSalt));
    std::copy(digest.begin(), digest.end(), message.begin());
}
