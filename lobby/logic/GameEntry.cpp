#include <algorithm>

#include "app/BaseGlobal.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {

// The link by which the application was opened; the platform's reports put it there too.
constexpr char kDomainKey[] = "key_str_domain";
constexpr char kRoomMark[] = "room=";
constexpr char kReplayMark[] = "replay=";

void SetDomain(const std::string& text) {
    UserDefault::getInstance()->setStringForKey(kDomainKey, text);
    UserDefault::getInstance()->flush();
}

// The six digits behind the first mark that has them.
std::string FindRoomCode(std::string_view text) {
    for (const std::string_view mark : {"r/r=", ":", "[", kRoomMark}) {
        const size_t found = text.find(mark);
        if (found == std::string_view::npos) continue;
        const std::string_view rest = text.substr(found + mark.size());
        const size_t digits = std::min(rest.find_first_not_of("0123456789"), rest.size());
        if (digits == 6) return std::string(rest.substr(0, digits));
    }
    return {};
}

// The number behind the mark, up to the end of the text or one of the characters that end a code.
std::string FindNumber(std::string_view text, std::string_view mark) {
    const std::string_view rest = text.substr(text.find(mark) + mark.size());
    for (const char end : {'\n', '&', '(', ' '}) {
        const size_t length = rest.find(end);
        if (length != std::string_view::npos && BaseGlobal::IsStringNum(rest.substr(0, length)))
            return std::string(rest.substr(0, length));
    }
    return BaseGlobal::IsStringNum(rest) ? std::string(rest) : std::string();
}

}  // namespace

// A link with a room that came first wins over the clipboard.
bool VK_LogicLayer::GetClipBoardText(bool saveDomain) {
    const std::string text = OsApiBase::shareOsApi()->GetSysClipBoardText();
    if (text.size() <= 20) return false;
    const std::string code = FindRoomCode(text);
    if (code.empty()) return false;
    const std::string domain = UserDefault::getInstance()->getStringForKey(kDomainKey);
    const bool hasRoom = domain.size() > 5 && domain.find(kRoomMark) != std::string::npos;
    if (saveDomain && !hasRoom) SetDomain(kRoomMark + code + "&");
    OsApiBase::shareOsApi()->CopyTextToSysClipBoard("");
    log("GetClipBoardText: six digits");  // they may be a password of another application
    return true;
}

VK_LogicLayer::AutoEntry VK_LogicLayer::SetAutoGameUserInfo(int kind, int& roomCode,
                                                            std::string& replayCode) {
    roomCode = 0;
    replayCode.clear();
    const std::string domain = UserDefault::getInstance()->getStringForKey(kDomainKey);
    if (domain.size() >= 2) SetDomain("");
    if (kind != 0) return kNoEntry;
    if (domain.find(kRoomMark) != std::string::npos) {
        const std::string code = FindNumber(domain, kRoomMark);
        roomCode = ToInt(code);
        return code.empty() ? kNoEntry : kRoomEntry;
    }
    if (domain.find(kReplayMark) == std::string::npos) return kNoEntry;
    replayCode = FindNumber(domain, kReplayMark).substr(0, 15);
    return replayCode.empty() ? kNoEntry : kReplayEntry;
}
