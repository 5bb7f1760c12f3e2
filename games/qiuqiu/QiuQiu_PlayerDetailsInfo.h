// A player's card at the QiuQiu table.
#pragma once

#include "games/qiuqiu/QiuQiuTable.h"
#include "games/table/TableParts.h"
#include "games/table/TablePlayerCard.h"

namespace ns_qiuqiu_qv_game {

class QiuQiu_PlayerDetailsInfo : public TablePlayerCard {
public:
    static QiuQiu_PlayerDetailsInfo* sharePlayerDetailsInfo() { return Lasting<QiuQiu_PlayerDetailsInfo>(); }

    // Position (0, 0) is beside the seat.
    void ShowPlayerDetailsInfo(const A_PlayerNode& player, Node* parent, IGameCallBack* host, int seat,
                               const Vec2& position, bool selfStyle, bool isOwn, int zOrder) {
        if (!kRing.Has(seat)) return;
        const Vec2 offset = selfStyle ? Vec2{260, -24} : Vec2{296, seat <= 2 ? -16.0f : -100.0f};
        const float side = kSeatOffsets[seat].x > 0 ? -1 : 1;  // towards the middle
        const Vec2 beside = kRing.Position(seat, isOwn) + Vec2{side * offset.x, offset.y};
        Show(player, parent, host, seat, position == Vec2() ? beside : position, selfStyle, zOrder);
    }
};

}  // namespace ns_qiuqiu_qv_game
