#include "common/TypedText.h"

#include "framework/Text.h"

std::string WithFewLines(std::string_view text) {
    constexpr size_t kMostLines = 5;
    std::vector<std::string> lines = SplitAtAny(text, "\r\n");
    if (lines.size() > kMostLines) lines.resize(kMostLines);
    std::string tidy;
    for (const std::string& line : lines) tidy += line + "\n";
    const bool endsInBreak = text.ends_with('\n') || text.ends_with('\r');
    if (!lines.empty() && (!endsInBreak || lines.size() == kMostLines)) tidy.pop_back();
    return tidy;
}

std::string BeginningUnlessBlank(std::string_view text, int characters) {
    const std::string_view beginning = FirstCharacters(text, characters);
    return Trim(beginning).empty() ? std::string() : std::string(beginning);
}

std::optional<int> ParseUserId(std::string_view typed) {
    const std::string text = Trim(typed);
    const bool isNumber = !text.empty() && text.find_first_not_of("0123456789") == text.npos;
    const int64_t number = ToInt64(text);
    if (!isNumber || number > INT32_MAX) return std::nullopt;
    return static_cast<int>(number);
}
