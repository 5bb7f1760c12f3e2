#include "common/TextTable.h"

#include "framework/FormatText.h"
#include "framework/PZFileTools.h"
#include "framework/Text.h"

bool TextTable::Load(const std::string& file, bool breaks) {
    m_lines.clear();
    PZFileTools reader(file);
    for (std::string line; reader.GetLine(line);) {
        if (breaks) ReplaceStr(line, "!@", "\n");
        m_lines.push_back(line);
    }
    return reader.IsFileOpen();
}

const std::string& TextTable::operator[](int index) const {
    static const std::string none;
    return index >= 1 && index < size() ? m_lines[index - 1] : none;
}

void LanguageTable::LoadLanguage(int language) {
    if (m_language > 0 && language == m_language) return;
    // A missing file may be downloaded later.
    m_language = Load(FormatText(m_file, language)) ? language : 0;
}
