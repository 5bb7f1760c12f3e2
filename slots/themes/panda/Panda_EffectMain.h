// What is shown on Panda's reels and machines: wins, symbols that land, and the coins of the bonus game.
#pragma once

#include "slots/effects/CollectInTurn.h"
#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/themes/panda/PandaProtocol.h"
#include "slots/themes/panda/Panda_Icon.h"

namespace SLOTCOMMON_NS {

using Panda_AniScatter = Slot_BaseAniSpine;
using Panda_AniWild = Slot_BaseAniSpine;
using Panda_AniTiger = Slot_BaseAniSpine;
using Panda_AniJi = Slot_BaseAniSpine;
using Panda_AniLianhua = Slot_BaseAniSpine;
using Panda_AniZhuzi = Slot_BaseAniSpine;
using Panda_AniBonus = Slot_BaseAniSpine;
using Panda_AniDoor = Slot_BaseAniSpine;
using Panda_AniKuang = Slot_BaseAniSpine;
using Panda_AniBonusRes = Slot_BaseAniSpine;
using Panda_AniRespin = Slot_BaseAniSpine;
using Panda_Ani5OfAKind = Slot_BaseAniSpine;
using Panda_AniFreeSpins = Slot_BaseAniSpine;
using Panda_AniYouWin = Slot_BaseAniSpine;
using Panda_AniJackpot = Slot_BaseAniSpine;
using Panda_AniZCZP = Slot_BaseAniSpine;
using Panda_AniBonusNumber = Slot_BaseAniSpine;
using Panda_AniJPLight = Slot_BaseAniSpine;
using Panda_AniCj = Slot_BaseAniSpine;

class Panda_MainUILayer;

// Its cells are those of the base game, and behind them those of one machine after the other.
class Panda_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Panda_EffectMain(Slot_BaseMainUILayer* screen);
    static CellEffectsStyle Style();

    Vec2 GetPos(int column, int row) override;
    void removeItemEffect() override;

    // --- the base game
    void ShowWin(const SlotCells& cells) override;
    void play5OfAKindEffect(float& seconds) override;
    // The scatters or coins of a column. A scatter that has just landed only swells.
    void playItemShowSpeEffect(int column, int symbol, int hasJustLanded) override;
    void playColLightEffect(int column) override;
    void removeColLightEffect() override;

    // --- free games
    void ShowWinOnMachine(int machine, const SlotCells& cells);
    // Its win frames go.
    void removeItemEffectByIndex(int machine);
    void OpenDoor(int machine, int cell);
    // It flies to the panel, and the screen hears of its start and of its arrival.
    void CollectScatter(int machine, int cell);

    // --- the bonus game
    void ShowCoin(int machine, int cell, bool hasJustLanded);
    // How many have come since the last call, also those with which the game begins.
    int GetAddEffectNodeCount() { return std::exchange(m_iNewCoins, 0); }
    void playColLightEffectByIndex(int machine, int column);
    // The banner of a full machine; without `on` all of them go.
    void playShowEffectByIndex(int machine, bool on);
    // The coins fly to the bar in turn. Ends with CallBackShowBonusAwardAni.
    void playItemAwardEffect();

protected:
    Slot_BaseIcon* NewIcon() override { return make<Panda_Icon>(); }
    Slot_BaseIcon* ReelIcon(int cell) override;

private:
    static int CellOf(int machine, int cell) { return (machine + 1) * Panda::kCells + cell; }
    static int MachineOf(int cell) { return cell / Panda::kCells - 1; }  // -1 is the base game
    Panda_MainUILayer& Screen() const;
    Node* ColumnLight();
    void ShowWinner(int cell, int symbol, const Vec2& frameScale);
    void ShowBaseCoin(int cell);
    // Answers the label of its worth, if it has one.
    Label* LockCoin(int machine, int cell);
    void CallBackBonusIconAniEnd(int machine, int cell);
    void playAwardAni(int cell, const NextCoin& next);
    void CallBackBonusResAniEnd(int cell, const NextCoin& next);

    int m_iNewCoins = 0;
};

}  // namespace SLOTCOMMON_NS
