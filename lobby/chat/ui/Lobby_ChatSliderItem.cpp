#include "lobby/chat/ui/Lobby_ChatSliderItem.h"

#include "common/BaseCommUI.h"
#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "framework/TextLines.h"
#include "lobby/chat/ChatTexts.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/hooks/SendCoinsHooks.h"

namespace {

constexpr float kNoticeFontSize = 22;
constexpr Color3B kNoticeTitleColor{255, 218, 101}, kNoticeColor{112, 168, 193};
constexpr int kNoticeTitle = 215;

// The text of a notice, which hangs down from its node's place.
struct NoticeText {
    Node* node;
    Size size;
};

NoticeText CreatePlainNotice(const std::string& text, float width) {
    ui::RichText* rich = BaseCommUI::createRichText({}, kNoticeFontSize, "Arial", kNoticeColor, width);
    for (const auto& [part, color] :
         {std::pair{LobbyText(kNoticeTitle), kNoticeTitleColor}, {text, kNoticeColor}})
        rich->pushBackElement(ui::RichElementText::create(0, color, 255, part, "Arial", kNoticeFontSize));
    return {rich, rich->getVirtualRendererSize()};
}

// Writes the parts of a notice one behind the other, so that one of them can be underlined.
class NoticeWriter {
public:
    explicit NoticeWriter(float width) : m_fWidth(width) {
        Put(LobbyText(kNoticeTitle), kNoticeTitleColor, false);
    }

    void Write(const std::string& part, bool isLink) {
        if (!part.empty() && m_fPen >= m_fWidth) BreakLine();
        const std::vector<std::string> pieces = CutStringLabel(part, m_fWidth - m_fPen);
        std::string rest;
        for (size_t i = 1; i < pieces.size(); ++i) rest += pieces[i];
        if (!pieces.empty()) Put(pieces[0], kNoticeColor, isLink);
        for (const std::string& line : CutStringLabel(rest, m_fWidth)) {
            BreakLine();
            Put(line, kNoticeColor, isLink);
        }
    }
    NoticeText Finish() const {
        return {m_pNode, {m_fDown > 0 ? m_fWidth + 15 : m_fPen, m_fDown + kNoticeFontSize}};
    }

private:
    static std::vector<std::string> CutStringLabel(const std::string& text, float width) {
        return CutString(text, width, kNoticeFontSize, "Arial");
    }
    void BreakLine() {
        m_fDown += 28;
        m_fPen = 0;
    }
    void Put(const std::string& text, const Color3B& color, bool underlined) {
        const float width =
            WidthOf(AddText(m_pNode, text, {kNoticeFontSize, color, kSystem, kTopLeft}, {m_fPen, -m_fDown}));
        if (underlined)
            AddStretched(m_pNode, "XK_chat_notice_line.png", {width, 2.5f}, {m_fPen, -m_fDown - 23},
                         {.anchor = kLeft});
        m_fPen += width;
    }

    Node* const m_pNode = Node::create();
    const float m_fWidth;
    float m_fPen = 0, m_fDown = 0;
};

// Before the link, the link, and behind it.
NoticeText CreateLinkedNotice(const std::vector<std::string>& parts, float width) {
    NoticeWriter writer(width);
    for (const std::string& part : parts) writer.Write(part, &part == &parts[1]);
    return writer.Finish();
}

}  // namespace

Lobby_ChatSliderItem::Lobby_ChatSliderItem(const Size& size, const CM_ChatMsgInfo& message, bool unionMode)
    : MessageCell(size, message) {
    const auto unionText = unionMode ? UnionText::Read(message.m_strContent) : std::nullopt;
    switch (message.m_iChatType) {
        case kChatInvitation: setInviteSendMoneyItem(); break;
        case kChatSystem: setSystemSliderItem(); break;
        default: setChatSliderItem(unionText ? unionText->words : message.m_strContent);
    }
}

