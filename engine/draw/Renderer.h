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
    Vec3 position;
    Color4F color;
    Vec2 texture;  // from 0 to 1, the upper left corner is (0, 0)
};

// Corners: lower left, lower right, upper left, upper right.
struct Quad {
    Vertex corners[4];
};

struct DrawOptions {
    float order = 0;  // the node's global order
    BlendFunc blend = BlendFunc::ALPHA_PREMULTIPLIED;
    Texture2D* texture = nullptr;
    ProgramState* state = nullptr;  // null: the usual program
};

// There is one while there is a graphics context. Nodes get it in `visit` and `draw`.
class Renderer {
public:
    static Renderer* getInstance();
    // For a desktop: a context without a window, in software if need be. False (and a line in the log) if the
    // machine can't; everything else then works without pictures. Its size follows the window's.
    static bool createOffscreen(int width, int height);
    // On a device: the platform has made its context current, and shows the frames.
    static void adoptCurrentContext(int width, int height);
    // Before the context goes. Textures and programs stay and return with the next context.
    static void destroy();
    // The context was lost: goes on with the one that is current now or, offscreen, with a new one.
    static void recreate();
    ~Renderer();

    // Neighbours with the same options are drawn in one call.
    void drawQuads(const DrawOptions& options, const Mat4& transform, std::span<const Quad> quads);
    void drawTriangles(const DrawOptions& options, const Mat4& transform, std::span<const Vertex> vertices,
                       std::span<const uint16_t> indices);
    // Runs at its place in the order, with the context's state set back afterwards. What it draws through the
    // renderer follows at once.
    void drawCustom(float order, std::function<void()> command);
    // What is drawn until `endGroup` keeps its own order and counts as one command. With `inDepth` its parts
    // hide each other by their distance from the camera, but nothing outside of the group.
    void beginGroup(float order, bool inDepth = false);
    void endGroup();

    // If not, only those frames are drawn that a capture waits for.
    bool drawsEveryFrame() const { return m_drawsEveryFrame; }
    void setDrawsEveryFrame(bool draws) { m_drawsEveryFrame = draws; }

    // All cameras of the scene, one after the other.
    void drawScene(Scene& scene);

    // Whether the camera that draws now sees nodes with this mask.
    bool sees(unsigned short cameraMask) const;
    // Null while something is drawn into a texture.
    const Camera* getCamera() const;
    // From the world to the target, for custom commands.
    const Mat4& getProjection() const;
    // Draw calls of the last frame.
    unsigned getDrawnBatches() const;
    // The last frame, upper row first, four bytes a pixel; empty if it can't be read.
    std::vector<uint8_t> readPixels(int& width, int& height) const;

private:
    friend class RenderTexture;
    friend void drawClipped(Renderer*, float, const std::function<void()>&, bool, float,
                            const std::function<void()>&);
    friend void drawClippedToRect(Renderer*, float, const Mat4&, const Rect&, const std::function<void()>&);
    Renderer();
    struct State;
    std::unique_ptr<State> m_state;
    bool m_drawsEveryFrame = true;
};

}  // namespace engine
