// From where a scene is seen.
#pragma once

#include "engine/actions/Action.h"
#include "engine/scene/Node.h"

namespace engine {

// Sees the nodes whose camera mask has its flag. Cameras draw one after the other, by depth.
class Camera : public Node {
public:
    static constexpr unsigned short kDefaultFlag = 1;

    static Camera* createPerspective(float fieldOfViewDegrees, float aspect, float near, float far);
    static Camera* createOrthographic(float zoomX, float zoomY, float near, float far);
    // The usual view: points of the design size lie on the plane z = 0.
    static Camera* createDefault();

    void setCameraFlag(unsigned short flag) { m_flag = flag; }
    unsigned short getCameraFlag() const { return m_flag; }
    void setDepth(int depth) { m_depth = depth; }
    int getDepth() const { return m_depth; }
    void lookAt(const Vec3& target, const Vec3& up = {0, 1, 0});
    const Mat4& getProjectionMatrix() const { return m_projection; }
    Mat4 getViewMatrix() const { return getWorldToNodeTransform(); }
    // From the space of the scene to points of the window.
    Vec2 project(const Vec3& point) const;

    void onEnter() override;
    void onExit() override;
    Mat4 getNodeToParentTransform() const override;

private:
    Mat4           m_projection;
    Mat4           m_look;
    unsigned short m_flag = kDefaultFlag;
    int            m_depth = 0;
};

// Moves the node's view around it: radius and angles, each with its change. Angles in degrees.
class OrbitCamera : public ActionInterval {
public:
    struct Orbit {
        float radius, deltaRadius, angleZ, deltaAngleZ, angleX, deltaAngleX;
    };
    OrbitCamera(float duration, const Orbit& orbit) : ActionInterval(duration), m_orbit(orbit) {}
    static OrbitCamera* create(float duration, const Orbit& orbit) { return make<OrbitCamera>(duration, orbit); }
    void update(float part) override;
    OrbitCamera* clone() const override { return create(getDuration(), m_orbit); }
    OrbitCamera* reverse() const override;

private:
    Orbit m_orbit;
};

}  // namespace engine
