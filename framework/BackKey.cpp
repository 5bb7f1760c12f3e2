#include "framework/BackKey.h"

void TakeBackKey(Node* node, std::function<void()> onBack) {
    EventListenerKeyboard* listener = EventListenerKeyboard::create();
    listener->onKeyReleased = [onBack = std::move(onBack)](int key, Event* event) {
        if (key != kKeyBack) return;
        event->stopPropagation();
        if (onBack) onBack();
    };
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, node);
}
