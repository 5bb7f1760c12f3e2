#include "lobby/chat/ChatTexts.h"

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr std::string_view kVipSeparator = "&*^", kUnionSeparator = "*&^@#$*";

}  // namespace

std::optional<VipBroadcast> VipBroadcast::Read(std::string_view text) {
    const std::vector<std::string> parts = CutString(text, kVipSeparator);
    if (parts.size() != 4) return std::nullopt;
    return VipBroadcast{ToInt(parts[0]), ToInt(parts[1]), ToInt64(parts[2]), ToInt(parts[3])};
}

std::string VipBroadcast::Text() const {
    return FormatText("%d&*^%d&*^%lld&*^%d", gameId, style, amount, wording);
}

std::optional<UnionText> UnionText::Read(std::string_view text) {
    const std::vector<std::string> parts = CutString(text, kUnionSeparator);
    if (parts.size() != 2) return std::nullopt;
    return UnionText{ToInt(parts[0]), parts[1]};
}

bool UnionText::IsForPlayer(std::string_view text) {
    const auto read = Read(text);
    return read && read->unionId == User().iUnionID;
}

std::string UnionText::Text() const { return FormatText("%d%s%s", unionId, kUnionSeparator, words); }

std::string WithoutSeparators(std::string text) {
    // What is left on both sides of one may be another.
    while (ReplaceStr(text, kVipSeparator, "") + ReplaceStr(text, kUnionSeparator, "") > 0) {
    }
    return text;
}
