// What lies above every seated table: the buttons for the menu and the chat, and the clock before a hand.
#pragma once

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"

namespace ns_agame_qv_game {

class A_GameMenu;

// The view of the game owns it and is its host. It stands at the middle of the scene.
class A_GameTopLayer : public PZGameLayer {
public:
    static A_GameTopLayer* create() { return make<A_GameTopLayer>(); }
    A_GameTopLayer();
    ~A_GameTopLayer() override;
    // That of the present table, or one that belongs to nobody and does nothing.
    static A_GameTopLayer* sharedAGameTopLayer();

    void initAGameTopLayer(IGameCallBack* host) { m_pCallBack = host; }
    // Which buttons there will be. The chat's is hidden until ShowChatBtn.
    void initBtnInfo(bool menu, bool chat);
    void onEnter() override;
    void onExit() override;
    // Any touch beside them closes the menu and the chat.
    bool onTouchBegan(Touch* touch, Event* event) override;
    void OnTimer(int id) override;

    void CloseChatFaceUI();
    void CloseGameMenu();
    void ShowChatBtn(bool show);
    void ShowGameMenuBtn(bool show);
    // A button of the game's own, whose click closes the menu.
    void AddCommonBtn(ui::Button* button, const std::string& name);

    // Counts down and then starts the hand, with a clock from 3 seconds up. 0 stops it; else a clock that
    // runs goes on as it is.
    void SetGameStartTime(int seconds);
    void OneGameReset() { SetGameStartTime(0); }
    void ShowWaitingOthers(bool show);

private:
    ui::Button* AddButton(const std::string& picture, const Vec2& offset, void (A_GameTopLayer::*onClick)());
    void OnBtnGameMenu();
    void OnBtnGameChat();
    void OnBtnCommon();
    // What every button does first.
    void Press();
    // Adds what opens from a button, at a place seen from the middle.
    void AddPanel(Node* panel, const Vec2& offset, int zOrder);
    static Vec2 PlaceOf(const Vec2& offset);
    void ShowClock();
    void ShowNumber(float settleSeconds);

    static inline A_GameTopLayer* g_pAGameTopLayer = nullptr;

    bool m_bMenuBtn = true, m_bChatBtn = true;
    IGameCallBack* m_pCallBack = nullptr;
    WeakRef<A_GameMenu> m_pGameMenu;
    WeakRef<ui::Button> m_pChatBtn;
    int m_iStartTime = 0;  // seconds
    WeakRef<Sprite> m_pClock;
    WeakRef<Label> m_pClockNumber;
};

}  // namespace ns_agame_qv_game
