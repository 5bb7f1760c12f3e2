// How many of a prop does the player want to use?
#pragma once

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Shop.h"

class VK_PackageDetails;

// It lies on the bag, which does the using. The amount is always a whole number of the prop's steps, and no
// more than the player had when it opened.
class VK_PackageUseLayer : public PZGameLayer, public ui::EditBoxDelegate {
public:
    VK_PackageUseLayer(const VK_ItemInfo& item, VK_PackageDetails* bag);

    void onEnter() override;

    void editBoxEditingDidBegin(ui::EditBox* box) override;
    void editBoxEditingDidEnd(ui::EditBox* box) override;
    void editBoxTextChanged(ui::EditBox* box, const std::string& text) override;
    void editBoxReturn(ui::EditBox* box) override;

private:
    void AddAmountField();
    // Takes the nearest amount that is possible.
    void UpdateString(int64_t wanted);
    void ShowPreview();
    void OnBtnUsed();

    const VK_ItemInfo m_ItemInfo;
    const WeakRef<VK_PackageDetails> m_pPackageDetails;
    const int64_t m_llUseStep, m_llHaveNum;
    int64_t m_llUseNum = 0;
    WeakRef<Label> m_pUseNumLabel;
    WeakRef<ui::Button> m_pBtnAdd, m_pBtnReduce, m_pBtnUse;
};
