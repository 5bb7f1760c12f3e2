// What holds the reels of Fdll: their frame, and above it a panel for each bag.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"
#include "slots/themes/fdll/FdllRecords.h"

namespace SLOTCOMMON_NS {

// The panel of Shou tells the free spins that its bag will bring, that of Lu which symbols its bag will take
// away.
class Fdll_RollerLayer : public PZGameLayer {
public:
    void onEnter() override;

    void DoShowEnter();  // the panels fade in
    // The count of that item's bag has risen.
    void AddFudaiAccum(int item);
    // Its panel flashes, and shows no other count.
    void GetFudaiFreeGame(int item);
    // With `reset`, what is under way on Lu's panel ends.
    void ChangeFudaiAccum(int betIndex, bool reset);
    // So many symbols are crossed out; one at least.
    void SetLuFudaiXX(int count);
    void ChangeGameType(int type);  // 1 is a free game

    // What frame and panels cover, for effects that pass behind them.
    static Node* CreateOutline(bool withFreeGamePicture);

private:
    static constexpr int kCrosses = 6;

    void AddFrame();
    void AddPanels();
    void ShowShouSpins(int betIndex);
    void CrossOut(int index);
    // It flashes and swells; at its largest it changes.
    void SwellPanel(int bag, float scale, std::function<void()> change);

    std::array<WeakRef<Sprite>, fdll::kBags> m_pPanel;
    std::array<WeakRef<Sprite>, kCrosses> m_pCross;
    std::array<WeakRef<Sprite>, fdll::kColumns> m_pReelBg;
    std::array<WeakRef<Sprite>, 2> m_pFrame;
    WeakRef<Sprite> m_pCloud, m_pFreePicture;
    WeakRef<Label> m_pShouLabel;
};

}  // namespace SLOTCOMMON_NS
