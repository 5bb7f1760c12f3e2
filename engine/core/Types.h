// Points, sizes, rectangles, colours and matrices.
#pragma once

#include <cmath>
#include <cstdint>

namespace engine {

// Comparison is exact for each coordinate, so values that were computed in different ways may
// differ by rounding.
struct Vec2 {
    float x = 0, y = 0;

    Vec2 operator+(const Vec2& other) const { return {x + other.x, y + other.y}; }
    Vec2 operator-(const Vec2& other) const { return {x - other.x, y - other.y}; }
    Vec2 operator-() const { return {-x, -y}; }
    Vec2 operator*(float factor) const { return {x * factor, y * factor}; }
    Vec2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
    Vec2& operator+=(const Vec2& other) { return *this = *this + other; }
    Vec2& operator-=(const Vec2& other) { return *this = *this - other; }
    bool operator==(const Vec2&) const = default;

    float length() const { return std::hypot(x, y); }
    float distance(const Vec2& other) const { return (*this - other).length(); }
    // Radians, counter-clockwise from the x axis.
    float angle() const { return std::atan2(y, x); }
    // The zero vector has no direction and stays zero, where a division would give NaN.
    Vec2 normalized() const { return length() > 0 ? *this / length() : Vec2(); }
    // The part isn't limited to 0..1: from (2, 0) to (6, 0), 0.25 gives (3, 0) and 1.5 gives (8,
    // 0).
    Vec2 lerp(const Vec2& other, float part) const { return *this + (other - *this) * part; }
    // Counter-clockwise for positive angles: (1, 0) turned by kPi / 2 lands on (0, 1), up to
    // rounding.
    Vec2 rotated(float radians) const {
        return {x * std::cos(radians) - y * std::sin(radians), x * std::sin(radians) + y * std::cos(radians)};
    }
};

struct Vec3 {
    float x = 0, y = 0, z = 0;

    Vec3 operator+(const Vec3& other) const { return {x + other.x, y + other.y, z + other.z}; }
    Vec3 operator-(const Vec3& other) const { return {x - other.x, y - other.y, z - other.z}; }
    Vec3 operator*(float factor) const { return {x * factor, y * factor, z * factor}; }
    bool operator==(const Vec3&) const = default;
    float length() const { return std::sqrt(x * x + y * y + z * z); }
    // Order matters: x cross y gives z, and y cross x gives -z. Parallel vectors give zero.
    Vec3 cross(const Vec3& o) const { return {y * o.z - z * o.y, z * o.x - x * o.z, x * o.y - y * o.x}; }
    float dot(const Vec3& o) const { return x * o.x + y * o.y + z * o.z; }
};

struct Size {
    float width = 0, height = 0;

    bool operator==(const Size&) const = default;
    Size operator*(float factor) const { return {width * factor, height * factor}; }
    // One missing or negative side is enough. Camera::seeDesignSize() relies on this before it
    // divides width by height.
    bool isEmpty() const { return width <= 0 || height <= 0; }
};

// Kept as a corner and a size; the other edges are computed on each call. Nothing corrects a
// negative size, which puts the maximum below the minimum.
struct Rect {
    Vec2 origin;
    Size size;

    Rect() = default;
    Rect(float x, float y, float width, float height) : origin{x, y}, size{width, height} {}
    Rect(const Vec2& origin, const Size& size) : origin(origin), size(size) {}
    bool operator==(const Rect&) const = default;

    float getMinX() const { return origin.x; }
    float getMidX() const { return origin.x + size.width / 2; }
    float getMaxX() const { return origin.x + size.width; }
    float getMinY() const { return origin.y; }
    float getMidY() const { return origin.y + size.height / 2; }
    float getMaxY() const { return origin.y + size.height; }
    // Edges belong to it.
    bool containsPoint(const Vec2& point) const {
        return point.x >= getMinX() && point.x <= getMaxX() && point.y >= getMinY() && point.y <= getMaxY();
    }
    // Touching counts as meeting: ranges 0..10 and 10..20 on both axes intersect in the point they
    // share.
    bool intersectsRect(const Rect& other) const {
        return getMinX() <= other.getMaxX() && other.getMinX() <= getMaxX() && getMinY() <= other.getMaxY() &&
               other.getMinY() <= getMaxY();
    }
};

struct Color3B {
    uint8_t r = 0, g = 0, b = 0;
    bool operator==(const Color3B&) const = default;

