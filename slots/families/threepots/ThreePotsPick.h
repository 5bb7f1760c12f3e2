// The game of picking that the red pot opens: sixteen coins below four jackpots.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/Slot_BaseBonusGameLayer.h"
#include "slots/families/threepots/ThreePots.h"

namespace SLOTCOMMON_NS {

// Three coins of a jackpot win it. Three upgrade coins fly into each jackpot, which climbs a level. The
// screen hears CallBackBonusWin, and CallBackExitBonusGame once this has faded.
class ThreePotsPick : public Slot_BaseBonusGameLayer {
public:
    // A coin has turned.
    void CallBackRotation(int kind, bool isLast);
    void CallBackRotationEnd() override;
    // The jackpot has been shown.
    void CallBackBonusEnd();

protected:
    static constexpr int kCoins = 16, kCoinsInRow = 4;
    struct Look {
        std::string sounds;  // how their names begin
        // Upgrade coins in flight. They set off from a grid of their own.
        std::string coinSkeleton;
        Clip flyingCoin;
        Vec2 firstCoin, coinStep;
    };
    ThreePotsPick(Slot_BaseMainUILayer* screen, Look look);

    // --- hooks of a theme; levels are JackpotLevels
    // All but the amounts, with m_plates.
    virtual void CreateParts() = 0;
    virtual void ShowAmount(int level, const std::string& amount) {
        m_plates[level - 1].label->setString(amount);
    }
    // It takes the looks of the next level.
    virtual void upJpValue(int level) = 0;
    // It calls EndIn.
    virtual void FadeAway() = 0;

    Vec2 PlaceOnGrid(int coin) const;

    struct Plate {
        WeakRef<Node> node;
        WeakRef<Label> label;
        WeakRef<Sprite> title;
        WeakRef<ExSkeletonAnimation> skeleton;  // which changes as it climbs
    };
    std::array<Plate, kJackpotLevels> m_plates;  // from the MINI on

private:
    void Open() override;
    void createBonusResult() override { m_vcResult = ThreePots::RevealScript(m_iBonusType); }
    void PlayPickSound() override;
    void TurnCard(int coin, int kind) override;
    // In a replay the game picks.
    void CallBackAutoRotation();
    // All coins but those that have won stand still.
    void pauseAllEff();
    void ShowValue(int level, int worth);
    void flyUpGrand();
    void FlyUpgradeCoin(const Vec2& from, int level, float delay);

    const Look m_look;
    const int m_iBonusType;
    std::vector<Vec2> m_upgradeCoins;  // where they lie
};

}  // namespace SLOTCOMMON_NS
