// The player who is logged in, and how he logs in.
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "framework/Bytes.h"
#include "lobby/logic/records/Purse.h"

// How a player shows himself.
struct UserProfile {
    std::string nick, signature;
    int sex = 0, showId = 0;
};

enum LoginAwardPart {
    kLacksSocialLogin = 0,  // 1 for players who have none
    kFirstLoginCoins = 2,
    kSecondLoginCoins = 5,
};

// Empty before a login. What a request changes here is said beside the request.
struct UserInfoDef {
    int iUserID = 0;
    std::string szNickName, szUserToken, szSignature;
    int iSex = 0;                 // 0 male
    int iShowID = 0;              // the head picture, for players without an own one
    std::string szImgUrl;         // the picture of an outside login
    std::string szCustomHeadUrl;  // one that the player has uploaded
    int iHeadImgState = 0;        // 1: the upload is in use
    int iNickChangeState = 0;     // server time of the next change of the nickname
    int iUserCountryType = 0;     // 1 has other texts, prices and icons
    int iUserType = 0;            // 0 to 2, the groups in which events and texts are tried out
    int iUnionID = 0;             // 0 without a union

    Owned<int64_t> iMoney;    // coins
    Owned<int64_t> iLottery;  // tickets
    Owned<int> iDiamondNum;
    Owned<int> iActiCoin;     // activity coins
    int iActiCoinShow = 0;    // 1 or more: tables show them
    float fNowExp = 0;        // the level; its fraction is the way to the next
    int iTotalInfullNum = 0;  // all that the player has ever charged; the VIP level follows from it
    int iVipType = 0;

    int iServerTimeAtLogin = 0, iLocalTimeAtLogin = 0;  // Unix seconds, see GetServerTime
    int iBootTimeAtLogin = 0;                           // seconds since the device started

    // The game that the player still sits in; 0 is none.
    int iGameID = 0, iCenterServerID = 0, iServerID = 0;

    // Switches: see GetUserInfoFlagOneBit and its kin.
    uint32_t iUserFlag = 0, iUserFlag2 = 0, iUserFlagTwoBit = 0, iUserFlagFourBit = 0;

    // Relief for players without coins.
    int iRemainReliefTimes = 0, iShareReliefNum = 0, iADReliefNum = 0;

    int iSignInDays = 0;     // in a row, with today
    int iSignInSpinNum = 0;  // spins of the sign-in wheel used today
    // By LoginAwardPart. The lobby shows the coins as won; until then they're missing from iMoney.
    std::array<int, 6> iLoginAward{};
    int iTodayGameNum = 0;                 // the offer of three choices asks for some
    int iPlayValue1 = 0, iPlayValue2 = 0;  // games played and tickets won, for the share award

    // Inviting others.
    int iSpreaderID = 0;     // who has invited this player; 0 is nobody
    int iSpreadReward1 = 0;  // coins that wait to be collected
    int iSpreadReward2 = 0;  // players invited
    int iSpreadTotal = 0;    // coins collected since the login
    int iSpreadValue = 0;    // 1: a social login is needed first
    int iInviteAwardState = 0;
    int iInviteTabState = 0;  // 0: the player may name who has invited him

    // Phone and passwords.
    std::string szBindPhone, szOldBindPhone;
    int iPhoneBindAward = 0;              // coins for naming a phone
    int iPhoneCanChange = 0;              // 1: the phone may be changed
    int iPhoneChangeWait = 0;             // how long until then
    std::array<int, 3> iPhoneBindInfo{};  // what else its reply tells
    int iSecondPwdSet = 0;
    int iSecondPwdChecked = 0;                     // 1: it has been given since the login
    int change_pwd_suc = 0, change_phone_suc = 0;  // server times of the last changes
    int iDeleteAccountState = 0;                   // 3: the player wants the account deleted

    int iNewMailNum = 0, iImportantMailNum = 0;
    int iVipChatState = 0;     // rewards left for liking what VIPs have won
    int iFriendMutualNum = 0;  // gifts of friends that wait
    int iFriendGiftNum = 0;

