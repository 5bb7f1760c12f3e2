#include "games/holdem/BTHem_TestLayer.h"

#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/cards/BTHem_DealCardLayer.h"
#include "games/holdem/cards/BTHem_TableCardLayer.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr auto TestCard = BTHem_CardRule::MakeCard;
constexpr int8_t kTestSeat = 1;  // the player's
constexpr int64_t kTestStake = 2'000'000;
constexpr char kShowButton[] = "ShowBtn", kMoveButton[] = "MoveLayer";

}  // namespace

void BTHem_TestLayer::SetGameView(BTHem_GameView* view) { m_pGameView = view; }

void BTHem_TestLayer::onEnter() {
    constexpr int kInColumn = 15;
    PZGameLayer::onEnter();
    m_iCountdown = 2;
    AddPlist("comm_msg_box_res.plist");
    AddButton(kShowButton, {50, 700}, [this] { ShowButtons(true); });
    AddButton("HideBtn", {50, 700}, [this] { ShowButtons(false); });
    AddButton(kMoveButton, {150, 700}, [this] { MoveLayer(); });
    int index = 0;
    for (const Test& test : Tests()) {
        const Vec2 place{static_cast<float>(50 + index / kInColumn * 100),
                         static_cast<float>(660 - index % kInColumn * 40)};
        AddButton(test.title, place, [this, run = test.run] {
            if (m_pGameView) run();
        });
        ++index;
    }
    ShowButtons(false);
}

void BTHem_TestLayer::onExit() {
    PZGameLayer::onExit();
    m_pGameView = nullptr;
    m_vcDeck.clear();
}

// --- the buttons

std::vector<BTHem_TestLayer::Test> BTHem_TestLayer::Tests() {
    const auto dealAll = [] { BTHem_DealCardLayer::GetInstance()->DealAllPlayerCardAni(); };
    return {
        {"CreateAllPlayer", [this] { CreateAllPlayer(); }},
        {"CreateTableCard",
         [this] {
             TableCards().AddTableCards(
                 {TestCard(0, 1), TestCard(1, 10), TestCard(0, 12), TestCard(3, 8), TestCard(2, 5)});
             m_pGameView->Set3DCameraMask();
         }},
        {"CreateBankCard",
         [this] {
             TableCards().AddBankerCards({TestCard(2, 1), TestCard(2, 10)}, true);
             m_pGameView->Set3DCameraMask();
         }},
        {"SendAllHandCard", dealAll},
        {"SendTableCard",
         [] {
             BTHem_DealCardLayer::GetInstance()->DealCommonCard(
                 {TestCard(2, 1), TestCard(2, 10), TestCard(3, 10)}, kDealFlop);
         }},
        {"SendBankCard", dealAll},
        {"FirstDealCard", [this] { FirstSendCard(); }},
        {"SecondDealCard",
         [this] {
             SendCard(kDealFlop, {TestCard(0, 2), TestCard(0, 3), TestCard(0, 4)});
         }},
        {"ThirdDealCard",
         [this] {
             SendCard(kDealTurnAndRiver, {TestCard(0, 5), TestCard(0, 6)});
         }},
        {"Bet0", [this] { SendBetServer(kRoundStake); }},
        {"Bet1", [this] { SendBetServer(kRoundPreFlop); }},
        {"Bet2", [this] { SendBetServer(kRoundFlop); }},
        {"Bet3", [this] { SendBetServer(kRoundRiver); }},
        {"ShowLose",
         [this] {
             if (const BTHem_PlayerInfo* seat = m_pGameView->SeatAt(kOwnPlace))
                 State().ShowWinCoinAniFromPot(*seat, kTestStake, kTestStake, 4 * kTestStake, 2 * kTestStake);
         }},
        {"ShowWin",
         [this] {
             if (const BTHem_PlayerInfo* seat = m_pGameView->SeatAt(kOwnPlace))
                 State().ShowLoseToPot(*seat, true, true);
         }},
        {"ClearTableCard",
         [this] {
             State().m_iRoundType = kRoundSettled;
             ImitationSendMsg(RecordBytes(EmptyResult()));
         }},
    };
}

ui::Button* BTHem_TestLayer::AddButton(const std::string& title, const Vec2& place,
                                       std::function<void()> onClick) {
    ui::Button* button = PutButton(this, title, "XK_btn_h.png", "", place, std::move(onClick));
    button->setTitleText(title);
    button->setTitleFontSize(34);
    button->setTitleColor({255, 0, 0});
    button->setScale(0.5f);
    return button;
}

void BTHem_TestLayer::ShowButtons(bool show) {
    for (Node* button : getChildren()) button->setVisible((button->getName() == kShowButton) != show);
}

// Off the screen, but for this button.
void BTHem_TestLayer::MoveLayer() {
    const bool isAway = getPositionY() < 0;
    getChildByName(kMoveButton)->setPositionY(isAway ? 700 : 740);
    setPositionY(isAway ? 0 : -720);
}

// --- players and cards

void BTHem_TestLayer::CreateAllPlayer() {
    State().m_iMyServerSeat = kTestSeat;
    for (int8_t seat = 0; seat < kSeats; ++seat) {
        const PlayerInfoNotice player{.iUserID = seat == kTestSeat ? GameViewBase::m_GlobalInfo.m_iUserID : 1,
                                      .szText = std::string_view(FormatText("I'M %d", seat)),
                                      .szNickName = std::string_view(FormatText("I'M %d 22", seat)),
                                      .szHeadUrl = std::string_view(User().szImgUrl),
                                      .llMoney = (seat + 1) * int64_t{100'000'000},
                                      .cServerSeat = seat};
        m_pGameView->AddPlayerToTable(State().AddPlayerNodeToTable(RecordBytes(player)));
    }
}

