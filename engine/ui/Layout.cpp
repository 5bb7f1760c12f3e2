/*
 * Places the widgets in a box in a line and draws what lies behind them: a colour, plain or
 * graded, and a picture. A new type, a child that comes or goes and a new size all end in
 * onContentChanged, which runs forceDoLayout. The picture is a part of the widget and is fitted in
 * onSizeChanged, while the colours are read afresh in draw. With clipping on, visit wraps the
 * whole usual visit, so background and children are cut at the same edge.
 */
#include "engine/ui/Layout.h"

#include "engine/draw/Clipping.h"
#include "engine/ui/Box.h"
#include "engine/ui/WidgetLine.h"

namespace engine::ui {

Layout::Layout() {
    setAnchorPoint({});
    ignoreContentAdaptWithSize(false);
}

// --- order

void Layout::setLayoutType(Type type) {
    m_type = type;
    onContentChanged();
}

// Children that aren't widgets are passed over and keep their places. An Absolute box returns at
// once, so after a change back to Absolute the widgets stay where the last line put them.
void Layout::forceDoLayout() {
    if (m_type == Type::Absolute) return;
    std::vector<RefPtr<Widget>> widgets;
    for (const RefPtr<Node>& child : getChildren()) {
        if (auto* widget = dynamic_cast<Widget*>(child.get())) widgets.emplace_back(widget);
    }
    WidgetLine{.isColumn = m_type == Type::Vertical}.place(widgets, getContentSize());
}

void Layout::onContentChanged() { forceDoLayout(); }

void Layout::addChild(Node* child, int localZOrder, int tag) {
    Widget::addChild(child, localZOrder, tag);
    onContentChanged();
}

void Layout::removeChild(Node* child, bool cleanup) {
    // Holds the box until onContentChanged has run, even if the removal drops the last other
    // reference to it.
    const RefPtr<Node> self = this;
    Widget::removeChild(child, cleanup);
    onContentChanged();
}

void Layout::removeAllChildrenWithCleanup(bool cleanup) {
    const RefPtr<Node> self = this;
    Widget::removeAllChildrenWithCleanup(cleanup);
    onContentChanged();
}

// --- background

void Layout::setBackGroundImage(const std::string& name, TextureResType type) {
    if (name.empty()) return removeBackGroundImage();
    if (!m_background) {
        m_background = Picture::create();
        addPart(m_background);
    }
    m_background->load(name, type);
    m_background->setScale9(m_scale9, m_capInsets);
    // Fits the new picture to the box; this also lays out the children again.
    onSizeChanged();
}

void Layout::removeBackGroundImage() {
    if (m_background) m_background->removeFromParent();
    m_background = nullptr;
}

void Layout::setBackGroundImageScale9Enabled(bool enabled) {
    m_scale9 = enabled;
    if (m_background) m_background->setScale9(enabled, m_capInsets);
    onSizeChanged();
}

void Layout::setBackGroundImageCapInsets(const Rect& capInsets) {
    m_capInsets = capInsets;
    // Goes through the setter with the flag unchanged, as that hands the insets to the picture and
    // fits it again.
    setBackGroundImageScale9Enabled(m_scale9);
}

void Layout::setBackGroundColor(const Color3B& start, const Color3B& end) {
    m_startColor = start;
    m_endColor = end;
}

// Only nine-slices fill the box; plain pictures keep their size in its middle.
void Layout::onSizeChanged() {
    if (m_background) m_background->fit(getContentSize(), m_scale9);
    onContentChanged();
}

// --- drawing

void Layout::visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) {
    if (!m_clips) return Widget::visit(renderer, parentTransform, parentFlags);
    // A hidden box returns before any clipping is set up.
    if (!isVisible()) return;
    drawClippedToRect(renderer, getGlobalZOrder(), parentTransform * getNodeToParentTransform(),
                      {{}, getContentSize()}, [&] { Widget::visit(renderer, parentTransform, parentFlags); });
}

void Layout::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    if (m_colorType == BackGroundColorType::None) return;
    // Both opacities run to 255, so their product is divided by 255 twice: 255 and 128 give 32640
    // / 65025, about 0.5.
    const float opacity = static_cast<float>(m_colorOpacity * getDisplayedOpacity()) / (255.0f * 255.0f);
    const auto shown = [opacity](const Color3B& color) {
        const Color4F full{Color4B(color)};
        return Color4F(full.r, full.g, full.b, opacity);
    };
    const Color4F above = shown(m_startColor);
    const Color4F below = m_colorType == BackGroundColorType::Gradient ? shown(m_endColor) : above;
    drawBox(*renderer, {.order = getGlobalZOrder(), .state = getProgramState()}, transform,
            {{}, getContentSize()}, above, below);
}

// --- copies

void Layout::copySpecialProperties(const Widget& model) {
    // The flag and the insets come before the picture, since setBackGroundImage reads them. The
    // type is set directly and last, so copying it doesn't arrange anything by itself.
    const auto& other = static_cast<const Layout&>(model);
    m_scale9 = other.m_scale9;
    m_capInsets = other.m_capInsets;
    if (other.m_background) setBackGroundImage(other.m_background->getFile(), other.m_background->getType());
    m_colorType = other.m_colorType;
    m_startColor = other.m_startColor;
    m_endColor = other.m_endColor;
    m_colorOpacity = other.m_colorOpacity;
    m_clips = other.m_clips;
    m_type = other.m_type;
}

}  // namespace engine::ui
