// The rules of dig-dig.
#pragma once

#include "framework/PZGameLayer.h"

class VK_DigDigMainLayer;

// It lies somewhere on the main window, whose texts it shows.
class VK_DigDigHelp : public PZGameLayer {
public:
    explicit VK_DigDigHelp(const VK_DigDigMainLayer* owner) : m_pMainLayer(owner) {}

    void onEnter() override;

private:
    const VK_DigDigMainLayer* const m_pMainLayer;
};
