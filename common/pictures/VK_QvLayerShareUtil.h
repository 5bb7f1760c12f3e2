// Pictures of the screen, to be shared.
#pragma once

#include <functional>
#include <string>

#include "framework/framework.h"

// Saves one picture at a time as a PNG file in the writable folder. What becomes of it is up to the caller.
class VK_QvLayerShareUtil {
public:
    using SavedCallback = std::function<void(bool saved, const std::string& path)>;
    using SpriteCallback = std::function<void(Sprite* picture)>;
    static VK_QvLayerShareUtil* getInstance();

    // The whole screen or, as it looks in its parent, the node: the part of the size that lies right of and
    // above the offset. `decorate` may add to that picture before it's saved. An older file of that name is
    // gone at once. While a picture is being saved, nothing happens. The callback may ask for the next one.
    void InitShareLayer(Node* node, const Size& size, const Vec2& offset, const std::string& fileName,
                        const SpriteCallback& decorate, SavedCallback saved, bool wholeScreen);
    bool IsSaving() const { return m_bSaving; }

    // For a host that can't rely on the picture being reported, to be scheduled by it: reports the file as
    // soon as it's there, or the failure at the 600th call. Answers whether it needs to be called again.
    bool ShareUpdate();
    // Lets go of the node, so that the next picture can be taken. This one is still reported until then.
    void RemoveShareLayer();

private:
    void SaveNode(const Size& size, const Vec2& offset, const std::string& path,
                  const SpriteCallback& decorate);
    void End(bool saved, const std::string& path);

    bool m_bSaving = false;
    std::string m_strPath;  // empty once the picture has been reported
    int m_iPollCount = 0;
    RefPtr<Node> m_pShareNode;  // stays until the picture is saved
    SavedCallback m_fnSaved;
};
