// Collects what nodes want drawn, sorts it by global order, and draws it in as few calls as it can.
#pragma once

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/core/Types.h"

namespace engine {

class Camera;
class Node;
class ProgramState;
class Scene;
class Texture2D;

struct Vertex {
    Vec3    position;
    Color4F color;
    Vec2    texture;
};

// Corners: lower left, lower right, upper left, upper right.
struct Quad {
    Vertex corners[4];
};

struct DrawOptions {
    float         order = 0;  // the node's global order
    BlendFunc     blend = BlendFunc::ALPHA_PREMULTIPLIED;
    Texture2D*    texture = nullptr;
    ProgramState* state = nullptr;  // null: the usual program
};

// There is one while there is a graphics context. Nodes get it in `visit` and `draw`.
class Renderer {
public:
    static Renderer* getInstance();
    // For a desktop: a context without a window, in software if need be. False (and a line in the log) if the
    // machine can't; everything else then works without pictures.
    static bool createOffscreen(int width, int height);
    // On a device: the platform has made its context current.
    static void adoptCurrentContext(int width, int height);
    static void destroy();
    ~Renderer();

    void drawQuads(const DrawOptions& options, const Mat4& transform, std::span<const Quad> quads);
    void drawTriangles(const DrawOptions& options, const Mat4& transform, std::span<const Vertex> vertices,
                       std::span<const uint16_t> indices);
    // Runs at its place in the order, with the context's state set back afterwards.
    void drawCustom(float order, std::function<void()> command);
    // What is drawn until `endGroup` keeps its own order and counts as one command (clipping, render textures).
    void beginGroup(float order);
    void endGroup();

    // All cameras of the scene, one after the other.
    void drawScene(Scene& scene);
    // A tree into the current target, seen by `projection`.
    void drawTree(Node& root, const Mat4& transform, const Mat4& projection);

    // Whether the camera that draws now sees nodes with this mask.
    bool sees(unsigned short cameraMask) const;
    const Camera* getCamera() const;
    const Mat4& getProjection() const;
    unsigned getDrawnBatches() const;
    // Upper row first, four bytes a pixel; empty if it can't be read.
    std::vector<uint8_t> readPixels(int& width, int& height) const;

private:
    Renderer();
    struct State;
    std::unique_ptr<State> m_state;
};

// The next frame as a PNG file. The callback always comes, on the main thread; false when it failed.
using CaptureCallback = std::function<void(bool saved, const std::string& path)>;
void captureScreen(CaptureCallback done, const std::string& path);
void captureNode(Node* node, CaptureCallback done, const std::string& path);

}  // namespace engine
