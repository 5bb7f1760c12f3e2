// From where a scene is seen.
#pragma once

#include <optional>

#include "engine/actions/Action.h"
#include "engine/scene/Node.h"

namespace engine {

// Sees the nodes whose camera mask has its flag. The cameras of a scene draw one after the other, by depth; a
// hidden one doesn't.
class Camera : public Node {
public:
    static constexpr unsigned short kDefaultFlag = 1;

    static Camera* createPerspective(float fieldOfViewDegrees, float aspect, float near, float far);
    // Sees `width` by `height` points up and right of its place.
    static Camera* createOrthographic(float width, float height, float near, float far);
    // The usual view, in perspective: the points of the design size lie on the plane z = 0.
    static Camera* createDefault();

    void setCameraFlag(unsigned short flag) { m_flag = flag; }
    unsigned short getCameraFlag() const { return m_flag; }
    void setDepth(int depth) { m_depth = depth; }
    int getDepth() const { return m_depth; }
    // Turns it, from where it is now.
    void lookAt(const Vec3& target, const Vec3& up = {0, 1, 0});
    const Mat4& getProjectionMatrix() const { return m_projection; }
    Mat4 getViewMatrix() const { return getWorldToNodeTransform(); }
    // From the space of the scene to points of the window.
    Vec2 project(const Vec3& point) const;

    void onEnter() override;
    void onExit() override;

private:
    friend class Scene;
    void seeDesignSize(const Size& size);

    Mat4 m_projection;
    unsigned short m_flag = kDefaultFlag;
    int m_depth = 0;
    Size m_designSize;  // of the usual view
    WeakRef<Scene> m_scene;
};

// Between a node's own points and those of the window, through the last camera that sees the node: where it
// is for a finger. For nodes that only the usual camera sees this is the usual conversion.
Vec2 nodeToWindow(const Node& node, const Vec2& point);
// Nothing if the node can't be met there: it is shrunk to nothing, seen from its edge, or behind the camera.
std::optional<Vec2> windowToNode(const Node& node, const Vec2& point);

// Shows the node as from a place around it. Angles in degrees, each with its change: `angleZ` is how far the
// view leaves the straight one, `angleX` to which side (0 is the right, 90 above).
class OrbitCamera : public ActionInterval {
public:
    struct Orbit {
        float angleZ = 0, deltaAngleZ = 0, angleX = 0, deltaAngleX = 0;
    };
    OrbitCamera(float duration, const Orbit& orbit) : ActionInterval(duration), m_orbit(orbit) {}
    static OrbitCamera* create(float duration, const Orbit& orbit) {
        return make<OrbitCamera>(duration, orbit);
    }
    void update(float part) override;
    OrbitCamera* clone() const override { return create(getDuration(), m_orbit); }
    OrbitCamera* reverse() const override;

private:
    Orbit m_orbit;
};

}  // namespace engine
