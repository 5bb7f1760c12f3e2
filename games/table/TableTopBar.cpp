#include "games/table/TableTopBar.h"

#include "app/BaseGlobal.h"
#include "common/GlobalGameInfo.h"
#include "common/messages/LineStack.h"
#include "games/table/TableParts.h"
#include "lobby/logic/Shorthands.h"

namespace ns_agame_qv_game {

namespace {

constexpr char kAutoPlayOverlay[] = "autoPlay", kWaitTip[] = "waitNext", kPassBubble[] = "passBubble";

}  // namespace

Label* PutNoticeText(Node* strip, const std::string& text, const Vec2& place) {
    Label* label = PutText(strip, text, 26, {195, 255, 203}, place);
    label->setOpacity(200);
    return label;
}

void TableTopBar::onEnter() {
    PZGameLayer::onEnter();
    setTouchEnabled(true);
    m_pDelay = PutAt(this, make<DelayIcon>(GetDelayLook()), AtRightCorner(m_style.corner));
}

void TableTopBar::onTouchesBegan(const std::vector<Touch*>& touches, Event*) {
    m_pDelay->OnTouch(touches.front()->getLocation());
}

void TableTopBar::SetNetTime(int milliseconds) {
    if (m_pDelay) m_pDelay->SetNetTime(milliseconds);
}

void TableTopBar::AddAutoPlayVeil(Node* overlay) { PutVeil(overlay, 180); }

void TableTopBar::ShowMyselfTuoGuan(bool show) {
    constexpr int kAutoPlayLine = 12, kAboveMenu = 200;
    setLocalZOrder(show ? kAboveMenu : kOrder);
    if (!show) return removeChildByName(kAutoPlayOverlay);
    if (getChildByName(kAutoPlayOverlay)) return;

    Node* overlay = PutAt(this, Node::create(), {}, 1000, kAutoPlayOverlay);
    AddAutoPlayVeil(overlay);
    Sprite* strip = AddFrame(overlay, "VZ_game_tg_bg.png", {ScreenMiddle().x, 328}, {.z = 1});
    AddSkeleton(overlay, "vorn_viz_EFF_robot", {.loop = "animation"}, ScreenMiddle());
    Vec2 top{MiddleOf(*strip).x, strip->getContentSize().height - 5};
    for (const std::string& line : BaseGlobal::CutString(LobbyText(kAutoPlayLine), kLineEnd)) {
        PutNoticeText(strip, line, top)->setAnchorPoint({0.5f, 1});
        top.y -= 30;
    }
}

void TableTopBar::ShowWaitNextStartTips(bool show) {
    constexpr int kWaitLine = 11;
    removeChildByName(kWaitTip);
    if (!show) return;
    Sprite* strip = AddFrame(this, m_style.waitTip, {ScreenMiddle().x, m_style.waitTipY}, {.name = kWaitTip});
    PutNoticeText(strip, LobbyText(kWaitLine), MiddleOf(*strip));
}

void TableTopBar::ShowWaitIntoIcon(int place, bool show) {
    const std::string name = FormatText("sitDown%d", place);
    if (!show) return removeChildByName(name);
    if (!m_style.ring.Has(place) || getChildByName(name)) return;
    PutButton(this, name, m_style.sitDownButton, "", m_style.ring.Position(place, false),
              [this, place] { OnBtnSitDown(place); });
}

void TableTopBar::OnBtnSitDown(int place) {
    PlayTap(m_style.tapSound);
    if (m_pGameCallBack) m_pGameCallBack->CallBackSitDown(0, place);
}

void TableTopBar::ShowChatText(int place, const std::string& text, bool isOwn, bool pops, float seconds) {
    const std::string name = FormatText("ChatTextNode_%d", place);
    removeChildByName(name);
    if (text.empty() || !m_style.ring.Has(place)) return;

    const BubblePlace& at = m_style.chat[place];
    Node* bubble = CreateChatBubble(text, at.growsLeft);
    PutAt(this, bubble, m_style.ring.Position(place, isOwn) + at.offset, 10, name);
    ShowBubbleFor(bubble, seconds, pops);
}

Node* TableTopBar::CreateChatBubble(const std::string& text, bool growsLeft) const {
    return CreateBubble(CreateText(text, {20, {145, 68, 25}, kSystem}), "VZ_ltk_ltqp_bg1.png", {70, 30, 2, 2},
                        50, 7, growsLeft);
}

void TableTopBar::ShowPassBubble(const std::string& skeleton, const Vec2& position, bool isFromRight) {
    constexpr const char* kAnimations[2][2] = {{"eff_yndmn_dhk_l_e", "eff_yndmn_dhk_r_e"},
                                               {"eff_yndmn_dhk_l_y", "eff_yndmn_dhk_r_y"}};
    removeChildByName(kPassBubble);
    const char* animation = kAnimations[g_GlobalGameInfo.m_iLanguageType == 2][isFromRight];
    PutAt(this, CreateSkeleton(skeleton, {animation}), position, 0, kPassBubble);
}

void TableTopBar::OneGameReset() {
    ShowMyselfTuoGuan(false);
    ShowWaitNextStartTips(false);
    removeChildByName(kPassBubble);
}

}  // namespace ns_agame_qv_game
