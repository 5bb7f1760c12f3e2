// What a mail's record means.
#pragma once

#include <string>
#include <vector>

#include "lobby/logic/records/Mail.h"

// States beside UserMailInfo::kNew. No stored mail has the second: it stands for an empty mailbox.
inline constexpr int kMailDone = 1, kNoMail = -1;

int64_t MailIdOf(const UserMailInfo& mail);
inline bool IsNew(const UserMailInfo& mail) { return mail.iState == UserMailInfo::kNew; }
inline bool IsImportant(const UserMailInfo& mail) { return mail.iImportant == 1; }

// Those of its four slots that aren't empty.
std::vector<std::string> AttachmentsOf(const UserMailInfo& mail);
inline bool HasSomethingToClaim(const UserMailInfo& mail) {
    return IsNew(mail) && !AttachmentsOf(mail).empty();
}
// Whether its text ends in the address of a page.
bool IfHaveUrl(const UserMailInfo& mail);

// Whether the first goes before the second: new ones before those that are done, important ones before the
// system's before those of players, and then the latest.
bool SortUserMailInfo(const UserMailInfo& first, const UserMailInfo& second);
