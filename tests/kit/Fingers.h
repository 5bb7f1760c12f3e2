// What several fingers do at once; those of a stage come one after the other.
#pragma once

#include <vector>

#include "engine/engine.h"

// A finger comes down on each button, and then all leave, within one frame.
inline void PressTogether(const std::vector<engine::Node*>& buttons) {
    using namespace engine;
    Window& window = *Director::getInstance()->getWindow();
    std::vector<Vec2> pixels;
    for (const Node* button : buttons) {
        const Size size = button->getContentSize();
        pixels.push_back(window.pointToPixel(button->convertToWorldSpace({size.width / 2, size.height / 2})));
    }
    for (int finger = 0; finger < std::ssize(pixels); ++finger)
        window.touchesBegin({finger}, {pixels[finger]});
    for (int finger = 0; finger < std::ssize(pixels); ++finger) window.touchesEnd({finger}, {pixels[finger]});
}
