/*
 * Builds a ProgressTimer as a horizontal bar.
 */
#include "update/ProgressBar.h"

ProgressTimer* AddProgressBar(Node* background, const std::string& frame) {
    auto* bar = ProgressTimer::create(Sprite::createWithSpriteFrameName(frame));
    bar->setType(ProgressTimer::Type::Bar);
    bar->setMidpoint({0, 0.5f});
    // Only the width changes, and the midpoint's x of 0 holds the left edge still.
    bar->setBarChangeRate({1, 0});
    const Size size = background->getContentSize();
    bar->setPosition(size.width / 2, size.height / 2);
    background->addChild(bar);
    return bar;
}
