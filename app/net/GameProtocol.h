// The messages that all game servers share. Each is the payload of one frame of the connection, packed and
// little-endian, and begins with a GameMsgHead.
#pragma once

#include <cstdint>
#include <string>

#include "framework/Bytes.h"

enum GameMessage : uint16_t {
    kGameCoinRankReq = 0xFA03,
    kGameCoinRankRes = 0xFA04,
    kGameVipEntered = 0xFB12,
    kGameKeepAlive = 0xFF01,  // a head alone, every 20 seconds on both connections
    kGameKickOut = 0xFF04,
    kGameNetTest = 0xFF05,
    kGameServerList = 0xFF12,
    kGameBulletin = 0xFF30,
    kGameAuthenReq = 0xFFA0,
    kGameAuthenRes = 0xFFA1,
    kGameActiveMoney = 0xFFA3,
    kGameTaskInfo = 0xFFA4,
    kGameTaskTips = 0xFFA5,  // a number, then a text to the end
    kGameGift = 0xFFA6,
    kGamePropInfo = 0xFFB2,
};

#pragma pack(push, 1)

struct GameMsgHead {
    int32_t iMark = 3;
    uint16_t usType = 0;
    uint8_t szUnused[6] = {};
};
static_assert(sizeof(GameMsgHead) == 12);

struct GameAuthenReq {
    GameMsgHead head = {.usType = kGameAuthenReq};
    int32_t iUserID = 0;
    int32_t iLockServerID = 0;  // the server that the player must return to, if any
    FixedText<32> szToken;
    FixedText<12> szVersion;
    uint8_t cGameVer = 0;
    uint8_t cVipType = 0;
    uint8_t cLoginType = 1;
    uint8_t cPlatformType = 0;
    uint8_t cLanguageType = 0;
    uint8_t szUnused[3] = {};
    int32_t iTimeDiff = 0;  // GlobalGameInfoDef::m_iClientTimeDiff
};
static_assert(sizeof(GameAuthenReq) == 76);

// A result of the login: the player is in another game.
inline constexpr int kSitsElsewhere = 1;

struct GameAuthenRes {
    GameMsgHead head;
    int8_t cResult;  // 0 success, -1 success without the room list, more is an error
    uint8_t szUnused[3];
    int32_t iUserID;
    int32_t iGameID;        // kSitsElsewhere: where the player still sits,
    int32_t iLockServerID;  // the lock to use there,
    int32_t iServerID;      // and its server; else this server
    uint8_t szUnused2[32];
    int32_t iServerTime;
};
static_assert(sizeof(GameAuthenRes) == 68);

struct NetTestMsg {
    enum Phase : uint8_t { kProbe = 0, kNotice = 1, kAnswer = 2 };
    GameMsgHead head = {.usType = kGameNetTest};
    uint8_t cPhase = kProbe;
    uint8_t szUnused[3] = {};
    int32_t iDelay = 0;  // milliseconds, in an answer
};
static_assert(sizeof(NetTestMsg) == 20);

// The server ends the game.
struct CommonClientRes {
    GameMsgHead head;
    int16_t sKind;    // 2: the connection stays
    int16_t sUrgent;  // 1: handled on arrival, not in its turn
    FixedText<512> szText;
};
static_assert(sizeof(CommonClientRes) == 528);

// IPv4 addresses in network order. The proxy address leads to the same server while the proxy route is on.
struct ClientServerInfo {
    uint32_t uiAddress = 0;
    int32_t iPort = 0;
    uint32_t uiProxyAddress = 0;
    int32_t iProxyPort = 0;
};
static_assert(sizeof(ClientServerInfo) == 16);

// Followed by the servers; 0 or less is an error.
struct GameServerListRes {
    GameMsgHead head;
    int32_t iCount;
};
static_assert(sizeof(GameServerListRes) == 16);

// Something that all players of a game may know, such as a big win.
struct CommBullMsg {
    GameMsgHead head;
    int32_t iGameID;
    uint8_t szUnused[5];
    int8_t cRewardType;
    uint8_t cKind;  // 3 is a win in a slot game
    uint8_t szUnused2[1];
    int8_t cVipLevel;
    uint8_t szUnused3[3];
    FixedText<64> szNickName;
    FixedText<256> szText;
    FixedText<200> szHeadUrl;  // or another text, by kind
    int32_t iUserID;
    int32_t iSex;
    uint8_t szUnused4[4];
    int64_t llMoney;
};
static_assert(sizeof(CommBullMsg) == 568 && offsetof(CommBullMsg, szHeadUrl) == 348);

struct GameActiveMoneyMsg {
    GameMsgHead head;
    int32_t iKind;  // 0 sets the activity coins, 1 adds to them
    int32_t iAmount;
};
static_assert(sizeof(GameActiveMoneyMsg) == 20);

struct ActGameBaseTaskInfoMsg {
    GameMsgHead head;
    int32_t iKind;  // 0: there is no task
    int32_t iValue;
    FixedText<64> szPicture;  // a file in the writable folder
    FixedText<128> szLink;
    FixedText<64> szText[3];
};
static_assert(sizeof(ActGameBaseTaskInfoMsg) == 404);

// The race for coins, which runs beside all games.
struct CoinRankReq {
    GameMsgHead head = {.usType = kGameCoinRankReq};
    int32_t iUserID = 0;
    int32_t iMyRank = 0;  // as last told, 0 before that
};
static_assert(sizeof(CoinRankReq) == 20);