void Lobby_ChatSliderItem::setChatSliderItem(const std::string& text) {
    const bool isOwn = m_message.m_bMyself;
    const Color3B color = isOwn ? Color3B(169, 3, 46) : Color3B(177, 66, 22);
    ui::RichText* words = BaseCommUI::createRichText(text, 24, "Arial", color, getContentSize().width - 248);
    const Size textSize = words->getVirtualRendererSize();

    Node* bubble = AddStretched(m_pContent, isOwn ? "VK_chat_bubble_r.png" : "VK_chat_bubble_l.png", {}, {},
                                {.insets = {26, 30, 1, 1}});
    bubble->setContentSize(
        {std::max(textSize.width + 40, WidthOf(bubble)), std::max(textSize.height + 16, HeightOf(bubble))});
    PutAt(bubble, words, {isOwn ? 18.f : 22.f, (textSize.height + HeightOf(bubble)) / 2});
    PlaceBubble(bubble);
    GrowForBubble(bubble);
    AddTimeBeside(bubble, 20);
    AddSender();
}

void Lobby_ChatSliderItem::setInviteSendMoneyItem() {
    const float x = FromEdge(kAvatarColumn);
    Node* card = AddFrame(m_pContent, "XK_give_invite_tips_bg.png",
                          {x - 10, 26 - getContentSize().height / 2}, {.anchor = kTopLeft});
    const auto show = [sender = m_message.m_iUserID] { SendCoinsHooks::showInvitation(sender); };
    ui::Button* button =
        PutAt(card, CreateButton("XK_give_invite_btn_bg.png", "BtnInvitation", show), {428, 45});
    for (Sprite* look : button->GetBtnSpritePointer())
        if (look) AddFrame(look, "XK_give_invite_btn_view.png", {66, 32}, {.name = "text"});
    AddText(card, LobbyText(kTextSendWithMe), {24, {183, 239, 255}, kSystem, kRight}, {355, 44.4f});
    AddText(m_pContent, TimeText(), {20, {115, 164, 218}, kSystem, kLeft}, {x + WidthOf(card), -94});
    AddSender();
}

// A notice is "text^&*action^&*parameter"; in the text the link stands between two "#".
void Lobby_ChatSliderItem::setSystemSliderItem() {
    constexpr size_t kShortestUrl = 5;
    std::vector<std::string> pieces = CutString(m_message.m_strContent, "^&*");
    pieces.resize(3);
    m_iEventID = ToInt(pieces[1]);
    if (m_iEventID == kActionBrowser || m_iEventID == kActionWebView) {
        m_strEventParam = pieces[2];
        if (m_strEventParam.size() < kShortestUrl) m_iEventID = 0;
    }
    const std::vector<std::string> parts = CutString(pieces[0], "#");
    const bool hasLink = m_iEventID >= 1 && parts.size() == 3;
    const float width = getContentSize().width - 176;
    const NoticeText text = hasLink ? CreateLinkedNotice(parts, width) : CreatePlainNotice(pieces[0], width);

    const Size size{text.size.width + 72, text.size.height + 30};
    Node* frame = AddStretched(m_pContent, "XK_chat_notice_bg.png", size, {15, -21},
                               {.anchor = kTopLeft, .insets = {30, 30, 2, 2}});
    AddFrame(frame, "VK_chat_notice_icon.png", {30, size.height - 27});
    PutAt(frame, text.node, {57, (text.size.height + size.height) / 2});
    if (hasLink)
        PutAt(frame, CreateEmptyButton(size, "BtnNoticeLink", [this] { OnBtnCallBackGameEvent(); }),
              MiddleOf(*frame));
    SetHeight(std::max(size.height + kBubbleTop, getContentSize().height));
}

void Lobby_ChatSliderItem::OnBtnCallBackGameEvent() const {
    // A copy, since the action may close the chat.
    if (VK_QvLobbyLayer* lobby = RunningLobby())
        lobby->CallBackLobbyEvent(m_iEventID, std::string(m_strEventParam));
}
