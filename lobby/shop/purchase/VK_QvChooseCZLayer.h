// How does the player want to pay?
#pragma once

#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/shop/purchase/PurchaseRecords.h"

// Builds that don't come from the store list the item's channels; the others may lead from the store to the
// server's own page that takes payments. Where there is nothing to choose it decides as it enters, and goes.
class VK_QvChooseCZLayer : public PZGameLayer {
public:
    VK_QvChooseCZLayer(ILobbyComVacCallBack* callBack, VK_ChargeInfoDef item)
        : m_pCallBack(callBack), m_pChargeInfo(std::move(item)) {}

    void onEnter() override;
    // Reports a way to pay, unless it's 0, and goes.
    void CallBackType(int type);

    // --- to be set before it enters
    bool m_bShowBonus = false;
    int m_iOrientation = 0;  // 1 upright

private:
    // False if it has decided.
    bool IfGWShow();
    void ShowChannels();
    void FillView(ui::ScrollView* view, std::vector<int> channels);
    void GuideToPage();
    void ShowGuide(bool mayUseStore);
    void GoToPage();
    Node* AddWindow(const char* uprightFile, const char* file, uint8_t darkness);

    WeakListener<ILobbyComVacCallBack> m_pCallBack;
    const VK_ChargeInfoDef m_pChargeInfo;
    bool m_bDecided = false;
};
