// What spins in Cfzy: the five reels, the block of free games, and the cells of the bonus game.
#pragma once

#include "slots/framework/reels/Slot_CellRoller.h"
#include "slots/themes/cfzy/Cfzy_GameLogic.h"
#include "slots/themes/cfzy/Cfzy_Icon.h"

namespace SLOTCOMMON_NS {

namespace Cfzy {

// Every strip has three symbols of its own, and then each plain one.
using StripHead = std::array<int, 3>;
int RandomSymbol(const StripHead& head);

}  // namespace Cfzy

class Cfzy_Roller : public Slot_BaseRoller {
public:
    explicit Cfzy_Roller(Slot_BaseMainUILayer* screen);

    void setIndex(int column) override;
    // It rolls on for the whole symbols that fit into the distance.
    void StopAfter(float distance);
    // Up to the end of its strip.
    float GetStoppingDistance() const { return HeadOf(*m_pIcon.back()); }
    // At once, and without activity coins.
    void SetInitalResult(const Cfzy::Board& board);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Cfzy_Icon>(this); }
    int getItemRandId() override;
};

// One giant symbol in place of the three middle reels.
class Cfzy_NineCellsRoller : public Slot_BaseRoller {
public:
    static constexpr int kIndex = 3;  // it stops when that reel would

    explicit Cfzy_NineCellsRoller(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    void setNineCellsResult(int symbol, int value);
    // The bonus symbol, at once.
    void SetInitalResult(int value);
    void setBonusRollerBG(bool isDark) { m_pShade->setVisible(isDark); }
    float GetStoppingDistance() const { return HeadOf(*m_pIcon.back()); }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Cfzy_Icon>(this, true); }
    int getItemRandId() override { return Cfzy::RandomSymbol({0, 1, 5}); }
    void updateRoller() override;

private:
    // They stay while an effect stands in for their symbol, so they aren't its children.
    void PlaceOrnaments();

    std::vector<RefPtr<Cfzy_SpriteIcon>> m_ornaments;
    WeakRef<Node> m_pShade;
};

// It is dark unless it shows a bonus symbol.
class Cfzy_BonusRoller : public Slot_CellRoller {
public:
    explicit Cfzy_BonusRoller(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    int GetBonusResult() const { return m_iResultBouns.front(); }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Cfzy_Icon>(this); }
    int getItemRandId() override;
};

}  // namespace SLOTCOMMON_NS
