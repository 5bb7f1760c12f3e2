// The deal at the beginning of a hand that the player takes part in.
#pragma once

#include <array>
#include <span>
#include <vector>

#include "app/Callbacks.h"
#include "games/table/ZuzaduSpriteCardManage.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// A pile drops, its tiles fly to the seats, and the own ones, which wait in its row, are turned over. It
// reports each step through CallBackGameAni and then removes itself.
class ZuZaduJL_DealCardAni : public ZuzaduSpriteCardManage {
public:
    enum SeatState { kOut, kPlays, kBegins };

    // Before it enters. Every player gets as many as the own ones; more than a hand's are left out.
    void initSendCardAni(IGameCallBack* host, std::span<const Tile> own,
                         const std::array<SeatState, kSeats>& seats);
    void onEnter() override;
    void ResetAllCardPosition(bool) override { LayOutRow(1); }

private:
    void DropPile();
    // From who begins.
    std::vector<int> DealingOrder() const;
    void CallFuncDealCard();
    void AddOtherCard(int place);
    void AddOwnCard();
    void CallFuncShowMyCard();
    // Where there is nothing to show.
    void HandOver();
    void Finish();
    void Report(AniKind kind, int value);

    IGameCallBack* m_pGameCallBack = nullptr;
    std::vector<Tile> m_cMyCards;
    std::array<SeatState, kSeats> m_cSeatState{};
    std::vector<RefPtr<Sprite>> m_vcPileSprites;
    size_t m_iShowNum = 0;
};

}  // namespace ns_zuzadujl_qv_game
