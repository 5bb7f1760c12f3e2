// A seat at the QiuQiu table.
#pragma once

#include <string>

#include "games/qiuqiu/QiuQiu_HandCard.h"
#include "games/table/TableSeat.h"

namespace ns_qiuqiu_qv_game {

// It shows the money on the table, not all coins. Adds the tiles, the word of the last bet, and whether the
// player still arranges.
class QiuQiu_PlayerInfo : public TableSeat {
public:
    enum HandState { kAllIn = 1, kFolded, kShown, kConfirmed };

    QiuQiu_PlayerInfo();
    static Vec2 GetPosition(int seat, bool isOwn) { return kRing.Position(seat, isOwn); }
    // The middle of the tiles; `isRelative` is from the seat.
    static Vec2 GetHandCardPosition(int seat, bool isFaceUp, bool isOwn, bool isRelative);
    static Vec2 GetReadyPosition(int seat);
    static Vec2 GetThinkPosition(int seat);

    void onEnter() override;
    void SetPlayerInfo(const A_PlayerNode* player) override;
    void ResetPlayerInfo() override;
    void UpdateMoney(int64_t money, int64_t change = 0) override;

    // An empty one takes the bubble away.
    void ShowWord(const std::string& word, bool animate = true);
    // Each of the two replaces the other.
    void ShowThinking(bool show);
    void ShowThinkOK(bool show);

    void AddHandCard(bool isFaceUp, int index, Tile tile);
    // `shown` goes with kShown. That and kAllIn also show if nobody has seen him get tiles; the others don't.
    void SetHandCardState(HandState state, const Hand& shown = kNoHand);
    // Null before he has tiles or is all in.
    QiuQiu_HandCard* GetHand() const { return m_pHand; }
    Hand GetAllCards() const { return m_pHand ? m_pHand->GetAllCards() : Hand{}; }

private:
    Places GetPlaces() const override;
    int64_t MoneyOf(const A_PlayerNode& player) const override { return player.llTableMoney; }
    void OnTurnOver(bool) override { m_pCallBack->CallBackTimeOut(kBetTimeOver, -1); }
    void OnNewAvatar(const A_PlayerNode& player) override;
    void ResetPosition() override;
    void ShowRestingParts(bool show) override;
    void MakeHand();  // once
    void PlaceHand();

    int m_iSex = 0;
    std::string m_strWord;
    RefPtr<QiuQiu_HandCard> m_pHand;
};

}  // namespace ns_qiuqiu_qv_game
