// What surrounds Rivo2's reels: four jackpots or, in the respins, small gears that count. Those on the left
// are the respins that are left, those on the right the gears that have been earned.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/rivo2/Rivo2_JackpotPanel.h"

namespace SLOTCOMMON_NS {

class Rivo2_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::setBonusValue;
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    // The GRAND runs up to the logic's pool, if that has grown.
    void setBonusValue();
    // From where it will run up next.
    void setMyBonusGrand(int64_t pool) { m_grand.Show(pool); }
    // All four at once.
    void refreshJPLabel();
    void replaceGameFrame(bool isRespin);

    // The gear of that index is used or earned; the left ones are all earned together. For kCount the index
    // is how many there are.
    enum GearChange { kUsed = 0, kEarned = 1, kCount = 2 };
    void refreshGearL(GearChange change, int index);
    void refreshGearR(GearChange change, int index);

protected:
    void ShowBonusGrand(int64_t pool) override { m_panels.front()->ShowPool(pool); }

private:
    struct GearRow {
        const char* side;  // begins the names of their animations
        std::vector<WeakRef<ExSkeletonAnimation>> gears = {};

        std::string Animation(const char* what) const { return side + std::string(what); }
        void Add(Node* parent, float x, std::initializer_list<float> heights);
        void Change(GearChange change, int index) const;
    };
    void AddBaseFrame();
    void AddRespinFrame();

    WeakRef<Node> m_pBaseFrame, m_pRespinFrame;
    std::vector<WeakRef<Rivo2_JackpotPanel>> m_panels;  // the GRAND first
    GearRow m_left{"L_"}, m_right{"R_"};
    bool m_bRefilled = false;  // since the last respin began
};

}  // namespace SLOTCOMMON_NS
