#include "lobby/chat/ui/MessageCell.h"

#include "common/VipLevel.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "lobby/chat/ui/ChatParts.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr Color3B kAsideColor{248, 119, 117};

}  // namespace

MessageCell::MessageCell(const Size& size, const CM_ChatMsgInfo& message)
    : m_message(message), m_pContent(Node::create()) {
    setContentSize(size);
    PutAt(this, m_pContent, {0, size.height});
}

void MessageCell::SetHeight(float height) {
    setContentSize({getContentSize().width, height});
    m_pContent->setPositionY(height);
}

float MessageCell::FromEdge(float distance) const {
    return m_message.m_bMyself ? getContentSize().width - distance : distance;
}

void MessageCell::AddSender() {
    const int vip = m_message.m_iVipLevel, frameType = RaVuzo_DedeViri::GetUserIconKuanType(vip, 0);
    const AvatarStyle look{
        .frameType = frameType, .frameMargin = frameType == 0 ? 14.f : 22.f, .framePropMargin = 22};
    Node* avatar = AddAvatar(m_pContent, m_message, look, {FromEdge(kAvatarColumn / 2), -46});
    const auto tapped = [this, avatar](Ref*) { OnBtnCallBackUserInfo(*avatar); };
    PutAt(m_pContent, CreateEmptyButton({80, 80}, FormatText("BtnSender%d", m_message.m_iUserID), tapped),
          avatar->getPosition());

    const Vec2 anchor = m_message.m_bMyself ? kRight : kLeft;
    float distance = kAvatarColumn;
    if (vip >= 1 && vip <= kHighestVip) {
        AddFrame(m_pContent, FormatText("XK_vip_level_icon%d.png", vip), {FromEdge(distance), -20},
                 {.scale = 0.8f, .anchor = anchor});
        distance += vip == kHighestVip ? 49 : 34;
    }
    Label* name = AddCutText(m_pContent, m_message.m_strNickName, {22, {255, 232, 187}, kSystem, anchor},
                             {FromEdge(distance), -24}, 200);

    constexpr int kRichListText = 180;
    const int rank = Logic().GetRankingNum(m_message.m_iUserID, 0);
    if (rank < 1) return;
    const Vec2 place{FromEdge(distance + WidthOf(name) + 6), -24};
    Node* badge = AddStretched(m_pContent, "VK_chat_rank_bg.png", {170, 28}, place, {.anchor = anchor});
    AddText(badge, FormatText("%s%d", LobbyText(kRichListText), rank), {18, kAsideColor, kSystem},
            MiddleOf(*badge));
}

void MessageCell::OnBtnCallBackUserInfo(const Node& avatar) const {
    if (m_fnAvatar)
        m_fnAvatar(m_message, m_pContent->convertToWorldSpace(avatar.getPosition()) + Vec2(-80, -100));
}

void MessageCell::PlaceBubble(Node* bubble) const {
    bubble->setAnchorPoint({m_message.m_bMyself ? 1.f : 0.f, 1});
    bubble->setPosition(FromEdge(kAvatarColumn), -kBubbleTop);
}

void MessageCell::GrowForBubble(const Node* bubble) {
    SetHeight(std::max(kBubbleTop + HeightOf(bubble), getContentSize().height) + 5);
}

void MessageCell::AddTimeBeside(Node* bubble, float fontSize) const {
    const bool isOwn = m_message.m_bMyself;
    AddText(bubble, TimeText(), {fontSize, kAsideColor, kSystem, {isOwn ? 1.f : 0.f, 0}},
            {isOwn ? -4 : WidthOf(bubble) + 4, 2});
}

std::string MessageCell::TimeText() const {
    const std::string withDate = ComMethod::TimeToString(m_message.m_iTime, ComMethod::kIsoTime);
    return withDate.substr(withDate.find(' ') + 1);
}
