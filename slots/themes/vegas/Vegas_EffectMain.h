// What is shown on Vegas's reels: wins and their lines, scatters, and the money symbols of respins.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/themes/vegas/Vegas_Icon.h"

namespace SLOTCOMMON_NS {

using Vegas_AniWild = Slot_BaseAniSpine;
using Vegas_AniNl = Slot_BaseAniSpine;
using Vegas_AniScatter = Slot_BaseAniSpine;
using Vegas_AniIconLight = Slot_BaseAniSpine;
using Vegas_Ani5OfAKind = Slot_BaseAniSpine;
using Vegas_AniKuang = Slot_BaseAniSpine;
using Vegas_AniFuWa = Slot_BaseAniSpine;
using Vegas_AniBonusWin = Slot_BaseAniSpine;
using Vegas_AniFreeSpins = Slot_BaseAniSpine;
using Vegas_AniLobby = Slot_BaseAniSpine;
using Vegas_AniTotalWinBaozha = Slot_BaseAniSpine;

// With `big` an effect is that of the one symbol that covers the middle reels in free games.
class Vegas_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Vegas_EffectMain(Slot_BaseMainUILayer* screen);

    // --- wins. Here the first number is a cell.
    void playItemShowEffect(int cell, int symbol) override;
    void playBigIconEffect(int symbol);
    void playItemShowLineEffect(std::span<const Vec2> points);
    void playItemLightEffect(int column, int symbol) override;
    void play5OfAKindEffect(float& seconds) override;

    // --- the scatters of a column: in the last grid, and in the one that has opened the free games
    enum ScatterAni { kScatterWins = 0, kScatterLands = 1 };
    void playItemShowSpeEffect(int column, int symbol, int animation) override;
    void MyplayItemShowSpeEffect(int column);
    void playColLightEffect(int column) override;
    void removeColLightEffect() override;

    // --- money symbols. They pop in as a reel or a cell of a respin lands, and then they stay.
    void playRespinBetEffect(int column, bool big);
    void playRespinEnterBetEffect(int cell, bool big);
    void playStopRespinBetEffect(int column, bool big);
    void playStopRespinEnterBetEffect(bool big);
    void playItemLight(int cell, bool big);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Vegas_Icon>(); }

private:
    static constexpr int kMoneySymbol = CellEffects::kFirstOwnKind;
    struct MoneyLook {
        int symbol;
        bool isBig = false;
        Size backing = {};
        bool pops = false;
        bool hasSmallPicture = false;  // even if it's big
    };

    // In place of the reel's picture, if there is art; false if the cell has an effect already.
    bool Cover(int cell, Node* effect, bool hasArt);
    // Null if the cell has an effect already.
    Node* CoverWith(int cell, const std::string& skeleton, int animation, const Vec2& scale);
    void CoverWithWild(int cell, const Size& window, float scale, const Vec2& shift);
    void ShowScatter(int cell, int animation);
    void ShowMoneyOfReel(int column, bool big, bool pops);
    void ShowMoney(int cell, const MoneyLook& look);
};

}  // namespace SLOTCOMMON_NS
