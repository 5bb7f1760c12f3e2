// The view of the fish game.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "script/hosts/ScriptHostView.h"

// The game has its own connections; its main script adds a child "LuaBuyuGame". The view opens the shop and
// the offers for it, and tells it what is bought there.
class LuaBuyuGameView : public ScriptHostView, public IGameBaseCallBack {
public:
    // With what the script's functions are called.
    enum LuaGameViewHandlerType {
        kEnterBackGround = 1,
        kEnterForeGround,
        kCoinsChanged,  // all that the player has now
        kChargeState,   // the state
        kCoinsWanted,   // never called: the script tells its coins with ShowChargeInfo
    };
    // What ShowChargeInfo does. Any other number opens what suits the player.
    enum ChargeKind {
        kShop = 1,
        kOffer,
        kOnlyCoins,
        kAskOffer,              // answers which one is the player's
        kAskHasCharged,         // answers 0 or 1
        kFirstNamedOffer = 11,  // ten more than the offer's type
        kLastNamedOffer = 29,
    };

    LuaBuyuGameView();
    // The newest, or null.
    static LuaBuyuGameView* GetInstance() { return m_gLuaBuyuGameView.get(); }
    void onEnter() override;

    // Coins from 0 on become the player's. `hinted` is 1 if he has followed a hint of the game.
    int ShowChargeInfo(int kind, int64_t coins, int hinted);
    // The state of the cannon, as the lobby's UpdateActGiftInfo takes it.
    std::string GetActInfo(int) const;

    void CallBackEnterBackGround() override { TellScript(kEnterBackGround); }
    void CallBackEnterForeGround() override { TellScript(kEnterForeGround); }
    void CallBackRefreshMoney(int64_t gain) override;
    void CallBackChargeState(int state) override { TellScript(kChargeState, state); }

private:
    void ShowShop();
    void ShowOffer(int type);
    void ShowWhatSuits(bool isHinted);
    // In place of the one of that name.
    void ShowWindow(Node* window, const std::string& name);

    static inline WeakRef<LuaBuyuGameView> m_gLuaBuyuGameView;
};
