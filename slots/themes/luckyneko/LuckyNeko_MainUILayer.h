// LuckyNeko's main screen.
#pragma once

#include "slots/families/topreel/Slot_TopReelMainUILayer.h"
#include "slots/themes/luckyneko/LuckyNeko_Flights.h"

namespace SLOTCOMMON_NS {

class LuckyNeko_BottomUILayer;
class LuckyNeko_EffectMain;
class LuckyNeko_FrameUILayer;
class LuckyNeko_Icon;

// With each win the cats that still wear their badge raise the multiplier, which then travels to the marquee.
// Only after that the winners go and the next grid is asked for; the room says which of them stay. In free
// games the multiplier lasts, and cats count without a win too. Coins are paid at the very end of a round.
class LuckyNeko_MainUILayer : public Slot_TopReelMainUILayer {
public:
    // --- LuckyNeko_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    void CallBackRollReBound(int reel) override;
    void CallBackAllRollStop() override;

    // --- Chain.cpp: wins, cats and falls
    void doAllAniEffectEnd(float) override;
    void CallBackZCMFlyEnd(CatFlight kind);
    void CallBackDeleteIcon();
    void CallBackChangeBottomBet(int multiple);
    void doEliminateSendStart(float) override;
    void CallBackZcmInitIcon(int cell);
    // Framed symbols become what the refill says.
    void CallBackRollerSetValue();
    void doDownEffect(float) override;
    void doDownEndAni(float) override;
    void doCheckNextDothing(float) override;

    // --- FreeGames.cpp
    void CallBackFirstFlyEnd(int) override {}
    void CallBackAllFlyEnd(int flight) override;

protected:
    Node* CreateRules() override;
    ISlotFlight* CreateFlyFlag() override;
    Node* CreateBigWin(int level, int64_t win) override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "neko_free_bgm" : "neko_main_bgm";
    }
    int TakeSpin(int unitBet, int betNum) override;
    Vec2 PlaceOfCell(int column, int row) override;

    void ShowResult() override;
    float ShowStepWin() override;
    float RemoveWinners() override;
    bool Vanishes(int cell) const override;
    void BeforePaying() override;
    bool PaysAtOnce() override { return false; }

    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    void ShowSavedMultiple(int multiple) override;
    void GoOnWithGrid() override;

private:
    LuckyNeko_EffectMain& Effects() const;
    LuckyNeko_FrameUILayer& Frame() const;
    LuckyNeko_BottomUILayer& Bar() const;
    LuckyNeko_Icon* NekoAt(int cell) const;
    Vec2 ConversionCoordinates(int column, int row) const;
    void ShowLanded(int reel);
    void HoldReelsAfter(int reel);
    void ShowNearWin(int reel);

    // All symbols rest. A grid that doesn't win ends the chain after so many seconds.
    void JudgeGrid(bool scattersWait, float pause);
    void Zhongjiang();
    void ShowWinner(int cell);
    // The cells of the cats that wear their badge.
    std::vector<int> CheckZcmNum() const;
    void ZCMEffectShow(bool toBadge);
    // Answers the seconds that they take.
    float CollectCatsWithoutWin();
    void ShowMiddleMultiple(int multiple, bool drops);
    void ShowUnmultipliedWin();
    // What the refill says of a symbol that is shown.
    int PosFlagOf(int cell) const;

    WeakRef<Sprite> m_pBackground;
    WeakRef<Node> m_pMiddleX2;
    WeakRef<NearWin> m_pNearWin;
    bool m_iNearWinOn = false;
    bool m_bScatterTease = false;  // one more scatter may fall in
    int64_t m_llUnpaid = 0;
};

}  // namespace SLOTCOMMON_NS
