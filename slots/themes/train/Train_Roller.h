// Train's reels, the cells of its board, and the balls of its wheel.
#pragma once

#include "slots/themes/train/Train_Icon.h"

namespace SLOTCOMMON_NS {

// In a near win it slows down until its result is in, unless the player stops it.
class Train_Roller : public AllAboardRoller {
public:
    explicit Train_Roller(Slot_BaseMainUILayer* screen);
    void setResult(int column, std::span<const int> grid) override;
    void stopRoll(bool now) override;
    void setIconWild();

protected:
    Slot_BaseIcon* NewIcon() override { return make<Train_Icon>(this); }
    void DoStartSonRoller() override { m_bFastStop = false; }
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    void ChangeSpeed() override;

private:
    bool m_bFastStop = false;
    bool m_bShowsGrid = false;  // not the symbols with which it has entered
};

class Train_SingleRoller : public AllAboardCell {
public:
    explicit Train_SingleRoller(Slot_BaseMainUILayer* screen) : AllAboardCell(screen, 150, 3) {}

protected:
    Slot_BaseIcon* NewIcon() override { return make<Train_Icon>(this); }
    int getItemRandId() override;
    void ShowSymbol(Slot_BaseIcon* icon, int symbol) override;

private:
    void showFireLine();
};

// Its id is the kind of a coin. Only those that are worth a multiple are seen.
class Train_WheelIcon : public Slot_BaseIcon {
public:
    using Slot_BaseIcon::Slot_BaseIcon;
    void onEnter() override;
    void setIcon(int value) override;

private:
    void AddBall();

    WeakRef<Node> m_pBall;  // once there is one to be seen
    WeakRef<Label> m_pValueLabel;
};

class Train_WheelRoller : public Slot_CellRoller {
public:
    explicit Train_WheelRoller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Train_WheelIcon>(this); }
    int getItemRandId() override;
};

}  // namespace SLOTCOMMON_NS
