// Rivo2's game of picking. Small coins are turned until a jackpot has shown three times. That of the right
// pot has a stage of big coins before, and may win two jackpots.
#pragma once

#include "slots/effects/Slot_BaseBonusGameLayer.h"
#include "slots/themes/rivo2/Rivo2Protocol.h"

namespace SLOTCOMMON_NS {

// The room has told all items in their order, and hears of each pick. Its cards are the small coins and then
// the big ones. It's unseen until the screen lets its background and the rest appear.
class Rivo2_BonusLayer : public Slot_BaseBonusGameLayer {
public:
    Rivo2_BonusLayer(Slot_BaseMainUILayer* screen, bool hasTwoStages);

    void CallBackBgAppear();
    void CallBackOtherAppear();
    // In place of these two, for a player who comes back.
    void ContinueBonus();
    // The room has heard of the last pick.
    void TakeAnswer();

    // A coin has turned.
    void CallBackRotation(int item, bool isLast);
    void CallBackRotationEnd() override;
    // The second stage begins.
    void CallBackBigIconToSmall();
    // Has the screen show the next jackpot that has been won; false if there is none.
    bool ShowNextJackpot();
    // Ends the game without a jackpot.
    void CallBackBonusEnd() { EndIn(0.8f); }
    // All of it leaves.
    void CallBackSmallIconToMain();

protected:
    void Open() override;
    void OnCardTouched(int card) override;
    void TurnCard(int card, int item) override;
    void PlayPickSound() override;

private:
    enum Stage { kNoStage = 0, kSmallStage = 1, kBigStage = 2 };
    void AddCoins();
    void AddPanels();
    // With the items of that stage.
    void BeginStage(Stage stage);
    void AllowPicksIn(float seconds);
    // Places count within the stage. False if that coin can't be picked.
    bool PickPlace(int place);
    void SendGameStartReq(int place);
    void CallBackReplay(size_t pick);
    std::span<const int32_t> OfStage(const Rivo2Picks& picks) const;
    // Brings each coin to where it stands in this stage: in turn from the pot, or at once.
    void PlaceCoins(bool flies);
    Vec2 PlaceOf(int card) const;
    void ShowDoubleGrand();

    const bool m_bTwoStages;
    Rivo2Picks m_items = {};
    Stage m_iStage = kNoStage;
    int m_iBigMark = 0;            // the last one that has been turned
    std::vector<int> m_iWonKinds;  // that are still to be shown
    bool m_bCanPick = true;
    double m_nextPick = 0;  // steady seconds

    WeakRef<Sprite> m_pBackground, m_pTitle;
    WeakRef<Node> m_pTitleNode, m_pJackpotNode;
    std::vector<WeakRef<Node>> m_panels;  // from the MINI on
};

}  // namespace SLOTCOMMON_NS
