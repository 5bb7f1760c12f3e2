#include "common/BaseCommUI.h"

#include "framework/Text.h"

std::vector<std::string> BaseCommUI::splitUTF8Letter(std::string_view text) { return SplitCharacters(text); }

bool BaseCommUI::isEmoji(std::string_view text) {
    const char32_t letter = FirstCodePoint(text);
    return (letter >= 0x1F000 && letter <= 0x1F9FF) || (letter >= 0x2600 && letter <= 0x27FF);
}

bool BaseCommUI::isChinese(std::string_view text) {
    const char32_t letter = FirstCodePoint(text);
    return letter >= 0x4E00 && letter <= 0x9FA5;
}

bool BaseCommUI::splitEmoji(std::string_view text, std::vector<std::string>& runs) {
    constexpr size_t kMostRuns = 60;  // each becomes a label; the last one takes the rest
    const size_t end = runs.size() + kMostRuns;
    const std::vector<std::string> letters = SplitCharacters(text);
    if (letters.empty()) return false;
    const bool startsWithEmoji = isEmoji(letters[0]);
    bool wasEmoji = !startsWithEmoji;
    for (const std::string& letter : letters) {
        if (isEmoji(letter) != wasEmoji && runs.size() < end) runs.emplace_back();
        wasEmoji = isEmoji(letter);
        runs.back() += letter;
    }
    return startsWithEmoji;
}

ui::RichText* BaseCommUI::createRichText(const std::string& text, float fontSize, const std::string& font,
                                         const Color3B& color, float width) {
    auto* richText = ui::RichText::create();
    richText->ignoreContentAdaptWithSize(false);
    richText->setAnchorPoint({0, 1});
    richText->setContentSize({width, 0});
    std::vector<std::string> runs;
    bool isEmojiRun = splitEmoji(text, runs);
    for (const std::string& run : runs) {
        richText->pushBackElement(
            ui::RichElementText::create(0, color, 255, run, font, isEmojiRun ? fontSize + 2 : fontSize));
        isEmojiRun = !isEmojiRun;
    }
    return richText;
}
