#pragma once

#include <array>

#include "engine/ui/LoadingBar.h"

namespace engine::ui {

// A ball on a bar that a finger moves. Only the ball takes touches, also when the slider is turned.
class Slider : public Widget {
public:
    enum class EventType { PercentageChanged, SlideBallDown, SlideBallUp, SlideBallCancel };
    using SlideCallback = std::function<void(Ref* slider, EventType type)>;
    Slider();
    static Slider* create() { return make<Slider>(); }
    static Slider* create(const std::string& bar, const std::string& ball,
                          TextureResType type = TextureResType::Local);
    void loadBarTexture(const std::string& name, TextureResType type = TextureResType::Local);
    // Seen from the left end up to the ball.
    void loadProgressBarTexture(const std::string& name, TextureResType type = TextureResType::Local);
    // An empty pressed or disabled picture is the normal one.
    void loadSlidBallTextures(const std::string& normal, const std::string& pressed = {},
                              const std::string& disabled = {}, TextureResType type = TextureResType::Local);
    void setScale9Enabled(bool enabled);
    void setCapInsets(const Rect& capInsets);
    void setMaxPercent(int most);
    int getMaxPercent() const { return m_most; }
    // From 0 to the most. Doesn't call the listener.
    void setPercent(int percent);
    int getPercent() const { return m_percent; }
    // The ball's middle follows the finger; each move that changes the value is reported.
    void addEventListener(SlideCallback callback) { m_onSlide = std::move(callback); }
    bool onTouchBegan(Touch* touch, Event* event) override;
    void onTouchMoved(Touch* touch, Event* event) override;
    void onTouchEnded(Touch* touch, Event* event) override;
    void onTouchCancelled(Touch* touch, Event* event) override;
    bool hitTest(const Vec2& world) const override;
    Size getVirtualRendererSize() const override { return m_bar->getOwnSize(); }

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onPressStateChanged() override;
    void onSizeChanged() override;

private:
    void slideTo(const Vec2& world);
    void emit(EventType type);

    RefPtr<Picture> m_bar;
    RefPtr<LoadingBar> m_progress;
    std::array<RefPtr<Picture>, 3> m_balls;  // normal, pressed, disabled
    Rect m_capInsets;
    bool m_scale9 = false;
    int m_percent = 0, m_most = 100;
    SlideCallback m_onSlide;
};

}  // namespace engine::ui