    // Sending coins to others.
    int64_t llSendMoneyUnit = 0;   // amounts are whole multiples of it
    int64_t llSendMoneyToday = 0;  // sent today
    int64_t llSendMoneyDayLimit = 0;
    int64_t llSendMoneyKeep = 0;  // must remain
    int64_t llSendMoneyMaxOnce = 0;
    int iSendMoneyFeeRate = 0;  // tenths of a percent
    std::string szSendMoneyLimitTips;
    int iSendSafeLockState = 0, iSendSafeLockAsk = 0;
    int iSendAgentState = 0;

    // Purchases.
    std::string szOrderID;
    uint32_t iChargeFlag = 0;    // bit 0: the offers for a first purchase are over
    int iFirstChargeType = 0;    // 1: they may be shown
    int iChargeChooseType = 0;   // below 1 the store, 1 to 3 the web page
    std::string szChargeText;    // his order of the shop's rows, as "3,1,2,4,5,6"
    uint32_t iVipAwardBits = 0;  // bit n-1: the award of VIP level n was taken
    std::string szWakeUpGift;    // a gift for who comes back, with its end in server seconds
    int iWakeUpGiftEndTime = 0, iWakeUpGiftPercent = 0;
    int iGoldTurnBuff = 0, iGoldTurnBuffTimeLeft = 0;
    int iSpinSkinState = 0;  // 0 none, 1 on trial, 2 bought

    // Props.
    int iUsePropID1 = 0;                         // the head frame in use
    int iUsePropSubID1 = 0, iUsePropSubID2 = 0;  // what is worn of the second and third kind
    int iPropCount1 = 0, iPropCount2 = 0;        // props 3 and 4
    int iUserPropValue = 0;                      // 1: the props have been loaded
    int iShowOffValue[2] = {};
    int64_t llShowOffValue = 0;
    int iShowOffValue2[5] = {};  // the last one is the server time of the reply

    // The union's store.
    int iUnionStoreValue1 = 0;  // prop 1001 brought in today
    int iUnionStoreValue2 = 0;  // and how many may be

    int iRoomTimerValue = 0;
};

// How the player logs in by himself the next time.
struct UserLoginInfoDef {
    int iLastLoginType = 0;  // 1 and 3 outside logins, 2 guest, 4 an account
    std::string szThirdAccountID, szThirdAccessToken;
    int iGuestUserID = 0;
    std::string szGuestCode;
    int iCommThirdType = 0;
    std::string szCommThirdAuthInfo;
    int iAccountUserID = 0;
    std::string szAccountPassword;
};

// Where the player is.
struct GPSInfoDef {
    int iIFGet = 0;  // 1: the place has a name
    float fLongitude = 0, fLatitude = 0, fHeight = 0;
    std::string szCity, szDistrict, szStreet, szStreetNum;
};

#pragma pack(push, 1)

// One game of a player's statistics.
struct OneUserGameInfo {
    int32_t iGameID;
    int32_t iPlayNum;
    int32_t iWinNum;
    FixedText<20> szMoney;
};
static_assert(sizeof(OneUserGameInfo) == 32);

// A player who was searched by his id.
struct SearchUserInfoRes {
    int32_t iUserID = 0;  // 0: there's no such player
    FixedText<64> szNickName;
    int32_t iShowID = 0;
    FixedText<200> szImgUrl;
    int32_t iSex = 0;
    FixedText<20> szUserMoney;
    int32_t iLevel = 0;
    int32_t iTotalCharge = 0;
    int32_t iRemarkType = 0;
    FixedText<300> szRemark;
    int32_t iHeadFrameId = 0;
    FixedText<64> szContact;
};
static_assert(sizeof(SearchUserInfoRes) == 676);

// The facts about the device that outlive the settings; a file holds the record.
struct DeviceInfoDef {
    uint8_t szUnused[128] = {};
    FixedText<64> szDeviceID;
    FixedText<32> szAndroidID;
    FixedText<64> szClientID;
    uint8_t szUnused2[4] = {};
    FixedText<32> szAndroSdkVersion;
    uint8_t szUnused3[2012] = {};
};
static_assert(sizeof(DeviceInfoDef) == 2336);

// Who has played on this device today; a file holds the record.
struct LoginRecordDef {
    int32_t iUserNum = 0;
    int32_t iTime = 0;  // server time of the last login
    int32_t iUserID[20] = {};
    uint8_t szUnused[120] = {};
};
static_assert(sizeof(LoginRecordDef) == 208);

#pragma pack(pop)
