// A box for widgets: background, clipping, and an order for its children.
#pragma once

#include "engine/ui/Picture.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// Its position is that of its lower left corner. It hears no touches until told otherwise.
class Layout : public Widget {
public:
    enum class Type { Absolute, Vertical, Horizontal };
    enum class BackGroundColorType { None, Solid, Gradient };

    Layout();
    static Layout* create() { return make<Layout>(); }
    // Vertical and horizontal ones put the widgets in them in their places, by margin and gravity, whenever
    // one of them changes.
    void setLayoutType(Type type);
    Type getLayoutType() const { return m_type; }
    virtual void forceDoLayout();

    void setBackGroundImage(const std::string& name, TextureResType type = TextureResType::Local);
    void removeBackGroundImage();
    void setBackGroundImageScale9Enabled(bool enabled);
    void setBackGroundImageCapInsets(const Rect& capInsets);
    void setBackGroundColorType(BackGroundColorType type) { m_colorType = type; }
    void setBackGroundColor(const Color3B& color) { m_startColor = m_endColor = color; }
    // From above to below.
    void setBackGroundColor(const Color3B& start, const Color3B& end);
    void setBackGroundColorOpacity(uint8_t opacity) { m_colorOpacity = opacity; }

    // Children are neither seen nor touched outside of it.
    void setClippingEnabled(bool enabled) { m_clips = enabled; }
    bool isClippingEnabled() const { return m_clips; }

    using Widget::addChild;
    void addChild(Node* child, int localZOrder, int tag) override;
    void removeChild(Node* child, bool cleanup = true) override;
    void removeAllChildrenWithCleanup(bool cleanup) override;
    void visit(Renderer* renderer, const Mat4& parentTransform, uint32_t parentFlags) override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;
    void onContentChanged() override;

private:
    Type m_type = Type::Absolute;
    RefPtr<Picture> m_background;
    bool m_scale9 = false;
    Rect m_capInsets;
    BackGroundColorType m_colorType = BackGroundColorType::None;
    Color3B m_startColor = Color3B::WHITE, m_endColor = Color3B::WHITE;
    uint8_t m_colorOpacity = 255;
    bool m_clips = false;
};

}  // namespace engine::ui
