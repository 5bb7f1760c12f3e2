// JSON objects of one level, such as {"a" : 5,"b" : "x"}, for small messages to scripts.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>

class PZSimpleJsonString {
public:
    void AddMember(std::string_view name, int64_t value);
    // The text is quoted and escaped.
    void AddMember(std::string_view name, std::string_view value);
    // The whole object; empty if it has no members.
    std::string GetJsonString() const;

    // Every value as a text, without its quotes. Members without a colon are left out.
    static std::map<std::string, std::string> ParseSimpleJsonString(std::string_view text);

private:
    void AddWritten(std::string_view name, const std::string& value);
    std::string m_strJson;
};
