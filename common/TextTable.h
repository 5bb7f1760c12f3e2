// The texts that screens show, by number: one file a table and language, one text a line.
#pragma once

#include <string>
#include <vector>

// Entry N is line N of the file, without counting empty lines. Entry 0 is empty and stands for every number
// that the table doesn't have. Lines with placeholders go through FormatText.
class TextTable {
public:
    // Replaces the content; false if there's no such file, and the table then has entry 0 only. With `breaks`
    // each "!@" in a text is a line break.
    bool Load(const std::string& file, bool breaks = false);
    void Clear() { m_lines.clear(); }

    const std::string& operator[](int index) const;
    // With entry 0.
    int size() const { return static_cast<int>(m_lines.size()) + 1; }

private:
    std::vector<std::string> m_lines;  // from entry 1 on
};

// A table with a file for each language.
class LanguageTable : public TextTable {
public:
    // The name has "%d" for the number of the language.
    constexpr explicit LanguageTable(const char* file) : m_file(file) {}
    // Does nothing if the table holds that language already; language 0 is always read again.
    void LoadLanguage(int language);

private:
    const char* m_file;
    int m_language = 0;
};
