// The small window that invites the player to spend his activity coins.
#pragma once

#include "framework/PZGameLayer.h"

class VK_PopActWindowLayer : public PZGameLayer {
public:
    // Only the pop-up activity has a text.
    explicit VK_PopActWindowLayer(int type) : m_iType(type) {}
    void onEnter() override;

private:
    static void AddLine(Node* background, const std::string& line, const Vec2& place);
    void onBtnGo();
    void onBtnClose();
    void Leave(int action, int report);

    const int m_iType;
};
