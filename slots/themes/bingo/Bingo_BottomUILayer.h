// Bingo's bottom bar: it offers quick automatic spins, and hides the bet in the bonus free game.
#pragma once

#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

class Bingo_BottomUILayer : public Slot_BaseVerticalBottomUILayer {
public:
    explicit Bingo_BottomUILayer(Slot_BaseMainUILayer* screen)
        : Slot_BaseVerticalBottomUILayer(screen, {.spinSound = "game_spin", .tipSize = 28, .choices = 5}) {}

    void onEnter() override;
    void setSpinStyle() override;
    void setAutoSpin(const int32_t* counts) override;
    bool judgeBetLimit() override;
    // In place of the bet, a word says that an average one counts.
    void showAdvBet(bool on);

protected:
    void Spin() override;
    void Stop() override;
    const BarLook& LookOf(bool skin) const override;

private:
    static constexpr int kQuickSpins = -2;  // in place of a number of automatic spins

    // The signs lie at the very edge of the screen, so the bet's plate above them answers too.
    void AddBetArea(const char* name, const WeakRef<ui::Button>& sign, float x);

    WeakRef<Node> m_pAverageBetTitle;
};

}  // namespace SLOTCOMMON_NS
