// The three gods above the reels, each with his lucky bag.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"
#include "slots/effects/model/Slot_ExSprite3D.h"
#include "slots/themes/fdll/FdllArt.h"

namespace SLOTCOMMON_NS {

// It only plays what it's told. A kind is a fdll::Bag, and a stage how full that is, from 0 to 2. A god
// without his model does nothing.
class Fdll_FLSLayer : public PZGameLayer {
public:
    void onEnter() override;

    void PlayEnterAni(int kind, int stage);
    void PlayIdleAni(int kind, int stage);
    enum BagMode { kTakesItem = 0, kBursts = 1, kRestsFull = 2, kGlows = 3, kRests = 4 };
    void PlayFudaiBaoGuang(int kind, int stage, int mode);
    void PlayShoujiAni(int kind, int stage);  // he collects
    void PlayGetFreeGameAni(int kind);
    // He leaves for the entry of the free games, and comes back in one of five places from the left.
    void PlayFreeEnterDisibleAni(int kind);
    void PlayFreeEnterAni(int kind, int slot);
    void PlayFree2MainAni(int kind, int stage);
    void DisibleFLSAni();

private:
    Slot_ExSprite3D* God(int kind) const;
    SkeletonAnimation* BagOf(int kind) const;
    void GoHome(int kind);
    // In place of what he does.
    void Act(int kind, Action* action);
    void Appear(int kind, int stage);

    std::array<WeakRef<Slot_ExSprite3D>, fdll::kBags> m_pGod;
};

}  // namespace SLOTCOMMON_NS
