// The animated faces of the chat panel, three in a row.
#pragma once

#include "framework/PZGameLayer.h"

class Chat_UI;

// Belongs to the panel, which it tells the face that was touched.
class Chat_FaceUI : public PZGameLayer {
public:
    explicit Chat_FaceUI(Chat_UI* panel) : m_pPanel(panel) {}
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

private:
    void AddLine(int kind, const Vec2& place);

    Chat_UI* const m_pPanel;
};
