#include "lobby/news/bars/GameTopBull.h"

#include "common/VipLevel.h"
#include "common/labels/CutToWidth.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"

struct GameTopBull::Look {
    const char *background, *icon;
    Size size;
    float slitMargin, slitX;
    Color3B main, highlight;
};

static constexpr float kBarMoveSeconds = 0.5f, kBarIconX = 34;

static Label* CreateNoticeText(const std::string& text, const Color3B& color) {
    return CreateText(text, {22, color, kSystem});
}

const GameTopBull::Look& GameTopBull::FindLook(bool isInChat) {
    static const Look kGame = {"com_dummy_game_gb_bg.png",
                               "com_dummy_game_gb.png",
                               {1280, 48},
                               100,
                               0,
                               {205, 255, 236},
                               {255, 235, 104}};
    static const Look kChat = {
        "VK_chat_warn_bg.png", "VK_chat_notice_icon.png", {1144, 46}, 80, 16, {255, 249, 236},
        {255, 225, 84}};
    return isInChat ? kChat : kGame;
}

GameTopBull::GameTopBull(int style) : m_isInChat(style == kChatStyle), m_look(FindLook(m_isInChat)) {}

void GameTopBull::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"vorn_com_game_bull_res.plist", "VK_VIP_res.plist"});
    if (m_isInChat) AddPlist("VK_lb_chat_res.plist");
    Node* background = AddStretched(this, m_look.background, m_look.size, {}, {.z = -2});
    m_pIcon = AddFrame(background, m_look.icon, {kBarIconX, m_look.size.height / 2});
    m_pLine = PutAt(this, make<ScrollLine>(Size(m_look.size.width - m_look.slitMargin, m_look.size.height)),
                    {m_look.slitX, 0}, 2);
    setCascadeOpacityEnabled(true);
    setOpacity(m_isInChat ? 0 : 255);
    setVisible(false);
}

// Notices that wait stay.
void GameTopBull::onExit() {
    stopAllActions();
    if (m_hiddenPlace) setPosition(*std::exchange(m_hiddenPlace, {}));
    m_isBusy = m_isOut = false;
    PZGameLayer::onExit();
}

void GameTopBull::ShowNotice(Bytes message) {
    const auto notice = ReadRecord<CommBullMsg>(message);
    if (!notice) return;
    constexpr size_t kMostWaiting = 20;
    if (m_vcNotices.size() >= kMostWaiting) m_vcNotices.pop_front();
    m_vcNotices.push_back(*notice);
    Show();
}

void GameTopBull::Show() {
    if (m_vcNotices.empty() || m_isBusy || !isRunning()) return;
    m_isBusy = true;
    const CommBullMsg notice = m_vcNotices.front();
    m_vcNotices.pop_front();
    m_pLine->Clear();
    if (notice.cKind == 1 || notice.cKind == 3) AppendPlayer(notice);
    bool standsOut = true;
    for (const std::string& piece : CutString(notice.szText, "^&*")) {
        standsOut = !standsOut;
        AppendText(piece, standsOut ? m_look.highlight : m_look.main);
    }
    if (std::exchange(m_isOut, true))
        StartDisplay();
    else
        ComeOut();
}

void GameTopBull::AppendText(const std::string& text, const Color3B& color, float gap) {
    m_pLine->Append(CreateNoticeText(text, color), gap);
}

void GameTopBull::AppendPlayer(const CommBullMsg& notice) {
    AppendText(LobbyText(kTextCongratulations), m_look.main, 6);
    AppendText("\"", m_look.highlight);
    if (notice.iUserID >= 1) AppendAvatar(notice);
    Label* name = CreateNoticeText(notice.szNickName.Text(), m_look.highlight);
    CutToWidth(name, 150);
    m_pLine->Append(name, 2);
    AppendText("\"", m_look.highlight, 6);
}

void GameTopBull::AppendAvatar(const CommBullMsg& notice) {
    const int vip = notice.cVipLevel, frame = RaVuzo_DedeViri::GetUserIconKuanType(vip, 0);
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(notice.iUserID, notice.szHeadUrl.Text(), notice.iSex, {36, 36}, frame,
                         frame == 0 ? 2 : 6);
    avatar->setName("Avatar");
    m_pLine->Append(avatar, {26, vip >= 1 ? -3.0f : 0.0f}, 51);
    if (vip < 1 || vip > kHighestVip) return;
    Sprite* badge = CreateFrameIfLoaded(FormatText("XK_vip_level_icon%d.png", vip));
    if (!badge) return;
    badge->setScale(0.8f);
    badge->setName("VipBadge");
    m_pLine->Append(badge, {18, 4}, 37);
}

// It may still be on its way back.
void GameTopBull::ComeOut() {
    stopAllActions();
    setVisible(true);
    if (m_isInChat) {
        runAction(
            Sequence::create(FadeIn::create(kBarMoveSeconds), CallFunc::create([this] { StartDisplay(); })));
        return;
    }
    if (!m_hiddenPlace) m_hiddenPlace = getPosition();
    StartDisplay();
    runAction(MoveTo::create(kBarMoveSeconds, *m_hiddenPlace + Vec2(0, 10 - m_look.size.height)));
}

void GameTopBull::GoBack() {
    m_isOut = false;
    FiniteTimeAction* leave = FadeOut::create(kBarMoveSeconds);
    if (!m_isInChat) leave = MoveTo::create(kBarMoveSeconds, *m_hiddenPlace);
    runAction(Sequence::create(leave, Hide::create()));
}

void GameTopBull::StartDisplay() {
    const auto done = [this] { CallBackShowEnd(); };
    const bool scrolls = m_isInChat || !m_pLine->Fits();
    m_pIcon->setPositionX(scrolls ? kBarIconX : (m_look.size.width - m_pLine->LineWidth()) / 2 - 25);
    if (scrolls)
        m_pLine->Scroll(90, done);
    else
        m_pLine->Hold(10, done);
}

void GameTopBull::CallBackShowEnd() {
    m_isBusy = false;
    if (m_vcNotices.empty()) return GoBack();
    RunLater(this, 0.2f, [this] { Show(); });
}
