// The lights of the 777 machine's cabinet.
#pragma once

#include <array>

#include "slots/online/vu777/machine/Markers.h"

namespace SLOTONLINE_NS {

// One large light over the whole cabinet, which plays one animation at a time; an arrow that points at the
// feature reel; and for respins a blue light and a lamp above and below each reel.
class VU777Zavoda_EffectJiTaiLight : public PZGameLayer {
public:
    void onEnter() override;

    // --- the large light
    // It runs around: so many times but at least once, with that pause in between.
    void PlayLunBoLight(int count, float interval, bool forever);
    // It stops, and the arrow blinks on alone. No code calls it at present.
    void CallBackLunBoLightEnd();
    void PlayLunBoBigLight(int kind);
    // Its first animations are the levels of a series of respins.
    static constexpr int kHighestLevel = 4, kSlowSymbols = 5, kSlowFeature = 6;
    void PlayEffectLight(int animation, bool loop);
    // The last respin has landed at that level.
    void PlayEffectLightEndAni(int level);
    // Ends all of these, and the arrow.
    void RemoveEffectLight();

    void SetJianTouLight(bool loop);

    // --- respins
    void ShowRespinGameLight(bool on);
    // The lamps of a symbol reel, counted from 1, or of all.
    static constexpr int kAllSymbolReels = 0;
    void SetRespinGameLight(bool on, int reel);
    void SetBlueLight(bool on);

private:
    void CallBackLunBoLight(float interval);
    // Answers its seconds.
    float PlayMachineLight(int animation, bool loop = false);
    // With the arrow, if that is there.
    void RepeatEverySecond(int animation);
    SkeletonAnimation* NeedLight(WeakRef<SkeletonAnimation>& light);
    void BlinkArrow(int times);

    WeakRef<VU777Zavoda_AniJiTaiLight> m_pMachineLight;
    WeakRef<SkeletonAnimation> m_pArrowLight, m_pBlueLight;
    std::array<WeakRef<VU777Zavoda_AniIconLight>, 8> m_pReelLights;  // above and below each reel
    WeakRef<Sprite> m_pLightStrip1, m_pLightStrip2;
    int m_iLunBoCount = 0;
    bool m_bLunBoForever = false;
};

}  // namespace SLOTONLINE_NS
