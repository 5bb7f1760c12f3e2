// The pictures of a skeleton.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/draw/SpriteFrame.h"

namespace engine {

// Pages of pictures, cut into named regions. A region whose page is missing has its size, but no texture.
class SkeletonAtlas : public Ref {
public:
    // Null if there is no such file, or, with the reason in `error`, if it's damaged.
    static SkeletonAtlas* create(const std::string& atlasFile, std::string* error = nullptr);
    // The files of its pictures, which this doesn't load; none if there is no such atlas.
    static std::vector<std::string> picturesOf(const std::string& atlasFile);
    // Null if there is none of that name.
    SpriteFrame* findRegion(const std::string& name) const;

private:
    void addRegion(Texture2D* page, const std::string& line);

    std::map<std::string, RefPtr<SpriteFrame>> m_regions;
};

}  // namespace engine
