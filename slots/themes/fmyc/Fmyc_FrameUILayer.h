// What surrounds Fmyc's reels: three pots, four jackpots, and the symbols that the bet has unlocked.
#pragma once

#include "slots/families/threepots/ThreePotsFrame.h"

namespace SLOTCOMMON_NS {

// The ids 1 to 5 are unlocked and move; those above are grey pictures.
class Fmyc_ItemIcon : public Slot_BaseIcon {
public:
    void onEnter() override;
    void setIcon(int id) override;

private:
    WeakRef<ExSkeletonAnimation> m_pAni;
    WeakRef<Sprite> m_pLocked;
};

// All of it is unseen until the screen's entrance calls for it.
class Fmyc_FrameUILayer : public ThreePotsFrame {
public:
    explicit Fmyc_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void setItemValue(int betIndex) override;

    // --- the entrance
    void setJpAppear() { m_pJackpotNode->runAction(FadeIn::create(0.4f)); }
    // With the panel's icons, which move once.
    void apperFrameNode();
    // At the room's level.
    void beginPenLevel(int pot);

    // --- full pots. The red one ends with the screen's CallBackEnterBonusGame; the other two are gone while
    // free games run.
    void playEnterBonusEffect() override;
    void playEnterFreeGameEffect();
    void playContinueFreeGameEffect();
    void showFreeGameView(bool inFreeGames) override;
    void setJBPappear();

protected:
    void runAniPotUpLevel(int pot, int from, int to) override;

private:
    Node* AddUnseen();
    void AddPanel();
    void AddJackpots();
    void Burst(int pot);
    void playExploreAniByType(int pot);
    void FadePot(int pot, float delay);

    WeakRef<Node> m_pFrameNode, m_pJackpotNode;
};

}  // namespace SLOTCOMMON_NS
