#include "games/table/TableParts.h"

#include <limits>

#include "app/BaseGlobal.h"
#include "app/GameSceneBase.h"
#include "app/ScreenShape.h"
#include "app/table/ChatData.h"
#include "common/VK_QV_GameTextBase.h"
#include "common/hooks/ItemHooks.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_agame_qv_game {

Vec2 AtMiddle(const Vec2& offset) { return ScreenMiddle() + offset; }

Vec2 AtRightCorner(const Vec2& offset) { return AtMiddle(offset) + SideShift(); }

Vec2 AtLeftCorner(const Vec2& offset) { return AtMiddle(offset) - SideShift(); }

Size DesignSize() {
    return {static_cast<float>(BasePT::g_iDesignWidth), static_cast<float>(BasePT::g_iDesignHeight)};
}

Vec2 TouchPoint(const Node* node, const Touch* touch) {
    return node->convertToNodeSpace(touch->getLocation()) * Director::getInstance()->getContentScaleFactor();
}

std::string Money(int64_t amount, int style) { return BaseGlobal::GetMonyString(amount, style); }

void CountGame(A_PlayerNode& player, int64_t won) {
    constexpr int32_t kMost = std::numeric_limits<int32_t>::max();
    player.iPlayed += player.iPlayed < kMost;
    player.iWon += won >= 1 && player.iWon < kMost;
    player.llBestWin = std::max(player.llBestWin, won);
}

void PlaySound(const std::string& name) { GameSound::shareGameSound()->PlaySoundFile(name); }

void PlayTap(const char* name) { name ? PlaySound(name) : PlayClick(); }

std::string GameText(int gameId, int line) {
    return VK_QV_GameTextBase::GetInstance()->GetTextString(gameId, line);
}

std::string YBIcon() { return VK_LogicLayer::GetFileNameByIconType(kCardPhoneCredit); }

Label* PutText(Node* parent, const std::string& text, float fontSize, const Color3B& color, const Vec2& place,
               int zOrder) {
    Label* label = AddText(parent, text, {fontSize, color, kSystem}, place, zOrder);
    label->setHorizontalAlignment(TextHAlignment::Center);
    return label;
}

ui::Button* PutButton(Node* parent, const std::string& name, const std::string& frame,
                      const std::string& caption, const Vec2& place, std::function<void()> onClick) {
    constexpr auto kFrames = ui::TextureResType::Plist;
    ui::Button* button = caption.empty() ? ui::Button::create(frame, frame, frame, kFrames)
                                         : ui::Button::createWithExtraAbove(frame, "", "", caption, kFrames);
    button->addClickEventListener([onClick = std::move(onClick)](Ref*) { onClick(); });
    return PutAt(parent, button, place, 0, name);
}

ui::Button* PutInvisibleButton(Node* parent, const std::string& name, const Size& size, const Vec2& place,
                               std::function<void()> onClick) {
    return PutAt(parent, CreateEmptyButton(size, name, std::move(onClick)), place);
}

LayerColor* PutVeil(Node* parent, uint8_t opacity) {
    LayerColor* veil = AddModalMask(parent, opacity);
    veil->setTouchEnabled(false);
    return veil;
}

void Beat(Label* number, int value, float scale) {
    number->setString(std::to_string(value));
    number->stopAllActions();
    number->setOpacity(0);
    number->setScale(scale);
    number->runAction(Sequence::create(FadeIn::create(0.02f), ScaleTo::create(0.05f, scale + 0.18f),
                                       ScaleTo::create(0.05f, scale + 0.1f), DelayTime::create(0.85f),
                                       FadeOut::create(0.03f)));
}

void PopBubble(Node* bubble) {
    bubble->setScale(0.8f);
    bubble->runAction(Sequence::create(ScaleTo::create(0.2f, 1.1f), ScaleTo::create(0.15f, 0.9f),
                                       ScaleTo::create(0.1f, 1)));
}

void ShowBubbleFor(Node* bubble, float seconds, bool pops) {
    if (pops) PopBubble(bubble);
    RemoveAfter(bubble, seconds);
}

Node* CreateBubble(Label* text, const std::string& frame, const Rect& insets, float height, float textLift,
                   bool growsLeft, float margin, float leastWidth) {
    constexpr float kPictureWidth = 98;
    const float width = std::max(text->getContentSize().width + margin, leastWidth);
    const float side = growsLeft ? -1 : 1;
    const Vec2 middle{side * ((width - kPictureWidth) / 2 + 4), height / 2};
    Node* node = Node::create();
    AddStretched(node, frame, {width, height}, middle, {.z = -1, .insets = insets})->setScaleX(side);
    PutAt(node, text, middle + Vec2{0, textLift}, 1);
    return node;
}

void ShowEmote(Node* seat, int face, bool show, float seconds, int zOrder) {
    constexpr char kEmote[] = "faceAni";
    seat->removeChildByName(kEmote);
    const std::string name = ChatData::GetFaceAniName(face);
    if (!show || name.empty()) return;
    Node* emote = PutAt(seat, CreateSkeleton(name, {.loop = 0}), {}, zOrder, kEmote);
    RemoveAfter(emote, seconds);
}

}  // namespace ns_agame_qv_game
