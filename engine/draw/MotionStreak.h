// Bands behind things that fly.
#pragma once

#include "engine/draw/Texture.h"
#include "engine/scene/Node.h"

namespace engine {

// A band along the way that the node has taken. Each part of it fades in the given time.
class MotionStreak : public Node, public BlendProtocol {
public:
    MotionStreak(float fadeSeconds, float minimumStep, float width, const Color3B& color, Texture2D* texture);
    static MotionStreak* create(float fadeSeconds, float minimumStep, float width, const Color3B& color,
                                const std::string& file);
    static MotionStreak* create(float fadeSeconds, float minimumStep, float width, const Color3B& color,
                                Texture2D* texture) {
        return make<MotionStreak>(fadeSeconds, minimumStep, width, color, texture);
    }
    // Begins again with other values.
    void initWithFade(float fadeSeconds, float minimumStep, float width, const Color3B& color,
                      Texture2D* texture);
    // Forgets the way so far.
    void reset() { m_points.clear(); }
    void setTexture(Texture2D* texture) { m_texture = texture; }
    Texture2D* getTexture() const { return m_texture; }
    void setBlendFunc(const BlendFunc& blend) override { m_blend = blend; }
    const BlendFunc& getBlendFunc() const override { return m_blend; }
    void onEnter() override;
    void update(float seconds) override;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    struct Point {
        Vec2 place;  // in the parent's points
        float age;
    };
    float m_fadeSeconds = 0, m_minimumStep = 0, m_width = 0;
    RefPtr<Texture2D> m_texture;
    BlendFunc m_blend = BlendFunc::ALPHA_NON_PREMULTIPLIED;
    std::vector<Point> m_points;  // the oldest first
};

}  // namespace engine
