#include "lobby/news/shared/NewsFile.h"

#include "app/BaseGlobal.h"
#include "framework/ConfigStore.h"
#include "framework/Files.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

NewsFile::NewsFile(const std::string& name, std::string section)
    : m_path(FileUtils::getInstance()->getWritablePath() + name), m_section(std::move(section)) {
    ClearConfInfo(m_path);
}

NewsFile NewsFile::Section(std::string section) const {
    NewsFile other = *this;
    other.m_section = std::move(section);
    return other;
}

bool NewsFile::Exists() const { return FileUtils::getInstance()->isFileExist(m_path); }

void NewsFile::LogAccess(const char* reader) const {
    log("%s access([%s],0) = [%d]", reader, m_path.c_str(), Exists() ? 0 : -1);
}

std::string NewsFile::Text(std::string_view key, std::string_view otherwise) const {
    std::string text;
    GetConfValue(text, key, m_path, m_section, otherwise);
    return text;
}

int NewsFile::Int(std::string_view key, int otherwise) const {
    return ToInt(Text(key, std::to_string(otherwise)));
}

std::pair<int, int> NewsFile::Pair(std::string_view key, std::string_view separator,
                                   std::string_view otherwise) const {
    const std::vector<std::string> pieces = CutString(Text(key, otherwise), separator);
    if (pieces.size() != 2) return {};
    return {ToInt(pieces[0]), ToInt(pieces[1])};
}

TimeSpan NewsFile::Span(std::string_view startKey, std::string_view endKey) const {
    const std::string start = Text(startKey), end = Text(endKey);
    if (start.empty() || end.empty()) return {};
    return {BaseGlobal::StringToTime(start), BaseGlobal::StringToTime(end)};
}

bool NewsFile::TagsFit() const {
    constexpr int kLastTag = 40;
    for (int index = 0; index <= kLastTag; ++index) {
        const std::vector<int> tags = ToInts(Text(FormatText("show_tag_cndtion_%d", index)), ",");
        if (!tags.empty() && !Logic().FindeUserTag(tags, index)) return false;
    }
    return true;
}

std::string FindNewsPicture(const std::string& name) {
    if (name.empty() || !StaysInFolder(name)) return {};
    const std::string path = FileUtils::getInstance()->getWritablePath() + name;
    return FileUtils::getInstance()->isFileExist(path) ? path : std::string();
}
