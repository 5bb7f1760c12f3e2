// A fish.
#pragma once

#include "script/casual/Pooled.h"
#include "script/casual/SpriteFrameManage.h"
#include "script/casual/TrackFollower.h"

// Shows the frames of its type while it follows a track; the script says when it makes a step. It comes from
// CasualObjectPool, and goes back when it leaves the stage. Its shadow is another one, which the script puts
// on stage too.
class CasualSprite : public Sprite, public TrackFollower, public MemChecked<CasualSprite> {
public:
    // For a new life. The frames aren't empty; the animation shows each for `aniSpeed` steps.
    void InitF(int trackId, bool isShadow, int aniSpeed, uint32_t trackPos, uint32_t lifeFrame,
               SpriteFrameManage::SharedFrames frames);
    void onEnter() override;
    void onExit() override;

    // One step: 0 animates and moves, 1 only animates, 2 only moves.
    void Update(int updateType);
    // 0: it turns with its track. 1 and 2: it stays upright, and is mirrored on its way to the right (1) or
    // to the left (2).
    void LockFace(int mode);
    void PauseAnimation(bool pause) { m_bPauseAnimation = pause; }
    // Below 1 it stands still.
    void SetAniSpeed(int speed) { m_cAniSpeed = static_cast<int8_t>(speed); }

    void SetShadow(CasualSprite* shadow);
    // Null once either of the two has left the stage.
    CasualSprite* GetShadowSprite() const;

    static constexpr int m_iShadowSkewX = -20, m_iShadowSkewY = -60;

private:
    void MoveOnTrack(const Vec2& place, std::optional<float> heading, Move move) override;
    void Animate();

    WeakRef<CasualSprite> m_pShadow, m_pShadowOwner;
    SpriteFrameManage::SharedFrames m_pFrames;
    size_t m_iFrameIndex = 0;
    uint32_t m_iTick = 0;
    bool m_bShadow = false, m_bPauseAnimation = false;
    int8_t m_cAniSpeed = 0, m_cLockFace = 0;
};
