#pragma once

#include "engine/ui/Picture.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// A picture that can be touched.
class ImageView : public Widget {
public:
    ImageView();
    static ImageView* create() { return make<ImageView>(); }
    static ImageView* create(const std::string& name, TextureResType type = TextureResType::Local);
    // A missing picture leaves the old one.
    void loadTexture(const std::string& name, TextureResType type = TextureResType::Local);
    void setScale9Enabled(bool enabled);
    void setCapInsets(const Rect& capInsets);
    // Shows only that part of the picture: points from its upper left corner.
    void setTextureRect(const Rect& rect);
    Sprite* getSprite() const { return m_picture; }
    Size getVirtualRendererSize() const override { return m_picture->getOwnSize(); }

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;

private:
    RefPtr<Picture> m_picture;
    Rect m_capInsets;
    bool m_scale9 = false;
};

}  // namespace engine::ui
