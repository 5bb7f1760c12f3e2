// The messages of bonus hold'em. Seats are the server's count.
#pragma once

#include <cstddef>
#include <cstdint>

#include "app/net/GameProtocol.h"
#include "games/holdem/cards/BTHem_CardRule.h"

namespace ns_bouns_them_qv_game {

inline constexpr int kGameId = 13;
inline constexpr int kSeats = 5;
inline constexpr int kDealerIndex = kSeats;  // in the arrays of a result
inline constexpr int kChipValues = 5;

enum HoldemMessage : uint16_t {
    kDealCards = 0xA010,
    kBetServer = 0xA011,
    kBetReq = 0xA012,
    kBetNotice = 0xA013,
    kGiveUp = 0xA018,
    kGameResult = 0xA019,
};

enum RoundType : uint8_t {
    kRoundNone = 0,
    kRoundStake = 1,
    kRoundPreFlop = 2,
    kRoundFlop = 3,
    kRoundRiver = 4,
    kRoundSettled = 5,  // only without a server
    kRoundOver = 10,    // only in a restored table
};

enum BTHEM_BET_TYPE : uint8_t {
    kBetWatch = 0,
    kBetStake = 1,
    kBetRaise1 = 2,  // by so many stakes
    kBetRaise2 = 3,
    kBetRaise3 = 4,
    kBetRaise4 = 5,
    kBetCheck = 6,
    kBetFold = 7,
};

// How many stakes a bet adds; 0 unless it's a raise.
constexpr int RaiseMultiple(int kind) { return kind >= kBetRaise1 && kind <= kBetRaise4 ? kind - 1 : 0; }

enum DealType : uint8_t { kDealHoleCards = 1, kDealFlop = 2, kDealTurnAndRiver = 3 };
// The place of a deal's first card on the table.
constexpr int FirstPlaceOf(int dealType) { return dealType == kDealTurnAndRiver ? 3 : 0; }

// How far a player has come in a round.
enum SeatStep {
    kStepSeated,
    kStepSitsOut,
    kStepToStake,
    kStepStaked,
    kStepToActPreFlop,
    kStepActedPreFlop,
    kStepToActFlop,
    kStepActedFlop,
    kStepToActRiver,
    kStepActedRiver,
};

constexpr int StepToAct(int round) { return 2 * round; }
constexpr int StepAfter(int round) { return 2 * round + 1; }

// The game's own part of a TableGameInfo.
struct GameInfoChips {
    uint8_t szCommon[36] = {};
    std::array<int32_t, kChipValues> iThousands{};
};

struct BTHem_DealCardsMsg {
    GameMsgHead head = {.usType = kDealCards};
    uint8_t cDealType = 0;
    uint8_t cCardNum = 0;  // the table waits for so many to be thrown
    FiveCards cCards{};    // the player's own two, or the table's new ones
    uint8_t cUnused = 0;
    // A deal for the table ends here.
    int32_t iGetsCards[kSeats] = {};
    int64_t llStake[kSeats] = {};
    int64_t llMoney[kSeats] = {};
};
static_assert(sizeof(BTHem_DealCardsMsg) == 120 && offsetof(BTHem_DealCardsMsg, iGetsCards) == 20);

// A seat's turn opens.
struct BTHem_BetServerMsg {
    GameMsgHead head = {.usType = kBetServer};
    int8_t cSeat = 0;
    uint8_t cRoundType = 0;
    uint8_t szUnused[6] = {};
    int32_t iSeconds = 0;
    uint8_t szUnused2[16] = {};
};
static_assert(sizeof(BTHem_BetServerMsg) == 40 && offsetof(BTHem_BetServerMsg, iSeconds) == 20);

struct BTHem_BetReq {
    GameMsgHead head = {.usType = kBetReq};
    uint8_t cRoundType = 0;
    uint8_t szUnused[3] = {};
    int32_t iKind = 0;
    int32_t iUnused = 0;
    int64_t llAmount = 0;  // of a stake
};
static_assert(sizeof(BTHem_BetReq) == 32);

struct BTHem_BetNoticeMsg {
    GameMsgHead head = {.usType = kBetNotice};
    int8_t cSeat = 0;
    uint8_t cRoundType = 0;
    uint8_t cKind = 0;
    uint8_t cUnused = 0;
    int64_t llStake = 0;
    int64_t llMoney = 0;  // after the bet
};
static_assert(sizeof(BTHem_BetNoticeMsg) == 32);

// Both ways.
struct BTHem_GiveUpMsg {
    GameMsgHead head = {.usType = kGiveUp};
    uint8_t cAction = 0;  // an AfterHand
    uint8_t cResult = 0;
    uint8_t szUnused[2] = {};
};
static_assert(sizeof(BTHem_GiveUpMsg) == 16);

// What is lost is negative.
struct BTHem_GameResultMsg {
    GameMsgHead head = {.usType = kGameResult};
    uint8_t cUnused = 0;
    uint8_t cRoundType = 0;
    uint8_t cReadyDelay = 0;  // seconds
    HoleCards cHands[kSeats + 1] = {};
    FiveCards cBestCards[kSeats + 1] = {};
    uint8_t szUnused[3] = {};
    int32_t iCardType[kSeats + 1] = {};
    uint8_t cPlayersShown = 0;
    uint8_t cUnused2 = 0;
    uint8_t cShowsDealer = 0;  // also if no player is shown
    uint8_t cUnused3 = 0;
    int64_t llMain[kSeats] = {}, llMainCounted[kSeats] = {};
    int64_t llBonus[kSeats] = {}, llBonusCounted[kSeats] = {};
    int64_t llTotalBet[kSeats] = {};  // two stakes and the raise
    int64_t llMoney[kSeats] = {};
};
static_assert(sizeof(BTHem_GameResultMsg) == 328 && offsetof(BTHem_GameResultMsg, iCardType) == 60 &&
              offsetof(BTHem_GameResultMsg, llMain) == 88);

// The game's own part of a TableAgainLogin.
struct RoundState {
    uint8_t cRoundType = 0;
    uint8_t szUnused[3] = {};
    int32_t iSeconds = 0;
    HoleCards cOwnCards{};
    FiveCards cTableCards{};
    HoleCards cDealerCards{};
    uint8_t cStep[kSeats] = {};
    uint8_t cFolded[kSeats] = {};
    uint8_t szUnused2[5] = {};
    int64_t llStake[kSeats] = {};
    int64_t llTotalBet[kSeats] = {};
    int64_t llMoney[kSeats] = {};
};
static_assert(sizeof(RoundState) == 152 && offsetof(RoundState, llStake) == 32);

// For cards that have come from outside: what is no card becomes 0.
template <class Cards>
Cards LegalCards(Cards cards) {
    for (Card& card : cards) {
        if (!BTHem_CardRule::IsCardLegal(card)) card = 0;
    }
    return cards;
}

// --- for those who play the server's part

// Only as long as its type needs.
Bytes DealBytes(const BTHem_DealCardsMsg& deal);
BTHem_DealCardsMsg TableCardsDeal(DealType type, const FiveCards& cards);
// The result of nobody; the table is ready again 2 seconds after it.
BTHem_GameResultMsg EmptyResult();
// Of a seat, or of the dealer.
void SetResultHand(BTHem_GameResultMsg& result, int index, const CardTypeInfo& hand);
void SetResultMoney(BTHem_GameResultMsg& result, int seat, int64_t main, int64_t bonus, int64_t totalBet,
                    int64_t money);
// What the bonus spot wins with this hand.
int64_t BonusFor(const CardTypeInfo& hand, int64_t stake);

}  // namespace ns_bouns_them_qv_game
