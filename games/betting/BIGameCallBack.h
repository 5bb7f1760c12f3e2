// What the widgets of a betting game ask of its view.
#pragma once

#include "common/IGameBaseCallBack.h"

namespace ns_bgame_qv_game {

// Each game numbers the kinds of CallBackGameAni itself; these two mean the same in all of them.
inline constexpr int kAniShowUnlockPage = 1, kAniGoShopping = 8;

class BIGameCallBack : public IGameBaseCallBack {
public:
    // What CallBackIfCanSendQuickChat answers.
    enum ChatPermit { kChatRefused = 0, kChatAllowed = 1, kChatAllowedWithTip = 2 };

    virtual void CallBackRecordCard(int, int) {}
    virtual void CallBackGameStart() {}
    virtual void CallBackQuitGame() {}
    virtual void CallBackChangeTable(int) {}
    virtual void CallBackStandUp() {}
    virtual void CallBackShowRule() {}
    virtual void CallBackCloseRule() {}
    // The chat's flying texts: shows them as the player has chosen, or fades them out.
    virtual void CallBackShowDanMu(int) {}
    virtual void CallBackFoceCloseDanMu() {}
    virtual void CallBackShowAwardChange() {}
    virtual void CallBackGameEndAuto(int flag) {}
    virtual void CallBackSitDown(int, int) {}
    virtual void CallBackGetSendCard() {}
    virtual void CallBackSendFaceAni(int face, int target) {}
    virtual void CallBackShowPlayerDetails(int seat, bool own) {}
    virtual void CallBackContinue() {}
    virtual void CallBackTimeOut(int, int) {}
    virtual void CallBackQuickGame(int) {}
    virtual void CallBackShowHistoryInfo() {}
    // The place is an area or a bet slot. The second one bets what the player has chosen for it.
    virtual void CallBackBetReq(int place, int64_t amount) {}
    virtual void CallBackAuto(int place) {}
    virtual void CallBackDoubleBetReq() {}
    virtual void CallBackShowCardAniEnd() {}
    virtual void CallBackShowSpecialCardAni(int) {}
    virtual void CallBackShowChargeLayer() {}
    virtual void CallBackShowSimpleTips(const std::string& text, int, int) {}
    virtual void CallBackResultLayerClose() {}
    virtual void CallBackIfCanSendQuickChat(int& permit, std::string& tip) {}
};

}  // namespace ns_bgame_qv_game
