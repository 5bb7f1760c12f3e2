// The pop-up that asks the player to share a win.
#pragma once

#include "lobby/gifts/share/SharePopup.h"

// No code opens it at present.
class Comm_AniZhanJiShare : public SharePopup {
public:
    void initAniZhanJiShare(int shareCode, int64_t win, int count, IGameBaseCallBack* host);
    void onEnter() override;

private:
    void AddShine();
    void AddWin(Node* panel) const;

    int64_t m_llWin = 0;
    int m_iCount = 0;
};
