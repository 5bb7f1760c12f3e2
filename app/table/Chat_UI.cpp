/*
 * Builds a frame with two tabs, each a button and a view, and shows one view at a time. A choice
 * in a view comes back through CallBackSendFace or CallBackSendChatStr, which close the panel and
 * pass it to the host. The host also supplies the picture names. The tab last tapped is kept in
 * ChatData, so it outlives the panel.
 */
#include "app/table/Chat_UI.h"

#include "app/table/ChatData.h"
#include "app/table/Chat_FaceUI.h"
#include "app/table/Chat_QuickTextUI.h"
#include "app/table/TopBarPictures.h"
#include "common/pieces/Pieces.h"

void Chat_UI::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    m_pFrame = AddFrame(this, m_pCallBack->CallBackGetTopLayerUIFileName(kTopChatFrame));
    AddTab(0, 290, kTopFaceIcon, kTopFaceIconSelected);
    AddTab(1, 10, kTopTextIcon, kTopTextIconSelected);
    AddView(0, make<Chat_FaceUI>(this), {0, 15});
    const auto say = [this](const ChatTextInfo& phrase) {
        CallBackSendChatStr(phrase.iSoundIndex, phrase.szText);
    };
    AddView(1,
            make<Chat_QuickTextUI>(Size{370, 540}, QuickTextLook{.line = OnGetLinePngFileName(1)},
                                   ChatData::GetInstance()->m_vcQuickText, say),
            {20, 16});
    const int last = ChatData::GetInstance()->m_iLastTab;
    // Only after both tabs have their button and view, since ShowCurView uses all of them; a
    // stored value other than 1 opens the faces.
    ShowCurView(last == 1 ? 1 : 0);
}

void Chat_UI::AddTab(int tab, float y, int icon, int selectedIcon) {
    const auto picture = [this](int id) {
        return m_pCallBack->CallBackGetTopLayerUIFileName(static_cast<ENUM_TOP_UI_ID>(id));
    };
    PZTwoBtn* button = PZTwoBtn::Create(
        {80, 276}, {.background = "", .foreground = picture(icon)},
        {.background = picture(kTopChatTab), .foreground = picture(selectedIcon)}, [this, tab](PZTwoBtn*) {
            ChatData::GetInstance()->m_iLastTab = tab;
            ShowCurView(tab);
            PlayClick();
        });
    m_tabs[tab].button = PutAt(m_pFrame.get(), button, {401, y});
}

void Chat_UI::AddView(int tab, PZGameLayer* view, const Vec2& place) {
    m_tabs[tab].view = PutAt(m_pFrame.get(), view, place);
}

void Chat_UI::ShowCurView(int tab) {
    for (int i = 0; i < static_cast<int>(m_tabs.size()); ++i) {
        m_tabs[i].view->setVisible(i == tab);
        // Hiding a view doesn't stop its touch listener, so touches are switched off too.
        m_tabs[i].view->setTouchEnabled(i == tab);
        m_tabs[i].button->SetIsSelected(i == tab);
    }
}

bool Chat_UI::onTouchBegan(Touch* touch, Event*) {
    const Vec2 point = convertToNodeSpace(touch->getLocation());
    // The frame's box is in the panel's coordinates, hence the converted point.
    if (m_pFrame && !m_pFrame->getBoundingBox().containsPoint(point)) Close();
    return true;
}

void Chat_UI::CallBackSendFace(int face) {
    // A negative number is dropped and the panel stays open.
    if (face < 0) return;
    Close();
    m_pCallBack->CallBackSendMyFace(face);
}

void Chat_UI::CallBackSendChatStr(int number, const std::string& text) {
    if (text.empty()) return;
    Close();
    // m_pCallBack is read after Close, so RemoveSoon must not delete the panel at once.
    m_pCallBack->CallBackSendQuickChat(number, number, text);
}

std::string Chat_UI::OnGetLinePngFileName(int kind) const {
    return m_pCallBack->CallBackGetTopLayerUIFileName(kind == 1 ? kTopChatLine : kTopChatLine2);
}

void Chat_UI::Close() { RemoveSoon(this); }
