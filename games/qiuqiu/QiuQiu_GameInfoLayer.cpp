#include "games/qiuqiu/QiuQiu_GameInfoLayer.h"

namespace ns_qiuqiu_qv_game {

void QiuQiu_GameInfoLayer::ShowTableBank(int place, bool slides) {
    constexpr Vec2 kOffsets[kSeats] = {{75, 18},   {67, 43},  {-75, 18}, {-75, 18},
                                       {-52, -66}, {52, -66}, {75, 18}};
    if (!kRing.Has(place)) return;
    const Vec2 target = SeatPoint(place) + kOffsets[place];
    if (!m_pBankIcon) m_pBankIcon = AddFrame(this, "VZ_game_icon_zhuang.png", target, {.name = "banker"});
    m_pBankIcon->setVisible(true);
    m_pBankIcon->stopAllActions();
    if (!slides) return m_pBankIcon->setPosition(target);
    m_pBankIcon->runAction(MoveTo::create(0.5f, target));
}

void QiuQiu_GameInfoLayer::HideTableBank() {
    if (m_pBankIcon) m_pBankIcon->setVisible(false);
}

}  // namespace ns_qiuqiu_qv_game
