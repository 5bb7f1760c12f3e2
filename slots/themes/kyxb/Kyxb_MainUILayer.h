// Kyxb's main screen.
#pragma once

#include "slots/families/cascade/Slot_CascadeMainUILayer.h"

namespace SLOTCOMMON_NS {

class Kyxb_EffectMain;
class Kyxb_EffectTotalWin;
class Kyxb_FrameUILayer;
class Kyxb_NearWinKuang;
class NearWin;

// Each win of a chain stands in the frame below the reels until its multiplier has flown there. Every spin
// begins with the lowest one again. A character looks on.
class Kyxb_MainUILayer : public Slot_CascadeMainUILayer {
public:
    Kyxb_MainUILayer();

    // --- Kyxb_MainUILayer.cpp: the screen, and the reels up to their stop
    void onCreate() override;
    enum Reaction { kIdle, kSecondWin, kWarning, kFreeGamesBegin, kFreeGamesWon };
    void playPeopleEffect(Reaction reaction);
    int getActGameOrderOfArrival() override;

    void resetRoll() override;
    void CallBackRollReBound(int column) override;
    void CallBackRollReStop(int column) override;

    // --- Chain.cpp: wins and falls
    void doDownEffect(float) override;
    void CallBackFallBound(int column, int place) override;
    void doCheckPopEffect(float) override;

    Kyxb_FrameUILayer& Frame() const;

protected:
    Node* CreateRules() override { return m_pRules.get(); }
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "west_free_game" : "west_main_game";
    }
    int TakeSpin(int unitBet, int betNum) override;
    void GiveResult() override;
    void OnSpinResult() override;
    float PauseAfterStop() override;
    void RemoveLandingEffects() override;
    Vec2 PlaceOfCell(int column, int row) override;
    ISlotFlight* CreateFlyFlag() override;

    CascadeStep StepOfResult() const override;
    float ShowStepWin() override;
    bool IsKnownCode(int code) override;
    void SkipRemoval() override;
    float OnRefill() override;
    float RemoveWinners() override;

    // --- FreeGames.cpp
    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateFreeGameEnter(int spins) override;
    Node* CreateAddFreeGame(int spins) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    void ShowFreeGameLook(bool on) override;
    // That of free games waits for the curtain.
    float MusicDelay(bool freeGames) const override { return freeGames ? kByTheme : 0; }
    float BeginFreeGames() override;
    float ExtendFreeGames() override;
    void ResumeFreeGames() override;

private:
    Kyxb_EffectMain& Effects() const;
    void AddReelsOfBoard();
    void playColLightEffect(int column);
    // All scatters of the grid, by a Kyxb_EffectMain::Kind.
    void initScatterEffectType(int kind);
    void FlyToMultipleFrame(int multiple);
    void ShowPictures(bool freeGame);

    WeakRef<Sprite> m_pBgSprite, m_pReelFrontSprite, m_pReelBackSprite;
    WeakRef<ExSkeletonAnimation> m_pSceneAni, m_pPeopleAni;
    WeakRef<Kyxb_EffectTotalWin> m_pTotalWin;
    WeakRef<Kyxb_NearWinKuang> m_pNearWinKuang;
    WeakRef<NearWin> m_pNearWin;
    RefPtr<Node> m_pRules;        // they keep their page
    bool m_iNearWinFlag = false;  // a column has been lit in this spin
};

}  // namespace SLOTCOMMON_NS
