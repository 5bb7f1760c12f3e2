// The row of multipliers above the reels of Ace and Ace2.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

// It has a slot for each step of a chain, and lights the present one.
class Ace_MultipleFrame : public Node {
public:
    explicit Ace_MultipleFrame(const Ace_Style& style);

    static constexpr int kNoStep = -1;
    void Light(int step);
    // The same with a flash.
    void RiseTo(int step);
    // The multipliers of that kind of spin, at once.
    void continueFreeChangeMulFrame(bool isFree, int step);
    // Those of free games come one after the other.
    void changeMulFrameEff();
    // A multiplier's way to a win begins as this, on its slot.
    ExSkeletonAnimation* AddFlyingCopy(Node* parent, int step, Node* number) const;

private:
    struct Slot {
        WeakRef<ExSkeletonAnimation> skeleton;
        WeakRef<Label> label, litLabel;
    };
    void Write(int index, bool isFree);
    void Flash(int index, const Motion& motion);

    const Ace_Style& m_ace;
    const std::string m_strSkeleton;
    WeakRef<ExSkeletonAnimation> m_pMulFrame;
    std::vector<Slot> m_slots;
};

}  // namespace SLOTCOMMON_NS
