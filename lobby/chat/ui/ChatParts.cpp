#include "lobby/chat/ui/ChatParts.h"

#include "common/ComMethod.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/sound/GameSound.h"
#include "framework/PZRemoveChildManage.h"

namespace chat_parts {

Label* AddLabel(Node* parent, const std::string& text, float fontSize, const Color3B& color,
                const Vec2& place, const Vec2& anchor) {
    Label* label = ComMethod::CreateLocalDefaultTTFLabel(text, fontSize, 0);
    label->setAnchorPoint(anchor);
    label->setColor(color);
    return PutAt(parent, label, place);
}

Sprite* AddFrame(Node* parent, const std::string& frame, const Vec2& place, const Vec2& anchor) {
    Sprite* sprite = Sprite::createWithSpriteFrameName(frame);
    sprite->setAnchorPoint(anchor);
    return PutAt(parent, sprite, place);
}

Scale9Sprite* AddSlices(Node* parent, const std::string& frame, const Size& size, const Vec2& place,
                        const Vec2& anchor, const Rect& insets) {
    auto* sprite = Scale9Sprite::createWithSpriteFrameName(frame, insets);
    if (!size.isEmpty()) sprite->setContentSize(size);
    sprite->setAnchorPoint(anchor);
    return PutAt(parent, sprite, place);
}

RaVuzo_DedeViri* AddAvatar(Node* parent, const ChatPerson& person, const AvatarStyle& look,
                           const Vec2& place) {
    AddFrame(parent, "XK_chat_txk.png", place)->setScale(look.ringScale);
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(person.m_iUserID, person.m_strHeadUrl, person.m_iShowID, {look.side, look.side},
                         look.frameType, look.frameMargin, {}, person.m_iShowPropID, look.framePropMargin);
    avatar->setName("PlayerIco");
    return PutAt(parent, avatar, place);
}

Node* AddSideColumn(Node* view) { return AddSlices(view, "VK_chat_group_bg.png", {294, 534}, {0, 15}); }

void ClickSound() { GameSound::shareGameSound()->PlayButtonSound(); }

void RemoveAfterFrame(Node* node) { PZRemoveChildManage::sharedRemoveChildManage()->RemoveChild(node); }

}  // namespace chat_parts
