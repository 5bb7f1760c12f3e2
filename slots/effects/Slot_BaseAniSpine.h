// One animation of a skeleton file, by its number.
#pragma once

#include <string>
#include <vector>

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

struct AniSpineSlot {
    std::string name;
    Node* node = nullptr;
};

// Each start replaces the skeleton that it shows, and answers the animation's seconds: 0 if nothing plays, so
// that whoever waits for it goes on at once. A theme's classes that only name an animation are aliases of it.
class Slot_BaseAniSpine : public PZGameLayer {
public:
    // Names are with or without their endings. A negative index plays nothing.
    Slot_BaseAniSpine(const std::string& name, int index) : Slot_BaseAniSpine(name, name, index) {}
    Slot_BaseAniSpine(std::string skeleton, std::string atlas, int index);
    void setFileName(std::string skeleton, std::string atlas);

    virtual void RemoveSpineAni();
    virtual float CallBackAniStart(bool loop);
    // Removes all children, and plays another animation at the usual pace.
    virtual void CallBackAniChange(bool loop, int index);
    virtual float CallBackAniStartBySlot(const std::string& slot, Node* node, bool loop);
    // For events that nothing depends on. No code calls it at present.
    virtual float CallBackAniStartByEvent(TrackEventCallback onEvent, bool loop);
    // With `behind` the skeleton lies under the other children. These starts don't put the skin on.
    virtual float CallBackAniStartByAll(const std::vector<AniSpineSlot>& slots, TrackEventCallback onEvent,
                                        bool loop, bool behind);
    // Once, with steps that come in any case: see RunStages.
    float StartStages(SkeletonStages stages, std::function<void()> done = {});
    // Removes all children, and waits for the next start.
    virtual void ChangeAniIndex(int index);
    // Since a start has found its animation; also after that has ended.
    virtual bool IsPlaying() { return m_bPlaying; }
    virtual void setSkinName(const std::string& name) { m_strSkinName = name; }
    // No code calls it at present.
    virtual void CallBackAniDark(const Color3B& color);
    // Adds a skeleton in the animation's last pose.
    void SetBackAniLastTime();

protected:
    float m_fTimeScale = 1;

private:
    bool CanStart() const { return !m_strJsonName.empty() && m_iAniIndex >= 0; }
    ExSkeletonAnimation* AddAni(int z);
    ExSkeletonAnimation* ReplaceAni(int z);
    float Play(bool loop);

    bool m_bPlaying = false;
    int m_iAniIndex;
    std::string m_strJsonName, m_strAtlasName, m_strSkinName;
    WeakRef<ExSkeletonAnimation> m_pAni;
};

using Slot_BaseAniSpinEffect = Slot_BaseAniSpine;
using Slot_BaseAniCollectJinbi = Slot_BaseAniSpine;

}  // namespace SLOTCOMMON_NS
