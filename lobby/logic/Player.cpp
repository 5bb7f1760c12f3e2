#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/VipLevel.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/PZLocalData.h"
#include "lobby/logic/PlayerLevel.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace {

constexpr const char* kGuestUser = "login_guest_userid";
constexpr const char* kGuestCode = "login_guest_code";
constexpr const char* kLoginRecordFile = "sy_atuoskin_1001/atuoskin01_img_bk.png";

bool IsDigit(char c) { return c >= '0' && c <= '9'; }
bool IsLetter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

std::string OwnKey(const std::string& key) {
    return key + "_" + std::to_string(VK_LogicLayer::m_UserInfo.iUserID);
}

uint32_t& FlagWord(int bit) {
    return bit < 32 ? VK_LogicLayer::m_UserInfo.iUserFlag : VK_LogicLayer::m_UserInfo.iUserFlag2;
}

}  // namespace

int VK_LogicLayer::GetUserInfoFlagOneBit(int bit) {
    if (bit < 0) return 0;
    return GetOneFlagBit(static_cast<int>(FlagWord(bit)), bit % 32);
}

void VK_LogicLayer::SetUserInfoFlagOneBit(int bit, bool on) {
    if (bit < 0) return;
    const uint32_t mask = 1u << bit % 32;
    uint32_t& flags = FlagWord(bit);
    flags = on ? flags | mask : flags & ~mask;
}

int64_t VK_LogicLayer::GetSecondPwdAward() {
    return HasFlag(UserFlag::kSecondPasswordIsPaid) ? m_LobbyInfo.llSecondPwdMoney : 0;
}

int VK_LogicLayer::GetUserInfoFlagTwoBit(int field) {
    return field >= 0 && field < 16 ? m_UserInfo.iUserFlagTwoBit >> field * 2 & 3 : 0;
}

int VK_LogicLayer::GetUserInfoFlagFourBit(int field) {
    return field >= 0 && field < 8 ? m_UserInfo.iUserFlagFourBit >> field * 4 & 15 : 0;
}

int VK_LogicLayer::GetGameConfFlagOneBit(int bit) { return GetOneFlagBit(m_LobbyInfo.iGameConfFlag, bit); }

int VK_LogicLayer::GetOneFlagBit(int flags, int bit) {
    return bit >= 0 && bit < 32 ? static_cast<uint32_t>(flags) >> bit & 1 : 0;
}

void VK_LogicLayer::SetOneFlagBit(int& flags, int bit, int value) {
    if (bit < 0 || bit > 31 || value < 0 || value > 1) return;
    const uint32_t mask = 1u << bit, word = static_cast<uint32_t>(flags);
    flags = static_cast<int>(value == 1 ? word | mask : word & ~mask);
}

bool VK_LogicLayer::IFShowLobbyChat() {
    return IsOn(GameSwitch::kLobbyChat) && HasFlag(UserFlag::kLobbyChat) && !HasFlag(UserFlag::kNoLobbyChat);
}

int VK_LogicLayer::GetVip(int64_t charge) {
    if (charge == -1) charge = m_UserInfo.iTotalInfullNum;
    for (int level = kHighestVip; level > 0; --level) {
        const int64_t needed = m_LobbyInfo.llVipInfullNum[level - 1];
        if (needed > 0 && charge >= needed) return level;
    }
    return 0;
}

int VK_LogicLayer::GetVipLackInfullNum(int level) {
    if (level < 0 || level >= kHighestVip) return 0;
    return AddAmount<int>(0, Minus(m_LobbyInfo.llVipInfullNum[level], m_UserInfo.iTotalInfullNum));
}

int64_t VK_LogicLayer::GetVipConfNum(int level, int kind) {
    if (level < 1 || level > kHighestVip) return 0;
    const uint32_t awards = (1u << level) - 1;
    switch (kind) {
        case kVipReward: return m_LobbyInfo.llVipReward[level - 1];
        case kVipChargeNeeded: return m_LobbyInfo.llVipInfullNum[level - 1];
        case kVipAward: return m_LobbyInfo.llVipAward[level - 1];
        case kVipHasAward: return (m_UserInfo.iVipAwardBits & awards) != awards;
        case kVipStep: return int64_t{level} * m_LobbyInfo.iVipStep[1] + m_LobbyInfo.iVipStep[0];
        case kVipUnionQuota: return m_LobbyInfo.llVipUnionStore[level - 1];
        default: return 0;
    }
}

void VK_LogicLayer::SetUserNowExp(float exp) {
    if (AsPlayerLevel(exp) > 0) m_UserInfo.fNowExp = exp;
}

void VK_LogicLayer::SetUserInfullNum(int64_t charge) {
    if (charge > 0) m_UserInfo.iTotalInfullNum = static_cast<int>(charge);
}

void VK_LogicLayer::SetUserLockServerInfo() {
    m_UserInfo.iGameID = m_UserInfo.iCenterServerID = m_UserInfo.iServerID = 0;
}

