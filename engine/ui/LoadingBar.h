#pragma once

#include "engine/draw/ProgressTimer.h"
#include "engine/ui/Picture.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// A picture of which only a part is seen; with nine slices, one that grows.
class LoadingBar : public Widget {
public:
    enum class Direction { Left, Right };  // from where it fills
    LoadingBar();
    static LoadingBar* create() { return make<LoadingBar>(); }
    static LoadingBar* create(const std::string& name, TextureResType type = TextureResType::Local,
                              float percent = 0);
    void loadTexture(const std::string& name, TextureResType type = TextureResType::Local);
    // From 0 to 100.
    void setPercent(float percent);
    float getPercent() const { return m_percent; }
    void setDirection(Direction direction);
    void setScale9Enabled(bool enabled);
    void setCapInsets(const Rect& capInsets);
    Size getVirtualRendererSize() const override { return m_picture->getOwnSize(); }

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;

private:
    RefPtr<Picture> m_picture;
    RefPtr<ProgressTimer> m_bar;  // shows the picture, but for nine slices
    Direction m_direction = Direction::Left;
    float m_percent = 100;
    Rect m_capInsets;
    bool m_scale9 = false;
};

}  // namespace engine::ui
