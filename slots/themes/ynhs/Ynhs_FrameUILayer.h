// What surrounds the reels of Ynhs: their frame, the four jackpots, and the locks of the board's upper rows.
#pragma once

#include "slots/effects/JackpotPlates.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/ynhs/Ynhs_GameLogic.h"

namespace SLOTCOMMON_NS {

// It stands in the lower left corner of the window. The frame and its leaves lie among the effects on the
// symbols, which must be there first.
class Ynhs_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;

    void onEnter() override;
    void SetUIState(Ynhs::UIState state);

    void setBonusValue(int betIndex) override;
    void setBonusGrand(int64_t pool) override;
    void playCollectBonusEffect() override { playEnterBonusEffect(); }
    void playEnterBonusEffect() override { setBonusGrand(Ynhs_GameLogic::m_baseInfo.llGrandPool); }

    // --- a lock for each row that the logic has locked
    // They slam down one by one, and the screen hears CallBackEnterBonusGame.
    void PrepareSmashEffect() { PlaySmashEffect(0); }
    void SetStaticLockState();
    // How many coins each still takes.
    void SetLockCount();
    void RemoveLockFrame(int row);

private:
    struct Lock {
        WeakRef<Node> plate, background, padlock;
        WeakRef<Label> count;
    };

    void AddJackpots();
    void DrawFrame(Ynhs::UIState state);
    static int LockCount() { return std::min(YnhsLogic().m_iLockRows, Ynhs::kLocks); }
    void AddLock(int row, Node* plate);
    void PlaySmashEffect(int row);
    void StartFrameShake();

    WeakRef<Node> m_pFrameNode, m_pLockNode;
    WeakRef<SkeletonAnimation> m_pLeafUp, m_pLeafDown;
    WeakRef<JackpotPlates> m_pPlates;
    std::array<WeakRef<Label>, Ynhs::kJackpots> m_amounts;
    std::array<Lock, Ynhs::kLocks> m_locks;
};

}  // namespace SLOTCOMMON_NS
