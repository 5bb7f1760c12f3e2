/*
 * Gives out one texture for each picture file, loaded at once or in the background. Both ways look
 * in m_textures first and file a new texture there through keep(). Background requests for the
 * same picture share one Loading, which goes from addImageAsync through the job to answer(); the
 * job itself touches only that Loading, not the maps.
 */
#include "engine/draw/TextureCache.h"

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "engine/files/FileUtils.h"
#include "engine/text/Font.h"

namespace engine {
namespace {

std::string fullPath(const std::string& file) { return FileUtils::getInstance()->fullPathForFilename(file); }

}  // namespace

// A picture that the background reads, and who waits for it.
struct TextureCache::Loading {
    std::vector<Callback> callbacks;
    // Atomic because unbindImageAsync may clear it while the background reads it.
    std::atomic<bool> isWanted = true;
    std::optional<Image> image;
};

TextureCache* TextureCache::getInstance() {
    static auto* instance = new TextureCache;
    return instance;
}

void TextureCache::reportMissing(const std::string& file) {
    if (m_reported.insert(file).second) log("picture %s is missing or damaged", file.c_str());
}

Texture2D* TextureCache::keep(const std::string& key, Image image, const std::string& path) {
    RefPtr<Texture2D>& texture = m_textures[key];
    texture = RefPtr<Texture2D>::adopt(new Texture2D(std::move(image), path));
    return texture;
}

Texture2D* TextureCache::addImage(const std::string& file) {
    // The name as given also finds pictures kept under a name of their own, and spares looking up
    // the path.
    if (const auto known = m_textures.find(file); known != m_textures.end()) return known->second;
    const std::string path = fullPath(file);
    if (const auto known = m_textures.find(path); known != m_textures.end()) return known->second;
    std::optional<Image> image = path.empty() ? std::nullopt : Image::load(path);
    if (image) return keep(path, std::move(*image), path);
    reportMissing(file);
    return nullptr;
}

Texture2D* TextureCache::addImage(Image image, const std::string& key) {
    return keep(key, std::move(image), {});
}

void TextureCache::addImageAsync(const std::string& file, Callback done) {
    const std::string path = fullPath(file);
    const std::string key = path.empty() ? file : path;
    std::shared_ptr<Loading>& known = m_loading[key];
    const bool underWay = known != nullptr;
    if (!underWay) known = std::make_shared<Loading>();
    known->callbacks.push_back(std::move(done));
    if (underWay) return;
    // Decided here because the background must not read m_textures. The job runs even with nothing
    // to load, so that the answer comes later in that case too.
    const bool needed = !path.empty() && !getTextureForKey(path);
    Background::run(
        [loading = known, path, needed] {
            if (needed && loading->isWanted) loading->image = Image::load(path);
        },
        [this, loading = known, file, key] {
            // A load that was called off must not get to answer(), which would erase a newer
            // request under the same key.
            if (loading->isWanted) answer(file, key, *loading);
        });
}

void TextureCache::answer(const std::string& file, const std::string& key, Loading& loading) {
    // Erased before the callbacks run: one that asks for this picture again then starts a new
    // Loading instead of growing the list that is being walked.
    m_loading.erase(key);
    // Held here in case a callback removes it from the cache. One that was loaded meanwhile is
    // used instead of the decoded image.
    RefPtr<Texture2D> texture = getTextureForKey(key);
    if (!texture && loading.image) texture = keep(key, std::move(*loading.image), key);
    if (!texture) texture = addImage(file);  // removed meanwhile, or missing
    for (const Callback& callback : loading.callbacks) {
        if (callback) callback(texture);
    }
}

void TextureCache::unbindImageAsync(const std::string& file) {
    // A request is filed under the path, or under the name if no file was found.
    for (const std::string& key : {file, fullPath(file)}) {
        const auto loading = m_loading.extract(key);
        if (loading) loading.mapped()->isWanted = false;
    }
}

TextureCache::Textures::const_iterator TextureCache::find(const std::string& key) const {
    const auto found = m_textures.find(key);
    return found != m_textures.end() ? found : m_textures.find(fullPath(key));
}

Texture2D* TextureCache::getTextureForKey(const std::string& key) const {
    const auto found = find(key);
    return found != m_textures.end() ? found->second.get() : nullptr;
}

void TextureCache::removeTextureForKey(const std::string& key) {
    const auto found = find(key);
    if (found != m_textures.end()) m_textures.erase(found);
}

void TextureCache::removeTexture(Texture2D* texture) {
    std::erase_if(m_textures, [texture](const auto& entry) { return entry.second == texture; });
}

void TextureCache::removeUnusedTextures() {
    // Fonts go first, so that textures they let go of are caught below. Sprite frames hold their
    // texture too, so unused ones have to leave SpriteFrameCache before this call.
    Font::removeUnused();
    std::erase_if(m_textures, [](const auto& entry) { return entry.second->getReferenceCount() == 1; });
}

// Loads under way aren't called off and still file their textures afterwards.
void TextureCache::removeAllTextures() { m_textures.clear(); }

bool TextureCache::reloadTexture(const std::string& file) {
    Texture2D* texture = getTextureForKey(file);
    if (!texture) return addImage(file) != nullptr;
    std::optional<Image> image = texture->getPath().empty() ? std::nullopt : Image::load(texture->getPath());
    // Unlike updateWith, this leaves the path, so the texture still belongs to its file.
    if (image) texture->setPixels(std::move(*image));
    return image.has_value();
}

void TextureCache::reloadAllTextures() {
    // Each key is found, so reloadTexture doesn't get to addImage, which could change the map
    // during the loop.
    for (const auto& [key, texture] : m_textures) reloadTexture(key);
}

}  // namespace engine
