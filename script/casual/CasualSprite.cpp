/*
 * Animates a fish or its shadow and moves it along its track. InitF has to run before any Update,
 * since the animation needs its frames. Update counts a tick, may change the picture and may make
 * a step, whose place comes back through MoveOnTrack. Leaving the stage cuts the link to the
 * shadow and returns the sprite to the pool.
 */
#include "script/casual/CasualSprite.h"

#include "script/casual/CasualObjectPool.h"

void CasualSprite::InitF(int trackId, bool isShadow, int aniSpeed, uint32_t trackPos, uint32_t lifeFrame,
                         SpriteFrameManage::SharedFrames frames) {
    constexpr uint8_t kShadowOpacity = 130;
    m_pShadow = m_pShadowOwner = nullptr;
    m_pFrames = std::move(frames);
    m_iFrameIndex = m_iTick = 0;
    m_bShadow = isShadow;
    m_bPauseAnimation = false;
    m_cLockFace = 0;
    SetAniSpeed(aniSpeed);
    setSpriteFrame(m_pFrames->front());
    ResetSprite(*this);
    if (isShadow) {
        setColor(Color3B::BLACK);
        setOpacity(kShadowOpacity);
    }
    // Comes last, because it can already call MoveOnTrack, which reads the shadow flag and the
    // face lock set above.
    BeginTrack(trackId, trackPos, lifeFrame);
}

void CasualSprite::onEnter() {
    Sprite::onEnter();
    if (isRunning()) CasualObjectPool::getInstance()->RemoveAddingSprite(this);
}

void CasualSprite::onExit() {
    Sprite::onExit();
    m_pShadow = m_pShadowOwner = nullptr;
    removeAllChildren();
    CasualObjectPool::getInstance()->ReturnCasualSprite(this);
}

void CasualSprite::SetShadow(CasualSprite* shadow) {
    m_pShadow = shadow;
    shadow->m_pShadowOwner = this;
}

// A shadow that has gone back to the pool may be another fish by now.
CasualSprite* CasualSprite::GetShadowSprite() const {
    return m_pShadow && m_pShadow->m_pShadowOwner == this ? m_pShadow.get() : nullptr;
}

void CasualSprite::Update(int updateType) {
    ++m_iTick;
    if (updateType == 0 || updateType == 1) Animate();
    // Without a track even type 1 makes a step, so that its life still runs out.
    if (updateType == 0 || updateType == 2 || !HasTrack()) MakeStep();
}

void CasualSprite::Animate() {
    // With a speed of 3 the picture changes at ticks 3, 6 and 9.
    if (m_bPauseAnimation || m_cAniSpeed < 1 || m_iTick % m_cAniSpeed != 0) return;
    const size_t next = (m_iFrameIndex + 1) % m_pFrames->size();
    if (std::exchange(m_iFrameIndex, next) != next) setSpriteFrame((*m_pFrames)[next]);
}

void CasualSprite::LockFace(int mode) {
    setRotation(0);
    m_cLockFace = static_cast<int8_t>(mode);
}

void CasualSprite::MoveOnTrack(const Vec2& place, std::optional<float> heading, Move move) {
    const Vec2 target = m_bShadow ? place + Vec2(m_iShadowSkewX, m_iShadowSkewY) : place;
    const bool mirrors = move == Move::kToPoint && (m_cLockFace == 1 || m_cLockFace == 2);
    // Compares with the old place, so it has to run before setPosition. A move straight up or down
    // keeps the mirroring as it was.
    if (mirrors && target.x != getPositionX()) setFlippedX((target.x > getPositionX()) == (m_cLockFace == 1));
    if (heading && (m_cLockFace == 0 || move == Move::kByHand)) setRotation(*heading);
    setPosition(target);
}
