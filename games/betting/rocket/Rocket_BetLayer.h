// The panel along the bottom of the rocket game, with the player's two bets.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// Where the steps of the automatic cash-out's multiple get wider.
inline constexpr int M_RESULTGAP[] = {110, 300, 1000, 10'000};

// Each slot has its stake and its multiple, and one big button that bets, waits, cashes out or ends auto
// mode. Holding the bet button switches auto mode on. All that the slots know is in the room. Nothing can be
// pressed until setType has told how a slot stands.
class Rocket_BetLayer : public PZGameLayer, Registered<Rocket_BetLayer> {
public:
    Rocket_BetLayer() : Registered(this) {}
    static Rocket_BetLayer* sharedBetLayer() { return NewestOrNew(); }
    void initCallBack(BIGameCallBack* view) { m_pCallBack = view; }
    void onEnter() override;

    // For the room, too.
    void setBetIndex(int index, int slot);
    // Shows the slot's multiple.
    void UpdateResult(int slot);
    // Chooses the slot's big button, while betting is open or afterwards.
    void setType(RoundPhase phase, int slot);
    // The room is lost.
    void SwitchOff();
    // What a cash-out would pay now.
    void UpdateWinMoney(int multiple);
    void CloseChatFaceUI();
    // False while nothing can be cashed out.
    static bool IsOnCashOut(const Touch* touch);

    // The next multiple on the ladder.
    static int CheckGap(bool up, int multiple);

private:
    struct SlotWidgets {
        RefPtr<Node> mask;
        RefPtr<Label> stake, multiple, win;
        std::vector<RefPtr<ui::Button>> adjusters;
        RefPtr<ui::Button> bet, waiting, automatic, cashOut;
        ClickGuard guard;  // over the big buttons, which take each other's place
        ClickGuard keyBoardGuard;
        bool isHeld = false;  // a finger rests on the bet button
    };

    void AddAdjusters(Node* panel, int slot);
    void AddBigButtons(Node* background, const Vec2& place, int slot);
    void OnBtnChat(const Vec2& buttonPlace);
    void OnBtnStake(int slot, bool up);
    void OnBtnMultiple(int slot, bool up);
    void OnBtnAuto(int slot);
    void OnBtnKeyBoard(int slot);
    void OnBtnCashOut(int slot);
    void OnBtnBet(int slot);
    void OnBetTouched(int slot, ui::TouchEventType type);
    void SetAutoBet(int slot);
    // Now if betting is open, else in the next round.
    void PlaceBet(int slot);

    ViewRef m_pCallBack;
    std::array<SlotWidgets, kBetSlots> m_slots;
};

}  // namespace ns_brrocket
