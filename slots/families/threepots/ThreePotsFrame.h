// What surrounds the reels of a game with three pots: these, and its four jackpots.
#pragma once

#include "slots/effects/JackpotPlates.h"
#include "slots/families/threepots/ThreePots.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

namespace SLOTCOMMON_NS {

// The theme draws both in its onEnter. A pot rises by a level with each scatter that reaches it.
class ThreePotsFrame : public Slot_BaseFrameUILayer {
public:
    // All four amounts. The GRAND runs up to the room's pool, but doesn't fall to it.
    void setBonusValue(int betIndex) override;
    void setMyBonusGrand(int64_t pool) { m_pPlates->SetPool(kGrandJackpot - 1, pool); }

    // A scatter's coins have come to the pot: it rises towards the room's level, and flashes.
    void setPotSize(int pot) { runAniPotUpLevel(pot, m_iPotLevel[pot], Pots().potLevel[pot]); }
    void CallBackScatterFlyEnd(int pot);
    // Full pots are empty again.
    virtual void resetPenSize();
    // The pots as they stand in the usual game, or in free games.
    virtual void showFreeGameView(bool inFreeGames) = 0;

protected:
    struct Look {
        std::string skeleton, collects, collectSound;  // of the pots
    };
    ThreePotsFrame(Slot_BaseMainUILayer* screen, Look look);

    virtual void runAniPotUpLevel(int pot, int from, int to) = 0;
    // With its flash. The red one stands in the middle, in front of the others.
    void AddPots(Node* parent, float distance, float y);
    // From the MINI on.
    void AddJackpot(Label* label, float maxWidth, float scale);

    std::array<WeakRef<ExSkeletonAnimation>, ThreePots::kPots> m_pPot, m_pPotFlash;
    std::array<int, ThreePots::kPots> m_iPotLevel = {};

private:
    const Look m_look;
    const RefPtr<JackpotPlates> m_pPlates = make<JackpotPlates>();
    int m_iJackpots = 0;
};

}  // namespace SLOTCOMMON_NS
