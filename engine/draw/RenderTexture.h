// Pictures that nodes are drawn into.
#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "engine/draw/Sprite.h"

namespace engine {

// One pixel a point. Without a graphics context it stays empty.
class RenderTexture : public Node {
public:
    RenderTexture(int width, int height);
    ~RenderTexture() override;
    static RenderTexture* create(int width, int height) { return make<RenderTexture>(width, height); }
    // Nodes visited between the two are drawn into it at `end`, over what is there. The colour is taken as it
    // is, not multiplied by its alpha.
    void begin();
    void beginWithClear(const Color4F& color);
    void end();
    void clear(const Color4F& color);
    // All of it in one call: the node as it looks in its parent.
    void render(Node* node, const Mat4& parentTransform = {});
    // Shows the picture and is one of this node's children. The texture's lowest row comes first, so that a
    // sprite of your own on this texture must be flipped, as this one is.
    Sprite* getSprite() const { return m_sprite; }
    // The callback always comes, on the main thread and never inside the call.
    using SaveCallback = std::function<void(RenderTexture*, bool saved, const std::string& path)>;
    void saveToFile(const std::string& path, SaveCallback done);
    std::optional<Image> newImage();

private:
    struct Drawing;
    int m_width, m_height;
    RefPtr<Sprite> m_sprite;
    std::unique_ptr<Drawing> m_drawing;  // between begin and end
};

}  // namespace engine
