// Mmkf's main screen: a cafe, with a cat that watches the scatters.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/families/lines/Slot_LineGameUILayer.h"

namespace SLOTCOMMON_NS {

class Mmkf_EffectMain;
class Mmkf_TopTipsUILayer;

// Scatters count on the first, the third and the last reel. Free games begin with the turntable and end with
// the cat; both change the scene while they cover it.
class Mmkf_MainUILayer : public Slot_LineGameUILayer {
public:
    Mmkf_MainUILayer() : Slot_LineGameUILayer({.secondsEach = 2}) {
        m_bChecksBetLock = false;
        m_bHasSilentReplays = true;
    }

    // --- Mmkf_MainUILayer.cpp: the screen, the spin and its wins
    void onCreate() override;
    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    int GetIconIdByPos(int column, int row) const;
    bool IsJudgeGameSpeeding() { return JudgeGameSpeeding(); }

    void resetRoll() override;
    void CallBackRollReBound(int column) override;
    void CallBackRollReStop(int column) override;
    void doRemoveItemEffect(float) override { doRemoveItemEffect(0, false); }
    // With `all` the wilds and scatters that have landed go too.
    void doRemoveItemEffect(float, bool all);
    void doAllAniEffectEnd(float) override;
    void doShowAllLineEffect(float) override;
    void CallBackEndBigWin() override;

    // --- FreeGames.cpp
    void doEnterFreeGame(float) override;
    void doShowEnterFreeGame(float) override;
    void ChangeSceneToEnterFreeTurntable();
    void ChangeSceneToEnterFreeGame();
    void CallBackEnterFreeGame() override;
    void NextFrameCheckFreeGame(Ref*) override;
    void OnBtnContinueFreeGame(Ref*) override;
    void doShowFreeGameResult(float) override;
    void PlayCatAni();
    void ChangeSceneToExitFreeGame();
    void CallBackGetFreeGameMoney() override;
    void CallBackAllFlyEnd(int flight) override;
    void DoReplayGameStart() override;

    // --- Mmkf_DebugButton.cpp
    void CallBackTestButton(int index);

protected:
    void ShowResult() override { doAllAniEffectEnd(0); }
    void ShowWinningCells(const SlotCells& cells) override;
    void AfterWins() override { doCheckPopEffect(0); }
    Vec2 PlaceOfCell(int column, int row) override;
    Node* CreateFreeGameWin(int spins, int64_t) override;
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? "mmkf_free_bgm" : "mmkf_main_bgm";
    }

private:
    static constexpr const char *kCafeSkeleton = "eff_spine_mmkf_basebg_dwon", *kCatWaits = "animation2";

    Mmkf_EffectMain& Effects() const;
    Node* AddHolder();  // in the middle
    void AddCafe();
    void AddBoard();
    void ChangeAnimatedBackground(const char* skeleton);

    static int ScattersUpTo(int column);
    // Whether the scatters of that reel may still win, or do.
    bool AreScattersLive(int column) const;
    void WatchScatters(int column);
    void PlayWinSound(const SlotCells* cells) const;

    // The reels, their frame and the banner.
    void HideBoard(bool hide);
    void ShowFreeGameScene();

    WeakRef<Sprite> m_pBackground;
    WeakRef<Node> m_pFreeLight, m_pBackgroundHolder, m_pReelFrame, m_pUpperBackground;
    std::vector<RefPtr<Sprite>> m_vcFrameBackground;
    WeakRef<ExSkeletonAnimation> m_pCat;
    WeakRef<Mmkf_TopTipsUILayer> m_pTopTips;
    WeakRef<Node> m_pPopUpHolder, m_pCatHolder, m_pFreeNode;  // behind the bars, between them, and in front
    WeakRef<Node> m_pEnterEffect;
};

}  // namespace SLOTCOMMON_NS