    static const Color3B WHITE, BLACK, RED, GREEN, BLUE, YELLOW, ORANGE, GRAY, MAGENTA;
};

struct Color4B {
    // Alpha starts at 255, so a default colour is opaque black, not transparent.
    uint8_t r = 0, g = 0, b = 0, a = 255;

    Color4B() = default;
    Color4B(uint8_t r, uint8_t g, uint8_t b, uint8_t a) : r(r), g(g), b(b), a(a) {}
    // Explicit, because it adds an alpha that the source doesn't have; the conversion back to
    // Color3B is explicit because it loses it.
    explicit Color4B(const Color3B& color, uint8_t alpha = 255)
        : r(color.r), g(color.g), b(color.b), a(alpha) {}
    bool operator==(const Color4B&) const = default;
    explicit operator Color3B() const { return {r, g, b}; }

    static const Color4B WHITE, BLACK, RED, GREEN, BLUE, YELLOW, ORANGE, GRAY, MAGENTA;
};

// Channels run from 0 to 1, but nothing clamps values given directly.
struct Color4F {
    float r = 0, g = 0, b = 0, a = 1;

    Color4F() = default;
    Color4F(float r, float g, float b, float a) : r(r), g(g), b(b), a(a) {}
    // Dividing by 255, not 256, makes a full channel exactly 1; 127 becomes about 0.498.
    explicit Color4F(const Color4B& color)
        : r(color.r / 255.0f), g(color.g / 255.0f), b(color.b / 255.0f), a(color.a / 255.0f) {}
    bool operator==(const Color4F&) const = default;
};

// Source and destination factors, OpenGL's numbers.
struct BlendFunc {
    uint32_t src = 0, dst = 0;
    bool operator==(const BlendFunc&) const = default;

    static const BlendFunc DISABLE, ALPHA_PREMULTIPLIED, ALPHA_NON_PREMULTIPLIED, ADDITIVE;
};

// Column by column, as OpenGL takes it.
struct Mat4 {
    // The defaults are the identity, which getInversed() returns through an empty initializer when
    // it fails. A translation sits in m[12], m[13] and m[14].
    float m[16] = {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

    // The right operand acts on the point first, so a chain reads from right to left: projection *
    // view * node.
    Mat4 operator*(const Mat4& other) const;
    bool operator==(const Mat4&) const = default;
    // Includes the division by w, so a projection yields coordinates from -1 to 1 for what is in
    // view.
    Vec3 transformPoint(const Vec3& point) const;
    Vec2 transformPoint(const Vec2& point) const;
    // The identity if it can't be inverted.
    Mat4 getInversed() const;

    static Mat4 translation(float x, float y, float z);
    static Mat4 scale(float x, float y, float z);
    // Radians, about one axis, counter-clockwise seen from its tip.
    static Mat4 rotationX(float radians);
    // A quarter turn takes the z axis to the x axis, and the x axis to negative z.
    static Mat4 rotationY(float radians);
    static Mat4 rotationZ(float radians);
    // Near and far are positive distances in front of the eye and must differ; the aspect is width
    // divided by height.
    static Mat4 perspective(float fieldOfViewDegrees, float aspect, float near, float far);
    // Without perspective: size doesn't depend on distance. The bounds are given in the camera's
    // own coordinates.
    static Mat4 orthographic(float left, float right, float bottom, float top, float near, float far);
    // Gives the view matrix, from world to camera coordinates; the camera's own placement is its
    // inverse.
    static Mat4 lookAt(const Vec3& eye, const Vec3& target, const Vec3& up);
};

// The smallest upright rectangle around a transformed one.
Rect transformRect(const Rect& rect, const Mat4& transform);

constexpr float kPi = 3.14159265358979f;
// Angles in Mat4 and Vec2 are radians, while perspective() and the node rotations take degrees;
// 180 becomes kPi.
constexpr float toRadians(float degrees) { return degrees * kPi / 180.0f; }
constexpr float toDegrees(float radians) { return radians * 180.0f / kPi; }

}  // namespace engine
