// The question before a prop of the slot games' bag is used.
#pragma once

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Shop.h"

class SLot_ResidentActivity;

// It lies on the bag, which hears of a yes. For a prop without a picture it goes at once.
class SLot_ResidentSureTcLayer : public PZGameLayer {
public:
    SLot_ResidentSureTcLayer(SLot_ResidentActivity* bag, int amount, int propId);

    void onEnter() override;

    // To be set before it enters, for a card that starts the game's feature.
    VK_ItemInfo m_card;

private:
    void AskForAmount();
    void OnBtnConfirm();
    void OnBtnCard();

    const WeakRef<SLot_ResidentActivity> m_pOwner;
    const int m_iUseNum, m_iPropID;
};
