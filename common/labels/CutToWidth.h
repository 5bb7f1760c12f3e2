// Texts that are too long for their place.
#pragma once

#include <string>

#include "framework/Text.h"

// Shortens the text of a label or widget, character by character, with ".." behind it, until it fits. One
// character stays in any case.
template <class TextNode>
void CutToWidth(TextNode* node, float maxWidth) {
    if (!node || maxWidth < 1) return;
    const std::string text = node->getString();
    int count = CountCharacters(text);
    while (--count >= 1 && node->getContentSize().width > maxWidth) {
        node->setString(std::string(FirstCharacters(text, count)) + "..");
    }
}
