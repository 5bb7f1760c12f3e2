// The question before free spins are bought.
#pragma once

#include <vector>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

// Shows the one offer, or the four that two themes have. It asks the room and is locked until the screen has
// the answer; the screen also removes it.
class Slot_BaseBuyFreeSpinsTC : public ISlotBuyDialog {
public:
    Slot_BaseBuyFreeSpinsTC(Slot_BaseMainUILayer* screen, int offers)
        : m_pMainUILayer(screen), m_iOffers(offers) {}

    void onEnter() override;
    void OnTimer(int id) override;
    void SetLoading(bool loading) override;
    // The button's tag is the offer.
    void OnClickBuyBtn(Ref* sender);
    void OnClickBtn(Ref*);

    struct Choice;

private:
    Node* AddPanel(const Size& size, float y, float titleY, const Vec2& countdown);
    void ShowOneOffer();
    void ShowChoice(const Choice& look);
    ui::Button* AddBuyButton(Node* panel, int offer, const char* face, const char* caption,
                             const Vec2& place);
    ui::Button* AddCloseButton(Node* panel, const char* face, const char* caption, const Vec2& place);
    void ShowTimeLeft();

    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
    const int m_iOffers;
    bool m_bCanClick = true;
    std::vector<WeakRef<ui::Button>> m_vcButtons;
    WeakRef<Label> m_pTimeLabel;
    WeakRef<Sprite> m_pLoading;
};

}  // namespace SLOTCOMMON_NS
