/*
 * Makes a widget of one picture that is created at the start and kept: loading or cutting out
 * changes it and adapts the size, and a new size fits it again.
 */
#include "engine/ui/ImageView.h"

namespace engine::ui {

ImageView::ImageView() : m_picture(Picture::create()) { addPart(m_picture); }

ImageView* ImageView::create(const std::string& name, TextureResType type) {
    ImageView* view = create();
    view->loadTexture(name, type);
    return view;
}

void ImageView::loadTexture(const std::string& name, TextureResType type) {
    // After a failed load the size stays as well.
    if (!m_picture->load(name, type)) return;
    adaptSize();
}

void ImageView::setScale9Enabled(bool enabled) {
    m_scale9 = enabled;
    m_picture->setScale9(enabled, m_capInsets);
}

void ImageView::setCapInsets(const Rect& capInsets) {
    m_capInsets = capInsets;
    // Hands the new insets over without changing the mode.
    setScale9Enabled(m_scale9);
}

void ImageView::setTextureRect(const Rect& rect) {
    m_picture->cutOut(rect);
    adaptSize();
}

void ImageView::onSizeChanged() { m_picture->fit(getContentSize(), !isIgnoreContentAdaptWithSize()); }

void ImageView::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const ImageView&>(model);
    // Comes first, because setScale9Enabled passes the insets on.
    m_capInsets = other.m_capInsets;
    setScale9Enabled(other.m_scale9);
    loadTexture(other.m_picture->getFile(), other.m_picture->getType());
}

}  // namespace engine::ui
