// Short names for what nearly every screen asks for. For source files; headers spell them out.
#pragma once

#include "common/LobbyTexts.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

// What the server has switched on for the player.
enum class UserFlag {
    kIsNew = 0,
    kPaysReturnFromShare = 1,
    kIsNewDay = 2,
    kShareIsPaid = 3,
    kMayNameInviter = 4,
    kMaySendCoins = 6,
    kSignInPopsUp = 9,
    kSeesExtras = 10,
    kIsAskedForRating = 11,
    kHasSecondPassword = 12,
    kTaskWheel = 13,
    kExchangeHint = 14,
    kUnions = 17,
    kShopRows = 18,
    kNoLobbyChat = 21,
    kMayPayOnWeb = 22,
    kIsLocal = 23,
    kDiscountOffer = 24,
    kSocialPagePrompt = 25,
    kSocialGroupPrompt = 26,
    kTableChat = 27,
    kThreeChoicesOffer = 29,
    kKnowsVipContact = 30,
    kCoinRace = 31,
    kLobbyChat = 32,
    kRankings = 33,
    kSecondPasswordIsPaid = 34,
    kProtectsAccount = 35,
    kBanner = 36,
    kPartnerPage = 37,
    kSendCoinsGuide = 38,
    kWebsite = 39,
    kHasSentCoins = 41,
    kFanPage = 42,
    kReliefByShare = 43,
    kTicketReminder = 44,
    kMessageReward = 45,
    kSpinSkinOffer = 46,
    kSignInWheel = 47,
    kSecondFirstCharge = 48,
    kSlotReplays = 49,
    kSecondMessageReward = 50,
    kHeadFrames = 51,
    kSignaturesOnCards = 52,
    kSignaturesInLists = 54,
    kMayDeleteAccount = 55,
    kPaidWheel = 56,
    kOpenBag = 57,
    kReliefWithAd = 58,
    kMissile = 59,
    kCannonPassOffer = 60,
    kSmallGame = 61,
};

// What the server has switched on for everybody.
enum class GameSwitch {
    kOwnInviteLinks = 0,
    kLobbyChat = 3,
    kGuestLogin = 4,
    kDeviceReports = 5,
    kNoFacebookLogin = 6,  // so whoever logs out protects his account first
    kWorldChat = 7,
    kVipChat = 8,
    kUnionNotices = 11,
    kRedeemCodes = 12,
    kUnsignedLinks = 13,
    kStoreByCountry = 14,  // the store's build has other resources for some countries, and shows less
    kCoinBoxes = 15,
    kSmallPicture = 16,
    kUnionChat = 17,
    kUnionRanking = 18,
};

inline VK_LogicLayer& Logic() { return *VK_LogicLayer::shareLogicLayer(); }
inline UserInfoDef& User() { return VK_LogicLayer::m_UserInfo; }
inline OsApiBase& Platform() { return *OsApiBase::shareOsApi(); }
inline bool HasFlag(UserFlag flag) {
    return VK_LogicLayer::GetUserInfoFlagOneBit(static_cast<int>(flag)) != 0;
}
inline void SetFlag(UserFlag flag, bool on) {
    VK_LogicLayer::SetUserInfoFlagOneBit(static_cast<int>(flag), on);
}
inline bool IsOn(GameSwitch which) {
    return VK_LogicLayer::GetGameConfFlagOneBit(static_cast<int>(which)) != 0;
}
// The build that comes from the store.
inline bool HasStoreAgent() { return VK_LogicLayer::m_LobbyInfo.iAgentID == kStoreAgent; }
inline const std::string& LobbyText(int number) { return VK_QvGameText::g_szGameText[number]; }
inline const std::string& ActivityText(int number) { return VK_QvActivityTTFText::g_szActivityText[number]; }
inline const std::string& ButtonText(int number) { return VK_QvGameBtnText::g_szGameBtnText[number]; }
inline int WallSeconds() { return static_cast<int>(Clock::wallSeconds()); }
// For pauses, which go on whatever the player does to the date.
inline int BootSeconds() { return static_cast<int>(Clock::bootSeconds()); }
// A key of a store, with the player's id in its placeholder.
inline std::string ForUser(const char* key) { return FormatText(key, User().iUserID); }
