#include "lobby/main/AnswerText.h"

#include <vector>

#include "framework/Text.h"

namespace {
constexpr std::string_view kSeparator = "^&*";
constexpr size_t kShortestLink = 5;
}  // namespace

AnswerText::AnswerText(std::string_view text) {
    const std::vector<std::string> parts = CutString(text, kSeparator);
    message = parts[0];
    if (parts.size() > 1) action = ToInt(parts[1]);
    if (action != kPageInBrowser && action != kPageInApplication) return;
    if (parts.size() > 2 && parts[2].size() >= kShortestLink) {
        link = parts[2];
    } else {
        action = 0;
    }
}

AnswerText AnswerText::WithoutMessage(std::string_view text) {
    return AnswerText(std::string(kSeparator).append(text));
}
