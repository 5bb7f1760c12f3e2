// What the main screens of Egypt and Tree share.
#pragma once

#include <optional>

#include "slots/families/lines/Slot_LineGameUILayer.h"
#include "slots/families/strips/Slot_StripEffectMain.h"

namespace SLOTCOMMON_NS {

// Two scatters hold up the reels behind them, a result may come with a warning, and free games begin and end
// behind a transition. Its reels are Slot_StripRollers, and its effects a Slot_StripEffectMain.
class Slot_StripMainUILayer : public Slot_LineGameUILayer {
public:
    enum Mode { kBaseGame = 0, kFreeGame = 1 };

    void NextFramePlayEnterEffect(Ref*) override;
    void CallBackUserLoginOK() override;
    void CallBackAllRollStop() override;
    void doShowEnterFreeGame(float) override;
    // Into that mode. Then comes BeginFreeGames or CallBackGetFreeGameMoney.
    void CallBackCreateTranstion(int mode);
    void CallBackGetFreeGameMoney() override { FlyFreeGameMoneyInItsLook(); }
    void CallBackAllFlyEnd(int flight) override;
    // For the developer's panel.
    virtual void CallBackTestButton(int number) = 0;

protected:
    static constexpr float kSecondsALine = 1.5f;
    struct StripHabits {
        float enterSeconds;
        const char* transition;
        const char *background, *freeBackground;
        const char *music, *freeMusic;
        const char *reelSound, *triggerSound;
    };
    explicit Slot_StripMainUILayer(const StripHabits& habits);

    // --- hooks of a theme
    // What else differs between the modes, beside the background, the music and the counter.
    virtual void initGameLayer(int mode) = 0;
    virtual void BeginFreeGames() = 0;

    // --- for onCreate
    void AddBackground(int z);
    // The style tells the steps. Its sound is one more beside that of the light.
    void AddNearWin(NearWinStyle style);

    // --- the spin
    // Darkens the window behind an animation, for its seconds or for those given. Answers them.
    float ShowBanner(const std::string& skeleton, int animation, bool fades,
                     std::optional<float> seconds = {});
    // The reels get the result, and may be stopped.
    void HandResultOver(float) { Slot_LineGameUILayer::CallBackGameInfoNotice(); }
    void PlayReelSound() const;
    // The cells of a reel on which the last result has that symbol.
    std::vector<int> CellsOf(int column, int symbol) const;
    // Whether the reels up to this one have two scatters, and there is one more reel.
    bool NeedsOneScatter(int column) const;
    // If so, and unless the player has stopped them: the next reel is lit and slow, and the others wait.
    void AwaitScatter(int column);
    void PoseScatters(int column, ScatterPose pose);
    void InitScatterType(ScatterPose pose);
    // The scatters have won free games.
    void ShowTriggerScatters();
    // The next of the winning lines; null if there is none.
    const Slot_BasePrizeItem* NextPrizeItem();

    void ShowFreeGameLook(bool on) override;
    std::string MusicName(bool freeGame) const override {
        return freeGame ? m_habits.freeMusic : m_habits.music;
    }

private:
    Slot_StripEffectMain& StripEffects() const;

    const StripHabits m_habits;
    WeakRef<Sprite> m_pBgSprite;
    WeakRef<NearWin> m_pNearWin;
};

}  // namespace SLOTCOMMON_NS
