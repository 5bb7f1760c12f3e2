// The picture that explains how tickets become prizes.
#pragma once

#include "framework/PZGameLayer.h"

// Its button closes it, and so does a touch beside the picture.
class VK_QvAwardChangeGuideLayer : public PZGameLayer {
public:
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event*) override;
    void onBtnConfirm();

private:
    WeakRef<Node> m_pPicture;
};
