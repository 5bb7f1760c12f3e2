#include "framework/PZResourceManage.h"

PZResourceManage* PZResourceManage::sharedResourceManage() {
    static auto* instance = new PZResourceManage;
    return instance;
}

bool PZResourceManage::AddPlist(const std::string& name) {
    Sheet& sheet = m_plists[name];
    if (sheet.users == 0) {
        if (!SpriteFrameCache::getInstance()->addSpriteFramesWithFile(name)) {
            m_plists.erase(name);
            return false;
        }
        sheet.frames = SpriteFrameCache::getInstance()->getSpriteFramesFromFile(name);
        std::erase_if(m_unused, [&](const Unused& unused) { return unused.name == name; });
    }
    ++sheet.users;
    return true;
}

void PZResourceManage::RemovePlist(const std::string& name) {
    const auto found = m_plists.find(name);
    if (found == m_plists.end() || --found->second.users > 0) return;
    const Frames& frames = found->second.frames;
    m_unused.push_back({name, frames.empty() ? name : frames.front()->getTexture()->getPath()});
    m_plists.erase(found);
}

void PZResourceManage::AddTextureNoLoad(const std::string& name) {
    ++m_textures[name];
    std::erase_if(m_unused, [&](const Unused& unused) { return unused.name == name; });
}

void PZResourceManage::RemoveTextureNoLoad(const std::string& name) {
    const auto found = m_textures.find(name);
    if (found == m_textures.end() || --found->second > 0) return;
    m_unused.push_back({name, name});
    m_textures.erase(found);
}

void PZResourceManage::RemoveAllUnusedTexture() {
    std::erase_if(m_unused, [this](Unused& unused) { return Purge(unused); });
}

// Whether it's gone.
bool PZResourceManage::Purge(Unused& unused) {
    SpriteFrameCache::getInstance()->removeSpriteFramesFromFile(unused.name);
    if (m_textures.contains(unused.picture)) return true;  // somebody counts on the picture itself
    TextureCache& textures = *TextureCache::getInstance();
    Texture2D* texture = textures.getTextureForKey(unused.picture);
    const unsigned users = texture ? texture->getReferenceCount() - 1 : 0;
    if (users == 0) {
        textures.removeTexture(texture);
        return true;
    }
    if (!unused.reported) log("%s has %u users after its last screen has left", unused.name.c_str(), users);
    unused.reported = true;
    return false;
}
