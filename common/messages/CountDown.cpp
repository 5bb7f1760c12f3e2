/*
 * Runs a named timer on the node that counts down once a second: from 3 it shows 3, 2 and 1, and
 * the third tick calls the end.
 */
#include "common/messages/CountDown.h"

#include "framework/RunLater.h"

void CountDown(Node* node, int seconds, std::function<void(int left)> show, std::function<void()> atEnd) {
    constexpr const char* kTimer = "countdown";
    show(seconds);
    auto tick = [node, show = std::move(show), atEnd = std::move(atEnd), left = seconds](float) mutable {
        if (--left > 0) return show(left);
        node->unschedule(kTimer);
        atEnd();
    };
    node->schedule(std::move(tick), kTimer, RealSeconds(1));
}
