// A shot of a cannon.
#pragma once

#include <array>

#include "script/casual/Pooled.h"
#include "script/casual/SpriteFrameManage.h"

// One, two or three copies of a picture side by side, which the script moves. It comes from CasualObjectPool,
// and goes back when it leaves the stage; its sprites stay for its next life.
class BulletSprite : public Node, public MemChecked<BulletSprite> {
public:
    // Two copies are `addX` apart, the third is `addY` ahead. Several frames are an animation, with `delay`
    // seconds for each. There is at least one of both.
    void Init(const SpriteFrameManage::Frames& frames, int showNum, float delay, int addX, int addY);
    void UpdatePosition(float x, float y, float angle, float scale);
    // Stops and hides its sprites.
    void Reset();

    void onEnter() override;
    void onExit() override;

private:
    Sprite* ChildAt(size_t slot);

    std::array<RefPtr<Sprite>, 3> m_pChild;
};
