// The frame of a game with four jackpots, which higher bets unlock, and a pot that wilds fly into.
#pragma once

#include <array>
#include <span>

#include "slots/effects/JackpotPlates.h"
#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/pots/Slot_PotGameLogic.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// The theme draws it in onEnter, and there adds its pot and its jackpots. The pot idles with an odd
// animation, and the next one is its being hit.
class Slot_PotGameFrame : public Slot_BaseFrameUILayer {
public:
    // The bubble that tells which bet unlocks the next jackpot lies above the effects.
    void setBonusTipsToEffectMain(Node* effects);
    void playCollectBonusEffect() override;
    // The main screen's CallBackEnterBonusGame follows.
    void playEnterBonusEffect() override;

protected:
    struct Style {
        std::span<const int32_t> leastBets;  // of the jackpots
        std::string tipPicture, unlockSkeleton;
        std::array<Vec2, kJackpotLevels> unlockPlaces;  // from the MINI on
        int& lastUnlocked;  // the level whose unlocking was seen last, also in an earlier visit
        int potBurst;       // an animation
        std::string potSound;
    };
    Slot_PotGameFrame(Slot_BaseMainUILayer* screen, Style style);

    // --- hooks of a theme
    virtual Label* CreateTipLabel() const = 0;
    virtual void FitTipLabel(Label* label) const {}
    // The pot's hit is over: it idles again, and the pools are brought up to date.
    virtual void stopCollectBonusEffect(float) = 0;
    virtual void OnPotBurst(float seconds) {}

    // --- for its onEnter; jackpots from the MINI on
    void AddPot(const std::string& skeleton, int z);
    void AddJackpot(Node* title, JackpotPlates::Level plate);

    // What the present bet has unlocked, and a tip on the next jackpot.
    void ShowUnlocked();
    // Nothing changes if it loops that already.
    void LoopPot(int animation);
    float PlayPot(int animation, bool loop);

    const RefPtr<JackpotPlates> m_pPlates = make<JackpotPlates>();  // its levels count from 0
    const RefPtr<Node> m_pUnlockNode = Node::create();
    WeakRef<Slot_BaseAniSpine> m_pAniBonus;
    int m_iPotAni = 0;
    WeakRef<Node> m_pTipsBubble;

private:
    void setBonusTips(int level);
    void stopEnterBonusEffect(float);

    const Style m_style;
    std::vector<WeakRef<Node>> m_titles;
    WeakRef<Label> m_pTipsLabel;
    bool m_bFirstTips = true;
    double m_nextHit = 0;  // steady seconds
};

// The picture is gone for so many seconds, while an animation takes its place.
void HideFor(Node* picture, float seconds);

}  // namespace SLOTCOMMON_NS
