#include "games/betting/B_ChatUI.h"

#include "common/messages/VK_QvLobbyWordTips.h"

namespace ns_bgame_qv_game {

namespace {

struct ChatWindowLook {
    int gameType;
    const char *sheet, *background;
    Size size;  // without one it's the picture's
    Size listSize;
    Vec2 listPlace;
    QuickTextLook rows;
};

const ChatWindowLook* FindChatLook(int gameType) {
    static const ChatWindowLook kLooks[] = {
        {40,
         "hilo_top_chat.plist",
         "hilo_cpbq_bg.png",
         {409, 532},
         {381, 522},
         {22, 5},
         {"hilo_cpbq_line1.png", 9, 28, {255, 186, 138}, true}},
        {43,
         nullptr,
         "rocket_chat_bg.png",
         {},
         {380, 376},
         {25, 20},
         {"rocket_line.png", 7, 22, {185, 223, 255}, true}},
    };
    const auto* look = std::ranges::find(kLooks, gameType, &ChatWindowLook::gameType);
    return look == std::end(kLooks) ? nullptr : look;
}

}  // namespace

void B_ChatUI::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    AddElements();
    ShowCurView(kQuickTexts);
}

void B_ChatUI::AddElements() {
    const B_ChatData& data = *B_ChatData::GetInstance();
    const ChatWindowLook* look = FindChatLook(data.m_iGameType);
    if (!look) return;
    if (look->sheet) AddPlist(look->sheet);
    m_pBg = AddStretched(this, look->background, look->size, {});
    auto* list = make<B_ChatQuickTextUI>(look->listSize, look->rows, data.m_vcQuickText,
                                         [this](const B_ChatTextInfo& text) { CallBackSendChatStr(text); });
    m_pViews[kQuickTexts] = PutAt(m_pBg.get(), list, look->listPlace);
}

void B_ChatUI::ShowCurView(int view) {
    const bool isKnown = view >= 0 && view < kViews;
    for (int i = 0; i < kViews; ++i) {
        if (m_pTabBtns[i]) m_pTabBtns[i]->SetIsSelected(i == view);
        if (!m_pViews[i] || !isKnown) continue;
        m_pViews[i]->setVisible(i == view);
        m_pViews[i]->setSwallowsTouches(false);
        m_pViews[i]->setTouchEnabled(i == view);
    }
}

void B_ChatUI::CallBackBtnSelected(const PZTwoBtn* tab) {
    PlayTap();
    for (int view = 0; view < kViews; ++view) {
        if (!tab || m_pTabBtns[view] != tab) continue;
        B_ChatData::GetInstance()->m_iLastTab = view;
        ShowCurView(view);
    }
}

bool B_ChatUI::onTouchBegan(Touch* touch, Event*) {
    const bool isInside = m_pBg && m_pBg->getBoundingBox().containsPoint(TouchPoint(this, touch));
    if (!isInside && !m_iKeepOpen) OnBtnClose();
    return true;
}

void B_ChatUI::CallBackSendChatStr(const B_ChatTextInfo& text) {
    if (text.szText.empty()) return;
    PlayTap();
    int permit = BIGameCallBack::kChatAllowed;
    std::string tip;
    m_pCallBack.Call(&BIGameCallBack::CallBackIfCanSendQuickChat, permit, tip);
    const bool hasTip =
        permit == BIGameCallBack::kChatRefused || permit == BIGameCallBack::kChatAllowedWithTip;
    if (hasTip) VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips(tip, this, 2, {-50, -80});
    if (permit != BIGameCallBack::kChatRefused)
        m_pCallBack.Call(&BIGameCallBack::CallBackSendQuickChat, text.iSoundIndex, text.iSoundIndex,
                         text.szText);
    if (!hasTip) OnBtnClose();
}

void B_ChatUI::CallBackSendFace(int face) {
    if (face < 0) return;
    m_pCallBack.Call(&BIGameCallBack::CallBackSendMyFace, face);
    OnBtnClose();
}

void B_ChatUI::SetReceiveChatInfo(const B_HistoryChat& line) {
    auto* history = dynamic_cast<Chat_HistoryUI*>(m_pViews[kHistory].get());
    if (history && line.iKind != kChatFace) history->AddChatItem(line);
}

void B_ChatUI::OnBtnClose() { RemoveSoon(this); }

}  // namespace ns_bgame_qv_game
