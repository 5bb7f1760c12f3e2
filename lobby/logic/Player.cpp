#include "lobby/logic/VK_LogicLayer.h"

namespace {

constexpr int kVipLevels = 5;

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
    return GetGameConfFlagOneBit(3) && GetUserInfoFlagOneBit(32) && !GetUserInfoFlagOneBit(21);
}

int VK_LogicLayer::GetVip(int64_t charge) {
    if (charge == -1) charge = m_UserInfo.iTotalInfullNum;
    for (int level = kVipLevels; level > 0; --level) {
        const int64_t needed = m_LobbyInfo.llVipInfullNum[level - 1];
        if (needed > 0 && charge >= needed) return level;
    }
    return 0;
}

int VK_LogicLayer::GetVipLackInfullNum(int level) {
    if (level < 0 || level >= kVipLevels) return 0;
    return static_cast<int>(m_LobbyInfo.llVipInfullNum[level]) - m_UserInfo.iTotalInfullNum;
}

int64_t VK_LogicLayer::GetVipConfNum(int level, int kind) {
    if (level < 1 || level > kVipLevels) return 0;
    const uint32_t awards = (1u << level) - 1;
    switch (kind) {
        case 1: return m_LobbyInfo.llVipReward[level - 1];
        case 2: return m_LobbyInfo.llVipInfullNum[level - 1];
        case 3: return m_LobbyInfo.llVipAward[level - 1];
        case 4: return (m_UserInfo.iVipAwardBits & awards) != awards;
        case 5: return int64_t{level} * m_LobbyInfo.iVipStep[1] + m_LobbyInfo.iVipStep[0];
        case 6: return m_LobbyInfo.llVipUnionStore[level - 1];
        default: return 0;
    }
}

void VK_LogicLayer::SetUserNowExp(float exp) {
    if (exp > 0) m_UserInfo.fNowExp = exp;
}

void VK_LogicLayer::SetUserInfullNum(int64_t charge) {
    if (charge > 0) m_UserInfo.iTotalInfullNum = static_cast<int>(charge);
}

void VK_LogicLayer::SetUserLockServerInfo() {
    m_UserInfo.iGameID = m_UserInfo.iCenterServerID = m_UserInfo.iServerID = 0;
}

bool VK_LogicLayer::CheckCanShowVipIntoTips(int userId, bool mark) { return false; }
int VK_LogicLayer::ReadLocalUserInfo() { return 0; }
void VK_LogicLayer::CleanLocalUserInfo() {}
void VK_LogicLayer::AddLoginRecord(int userId) {}
void VK_LogicLayer::ReadLoginRecordInfo() {}
void VK_LogicLayer::WriteLoginRecordInfo() {}
int VK_LogicLayer::GetUserLocalDefaultInfoInt(const std::string& key, int otherwise) { return 0; }
void VK_LogicLayer::SetUserLocalDefaultInfoInt(const std::string& key, int value) {}
int VK_LogicLayer::CheckIDCardCorrect(const std::string& text) { return 0; }
int VK_LogicLayer::CheckPhoneNumCorrect(const std::string& text, bool anyLength) { return 0; }
int VK_LogicLayer::CheckPasswordCorrect(const std::string& text) { return 0; }
int VK_LogicLayer::CheckUserNameCorrect(const std::string& text) { return 0; }
