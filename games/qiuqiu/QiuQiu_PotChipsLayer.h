// The money of a hand as chips on the table.
#pragma once

#include <array>
#include <span>
#include <vector>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"
#include "games/qiuqiu/Chips.h"
#include "games/qiuqiu/QiuQiuTable.h"

namespace ns_qiuqiu_qv_game {

// Bets fly into a heap. At the end that may be split into stacks, one a pot, from which the winners are paid;
// chips are broken where an amount needs change. The host hears of landings through CallBackGameAni.
class QiuQiu_PotChipsLayer : public PZGameLayer {
public:
    enum Result { kDone = 0, kTooFewChips = -2, kNoPots = -99 };

    void SetGameCallBack(IGameCallBack* host) { m_pGameCallBack = host; }
    void onEnter() override;

    // Chips that fly make the messages wait, and are reported with kAniChipsInPot.
    void AddChips(int64_t amount, bool flies, const Vec2& from = {});
    // The chips gather at a point and then stack up; those that no pot needs go. `seconds` is how long it
    // takes.
    Result PartPot(std::span<const int64_t> amounts, bool animate, const Vec2& gatherPoint,
                   float* seconds = nullptr);
    // From a stack, or as pot 0 from the heap. If it's done, kAniChipsAtWinner follows with the place.
    Result GetChipsFromPot(int pot, int64_t amount, const Vec2& to, int place);
    void RemoveAllChips();

    const std::vector<Chips>& GetPots() const { return m_vcPartChips; }

private:
    struct Spot {
        Vec2 position;
        float skew;
    };

    // For the chip of that number: the heap grows wider.
    static Spot GetRandomPos(size_t index);
    static Spot FindSpot(const std::vector<Vec2>& taken);
    // Takes `amount` out of the sorted chips, whose value reaches it.
    Chips Withdraw(Chips& chips, int64_t amount, bool isInHeap);
    // Replaces the last of the chips by its change, and gives the rest.
    Chips ChangeChip(Chips& chips, int64_t amount, bool isInHeap);
    void Stack(size_t pot, bool animate, const Vec2& gatherPoint);
    void SetPotPartShowMoney(size_t pot, float fadeDelay);

    IGameCallBack* m_pGameCallBack = nullptr;
    Chips m_vcAllChips;         // of the heap
    std::vector<Vec2> m_spots;  // where those lie, or will
    std::vector<Chips> m_vcPartChips;
    RefPtr<Node> m_pChipsNode;
    std::array<RefPtr<Label>, kMostPots> m_pPartLabel;
};

}  // namespace ns_qiuqiu_qv_game
