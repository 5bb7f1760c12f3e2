/*
 * Shows progress in one of two ways. Without nine slices m_bar uncovers a part of the picture;
 * with them the picture itself is shown and its width grows. The setters store their value and end
 * in onSizeChanged, which works out both parts anew.
 */
#include "engine/ui/LoadingBar.h"

namespace engine::ui {

LoadingBar::LoadingBar() : m_picture(Picture::create()), m_bar(ProgressTimer::create(nullptr)) {
    m_bar->setType(ProgressTimer::Type::Bar);
    m_bar->setBarChangeRate({1, 0});
    addPart(m_picture);
    addPart(m_bar);
    onSizeChanged();
}

LoadingBar* LoadingBar::create(const std::string& name, TextureResType type, float percent) {
    LoadingBar* bar = create();
    bar->loadTexture(name, type);
    bar->setPercent(percent);
    return bar;
}

void LoadingBar::loadTexture(const std::string& name, TextureResType type) {
    // Only a picture that was loaded changes the size.
    if (m_picture->load(name, type)) adaptSize();
}

void LoadingBar::setPercent(float percent) {
    // 150 becomes 100 and -5 becomes 0.
    m_percent = percent > 0 ? std::min(percent, 100.0f) : 0;  // also for what isn't a number
    onSizeChanged();
}

void LoadingBar::setDirection(Direction direction) {
    m_direction = direction;
    onSizeChanged();
}

void LoadingBar::setScale9Enabled(bool enabled) {
    m_scale9 = enabled;
    m_picture->setScale9(enabled, m_capInsets);
    onSizeChanged();
}

void LoadingBar::setCapInsets(const Rect& capInsets) {
    m_capInsets = capInsets;
    setScale9Enabled(m_scale9);
}

void LoadingBar::onSizeChanged() {
    const Size size = getContentSize();
    const bool fromLeft = m_direction == Direction::Left;
    // At 25 percent of a width of 200, nine slices are 50 wide. Filling from the right, their
    // middle lies at 200 - 25 = 175, so they reach from 150 to 200.
    const float width = m_scale9 ? size.width * m_percent / 100 : size.width;
    m_picture->fit({width, size.height}, true);
    if (!fromLeft) m_picture->setPositionX(size.width - width / 2);
    m_picture->setVisible(m_scale9);
    m_bar->setVisible(!m_scale9);
    m_bar->setSprite(m_picture);
    m_bar->setPosition(size.width / 2, size.height / 2);
    m_bar->setMidpoint({fromLeft ? 0.0f : 1.0f, 0.5f});
    m_bar->setPercentage(m_percent);
}

void LoadingBar::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const LoadingBar&>(model);
    m_direction = other.m_direction;
    m_percent = other.m_percent;
    m_capInsets = other.m_capInsets;
    // The insets must be copied by now, as this hands them to the picture.
    setScale9Enabled(other.m_scale9);
    loadTexture(other.m_picture->getFile(), other.m_picture->getType());
}

}  // namespace engine::ui
