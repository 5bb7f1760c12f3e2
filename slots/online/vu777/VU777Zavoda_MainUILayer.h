// The screen of the 777 room: the player's machine in the middle, and five seats around it.
#pragma once

#include "slots/online/room/SlotOnline_MainUILayer.h"
#include "slots/online/vu777/machine/Markers.h"

namespace SLOTONLINE_NS {

class VU777Zavoda_EffectJiTaiLight;
class VU777Zavoda_EffectMain;
class VU777Zavoda_FrameUILayer;
class VU777Zavoda_GameUILayer;
class VU777Zavoda_Roller;

// Only this machine spins; the other seats show their players, coins and big wins. Each group has a source
// file of its own.
class VU777Zavoda_MainUILayer : public SlotOnline_MainUILayer {
public:
    // --- VU777Zavoda_MainUILayer.cpp: building and entering
    void onCreate() override;
    void CallBackUserLoginOK() override;
    void NextFrameCheckFreeGame(Ref* sender) override;
    void CallBackUpdateFrame() override;

    // --- Seats.cpp: the table
    void CallBackAddPlayerToTable(int seat) override;
    void CallBackSubPlayerToTable(int seat) override;
    void CallBackMoneyChangeNotice(int seat, int64_t coins) override;
    // Of all seats; and whether their heads can be tapped from now on.
    void CallBackCloseUserDetails(bool headsAreClickable);
    void CallBackFaceChat(int face, int fromSeat, int toSeat) override;
    void CallBackBigWinNotice(int level, int gift, int seat) override;
    // A seat is done with its big win, but for the gifts that fly if it names any. If that is the one for
    // which the others wait, the next one follows.
    void SendNextFaceUIBigWin(int seat, std::optional<int> flyingGift = {});

    // --- Spin.cpp: from the tap to the reels' stop
    void doStartGame(int unitBet, int betNum) override;
    void startRoll() override;
    void stopRoll() override;
    void resetRoll() override;
    void CallBackRollReBound(int reel) override;
    // The feature reel's result is coming in, without a nudge.
    void CallBackRollBeStopping(int reel);
    void CallBackRollShakeEnd(int reel);
    void CallBackAllRollStop() override;
    void CallBackRespinAllRollStop();
    void doShowActCoinEffect(float) override;

    // --- Wins.cpp: what a spin has won, and the next one
    void doShowAllLineEffect(float) override;
    // The winning symbols play again every second.
    void doShowItemEffect();
    void doShowOneLineEffect(float) override;
    void doRemoveItemEffect(float) override;
    void doShowBigWinEffect(float) override;
    void CallBackEndBigWin() override;
    void doCheckPopEffect(float) override;
    void doCheckNextDothing(float) override;
    // Tens are the row of the pay table, from 1; ones are the row of the features S and SS.
    static int GetSlotWinMoneyAniIndex();

    // --- Respins.cpp: the first three reels land on the same result again and again; it's paid at the end
    void doEnterFreeGame(float) override;
    void CallBackEnterFreeGameAniEnd();
    void doShowEnterFreeGame(float) override;
    void CallBackEnterFreeGame() override;
    void doShowFreeGameResult(float) override;
    void CallBackGetFreeGameMoney() override;
    void CallBackFirstFlyEnd(int flight) override;
    void CallBackAllFlyEnd(int flight) override;
    int64_t TakeUnpaidWin() override;

protected:
    Node* CreateRules() override;
    std::string MusicName(bool) const override;
    void GiveResult() override;
    Node* CreateBigWin(int level, int64_t win) override;

private:
    void AddBackground();
    void AddMachine();
    void AddSeats();
    void CallBackTopEnter();
    void CallBackPlayerEnter();
    void CallBackEnterAniEnd();
    void FlashWinLight();

    VU777Zavoda_GameUILayer* Seat(int seat) const;
    void CallBackFaceUIBigWinEnd(float);
    void ShowOwnBigWinFace();

    VU777Zavoda_Roller& MachineReel(int reel) const;
    static constexpr const char *kSlowSymbolsSound = "cz777_main_scatter_2s",
                                *kSlowFeatureSound = "cz777_main_scatter_3s";
    void SlowDownForSymbols();
    void SlowDownForFeature();

    void PresentWin();
    void ShowWinningSymbols();
    void doShowWinMoneyAni(float);
    void ShowRespinLook(bool on);

    VU777Zavoda_FrameUILayer& Frame() const;
    VU777Zavoda_EffectMain& Effects() const;

    WeakRef<Node> m_pBackNode, m_pMachineNode, m_pFaceLayer;
    WeakRef<VU777Zavoda_AniBackGround> m_pBackLeft, m_pBackRight, m_pWinLight;
    WeakRef<VU777Zavoda_EffectJiTaiLight> m_pReelLight;
    bool m_bHasEntered = false;
    int m_iBigWinSeat = kNoSeat;  // whose big win the others wait for
    int m_iRespinLevel = -1;      // of the machine's light
};

}  // namespace SLOTONLINE_NS
