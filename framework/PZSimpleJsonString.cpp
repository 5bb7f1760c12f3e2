#include "framework/PZSimpleJsonString.h"

#include <rapidjson/document.h>
#include <rapidjson/writer.h>

#include "framework/Text.h"

namespace {

std::string Quoted(std::string_view text) {
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer>(buffer).String(text.data(), text.size());
    return {buffer.GetString(), buffer.GetSize()};
}

std::string Unquoted(std::string text) {
    if (text.size() < 2 || text.front() != '"' || text.back() != '"') return text;
    rapidjson::Document document;
    document.Parse(text.data(), text.size());
    if (document.IsString()) return {document.GetString(), document.GetStringLength()};
    return text.substr(1, text.size() - 2);
}

// The part of `text` before the first `mark` outside quotes.
std::string_view Before(std::string_view text, char mark) {
    bool quoted = false;
    for (size_t at = 0; at < text.size(); ++at) {
        if (text[at] == '"')
            quoted = !quoted;
        else if (quoted && text[at] == '\\')
            ++at;
        else if (!quoted && text[at] == mark)
            return text.substr(0, at);
    }
    return text;
}

}  // namespace

void PZSimpleJsonString::AddMember(std::string_view name, int64_t value) {
    AddWritten(name, std::to_string(value));
}

void PZSimpleJsonString::AddMember(std::string_view name, std::string_view value) {
    AddWritten(name, Quoted(value));
}

void PZSimpleJsonString::AddWritten(std::string_view name, const std::string& value) {
    m_strJson += (m_strJson.empty() ? "{" : ",") + Quoted(name) + " : " + value;
}

std::string PZSimpleJsonString::GetJsonString() const { return m_strJson.empty() ? "" : m_strJson + "}"; }

std::map<std::string, std::string> PZSimpleJsonString::ParseSimpleJsonString(std::string_view text) {
    std::map<std::string, std::string> members;
    const std::string trimmed = Trim(text);
    std::string_view rest = trimmed;
    if (rest.starts_with('{')) rest.remove_prefix(1);
    if (rest.ends_with('}')) rest.remove_suffix(1);
    while (!rest.empty()) {
        const std::string_view member = Before(rest, ',');
        const std::string_view name = Before(member, ':');
        if (name.size() < member.size())
            members[Unquoted(Trim(name))] = Unquoted(Trim(member.substr(name.size() + 1)));
        rest.remove_prefix(std::min(member.size() + 1, rest.size()));
    }
    return members;
}
