// The state of the bonus hold'em table, through which its widgets reach each other.
#pragma once

#include <array>
#include <vector>

#include "games/holdem/cards/BTHem_HandCardLayer.h"
#include "games/holdem/seats/BTHem_PlayerExInfo.h"
#include "games/holdem/seats/BTHem_PlayerInfo.h"

namespace ns_bouns_them_qv_game {

class BTHem_GameView;

// It lives as long as its view, and keeps each seat's cards and bet spots. What is asked of a seat that has
// none does nothing.
class BTHem_TableInfo : public A_TableInfo {
public:
    using Seat = BTHem_PlayerInfo;

    // It becomes the shell's present table.
    static BTHem_TableInfo* GetInstance();
    static void DestoryInstance();
    // Whether there is one, and it's this view's.
    static bool BelongsTo(const BTHem_GameView* view) {
        return m_pInstance && m_pInstance->m_pGameView == view;
    }

    void OneGameReset() override;
    void ResetToNextGame(bool removeLayers);
    void ClearPlayerExInfoByServerPos(int serverSeat);

    // --- the seats' cards
    // `show`: they lie there at once, if the player has a stake.
    void SetPlayerHandCardLayer(Seat& seat, bool show);
    void SetPlayerHandCardShow(int place, int index);
    // Also while they lie hidden.
    bool HasHandCards(const Seat& seat) const;
    // Lights the card; false if it isn't his.
    bool SetPlayerHandCardShowByCard(const Seat& seat, Card card);
    void ShowEndPlayerHandCard(const Seat& seat) { Tell(seat, &Hand::ShowEndHandCard); }
    void ShowFoldState(const Seat& seat) { Tell(seat, &Hand::ShowFoldState); }
    void SetPlayerHandShowState(const Seat& seat, bool shadow) { Tell(seat, &Hand::ShowShadowState, shadow); }
    void RefreshSelfCardStrength();

    // --- the seats' bet spots
    void SetPlayerExInfo(Seat& seat);
    void ShowPlayerBetMoney(const Seat& seat, int kind, int64_t amount) {
        Tell(seat, &Spots::ShowBetMoney, kind, amount);
    }
    void ShowPlayerBetState(const Seat& seat, int state) { Tell(seat, &Spots::ShowBetState, state); }
    void ShowWinCoinAniFromPot(const Seat& seat, int64_t main, int64_t bonus, int64_t won, int64_t totalBet) {
        Tell(seat, &Spots::ShowWinCoinAniFromPot, main, bonus, won, totalBet);
    }
    void ShowLoseToPot(const Seat& seat, bool bonusLost, bool mainLost) {
        Tell(seat, &Spots::ShowLoseToPot, bonusLost, mainLost);
    }
    void ShowWinAni(const Seat& seat) { Tell(seat, &Spots::ShowWinAni); }
    void ShowPlayerBonusAni(const Seat& seat, int rate) { Tell(seat, &Spots::ShowBonusAni, rate); }
    void ShowPlayerAddMoneyAni(const Seat& seat, int64_t amount) {
        Tell(seat, &Spots::ShowAddMonyAni, amount);
    }

    // Null while the player has no seat.
    A_PlayerNode* GetSelfPlayerNode();

    // --- chips
    // In thousands; those below 1 are left out.
    void SetBetRange(const std::array<int32_t, kChipValues>& thousands);
    // In coins; 0 beyond the range.
    int64_t GetChipValue(int index) const;
    // kChipValues for an amount that the range doesn't have.
    int GetChipIndexByMoney(int64_t amount) const;

    BTHem_GameView* m_pGameView = nullptr;
    bool m_bGuide = false;  // the guided hand is due, or runs
    int m_iEndAuto = kAfterHandNothing;
    int m_iSelfCardType = 0;  // the class of the own hand
    int m_iRoundType = kRoundNone;

private:
    using Hand = BTHem_HandCardLayer;
    using Spots = BTHem_PlayerExInfo;

    // Null if the seat has none.
    template <class Layer>
    Layer* LayerOf(int serverSeat) const {
        return kRing.Has(serverSeat) ? std::get<RefPtr<Layer>>(m_layers[serverSeat]).get() : nullptr;
    }
    template <class Layer, class... Values>
    void Tell(const Seat& seat, void (Layer::*method)(Values...), std::type_identity_t<Values>... values) {
        if (Layer* layer = LayerOf<Layer>(seat.m_iServerPos)) (layer->*method)(values...);
    }

    static inline BTHem_TableInfo* m_pInstance = nullptr;
    std::vector<int32_t> m_vcBetRange;
    std::array<std::pair<RefPtr<Hand>, RefPtr<Spots>>, kSeats> m_layers;  // by server seat
};

inline BTHem_TableInfo& State() { return *BTHem_TableInfo::GetInstance(); }
// For the widgets on it.
inline BTHem_GameView& View() { return *State().m_pGameView; }

}  // namespace ns_bouns_them_qv_game
