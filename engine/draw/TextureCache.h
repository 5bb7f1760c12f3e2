// One texture for each picture file.
#pragma once

#include <functional>
#include <map>
#include <set>
#include <string>

#include "engine/draw/Texture.h"

namespace engine {

// Holds one reference to each texture: a count of 1 says that nobody else uses it.
class TextureCache {
public:
    using Callback = std::function<void(Texture2D*)>;
    static TextureCache* getInstance();

    // Null (and a line in the log, once for each name) if the picture is missing or damaged.
    Texture2D* addImage(const std::string& file);
    // Reads and decodes in the background; the callback always comes, on the main thread and never inside
    // this call.
    void addImageAsync(const std::string& file, Callback done);
    // Forgets who waits for the file, which then isn't loaded any more.
    void unbindImageAsync(const std::string& file);
    // A picture under a name of its own, in place of an earlier one.
    Texture2D* addImage(Image image, const std::string& key);

    // By name or by full path; null if it isn't loaded.
    Texture2D* getTextureForKey(const std::string& key) const;
    void removeTextureForKey(const std::string& key);
    void removeTexture(Texture2D* texture);
    void removeUnusedTextures();
    void removeAllTextures();
    // Reads the file again into the same texture. False if it can't be read; the texture then stays as it
    // was.
    bool reloadTexture(const std::string& file);
    void reloadAllTextures();

private:
    using Textures = std::map<std::string, RefPtr<Texture2D>>;
    struct Loading;
    Textures::const_iterator find(const std::string& key) const;
    Texture2D* keep(const std::string& key, Image image, const std::string& path);
    void answer(const std::string& file, const std::string& key, Loading& loading);
    void reportMissing(const std::string& file);

    Textures m_textures;  // by full path or own name
    // By full path, or by name if there is no such file.
    std::map<std::string, std::shared_ptr<Loading>> m_loading;
    std::set<std::string> m_reported;
};

}  // namespace engine
