/*
 * Keeps loaded skeleton data in a map and puts a new animation node over it for each request. A
 * miss reads the atlas first, because the skeleton is built upon it, and only a success is stored.
 * The map holds one reference to each entry, so a count of 1 tells RemoveUnused that nobody else
 * has the data.
 */
#include "common/animation/SpineCache.h"

#include "framework/RunLater.h"

namespace {

std::string WithoutEnding(const std::string& name, std::string_view ending) {
    return name.ends_with(ending) ? name.substr(0, name.size() - ending.size()) : name;
}

std::string KeyOf(const std::string& skeleton) {
    const std::string name = WithoutEnding(skeleton, ".json");
    // The second ending is tried only if the first changed nothing. "bowl", "bowl.json" and
    // "bowl.skel" all give the key "bowl".
    return name == skeleton ? WithoutEnding(skeleton, ".skel") : name;
}

}  // namespace

std::string SkeletonFileName(const std::string& name) {
    if (name.ends_with(".skel") || name.ends_with(".json")) return name;
    // The binary file wins if both exist. Without it the answer ends in ".json" whether or not
    // that file is there, so a missing skeleton shows only when it is read.
    return name + (FileUtils::getInstance()->isFileExist(name + ".skel") ? ".skel" : ".json");
}

SpineCache* SpineCache::GetInstance() {
    // Never deleted, so the map is not torn down at program exit.
    static auto* instance = new SpineCache;
    return instance;
}

SkeletonAnimation* SpineCache::getSpine(const std::string& atlas, const std::string& skeleton) {
    if (atlas.empty()) return nullptr;
    SkeletonData* data = getSkeletonData(atlas, skeleton.empty() ? atlas : skeleton);
    return data ? SkeletonAnimation::createWithData(data) : nullptr;
}

SkeletonData* SpineCache::getSkeletonData(const std::string& atlas, const std::string& skeleton) {
    // The atlas is no part of the key: once a skeleton is loaded, another atlas name given with it
    // has no effect.
    const auto found = m_mapData.find(KeyOf(skeleton));
    return found == m_mapData.end() ? InitSkeletonData(atlas, skeleton) : found->second.get();
}

SkeletonData* SpineCache::InitSkeletonData(const std::string& atlas, const std::string& skeleton) {
    if (atlas.empty() || skeleton.empty()) return nullptr;
    // One name may serve for both files, so a skeleton's ending is taken off first: "bowl.skel"
    // leads to "bowl.atlas".
    const std::string atlasFile = atlas.ends_with(".atlas") ? atlas : KeyOf(atlas) + ".atlas";
    SkeletonAtlas* pages = SkeletonAtlas::create(atlasFile);
    if (!pages) {
        log("SpineCache: Error reading atlas file %s.", atlasFile.c_str());
        return nullptr;
    }
    const std::string skeletonFile = SkeletonFileName(skeleton);
    std::string error;
    SkeletonData* data = SkeletonData::create(skeletonFile, pages, 1, &error);
    if (!data) {
        log("SpineCache: json error[%s]", error.empty() ? skeletonFile.c_str() : error.c_str());
        return nullptr;
    }
    // An entry that is already there stays and is returned. Calling this directly for a loaded
    // skeleton reads the files again but still answers with the old data.
    return m_mapData.emplace(KeyOf(skeletonFile), data).first->second;
}

std::vector<std::string> SpineCache::getSpineAniName(const SkeletonAnimation* node) const {
    std::vector<std::string> names;
    if (!node) return names;
    for (const SkeletonClip& clip : node->getSkeletonData()->animations) names.push_back(clip.name);
    return names;
}

std::string SpineCache::getAniName(const SkeletonAnimation* node, int index) const {
    const std::vector<std::string> names = getSpineAniName(node);
    // With three animations, 0 to 2 have names, while -1 and 3 give the empty string.
    return index >= 0 && index < static_cast<int>(names.size()) ? names[index] : std::string();
}

float SpineCache::getSpineAniDuration(const SkeletonAnimation* node, const std::string& animation) const {
    const SkeletonClip* clip = node && !animation.empty() ? node->findAnimation(animation) : nullptr;
    return clip ? clip->duration : 0;
}

void SpineCache::ClearOneSpineCache(const std::string& name) {
    m_mapData.erase(WithoutEnding(name, ".json"));
}

void SpineCache::RemoveUnused() {
    // Skeletons that code names keep their pictures, so they go first.
    std::erase_if(m_mapData, [](const auto& entry) { return entry.second->getReferenceCount() == 1; });
    TextureCache::getInstance()->removeUnusedTextures();
}

void SpineCache::RemoveUnusedSoon(Node* node) {
    RunLater(node, 0.3f, [] { GetInstance()->RemoveUnused(); });
}
