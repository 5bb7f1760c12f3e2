// What the small windows of the referral programme have in common.
#pragma once

#include "framework/PZGameLayer.h"

// A scene file over a dark screen, with a cross that closes it.
class ReferralPrompt : public PZGameLayer {
protected:
    // Returns the panel that holds its parts; null if the art lacks it.
    Node* AddPanel(const char* sceneFile, uint8_t darkness);

    RefPtr<Node> m_pMask, m_pRoot;
};
