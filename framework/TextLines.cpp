#include "framework/TextLines.h"

#include "engine/text/Label.h"
#include "framework/Text.h"

namespace {

class Ruler {
public:
    Ruler(const std::string& font, float fontSize)
        : m_label(engine::Label::createWithSystemFont("", font, fontSize)) {}
    float Width(const std::string& line) {
        m_label->setString(line);
        return m_label->getContentSize().width;
    }

private:
    engine::RefPtr<engine::Label> m_label;
};

}  // namespace

std::vector<std::string> CutString(std::string_view text, float maxWidth, float fontSize,
                                   const std::string& font) {
    Ruler ruler(font, fontSize);
    std::vector<std::string> lines;
    std::string line;
    for (const std::string& character : SplitCharacters(text)) {
        line += character;
        if (ruler.Width(line) > maxWidth) lines.push_back(std::exchange(line, {}));
    }
    if (!line.empty()) lines.push_back(line);
    return lines;
}

int StringLineBreak(std::string_view text, float maxWidth, float fontSize) {
    Ruler ruler("Arial", fontSize);
    int lines = 1;
    std::string line;
    for (const std::string& character : SplitCharacters(text.substr(0, text.find_first_of({"\0\r\n", 3})))) {
        const bool fits = line.empty() || ruler.Width(line + character) <= maxWidth;
        lines += !fits;
        line = fits ? line + character : character;
    }
    return lines;
}
