#include "lobby/chat/ui/ChatParts.h"

#include "common/pictures/RaVuzo_DedeViri.h"

RaVuzo_DedeViri* AddAvatar(Node* parent, const ChatPerson& person, const AvatarStyle& look,
                           const Vec2& place) {
    AddFrame(parent, "XK_chat_txk.png", place, {.scale = look.ringScale});
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(person.m_iUserID, person.m_strHeadUrl, person.m_iShowID, {look.side, look.side},
                         look.frameType, look.frameMargin, {}, person.m_iShowPropID, look.framePropMargin);
    avatar->setName("PlayerIco");
    return PutAt(parent, avatar, place);
}

Node* AddSideColumn(Node* view) {
    return AddStretched(view, "VK_chat_group_bg.png", {294, 534}, {0, 15}, {.anchor = kLowerLeft});
}
