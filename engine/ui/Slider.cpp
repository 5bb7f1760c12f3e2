/*
 * Turns the place of a finger into a whole number from 0 to a maximum and shows it as a ball on a
 * bar. The touch handlers pass the finger's place to slideTo, which works out the value and
 * reports it if it has changed. The ball and the length of the fill are set in setPercent, which
 * is silent, so a new size or maximum goes through it too.
 */
#include "engine/ui/Slider.h"

namespace engine::ui {

Slider::Slider() : m_bar(Picture::create()), m_progress(LoadingBar::create()) {
    addPart(m_bar);
    addPart(m_progress);
    for (RefPtr<Picture>& ball : m_balls) {
        ball = Picture::create();
        addPart(ball);
        // Keeps the balls in front of the fill, also of the one that copySpecialProperties adds
        // after them.
        ball->setLocalZOrder(1);
    }
    setTouchEnabled(true, false);
    setPropagateTouchEvents(false);  // sliding doesn't scroll
    onPressStateChanged();
}

Slider* Slider::create(const std::string& bar, const std::string& ball, TextureResType type) {
    Slider* slider = create();
    slider->loadBarTexture(bar, type);
    slider->loadSlidBallTextures(ball, {}, {}, type);
    return slider;
}

// --- pictures

void Slider::loadBarTexture(const std::string& name, TextureResType type) {
    if (m_bar->load(name, type)) adaptSize();
}

void Slider::loadProgressBarTexture(const std::string& name, TextureResType type) {
    m_progress->loadTexture(name, type);
    onSizeChanged();
}

void Slider::loadSlidBallTextures(const std::string& normal, const std::string& pressed,
                                  const std::string& disabled, TextureResType type) {
    const std::string* const names[] = {&normal, &pressed, &disabled};
    for (size_t i = 0; i < m_balls.size(); ++i)
        m_balls[i]->load(names[i]->empty() ? normal : *names[i], type);
    // The gray of the disabled ball depends on which files are loaded, so it's worked out again.
    onPressStateChanged();
}

void Slider::setScale9Enabled(bool enabled) {
    m_scale9 = enabled;
    m_bar->setScale9(enabled, m_capInsets);
    m_progress->setCapInsets(m_capInsets);
    m_progress->setScale9Enabled(enabled);
}

void Slider::setCapInsets(const Rect& capInsets) {
    m_capInsets = capInsets;
    setScale9Enabled(m_scale9);
}

void Slider::onPressStateChanged() {
    const size_t current = !isBright() ? 2 : isHighlighted() ? 1 : 0;
    for (size_t i = 0; i < m_balls.size(); ++i) m_balls[i]->setVisible(i == current);
    // With the same picture as the normal ball, only the gray shows that the slider is disabled.
    m_balls[2]->setGray(m_balls[2]->getFile() == m_balls[0]->getFile());
}

void Slider::onSizeChanged() {
    const Size size = getContentSize();
    const bool fills = !isIgnoreContentAdaptWithSize();
    m_bar->fit(size, fills);
    m_progress->ignoreContentAdaptWithSize(!fills);
    if (fills) m_progress->setContentSize(size);
    m_progress->setPosition(size.width / 2, size.height / 2);
    setPercent(m_percent);
}

// --- value

void Slider::setMaxPercent(int most) {
    // At least 1, since setPercent divides by it. A value of 80 becomes 50 when the maximum falls
    // to 50, and stays 50 when it rises again.
    m_most = std::max(most, 1);
    setPercent(m_percent);
}

void Slider::setPercent(int percent) {
    m_percent = std::clamp(percent, 0, m_most);
    const float part = static_cast<float>(m_percent) / static_cast<float>(m_most);
    m_progress->setPercent(part * 100);
    // With 30 of 120 on a width of 200, part is 0.25 and the balls stand at x = 50. The hidden
    // ones move too, so a press swaps pictures on the spot.
    for (const RefPtr<Picture>& ball : m_balls) {
        ball->setPosition(getContentSize().width * part, getContentSize().height / 2);
    }
}

void Slider::emit(EventType type) {
    // A copy, because the listener may set another one while it runs.
    const SlideCallback callback = m_onSlide;
    if (callback) callback(this, type);
}

void Slider::slideTo(const Vec2& world) {
    const float width = getContentSize().width;
    if (width <= 0) return;
    const int before = m_percent;
    const float part = std::clamp(convertToNodeSpace(world).x / width, 0.0f, 1.0f);
    // With a width of 200 and a maximum of 10, a finger at x = 128 gives 6.4, so 6, and the ball
    // goes to 120.
    setPercent(static_cast<int>(std::lround(part * static_cast<float>(m_most))));
    if (m_percent != before) emit(EventType::PercentageChanged);
}

// --- touch

bool Slider::hitTest(const Vec2& world) const { return isPartHit(*m_balls[0], world); }

bool Slider::onTouchBegan(Touch* touch, Event* event) {
    if (!Widget::onTouchBegan(touch, event)) return false;
    // Comes before SlideBallDown, so a listener hears of a changed value first and then of the
    // press.
    slideTo(touch->getLocation());
    emit(EventType::SlideBallDown);
    return true;
}

void Slider::onTouchMoved(Touch* touch, Event*) {
    slideTo(touch->getLocation());
    notify(TouchEventType::Moved);
}

void Slider::onTouchEnded(Touch* touch, Event* event) {
    Widget::onTouchEnded(touch, event);
    emit(EventType::SlideBallUp);
}

void Slider::onTouchCancelled(Touch* touch, Event* event) {
    Widget::onTouchCancelled(touch, event);
    emit(EventType::SlideBallCancel);
}

// --- copies

void Slider::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const Slider&>(model);
    m_capInsets = other.m_capInsets;
    setScale9Enabled(other.m_scale9);
    loadBarTexture(other.m_bar->getFile(), other.m_bar->getType());
    // The old fill has to leave before the model's clone takes its place, or both would be shown.
    m_progress->removeFromParent();
    m_progress = static_cast<LoadingBar*>(other.m_progress->clone());
    addPart(m_progress);
    for (size_t i = 0; i < m_balls.size(); ++i) {
        m_balls[i]->load(other.m_balls[i]->getFile(), other.m_balls[i]->getType());
    }
    m_most = other.m_most;
    m_percent = other.m_percent;
    m_onSlide = other.m_onSlide;
}

}  // namespace engine::ui
