// One occupied seat at the bonus hold'em table.
#pragma once

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "games/holdem/BTHem_Tool.h"
#include "games/table/TableSeat.h"

namespace ns_bouns_them_qv_game {

// Shows the player, his coins and his time to act, and carries what the view knows of his round. His cards
// and chips are layers of their own. The view owns it and is its host.
class BTHem_PlayerInfo : public PZGameLayer {
public:
    static constexpr int kTurnSeconds = 15;  // at most

    // Before it enters the stage.
    void initPlayerInfo(int place, bool isSelf, IGameCallBack* host);
    void onEnter() override;
    void OnTimer(int id) override;

    // The record is the table's, and must outlive the seat's time on stage.
    void SetPlayerInfo(A_PlayerNode* player);
    // Coins from 0 up go into the record; `show` brings the record's to the screen.
    void SetShowMoney(int64_t coins, bool show);
    // The record's, less what a showdown has yet to pay him.
    int64_t GetShownMoney() const { return Minus(m_pPlayerNode->llMoney, m_llUnpaid); }
    void RefreshMoney();
    void ShowVip();
    void refreshPos(int place);
    void ResetToNextGame();

    Vec2 PointOf(TableElement element) const {
        return BTHem_Tool::GetPosByTypeAndClientPos(m_iClientPos, element, m_bIsMySelf);
    }
    // The server counts him in for this round.
    bool IsPlaying() const { return static_cast<int8_t>(m_pPlayerNode->cReady) > 0; }
    bool IsInHand() const { return IsPlaying() && !m_bFolded; }
    bool HasStaked() const { return IsPlaying() && m_iStep != kStepSitsOut && m_llStake > 0; }

    // One that runs goes on as it is. When the player's own runs out, he sits out, checks or folds.
    void ShowActTimer(int seconds);
    void HideActTimer(bool fade);

    CardTypeInfo GetPlayerCardTypeInfo() const;
    // The name and the strength of the own hand.
    void ShowPlayerCardTypeAndValue();

    void ShowMyFaceAni(int face, bool show, float seconds) { ShowEmote(m_pRoot, face, show, seconds, 20); }
    void ShowChatText(const std::string& text, float seconds, bool pops);
    // Darkens who doesn't play in this round.
    void ShowWatch(bool show);
    // An AfterHand.
    void ShowGameEndAuto(int action);
    void ShowPlayerOffLineState(bool show);

    A_PlayerNode* m_pPlayerNode = nullptr;
    int m_iClientPos = -1, m_iServerPos = -1;
    int m_iSex = 0;
    bool m_bIsMySelf = false;

    int m_iStep = kStepSeated;
    bool m_bFolded = false;  // or sits out
    bool m_bRaised = false;
    int64_t m_llStake = 0;  // on each of two spots
    int64_t m_llRaise = 0;
    HoleCards m_cHandCards{};

private:
    void TakePlace();
    void AddCoinBox();
    void AddAvatar();
    void AddHandPanel();
    void TurnRing();
    void PlayerActTimeOut();

    IGameCallBack* m_pCallBack = nullptr;
    int m_iSecondsLeft = 0;
    int64_t m_llUnpaid = 0;  // in the record, but not on the screen
    RefPtr<Node> m_pRoot, m_pCoinBox;
    RefPtr<Label> m_pMoney, m_pHandName;
    RefPtr<ui::LoadingBar> m_pStrength;
    RefPtr<SeatAvatar> m_pAvatar;
    RefPtr<SkeletonAnimation> m_pCountdown;
};

}  // namespace ns_bouns_them_qv_game
