// The window: its size in pixels, the size the screens are designed for, and the fingers on it.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/scene/Event.h"

namespace engine {

// How the design size meets the window's.
enum class ResolutionPolicy {
    ExactFit,     // stretched
    NoBorder,     // fills the window, what doesn't fit is cut off
    ShowAll,      // all of it is seen, the rest stays black
    FixedHeight,  // the height holds, the width follows the window
    FixedWidth,
};

class Window : public Ref {
public:
    Window(std::string name, const Size& frameSize);
    static Window* create(const std::string& name, const Size& frameSize) {
        return make<Window>(name, frameSize);
    }

    const std::string& getName() const { return m_name; }
    // Pixels.
    void setFrameSize(float width, float height);
    const Size& getFrameSize() const { return m_frameSize; }
    // The device has been turned: the design size turns with it.
    void turn(float width, float height);

    // Until then the design size is the window's. Afterwards it stays, whatever size the window takes.
    void setDesignResolutionSize(float width, float height, ResolutionPolicy policy);
    const Size& getDesignResolutionSize() const { return m_designSize; }
    // The part of the design size that is seen.
    Size getVisibleSize() const;
    Vec2 getVisibleOrigin() const;
    float getScaleX() const { return m_scaleX; }
    float getScaleY() const { return m_scaleY; }
    // In pixels; the picture's lower left corner and size.
    Rect getViewport() const;

    // From the platform: the finger's number, and its place in pixels from above.
    void touchesBegin(const std::vector<int>& ids, const std::vector<Vec2>& pixels);
    void touchesMove(const std::vector<int>& ids, const std::vector<Vec2>& pixels);
    void touchesEnd(const std::vector<int>& ids, const std::vector<Vec2>& pixels);
    void touchesCancel(const std::vector<int>& ids, const std::vector<Vec2>& pixels);
    Vec2 pixelToPoint(const Vec2& pixel) const;
    Vec2 pointToPixel(const Vec2& point) const;

private:
    void applyPolicy();
    void passOn(TouchPhase phase, const std::vector<int>& ids, const std::vector<Vec2>& pixels);

    std::string m_name;
    Size m_frameSize, m_wantedSize, m_designSize;  // nothing is wanted at first
    ResolutionPolicy m_policy = ResolutionPolicy::ExactFit;
    float m_scaleX = 1, m_scaleY = 1;
    std::map<int, RefPtr<Touch>> m_touches;
};

}  // namespace engine
