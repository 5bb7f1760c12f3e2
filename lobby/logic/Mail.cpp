#include <unistd.h>

#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/messages/RunBlocking.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kMailFreshSeconds = 300;
constexpr int kAllMails = 1;
constexpr int kMostNewMails = 100, kMostAwards = 200, kMostStored = 100, kDeletedAtOnce = 20;
constexpr int kBadAwards = -899;
constexpr int64_t kSampleMail = 9999999;  // the guide shows it; it's in no file

int64_t MailId(const UserMailInfo& mail) { return ToInt64(mail.szMailID); }

// The id becomes the name of a file.
bool IsMail(const UserMailInfo& mail) {
    const bool hasDigits =
        std::ranges::all_of(mail.szMailID.View(), [](char c) { return c >= '0' && c <= '9'; });
    return hasDigits && MailId(mail) >= 1;
}

bool IsNewMail(const UserMailInfo& mail) {
    return IsMail(mail) && mail.iState >= 0 && mail.iState <= 10 && mail.iTime >= 0 && mail.iSendUserID >= 0;
}

std::string MailFile(int userId, const UserMailInfo& mail) {
    return FormatText("game_mail/%d/%s.dat", userId, mail.szMailID.View());
}

void SaveMail(int userId, const UserMailInfo& mail) {
    BaseGlobal::WriteBinaryFiles(MailFile(userId, mail), RecordBytes(mail), false);
}

void DeleteMailFile(int userId, const UserMailInfo& mail) {
    const std::string path = VK_LogicLayer::SpecialPathCombine(MailFile(userId, mail));
    if (FileUtils::getInstance()->isFileExist(path)) FileUtils::getInstance()->removeFile(path);
}

// Deletes up to `most` mails that are done with.
void DeleteDone(std::vector<UserMailInfo>& mails, int userId, size_t most) {
    std::erase_if(mails, [&](const UserMailInfo& mail) {
        if (mail.iState <= 0 || most == 0) return false;
        --most;
        DeleteMailFile(userId, mail);
        return true;
    });
}

}  // namespace

WebMsgResult VK_LogicLayer::SendGetUserMailInfo(int64_t fromMailId, int mode, WebMsgWay way) {
    const bool isFresh = GetServerTime() - m_iGetMailTime < kMailFreshSeconds;
    if (mode == 0 && fromMailId == 0 && m_UserInfo.iNewMailNum == 0 && isFresh) return NotSent();
    if (mode == 0) m_iGetMailTime = GetServerTime();
    if (mode == kAllMails) m_iGetAllMailTime = GetServerTime();
    return Send(WebMsgRequest(kWebGetUserMailInfo).AddText<16>(std::to_string(fromMailId)).Add(mode), way);
}

void VK_LogicLayer::HandleSendGetUserMailInfo(WebMsgReply& reply, WebMsgResult& result) {
    m_UserInfo.iNewMailNum = 0;
    m_vcNewMailInfo.clear();
    m_llMaxMailID = 0;
    const int count = reply.ReadInt();
    for (const UserMailInfo& mail : reply.ReadList<UserMailInfo>(count, kMostNewMails)) {
        if (!IsNewMail(mail)) continue;
        if (AddUserMailInfo(m_UserInfo.iUserID, mail)) m_vcNewMailInfo.push_back(mail);
        m_llMaxMailID = std::max(m_llMaxMailID, MailId(mail));
    }
    if (!m_vcNewMailInfo.empty()) engine::Background::run([] { sync(); }, [] {});
}

WebMsgResult VK_LogicLayer::SendCheckNewMailReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebCheckNewMail), way);
}

void VK_LogicLayer::HandleSendCheckNewMailReq(WebMsgReply& reply, WebMsgResult& result) {
    m_UserInfo.iNewMailNum = reply.ReadInt();
    m_UserInfo.iImportantMailNum = reply.ReadInt();
}

WebMsgResult VK_LogicLayer::SendGetMailAwardReq(const std::string& mailId, WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetMailAward).AddText<20>(mailId), way);
}

void VK_LogicLayer::HandleSendGetMailAwardReq(WebMsgReply& reply, WebMsgResult& result) {
    const int count = reply.ReadInt();
    m_vcMailAwardInfo = reply.ReadList<GetPropAwardInfo>(count, kMostAwards);
    if (m_vcMailAwardInfo.empty()) {
        result = {1, NetworkError(kBadAwards)};
        return;
    }
    const auto add = [this](int propId, std::string_view amountText) {
        const int64_t amount = ToInt64(amountText);
        if (propId >= 1 && amount >= 1) AddPropNum(propId, amount);
    };
    for (const GetPropAwardInfo& award : m_vcMailAwardInfo) {
        add(award.iPropID1, award.szPropNum1);
        add(award.iPropID2, award.szPropNum2);
    }
}

bool VK_LogicLayer::AddUserMailInfo(int userId, const UserMailInfo& mail) {
    if (!IsMail(mail)) return false;
    SaveMail(userId, mail);
    const auto known = std::ranges::find(m_vcUserMailInfo, MailId(mail), MailId);
    const bool isNew = known == m_vcUserMailInfo.end();
    if (isNew) {
        m_vcUserMailInfo.push_back(mail);
    } else {
        *known = mail;
    }
    return isNew;
}

void VK_LogicLayer::SetUserMailState(int userId, int64_t mailId, int state) {
    const auto mail = std::ranges::find(m_vcUserMailInfo, mailId, MailId);
    if (mailId == kSampleMail || mail == m_vcUserMailInfo.end()) return;
    mail->iState = state;
    SaveMail(userId, *mail);
}

bool VK_LogicLayer::DeleteUserMailInfo(int userId, int64_t mailId) {
    if (mailId == 0) {
        DeleteDone(m_vcUserMailInfo, userId, m_vcUserMailInfo.size());
        return true;
    }
    const auto mail = std::ranges::find(m_vcUserMailInfo, mailId, MailId);
    if (mail == m_vcUserMailInfo.end()) return false;
    DeleteMailFile(userId, *mail);
    m_vcUserMailInfo.erase(mail);
    return true;
}

void VK_LogicLayer::ReadAllMailInfo(int userId) {
    m_vcUserMailInfo.clear();
    for (const std::string& file : BaseGlobal::GetDirAllFiles(FormatText("game_mail/%d", userId), false)) {
        if (!file.ends_with(".dat")) continue;  // it was never saved whole
        const auto content = ReadWholeFile(file);
        const auto mail = content ? ReadRecord<UserMailInfo>(AsBytes(*content), 0) : std::nullopt;
        if (mail && IsMail(*mail)) m_vcUserMailInfo.push_back(*mail);
    }
    if (m_vcUserMailInfo.size() > kMostStored) DeleteDone(m_vcUserMailInfo, userId, kDeletedAtOnce);
}
