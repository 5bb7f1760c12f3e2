#include "script/cards/Common.h"

#include <ctime>
#include <optional>

#include "engine/text/Font.h"
#include "engine/text/Utf8.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "script/com/LineNodes.h"

namespace rummy_ns {
namespace {

std::optional<std::tm> LocalDate(int64_t time) {
    const auto seconds = static_cast<std::time_t>(time);
    std::tm date{};
    if (seconds != time || !localtime_r(&seconds, &date)) return std::nullopt;
    return date;
}

// They are read until there are some. What follows the last line break is no word.
const std::vector<std::string>& ForbiddenWords() {
    constexpr const char* kLineBreaks = "\r\n";
    static std::vector<std::string> words;
    if (words.empty()) {
        const std::string list = FileUtils::getInstance()->getStringFromFile("forbidden.txt");
        words = SplitAtAny(list.substr(0, list.find_last_of(kLineBreaks) + 1), kLineBreaks);
    }
    return words;
}

struct TextRun {
    bool isInFont;
    std::string text = {};
};

// None of a text that isn't UTF-8.
std::vector<TextRun> SplitByFont(const std::string& text, const Font& font) {
    std::vector<TextRun> runs;
    std::string whole;
    for (const char32_t character : decodeUtf8(text)) {
        const bool isInFont = font.hasGlyph(character);
        if (runs.empty() || runs.back().isInFont != isInFont) runs.push_back({isInFont});
        AppendCodePoint(runs.back().text, character);
        AppendCodePoint(whole, character);
    }
    return whole == text ? runs : std::vector<TextRun>();
}

}  // namespace

bool Common::isSameDay(int64_t first, int64_t second) {
    const auto one = LocalDate(first), other = LocalDate(second);
    return one && other && one->tm_year == other->tm_year && one->tm_yday == other->tm_yday;
}

std::string Common::getLocalTime(int64_t time) {
    const auto date = LocalDate(time);
    if (!date) return "-";
    return FormatText("%d/%02d/%02d %02d:%02d:%02d", int64_t{date->tm_year} + 1900, date->tm_mon + 1,
                      date->tm_mday, date->tm_hour, date->tm_min, date->tm_sec);
}

float Common::getTopBarHeight() {
    constexpr float kBarHeight = 44, kReferenceHeight = 720;
    return Director::getInstance()->getWinSize().height * kBarHeight / kReferenceHeight;
}

void Common::clearConfCache(const std::string& file) {
    log("clearConfCache1 [%s]", file.c_str());
    log("clearConfCache2 [%s]", file.c_str());
    file.empty() ? ClearConfInfo() : ClearConfInfo(file);
}

std::string Common::getString(const std::string& key, const std::string& file, const std::string& section,
                              const std::string& otherwise) {
    std::string value;
    GetValueStr(value, key, file, section, otherwise);
    return value;
}

std::string Common::checkFB(std::string text) {
    for (const std::string& word : ForbiddenWords()) {
        const size_t found = text.find(word);
        if (found != text.npos) text.replace(found, word.size(), CountCharacters(word), '*');
    }
    return text;
}

ui::Layout* Common::createMixLabel(const std::string& text, const TTFConfig& config,
                                   const std::string& systemFont) {
    ui::Layout* row = ui::Layout::create();
    float height = 0;
    for (const TextRun& run : SplitByFont(text, *Font::trueType(config.fontFile, config.fontSize))) {
        Label* label = run.isInFont ? Label::createWithTTF(config, run.text)
                                    : Label::createWithSystemFont(run.text, systemFont, config.fontSize);
        row->addChild(label);
        height = std::max(height, label->getContentSize().height);
    }
    row->setContentSize(
        {common_ns::LineChildNodesX(row, 0, 0, height / 2, TextHAlignment::Left, false), height});
    return row;
}

SkeletonAnimation* Common::createWithBinaryFile(const std::string& skeleton, const std::string& atlas,
                                                const std::string& skin, float scale) {
    SkeletonAnimation* animation = createWithJsonFile(skeleton, atlas, scale);
    if (animation && !skin.empty()) animation->setSkin(skin);
    return animation;
}

SkeletonAnimation* Common::createWithJsonFile(const std::string& skeleton, const std::string& atlas,
                                              float scale) {
    SkeletonData* data = SkeletonData::createWithFiles(skeleton, atlas, scale);
    return data ? SkeletonAnimation::createWithData(data) : nullptr;
}

}  // namespace rummy_ns
