// One section of a rule file, as a column of text.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

// The section has the titles "rule_title_1", ... and below title d the paragraphs "rule_texts_d_1", ...; the
// first gap in the numbers ends them. "!@" parts the lines of a paragraph. Without the file it's empty.
class VK_RulerWordsLayer : public PZGameLayer {
public:
    VK_RulerWordsLayer(std::string file, std::string section, float width);
    void onEnter() override;
    // Reads the file anew, unless the text is there. Afterwards it's as large as the text, from its origin
    // up.
    void addWords();

private:
    std::string Read(const std::string& key) const;
    void AddLine(Node* column, const std::string& text, float gapBelow);

    const std::string m_strFile, m_strSection;
    const float m_fWidth;
};