std::vector<BTHem_PlayerInfo*> BTHem_TestLayer::PlayingSeats() const {
    std::vector<BTHem_PlayerInfo*> seats = m_pGameView->Seats();
    std::erase_if(seats, [](const BTHem_PlayerInfo* seat) { return !seat->IsPlaying(); });
    return seats;
}

bool BTHem_TestLayer::CheckAllPlayerReady() const { return PlayingSeats() == m_pGameView->Seats(); }

bool BTHem_TestLayer::CheckAllPlayerBetState(int step) const {
    return std::ranges::all_of(PlayingSeats(),
                               [step](const BTHem_PlayerInfo* seat) { return seat->m_iStep == step; });
}

Card BTHem_TestLayer::GetOneCard() {
    if (m_vcDeck.empty()) m_vcDeck = BTHem_CardRule::CreateAllCard();
    const Card card = m_vcDeck.back();
    m_vcDeck.pop_back();
    return card;
}

void BTHem_TestLayer::SetAllPlayerHandCard() {
    for (BTHem_PlayerInfo* seat : m_pGameView->Seats())
        seat->m_cHandCards = m_hands[seat->m_iClientPos] = {GetOneCard(), GetOneCard()};
    TableCards().AddBankerCards({GetOneCard(), GetOneCard()}, true);
}

// --- messages

void BTHem_TestLayer::ImitationSendMsg(Bytes message) {
    m_pGameView->CallBackHandleMainSocketNetMsg(message);
}

void BTHem_TestLayer::FirstSendCard() {
    SetAllPlayerHandCard();
    const HoleCards& own = m_hands[kOwnPlace];
    BTHem_DealCardsMsg deal{.cDealType = kDealHoleCards, .cCardNum = 2, .cCards = {own[0], own[1]}};
    for (int seat = 0; seat < kSeats; ++seat) {
        deal.iGetsCards[seat] = 1;
        deal.llStake[seat] = seat * 100'000;
        deal.llMoney[seat] = seat * 1'000'000;
    }
    ImitationSendMsg(DealBytes(deal));
}

void BTHem_TestLayer::SendBetServer(RoundType round) {
    ImitationSendMsg(RecordBytes(BTHem_BetServerMsg{.cSeat = kTestSeat, .cRoundType = round}));
}

void BTHem_TestLayer::SendCard(DealType type, const FiveCards& cards) {
    ImitationSendMsg(DealBytes(TableCardsDeal(type, cards)));
}

void BTHem_TestLayer::ForceBet() {
    for (const BTHem_PlayerInfo* seat : PlayingSeats()) {
        if (seat->m_bIsMySelf || seat->m_iStep == kStepStaked) continue;
        ImitationSendMsg(
            RecordBytes(BTHem_BetNoticeMsg{.cSeat = static_cast<int8_t>(seat->m_iServerPos),
                                           .cRoundType = kRoundStake,
                                           .cKind = kBetStake,
                                           .llStake = kTestStake,
                                           .llMoney = Minus(seat->m_pPlayerNode->llMoney, kTestStake)}));
    }
}

void BTHem_TestLayer::GameEnd() {
    const CardTypeInfo dealer = TableCards().GetBankCardTypeInfo();
    BTHem_GameResultMsg result = EmptyResult();
    result.cPlayersShown = kSeats;
    SetResultHand(result, kDealerIndex, dealer);
    for (const BTHem_PlayerInfo* seat : m_pGameView->Seats()) {
        const CardTypeInfo hand =
            BTHem_CardRule::JudgeCardType(m_hands[seat->m_iClientPos], TableCards().GetTableCards(), true);
        const int64_t main = (BTHem_CardRule::CompareCardType(hand, dealer) + 1) * 2 * kTestStake;
        const int64_t bonus = BonusFor(hand, kTestStake);
        SetResultHand(result, seat->m_iServerPos, hand);
        SetResultMoney(result, seat->m_iServerPos, main, bonus, 3 * kTestStake,
                       Plus(seat->m_pPlayerNode->llMoney, main + bonus));
    }
    ImitationSendMsg(RecordBytes(result));
}

// --- by itself. The table's round type tells what comes next.

void BTHem_TestLayer::DealAndAsk(DealType type, const FiveCards& cards, RoundType round) {
    SendCard(type, cards);
    const BTHem_PlayerInfo* own = m_pGameView->SeatAt(kOwnPlace);
    const bool hasFolded = own && own->m_bFolded;
    m_iCountdown = hasFolded ? 3 : 5;
    if (!hasFolded) SendBetServer(round);
    State().m_iRoundType = round + 1;
}

void BTHem_TestLayer::OnTimer(int) {
    if ((m_iCountdown > 0 && --m_iCountdown > 0) || !m_pGameView) return;
    int& round = State().m_iRoundType;
    switch (round) {
        case kRoundNone:
            CreateAllPlayer();
            m_iCountdown = 2;
            round = kRoundStake;
            return;
        case kRoundStake:
            m_iCountdown = 5;
            if (!CheckAllPlayerReady()) return;
            SendBetServer(kRoundStake);
            round = kRoundPreFlop;
            return;
        case kRoundPreFlop:
            if (!CheckAllPlayerBetState(kStepStaked)) return ForceBet();
            m_iCountdown = 5;
            return FirstSendCard();
        case kRoundFlop: return DealAndAsk(kDealFlop, {GetOneCard(), GetOneCard(), GetOneCard()}, kRoundFlop);
        case kRoundRiver: return DealAndAsk(kDealTurnAndRiver, {GetOneCard(), GetOneCard()}, kRoundRiver);
        case kRoundSettled:
            m_iCountdown = 30;
            GameEnd();
            round = kRoundStake;
            return;
        default: return;
    }
}

}  // namespace ns_bouns_them_qv_game
