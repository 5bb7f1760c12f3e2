// What outlasts a run: partners and blocked players, a file each, and the forbidden words.
#include "app/BaseGlobal.h"
#include "common/TypedText.h"
#include "framework/Files.h"
#include "framework/PZFileTools.h"
#include "framework/Text.h"
#include "lobby/chat/ChatProtocol.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"

namespace {

// With the player's own id.
constexpr const char *kPartnerFolder = "game_chat/private/%d", *kBlacklistFolder = "game_chat/black/%d";

std::string UserFileName(int userId) { return FormatText("/%d.dat", userId); }

template <class Record>
bool WriteUserFile(const char* folder, int ownId, const Record& record, bool sync) {
    return BaseGlobal::WriteBinaryFiles(FormatText(folder, ownId) + UserFileName(record.m_iUserID),
                                        RecordBytes(record), sync);
}

// A file that isn't named after the player in it is damaged; a short one is filled up with zeros.
template <class Record>
std::vector<Record> ReadUserFiles(const char* folder, int ownId, const char* reader) {
    std::vector<Record> records;
    for (const std::string& path : BaseGlobal::GetDirAllFiles(FormatText(folder, ownId), false)) {
        log("%s vcAllFiles[%s]", reader, path.c_str());
        const auto content = ReadWholeFile(path);
        const auto record = content ? ReadRecord<Record>(AsBytes(*content), sizeof(int32_t)) : std::nullopt;
        if (record && record->m_iUserID >= 1 && path.ends_with(UserFileName(record->m_iUserID)))
            records.push_back(*record);
    }
    return records;
}

template <class User>
bool EraseUser(std::vector<User>& users, int userId) {
    return std::erase_if(users, [userId](const User& user) { return user.m_iUserID == userId; }) > 0;
}

template <class User>
bool EraseWithFile(std::vector<User>& users, const char* folder, int ownId, int userId) {
    FileUtils* files = FileUtils::getInstance();
    if (files->getWritablePath().empty() || userId < 1 || !EraseUser(users, userId)) return false;
    files->removeFile(files->getWritablePath() + FormatText(folder, ownId) + UserFileName(userId));
    return true;
}

// True if he is new.
bool PutOnList(std::vector<CM_BlacklistUserInfo>& list, const CM_BlacklistUserInfo& user) {
    CM_BlacklistUserInfo* known = FindChatUser(list, user.m_iUserID);
    (known ? *known : list.emplace_back()) = user;
    return !known;
}

}  // namespace

CM_BlacklistUserInfo CM_BlacklistUserInfo::Of(const ChatPerson& person) {
    return {person.m_iUserID, person.m_iShowID, WallSeconds(), {person.m_strNickName}, {person.m_strHeadUrl}};
}

void Lobby_ChatManage::ReadAllPrivateUserInfo(int ownId) {
    m_vcPrivateUser.clear();
    for (const auto& file : ReadUserFiles<PrivateUserFile>(kPartnerFolder, ownId, "ReadAllPrivateUserInfo")) {
        m_vcPrivateUser.push_back({{.m_iUserID = file.m_iUserID,
                                    .m_iShowID = file.m_iShowID,
                                    .m_iVipLevel = file.m_iVipLevel,
                                    .m_strNickName = file.m_szNickName.Text(),
                                    .m_strHeadUrl = file.m_szHeadUrl.Text()}});
        m_vcPrivateUser.back().m_iLastTime = file.m_iTime;
    }
    std::ranges::stable_sort(m_vcPrivateUser, SortChatUserInfo);
}

bool Lobby_ChatManage::WritePrivateUserInfo(int ownId, const CM_ChatMsgInfo& message) {
    const PrivateUserFile file{message.m_iUserID, message.m_iShowID,       message.m_iVipLevel,
                               message.m_iTime,   {message.m_strNickName}, {message.m_strHeadUrl}};
    return message.m_iUserID != ownId && WriteUserFile(kPartnerFolder, ownId, file, false);
}

bool Lobby_ChatManage::DeletePrivateUserInfo(int ownId, int userId) {
    return EraseWithFile(m_vcPrivateUser, kPartnerFolder, ownId, userId);
}

void Lobby_ChatManage::ReadAllBlacklistUserInfo(int ownId) {
    m_vcBlacklist = ReadUserFiles<CM_BlacklistUserInfo>(kBlacklistFolder, ownId, "ReadAllBlacklistUserInfo");
    std::ranges::stable_sort(m_vcBlacklist, SortBlacklistUserInfo);
}

bool Lobby_ChatManage::AddBlacklistUserInfo(int ownId, const CM_BlacklistUserInfo& user) {
    if (user.m_iUserID == ownId) return false;
    WriteUserFile(kBlacklistFolder, ownId, user, true);
    if (!PutOnList(m_vcBlacklist, user)) return false;
    std::ranges::stable_sort(m_vcBlacklist, SortBlacklistUserInfo);
    return true;
}

bool Lobby_ChatManage::DeleteBlacklistUserInfo(int ownId, int userId) {
    return EraseWithFile(m_vcBlacklist, kBlacklistFolder, ownId, userId);
}

bool Lobby_ChatManage::JudgeReceiveChatContentNotice(int userId) const {
    return !FindChatUser(m_vcBlacklist, userId) && !JudgeFriendBlack(userId);
}

bool Lobby_ChatManage::SortBlacklistUserInfo(const CM_BlacklistUserInfo& first,
                                             const CM_BlacklistUserInfo& second) {
    return first.m_iAddTime > second.m_iAddTime;
}

void Lobby_ChatManage::SyncFriendBlacklist() {
    m_vcFriendBlacklist.clear();
    for (const CLGameFriendInfo& info : Logic().m_vcGameFriendInfo)
        if (JudgeFriendBlack(info.iUserID))
            m_vcFriendBlacklist.push_back({info.iUserID, info.iHeadID, 0, {info.szNickName}});
}

bool Lobby_ChatManage::AddFriendBlacklist(const CM_BlacklistUserInfo& user) {
    return PutOnList(m_vcFriendBlacklist, user);
}

int Lobby_ChatManage::DeleteFriendBlacklist(int userId) {
    const int result = Logic().SendSetGameFriendRelationReq(VK_LogicLayer::kFriendUnblock, userId).code;
    if (result == 0) EraseUser(m_vcFriendBlacklist, userId);
    return result;
}

void Lobby_ChatManage::LoadLocalSensitiveText() {
    const std::string name = "forbidden.txt", downloaded = FileUtils::getInstance()->getWritablePath() + name;
    const bool isDownloaded = FileUtils::getInstance()->isFileExist(downloaded);
    PZFileTools file(isDownloaded ? downloaded : name, isDownloaded);
    m_vcSensitiveText.clear();
    for (std::string word; file.GetLine(word);) m_vcSensitiveText.push_back(word);
}

std::string Lobby_ChatManage::ReplaceSensitiveText(std::string text) const {
    constexpr std::string_view kStars = "**";
    for (const std::string& word : m_vcSensitiveText) {
        for (size_t at = 0; (at = text.find(word, at)) != std::string::npos; at += kStars.size())
            text.replace(at, word.size(), kStars);
        text.resize(CutAtCharacter(text, kLongestChatMessage - 1).size());
    }
    return text;
}

std::string Lobby_ChatManage::ReplaceMoreNewline(std::string_view text) { return WithFewLines(text); }
