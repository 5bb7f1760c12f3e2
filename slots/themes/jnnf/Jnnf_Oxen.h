// The oxen of one ox game, above its board.
#pragma once

#include <array>
#include <functional>

#include "slots/themes/jnnf/Jnnf_OxFrame.h"

namespace SLOTCOMMON_NS {

class Jnnf_Herd;

// A new ox is green. It collects the values of all gold ones into the points, and turns gold itself when the
// next one comes. Whatever is under way ends when this node is removed.
class Jnnf_Oxen : public Node {
public:
    using Done = std::function<void()>;
    Jnnf_Oxen(int size, Jnnf_OxFrame* frame);

    // --- Jnnf_Oxen.cpp
    // A big ox throws the first gold ones onto their cells.
    void ThrowFirstOxen(Done done);
    // In place of that, for a player who comes back.
    void Restore();
    // The cell has stopped; true if it has an ox.
    bool Land(int cell);
    // The new oxen of a respin, one after the other.
    void playJinNiuFuAniEffect(Done done) { TurnFrom(0, std::move(done)); }

    int64_t getIntegral() const { return m_llPoints; }
    Jnnf_OxFrame& Frame() const { return *m_pFrame; }

private:
    static constexpr const char* kSkeleton = "eff_spine_jnnf_icon_2";
    static constexpr int kNone = -1, kHighestSound = 9;

    Vec2 PlaceOf(int cell) const;
    static Jnnf_Herd& Herd();
    static ExSkeletonAnimation* CreateOx();
    void AddOx(int cell, const Motion& motion, const Vec2& place);
    // Nothing happens on a cell without one.
    void PlayOx(int cell, const Motion& motion);
    void addAniCowCoinSlot(int cell, bool isGreen);
    void FNGameStartFlyGold(int cell, int turn, const Vec2& from);
    void TurnFrom(int first, Done done);
    // Answers the seconds that it takes.
    float TurnGreenOxGold();

    // --- Collection.cpp: the gold ones light up, and then their values fly to the points
    void doFlyGoldCoinEffect(Done done);
    void CallBackGreenCowLight(int cell, int turn);
    void CallBackAniFuNiuFly(int cell, int turn);
    void CallBackFreeGameAddIntegral(int value);

    const int m_iSize;
    const RefPtr<Jnnf_OxFrame> m_pFrame;
    std::array<WeakRef<ExSkeletonAnimation>, Jnnf::kMostCells> m_pOx;
    std::array<WeakRef<Node>, Jnnf::kMostCells> m_pValue;
    int m_iGreenCell = kNone;
    int64_t m_llPoints;
};

}  // namespace SLOTCOMMON_NS
