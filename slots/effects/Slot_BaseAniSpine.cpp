/*
 * Plays one animation of a skeleton, chosen by index, and builds a new skeleton for each start.
 * The starts go through ReplaceAni, which removes the old skeleton and remembers the new one, and
 * Play then runs the animation and answers its length. Names, index, pace and skin are kept
 * between starts and are read when the next one comes.
 */
#include "slots/effects/Slot_BaseAniSpine.h"

namespace SLOTCOMMON_NS {

Slot_BaseAniSpine::Slot_BaseAniSpine(std::string skeleton, std::string atlas, int index)
    : m_iAniIndex(index) {
    setFileName(std::move(skeleton), std::move(atlas));
}

void Slot_BaseAniSpine::setFileName(std::string skeleton, std::string atlas) {
    // An empty atlas name clears the skeleton's name too, and CanStart then fails. The comparison
    // below uses m_strJsonName because `skeleton` has been moved from; equal names leave the atlas
    // name empty.
    m_strJsonName = atlas.empty() ? std::string() : std::move(skeleton);
    m_strAtlasName = atlas == m_strJsonName ? std::string() : std::move(atlas);
}

void Slot_BaseAniSpine::RemoveSpineAni() {
    if (Node* old = std::exchange(m_pAni, nullptr).get()) old->removeFromParent();
}

ExSkeletonAnimation* Slot_BaseAniSpine::AddAni(int z) {
    ExSkeletonAnimation* skeleton = CreateSkeleton(m_strJsonName, {}, m_strAtlasName);
    skeleton->setTimeScale(m_fTimeScale);
    addChild(skeleton, z);
    return skeleton;
}

ExSkeletonAnimation* Slot_BaseAniSpine::ReplaceAni(int z) {
    RemoveSpineAni();
    m_pAni = AddAni(z);
    if (Clip(m_iAniIndex).In(m_pAni.get())) m_bPlaying = true;
    return m_pAni.get();
}

float Slot_BaseAniSpine::Play(bool loop) {
    PlayMotion(m_pAni.get(), loop ? Motion{.loop = m_iAniIndex} : Motion{.once = m_iAniIndex});
    return SecondsOf(m_pAni.get(), m_iAniIndex);
}

float Slot_BaseAniSpine::CallBackAniStart(bool loop) {
    if (!CanStart()) return 0;
    ExSkeletonAnimation* skeleton = ReplaceAni(0);
    // Each start makes a new skeleton, so the skin has to be put on again before the animation
    // plays.
    if (!m_strSkinName.empty()) skeleton->setSkin(m_strSkinName);
    return Play(loop);
}

void Slot_BaseAniSpine::CallBackAniChange(bool loop, int index) {
    // The call names this class, so a subclass's ChangeAniIndex isn't run here, though its
    // CallBackAniStart is. The pace must be reset before the start, since AddAni copies it to the
    // skeleton.
    Slot_BaseAniSpine::ChangeAniIndex(index);
    m_fTimeScale = 1;
    CallBackAniStart(loop);
}

void Slot_BaseAniSpine::ChangeAniIndex(int index) {
    removeAllChildren();
    m_pAni = nullptr;
    m_bPlaying = false;
    m_iAniIndex = index;
}

float Slot_BaseAniSpine::CallBackAniStartBySlot(const std::string& slot, Node* node, bool loop) {
    return CallBackAniStartByAll({{slot, node}}, {}, loop, true);
}

float Slot_BaseAniSpine::CallBackAniStartByEvent(TrackEventCallback onEvent, bool loop) {
    return CallBackAniStartByAll({}, std::move(onEvent), loop, true);
}

float Slot_BaseAniSpine::CallBackAniStartByAll(const std::vector<AniSpineSlot>& slots,
                                               TrackEventCallback onEvent, bool loop, bool behind) {
    if (!CanStart()) return 0;
    // Depth -1 puts the skeleton under children added at 0. Entries without a node are passed
    // over.
    ExSkeletonAnimation* skeleton = ReplaceAni(behind ? -1 : 0);
    for (const AniSpineSlot& slot : slots)
        if (slot.node) AttachToSlot(skeleton, slot.name, slot.node);
    const float seconds = Play(loop);
    skeleton->setEventListener(std::move(onEvent));
    return seconds;
}

float Slot_BaseAniSpine::StartStages(SkeletonStages stages, std::function<void()> done) {
    ExSkeletonAnimation* skeleton = ReplaceAni(-1);
    const float seconds = SecondsOf(skeleton, m_iAniIndex);
    RunStages(skeleton, {m_iAniIndex}, std::move(stages), std::move(done));
    return seconds;
}

void Slot_BaseAniSpine::CallBackAniDark(const Color3B& color) {
    if (m_pAni) m_pAni->setColor(color);
}

void Slot_BaseAniSpine::SetBackAniLastTime() {
    if (!CanStart()) return;
    // This skeleton isn't kept in m_pAni, so RemoveSpineAni leaves it alone and a later start adds
    // its own beside it. ChangeAniIndex removes it with the other children.
    ExSkeletonAnimation* skeleton = AddAni(0);
    skeleton->update(PlayMotion(skeleton, {m_iAniIndex}));
}

}  // namespace SLOTCOMMON_NS
