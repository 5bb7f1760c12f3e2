// The messages of a slot room's table. Seats are those of the server.
#pragma once

#include "app/table/TableMessages.h"
#include "slots/framework/logic/SlotProtocol.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

enum RoomMessageType : uint16_t {
    kSitReq = 0xE003,
    kSitRes = 0xE004,
    kPlayerLeft = 0xE006,
    kFaceChat = 0xE014,  // both ways
    kChatReq = 0xE020,
    kChatNotice = 0xE021,
};

constexpr int kNoSeat = -1;
constexpr int kChatBufferBytes = 4096;

using FaceChatMsg = TableFace;

#pragma pack(push, 1)

struct SitReq {
    GameMsgHead head = {.usType = kSitReq};
    int32_t iValueA = 0, iValueC = 0;
    int8_t cSeat = kNoSeat;  // none is any
    uint8_t szUnused[7] = {};
};
static_assert(sizeof(SitReq) == 28);

struct SitRes {
    GameMsgHead head = {.usType = kSitRes};
    uint8_t cResult = 0;  // 0 is seated
    uint8_t szUnused[7] = {};
    int32_t iValue = 0;
};
static_assert(sizeof(SitRes) == 24);

// Values that have only a letter are carried, and never read.
struct PlayerInfoMsg {
    GameMsgHead head = {.usType = kSlotPlayerInfo};
    int32_t iUserID = 0;
    FixedText<32> szTextA;
    FixedText<64> szNickName;
    FixedText<200> szHeadUrl;
    FixedText<20> szTextB;
    uint8_t szUnused[4] = {};
    int64_t llMoney = 0, llValueC = 0;
    float fLevel = 0;
    int32_t iHeadIndex = 0;
    int8_t cSeat = kNoSeat;
    uint8_t cSex = 0;  // 0 is a man
    int8_t cVipLevel = 0;
    uint8_t szUnused2[5] = {};
    int64_t llTotalCharge = 0, llValuesEF[2] = {};
    int32_t iHeadFrameID = 0, iValuesGJ[4] = {}, iValueQ = 0;
    int32_t iUnitBet = 0, iBetNum = 0, iBetMultiple = 0;
    int32_t iFreeTotal = 0;
    int64_t llFreeWin = 0;
    int32_t iFreeLeft = 0;
    uint8_t szUnused3[4] = {};
    int64_t llValuesKP[6] = {};
};
static_assert(sizeof(PlayerInfoMsg) == 496 && offsetof(PlayerInfoMsg, cSeat) == 360 &&
              offsetof(PlayerInfoMsg, iUnitBet) == 416);

struct PlayerLeftMsg {
    GameMsgHead head = {.usType = kPlayerLeft};
    int32_t iResult = 0;  // only 0 counts
    int32_t iUserID = 0;
};
static_assert(sizeof(PlayerLeftMsg) == 20);

// The text follows, without a final zero.
struct ChatReq {
    GameMsgHead head = {.usType = kChatReq};
    int32_t iKind = 0;
    int32_t iTextBytes = 0;
};
static_assert(sizeof(ChatReq) == 20);

struct ChatNotice {
    GameMsgHead head = {.usType = kChatNotice};
    int8_t cKind = 0;  // 0 is what a player says
    uint8_t szUnused[3] = {};
    int32_t iUserID = 0;
    FixedText<32> szNickName;
    float fLevel = 0;
    int32_t iHeadIndex = 0, iVipLevel = 0;
    uint8_t szUnused2[4] = {};
    int32_t iTextOffset = 0, iTextBytes = 0;  // from the start of the message
    int32_t iValueA = 0;
    int64_t llValueB = 0;
    int32_t iHeadFrameID = 0;
};
static_assert(sizeof(ChatNotice) == 92 && offsetof(ChatNotice, iTextOffset) == 68);

#pragma pack(pop)

}  // namespace SLOTONLINE_NS
