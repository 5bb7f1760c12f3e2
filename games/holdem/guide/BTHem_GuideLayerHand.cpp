// The guide's hand always goes the same way: stake, check, check, raise, and three eights win.
#include "framework/RunLater.h"
#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/chips/BTHem_BetUI.h"
#include "games/holdem/guide/BTHem_GuideLayer.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr auto GuideCard = BTHem_CardRule::MakeCard;
constexpr HoleCards kGuidedHand = {GuideCard(2, 8), GuideCard(0, 3)};
constexpr HoleCards kGuidedDealer = {GuideCard(1, 2), GuideCard(2, 7)};
constexpr FiveCards kGuidedTable = {GuideCard(2, 2), GuideCard(0, 1), GuideCard(1, 7), GuideCard(0, 8),
                                    GuideCard(1, 8)};

}  // namespace

void BTHem_GuideLayer::GuideGameByStep() {
    constexpr int kPreFlopLine = 15, kFlopLine = 16, kRiverLine = 17, kCheckLine = 25;
    const auto pointAtCheck = [this](RoundType round) {
        Later([this, round] {
            ShowBubble(kCheckLine, {0, 110});
            PointAt(kBetCheck, round);
        });
    };
    switch (m_iGameStep++) {
        case 0: return Later([this] { PointAtStake(); });
        case 1:
            Explain(kRoundPreFlop, kPreFlopLine, {0, 110}, {kBetRaise3, kBetRaise4, kBetCheck});
            return WaitForHandTap();
        case 2: return pointAtCheck(kRoundPreFlop);
        case 3: Explain(kRoundFlop, kFlopLine, {0, 275}, {kBetRaise2, kBetCheck}); return WaitForHandTap();
        case 4: return pointAtCheck(kRoundFlop);
        case 5:
            Explain(kRoundRiver, kRiverLine, {0, 275}, {kBetRaise1, kBetCheck});
            return Later([this] { PointAt(kBetRaise1, kRoundRiver); });
        case 6: return SendGameEnd();
        case 7: return ShowChoiceBtn();
        default: return;
    }
}

void BTHem_GuideLayer::Later(Then step) { RunLater(this, 0.5f, std::move(step)); }

void BTHem_GuideLayer::PointAtStake() {
    const ui::Button* chip = BetPanel().GetChipBtn(0);
    ShowBubble(kLineChooseStake, {0, 110});
    BTHem_Tool::DrawCircleByPos(m_pVeil, {-336, -300}, chip->getContentSize(), 10);
    CopyBtn(chip, [this] {
        HideBubble(false, [this] {
            SetLayColor();
            PlayerOperateNotice(kRoundStake, kBetStake);
        });
    });
}

void BTHem_GuideLayer::Explain(RoundType round, int line, const Vec2& offset, Decisions buttons) {
    SendBetServer(round);
    RaiseDecisions(buttons);
    ShowBubble(line, offset);
}

void BTHem_GuideLayer::WaitForHandTap() {
    m_pHandTapBtn = AddTapAnywhere("guideGoOn", 2, [this] {
        Drop(m_pHandTapBtn);
        HideBubble(false);
        GuideGameByStep();
    });
}

void BTHem_GuideLayer::PointAt(BTHEM_BET_TYPE bet, RoundType round) {
    CopyBtn(BetPanel().GetDecisionBtn(bet), [this, bet, round] {
        RaiseDecisions({});
        PlayerOperateNotice(round, bet);
        HideBubble(false);
    });
}

void BTHem_GuideLayer::RaiseDecisions(Decisions buttons) {
    for (const BTHEM_BET_TYPE bet : {kBetRaise1, kBetRaise2, kBetRaise3, kBetRaise4, kBetCheck})
        BTHem_Tool::SetNodeGlobalZOrder(BetPanel().GetDecisionBtn(bet),
                                        std::ranges::count(buttons, bet) ? 10 : 0);
}

// --- the server's part. The player's coins never change.

void BTHem_GuideLayer::SendBetServer(RoundType round) {
    View().CallBackHandleMainSocketNetMsg(
        RecordBytes(BTHem_BetServerMsg{.cSeat = kServerSeat, .cRoundType = round}));
}

void BTHem_GuideLayer::PlayerOperateNotice(RoundType round, BTHEM_BET_TYPE bet) {
    View().CallBackHandleMainSocketNetMsg(RecordBytes(BTHem_BetNoticeMsg{.cSeat = kServerSeat,
                                                                         .cRoundType = round,
                                                                         .cKind = bet,
                                                                         .llStake = m_llStake,
                                                                         .llMoney = User().iMoney}));
    // Each bet before the river brings the deal of its number.
    Later([this, round] {
        round == kRoundRiver ? GuideGameByStep() : SendDealCard(static_cast<DealType>(round));
    });
}

void BTHem_GuideLayer::SendDealCard(DealType type) const {
    const FiveCards& table = kGuidedTable;
    const BTHem_DealCardsMsg deal = type == kDealFlop ? TableCardsDeal(type, {table[0], table[1], table[2]})
                                    : type == kDealTurnAndRiver
                                        ? TableCardsDeal(type, {table[3], table[4]})
                                        : BTHem_DealCardsMsg{.cDealType = type,
                                                             .cCardNum = 4,
                                                             .cCards = {kGuidedHand[0], kGuidedHand[1]},
                                                             .iGetsCards = {1},
                                                             .llStake = {m_llStake},
                                                             .llMoney = {User().iMoney}};
    View().CallBackHandleMainSocketNetMsg(DealBytes(deal));
}

void BTHem_GuideLayer::SendGameEnd() const {
    const CardTypeInfo player = BTHem_CardRule::JudgeCardType(kGuidedHand, kGuidedTable, true);
    BTHem_GameResultMsg result = EmptyResult();
    result.cPlayersShown = 1;
    SetResultHand(result, kServerSeat, player);
    SetResultHand(result, kDealerIndex, BTHem_CardRule::JudgeCardType(kGuidedDealer, kGuidedTable, true));
    SetResultMoney(result, kServerSeat, 4 * m_llStake, BonusFor(player, m_llStake), 3 * m_llStake,
                   User().iMoney);
    View().CallBackHandleMainSocketNetMsg(RecordBytes(result));
}

}  // namespace ns_bouns_them_qv_game
