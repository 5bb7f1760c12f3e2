// The chat panel of the seated tables.
#pragma once

#include <array>

#include "common/IGameBaseCallBack.h"
#include "common/PZTwoBtn.h"
#include "framework/PZGameLayer.h"

// Two tabs, animated faces and the game's phrases. It hands what the player chooses to the game, which sends
// it, and closes; so does a touch beside it. It opens with the tab that was used last.
class Chat_UI : public PZGameLayer {
public:
    // The host must outlive the panel.
    static Chat_UI* CreateView(IGameBaseCallBack* host) { return make<Chat_UI>(host); }
    explicit Chat_UI(IGameBaseCallBack* host) : m_pCallBack(host) {}

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

    void CallBackSendFace(int face);
    void CallBackSendChatStr(int number, const std::string& text);
    // The lines between rows (1) and columns.
    std::string OnGetLinePngFileName(int kind) const;

private:
    struct Tab {
        WeakRef<PZTwoBtn> button;
        WeakRef<PZGameLayer> view;
    };
    void AddTab(int tab, float y, int icon, int selectedIcon);
    void AddView(int tab, PZGameLayer* view, const Vec2& place);
    void ShowCurView(int tab);
    void Close();

    IGameBaseCallBack* const m_pCallBack;
    WeakRef<Sprite> m_pFrame;
    std::array<Tab, 2> m_tabs;
};
