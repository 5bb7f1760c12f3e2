/*
 * Holds the colour and blend constants and the matrix arithmetic behind node transforms and
 * cameras. Matrices are stored by column, so element (row, column) is m[column * 4 + row], and a
 * product applies its right factor first. The builders return matrices to be chained by
 * multiplication, transformPoint() applies the result to a point, and getInversed() gives the way
 * back. transformRect() builds on the flat variant of transformPoint().
 */
#include "engine/core/Types.h"

#include <algorithm>

namespace engine {

const Color3B Color3B::WHITE{255, 255, 255}, Color3B::BLACK{0, 0, 0}, Color3B::RED{255, 0, 0},
    Color3B::GREEN{0, 255, 0}, Color3B::BLUE{0, 0, 255}, Color3B::YELLOW{255, 255, 0},
    Color3B::ORANGE{255, 127, 0}, Color3B::GRAY{166, 166, 166}, Color3B::MAGENTA{255, 0, 255};

const Color4B Color4B::WHITE{255, 255, 255, 255}, Color4B::BLACK{0, 0, 0, 255}, Color4B::RED{255, 0, 0, 255},
    Color4B::GREEN{0, 255, 0, 255}, Color4B::BLUE{0, 0, 255, 255}, Color4B::YELLOW{255, 255, 0, 255},
    Color4B::ORANGE{255, 127, 0, 255}, Color4B::GRAY{166, 166, 166, 255}, Color4B::MAGENTA{255, 0, 255, 255};

// GL_ONE 1, GL_ZERO 0, GL_SRC_ALPHA 0x302, GL_ONE_MINUS_SRC_ALPHA 0x303.
const BlendFunc BlendFunc::DISABLE{1, 0}, BlendFunc::ALPHA_PREMULTIPLIED{1, 0x303},
    BlendFunc::ALPHA_NON_PREMULTIPLIED{0x302, 0x303}, BlendFunc::ADDITIVE{0x302, 1};

Mat4 Mat4::operator*(const Mat4& other) const {
    Mat4 result;
    for (int column = 0; column < 4; ++column) {
        for (int row = 0; row < 4; ++row) {
            float sum = 0;
            // Row of the left matrix times column of the right one, so the right one acts first:
            // translation(10, 0, 0) * scale(2, 2, 2) takes x = 1 to 12.
            for (int k = 0; k < 4; ++k) sum += m[k * 4 + row] * other.m[column * 4 + k];
            result.m[column * 4 + row] = sum;
        }
    }
    return result;
}

Vec3 Mat4::transformPoint(const Vec3& p) const {
    const float w = m[3] * p.x + m[7] * p.y + m[11] * p.z + m[15];
    const Vec3 point{m[0] * p.x + m[4] * p.y + m[8] * p.z + m[12],
                     m[1] * p.x + m[5] * p.y + m[9] * p.z + m[13],
                     m[2] * p.x + m[6] * p.y + m[10] * p.z + m[14]};
    // Only a projection makes w differ from 1. Dividing by it gives the perspective shortening; at
    // 0 there is no finite point, and the undivided one is returned.
    return w == 0 || w == 1 ? point : point * (1 / w);
}

Vec2 Mat4::transformPoint(const Vec2& point) const {
    // The flat point lies in the plane z = 0. The resulting z is dropped, but it is still divided
    // by w first.
    const Vec3 result = transformPoint(Vec3{point.x, point.y, 0});
    return {result.x, result.y};
}

// Gauss-Jordan with pivoting; matrices are few and small.
Mat4 Mat4::getInversed() const {
    // The left half is reduced to the identity, and the same steps turn the right half from the
    // identity into the inverse. Doubles keep rounding errors small, and both halves are indexed
    // by row first, unlike m.
    double left[4][4], right[4][4] = {};
    for (int row = 0; row < 4; ++row) {
        for (int column = 0; column < 4; ++column) left[row][column] = m[column * 4 + row];
        right[row][row] = 1;
    }
    for (int column = 0; column < 4; ++column) {
        int pivot = column;
        for (int row = column + 1; row < 4; ++row) {
            // The largest remaining entry becomes the divisor. A quarter turn about z has 0 at the
            // top left, so without the exchange of rows an invertible matrix would fail here.
            if (std::abs(left[row][column]) > std::abs(left[pivot][column])) pivot = row;
        }
        if (std::abs(left[pivot][column]) < 1e-12) return {};
        std::swap(left[pivot], left[column]);
        std::swap(right[pivot], right[column]);
        const double factor = 1 / left[column][column];
        for (int k = 0; k < 4; ++k) {
            left[column][k] *= factor;
            right[column][k] *= factor;
        }
        for (int row = 0; row < 4; ++row) {
            // Copied before the loop, which overwrites left[row][column] when k reaches column.
            // The pivot row has share 0, or it would cancel itself.
            const double share = row == column ? 0 : left[row][column];
            for (int k = 0; k < 4; ++k) {
                left[row][k] -= share * left[column][k];
                right[row][k] -= share * right[column][k];
            }
        }
    }
    Mat4 result;
    for (int row = 0; row < 4; ++row) {
        for (int column = 0; column < 4; ++column)
            result.m[column * 4 + row] = static_cast<float>(right[row][column]);
    }
    return result;
}

Mat4 Mat4::translation(float x, float y, float z) {
    return {{1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, x, y, z, 1}};
}
Mat4 Mat4::scale(float x, float y, float z) { return {{x, 0, 0, 0, 0, y, 0, 0, 0, 0, z, 0, 0, 0, 0, 1}}; }

Mat4 Mat4::rotationX(float radians) {
    const float c = std::cos(radians), s = std::sin(radians);
    return {{1, 0, 0, 0, 0, c, s, 0, 0, -s, c, 0, 0, 0, 0, 1}};
}
Mat4 Mat4::rotationY(float radians) {
    const float c = std::cos(radians), s = std::sin(radians);
    return {{c, 0, -s, 0, 0, 1, 0, 0, s, 0, c, 0, 0, 0, 0, 1}};
}
Mat4 Mat4::rotationZ(float radians) {
    const float c = std::cos(radians), s = std::sin(radians);
    return {{c, s, 0, 0, -s, c, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1}};
}

Mat4 Mat4::perspective(float fieldOfViewDegrees, float aspect, float near, float far) {
    // A field of view of 90 degrees gives f = 1. It is the vertical angle; the aspect narrows x
    // only.
    const float f = 1 / std::tan(toRadians(fieldOfViewDegrees) / 2);
    // The -1 sets w to -z, the distance in front of the eye, so far things shrink. After the
    // division z = -near becomes -1 and z = -far becomes 1.
    return {{f / aspect, 0, 0, 0, 0, f, 0, 0, 0, 0, (far + near) / (near - far), -1, 0, 0,
             2 * far * near / (near - far), 0}};
}

Mat4 Mat4::orthographic(float left, float right, float bottom, float top, float near, float far) {
    // Maps each range to -1..1: with left 0 and right 800, x = 0 becomes -1 and x = 800 becomes 1.
    // Opposite bounds must differ, since their difference is a divisor.
    return {{2 / (right - left), 0, 0, 0, 0, 2 / (top - bottom), 0, 0, 0, 0, 2 / (near - far), 0,
             (left + right) / (left - right), (bottom + top) / (bottom - top), (near + far) / (near - far),
             1}};
}

Mat4 Mat4::lookAt(const Vec3& eye, const Vec3& target, const Vec3& up) {
    const auto unit = [](const Vec3& v) { return v.length() > 0 ? v * (1 / v.length()) : v; };
    // The camera looks along its negative z axis, so z points from the target back to the eye. The
    // up vector needn't be perpendicular to that, but it mustn't be parallel, or x and y become
    // zero.
    const Vec3 z = unit(eye - target), x = unit(up.cross(z)), y = z.cross(x);
    return {{x.x, y.x, z.x, 0, x.y, y.y, z.y, 0, x.z, y.z, z.z, 0, -x.dot(eye), -y.dot(eye), -z.dot(eye), 1}};
}

Rect transformRect(const Rect& rect, const Mat4& transform) {
    const Vec2 corners[] = {transform.transformPoint(Vec2{rect.getMinX(), rect.getMinY()}),
                            transform.transformPoint(Vec2{rect.getMaxX(), rect.getMinY()}),
                            transform.transformPoint(Vec2{rect.getMinX(), rect.getMaxY()}),
                            transform.transformPoint(Vec2{rect.getMaxX(), rect.getMaxY()})};
    // Starting from a corner, not from zero, keeps the origin out of the result. A unit square at
    // the origin, turned a quarter about z, gives origin (-1, 0) and size 1 by 1.
    Vec2 least = corners[0], most = corners[0];
    for (const Vec2& corner : corners) {
        least = {std::min(least.x, corner.x), std::min(least.y, corner.y)};
        most = {std::max(most.x, corner.x), std::max(most.y, corner.y)};
    }
    return {least, Size{most.x - least.x, most.y - least.y}};
}

}  // namespace engine
