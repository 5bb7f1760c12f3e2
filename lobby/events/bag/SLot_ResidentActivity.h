// The bag that the player opens in a slot game.
#pragma once

#include "lobby/logic/models/JbdjModel.h"
#include "lobby/shop/bag/BagParts.h"
#include "lobby/shop/bag/VK_PackageDetails.h"
#include "slots/framework/windows/ActivityWindows.h"

// Lists the props that fall in this game and the cards for it, with the switches of the falling props. It
// belongs into the middle of the screen. All requests are the host's affair.
class SLot_ResidentActivity : public VK_PackageDetails,
                              public SLOTCOMMON_NS::ISlotPropBag,
                              public ui::EditBoxDelegate {
public:
    // From the shop's button it leads on to the shop when it's closed.
    enum Mode { kFromIcon, kFromShopButton };

    SLot_ResidentActivity(int mode, bool portrait, int gameId, IGameBaseCallBack* host);

    void onEnter() override;
    // All anew, with the first prop chosen.
    void DrawView() override;
    void CallBackClickItem(VK_ItemInfo& item) override;

    // The answers to its question.
    void CallBackUseProp(int propId, int amount);
    void UserBuyFeatureCard(const VK_ItemInfo& card);

    void editBoxEditingDidBegin(ui::EditBox* box) override;
    void editBoxTextChanged(ui::EditBox*, const std::string& text) override;
    void editBoxEditingDidEnd(ui::EditBox* box) override { editBoxReturn(box); }
    void editBoxReturn(ui::EditBox* box) override;

private:
    struct Layout;
    struct Switch;

    // --- SLot_ResidentActivity.cpp
    const Layout& Places() const;
    std::vector<VK_ItemInfo> ListedItems() const;
    void AddList();
    void ShowChosen();
    void OnBtnUse();
    void OnBtnLeave();
    void Report(int subState, int value, const std::string& text) const;

    void AddAmountField();
    int Allowed(int64_t wanted) const;
    void SetAmount(int64_t wanted);
    void ClickAddOrSubEnable(int amount, int owned);
    void UpdateString();

    // --- BagSwitches.cpp
    static const std::array<Switch, 2>& Switches();
    // That of the chosen prop; the switches of all others are those of the bag's own prop.
    JbdjInfo SwitchedProp() const;
    void AddSwitches(const Vec2& first, const Vec2& step);
    void CheckKaiGuan(const JbdjInfo& prop);
    void Toggle(const Switch& which);
    void ShowHelp(const Switch& which);
    void RemoveHelp();

    const int m_iMode, m_iGameID;
    const bool m_bPortrait;
    const WeakListener<IGameBaseCallBack> m_pCallBack;
    int m_iUseNum = 1, m_iHaveNum = 0;
    WeakRef<Node> m_pContent, m_pDetails;
    WeakRef<ui::Button> m_pBtnAdd, m_pBtnReduce;
    shop::AmountBox m_amount;
};