bool VK_LogicLayer::CheckCanShowVipIntoTips(int userId, bool mark) {
    if (m_bVipTipShowing) return false;
    const bool isOwn = userId == m_UserInfo.iUserID;
    std::optional<double>& last = isOwn ? m_dVipTipOwnTime : m_dVipTipOtherTime;
    const int interval = isOwn ? m_LobbyInfo.iVipTipOwnInterval : m_LobbyInfo.iVipTipOtherInterval;
    const double now = Clock::steadySeconds();
    if (last && now - *last < interval) return false;
    if (mark) last = now;
    return true;
}

// The code opens the account. Older versions have stored it in the clear.
int VK_LogicLayer::ReadLocalUserInfo() {
    UserDefault* store = UserDefault::getInstance();
    const PZLocalData* other = PZLocalData::sharedLocalData();
    std::string code = store->getStringForKey(kGuestCode);
    if (code.empty()) code = other->getStringForKey(kGuestCode);
    if (!code.empty()) m_UserLoginInfo.szGuestCode = ComMethod::GetAesDecByHex(code, {});
    m_UserLoginInfo.iGuestUserID = store->getIntegerForKey(kGuestUser);
    if (m_UserLoginInfo.iGuestUserID == 0) m_UserLoginInfo.iGuestUserID = other->getIntegerForKey(kGuestUser);
    m_UserLoginInfo.iLastLoginType = store->getIntegerForKey("last_login_type");
    return m_UserLoginInfo.iLastLoginType;
}

void VK_LogicLayer::SaveGuest(int userId, const std::string& code) {
    m_UserLoginInfo.iGuestUserID = userId;
    m_UserLoginInfo.szGuestCode = code;
    const std::string secret = code.empty() ? code : ComMethod::GetAesEncHexStr(code, {});
    const auto save = [&](auto* store) {
        store->setIntegerForKey(kGuestUser, userId);
        store->setStringForKey(kGuestCode, secret);
        store->flush();
    };
    save(UserDefault::getInstance());
    save(PZLocalData::sharedLocalData());
}

void VK_LogicLayer::CleanLocalUserInfo() {
    m_UserLoginInfo = {};
    SaveGuest(0, {});
}

// Counts each player once a day, as long as there is room for the ids.
void VK_LogicLayer::AddLoginRecord(int userId) {
    LoginRecordDef& record = m_LoginRecord;
    const int now = GetServerTime();
    if (record.iTime < ComMethod::GetDayTime(now)) record = {};
    const auto end = std::end(record.iUserID);
    if (std::find(record.iUserID, end, userId) == end) {
        int32_t* const place = std::find(record.iUserID, end, 0);
        if (place != end) *place = userId;
        record.iUserNum = AddAmount(record.iUserNum, 1);
    }
    record.iTime = now;
    WriteLoginRecordInfo();
}

void VK_LogicLayer::ReadLoginRecordInfo() {
    const auto content = ReadWholeFile(SpecialPathCombine(kLoginRecordFile));
    const auto record = content ? ReadRecord<LoginRecordDef>(AsBytes(*content)) : std::nullopt;
    m_LoginRecord = record.value_or(LoginRecordDef());
}

void VK_LogicLayer::WriteLoginRecordInfo() {
    BaseGlobal::WriteBinaryFiles(kLoginRecordFile, RecordBytes(m_LoginRecord));
}

int VK_LogicLayer::GetUserLocalDefaultInfoInt(const std::string& key, int otherwise) {
    return PZLocalData::sharedLocalData()->getIntegerForKey(OwnKey(key), otherwise);
}

void VK_LogicLayer::SetUserLocalDefaultInfoInt(const std::string& key, int value) {
    PZLocalData::sharedLocalData()->setIntegerForKey(OwnKey(key), value);
    PZLocalData::sharedLocalData()->flush();
}

int VK_LogicLayer::CheckIDCardCorrect(const std::string& text) {
    if (text.size() != 15 && text.size() != 18) return 0;
    return std::all_of(text.begin(), text.end() - 1, IsDigit) &&
           (IsDigit(text.back()) || IsLetter(text.back()));
}

int VK_LogicLayer::CheckPhoneNumCorrect(const std::string& text, bool anyLength) {
    if (text.empty()) return 1;
    if (anyLength ? text.size() < 10 : text.size() != 11) return 2;
    const bool isNumber = std::ranges::all_of(text, IsDigit);
    return isNumber && (anyLength || text[0] == '1') ? 0 : 3;
}

int VK_LogicLayer::CheckPasswordCorrect(const std::string& text) {
    if (text.size() < 6) return 1;
    if (text.size() > 16) return 2;
    if (!std::ranges::all_of(text, [](char c) { return IsDigit(c) || IsLetter(c); })) return 3;
    if (std::ranges::none_of(text, IsLetter)) return 4;
    return std::ranges::none_of(text, IsDigit) ? 5 : 0;
}

int VK_LogicLayer::CheckUserNameCorrect(const std::string& text) {
    if (text.size() < 6) return 1;
    if (text.size() > 14) return 2;
    return std::ranges::all_of(text, [](char c) { return IsDigit(c) || (c >= 'a' && c <= 'z'); }) ? 0 : 3;
}
