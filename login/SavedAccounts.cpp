// The accounts that this device remembers. Their passwords are encrypted in the store.
#include <algorithm>

#include "framework/Ciphers.h"
#include "framework/Hex.h"
#include "framework/PZLocalData.h"
#include "login/VK_LoginAccountMainLayer.h"
#include "settings.h"

namespace {

constexpr int kMostAccounts = 4;
constexpr size_t kLongestPassword = 127;
constexpr size_t kCipherGrowth = 16;

std::string Key(const char* what, int slot) {
    return std::string("qv_account_") + what + "_" + std::to_string(slot);
}

// All that the cipher takes of a key: it has one of its own.
constexpr size_t kKeyLength = settings::accountStoreKey.size();

std::string Protect(const std::string& password) {
    return CharArrayToHexString(
        aes_enc_r(std::string_view(password).substr(0, kLongestPassword), kKeyLength));
}

// Nothing if no password of ours can have become this text.
std::optional<std::string> Reveal(const std::string& digits) {
    std::string cipher;
    if (!HexStringToCharArray(digits, cipher) || cipher.size() > kLongestPassword + kCipherGrowth) return {};
    std::optional<std::string> password = aes_dec_r(cipher, kKeyLength);
    if (password) password->resize(std::min(password->find('\0'), password->size()));
    return password;
}

}  // namespace

void VK_LoginAccountMainLayer::ReadAccountInfo() {
    const PZLocalData& store = *PZLocalData::sharedLocalData();
    m_vcLocalAccountInfo.clear();
    for (int slot = 0; slot < kMostAccounts; ++slot) {
        const std::string id = store.getStringForKey(Key("id", slot));
        const std::string digits = store.getStringForKey(Key("password", slot));
        if (id.empty() || digits.empty()) continue;
        const std::optional<std::string> password = Reveal(digits);
        if (password)
            m_vcLocalAccountInfo.push_back({id, *password, store.getIntegerForKey(Key("type", slot), 1)});
    }
}

void VK_LoginAccountMainLayer::SaveAccountInfo() {
    PZLocalData& store = *PZLocalData::sharedLocalData();
    const int count = static_cast<int>(m_vcLocalAccountInfo.size());
    for (int slot = 0; slot < kMostAccounts; ++slot) {
        const bool isUsed = slot < count;
        const AccountInfo account = isUsed ? m_vcLocalAccountInfo[slot] : AccountInfo{.iAccountType = -1};
        store.setStringForKey(Key("id", slot), account.szAccountID);
        store.setStringForKey(Key("password", slot), isUsed ? Protect(account.szPassword) : "");
        store.setIntegerForKey(Key("type", slot), account.iAccountType);
    }
    store.flush();
}

void VK_LoginAccountMainLayer::AddAccountInfo(const AccountInfo& account) {
    std::vector<AccountInfo>& all = m_vcLocalAccountInfo;
    const auto known = std::ranges::find(all, account.szAccountID, &AccountInfo::szAccountID);
    if (known == all.end()) {
        all.insert(all.begin(), account);
        if (all.size() > kMostAccounts) all.resize(kMostAccounts);
    } else {
        known->szPassword = account.szPassword;
        if (account.iAccountType != AccountInfo::kKeepType) known->iAccountType = account.iAccountType;
        std::rotate(all.begin(), known, known + 1);
    }
    SaveAccountInfo();
}
