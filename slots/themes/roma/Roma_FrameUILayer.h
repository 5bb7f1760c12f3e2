// What surrounds Roma's reels: statues, curtains, the column of gems and a strip of tips.
#pragma once

#include <array>

#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/roma/Roma_GameLogic.h"

namespace SLOTCOMMON_NS {

// Its position is the middle of the window. In free games golden horses take the statues' place.
class Roma_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    // Of a gem's slot, from the lowest one.
    static Vec2 Getpos(int slot);
    // Those above them stay as they are.
    void SetLanbaoshiNum(int gems);
    void ClearLanBaoshi();

    enum Horses { kHorsesCome = 0, kHorsesStand = 1 };
    void CreateJinma(Horses how);
    void RemoveChildJinma();

    void CreateTipsByIndex(int index);
    bool m_bFreeGame = false;  // they leave out the tip about the arena

private:
    static constexpr int kTips = 4, kArenaTip = kTips - 1;
    void AddTips();
    void TurnTips(float);

    std::array<WeakRef<Node>, 2> m_pStatue;
    std::array<WeakRef<Node>, Roma::kGemSlots> m_pGem;
    std::array<WeakRef<Node>, kTips> m_pTips;
    WeakRef<Node> m_pJinmaAni;
    int m_iTipsIndex = 0;
    int m_iTipsHold = 0;  // turns that the tip about the arena has stayed
};

}  // namespace SLOTCOMMON_NS
