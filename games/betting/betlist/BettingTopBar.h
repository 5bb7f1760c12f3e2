// The top edge of a betting game: the player's coins, the delay of the network, and the way to the menu.
#pragma once

#include "common/DelayIcon.h"
#include "games/betting/betlist/CountingCoins.h"

namespace ns_bgame_qv_game {

// Each game's bar adds the parts when it enters. Any touch that reaches it closes the menu.
class BettingTopBar : public PZGameLayer {
public:
    void initGameTopLayer(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;
    void onExit() override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;

    virtual void setMoney(int64_t coins) { m_pMoney->Show(coins); }
    // Counts up to so many.
    void addMoneyAni(int64_t coins) { m_pMoney->RunTo(coins); }
    void SetNetTime(int milliseconds) { m_pDelay->SetNetTime(milliseconds); }
    // Closes the menu, too.
    void SetBtnEnable(bool enabled);
    void CloseGameMenu() { Drop(m_pMenu); }

protected:
    // It's placed, and isn't anybody's child yet.
    virtual Node* CreateMenu() = 0;

    void AddMoney(Node* plate, Label* label, const Vec2& place, float width, float margin);
    void AddShopButton(Node* plate, const std::string& frame, const Vec2& place);
    void AddMenuButton(const std::string& frame, const Vec2& place);
    void AddDelayIcon(const DelayIconLook& look, const Vec2& place);

    ViewRef m_pCallBack;

private:
    void OnBtnAddMoney();
    void OnBtnGameMenu();

    RefPtr<CountingCoins> m_pMoney;
    RefPtr<DelayIcon> m_pDelay;
    RefPtr<ui::Button> m_pBtnMenu, m_pBtnAddMoney;
    RefPtr<Node> m_pMenu;  // while it's open
};

// A menu's button for music and effects together. `onSwitchedOn` starts the game's music again.
ui::Button* PutSoundSwitch(Node* menu, const char* onFrame, const char* offFrame, const Vec2& place,
                           std::function<void()> onSwitchedOn);

}  // namespace ns_bgame_qv_game
