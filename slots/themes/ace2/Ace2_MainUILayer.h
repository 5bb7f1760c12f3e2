// Ace2's main screen.
#pragma once

#include "slots/themes/ace/Ace_MainUILayer.h"
#include "slots/themes/ace2/Ace2_Style.h"

namespace SLOTCOMMON_NS {

// Each scatter sends a star to the box beside the multipliers. After a fall the box may send some back, which
// turn cards golden.
class Ace2_MainUILayer : public Ace_MainUILayer {
public:
    Ace2_MainUILayer() : Ace_MainUILayer(Ace2Style()) {}

protected:
    void AddOwnParts() override;
    void OnScatterLanded(int cell) override { flyScatterTrailing(cell); }
    Node* CreateFlyingNumber(int multiple) const override;
    void AfterJokers(float seconds) override;

private:
    void checkStarCardEffect(float);
    void flyStarCardTrailing(int cell);
    void flyScatterTrailing(int cell);
    Node* FlyStar(const Vec2& from, const Vec2& to, std::function<void()> onArrival);
    static Vec2 StarBoxMouth();
    // Once for each star.
    void TurnGolden(int cell);

    WeakRef<ExSkeletonAnimation> m_pStarCard;
    std::vector<int> m_iStarCardPos;  // the cells whose stars are still to come
};

}  // namespace SLOTCOMMON_NS
