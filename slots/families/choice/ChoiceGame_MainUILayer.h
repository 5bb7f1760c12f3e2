// What the main screens of Pearl and Vozo share.
#pragma once

#include "slots/families/choice/ChoiceGameStyle.h"
#include "slots/families/lines/Slot_LineGameUILayer.h"

namespace SLOTCOMMON_NS {

class ChoiceGame_EffectMain;
class NearWin;

// A win lasts as long as its tune, and a big one has a glow in place of a pop-up. Scatters win a choice, and
// the room's answer to that tells the free games.
class ChoiceGame_MainUILayer : public Slot_LineGameUILayer {
public:
    void doShowAllLineEffect(float) override;
    float PlayWinEffectSound(int multiple) override;
    void CallBackEndBigWin() override { doCheckPopEffect(0); }
    void doCheckPopEffect(float) override;

    void doEnterFreeGame(float) override;
    void doShowEnterFreeGame(float) override;
    void CallBackSelectFreeGameNotice() override;
    void CallBackSelectFreeGameEnd() override;
    void CallBackEnterFreeGame() override;
    void OnBtnContinueFreeGame(Ref*) override;
    void CallBackGetFreeGameMoney() override { FlyFreeGameMoneyInItsLook(); }
    void CallBackAllFlyEnd(int flight) override;

    void DoReplayGameStart() override;

protected:
    explicit ChoiceGame_MainUILayer(const ChoiceGameStyle& game);

    // --- hooks of a theme
    // As the room has last told them; ChoiceGame::kChoicePending while the player is to choose.
    virtual int FreeGamesWon() const = 0;
    // Each free spin but the first is preceded by this.
    virtual void GoOnWithFreeGames() { CallBackEnterFreeGame(); }
    // The background; a theme adds what its frame shows.
    virtual void ShowFreeGameScene(bool on);
    virtual Node* CreateResult(int spins, int64_t win, float tuneSeconds) = 0;

    // --- for hooks
    void AddBackground();
    // The later reels take their time, and the next one is lit.
    NearWin* AddNearWin(std::function<bool(int column)> follows);
    void ShowLanded(int column, int symbol, int count);
    // One of the tunes of a long count, if it `plays`, in place of the music. Answers its seconds.
    float PlayLongTune(bool plays) const;
    template <class EffectMain = ChoiceGame_EffectMain>
    EffectMain& Effects() const {
        return static_cast<EffectMain&>(*m_pEffectMain.get());
    }

    Job UnfinishedGame() override;
    void ShowFreeGameLook(bool on) override;
    float ShowFreeGameTrigger(bool isAdded) override;
    Node* CreateAddFreeGame(int) override;
    Node* CreateFreeGameWin(int spins, int64_t win) override;
    Node* CreateBigWin(int, int64_t) override { return nullptr; }
    Node* CreateRules() override;
    std::string MusicName(bool freeGame) const override {
        return m_game.Own(freeGame ? "free_bgm" : "main_bgm");
    }

    const ChoiceGameStyle& m_game;

private:
    bool IsChoicePending() const { return FreeGamesWon() == ChoiceGame::kChoicePending; }
    // Answers the seconds of the win's tune.
    float MyDoShowBigWin();
    void ShowBagsShare(float);

    WeakRef<Sprite> m_pBackground;
};

}  // namespace SLOTCOMMON_NS
