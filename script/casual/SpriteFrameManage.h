// The frames that fish are animated with.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "framework/framework.h"

// A list has the frames of the loaded sheets from number 0 up to the first that is missing. It's built once,
// unless it comes out empty; those who animate with it keep it when it's cleared here.
class SpriteFrameManage {
public:
    using Frames = std::vector<RefPtr<SpriteFrame>>;
    using SharedFrames = std::shared_ptr<const Frames>;  // never null
    static SpriteFrameManage* getInstance();

    // "fish_3_0.png" and onwards for type 3.
    SharedFrames GetFFrames(int fishType);
    void LoadFFrames(int fishType) { GetFFrames(fishType); }
    // The pattern has a placeholder for the number; without one it names a single frame.
    SharedFrames GetStringFrames(const std::string& pattern);
    void ClearAll();

private:
    static SharedFrames Collect(const std::string& pattern);

    std::map<int, SharedFrames> m_byType;
    std::map<std::string, SharedFrames> m_byPattern;
};
