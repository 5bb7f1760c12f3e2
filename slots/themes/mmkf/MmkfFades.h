// How the parts of Mmkf's scene come and go.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS::Mmkf {

constexpr float kSceneFade = 0.2f;  // seconds

// In place of a fade that is under way.
inline void Fade(Node* node, uint8_t opacity, float seconds = kSceneFade) {
    constexpr int kFadeTag = 990;
    node->stopActionByTag(kFadeTag);
    node->setCascadeOpacityEnabled(true);
    if (seconds <= 0) return node->setOpacity(opacity);
    node->runAction(FadeTo::create(seconds, opacity))->setTag(kFadeTag);
}

// It fades away, but comes back at once.
inline void HideOrShow(Node* node, bool hide) { hide ? Fade(node, 0) : Fade(node, 255, 0); }

}  // namespace SLOTCOMMON_NS::Mmkf
