// Texts that are too long for their place.
#pragma once

#include <string>

#include "framework/Text.h"

// Shortens the text of a label or widget until it fits, with ".." behind it. One character stays in any case.
template <class TextNode>
void CutToWidth(TextNode* node, float maxWidth) {
    if (!node || maxWidth < 1 || node->getContentSize().width <= maxWidth) return;
    const std::string text = node->getString();
    const auto keep = [&](int count) { node->setString(std::string(FirstCharacters(text, count)) + ".."); };
    int fits = 1, tooMany = CountCharacters(text);
    if (tooMany <= fits) return;
    while (tooMany - fits > 1) {
        const int middle = (fits + tooMany) / 2;
        keep(middle);
        (node->getContentSize().width <= maxWidth ? fits : tooMany) = middle;
    }
    keep(fits);
}
