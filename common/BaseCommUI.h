// Texts that players type: their characters, and the emoji among them.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/framework.h"

class BaseCommUI {
public:
    BaseCommUI() = delete;

    static std::vector<std::string> splitUTF8Letter(std::string_view text);
    // Whether the first character is one.
    static bool isEmoji(std::string_view text);
    static bool isChinese(std::string_view text);
    // Appends the runs of emoji and of other characters, in turn; true if the first is one of emoji.
    static bool splitEmoji(std::string_view text, std::vector<std::string>& runs);
    // The text in lines of that width, below the node's position. Emoji are a little larger.
    static ui::RichText* createRichText(const std::string& text, float fontSize, const std::string& font,
                                        const Color3B& color, float width);
};
