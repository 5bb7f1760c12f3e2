// Cfzy's symbols.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/framework/rules/SlotPrizes.h"

namespace SLOTCOMMON_NS {

namespace Cfzy {

// Most art is drawn for the block, and shrinks to fit a single cell.
constexpr float ScaleOf(bool isBig) { return isBig ? 1 : 0.33f; }
// Its coins, or the badge of its jackpot; null without a value.
Node* CreateValue(int value, bool isBig);

}  // namespace Cfzy

// A bonus symbol shows its value, and lies in front of what darkens a respin board.
class Cfzy_Icon : public Slot_PictureIcon {
public:
    static constexpr int kShadeZ = 1;

    explicit Cfzy_Icon(Slot_BaseRoller* reel, bool isBig = false)
        : Slot_PictureIcon(reel, {}), m_bBig(isBig) {
        m_iBounsNum = 0;
    }

    void setIcon(int id) override;
    void setBigIcon(int id, int value);

protected:
    std::string PictureOf(int id) const override;

private:
    bool HasSmallPicture(int id) const { return !m_bBig && id <= kWildSymbol; }

    bool m_bBig;
    WeakRef<Node> m_pValue;
};

// The ornaments behind a symbol of the block.
class Cfzy_SpriteIcon : public Node {
public:
    void SetShading(int symbol);

private:
    int m_iSymbol = -1;
};

}  // namespace SLOTCOMMON_NS
