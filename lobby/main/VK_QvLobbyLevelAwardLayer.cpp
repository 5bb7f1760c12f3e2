/*
 * Builds a window for one level's award and lets the player claim it. The owner passes the kind,
 * amount, level and host first; onEnter then draws the title, award, hidden warning and buttons
 * from those values. A confirm tap either reports the award to the host and removes the window, or
 * flashes the warning when the level isn't reached.
 */
#include "lobby/main/VK_QvLobbyLevelAwardLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"

// The labels are built from these values once, in onEnter. A later call would change what confirm
// compares and reports, but not the texts on screen.
void VK_QvLobbyLevelAwardLayer::initAnidAwardMoney(int kind, int amount, int level, IGameBaseCallBack* host) {
    m_iKind = kind;
    m_iAmount = amount;
    m_iLevel = level;
    m_pHost = host;
}

void VK_QvLobbyLevelAwardLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_lobby_award.plist"});
    PlayWindowSound(true);
    AddModalMask(this);
    Node* content = AddGroup(this, ScreenMiddle());
    AddStretched(content, "XK_jjj_bg.png", {680, 420}, {});
    AddTitle(content);
    AddAward(content);
    AddWarning(content);
    AddButtons(content);
    ComMethod::DoPopAni(content, 0.75f, true);
}

void VK_QvLobbyLevelAwardLayer::AddTitle(Node* content) const {
    Sprite* title = PutAt(content, CreatePicture("XK_djlb_title.png"), {0, 190});
    // The digits are a child of the title, so their place is measured inside the title picture.
    AddDigits(title, "XK_djlb_title_num.fnt", std::to_string(m_iLevel), MiddleOf(*title), {.kerning = -2});
}

void VK_QvLobbyLevelAwardLayer::AddAward(Node* content) const {
    PutAt(content, CreatePicture("XK_djlb_icon.png"), {0, 60});
    AddDigits(content, "XK_djlb_icon_num.fnt", ComMethod::GetMonyString(m_iAmount), {0, -35});
}

// It's seen only when the player asks too early.
void VK_QvLobbyLevelAwardLayer::AddWarning(Node* content) {
    constexpr int kTooEarlyText = 347;
    const std::string text = FormatText(VK_QvGameText::g_szGameText[kTooEarlyText], m_iLevel);
    m_pWarning = AddText(content, text, {24, {121, 203, 255}}, {0, -85});
    m_pWarning->setOpacity(0);
}

void VK_QvLobbyLevelAwardLayer::AddButtons(Node* content) {
    const Click confirm = [this](Ref* sender) { OnBtnConfirm(sender); };
    const Click close = [this](Ref* sender) { OnBtnClose(sender); };
    PutAt(content,
          CreateButton("XK_btn_lv.png", "pBtnConfirm", confirm, {.icon = "XK_btn_lv_lq.png", .zoom = 0.1f}),
          {0, -150});
    PutAt(content, CreateButton("XK_djlb_btn_close.png", "pBtnClose", close), {310, 180});
}

void VK_QvLobbyLevelAwardLayer::OnBtnConfirm(Ref*) {
    // The cast drops the fraction: 11.9 counts as 11 and isn't enough for level 12.
    if (static_cast<int>(VK_LogicLayer::m_UserInfo.fNowExp) >= m_iLevel) {
        // The host may drop this layer during the call; the extra reference keeps it alive until
        // removeFromParent has run.
        const RefPtr<Node> keep = this;
        m_pHost.Call(&IGameBaseCallBack::CallBackLevelAward, m_iKind, m_iAmount);
        return removeFromParent();
    }
    if (!m_pWarning) return;
    // A tap during a running warning starts it afresh from transparent, so two fades never compete
    // for the opacity.
    m_pWarning->stopAllActions();
    m_pWarning->setOpacity(0);
    m_pWarning->runAction(
        Sequence::create(FadeIn::create(0.2f), DelayTime::create(1.6f), FadeOut::create(0.2f)));
}

void VK_QvLobbyLevelAwardLayer::OnBtnClose(Ref*) {
    PlayClick();
    removeFromParent();
}
