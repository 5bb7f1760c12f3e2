#include "engine/draw/Camera.h"

#include "engine/scene/Director.h"

namespace engine {
namespace {

constexpr float kFieldOfView = 60;

// The angles about x, y and z that turn a node as the matrix does.
Vec3 anglesOf(const Mat4& rotation) {
    const float* m = rotation.m;
    const float aboutY = std::asin(std::clamp(-m[2], -1.0f, 1.0f));
    return {-toDegrees(std::atan2(m[6], m[10])), -toDegrees(aboutY), -toDegrees(std::atan2(m[1], m[0]))};
}

}  // namespace

Camera* Camera::createPerspective(float fieldOfViewDegrees, float aspect, float near, float far) {
    auto* camera = make<Camera>();
    camera->m_projection = Mat4::perspective(fieldOfViewDegrees, aspect, near, far);
    return camera;
}

Camera* Camera::createOrthographic(float width, float height, float near, float far) {
    auto* camera = make<Camera>();
    camera->m_projection = Mat4::orthographic(0, width, 0, height, near, far);
    return camera;
}

Camera* Camera::createDefault() {
    auto* camera = make<Camera>();
    camera->seeDesignSize(Director::getInstance()->getWinSize());
    return camera;
}

void Camera::seeDesignSize(const Size& size) {
    if (size.isEmpty() || size == m_designSize) return;
    m_designSize = size;
    const float distance = size.height / 2 / std::tan(toRadians(kFieldOfView / 2));
    m_projection = Mat4::perspective(kFieldOfView, size.width / size.height, distance / 50, distance * 10);
    setPosition3D({size.width / 2, size.height / 2, distance});
}

void Camera::lookAt(const Vec3& target, const Vec3& up) {
    setRotation3D(anglesOf(Mat4::lookAt(getPosition3D(), target, up).getInversed()));
}

Vec2 Camera::project(const Vec3& point) const {
    const Vec3 seen = (m_projection * getViewMatrix()).transformPoint(point);
    const Size window = Director::getInstance()->getWinSize();
    return {(seen.x + 1) / 2 * window.width, (seen.y + 1) / 2 * window.height};
}

void Camera::onEnter() {
    Node::onEnter();
    m_scene = getScene();
    if (m_scene) m_scene->m_cameras.push_back(this);
}

void Camera::onExit() {
    if (m_scene) std::erase(m_scene->m_cameras, this);
    m_scene = nullptr;
    Node::onExit();
}

Scene::~Scene() = default;

Camera* Scene::getDefaultCamera() {
    if (!m_defaultCamera) m_defaultCamera = Camera::createDefault();
    return m_defaultCamera;
}

std::vector<Camera*> Scene::getCameras() {
    getDefaultCamera()->seeDesignSize(Director::getInstance()->getWinSize());
    std::vector<Camera*> cameras{m_defaultCamera};
    for (Camera* camera : m_cameras) {
        const Node* node = camera;
        while (node && node->isVisible()) node = node->getParent();
        if (!node) cameras.push_back(camera);
    }
    std::stable_sort(cameras.begin(), cameras.end(),
                     [](const Camera* a, const Camera* b) { return a->getDepth() < b->getDepth(); });
    return cameras;
}

void OrbitCamera::update(float part) {
    const float away = toRadians(m_orbit.angleZ + m_orbit.deltaAngleZ * part);
    const float side = toRadians(m_orbit.angleX + m_orbit.deltaAngleX * part);
    getTarget()->setRotation3D(
        anglesOf(Mat4::rotationZ(side) * Mat4::rotationY(-away) * Mat4::rotationZ(-side)));
}

OrbitCamera* OrbitCamera::reverse() const {
    const Orbit& o = m_orbit;
    return create(getDuration(),
                  {o.angleZ + o.deltaAngleZ, -o.deltaAngleZ, o.angleX + o.deltaAngleX, -o.deltaAngleX});
}

}  // namespace engine
