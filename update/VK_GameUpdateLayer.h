// How far the download of a new version is.
#pragma once

#include "framework/PZGameLayer.h"

// A bar with the percentage and the megabytes.
class VK_GameUpdateLayer : public PZGameLayer {
public:
    static VK_GameUpdateLayer* create() { return make<VK_GameUpdateLayer>(); }
    void onEnter() override;
    // Bytes. Does nothing off stage.
    void SetUpdateProcess(int done, int total);

private:
    void AddBar(Node* box);

    WeakRef<ProgressTimer> m_pProcessSprite;
    WeakRef<Label> m_pProcessLabel, m_pSizeLabel;
};
