// The panel of Egypt's free games: nine symbols, of which those that have been collected are lit.
#pragma once

#include "slots/themes/egypt/Egypt_GameLogic.h"

namespace SLOTCOMMON_NS {

class Egypt_Icon;
class Egypt_MainUILayer;

// For a new symbol it comes into the middle, and takes all touches until it's back. A light hops among those
// that are left, ever more slowly, and lands on the one that the server has chosen. Then it goes back above
// the reels, and the screen hears CallBackFreeGameRandEnd.
class Egypt_AniFreeGameSymbol : public PZGameLayer {
public:
    enum Mode { kNewSeries = 0, kResumed = 1 };
    static constexpr const char* kSkeleton = "slot_frame_Eff_aj";
    static constexpr Vec2 kRestPlace{0, 266};
    static constexpr float kRestScale = 0.5f;

    // A new series begins with the choice of the highest symbol that is collected.
    Egypt_AniFreeGameSymbol(Egypt_MainUILayer* screen, const Egypt::Collected& collected, Mode mode);
    void onEnter() override;
    void update(float) override { UpdateChooseIcon(); }
    void addSymbolID(int index);
    bool IsCollected(int index) const { return m_collected[index] == 1; }

private:
    static Vec2 PlaceOf(int index) { return {180.0f * index - 720, -16}; }
    void ShowCollected();
    void UpdateChooseIcon();
    void Hop();
    void ChooseIcon(int index);
    void SetEndRes();
    void HasLanded();

    const WeakRef<Egypt_MainUILayer> m_pMainUILayer;
    const Mode m_mode;
    Egypt::Collected m_collected;
    int m_iChosen = 0;
    std::vector<int> m_vcCandidates;
    int m_iSteps = 0, m_iNextHop = 0, m_iInterval = 0;  // frames

    WeakRef<Node> m_pContainer, m_pDimmer, m_pLight;
    std::array<WeakRef<Node>, 2> m_pGlow;
    std::array<WeakRef<Egypt_Icon>, Egypt::kSymbols> m_pIcon;
};

}  // namespace SLOTCOMMON_NS
