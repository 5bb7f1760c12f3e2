// Vegas's pick bonus: ten cards are dealt, and turned until a multiplier shows for the second time.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/effects/Slot_BaseBonusGameLayer.h"

namespace SLOTCOMMON_NS {

class Vegas_BonusIcon : public Slot_BaseBonusIcon {
public:
    using Slot_BaseBonusIcon::Slot_BaseBonusIcon;

    void rotation(int value) override;
    // One that hasn't been picked shows what it would have been.
    void Rotation4(int value);
    void winning(int value) override;
    void funcRotation3() override;

protected:
    void CreateFace() override;

private:
    void ShowFace();
    void Dim();
    std::string AnimationOf(const char* kind) const;

    WeakRef<Node> m_pFace;
    WeakRef<ExSkeletonAnimation> m_pCardAni;
};

// The room has chosen the multiplier and the number of picks. It picks by itself after five seconds without a
// touch on a card.
class Vegas_BonusGameLayer : public Slot_BaseBonusGameLayer {
public:
    static constexpr std::array<int, 5> kFaces = {2, 3, 4, 5, 10};
    static bool IsFace(int multiplier) { return std::ranges::count(kFaces, multiplier) > 0; }
    // The faces in turn: 2 to 6 of them, the multiplier last and once before, and others once at most.
    static std::vector<int> PickSequence(int multiplier, int picks);

    using Slot_BaseBonusGameLayer::Slot_BaseBonusGameLayer;

    bool onTouchBegan(Touch* touch, Event* event) override;
    void createBonusResult() override;
    void CallBackRotationEnd() override;

protected:
    void Open() override;
    void TurnCard(int card, int value) override;
    void PlayPickSound() override;

private:
    void AddBackground();
    void AddWords();
    void AddDeck();
    void showBonus();
    void MyRunAction(Node* node);

    int m_iMultiplier = 0;
    std::vector<int> m_iCardValues;  // of the cards that won't be picked
};

}  // namespace SLOTCOMMON_NS
