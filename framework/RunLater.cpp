#include "framework/RunLater.h"

Action* RunLater(Node* node, float seconds, std::function<void()> function) {
    return node->runAction(
        Sequence::create(DelayTime::create(seconds), CallFunc::create(std::move(function))));
}

float RealSeconds(float seconds) { return seconds * Director::getInstance()->getTimeScale(); }
