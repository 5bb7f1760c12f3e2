// Tree's symbols.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

namespace Tree {
// Such as "12x".
std::string MulText(int multiple);
Label* CreateMulLabel(int multiple);
}  // namespace Tree

// A coin shows its bonus number as its multiplier. The wild of a whole reel stands in the lowest row.
class Tree_Icon : public Slot_PictureIcon {
public:
    explicit Tree_Icon(Slot_BaseRoller* reel);
    void setIcon(int id) override;
    // Of a wild, from the next setIcon on.
    void setMul(int multiple) { m_iMul = multiple; }
    // Of a coin: from the next setIcon on, or at once with a pulse.
    void SetRespinMul(int value, bool animate);
    // The coin's label is clear until it fades in.
    void HideRespinMul() { m_pMulLabel->setOpacity(0); }
    void SetRespinMulFade() { m_pMulLabel->runAction(FadeIn::create(0.5f)); }

protected:
    std::string PictureOf(int id) const override;

private:
    // Answers the label's scale.
    float ShowRespinMul();
    void ShowMulWild();

    RefPtr<Label> m_pMulLabel;
    RefPtr<Node> m_pMulWildNode;
    int m_iMul = 0;
};

}  // namespace SLOTCOMMON_NS
