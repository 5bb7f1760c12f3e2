// Inside the renderer: how commands are collected and carried out.
#pragma once

#include <optional>

#include "engine/draw/Framebuffer.h"
#include "engine/draw/OffscreenContext.h"
#include "engine/draw/Program.h"
#include "engine/draw/Renderer.h"

namespace engine {

// What the vertex buffer holds: 24 bytes each.
struct PackedVertex {
    Vec3 position;
    uint32_t color;
    Vec2 texture;
};

// What two draws must share to become one.
struct DrawKey {
    BlendFunc blend;
    RefPtr<Texture2D> texture;
    RefPtr<ProgramState> state;

    bool matches(const DrawOptions& options) const {
        return texture == options.texture && state == options.state && blend == options.blend;
    }
    bool operator==(const DrawKey& other) const {
        return texture == other.texture && state == other.state && blend == other.blend;
    }
};

struct DrawCommand {
    enum class Kind : uint8_t {
        Triangles,
        Custom,   // a function of the application
        Context,  // a function of the renderer, which changes clip and target knowingly
        Group,
        DepthGroup,
    };
    Kind kind = Kind::Triangles;
    float order = 0;
    uint32_t number = 0;  // of the function or the group's list
    DrawKey key;
    uint32_t firstVertex = 0, vertexCount = 0, firstIndex = 0, indexCount = 0;
};

// One collection of commands: a camera's view, a texture's content, or what a custom command adds.
struct DrawPass {
    const Camera* camera = nullptr;
    Mat4 projection;
    std::vector<PackedVertex> vertices;
    std::vector<uint16_t> indices;  // counted from the command's first vertex
    std::vector<std::function<void()>> functions;
    std::vector<std::vector<DrawCommand>> lists;  // the first is the pass itself, the others are groups
    size_t listCount = 0;                         // of those in use; the others keep their memory
    std::vector<uint32_t> open;

    std::vector<DrawCommand>& current() { return lists[open.back()]; }
    uint32_t openList();
    DrawCommand& add(DrawCommand::Kind kind, float order);
    void addFunction(DrawCommand::Kind kind, float order, std::function<void()> function);
    // Room for vertices and indices at the end of the current list, joined to the last command if it's alike.
    DrawCommand& triangles(const DrawOptions& options, size_t vertexCount);
    void clear();
};

struct PixelRect {
    int x = 0, y = 0, width = 0, height = 0;
    PixelRect intersection(const PixelRect& other) const;
};

// What lets fragments through. Each clipping adds one to the stencil where its content may show.
struct Clip {
    enum class Stencil { Test, Add, Subtract };
    Stencil stencil = Stencil::Test;
    int level = 0;  // the stencil's value where drawing happens
    float alphaThreshold = 1;
    std::optional<PixelRect> scissor;
};

// Where drawing goes, and what of it is let through.
struct DrawTarget {
    unsigned framebuffer = 0;
    PixelRect viewport;
    std::vector<Clip> clips{Clip()};
    bool inDepth = false;    // things hide each other by distance
    bool inStencil = false;  // what is being collected is a stencil
};

struct Renderer::State {
    std::unique_ptr<OffscreenContext> context;  // null where the platform owns it

    DrawTarget target;
    // What the player sees.
    int width = 0, height = 0;
    unsigned screen = 0;
    // The same in a context without a window.
    RefPtr<Texture2D> screenPicture;
    std::unique_ptr<Framebuffer> screenBuffer;

    // --- collecting. Passes are kept for their memory.
    std::vector<std::unique_ptr<DrawPass>> passes;
    size_t openPasses = 0;

    // --- drawing
    struct Batch {
        DrawKey key;
        uint32_t firstIndex, indexCount;
    };
    std::vector<PackedVertex> staged;
    std::vector<uint16_t> stagedIndices;
    std::vector<Batch> batches;
    unsigned vertexBuffer = 0, indexBuffer = 0;
    unsigned drawnBatches = 0, lastBatches = 0;
    RefPtr<Texture2D> white;

    DrawPass& pass() { return *passes[openPasses - 1]; }
    DrawPass& openPass(const Camera* camera, const Mat4& projection);
    // Draws what was collected, or forgets it.
    void closePass(bool draws);

    void drawList(DrawPass& pass, uint32_t number);
    void drawInDepth(DrawPass& pass, uint32_t number);
    void stage(const DrawPass& pass, const DrawCommand& command);
    void flush();
    // `applied` is the state that the batch before it has left in the context.
    void drawBatch(const Batch& batch, const ProgramState*& applied);
    void pointAttributes();
    void runCustom(const std::function<void()>& function);
    // Sets everything that a custom command may have changed.
    void restoreContext();
    void applyClip();
    // Adds to or takes from the stencil wherever the current clip lets it.
    void coverWithStencil(Clip::Stencil change, int level);
    void resizeTarget(int newWidth, int newHeight);
    // Depth, stencil and, if one is given, the colour.
    void clear(const std::optional<Color4F>& color);
};

}  // namespace engine
