// The list from which the player chooses for his lucky gift.
#pragma once

#include <vector>

#include "lobby/gifts/lucky/VK_LuckyTaisGiftLayer.h"
#include "lobby/gifts/lucky/VK_YundaoSelectItem.h"

// One talisman or three games. Each tap counts at once, and shows through a hole in the veil; the button only
// checks that enough is chosen. It's a child of the gift's window.
class VK_LuckyTaisGiftSelectLayer : public PZGameLayer {
public:
    VK_LuckyTaisGiftSelectLayer(VK_LuckyTaisGiftLayer* gift, int level, VK_LuckyTaisGiftLayer::LT_SELECT kind)
        : m_pGiftLayer(gift), m_iGiftLevel(level), m_iSelectType(kind) {}

    void onEnter() override;

private:
    void AddVeil();
    void AddItems(Node* panel);
    void CallBackClickItem(VK_YundaoSelectItem* item);
    void RefreshCountLb();
    void onBtnConfirm();

    bool IsForTalisman() const { return m_iSelectType == VK_LuckyTaisGiftLayer::kSelectTalisman; }
    int Needed() const { return IsForTalisman() ? 1 : 3; }
    int Selected() const;

    VK_LuckyTaisGiftLayer* const m_pGiftLayer;
    const int m_iGiftLevel;
    const VK_LuckyTaisGiftLayer::LT_SELECT m_iSelectType;
    RefPtr<Label> m_pCountLabel;
    std::vector<RefPtr<VK_YundaoSelectItem>> m_vcItem;
};
