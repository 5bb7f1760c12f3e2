#include "games/zuzadu/ZuZaduJL_PlayerDetailsInfo.h"

#include "games/zuzadu/ZuZaduJL_TableInfo.h"

namespace ns_zuzadujl_qv_game {

void ZuZaduJL_PlayerDetailsInfo::ShowPlayerDetailsInfo(const A_PlayerNode& player, Node* parent,
                                                       IGameCallBack* host, int seat, const Vec2& position,
                                                       bool selfStyle, int zOrder) {
    constexpr Vec2 kShort[kSeats] = {{260, 0}, {260, -24}, {-260, 0}, {120, -140}}, kOwn{290, 20};
    constexpr Vec2 kTall[kSeats] = {{296, -40}, {296, -40}, {-296, -40}, {140, -245}};
    if (!kRing.Has(seat)) return;
    const bool watches = State().m_iTableState == kTableWatching;
    const bool isOwn = selfStyle && seat == kOwnPlace && !watches;
    const Vec2 beside = kRing.Position(seat, isOwn) + (isOwn ? kOwn : selfStyle ? kShort[seat] : kTall[seat]);
    Show(player, parent, host, seat, position == Vec2() ? beside : position, isOwn || watches, zOrder);
}

}  // namespace ns_zuzadujl_qv_game
