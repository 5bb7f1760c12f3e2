#include "app/table/ChatData.h"

#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/PZFileTools.h"
#include "framework/Text.h"

ChatData* ChatData::GetInstance() {
    static ChatData data;
    return &data;
}

void ChatData::InitData() {
    std::vector<std::string> hidden = std::move(m_vcSensitiveText);
    *this = {};
    m_vcSensitiveText = std::move(hidden);
}

void ChatData::LoadLocalQuickText(int language, int gameId, const char* fileName) {
    m_vcQuickText.clear();
    const int owner = gameId >= 10 || gameId == 1 ? gameId : 0;
    const std::string file = FormatText(gameId >= 10 ? fileName : kUsualFile, owner, language);
    for (int number = 1;; ++number) {
        const std::string section = std::to_string(number);
        ChatTextInfo info;
        if (GetConfValue(info.iUrgeType, "urge_type", file, section, "0") != kConfFound) return;
        GetConfValue(info.iSoundIndex, "sound_index", file, section, "0");
        GetConfValue(info.szText, "text", file, section, "0");
        GetConfValue(info.szSoundName, "sound_name", file, section);
        m_vcQuickText.push_back(std::move(info));
    }
}

void ChatData::LoadLocalSensitiveText() {
    m_vcSensitiveText.clear();
    PZFileTools file("sensitive.txt");
    for (std::string line; file.GetLine(line);) m_vcSensitiveText.push_back(line);
}

void ChatData::AddHistoryChat(HistoryChat chat) {
    constexpr size_t kKept = 64;
    if (chat.iKind == kChatFace) return;
    m_vcHistory.push_back(std::move(chat));
    if (m_vcHistory.size() > kKept) m_vcHistory.pop_front();
}

std::string ChatData::HideSensitiveText(std::string text) const {
    for (const std::string& word : m_vcSensitiveText) {
        // Stars would be replaced by stars for ever.
        if (word.find_first_not_of('*') != std::string::npos) ReplaceStr(text, word, "**");
    }
    return text;
}

std::string ChatData::GetFaceAniName(int face) {
    static constexpr const char* kNames[kFaces] = {"angry", "boring", "boxing", "buddha", "cry",
                                                   "happy", "love",   "rich",   "sleep"};
    return face >= 0 && face < kFaces ? std::string("eff_spine_VK_sz_") + kNames[face] : std::string();
}
