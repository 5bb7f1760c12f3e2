#include "games/holdem/BTHem_TableInfo.h"

#include "games/holdem/BTHem_GameView.h"

namespace ns_bouns_them_qv_game {

BTHem_TableInfo* BTHem_TableInfo::GetInstance() {
    if (!m_pInstance) m_pInstance = new BTHem_TableInfo;
    g_pTableInfo = m_pInstance;
    return m_pInstance;
}

void BTHem_TableInfo::DestoryInstance() { delete std::exchange(m_pInstance, nullptr); }

void BTHem_TableInfo::OneGameReset() {
    A_TableInfo::OneGameReset();
    m_iRoundType = kRoundNone;
    m_iEndAuto = kAfterHandNothing;
}

void BTHem_TableInfo::ResetToNextGame(bool removeLayers) {
    m_iSelfCardType = 0;
    m_iRoundType = kRoundNone;
    for (int seat = 0; seat < kSeats; ++seat) {
        if (removeLayers) ClearPlayerExInfoByServerPos(seat);
        if (Hand* hand = LayerOf<Hand>(seat)) hand->ResetToNextGame();
        if (Spots* spots = LayerOf<Spots>(seat)) spots->ResetToNextGame();
    }
}

void BTHem_TableInfo::ClearPlayerExInfoByServerPos(int serverSeat) {
    if (!kRing.Has(serverSeat)) return;
    Drop(m_layers[serverSeat].first);
    Drop(m_layers[serverSeat].second);
}

void BTHem_TableInfo::SetPlayerHandCardLayer(Seat& seat, bool show) {
    if (!kRing.Has(seat.m_iServerPos)) return;
    RefPtr<Hand>& hand = m_layers[seat.m_iServerPos].first;
    if (!hand) {
        hand = make<Hand>(&seat);
        m_pGameView->AddChildToUICameraLayer(hand, 10);
    }
    hand->SetHandCardsInfo(show);
}

void BTHem_TableInfo::SetPlayerHandCardShow(int place, int index) {
    if (Hand* hand = LayerOf<Hand>(GetServerTablePos(place))) hand->SetCardVisibleByIndex(index, true);
}

bool BTHem_TableInfo::HasHandCards(const Seat& seat) const {
    const Hand* hand = LayerOf<Hand>(seat.m_iServerPos);
    return hand && hand->HasCards();
}

bool BTHem_TableInfo::SetPlayerHandCardShowByCard(const Seat& seat, Card card) {
    Hand* hand = LayerOf<Hand>(seat.m_iServerPos);
    return hand && hand->ShowSelectCard(card);
}

void BTHem_TableInfo::RefreshSelfCardStrength() {
    if (Seat* own = m_pGameView->GetSelfPlayerInfo()) own->ShowPlayerCardTypeAndValue();
}

void BTHem_TableInfo::SetPlayerExInfo(Seat& seat) {
    if (!kRing.Has(seat.m_iServerPos) || LayerOf<Spots>(seat.m_iServerPos)) return;
    m_layers[seat.m_iServerPos].second = make<Spots>(&seat);
    m_pGameView->AddChildToUICameraLayer(LayerOf<Spots>(seat.m_iServerPos), 21);
}

A_PlayerNode* BTHem_TableInfo::GetSelfPlayerNode() {
    return GetPlayer(FindUserClientTablePos(GlobalInfoDef::Get().m_iUserID));
}

void BTHem_TableInfo::SetBetRange(const std::array<int32_t, kChipValues>& thousands) {
    m_vcBetRange.assign(thousands.begin(), thousands.end());
    std::erase_if(m_vcBetRange, [](int32_t value) { return value < 1; });
}

int64_t BTHem_TableInfo::GetChipValue(int index) const {
    return index >= 0 && index < std::ssize(m_vcBetRange) ? int64_t{m_vcBetRange[index]} * 1000 : 0;
}

int BTHem_TableInfo::GetChipIndexByMoney(int64_t amount) const {
    for (int index = 0; index < std::ssize(m_vcBetRange); ++index) {
        if (GetChipValue(index) == amount) return index;
    }
    return m_vcBetRange.empty() ? 0 : kChipValues;
}

}  // namespace ns_bouns_them_qv_game
