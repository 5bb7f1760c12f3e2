// The main screen of a game with three pots.
#pragma once

#include "slots/families/pots/Slot_PotGameUILayer.h"
#include "slots/families/threepots/ThreePots.h"

namespace SLOTCOMMON_NS {

class ThreePotsEffects;
class ThreePotsFrame;

// Has nothing to show, and calls CallBackUserLoginOK in the next frame.
class ThreePotsEnter : public PZGameLayer {
public:
    explicit ThreePotsEnter(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}
    void onEnter() override;
    void scheduleEnter(float);

private:
    const WeakRef<Slot_BaseMainUILayer> m_pMainUILayer;
};

// Scatters feed the pots, and the game of picking comes before free games. A jackpot goes from its card to
// its share and its coins, and is paid when those arrive. The free games are the theme's.
class ThreePotsUILayer : public Slot_PotGameUILayer {
public:
    bool CheckNeedResetFreeGame() override;
    void DoReplayGameStart() override;
    void CallBackRollReStop(int column) override;
    void FeedPot(int pot);
    void CallBackAniBurstGold(int pot);
    // No code calls it at present.
    void CallBackAddJBPFlyAniEnd();
    void CallBackEnterFreeGame() override;

    // --- the game of picking and its jackpot, in this order
    void CallBackEnterBonusGame() override;
    void CallBackBonusWin(int bonusType);
    void CallBackGetAllBonusMoney();
    void CallBackExitScreenShot() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackExitBonusGame() override;

protected:
    // The names of its sounds begin with the theme's.
    ThreePotsUILayer(const std::string& theme, bool soundsWithoutLines);

    // --- hooks of a theme
    virtual Node* CreatePick() = 0;
    virtual Node* CreateJackpotCard(int bonusType, int64_t coins) = 0;
    // Also of the jackpot's share.
    virtual int HistoryKindOf(int bonusType) const = 0;

    // The node in the middle of the window that holds the game, and on it the backgrounds.
    void AddBackgrounds();
    void FadeFreeBackground(bool on);
    // Those that the reels begin with get any colour.
    void ColourScatters();
    void ShowJackpots();
    // From now on its kind and amount stay, whatever the room says next.
    void ShowJackpot(int bonusType, int64_t coins);
    // From 1, the last one that has a scatter; 0 if none has.
    static int LastScatterColumn();
    // Back to paid spins. The coins of free games fly a moment later.
    void LeaveFreeGames();

    bool HasWonBonusGame() override { return ThreePots::OpensPick(Pots().bonusType); }
    bool EndsFreeGames() const override { return IsFreeSpin(); }
    bool PaysAtOnce() override { return !IsFreeSpin(); }
    void GiveResult() override;
    void RemoveLandingEffects() override;
    // What has won before goes on winning.
    void ShowWinningCells(const SlotCells& cells) override;

    WeakRef<Node> m_pRootNode, m_pMainBg, m_pFreeBg;

private:
    ThreePotsFrame& PotFrame() const;
    ThreePotsEffects& PotEffects() const;
    void ShowGrownPool();
    void ShowFlyCoin(float);

    const std::string m_strTheme;
    int m_iWonType = 0;
    int64_t m_llWonCoins = 0;
};

}  // namespace SLOTCOMMON_NS
