#include "games/holdem/HoldemMessages.h"

#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

Bytes DealBytes(const BTHem_DealCardsMsg& deal) {
    return RecordBytes(deal).first(
        deal.cDealType == kDealHoleCards ? sizeof(deal) : offsetof(BTHem_DealCardsMsg, iGetsCards));
}

BTHem_DealCardsMsg TableCardsDeal(DealType type, const FiveCards& cards) {
    const auto count = static_cast<uint8_t>(std::ranges::count_if(cards, BTHem_CardRule::IsCardLegal));
    return {.cDealType = type, .cCardNum = count, .cCards = cards};
}

BTHem_GameResultMsg EmptyResult() { return {.cRoundType = kRoundSettled, .cReadyDelay = 2}; }

void SetResultHand(BTHem_GameResultMsg& result, int index, const CardTypeInfo& hand) {
    result.cHands[index] = {hand.cCards[0], hand.cCards[1]};
    result.cBestCards[index] = hand.cBestCards;
    result.iCardType[index] = hand.iCardType;
}

void SetResultMoney(BTHem_GameResultMsg& result, int seat, int64_t main, int64_t bonus, int64_t totalBet,
                    int64_t money) {
    result.llMain[seat] = result.llMainCounted[seat] = main;
    result.llBonus[seat] = result.llBonusCounted[seat] = bonus;
    result.llTotalBet[seat] = totalBet;
    result.llMoney[seat] = money;
}

int64_t BonusFor(const CardTypeInfo& hand, int64_t stake) {
    return Times(stake, BTHem_Tool::GetBonusRateByCardType(hand.iCardType / kTypeStep));
}

}  // namespace ns_bouns_them_qv_game
