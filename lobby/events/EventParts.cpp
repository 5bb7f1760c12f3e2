#include "lobby/events/EventParts.h"

#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"

namespace events {

ExSkeletonAnimation* PlayOnce(Node* parent, const std::string& skeleton, const std::string& animation,
                              const Vec2& place, int z, Handler done) {
    ExSkeletonAnimation* effect = PutAt(parent, CreateSkeleton(skeleton, animation), place, z);
    RunLater(effect, LengthOf(effect, animation), [effect, done = std::move(done)] {
        effect->removeFromParent();
        if (done) done();
    });
    return effect;
}

void RemoveAfter(Node* node, float seconds) {
    node->runAction(Sequence::create(DelayTime::create(seconds), RemoveSelf::create()));
}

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

ui::Button* CreateCaptioned(const std::string& picture, int caption, const std::string& name, Handler click,
                            float scale) {
    ui::Button* button = CreateCaptionButton(picture, ButtonText(caption), 36, name,
                                             [click = std::move(click)](Ref*) { click(); });
    button->setScale(scale);
    return button;
}

void AddAwardNote(Node* window, const std::string& text, float y) {
    Label* label = CreateText(text, {24, {121, 203, 255}});
    const float width = label->getContentSize().width + 50;
    PutAt(AddStretched(window, "XK_jjj_bg.png", {width, 46}, SceneMiddle() + Vec2(0, y), 9), label,
          {width / 2, 24});
}

int SecondsUntil(int64_t time) {
    return static_cast<int>(std::clamp<int64_t>(time - VK_LogicLayer::GetServerTime(), 0, INT32_MAX));
}

}  // namespace events
