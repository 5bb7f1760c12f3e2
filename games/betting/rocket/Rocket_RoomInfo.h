// The round of the rocket game, and the player's two bets in it.
#pragma once

#include "games/betting/betlist/BetListRoom.h"
#include "games/betting/rocket/RocketMessages.h"

namespace ns_brrocket {

inline constexpr int kBetSlots = 2;
inline constexpr bool IsSlot(int slot) { return slot >= 0 && slot < kBetSlots; }

inline constexpr int kMultipleOne = 100;
inline constexpr int kLeastCashOut = 101, kMostAutoMultiple = 100'000;

// How far a flight has come; fonts, badges and the rocket's own animations go by it.
enum MultipleClass { kLowMultiple, kMidMultiple, kHighMultiple, kTopMultiple };
inline constexpr MultipleClass ClassOf(int multiple) {
    return static_cast<MultipleClass>((multiple >= 200) + (multiple >= 1000) + (multiple >= 10'000));
}

struct BetSlot {
    int m_iBetIndex = 0;
    int64_t m_llMyBet = 0;  // in this round
    int m_iAutoMultiple = 1000;
    bool m_bAutoBet = false;      // bets in every round
    bool m_bQueuedBet = false;    // bets in the next one
    bool m_bAsked = false;        // a bet has gone out, and the server hasn't answered yet
    bool m_bAutoEndArmed = true;  // cashes out at its multiple
    // "Cash out" is on the panel, or was when a new login made another one.
    bool m_bShowsCashOut = false;
};

// The view's handlers and the bet panel write it, all widgets read it. It goes with the view. Slots count
// from 0, as in messages.
class Rocket_RoomInfo : public BetListRoom {
public:
    static constexpr const char* kChatBubbleKey = "key_bandar_chat_text";
    enum RocketPace { kResting = 1, kFlying, kFlyingFast };

    Rocket_RoomInfo() { Reset(); }
    static Rocket_RoomInfo* sharedBandarRoomInfo() { return Share(g_pRcoketTableInfo); }
    static void Destroy_RoomInfo() { g_pRcoketTableInfo = nullptr; }
    void Reset() override;
    void OneGameReset() override;
    void TakeTable(const Rocket_TableInfoMsg& table);

    void setBetIndex(int index, int slot) { m_slots[slot].m_iBetIndex = ValidIndex(index); }
    void setAutoMultiple(int multiple, int slot);
    int64_t Stake(int slot) const { return GetTotalBetMoney(m_slots[slot].m_iBetIndex); }
    // Of the bets that are on their way to the room, which hasn't taken the coins yet.
    int64_t AskedStakes() const;
    // The coins go, whatever the slot is.
    void OnMyBetMoney(int64_t amount, int slot);

    // A bet is live from the server's answer until its cash-out is sent, or the crash. A mask has a bit for
    // each slot.
    bool IsLive(int slot) const { return m_iMyBetMask >> slot & 1; }
    void SetLive(int slot, bool live);
    // The server tells all bets: none is waited for any more.
    void SetLiveMask(int mask);
    bool HasLiveBet() const { return m_iMyBetMask != 0; }
    bool IsFlying() const { return GetState() == kPhaseClosed && HasLiveBet(); }
    // Live, or on its way to the room.
    bool HasOpenBet() const;
    // That, or one that the next round makes by itself.
    bool HasBetOrWill() const;

    // The clock is a second ahead of the server's.
    void SetCountDown(int seconds);
    // Seconds of flight until that multiple.
    float GetNowTime(int multiple) const;
    static std::string GetCrashAniMove(int kind, RocketPace pace);
    static const char* GetCrashAniEnd(bool isBig) { return isBig ? "baozha_d" : "baozha_x"; }

    void AddNewResult(const RocketGameHistory& crash);
    const std::deque<RocketGameHistory>& GetAllCardType() const { return m_dqHistory; }

    std::array<BetSlot, kBetSlots> m_slots;
    int m_iRiseRate = 0;  // the multiple after one second, in ten-thousandths
    int m_iDefaultAutoMultiple = kLeastCashOut;
    int m_iChatBubble = 1;  // 1 shows the chat, 0 hides it
    int m_iCountDown = 0;   // tenths of a second
    int m_iCrashKind = 0;   // which of the three rockets flies
    // The player has come in with a live bet: its multiple may have passed already.
    bool m_bJoinInFlight = false;
    int m_iUnpaid = 0;  // cash-outs that the server hasn't answered yet

private:
    void TakeSlot(int slot, int64_t bet, int autoMultiple, int betIndex);
    void RefreshAllCardType(const Rocket_TableInfoMsg& table);

    static std::unique_ptr<Rocket_RoomInfo> g_pRcoketTableInfo;
    int m_iMyBetMask = 0;
    std::deque<RocketGameHistory> m_dqHistory;  // oldest first
};

}  // namespace ns_brrocket
