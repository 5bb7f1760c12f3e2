// The application and what the server lets its lobby do.
#pragma once

#include <array>
#include <cmath>
#include <cstdint>
#include <cstdlib>
#include <map>
#include <string>
#include <vector>

#include "common/VipLevel.h"

// "2.01" is 201.
inline int VersionNumber(const std::string& version) {
    return static_cast<int>(std::lround(std::strtof(version.c_str(), nullptr) * 100));
}

struct LobbyInfoDef {
    // --- from the files of this build; they stay
    int iLobbyGameID = 0;
    int iAgentID = 0;  // the channel
    std::string szVersion;
    int iVersion = 0;                   // the version times 100
    std::string cUsection = "release";  // the section of the configuration files
    std::string szSDResPath;            // where a new application comes to; ends in "/"
    bool bSDPathFromPlatform = false;
    int iInstallPackageFlag = 0;  // above 0 while a new application comes down

    // --- addresses, from "server.conf"
    std::string szHttpURL, szHttpURLBak;  // of the web messages
    std::string szResourceURL;
    std::array<std::string, 10> szResourceURLBak;
    std::string szHttpVacURL;       // gives orders
    std::string szInfullNoticeURL;  // checks purchases
    std::string szChErrLogURL, szHaoPingURL;

    // --- from the reply with the game configuration; names of pages are their addresses
    int iGameConfFlag = 0;                    // switches: see GetGameConfFlagOneBit
    int iNoCheckFlag = 0;                     // 1: no checks of versions and resources, no unasked place
    int iNetTestTime = 0, iNetTestCount = 0;  // the network test of the games: seconds and probes

    int64_t llVipInfullNum[kHighestVip] = {};  // charged in all for each VIP level from 1 on
    int64_t llVipReward[kHighestVip] = {}, llVipAward[kHighestVip] = {}, llVipUnionStore[kHighestVip] = {};
    int iVipStep[5] = {};  // the first two are a base and what each level adds
    int iPkVipInfullNumConf = 0;
    int iVipConnectsValue = 0;
    std::string strVipTelegram, strVipLine;
    int iVipTipOwnInterval = 0, iVipTipOtherInterval = 0;  // seconds between two banners

    int iShowAlmsMoney = 0;  // players with fewer coins get relief
    std::string strADReliefNum;
    int iSignInSpinNum[8] = {};  // spins of the sign-in wheel by days in a row, from entry 1 on

    std::string strSharePicture, strShareUrl, strShareUrl2;
    int iShareAward = 0;          // coins for a share
    int iShareReturnSwitch = 0;   // 1: coming back from one is enough
    std::string strInviteAwards;  // "task:coins|task:coins"
    int iInviteSwitch = 0;        // coins for naming who has invited the player
    int iInviteValue = 0;         // games that an invited friend must play
    int iInviteCheck = 0;         // 1: on entering, the lobby asks whether awards for friends wait
    std::string strInvitePage;    // tells whom he has invited; no reply has it
    int iSendMoneyVipLevel = 0;
    int iTopInfoValue = 0;  // the VIP level from which the lobby has the button for sending coins
    std::string strAgentPage;

    int iFBSwitch = 0;
    std::string strSocialPage1, strSocialPage2, strSocialApp1, strSocialApp2;
    std::string strServicePage, strOfficialPage, strPasswordPage, strPartnerPage, strMenuPage, strHeadPage;
    std::string strPolicyPage1, strPolicyPage2;
    std::string strChatNotice;
    std::string strWebSigningKey;  // of the links to the game's own pages; never part of them

    std::string strChargePage, strShopPage;
    // Purchases that open a web page, by their kind: the newest version that does so.
    std::map<int, int> mapChargeWeb;
    std::string strThreeOneConf;
    int iThreeOneValue = 0, iFirstChargeShowType = 0;

    int iQuickStartGame = 0, iRoomTimerSwitch = 0;
    int iSlotShowSwitch = 0, iSlotShowLevel = 0;
    int iSlotAddSpeedFlag = 0, iSlotAddSpeedVip = 0;  // above 0: the VIP level that it takes
    int iSpinSkinValue = 0;                           // the prop
    std::string strReplayUrl;
    int64_t llSecondPwdMoney = 0;

    // Founding a union: level, VIP level and coins; and the coins for a new name.
    int64_t llUnionConf[4] = {};
    std::string strUnionStoreConf;

    int iPopEventSwitch = 0, iLobbyEventValue = 0;
    int iSkyFallValue = 0;
    int iNickChangeValue = 0;  // minutes between two changes of the nickname
    int iLobbyStyle = 0;
    int iLobbyElementValue = 0;  // tickets from which the lobby points at the award exchange
    int iPipValue = 0, iCacheCleanValue = 0, iResDownValue = 0;
    int iIosLevelValue = 0;
    int iServerDst = 0;  // 1 while the server has daylight saving time

    // --- from the reply with the award exchange
    std::string strExchangeUrl, strExchangeText;
};

// What the server says of newer versions.
struct CheckVersionUpdate {
    std::string szNowVersionNum;      // the newest one
    std::string szNowVersionNumLast;  // the oldest one that may still play
    int iUpdateLev = 0;               // 1 an update is offered, 2 it's needed
    std::string szUpdateUrl, szUpdateMsg;
};

struct ProxyInfo {
    enum State { kUntried, kInUse, kUnreachable };
    std::string strIP;
    int iPort = 0;
    State iState = kUntried;
};

// The channel of the application that comes from the store.
inline constexpr int kStoreAgent = 10000104;
