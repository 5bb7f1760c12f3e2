// Skeletons that were loaded once and are shared by all animations that show them.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "framework/framework.h"

// A skeleton is known by its name without ".json" or ".skel". Whoever shows it keeps it alive, so clearing
// the cache harms nobody.
class SpineCache {
public:
    static SpineCache* GetInstance();

    // A new node over the shared data; null if there is no atlas name or the files can't be read. Without a
    // skeleton name that is the atlas's.
    SkeletonAnimation* getSpine(const std::string& atlas, const std::string& skeleton = {});
    // Null if the files can't be read; the next call then tries again.
    SkeletonData* getSkeletonData(const std::string& atlas, const std::string& skeleton);
    SkeletonData* getSkeletonData(const std::string& name) { return getSkeletonData(name, name); }
    // Reads the files: "name.atlas", and "name.skel" or else "name.json".
    SkeletonData* InitSkeletonData(const std::string& atlas, const std::string& skeleton);
    SkeletonData* InitSkeletonData(const std::string& name) { return InitSkeletonData(name, name); }

    // In file order; empty without a node.
    std::vector<std::string> getSpineAniName(const SkeletonAnimation* node) const;
    // Empty if there is no animation of that index.
    std::string getAniName(const SkeletonAnimation* node, int index) const;
    // Seconds; 0 if there is no such animation.
    float getSpineAniDuration(const SkeletonAnimation* node, const std::string& animation) const;

    void ClearOneSpineCache(const std::string& name);
    void ClearCache() { m_mapData.clear(); }
    // The skeletons that nobody shows any more, and all such pictures.
    void RemoveUnused();
    // The same a moment after the node has taken a game's screens off stage.
    static void RemoveUnusedSoon(Node* node);
    size_t Count() const { return m_mapData.size(); }

private:
    std::map<std::string, RefPtr<SkeletonData>> m_mapData;
};

// The skeleton's file for a name with or without its ending.
std::string SkeletonFileName(const std::string& name);
