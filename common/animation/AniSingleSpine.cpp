/*
 * Completes the file names when they are set, but builds the skeleton node only when the start
 * call comes. It then plays the animation of the given index on track 0 and lets a delay action on
 * this node count down its length. A start that finds nothing to play goes through the same
 * countdown, so the end is still reported.
 */
#include "common/animation/AniSingleSpine.h"

#include "common/animation/SpineCache.h"

AniSingleSpine::AniSingleSpine(const std::string& skeleton, const std::string& atlas, int animation)
    : m_iAniIndex(animation) {
    setFileName(skeleton, atlas);
}

void AniSingleSpine::setFileName(const std::string& skeleton, const std::string& atlas) {
    // Clearing first means that a call with one empty name also forgets the former pair.
    m_strSkeleton.clear();
    m_strAtlas.clear();
    if (skeleton.empty() || atlas.empty()) return;
    m_strSkeleton = SkeletonFileName(skeleton);
    m_strAtlas = atlas.ends_with(".atlas") ? atlas : atlas + ".atlas";
}

float AniSingleSpine::ShowSkeleton() {
    constexpr float kNothingToPlay = 0.05f;
    if (m_strSkeleton.empty() || m_iAniIndex < 0) return kNothingToPlay;
    SpineCache* cache = SpineCache::GetInstance();
    SkeletonAnimation* skeleton = cache->getSpine(m_strAtlas, m_strSkeleton);
    if (!skeleton) return kNothingToPlay;
    addChild(skeleton);
    skeleton->setTimeScale(m_fTimeScale);
    const TrackEntry* entry = skeleton->setAnimation(0, cache->getAniName(skeleton, m_iAniIndex), false);
    if (!entry) return kNothingToPlay;
    const float duration = entry->animation->duration;
    skeleton->update(0);
    return duration;
}

void AniSingleSpine::CallBackAniStart() {
    constexpr float kSlowest = 0.005f;
    if (m_bStart) return;
    AniActionBase::CallBackAniStart();
    // Has to come before ShowSkeleton, which hands the scale to the skeleton, and before the
    // division: 3 seconds at a scale of 1.5 make 2.
    if (m_fTimeScale <= kSlowest) m_fTimeScale = 1;
    m_fTotalTime = ShowSkeleton() / m_fTimeScale;
    runAction(
        Sequence::create(DelayTime::create(m_fTotalTime), CallFunc::create([this] { CallFuncActionEnd(); })));
}
