/*
 * Fits the picture to the window and turns the platform's finger positions into touches. Each
 * change of size or policy ends in applyPolicy, which derives the design size and the scales.
 * Visible area, viewport and conversions are computed from these on each call, so they needn't be
 * kept up to date. Touch events go through passOn, which holds one Touch per finger in m_touches
 * until the finger ends or is cancelled.
 */
#include "engine/scene/Window.h"

#include <algorithm>

#include "engine/scene/Director.h"

namespace engine {

Window::Window(std::string name, const Size& frameSize)
    : m_name(std::move(name)), m_frameSize(frameSize), m_designSize(frameSize) {}

void Window::setFrameSize(float width, float height) {
    m_frameSize = {width, height};
    applyPolicy();
}

void Window::turn(float width, float height) {
    // A wanted 960x640 becomes 640x960 and so keeps matching the turned frame.
    std::swap(m_wantedSize.width, m_wantedSize.height);
    m_frameSize = {width, height};
    applyPolicy();
}

void Window::setDesignResolutionSize(float width, float height, ResolutionPolicy policy) {
    if (width <= 0 || height <= 0) return;
    m_wantedSize = {width, height};
    m_policy = policy;
    applyPolicy();
}

void Window::applyPolicy() {
    m_designSize = m_wantedSize.width > 0 ? m_wantedSize : m_frameSize;
    m_scaleX = m_frameSize.width / m_designSize.width;
    m_scaleY = m_frameSize.height / m_designSize.height;
    switch (m_policy) {
        case ResolutionPolicy::ExactFit: break;
        // The larger scale covers the frame: 960x640 in 1920x1080 gives 2 and 1.6875, so 2 is used
        // and the height overflows.
        case ResolutionPolicy::NoBorder: m_scaleX = m_scaleY = std::max(m_scaleX, m_scaleY); break;
        case ResolutionPolicy::ShowAll: m_scaleX = m_scaleY = std::min(m_scaleX, m_scaleY); break;
        case ResolutionPolicy::FixedHeight:
            m_scaleX = m_scaleY;
            // Rounded up so that the width doesn't fall short of the frame: 1920 / 1.6875 is
            // 1137.8, which gives 1138.
            m_designSize.width = std::ceil(m_frameSize.width / m_scaleX);
            break;
        case ResolutionPolicy::FixedWidth:
            m_scaleY = m_scaleX;
            m_designSize.height = std::ceil(m_frameSize.height / m_scaleY);
            break;
    }
}

Size Window::getVisibleSize() const {
    if (m_policy != ResolutionPolicy::NoBorder) return m_designSize;
    return {m_frameSize.width / m_scaleX, m_frameSize.height / m_scaleY};
}

Vec2 Window::getVisibleOrigin() const {
    const Size visible = getVisibleSize();
    // Half of what is cut off lies on each side: 960x640 at scale 2 in 1920x1080 shows 540 of 640
    // points, from y = 50.
    return {(m_designSize.width - visible.width) / 2, (m_designSize.height - visible.height) / 2};
}

Rect Window::getViewport() const {
    const Size size{m_designSize.width * m_scaleX, m_designSize.height * m_scaleY};
    return {Vec2{(m_frameSize.width - size.width) / 2, (m_frameSize.height - size.height) / 2}, size};
}

// Pixels count from above and points from below, so y is flipped by the frame's height before the
// viewport's corner is taken off.
Vec2 Window::pixelToPoint(const Vec2& pixel) const {
    const Rect viewport = getViewport();
    return {(pixel.x - viewport.getMinX()) / m_scaleX,
            (m_frameSize.height - pixel.y - viewport.getMinY()) / m_scaleY};
}

Vec2 Window::pointToPixel(const Vec2& point) const {
    const Rect viewport = getViewport();
    return {point.x * m_scaleX + viewport.getMinX(),
            m_frameSize.height - point.y * m_scaleY - viewport.getMinY()};
}

void Window::passOn(TouchPhase phase, const std::vector<int>& ids, const std::vector<Vec2>& pixels) {
    // Fingers that come down now get no Touch, so their later moves and ends are skipped below as
    // unknown.
    if (phase == TouchPhase::Began && Director::getInstance()->hasWaited()) return;
    std::vector<RefPtr<Touch>> touches;
    for (size_t i = 0; i < std::min(ids.size(), pixels.size()); ++i) {
        const Vec2 location = pixelToPoint(pixels[i]);
        auto known = m_touches.find(ids[i]);
        if (phase == TouchPhase::Began && known == m_touches.end()) {
            known = m_touches.emplace(ids[i], make<Touch>(ids[i], location)).first;
        } else if (phase == TouchPhase::Began || known == m_touches.end()) {
            continue;  // a finger that is already down, or one that never came down
        } else {
            known->second->moveTo(location);
        }
        touches.push_back(known->second);
        // The list's RefPtr still holds the Touch for the dispatch, while the finger's number is
        // free again.
        if (phase == TouchPhase::Ended || phase == TouchPhase::Cancelled) m_touches.erase(known);
    }
    if (!touches.empty()) Director::getInstance()->getEventDispatcher()->dispatchTouches(phase, touches);
}

void Window::touchesBegin(const std::vector<int>& ids, const std::vector<Vec2>& pixels) {
    passOn(TouchPhase::Began, ids, pixels);
}
void Window::touchesMove(const std::vector<int>& ids, const std::vector<Vec2>& pixels) {
    passOn(TouchPhase::Moved, ids, pixels);
}
void Window::touchesEnd(const std::vector<int>& ids, const std::vector<Vec2>& pixels) {
    passOn(TouchPhase::Ended, ids, pixels);
}
void Window::touchesCancel(const std::vector<int>& ids, const std::vector<Vec2>& pixels) {
    passOn(TouchPhase::Cancelled, ids, pixels);
}

}  // namespace engine
