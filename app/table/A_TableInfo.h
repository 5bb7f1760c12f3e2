// The table at which the player sits: its settings, its state and who else is there.
#pragma once

#include <array>
#include <cstdint>

#include "app/net/GameProtocol.h"
#include "framework/Bytes.h"

namespace ns_agame_qv_game {

// A seated player, as the server announces him.
struct PlayerInfoNotice {
    GameMsgHead head;
    int32_t iUserID = 0;
    FixedText<32> szText;
    FixedText<64> szNickName;
    FixedText<200> szHeadUrl;
    FixedText<20> szText2;
    alignas(8) int64_t llMoney = 0;
    int64_t llSecondMoney = 0;
    float fLevel = 0;  // the fraction is the way to the next level
    int32_t iHeadPicture = 0;
    int32_t iValue = 0;
    int32_t iWon = 0, iPlayed = 0;  // games
    int8_t cServerSeat = -1;        // -1 watches
    uint8_t cSex = 0;               // 0 is male
    uint8_t cReady = 0, cDisconnected = 0, cTuoGuan = 0, cWaitsForNextHand = 0;
    uint8_t cVip = 0;
    alignas(8) int64_t llTableMoney = 0;  // what he has brought to the table
    int64_t llAmounts[2] = {};
    int32_t iHeadProp = 0;
    int32_t iValues[4] = {};
    alignas(8) int64_t llMoreAmounts[4] = {};
};
static_assert(sizeof(PlayerInfoNotice) == 464 && offsetof(PlayerInfoNotice, cServerSeat) == 372);

struct A_PlayerNode : PlayerInfoNotice {
    int64_t llBestWin = 0;  // set by the games after a hand

    void ResetNode() { *this = {}; }
    // Records and pointers to them read alike.
    A_PlayerNode* operator->() { return this; }
};

enum TableState { kTableSeated = 0, kTableWatching = 1, kTableSeatedAgain = 2, kTableInHand = 3 };
// What the player has chosen to do when the running hand ends.
enum AfterHand { kAfterHandNothing, kAfterHandLeave, kAfterHandChange, kAfterHandStandUp };
// What the view reports of him (CallBackSendUserActiveInfo).
enum TableStep {
    kStepLeavesAfterHand = 0,
    kStepLeaves = 1,
    kStepTooPoorToStay = 3,
    kStepTooRichToSit = 4,
    kStepChangesAfterHand = 5,
    kStepChanges = 6,
    kStepTooPoorToSit = 8,
    kStepStandsUp = 11,
};

// What follows when an award has been taken.
enum AfterAward { kAfterAwardNothing = -1, kAfterAwardSit = 0, kAfterAwardChange = 2 };

// Servers count seats as they stand at the table; on the screen the player's own place is always 1 and the
// others follow. Every mapping is -1 while the player has no seat. Each game derives a table of its own, of
// which there is one at a time.
class A_TableInfo {
public:
    A_TableInfo();
    virtual ~A_TableInfo();
    A_TableInfo(const A_TableInfo&) = delete;
    A_TableInfo& operator=(const A_TableInfo&) = delete;
    // Null while no table is shown.
    static A_TableInfo* sharedTableInfo() { return g_pTableInfo; }

    // All but the number of seats and the game.
    virtual void Reset();
    virtual void OneGameReset();
    virtual void RemoveTablePlayer();
    // Takes in a PlayerInfoNotice and returns the place on the screen, or -1 for who has none.
    virtual int AddPlayerNodeToTable(Bytes message);
    // Takes away who is at that place. False if nobody was.
    virtual bool SubPlayerNodeToTable(int clientPos);
    virtual int SetClientTablePlayer(int serverSeat);
    // These look among those who are shown.
    virtual int GetClientTablePos(int serverSeat);
    virtual int FindUserClientTablePos(int userId);
    // These only calculate.
    virtual int GetServerTablePos(int clientPos);
    virtual int GetClientPosFormMyServerPos(int serverSeat);

    // The player has sat down at that place, which becomes his own. What a game keeps for each place turns.
    virtual void TurnPlaces(int ownPlace) {}

    static constexpr int kMostSeats = 10;
    void SetTablePlayerMax(int seats);
    int GetTablePlayerMax() const { return m_iSeats; }
    // Null if nobody is shown there.
    A_PlayerNode* GetPlayer(int clientPos) const;
    void SetPlayerReady(int clientPos, bool ready);
    void SetPlayerDisconnect(int clientPos, bool disconnected);
    void SetPlayerTuoGuan(int clientPos, bool on);

    int m_iTableNumber = 0;
    int m_iTableState = kTableSeated;
    int m_iGameInfoByte = 0;
    int m_iLeastPlayers = 0;  // to start a hand
    int m_iBaseStake = 0, m_iHandFee = 0;
    int m_iStartTime = 0, m_iTurnTime = 10;  // seconds
    float m_fAutoPlayDelay = 0.5f;           // seconds
    int m_iMyServerSeat = -1;
    int m_iMarkedClientPos = -1;
    int m_iAfterHand = kAfterHandNothing;
    int64_t m_llRoomLeastMoney = 0, m_llRoomAmount = 0;
    int m_iAfterAward = kAfterAwardNothing;
    int m_iAutoReady = 0;
    int m_iLevelAwardCoins = 0;
    int m_iGotExp = 0;
    int m_iGameID = 0;
    bool m_bVoice = false;  // whether hands are called out; it outlasts Reset

protected:
    static inline A_TableInfo* g_pTableInfo = nullptr;

private:
    template <class Condition>
    int FindShown(const Condition& condition) const;
    // Turns a seat by so many places; -1 if it isn't one.
    int Turn(int seat, int by) const;

    int m_iSeats = kMostSeats;
    std::array<A_PlayerNode, kMostSeats> m_seats;            // by the server's count
    std::array<A_PlayerNode*, kMostSeats> m_pClientSeats{};  // by their place on the screen
};

}  // namespace ns_agame_qv_game
