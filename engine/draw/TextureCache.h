// One texture for each picture file.
#pragma once

#include <functional>
#include <map>
#include <string>

#include "engine/draw/Texture.h"

namespace engine {

class TextureCache {
public:
    static TextureCache* getInstance();

    // Null (and a line in the log, once for each name) if the picture is missing or damaged.
    Texture2D* addImage(const std::string& file);
    // Reads and decodes on a thread of its own; the callback always comes, on the main thread.
    void addImageAsync(const std::string& file, std::function<void(Texture2D*)> done);
    // Forgets who waits for the file.
    void unbindImageAsync(const std::string& file);
    // A picture under a name of its own.
    Texture2D* addImage(Image image, const std::string& key);

    // By name or by full path; null if it isn't loaded.
    Texture2D* getTextureForKey(const std::string& key) const;
    void removeTextureForKey(const std::string& key);
    void removeTexture(Texture2D* texture);
    void removeUnusedTextures();
    void removeAllTextures();
    // Reads the file again into the same texture.
    bool reloadTexture(const std::string& file);
    // After the graphics context was made anew.
    void reloadAllTextures();

private:
    std::string keyFor(const std::string& file) const;
    std::map<std::string, RefPtr<Texture2D>>                            m_textures;  // by full path or own name
    std::multimap<std::string, std::function<void(Texture2D*)>> m_waiting;
};

}  // namespace engine
