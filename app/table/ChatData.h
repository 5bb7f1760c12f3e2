// What the chat at the seated tables knows and remembers from table to table.
#pragma once

#include <cstdint>
#include <deque>
#include <string>
#include <vector>

// A phrase that players send with one tap.
struct ChatTextInfo {
    std::string szText = {};
    int iUrgeType = 0;
    int iSoundIndex = 0;  // its place in the list, by which messages name it
    std::string szSoundName = {};
};

enum HistoryChatKind { kChatText = 0, kChatQuickText = 1, kChatFace = 2, kChatVoice = 3 };

struct HistoryChat {
    int iUserID = 0;
    std::string szText = {};
    int iKind = kChatText;
    int iFace = 0;
};

class ChatData {
public:
    static constexpr const char* kUsualFile = "%d_urge_text_%d.conf";

    static ChatData* GetInstance();
    // Forgets everything but the words that are hidden.
    void InitData();

    void SetGameType(int type) { m_iGameType = type; }
    // The phrases of that game, numbered from section 1 of its file on. The name of that file has
    // places for the game and the language; games below 10 have no names of their own.
    void LoadLocalQuickText(int language, int gameId, const char* fileName = kUsualFile);
    void LoadLocalSensitiveText();
    // Keeps the last 64, faces aside.
    void AddHistoryChat(HistoryChat chat);
    // Puts "**" in place of each word that is to be hidden.
    std::string HideSensitiveText(std::string text) const;

    static constexpr int kFaces = 9;
    // The skeleton of an animated face, which is the name of its atlas too; empty for any other number.
    static std::string GetFaceAniName(int face);
    static std::string GetFaceAtlasName(int face) { return GetFaceAniName(face); }

    int m_iGameType = 0;              // 1 has pictures of its own for the history
    int32_t m_iLastSendTime = 0;      // seconds since the device started
    int m_iLastTab = 0;               // 0 faces, 1 phrases, 2 history
    bool m_bHandTouchLocked = false;  // the cards in the player's hand ignore touches
    std::deque<HistoryChat> m_vcHistory;
    std::vector<ChatTextInfo> m_vcQuickText;
    std::vector<std::string> m_vcSensitiveText;
};
