// What the pop-ups that ask for a share have in common.
#pragma once

#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// The coins that the player's next share pays; 0 if it pays none.
int DueShareAward();

// Belongs into the middle of the screen. Its host, which may be null, hears the code through CallBackShare.
class SharePopup : public PZGameLayer {
protected:
    // Both close the pop-up. Their places count from the middle of the panel.
    ui::Button* AddShareButton(Node* panel, const char* picture, const char* caption, const Vec2& place);
    void AddCloseButton(Node* panel, const char* picture, const Vec2& place);

    int m_iShareCode = 0;
    WeakListener<IGameBaseCallBack> m_pHost;
};
