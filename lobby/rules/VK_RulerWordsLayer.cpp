/*
 * Reads one section of a rule file and stacks it as labels from top to bottom. addWords walks
 * through the numbered keys, and AddLine uses the layer's own content height as the running total
 * of what has been placed.
 */
#include "lobby/rules/VK_RulerWordsLayer.h"

#include "common/pieces/Pieces.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Text.h"

VK_RulerWordsLayer::VK_RulerWordsLayer(std::string file, std::string section, float width)
    : m_strFile(std::move(file)), m_strSection(std::move(section)), m_fWidth(std::max(width, 0.0f)) {}

void VK_RulerWordsLayer::onEnter() {
    PZGameLayer::onEnter();
    addWords();
}

void VK_RulerWordsLayer::addWords() {
    constexpr float kBelowTitle = 14, kBelowLine = 10;
    // onEnter calls this again after an owner has filled the layer to measure it; the text must
    // not be added twice.
    if (getChildrenCount() > 0) return;
    ClearConfInfo(m_strFile);
    setContentSize({m_fWidth, 0});
    Node* column = AddGroup(this);
    for (int title = 1;; ++title) {
        const std::string heading = Read(FormatText("rule_title_%d", title));
        if (heading.empty()) break;
        AddLine(column, heading, kBelowTitle);
        for (int paragraph = 1;; ++paragraph) {
            const std::string text = Read(FormatText("rule_texts_%d_%d", title, paragraph));
            if (text.empty()) break;
            for (const std::string& line : CutString(text, "!@"))
                if (!line.empty()) AddLine(column, line, kBelowLine);
        }
    }
    // The lines went down from 0, so lifting the column by the whole height brings them all above
    // the layer's origin.
    column->setPositionY(getContentSize().height);
}

std::string VK_RulerWordsLayer::Read(const std::string& key) const {
    std::string text;
    GetConfValue(text, key, m_strFile, m_strSection);
    return text;
}

// The lines hang from the column's origin, and the layer grows with each.
void VK_RulerWordsLayer::AddLine(Node* column, const std::string& text, float gapBelow) {
    const float above = getContentSize().height;
    Label* label = AddText(column, text, {26, {236, 122, 120}, kRegular, kTopLeft}, {0, -above});
    label->setWidth(m_fWidth);
    setContentSize({m_fWidth, above + label->getContentSize().height + gapBelow});
}
