#include "lobby/friends/mail/MailRules.h"

#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"

int64_t MailIdOf(const UserMailInfo& mail) { return ToInt64(mail.szMailID); }

std::vector<std::string> AttachmentsOf(const UserMailInfo& mail) {
    constexpr size_t kShortest = 3;
    std::vector<std::string> attachments;
    for (const FixedText<16>& slot : mail.szAward)
        if (slot.View().size() >= kShortest) attachments.push_back(slot.Text());
    return attachments;
}

bool IfHaveUrl(const UserMailInfo& mail) {
    constexpr size_t kShortest = 5;
    const std::vector<std::string> parts = CutString(mail.szContent, "^&*");
    return parts.size() >= 3 && parts[2].size() >= kShortest;
}

static int64_t RankOfMail(const UserMailInfo& mail) {
    const int64_t age = std::abs(int64_t{mail.iTime} - VK_LogicLayer::GetServerTime());
    if (!IsNew(mail)) return (IsImportant(mail) ? 1'800'000'000 : 1'500'000'000) - age;
    if (IsImportant(mail)) return 2'700'000'000 - age;
    return (mail.iSendType == 0 ? 2'400'000'000 : 2'100'000'000) - age;
}

bool SortUserMailInfo(const UserMailInfo& first, const UserMailInfo& second) {
    return RankOfMail(first) > RankOfMail(second);
}
