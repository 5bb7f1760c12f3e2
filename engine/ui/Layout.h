// A box for widgets: background, clipping, and an order for its children.
#pragma once

#include "engine/draw/Sprite.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

class Layout : public Widget {
public:
    enum class Type { Absolute, Vertical, Horizontal };
    enum class BackGroundColorType { None, Solid, Gradient };

    Layout();
    static Layout* create() { return make<Layout>(); }
    void setLayoutType(Type type);
    Type getLayoutType() const { return m_type; }
    // Puts the children in their places now; it happens by itself before drawing.
    virtual void forceDoLayout();

    void setBackGroundImage(const std::string& name, TextureResType type = TextureResType::Local);
    void removeBackGroundImage();
    void setBackGroundImageScale9Enabled(bool enabled);
    void setBackGroundImageCapInsets(const Rect& capInsets);
    void setBackGroundColorType(BackGroundColorType type) { m_colorType = type; }
    void setBackGroundColor(const Color3B& color) { m_startColor = m_endColor = color; }
    void setBackGroundColor(const Color3B& start, const Color3B& end);
    void setBackGroundColorOpacity(uint8_t opacity) { m_colorOpacity = opacity; }

    // Children are neither seen nor touched outside of it.
    void setClippingEnabled(bool enabled) { m_clips = enabled; }
    bool isClippingEnabled() const { return m_clips; }
    void visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;
    void requestLayout() { m_layoutDirty = true; }

private:
    Type                m_type = Type::Absolute;
    RefPtr<Scale9Sprite> m_background;
    BackGroundColorType m_colorType = BackGroundColorType::None;
    Color3B             m_startColor, m_endColor;
    uint8_t             m_colorOpacity = 255;
    bool                m_clips = false, m_layoutDirty = true;
};

}  // namespace engine::ui
