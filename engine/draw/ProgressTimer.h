// Pictures of which only a part is seen, such as bars and rings.
#pragma once

#include "engine/draw/Sprite.h"

namespace engine {

class ProgressTimer : public Node {
public:
    enum class Type { Radial, Bar };
    explicit ProgressTimer(Sprite* sprite);
    static ProgressTimer* create(Sprite* sprite) { return make<ProgressTimer>(sprite); }
    void setType(Type type) { m_type = type; }
    Type getType() const { return m_type; }
    // From 0 to 100.
    void setPercentage(float percentage);
    float getPercentage() const { return m_percentage; }
    // Radial: against the clock. It begins at the top.
    void setReverseDirection(bool reverse) { m_reverse = reverse; }
    // Parts of the size, from the lower left corner. Bar: where it grows from. Radial: what it turns about.
    void setMidpoint(const Vec2& midpoint);
    const Vec2& getMidpoint() const { return m_midpoint; }
    // Bar: how much the width and the height follow the percentage.
    void setBarChangeRate(const Vec2& rate) { m_barChangeRate = rate; }
    // Only its picture and colour count, not its place.
    void setSprite(Sprite* sprite);
    Sprite* getSprite() const { return m_sprite; }
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

protected:
    void updateColor() override;

private:
    std::vector<Vec2> radialOutline() const;
    std::vector<Vec2> barOutline() const;

    RefPtr<Sprite> m_sprite;
    Type m_type = Type::Radial;
    float m_percentage = 0;
    bool m_reverse = false;
    Vec2 m_midpoint{0.5f, 0.5f}, m_barChangeRate{1, 1};
};

class ProgressFromTo : public ActionInterval {
public:
    ProgressFromTo(float duration, float from, float to) : ActionInterval(duration), m_from(from), m_to(to) {}
    static ProgressFromTo* create(float duration, float from, float to) {
        return make<ProgressFromTo>(duration, from, to);
    }
    void update(float part) override;
    ProgressFromTo* clone() const override { return create(getDuration(), m_from, m_to); }
    ProgressFromTo* reverse() const override { return create(getDuration(), m_to, m_from); }

protected:
    float m_from, m_to;
};

class ProgressTo : public ProgressFromTo {
public:
    ProgressTo(float duration, float to) : ProgressFromTo(duration, 0, to) {}
    static ProgressTo* create(float duration, float to) { return make<ProgressTo>(duration, to); }
    void startWithTarget(Node* target) override;
    ProgressTo* clone() const override { return create(getDuration(), m_to); }
};

}  // namespace engine
