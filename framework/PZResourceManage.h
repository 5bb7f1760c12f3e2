// Counts which sprite sheets and pictures are in use.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "framework/framework.h"

// A sheet is loaded for its first user. When its last one has let go, it goes at the end of the first frame
// in which nothing shows it any more: the next screen may take it over without loading it again. Screens use
// it through PZGameLayer.
class PZResourceManage {
public:
    static PZResourceManage* sharedResourceManage();

    // False if the sheet or its picture is missing or damaged; there's nothing to remove then.
    bool AddPlist(const std::string& name);
    void RemovePlist(const std::string& name);
    // Counts the use of a picture that the caller loads.
    void AddTextureNoLoad(const std::string& name);
    void RemoveTextureNoLoad(const std::string& name);

    // After each frame.
    void RemoveAllUnusedTexture();

private:
    using Frames = std::vector<RefPtr<SpriteFrame>>;
    struct Sheet {
        int users = 0;
        Frames frames;  // kept, so that nobody clears them away as unused
    };
    struct Unused {
        std::string name;
        std::string picture;  // the sheet's, or the name itself
        bool reported = false;
    };
    bool Purge(Unused& unused);

    std::map<std::string, Sheet> m_plists;
    std::map<std::string, int> m_textures;  // users
    std::vector<Unused> m_unused;           // in the order in which their last users let go
};
