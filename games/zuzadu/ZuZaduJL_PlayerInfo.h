// A seat at the zuzadu table.
#pragma once

#include "games/table/TableSeat.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// Adds who begins, the tiles left, the values passed on, and the robot of automatic play.
class ZuZaduJL_PlayerInfo : public TableSeat {
public:
    enum Mode { kAnybody, kOwn, kBeside };  // the last is where dealt tiles land

    ZuZaduJL_PlayerInfo();
    static Vec2 GetPosition(int seat, Mode mode);

    void SetPlayerInfo(const A_PlayerNode* player) override;
    void ResetPlayerInfo() override;
    void UpdateMoney(int64_t coins, int64_t change = 0) override;
    void ShowTuoGuan(int state) override;
    void ShowTableBank();
    // The player's own tiles aren't counted here.
    void UpdateCardNum(int tiles);
    void AddPassCardVal(int pips);

private:
    Places GetPlaces() const override;
    int64_t MoneyOf(const A_PlayerNode& player) const override { return player.llMoney; }
    void OnTurnOver(bool wasDelayed) override;
    void ResetPosition() override;
};

}  // namespace ns_zuzadujl_qv_game
