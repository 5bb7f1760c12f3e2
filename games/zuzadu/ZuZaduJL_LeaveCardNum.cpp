#include "games/zuzadu/ZuZaduJL_LeaveCardNum.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "games/table/TableParts.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"

namespace ns_zuzadujl_qv_game {

namespace {

// The left edge of a row of counters of that width in the middle of the screen, moved on to a value.
float CounterX(float rowWidth, int pips) {
    return std::floor((DesignSize().width - rowWidth) / 2) + 86.0f * static_cast<float>(pips);
}

}  // namespace

void ZuZaduJL_LeaveCardNum::onEnter() {
    ZuzaduSpriteCardManage::onEnter();
    setTouchEnabled(true);
    m_pBarBg = AddStretched(this, "VZ_game_jpq_bg.png", {720, 52}, {ScreenMiddle().x, -26},
                            {.insets = {80, 20, 1, 1}});
    m_pTilesBg = AddStretched(this, "VZ_game_jpq_spbg.png", {660, 160}, {ScreenMiddle().x, 140});
    m_pSelectMark = AddFrame(this, "VZ_game_icon_ds_xz.png");
    const Size mark = m_pSelectMark->getContentSize();
    AddFrame(m_pSelectMark, "VZ_game_jpq_spbg_jt.png", {mark.width - 14, mark.height + 11});
    HideTiles();

    for (int pips = 0; pips < kPipValues; ++pips) {
        const float x = 114 + 86.0f * static_cast<float>(pips);
        AddFrame(m_pBarBg, FormatText("VZ_game_icon_ds_%d.png", pips), {x - 26, 26});
        m_pNumScroller[pips] = PutAt(m_pBarBg, NumberScroller::create(1, 15, 30, 10, 26), {x, 10}, 0,
                                     FormatText("unseen%d", pips));
    }
    ResetNumberScrolle();
}

void ZuZaduJL_LeaveCardNum::Show(bool show) {
    if (!m_pBarBg) return;
    m_bShow = show;
    m_pBarBg->stopAllActions();
    m_pBarBg->runAction(EaseSineInOut::create(
        MoveTo::create(show ? 0.4f : 0.3f, Vec2{ScreenMiddle().x, show ? 26.0f : -30.0f})));
    if (!show) HideTiles();
}

void ZuZaduJL_LeaveCardNum::ResetNumberScrolle() {
    for (int pips = 0; pips < kPipValues; ++pips)
        m_pNumScroller[pips]->initOrther(State().m_iLeavePointNum[pips], 0.6f, {140, 219, 168}, false);
}

void ZuZaduJL_LeaveCardNum::SetNumberScrolle() {
    for (int pips = 0; pips < kPipValues; ++pips)
        m_pNumScroller[pips]->setNumber(State().m_iLeavePointNum[pips]);
}

void ZuZaduJL_LeaveCardNum::onTouchesBegan(const std::vector<Touch*>& touches, Event*) {
    if (!m_bShow) return;
    const Vec2 point = TouchPoint(this, touches.front());
    for (int pips = kPipValues - 1; pips >= 0; --pips) {
        if (!Rect(CounterX(610, pips), 0, 90, 70).containsPoint(point)) continue;
        m_iSelectPoint = pips;
        if (m_pGameCallBack) m_pGameCallBack->CallBackGetSendCard();
        return;
    }
}

void ZuZaduJL_LeaveCardNum::SetShowLeaveCard(const std::vector<Tile>& seen) {
    if (m_iSelectPoint < 0) return;
    m_pTilesBg->setVisible(true);
    m_pSelectMark->setVisible(true);
    m_pSelectMark->setPosition(CounterX(550, m_iSelectPoint), 25);
    RemoveAllCard();
    for (int pips = 0; pips < kPipValues; ++pips)
        AddCard(CardRule::MakeCard(std::min(pips, m_iSelectPoint), std::max(pips, m_iSelectPoint)));
    for (ZuzaduSpriteCard& card : m_vcCard) card.SetShadow(std::ranges::count(seen, card.m_cCard) > 0);
}

void ZuZaduJL_LeaveCardNum::HideTiles() {
    m_iSelectPoint = -1;
    RemoveAllCard();
    m_pTilesBg->setVisible(false);
    m_pSelectMark->setVisible(false);
}

}  // namespace ns_zuzadujl_qv_game
