// The rules for sending coins, and the sending itself. Nothing here needs a window.
#pragma once

#include <string>

#include "lobby/logic/WebMessage.h"
#include "lobby/logic/records/Mail.h"

namespace sending {

// When sending asks for the second password.
enum LockState { kAskOnce, kAskAlways, kAskIfServerSays, kLockOff };
bool NeedsSecondPwd();
// Has the lobby open its window for that.
enum PwdTask { kCheckOrSetPwd = -1, kSetPwd, kCheckPwd };
void ShowSecondPwd(PwdTask task);

// The player's coins above those that he must keep, in whole steps.
int64_t Available();
// Whether that holds a further step after this amount.
bool HasCoinsForStepAfter(int64_t amount);
int64_t LeftToday();
int64_t FeeOf(int64_t amount);
// Per cent: "2.5", "10".
std::string FeeRateText();

// The player in the lists of those who are recommended or got coins lately; null if he's in neither.
const LastUserInfo* FindReceiver(int userId);

// Sends one request, never a second, and blocks until it's over. A success is booked, fee included.
WebMsgResult SendCoins(const LastUserInfo& receiver, int64_t amount);

// What the server's records call the steps.
enum Step {
    kTyped = 1,
    kSearched,
    kChoseRecent,
    kChoseFeatured,
    kTooFewCoins = 7,
    kVipTooLow = 9,
    kAskedToConfirm,
    kSent,
    kPwdOffered = 13,
    kPwdWanted,
    kPwdDeclined,
    kLockOpened,
    kLockChanged,
};
void LogStep(Step step, int value1 = 0, int value2 = 0);
void LogStepWithCoins(Step step, int64_t value1, int64_t value2 = 0);

}  // namespace sending
