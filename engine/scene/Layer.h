// Layers, colour layers and the scene.
#pragma once

#include "engine/scene/Event.h"
#include "engine/scene/Node.h"

namespace engine {

enum class TouchMode { AllAtOnce, OneByOne };

// A node that can hear touches and keys. Its size is (0, 0) until somebody sets it, and its anchor doesn't
// shift it until told otherwise.
class Layer : public Node {
public:
    Layer();
    static Layer* create();

    // The three flags: on or off; without a listener (the switch alone changes); recorded, so that the end of
    // a modal screen restores this value.
    virtual void setTouchEnabled(bool enabled, bool withoutListener = false, bool record = true);
    bool isTouchEnabled() const { return m_touchEnabled; }
    void setTouchMode(TouchMode mode);
    TouchMode getTouchMode() const { return m_touchMode; }
    // One touch at a time only: claimed touches don't reach what lies behind.
    void setSwallowsTouches(bool swallows);
    bool isSwallowsTouches() const { return m_swallows; }

    virtual void setKeyboardEnabled(bool enabled, bool record = true);
    // The same switch, never recorded.
    void setKeypadEnabled(bool enabled) { setKeyboardEnabled(enabled, false); }
    bool isKeyboardEnabled() const { return m_keyboardEnabled; }
    bool isKeypadEnabled() const { return m_keyboardEnabled; }

    TouchSwitches getTouchSwitches() const override { return {m_touchEnabled, m_keyboardEnabled}; }
    void setTouchSwitches(const TouchSwitches& on) override;

    virtual bool onTouchBegan(Touch* touch, Event* event) { return true; }
    virtual void onTouchMoved(Touch* touch, Event* event) {}
    virtual void onTouchEnded(Touch* touch, Event* event) {}
    virtual void onTouchCancelled(Touch* touch, Event* event) {}
    virtual void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) {}
    virtual void onTouchesMoved(const std::vector<Touch*>& touches, Event* event) {}
    virtual void onTouchesEnded(const std::vector<Touch*>& touches, Event* event) {}
    virtual void onTouchesCancelled(const std::vector<Touch*>& touches, Event* event) {}
    virtual void onKeyPressed(int keyCode, Event* event) {}
    virtual void onKeyReleased(int keyCode, Event* event) {}

protected:
    bool isTouchTarget() const override { return true; }

private:
    void renewTouchListener();
    EventListener* makeTouchListener();
    void holdTouches(const std::vector<Touch*>& touches, const EventListener* listener);
    void forgetTouches(const std::vector<Touch*>& touches);
    void cancelTouches();

    bool m_touchEnabled = false, m_keyboardEnabled = false, m_swallows = true;
    bool m_withoutListener = false;
    TouchMode m_touchMode = TouchMode::AllAtOnce;
    RefPtr<EventListener> m_touchListener, m_keyListener;
    std::vector<WeakRef<Touch>> m_touches;  // those whose end it waits for
};

// A coloured rectangle, as large as the window until it gets another size.
class LayerColor : public Layer, public BlendProtocol {
public:
    explicit LayerColor(const Color4B& color = Color4B(0, 0, 0, 0));
    LayerColor(const Color4B& color, float width, float height);
    static LayerColor* create(const Color4B& color) { return make<LayerColor>(color); }
    static LayerColor* create(const Color4B& color, float width, float height) {
        return make<LayerColor>(color, width, height);
    }
    void setBlendFunc(const BlendFunc& blend) override { m_blend = blend; }
    const BlendFunc& getBlendFunc() const override { return m_blend; }
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

protected:
    // The colours of the corners: lower left, lower right, upper left, upper right.
    virtual void cornerColors(Color4F corners[4]) const;

private:
    BlendFunc m_blend = BlendFunc::ALPHA_NON_PREMULTIPLIED;
};

// Its colour turns into `end` along `direction`.
class LayerGradient : public LayerColor {
public:
    LayerGradient(const Color4B& start, const Color4B& end, const Vec2& direction = {0, -1});
    static LayerGradient* create(const Color4B& start, const Color4B& end, const Vec2& direction = {0, -1}) {
        return make<LayerGradient>(start, end, direction);
    }

protected:
    void cornerColors(Color4F corners[4]) const override;

private:
    Color4B m_end;
    Vec2 m_direction;
};

class Camera;

// The root of a tree. It has the size of the window and a default camera that sees mask 1.
class Scene : public Node {
public:
    Scene();
    ~Scene() override;
    static Scene* create() { return make<Scene>(); }

    Camera* getDefaultCamera();
    // Every camera on this stage that is visible, in drawing order.
    std::vector<Camera*> getCameras();

private:
    friend class Camera;
    RefPtr<Camera> m_defaultCamera;
    std::vector<Camera*> m_cameras;
};

}  // namespace engine
