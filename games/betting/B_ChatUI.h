// The chat window of the betting games.
#pragma once

#include <array>

#include "app/table/Chat_HistoryUI.h"
#include "app/table/Chat_QuickTextUI.h"
#include "common/PZTwoBtn.h"
#include "games/betting/B_ChatData.h"
#include "games/betting/BettingParts.h"

namespace ns_bgame_qv_game {

using B_ChatQuickTextUI = Chat_QuickTextUI;

// The quick texts of B_ChatData, in the look of its game type. It hands the chosen one to the game, if that
// allows it; a touch beside it closes it. Derived windows may add the other two views, and tabs.
class B_ChatUI : public PZGameLayer {
public:
    enum View { kFirstView, kQuickTexts, kHistory, kViews };

    static B_ChatUI* CreateView(BIGameCallBack* owner) { return make<B_ChatUI>(owner); }
    explicit B_ChatUI(BIGameCallBack* owner) : m_pCallBack(owner) {}
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

    void ShowCurView(int view);
    // No code calls it at present.
    void CallBackBtnSelected(const PZTwoBtn* tab);
    void CallBackSendChatStr(const B_ChatTextInfo& text);
    void CallBackSendFace(int face);
    void SetReceiveChatInfo(const B_HistoryChat& line);
    static void ReplaceSensitiveText(std::string& text) {
        text = B_ChatData::GetInstance()->HideSensitiveText(text);
    }

protected:
    virtual void AddElements();
    void OnBtnClose();

    std::array<WeakRef<PZGameLayer>, kViews> m_pViews;
    std::array<WeakRef<PZTwoBtn>, kViews> m_pTabBtns;
    WeakRef<Node> m_pBg;
    int m_iKeepOpen = 0;  // touches beside it don't close it

private:
    const ViewRef m_pCallBack;
};

}  // namespace ns_bgame_qv_game
