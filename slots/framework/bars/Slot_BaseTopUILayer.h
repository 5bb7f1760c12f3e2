// The bar above the reels: the player's coins, activity coins, the connection and the menu.
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "common/CountUp.h"
#include "framework/PZGameLayer.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;
class Slot_BaseTopMenu;

// Its origin is the middle of the screen's upper edge. What a button does is the main screen's business.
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
    // Shows the activity coins if the server gives any. Once they are shown, only addActCoin changes them.
    virtual void setActCoin(int coins);
    virtual void addActCoin(int coins);  // counts up

    // What mayn't be done makes the bar flash: while spinning that is everything, with a broken connection
    // all but the menu.
    enum Status { kIdle = 2, kSpinning = 3, kBroken = 4 };
    virtual void setBtnStatus(int status);
    virtual int getBtnStatus() { return m_iBtnStatus; }
    virtual void showColor();  // flashes
    virtual void CallShowColor() { showColor(); }

    static constexpr int kMenuGuide = 10000;
    // Points at the menu in that guide: step 1 until it's open, step 2 until something is chosen. Any other
    // guide is none.
    virtual void setGuideWithID(int id, int step);
    // A Slot_BaseTopMenu::Choice, or one of the theme's own.
    virtual void CallBackTopMenu(int choice);
    virtual void RefreshJbdjIcon();  // the bag of props
    virtual void RefreshNetTest(int milliseconds);

protected:
    // A theme may draw its own bar: it overrides these, and sets the nodes below.
    virtual void CreateMoney();
    virtual void CreateActCoin();
    virtual void CreateMenuButton();
    virtual void CreateJbdjIcon();
    virtual Slot_BaseTopMenu* CreateMenu(bool soundOn, bool portrait);
    // Fits the coins into their box.
    virtual void FitMoney(int64_t shown);
    // One that calls OnClickBtn.
    ui::Button* AddButton(Node* parent, const std::string& picture, const Vec2& place);
    Label* AddNumber(Node* box, const Vec2& place);
    // A tap on the box of activity coins tells what they are for.
    void AddActCoinButton();

    virtual void OnClickBtn(Ref* sender);
    virtual void OnBtnAct();
    virtual void CreateMenuLayer();  // opens the menu
    virtual void CheckShowActTips();
    virtual void ShowActCoinTips();

    // A menu with more choices needs a higher frame.
    struct Layout {
        Size money, actCoin, menuFrame;
        float moneyTextWidth;
        Vec2 coinIconPlace, moneyPlace, moneyTextPlace, addPlace;
        Vec2 actCoinPlace, actCoinIconPlace, actCoinTextPlace;
        Vec2 menuPlace, menuFramePlace, bagPlace;
    };
    Layout m_layout;
    WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    WeakRef<Label> m_pMoneyLabel, m_pActCoinLabel;
    WeakRef<ui::Button> m_pAddBtn, m_pMenuBtn, m_pJbdjBtn;
    WeakRef<Node> m_pActCoinBg, m_pJbdjNode, m_pColorBar;
    WeakRef<Node> m_pMenuFrame;  // without one the menu stands on the bar
    WeakRef<Slot_BaseTopMenu> m_pTopMenu;
    const bool m_bVertical;
    bool m_bSoundOn = false;
    int m_iBtnStatus = 0;

private:
    static Layout LayoutOf(bool portrait);

    void CreateFlash();
    void CreateNetNode();

    void CloseMenu();
    void ShowMoney();
    void updateActCoin(float);
    void ShowActCoin();

    int m_iGuideStep = 0;  // 0 if there is no guide
    CountUp m_money{60}, m_actCoin{60};

    WeakRef<Node> m_pGuideBg, m_pNetNode, m_pNetNumBg;
    WeakRef<Label> m_pNetLabel;
    std::array<WeakRef<Sprite>, 3> m_pWifiIcon;  // from fast to slow
    WeakRef<ui::Button> m_pNetBtn;
};

}  // namespace SLOTCOMMON_NS
