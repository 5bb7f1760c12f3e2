// The tiles that a player still held at the end of a hand.
#pragma once

#include <span>

#include "games/table/ZuzaduSpriteCardManage.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

class ZuZaduJL_LeaveCard : public ZuzaduSpriteCardManage {
public:
    static constexpr int kAtOrigin = -1;

    ZuZaduJL_LeaveCard() { m_bAddShadow = true; }
    // Beside another player's place, or from the origin on.
    void initLeaveCard(int place, float scale, float space, const Vec2& origin = {});
    void AddCards(std::span<const Tile> tiles);
    void ResetAllCardPosition(bool animate) override;

private:
    Vec2 FirstPlace() const;

    int m_iLeavePos = kLeftPlace;
    float m_fLeaveScale = 0.5f, m_fLeaveSpace = 44;
    Vec2 m_ptLeaveOrigin;
};

}  // namespace ns_zuzadujl_qv_game
