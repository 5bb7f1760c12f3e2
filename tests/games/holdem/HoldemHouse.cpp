#include "tests/games/holdem/HoldemHouse.h"

#include "tests/games/holdem/HoldemArt.h"

using namespace ns_bouns_them_qv_game;

namespace {

constexpr const char* kHoleCards[kSeats + 1] = {"", "3c Qd", "9h Ts", "Kd 4c", "", "Kh 2s"};
constexpr char kFlopCards[] = "7d 8s Kc", kLastCards[] = "2h Jc", kBoardCards[] = "7d 8s Kc 2h Jc";

CardTypeInfo HandOf(int index) {
    return BTHem_CardRule::JudgeCardType(Cards<HoleCards>(kHoleCards[index]), Cards(kBoardCards), true);
}

}  // namespace

std::vector<char> ReadCards(std::string_view text) {
    std::vector<char> cards;
    for (size_t at = 0; at + 1 < text.size(); at += 3) {
        const size_t rank = std::string_view("A23456789TJQK").find(text[at]) + 1;
        cards.push_back(static_cast<char>(std::string_view("dchs").find(text[at + 1]) * 32 + rank));
    }
    return cards;
}

HoldemHouse::HoldemHouse(Stage& player, Visit& visit) : TableHouse(player, visit, {kGameId}, nullptr) {
    WriteHoldemArt(player.shipped);
    const std::string chips = Packed(std::array<int32_t, 5>{10, 20, 0, 100, 500});
    gameInfo = Packed(TableGameInfo{.cLeastPlayers = 1, .iBaseStake = kStake});
    gameInfo.replace(36, chips.size(), chips);
}

bool HoldemHouse::Greet() { return TellBytes(gameInfo) && Tell(Me()); }

bool HoldemHouse::Welcome() {
    if (!Greet() || !Hear<TableSitReq>()) return false;
    Tell(TableSitRes{.iTableNumber = 1});
    Seat(kBudi, "Budi", 480'000);
    Seat(kCitra, "Citra", 2'500'000);
    guests[kCitra].cSex = 1;
    SeatPlayer(kOwnSeat);
    Announce();
    MakeAllReady();
    return HearBytes(kTableReadyReq).has_value();
}

bool HoldemHouse::FollowGuide(const std::function<void(int stop)>& look) {
    constexpr Vec2 kOnPayTable{200, 360};  // which one of the tips shows; a tap anywhere will do
    constexpr const char *kTip = "guideTip", *kButton = "guideButton", *kGoOn = "guideGoOn";
    int stop = 0;
    for (const char* next :
         {kTip, kTip, kTip, kTip, kTip, kButton, kGoOn, kButton, kGoOn, kButton, kButton}) {
        if (!m_player.RunUntil([&] { return m_player.Find(next); })) return false;
        m_player.StepSeconds(1);
        if (look) look(stop++);
        next == kTip ? m_player.TapAt(kOnPayTable) : m_player.Tap(next);
    }
    const bool isOver = m_player.RunUntil([this] { return m_player.Find("btnFinish"); }, 20);
    m_player.StepSeconds(0.5f);
    return isOver;
}

bool HoldemHouse::OpenTurns(Round round) {
    if (round == kRoundStake) m_round = {};
    m_round.cRoundType = round;
    for (const int8_t seat : {kOwnSeat, kBudi, kCitra}) {
        const bool hasRaised = m_round.llTotalBet[seat] > 2 * m_round.llStake[seat];
        if (!guests.contains(seat) || m_round.cFolded[seat] || hasRaised) continue;
        m_round.cStep[seat] = static_cast<uint8_t>(2 * round);
        if (!Tell(BTHem_BetServerMsg{.cSeat = seat, .cRoundType = round, .iSeconds = 10})) return false;
    }
    m_player.StepSeconds(round == kRoundStake ? 2.3f : 0.3f);
    return true;
}

bool HoldemHouse::Book(int seat, Bet bet, int64_t stake) {
    if (bet == kBetStake) m_round.llStake[seat] = stake;
    const int64_t paid = m_round.llStake[seat] * (bet == kBetStake ? 2 : RaiseMultiple(bet));
    m_round.llTotalBet[seat] += paid;
    m_round.cFolded[seat] = bet == kBetWatch || bet == kBetFold;
    m_round.cStep[seat] = static_cast<uint8_t>(bet == kBetWatch ? 1 : 2 * m_round.cRoundType + 1);
    return Tell(BTHem_BetNoticeMsg{.cSeat = static_cast<int8_t>(seat),
                                   .cRoundType = m_round.cRoundType,
                                   .cKind = bet,
                                   .llStake = m_round.llStake[seat],
                                   .llMoney = guests.at(seat).llMoney -= paid});
}

std::optional<BTHem_BetReq> HoldemHouse::HearBet(float seconds) {
    const auto bet = Hear<BTHem_BetReq>(seconds);
    if (bet) Book(ownSeat, static_cast<Bet>(bet->iKind), bet->llAmount);
    return bet;
}

bool HoldemHouse::Deal() {
    const auto type = static_cast<DealType>(m_round.cRoundType);
    if (type != kDealHoleCards) {
        m_round.cTableCards = Cards(type == kDealFlop ? kFlopCards : kBoardCards);
        return TellBytes(std::string(
            AsText(DealBytes(TableCardsDeal(type, Cards(type == kDealFlop ? kFlopCards : kLastCards))))));
    }
    BTHem_DealCardsMsg deal{.cDealType = type, .cCardNum = 2};
    for (int seat = 0; seat < kSeats; ++seat) {
        deal.iGetsCards[seat] = m_round.llStake[seat] > 0;
        deal.cCardNum += 2 * deal.iGetsCards[seat];
    }
    if (deal.iGetsCards[kOwnSeat]) deal.cCards = Cards(kHoleCards[kOwnSeat]);
    m_round.cOwnCards = {deal.cCards[0], deal.cCards[1]};
    return Tell(deal);
}

BTHem_GameResultMsg HoldemHouse::Result() {
    BTHem_GameResultMsg result = EmptyResult();
    SetResultHand(result, kDealerIndex, HandOf(kDealerIndex));
    for (auto& [seat, guest] : guests) {
        guest.cReady = 0;
        const int64_t stake = m_round.llStake[seat], bet = m_round.llTotalBet[seat] - stake;
        const bool isIn = stake > 0 && !m_round.cFolded[seat];
        const bool wins = isIn && BTHem_CardRule::CompareCardType(HandOf(seat), HandOf(kDealerIndex)) > 0;
        const int64_t bonus = isIn ? BonusFor(HandOf(seat), stake) : 0;
        guest.llMoney += (wins ? 2 * bet : 0) + (bonus > 0 ? bonus + stake : 0);
        SetResultMoney(result, seat, wins ? bet : -bet, bonus > 0 ? bonus : -stake, m_round.llTotalBet[seat],
                       guest.llMoney);
        if (isIn) SetResultHand(result, seat, HandOf(seat));
        result.cPlayersShown += isIn;
    }
    return result;
}

RoundState HoldemHouse::RoundState() const {
    ns_bouns_them_qv_game::RoundState state = m_round;
    state.iSeconds = 8;
    for (const auto& [seat, guest] : guests) state.llMoney[seat] = guest.llMoney;
    return state;
}
