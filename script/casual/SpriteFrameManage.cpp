/*
 * Gathers animation frames from the sprite frame cache and keeps the lists by type or pattern.
 * Both getters build through Collect, and try again while a list is empty, so that sheets loaded
 * later are found. Callers share the list they get.
 */
#include "script/casual/SpriteFrameManage.h"

#include "framework/FormatText.h"

SpriteFrameManage* SpriteFrameManage::getInstance() {
    static auto* instance = new SpriteFrameManage;
    return instance;
}

SpriteFrameManage::SharedFrames SpriteFrameManage::Collect(const std::string& pattern) {
    auto frames = std::make_shared<Frames>();
    // Without a placeholder both texts are the same, and the loop would find that one frame for
    // ever.
    const bool counts = FormatText(pattern, 0) != FormatText(pattern, 1);
    while (SpriteFrame* frame =
               SpriteFrameCache::getInstance()->findSpriteFrame(FormatText(pattern, frames->size()))) {
        frames->emplace_back(frame);
        if (!counts) break;
    }
    return frames;
}

SpriteFrameManage::SharedFrames SpriteFrameManage::GetFFrames(int fishType) {
    SharedFrames& frames = m_byType[fishType];
    // The doubled percent sign leaves a placeholder for Collect: type 3 gives "fish_3_%d.png".
    if (!frames || frames->empty()) frames = Collect(FormatText("fish_%d_%%d.png", fishType));
    return frames;
}

SpriteFrameManage::SharedFrames SpriteFrameManage::GetStringFrames(const std::string& pattern) {
    SharedFrames& frames = m_byPattern[pattern];
    if (!frames || frames->empty()) frames = Collect(pattern);
    return frames;
}

void SpriteFrameManage::ClearAll() {
    m_byType.clear();
    m_byPattern.clear();
}
