#include "framework/PZFileTools.h"

#include "engine/files/FileUtils.h"
#include "framework/Files.h"
#include "framework/Hex.h"
#include "framework/Text.h"

namespace {

constexpr std::string_view kHexMark = "HEXMODE|";
constexpr std::string_view kByteOrderMark = "\xEF\xBB\xBF";

}  // namespace

PZFileTools::PZFileTools(const std::string& name, bool external) {
    if (name.empty()) return;
    auto content = external ? ReadWholeFile(name) : engine::FileUtils::getInstance()->getDataFromFile(name);
    if (!content) return;
    m_data = std::move(*content);
    if (!m_data.starts_with(kHexMark)) return;
    std::string decoded;
    if (HexStringToCharArray(std::string_view(m_data).substr(kHexMark.size()), decoded)) {
        m_data = std::move(decoded);
    }
}

bool PZFileTools::GetLine(std::string& line) {
    while (m_position < m_data.size()) {
        const size_t end = std::min(m_data.find_first_of("\r\n", m_position), m_data.size());
        std::string text = m_data.substr(m_position, end - m_position);
        m_position = end + 1;
        text.resize(std::min(text.find('\0'), text.size()));
        if (m_trimSpaces) text = Trim(text);
        if (text.empty()) continue;
        const bool first = !std::exchange(m_started, true);
        if (first && text.size() > kByteOrderMark.size() && text.starts_with(kByteOrderMark)) {
            text.erase(0, kByteOrderMark.size());
        }
        line = std::move(text);
        return true;
    }
    return false;
}
