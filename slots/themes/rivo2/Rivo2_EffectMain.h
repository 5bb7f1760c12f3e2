// What Rivo2 shows above its reels and its respin board: wilds that stick, coins, wins and frames.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/themes/rivo2/Rivo2Protocol.h"

namespace SLOTCOMMON_NS {

// Five coins that fly from a wild to a pot.
class Rivo2_EffectScatter : public PZGameLayer {
public:
    Rivo2_EffectScatter(const Vec2& start, const Vec2& end, std::function<void()> onArrival)
        : m_ptStart(start), m_ptEnd(end), m_onArrival(std::move(onArrival)) {}
    void onEnter() override;

private:
    const Vec2 m_ptStart, m_ptEnd;
    const std::function<void()> m_onArrival;
};

// It stands in the middle of the window. Wilds and coins are seen in front of rolling reels, so without their
// skeletons they are pictures.
class Rivo2_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Rivo2_EffectMain(Slot_BaseMainUILayer* screen);

    void ShowWin(const SlotCells& cells) override;
    // All but the wilds.
    void removeItemEffect() override;
    void RemoveWins();
    void RemoveWilds();

    // A wild's colour tells for how many spins it still sticks.
    enum WildStep {
        kWildIdles,
        kWildIsNew,
        kWildWins,
        kWildAges,
        kWildIsRenewed,
        kWildTurnsCoin,
        kWildSendsCoins
    };
    void ShowWild(int cell, WildStep step);
    enum CoinStep { kCoinLands, kCoinWins, kCoinWasWild, kCoinIsCollected, kCoinIsRestored };
    void ShowCoin(int cell, CoinStep step);
    bool HasCoin(int cell) const { return Cells().At(cell, kCoin); }
    // The coins of the gear's column grow once more by what they were worth.
    void addScatterNum(int column);

    // --- frames of the respin board: a full column, the last empty cell of one, and the gear's choice
    void showRespinLongFrame(int column, bool appears);
    bool HasLongFrame(int column) const { return Cells().At(MiddleOf(column), kLongFrame); }
    void showRespinSquareFrame(int cell, bool shown);
    void setRespinSelectFrame(int column, bool isChosen);

protected:
    Slot_BaseIcon* NewIcon() override;

private:
    // From the back to the front.
    enum Kind {
        kLongFrame = CellEffects::kFirstOwnKind,
        kUnder,
        kSquareFrame,
        kWildGround,
        kCoin,
        kCoinValue,
        kWild
    };
    static int MiddleOf(int column) { return column * Rivo2::kRows + 1; }
    void Put(int cell, Kind kind, Node* node) { Cells().Add(cell, kind, node, 100 * kind); }
    // The one that is there, or a new one.
    ExSkeletonAnimation* SkeletonOn(int cell, Kind kind, const std::string& skeleton,
                                    const std::string& picture = {});
    void HidePicture(int cell);
    void ShowPlainWin(int cell, int symbol);
    void RemoveWild(int cell);
    void SendCoins(int cell);
    ExSkeletonAnimation* setScatterNum(int cell, int value, const std::string& font);
    void CallBackAniFuFlyEnd();

    WeakRef<ExSkeletonAnimation> m_pSelectFrame;
};

}  // namespace SLOTCOMMON_NS
