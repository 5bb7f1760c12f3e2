/*
 * Holds the state of the round: the live bets as a bit mask, two bet slots, the countdown, and the
 * past crashes. TakeTable overwrites it from a full table message, while smaller setters follow
 * single events. The remaining methods derive answers from it, such as the stakes under way or the
 * flight time for a multiple.
 */
#include "games/betting/rocket/Rocket_RoomInfo.h"

#include <cmath>

#include "games/betting/BettingParts.h"

namespace ns_brrocket {

std::unique_ptr<Rocket_RoomInfo> Rocket_RoomInfo::g_pRcoketTableInfo;

void Rocket_RoomInfo::Reset() {
    BetListRoom::Reset();
    m_dqHistory.clear();
}

void Rocket_RoomInfo::OneGameReset() {
    BetListRoom::OneGameReset();
    // The chosen stake, the multiple and the flags for automatic bets aren't touched here, so they
    // carry over.
    for (BetSlot& slot : m_slots) slot.m_llMyBet = 0;
    m_iChatBubble = UserDefault::getInstance()->getIntegerForKey(kChatBubbleKey, 1);
}

void Rocket_RoomInfo::TakeTable(const Rocket_TableInfoMsg& table) {
    SetState(table.cState);
    SetLiveMask(table.cBetMask);
    m_iRiseRate = table.iRiseRate;
    TakeBetList(table);
    SetCountDown(table.iSeconds);
    m_iCrashKind = table.iCrashKind;
    // IsFlying reads the state and the mask, so both must have been set above.
    m_bJoinInFlight = IsFlying();
    m_iUnpaid = 0;  // the player's coins have just been told
    TakeSlot(0, table.llMyBet1, table.iAutoMultiple1, table.iBetIndex1);
    TakeSlot(1, table.llMyBet2, table.iAutoMultiple2, table.iBetIndex2);
    // Set after the slots, which read it: the first table gives them the server's choices, and a
    // later one leaves the player's own choices in a slot without a live bet.
    m_bStakeChosen = true;
    RefreshAllCardType(table);
}

void Rocket_RoomInfo::TakeSlot(int slot, int64_t bet, int autoMultiple, int betIndex) {
    m_slots[slot].m_llMyBet = bet;
    m_slots[slot].m_bAutoEndArmed = true;
    if (m_bStakeChosen && !IsLive(slot)) return setBetIndex(KeptIndex(m_slots[slot].m_iBetIndex), slot);
    // A multiple below 101 counts as none, and the default takes its place.
    setAutoMultiple(autoMultiple >= kLeastCashOut ? autoMultiple : m_iDefaultAutoMultiple, slot);
    setBetIndex(bet <= 0 ? SuggestedIndex(betIndex) : SoundIndex(betIndex), slot);
}

void Rocket_RoomInfo::setAutoMultiple(int multiple, int slot) {
    m_slots[slot].m_iAutoMultiple = std::clamp(multiple, kLeastCashOut, kMostAutoMultiple);
}

int64_t Rocket_RoomInfo::AskedStakes() const {
    int64_t stakes = 0;
    for (int slot = 0; slot < kBetSlots; ++slot)
        if (m_slots[slot].m_bAsked) stakes = Plus(stakes, Stake(slot));
    return stakes;
}

void Rocket_RoomInfo::OnMyBetMoney(int64_t amount, int slot) {
    if (IsSlot(slot)) m_slots[slot].m_llMyBet = Plus(m_slots[slot].m_llMyBet, amount);
    // Skipped while the player isn't known yet. A bet of 500 from 300 coins leaves 0, not -200.
    if (m_SelfNode.m_iUserID != 0)
        m_SelfNode.m_llMoney = std::max<int64_t>(Minus(m_SelfNode.m_llMoney, amount), 0);
}

bool Rocket_RoomInfo::HasOpenBet() const {
    return HasLiveBet() || std::ranges::any_of(m_slots, &BetSlot::m_bAsked);
}

bool Rocket_RoomInfo::HasBetOrWill() const {
    return HasOpenBet() || std::ranges::any_of(m_slots, [](const BetSlot& slot) {
               return slot.m_bQueuedBet || slot.m_bAutoBet;
           });
}

void Rocket_RoomInfo::SetLive(int slot, bool live) {
    // With slot 0 live the mask is 1; adding slot 1 makes it 3, and ending slot 0 then leaves 2.
    m_iMyBetMask = live ? m_iMyBetMask | 1 << slot : m_iMyBetMask & ~(1 << slot);
}

void Rocket_RoomInfo::SetLiveMask(int mask) {
    // With two slots 1 to 3 are valid; 4 or -1 becomes 0, no live bet.
    m_iMyBetMask = mask > 0 && mask < 1 << kBetSlots ? mask : 0;
    for (BetSlot& slot : m_slots) slot.m_bAsked = false;
}

void Rocket_RoomInfo::SetCountDown(int seconds) {
    // 5 seconds become 40 tenths, and 1 or less becomes 0. The upper bound keeps the product
    // within an int.
    m_iCountDown = std::clamp(seconds, 1, INT32_MAX / 10) * 10 - 10;
}

// A rocket that the server lets never rise flies at the usual rate.
float Rocket_RoomInfo::GetNowTime(int multiple) const {
    constexpr int kRateOne = 10'000, kUsualRate = 10'600;
    // A rate of exactly one would make the logarithm below 0, and the division by it would fail.
    const float rate = static_cast<float>(m_iRiseRate > kRateOne ? m_iRiseRate : kUsualRate) / kRateOne;
    // Solves multiple = rate ^ seconds. At the usual 1.06 a second, a multiple of 200 takes about
    // 11.9 seconds; 100 or less takes 0.
    return std::log(static_cast<float>(std::max(multiple, kMultipleOne)) / kMultipleOne) / std::log(rate);
}

std::string Rocket_RoomInfo::GetCrashAniMove(int kind, RocketPace pace) {
    constexpr const char* kPaces[] = {"idle", "s", "b"};
    constexpr const char* kRockets[] = {"B", "P", "R"};
    if (kind < 1 || kind > std::ssize(kRockets)) return "hj_idle_B";
    // Kind 2 with kFlying gives "hj_s_P".
    return FormatText("hj_%s_%s", kPaces[pace - kResting], kRockets[kind - 1]);
}

void Rocket_RoomInfo::AddNewResult(const RocketGameHistory& crash) {
    if (m_dqHistory.size() >= kKeptCrashes) m_dqHistory.pop_front();
    m_dqHistory.push_back(crash);
}

void Rocket_RoomInfo::RefreshAllCardType(const Rocket_TableInfoMsg& table) {
    m_dqHistory.clear();
    for (const RocketGameHistory& crash : table.history) {
        // The first empty entry ends the list; whatever follows it is left out.
        if (crash.iMultiple <= 0) return;
        m_dqHistory.push_back(crash);
    }
}

}  // namespace ns_brrocket
