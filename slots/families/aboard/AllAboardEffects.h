// What both "all aboard" games show above their reels: the frames of winning lines, and the near win.
#pragma once

#include <array>
#include <optional>

#include "slots/effects/NearWin.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/families/aboard/AllAboardLogic.h"

namespace SLOTCOMMON_NS {

// Around a cell of a winning line.
class AllAboardIconFrame : public Node {
public:
    enum State { kOff = 0, kLit = 1, kPlain = 2 };  // the cell wins, or only lies on the line
    struct Look {
        std::string skeleton;
        Vec2 place = {};
        std::string plainPicture = {};
    };
    explicit AllAboardIconFrame(const Look& look);
    void setFrameState(int state);

private:
    WeakRef<Node> m_pLit, m_pPlain;
};

class AllAboardEffects : public Slot_BaseEffectMain {
public:
    struct Look {
        AllAboardIconFrame::Look frame;
        int lightZ;          // of lit frames on cells; plain ones lie behind them
        float columnFrameY;  // in the top row
        int columnFrameZ;
        BoardShade shade;  // of the first column
        std::string nearWin;
        Vec2 nearWinPlace;                 // on the first column
        std::optional<int> nearWinZ = {};  // among the symbols; without it, the light lies in front of all
    };
    // Which symbols may bring a feature.
    enum Wish { kNoWish = -1, kScatters = 0, kBonuses = 1, kBoth = 2 };

    AllAboardEffects(Slot_BaseMainUILayer* screen, const CellEffectsStyle& cells, Look look);

    // A frame that stays on the cell; and the frame of the cell's column, which glides there.
    void playItemLightEffect(int cell, int state) override;
    void setFrame(int cell, int state);
    void setFrameVisible(bool visible);

    // All other columns are dark. Without a wish that ends.
    void playColLightEffectBlack(int column, Wish wish);
    void CallBackMoveEffectByTag(int cell, float dy) { Cells().Follow(cell, dy, CellEffects::kAllKinds); }

    void removeItemEffect() override;
    // Only what shows wins: special symbols go on moving.
    virtual void removeItemEffectExceptWild();

protected:
    enum Kind { kLitFrame = CellEffects::kFirstOwnKind, kPlainFrame, kFirstThemeKind };
    static bool IsWished(int symbol, Wish wish);
    // Brings them in front of the dark, and the others behind it.
    virtual void LiftSymbols(Wish wish) = 0;

private:
    const Look m_look;
    const Vec2 m_cellStep;
    std::array<WeakRef<AllAboardIconFrame>, AllAboard::kColumns> m_pColumnFrame;
    WeakRef<Node> m_pShades;
    WeakRef<ExSkeletonAnimation> m_pNearWin;
};

}  // namespace SLOTCOMMON_NS
