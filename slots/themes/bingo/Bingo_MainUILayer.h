// Bingo's main screen.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/bingo/BingoProtocol.h"

namespace SLOTCOMMON_NS {

class Bingo_BottomUILayer;
class Bingo_EffectMain;
class Bingo_FrameUILayer;
class Bingo_JackPotUILayer;

// Diamonds fly from the reels to the card of the bet. Once lines of it are complete, the bingo game calls
// their cells ball by ball, is paid, and ends with a new card; only then come free games or the next spin.
class Bingo_MainUILayer : public Slot_BaseMainUILayer {
public:
    // What the effects and the wheel tell CallBackBatEffectEnd.
    enum EffectEnd {
        kFirstCardIsShown = 1,
        kMarksAreAdded = 2,
        kNextBall = 3,
        kDiamondsHaveLanded = 4,
        kWheelHasClosed = 5,
        kBingoGameEnds = 6,
        kCardIsCleared = 7,
        kNewCardIsDealt = 8,
        kWheelHasShaken = 9,
        kFreeGamesBegin = 10,
        kFreeGamesEnd = 11,
        kFreeLook = 12,  // these four while a transition covers the screen
        kFreeLookEnds = 13,
        kBonusLook = 14,
        kBonusLookEnds = 15,
        kCardOfBetIsShown = 16,
        kMusicGoesOn = 17,
        kJackpotsStand = 18,
        kHideMark = 100,  // and the cell
    };

    // --- Bingo_MainUILayer.cpp: the screen, the spin and its wins
    void onCreate() override;
    // No code calls it at present.
    void OnBtnNoMoneyTip(Ref*) { CallBackCloseShop(kShopSkipped); }
    void doStartGame(int unitBet, int betNum) override;
    void doFastStop() override;
    void CallBackGameInfoNotice() override;
    void CallBackRollReBound(int cell) override;
    void doShowActCoinEffect(float) override;
    void doShowAllLineEffect(float) override;
    // A big win shows at once; without one the chain goes on after the delay.
    void doShowBigWinEffect(float delay) override;
    void CallBackEndBigWin() override;
    void doCheckPopEffect(float) override;
    void doCheckNextDothing(float) override;

    // --- BingoGame.cpp: the card, and the balls
    void CallBackUpdateFrame() override;
    void CallBackJPInfoNotice() override;  // the card of the bet is known
    void CallBackBatEffectEnd(int type) override;
    void CallBackBonusInfoNotice() override;  // a ball
    void NextFrameCheckFreeGame(Ref*) override;
    void OnBtnContinueBonusGame(Ref*) override;

    // --- FreeGames.cpp
    void doEnterFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    void CallBackGetFreeGameMoney() override;
    void OnBtnContinueFreeGame(Ref*) override;

    WeakRef<Bingo_JackPotUILayer> m_pJackPotUILayer;
    bool m_bCanStopRoll = true;  // not while marks are added to the card at random

protected:
    void GiveResult() override;
    void ShowResult() override;
    Vec2 PlaceOfCell(int column, int row) override;
    ISlotFlight* CreateFlyFlag() override;
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override;

    Job UnfinishedGame() override;
    bool EndsFreeGames() const override { return HasFreeGameLook(); }
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;

private:
    Bingo_EffectMain& Effects() const;
    Bingo_FrameUILayer& Frame() const;
    Bingo_BottomUILayer& Bar() const;
    void AddBoard();
    void KeepStopButtonIfQuick();
    void AwaitScatter(int column);
    // Answers the seconds for which it's counted.
    float ShowSpinWin();
    void ShowWinningCells();

    void ShowCard(const BingoNote& card);
    // The cells that it waits for glow too, unless balls are left.
    void ShowWaitingCard(const BingoNote& card);
    static bool IsTrackLocked();
    void AddRandomMarks();
    void AfterDiamonds();
    void dostartBingoGame();
    void ResetWonJackpot();
    void EndBingoGame();
    void doInitBingoUI(float);

    void ShowScatters();
    void ChangeFreeGames(int type);
    void ShowBonusLook(bool on);
    void ShowBackground(bool freeGame);
    void PlayMusicOf(bool freeGame) const;

    WeakRef<Sprite> m_pBgSprite;
    WeakRef<Node> m_pBoard;  // holds the reels, the card, the jackpots and the effects
    bool m_bHasBet = false;  // from the end of entering on
    float m_fRestOfWin = 0;  // seconds that its count still takes when the diamonds have landed
};

}  // namespace SLOTCOMMON_NS
