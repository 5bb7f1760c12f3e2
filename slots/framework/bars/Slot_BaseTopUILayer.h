// The bar above the reels: the player's coins, activity coins, the connection and the menu.
#pragma once

#include <cstdint>

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;
class Slot_BaseTopMenu;

// Its origin is the middle of the screen's upper edge.
class Slot_BaseTopUILayer : public PZGameLayer {
public:
    static Slot_BaseTopUILayer* create(Slot_BaseMainUILayer* screen) {
        return make<Slot_BaseTopUILayer>(screen);
    }
    explicit Slot_BaseTopUILayer(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    void update(float seconds) override;

    virtual void setMoney(int64_t money);
    virtual void addMoney(int64_t amount, int = 0);  // counts up
    virtual void setActCoin(int coins);
    virtual void addActCoin(int coins);
    // In the last two states buttons only make the bar flash; with kBroken the menu still opens.
    enum Status { kIdle = 2, kSpinning = 3, kBroken = 4 };
    virtual void setBtnStatus(int status);
    virtual int getBtnStatus() { return m_iBtnStatus; }
    virtual void setGuideWithID(int id, int step);
    virtual void CallBackTopMenu(int choice);
    virtual void CreateJbdjIcon();
    virtual void RefreshJbdjIcon();
    virtual void RefreshNetTest(int milliseconds);
    virtual void CallShowColor() { showColor(); }

protected:
    virtual void CreateMenuLayer();
    virtual void CheckShowActTips();
    virtual void ShowActCoinTips();
    virtual void OnBtnAct(Ref*);
    virtual void updateActCoin(float);
    virtual void OnClickBtn(Ref* sender);
    virtual void showColor();
    virtual void hideColor(float);
    virtual void createGuide();
    virtual void removeGuide();

    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    int m_iBtnStatus = 0;
};

}  // namespace SLOTCOMMON_NS
