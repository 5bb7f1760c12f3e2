/*
 * Places and aims cameras, and converts points between nodes and the window. A camera registers
 * with its scene while it is in the tree; getCameras() adds the default camera, drops hidden ones
 * and sorts by depth. Both conversions ask for the last camera that sees the node. For the default
 * one, world and window coordinates are taken as the same; otherwise they go through the camera's
 * projection, forwards or solved backwards.
 */
#include "engine/draw/Camera.h"

#include "engine/scene/Director.h"

namespace engine {
namespace {

constexpr float kFieldOfView = 60;

// The angles about x, y and z that turn a node as the matrix does.
Vec3 anglesOf(const Mat4& rotation) {
    const float* m = rotation.m;
    // The matrix is read as z turn * y turn * x turn, so it must be free of scale; a translation
    // isn't looked at. The clamp catches rounding such as 1.0000001, for which asin gives NaN.
    const float aboutY = std::asin(std::clamp(-m[2], -1.0f, 1.0f));
    return {toDegrees(std::atan2(m[6], m[10])), toDegrees(aboutY), -toDegrees(std::atan2(m[1], m[0]))};
}

// The last that sees the node; null for the usual one.
const Camera* ownCameraOf(const Node& node) {
    Scene* scene = node.getScene();
    if (!scene || node.getCameraMask() == Camera::kDefaultFlag) return nullptr;
    const Camera* last = nullptr;
    for (const Camera* camera : scene->getCameras()) {
        if (camera->getCameraFlag() & node.getCameraMask()) last = camera;
    }
    // The list is in order of depth, so the last match is the one with the greatest depth. A mask
    // that no camera matches also leads to null.
    return last == scene->getDefaultCamera() ? nullptr : last;
}

}  // namespace

Camera* Camera::createPerspective(float fieldOfViewDegrees, float aspect, float near, float far) {
    auto* camera = make<Camera>();
    camera->m_projection = Mat4::perspective(fieldOfViewDegrees, aspect, near, far);
    return camera;
}

Camera* Camera::createOrthographic(float width, float height, float near, float far) {
    auto* camera = make<Camera>();
    // The origin is the lower left corner of the view, not its centre.
    camera->m_projection = Mat4::orthographic(0, width, 0, height, near, far);
    return camera;
}

Camera* Camera::createDefault() {
    auto* camera = make<Camera>();
    camera->seeDesignSize(Director::getInstance()->getWinSize());
    return camera;
}

void Camera::seeDesignSize(const Size& size) {
    // Leaving early for an unchanged size matters: getCameras() calls this each time, and would
    // otherwise undo a move of the default camera.
    if (size.isEmpty() || size == m_designSize) return;
    m_designSize = size;
    // From this distance the plane z = 0 fills the view exactly, one unit per unit of design size.
    // A height of 640 gives 320 / tan(30°), about 554.
    const float distance = size.height / 2 / std::tan(toRadians(kFieldOfView / 2));
    m_projection = Mat4::perspective(kFieldOfView, size.width / size.height, distance / 50, distance * 10);
    setPosition3D({size.width / 2, size.height / 2, distance});
}

void Camera::lookAt(const Vec3& target, const Vec3& up) {
    // The view matrix turns the world into the camera's coordinates; its inverse holds the
    // camera's own orientation. The position is read now, so set it first and aim again after a
    // move.
    setRotation3D(anglesOf(Mat4::lookAt(getPosition3D(), target, up).getInversed()));
}

Vec2 Camera::project(const Vec3& point) const {
    const Vec3 seen = (m_projection * getViewMatrix()).transformPoint(point);
    const Size window = Director::getInstance()->getWinSize();
    // From -1..1 to window units: 0 falls on the middle, 1 on the right or upper edge.
    return {(seen.x + 1) / 2 * window.width, (seen.y + 1) / 2 * window.height};
}

void Camera::onEnter() {
    Node::onEnter();
    // Remembered so that onExit() takes the camera out of the same scene's list that it joined.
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
    // Follows a changed window size before anyone uses the list.
    getDefaultCamera()->seeDesignSize(Director::getInstance()->getWinSize());
    std::vector<Camera*> cameras{m_defaultCamera};
    for (Camera* camera : m_cameras) {
        const Node* node = camera;
        while (node && node->isVisible()) node = node->getParent();
        // The walk reaches null only if the camera and each of its ancestors are visible.
        if (!node) cameras.push_back(camera);
    }
    // Stable, so cameras of equal depth keep the order in which they entered, after the default
    // camera.
    std::stable_sort(cameras.begin(), cameras.end(),
                     [](const Camera* a, const Camera* b) { return a->getDepth() < b->getDepth(); });
    return cameras;
}

Vec2 nodeToWindow(const Node& node, const Vec2& point) {
    const Camera* camera = ownCameraOf(node);
    if (!camera) return node.convertToWorldSpace(point);
    return camera->project(node.getNodeToWorldTransform().transformPoint(Vec3{point.x, point.y, 0}));
}

// On the screen both coordinates are quotients of linear terms in x and y of the node's plane: two equations.
std::optional<Vec2> windowToNode(const Node& node, const Vec2& point) {
    const Camera* camera = ownCameraOf(node);
    if (!camera) {
        const Mat4 toWorld = node.getNodeToWorldTransform();
        // The factor by which the node's plane is scaled in area. At about 0, as with a scale of 0
        // in x, many node points share one window point and there is no answer.
        const float area = toWorld.m[0] * toWorld.m[5] - toWorld.m[1] * toWorld.m[4];
        if (std::abs(area) < 1e-6f) return std::nullopt;
        return toWorld.getInversed().transformPoint(point);
    }
    const Mat4 seen =
        camera->getProjectionMatrix() * camera->getViewMatrix() * node.getNodeToWorldTransform();
    const Size window = Director::getInstance()->getWinSize();
    // The reverse of the last step of project(): 400 in a window 800 wide becomes 0.
    const Vec2 screen{point.x / window.width * 2 - 1, point.y / window.height * 2 - 1};
    const auto term = [&](int column, int row, float at) {
        // Screen x is clip x / w, so clip x - at * w = 0, which is linear in the node's x and y.
        // Column 2 isn't needed, because z is 0 in the node's plane.
        return seen.m[column * 4 + row] - at * seen.m[column * 4 + 3];
    };
    const Vec3 across{term(0, 0, screen.x), term(1, 0, screen.x), term(3, 0, screen.x)};
    const Vec3 up{term(0, 1, screen.y), term(1, 1, screen.y), term(3, 1, screen.y)};
    // Each vector holds a line a * x + b * y + c = 0. Their cross product is the crossing point,
    // scaled by z; z near 0 means parallel lines, as when the plane is seen edge-on.
    const Vec3 met = across.cross(up);
    if (std::abs(met.z) < 1e-12f) return std::nullopt;
    const Vec2 found{met.x / met.z, met.y / met.z};
    // This is w at the found point. A value that isn't positive means the crossing isn't in front
    // of the camera, though the equations hold there too.
    const float distance = seen.m[3] * found.x + seen.m[7] * found.y + seen.m[15];
    return distance > 0 ? std::optional(found) : std::nullopt;
}

void OrbitCamera::update(float part) {
    const float away = toRadians(m_orbit.angleZ + m_orbit.deltaAngleZ * part);
    const float side = toRadians(m_orbit.angleX + m_orbit.deltaAngleX * part);
    // Tilts by `away` about an axis in the xy plane that `side` chooses. With `away` at 0 the
    // outer turns cancel out. The angles are computed from the start each time and replace the
    // target's rotation.
    getTarget()->setRotation3D(
        anglesOf(Mat4::rotationZ(side) * Mat4::rotationY(-away) * Mat4::rotationZ(-side)));
}

OrbitCamera* OrbitCamera::reverse() const {
    const Orbit& o = m_orbit;
    // Starts where this one ends: from 0 by 90 degrees becomes from 90 by -90.
    return create(getDuration(),
                  {o.angleZ + o.deltaAngleZ, -o.deltaAngleZ, o.angleX + o.deltaAngleX, -o.deltaAngleX});
}

}  // namespace engine
