#include "framework/net/HttpAnswer.h"

#include <strings.h>

#include <charconv>

#include "engine/core/Log.h"
#include "framework/Text.h"

namespace {

constexpr size_t kLongestHead = 1024;
constexpr std::string_view kHeadEnd = "\r\n\r\n";

std::optional<int64_t> Number(std::string_view text) {
    int64_t number = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    const bool whole = result.ec == std::errc() && result.ptr == text.data() + text.size();
    return whole && number >= 0 ? std::optional(number) : std::nullopt;
}

}  // namespace

bool SameWord(std::string_view left, std::string_view right) {
    return left.size() == right.size() && strncasecmp(left.data(), right.data(), left.size()) == 0;
}

int HttpAnswer::Take(Bytes bytes) {
    if (m_bHasHead) return TakeBody(bytes);
    const size_t before = m_strHead.size();
    m_strHead += AsText(bytes);
    const size_t found = m_strHead.find(kHeadEnd, before < 3 ? 0 : before - 3);
    const size_t length = found == std::string::npos ? m_strHead.size() : found + kHeadEnd.size();
    m_strHead.resize(std::min(length, kLongestHead));
    if (length > kLongestHead) return kHttpLongHead;
    if (found == std::string::npos) return kHttpOk;

    m_bHasHead = true;
    const int verdict = JudgeHead();
    return verdict == kHttpOk ? TakeBody(bytes.subspan(length - before)) : verdict;
}

int HttpAnswer::JudgeHead() {
    const std::string_view line = std::string_view(m_strHead).substr(0, m_strHead.find("\r\n"));
    const std::string_view status = line.substr(std::min(line.find(' '), line.size() - 1) + 1, 3);
    const bool isHttp = line.starts_with("HTTP/");
    if (isHttp && (status == "301" || status == "302") && !Field("Location").empty()) return kHttpRedirect;
    if (!isHttp || (status != "206" && (status != "200" || m_bWantsPart))) {
        engine::log("bad answer from a web server: %.*s", static_cast<int>(line.size()), line.data());
        return kHttpBadStatus;
    }
    m_length = Number(Field("Content-Length"));
    m_bCloses = SameWord(Field("Connection"), "close");
    m_sink.CallBackFileSize(m_length.value_or(0));
    return kHttpOk;
}

int HttpAnswer::TakeBody(Bytes bytes) {
    if (m_length && static_cast<int64_t>(bytes.size()) > *m_length - m_iReceived) {
        bytes = bytes.first(*m_length - m_iReceived);
        m_bCloses = true;  // what else comes belongs to nothing that we asked for
    }
    m_iReceived += bytes.size();
    return bytes.empty() || m_sink.CallBackFileData(bytes) ? kHttpOk : kHttpRefused;
}

int HttpAnswer::Result(bool orderly) const {
    if (!m_bHasHead) return kHttpNoAnswer;
    if (m_length ? !IsComplete() : !orderly) return kHttpBroken;
    return m_iReceived == 0 ? kHttpEmpty : kHttpOk;
}

std::string HttpAnswer::Field(std::string_view name) const {
    std::string_view lines = m_strHead;
    while (!lines.empty()) {
        const std::string_view line = lines.substr(0, lines.find("\r\n"));
        const size_t colon = line.find(':');
        if (colon != std::string_view::npos && SameWord(line.substr(0, colon), name)) {
            return Trim(line.substr(colon + 1));
        }
        lines.remove_prefix(std::min(line.size() + 2, lines.size()));
    }
    return {};
}
