#include "lobby/friends/send_coins/Sending.h"

#include "lobby/friends/SocialParts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"

namespace sending {

namespace {

void RememberReceiver(LastUserInfo receiver, int64_t amount) {
    receiver.szSendMoney.Set(std::to_string(amount));
    bool isListed = false;
    for (std::vector<LastUserInfo>* list : {&Logic().m_vcLastSendUser, &Logic().m_vcTopSendUser}) {
        LastUserInfo* known = FindRecord(*list, receiver.iUserId, &LastUserInfo::iUserId);
        if (known) known->szSendMoney = receiver.szSendMoney;
        isListed |= known != nullptr;
    }
    if (!isListed) Logic().m_vcLastSendUser.insert(Logic().m_vcLastSendUser.begin(), receiver);
}

void Book(const LastUserInfo& receiver, int64_t amount) {
    LogStepWithCoins(kSent, User().iMoney);
    const int64_t cost = Plus(amount, FeeOf(amount));
    User().llSendMoneyToday = Plus(User().llSendMoneyToday, amount);
    Purse::Add(Purse::kCoins, -cost);
    Logic().AddExtraMoney(-cost);
    RememberReceiver(receiver, amount);
}

}  // namespace

bool NeedsSecondPwd() {
    if (!HasFlag(UserFlag::kHasSecondPassword)) return false;
    switch (User().iSendSafeLockState) {
        case kAskOnce: return User().iSecondPwdChecked == 0;
        case kAskAlways: return true;
        case kAskIfServerSays: return User().iSendSafeLockAsk >= 1;
        default: return false;
    }
}

void ShowSecondPwd(PwdTask task) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->ShowSecondPwdLayer(task);
}

int64_t Available() {
    const int64_t free = std::max<int64_t>(Minus(User().iMoney, User().llSendMoneyKeep), 0);
    return User().llSendMoneyUnit >= 1 ? free - free % User().llSendMoneyUnit : free;
}

bool HasCoinsForStepAfter(int64_t amount) {
    return Minus(User().iMoney, amount) >= Plus(User().llSendMoneyKeep, User().llSendMoneyUnit);
}

int64_t LeftToday() { return User().llSendMoneyDayLimit - User().llSendMoneyToday; }

int64_t FeeOf(int64_t amount) {
    constexpr int kWhole = 1000;
    const int64_t rate = std::max(User().iSendMoneyFeeRate, 0);
    return Plus(Times(amount / kWhole, rate), amount % kWhole * rate / kWhole);
}

std::string FeeRateText() {
    const int rate = User().iSendMoneyFeeRate;
    return rate % 10 == 0 ? std::to_string(rate / 10) : FormatText("%d.%d", rate / 10, rate % 10);
}

const LastUserInfo* FindReceiver(int userId) {
    for (std::vector<LastUserInfo>* list : {&Logic().m_vcLastSendUser, &Logic().m_vcTopSendUser})
        if (const LastUserInfo* known = FindRecord(*list, userId, &LastUserInfo::iUserId)) return known;
    return nullptr;
}

WebMsgResult SendCoins(const LastUserInfo& receiver, int64_t amount) {
    const WebMsgResult result = Logic().SendUserMoneydReq(receiver.iUserId, amount);
    if (result.Ok() || result.isOpen) Logic().m_iLastSendLogTime = 0;
    if (!result.Ok()) return result;
    Book(receiver, amount);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshMoney(0);
    return result;
}

void LogStep(Step step, int value1, int value2) { LogUse(kUseCoinSending, step, 0, value1, value2); }

void LogStepWithCoins(Step step, int64_t value1, int64_t value2) {
    LogLobbyUse(kUseCoinSending, step, 0, value1, value2);
}

}  // namespace sending
