// What every betting game knows of its room.
#pragma once

#include <array>
#include <deque>

#include "games/betting/B_PlayerNode.h"

namespace ns_bgame_qv_game {

// A line of the room's chat that waits to be shown.
struct UserChatInfo {
    int iUserID = 0;
    int iInfo5 = 0, iInfo7 = 0;  // as in B_PlayerNode
    int iVipType = 0;
    FixedText<32> szNickName;
    std::string szHeadImg;
    uint8_t cKind = 1, cSoundIndex = 0;
    std::string szText;
};

enum RoundPhase { kPhaseNone, kPhaseBetting, kPhaseClosed, kPhaseResult };

// The phase of the round, the player himself, his limits and the chat. Each game derives its own, which is
// the shared one while the game runs.
class B_RoomInfo {
public:
    B_RoomInfo() = default;
    B_RoomInfo(const B_RoomInfo&) = delete;
    B_RoomInfo& operator=(const B_RoomInfo&) = delete;
    virtual ~B_RoomInfo();
    // A plain one while no game runs.
    static B_RoomInfo* sharedRoomInfo();

    virtual void Reset();
    virtual void OneGameReset() { m_iGameEndAuto = 0; }
    virtual void RemoveTablePlayer() {}
    virtual void AddPlayerNodeToTable(const BClientPlayerInfo& record, bool self) {}
    virtual void SubPlayerNodeToTable(int) {}

    void SetState(int phase) { m_iState = phase; }
    int GetState() const { return m_iState; }
    // The player's own lines come before all others. A line is dropped if too many wait.
    void QueueChat(const BChat& chat, bool own);

    int m_iState = kPhaseNone;
    int m_iRoomParam = -1;
    float m_fRoomParam = 1;
    B_PlayerNode m_SelfNode;
    int m_iLvUpAward = 0;  // coins that the player hasn't got yet
    int m_iGameEndAuto = 0;
    std::array<int64_t, 9> m_llGameInfo{};
    int m_iGameInfoA = 0, m_iGameInfoB = 0;
    std::deque<UserChatInfo> m_ChatQueue;
    int64_t m_llMaxBetMoney = 0;
    std::array<int, kLimitSteps> m_iStepMaxBet{}, m_iStepLevel{}, m_iStepVip{};  // as in BBetLimits

protected:
    static inline B_RoomInfo* g_pRoomInfo = nullptr;
};

}  // namespace ns_bgame_qv_game
