// A new name and an uploaded picture take a card each.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvLobbyMyDetails;

enum ProfileCard : int { kNameCard, kHeadCard };

// Says how many cards of that kind the player has; he uses one, or buys one with diamonds. It lies in the
// profile.
class VK_QvLobbyMyDetailsVipTips : public PZGameLayer {
public:
    VK_QvLobbyMyDetailsVipTips(int card, VK_QvLobbyMyDetails* profile) : m_iCard(card), m_pProfile(profile) {}
    static VK_QvLobbyMyDetailsVipTips* create(int card, VK_QvLobbyMyDetails* profile) {
        return make<VK_QvLobbyMyDetailsVipTips>(card, profile);
    }

    void onEnter() override;
    // Shows the count, and the button for what the player can do now.
    void onRefresh();
    void onBtnClose();
    void onBtnUse();
    void onBtnChange();

private:
    ui::Button* CreatePriceButton(int price);
    void ShowNeedsDiamonds();
    void GoToShop();
    void ShowBought();
    // His cards and his diamonds.
    void ShowOwned();

    const int m_iCard;
    const WeakRef<VK_QvLobbyMyDetails> m_pProfile;
    RefPtr<Node> m_pRoot;
};
