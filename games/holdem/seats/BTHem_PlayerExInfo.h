// What lies above one seat.
#pragma once

#include "games/holdem/chips/BTHem_ChipsManage.h"

namespace ns_bouns_them_qv_game {

// The tag of his last bet, his chips, and the shows of his bonus and his win.
class BTHem_PlayerExInfo : public PZGameLayer {
public:
    static constexpr int kNoBetState = -1;

    explicit BTHem_PlayerExInfo(BTHem_PlayerInfo* seat) : m_pPlayer(seat) {}
    void onEnter() override;
    void ResetToNextGame();

    // Sitting out, checking and folding have a tag; other bets leave it as it is.
    void ShowBetState(int state);
    void HideBetState() { m_pBetState->removeAllChildren(); }
    // The stake, or with any other kind the raise.
    void ShowBetMoney(int kind, int64_t amount);
    void ShowLoseToPot(bool bonusLost, bool mainLost) { m_pChips->ShowLoseChipToBank(bonusLost, mainLost); }
    // `won` is the amount that rises from him in the end.
    void ShowWinCoinAniFromPot(int64_t main, int64_t bonus, int64_t won, int64_t totalBet);
    void ShowBonusAni(int rate);
    void ClearBonusAni() { m_pBonus->removeAllChildren(); }
    void ShowWinAni();
    void ShowAddMonyAni(int64_t amount);

private:
    void PlayWinner(const char* animation, bool endsWithAmount);

    const RefPtr<BTHem_PlayerInfo> m_pPlayer;
    RefPtr<BTHem_ChipsManage> m_pChips;
    RefPtr<Node> m_pBetState, m_pWinner, m_pBonus, m_pAmount;
    int64_t m_llWon = 0;
};

}  // namespace ns_bouns_them_qv_game
