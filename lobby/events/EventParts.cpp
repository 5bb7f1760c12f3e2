#include "lobby/events/EventParts.h"

#include "app/Dialogs.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"

namespace events {

void PlayEffect(const std::string& sound) { GameSound::shareGameSound()->PlaySoundFile(sound); }

void HearTouches(Layer* layer) {
    layer->setTouchMode(TouchMode::OneByOne);
    layer->setTouchEnabled(true);
}

bool IsTouchOn(const Node* node, const Touch& touch) {
    return node && node->getParent() &&
           node->getBoundingBox().containsPoint(node->getParent()->convertToNodeSpace(touch.getLocation()));
}

LayerColor* AddShade(Node* window, uint8_t opacity) {
    LayerColor* shade = AddModalMask(window, opacity);
    shade->setTouchEnabled(false);
    return shade;
}

void AddAwardNote(Node* window, const std::string& text, float y) {
    Label* label = CreateText(text, {24, {121, 203, 255}});
    const float width = label->getContentSize().width + 50;
    PutAt(AddStretched(window, "XK_jjj_bg.png", {width, 46}, ScreenMiddle() + Vec2(0, y), {.z = 9}), label,
          {width / 2, 24});
}

int SecondsUntil(int64_t time) {
    return static_cast<int>(std::clamp<int64_t>(time - VK_LogicLayer::GetServerTime(), 0, INT32_MAX));
}

}  // namespace events