struct CoinRankEntry {
    int32_t iUserID;
    int32_t iRank;
    int64_t llMoney;
};
static_assert(sizeof(CoinRankEntry) == 16);

// Followed by the entries. The values without a name are kept for the rankings.
struct CoinRankRes {
    GameMsgHead head;
    int32_t iValue1;
    int32_t iValue2;
    uint8_t szUnused[4];
    int32_t iMyRank;
    int32_t iCount;
    int64_t llValue3;
};
static_assert(sizeof(CoinRankRes) == 40);

// The login with which a game is entered. The start string of the application and scripts have it as
// hexadecimal text.
struct UserLoginData {
    int32_t iEnterGameID = 0;  // 9999 is the lobby
    int32_t iImageIndex = 0;
    int32_t iUserID = 0;  // 0 enters the game at once, else the list of rooms comes first
    FixedText<16> szUserName;
    FixedText<24> szNickName;
    FixedText<20> szPasswd;
    FixedText<20> szUserToken;
    int32_t iMoney = 0;
    int32_t iYBNum = 0;
    int32_t iBankYBNum = 0;
    int32_t iPokerMoney = 0;
    int32_t iOnlineTime = 0;
    int32_t iClientVersionNum = 0;
    int32_t iCpTicket = 0;
    int32_t iCpTicketOut = 0;
};
static_assert(sizeof(UserLoginData) == 124);

// A game server, as the list of rooms tells it.
struct HttpServerInfo {
    int32_t iGameID = 0;
    int32_t iServerID = 0;
    ClientServerInfo server;
    int32_t iRoomTypeID = 0;
    int32_t iOpenHour = 0;   // local time
    int32_t iOpenHours = 0;  // 24: always open
    int32_t iUnused = 0;
    int32_t iOnlineNum = 0;
};
static_assert(sizeof(HttpServerInfo) == 44);

// A kind of room, as the web server sends it; amounts are decimal texts.
struct HttpRoomTypeRecord {
    int32_t iGameID;
    int32_t iRoomTypeID;
    FixedText<20> szMinMoney;
    FixedText<20> szMaxMoney;
    int32_t iRoomKind;
    FixedText<20> szBasePoint;
    FixedText<20> szValue1;
    FixedText<20> szValue2;
    int32_t iValue3;
    int32_t iValue4;
    FixedText<20> szValue5;
};
static_assert(sizeof(HttpRoomTypeRecord) == 140);

// A player with VIP rights has entered the game.
struct VipPlayerIntoGameNotice {
    GameMsgHead head;
    int32_t iUserID;
    FixedText<64> szNickName;
    FixedText<200> szHeadUrl;
    int32_t iHeadID;
    int32_t iHeadPropID;
    int32_t iTotalInfullNum;
    uint8_t szUnused[84];
};
static_assert(sizeof(VipPlayerIntoGameNotice) == 376);

#pragma pack(pop)

// A kind of room: who may play there, and for how much.
struct HttpRoomTypeInfo {
    int iGameID = 0;
    int iRoomTypeID = 0;
    int64_t llMinMoney = 0;
    int64_t llMaxMoney = 0;  // the first amount that is too much
    int iRoomKind = 0;       // 3 is free
    int64_t llBasePoint = 0;
    // For the screens that list rooms.
    int64_t llValue1 = 0, llValue2 = 0;
    int iValue3 = 0, iValue4 = 0;
    int64_t llValue5 = 0;
};

// The way through a proxy, for players whose networks don't let them reach the game servers.
struct GameProxyRoute {
    bool m_bUseProxy = false;
    int m_iUseProxyTime = 0;  // since when, in seconds since the device started; 0 is off
    std::string m_strProxyServer;
    int m_iProxyPort = 0;

    bool HasProxy() const { return !m_strProxyServer.empty() && m_iProxyPort > 0; }
    void SwitchOn();
    // Before each connection: after an hour the direct way gets another try, and without a proxy there is no
    // such route.
    void Check();
};

// The game connection in use and what the player brings to the game. There is one, which scripts see too.
struct GlobalInfoDef : GameProxyRoute {
    static GlobalInfoDef& Get() {
        static GlobalInfoDef info;
        return info;
    }

    int m_iUserID = 0;
    std::string m_szUserToken, m_szNickName, szUserName;
    int m_iSelfImageIndex = 0;
    int m_iVipType = 0;
    int64_t m_iSelfMoney = 0, m_iTableMoney = 0;
    int m_iSelfYB = 0;
    int m_iAllWinNum = 0;

    int m_iEnterGameID = 0;
    int m_iGameType = 0;  // 1: the view runs without a list of rooms and connects when it's told to
    std::string m_szVersion;
    std::string m_szServerIP, m_szServerIP2;  // the second one is for the proxy route
    int m_iServerPort = 0, m_iServerPort2 = 0;
    int m_iServerID = 0, m_iLockServerID = 0, m_iTableNumExtra = 0;
    int m_iServerTime = 0;
    bool m_bAuthenOK = false;
    bool m_bIfFirstIntoGame = false;

    int m_iProxyType = 0;
    std::string m_strProxyAuthUser, m_strProxyAuthPwd;

    float m_fOpenMusic = 0, m_fOpenSound = 0;  // volumes from 0 to 1
    bool m_bOpenEffect = false, m_bOpenMusic = false, m_bOpenSound = false;
    int m_iSoundType = 0, m_iShowType = 0;

    bool m_bDebugLableShow = false;  // the connection reports on the screen
    bool m_bIOSReviewControl = false;
    std::string cUsection;  // the section of the configuration files in use
};
