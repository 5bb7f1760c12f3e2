// What Aztec shows on its cells.
#pragma once

#include <vector>

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/topreel/Slot_TopReelEffectMain.h"

namespace SLOTCOMMON_NS {

class Aztec_Icon;
class Aztec_MainUILayer;

using Aztec_AniYanWu = Slot_BaseAniSpine;
using Aztec_AniKuang = Slot_BaseAniSpine;

// Scatters and wilds at rest are skeletons. Copies of the winners stand above a darkened board.
class Aztec_EffectMain : public Slot_TopReelEffectMain {
public:
    explicit Aztec_EffectMain(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void removeItemEffect() override;

    // --- scatters and wilds
    enum ScatterKind { kLands, kLandsExpecting, kRests, kWaits, kWins };
    void CreateScatterAni(int cell, ScatterKind kind);
    void CreateWildAni(int cell, bool lands);
    // Where a falling symbol lands.
    void playItemPreReBoundEffect(int cell);

    // --- a win
    void CreateXcColor();
    void RemoveXcColor();
    void playIconShowAni(int cell);
    // Pictures flicker in the silver frames that have won.
    void CallBackStartUpdate();
    void CallBackStopUpdate();
    void update(float) override;
    // The winner goes, turns golden or turns wild.
    void playIconXcAni(int cell);

    // --- a near win
    // The top reel and so many columns are dark.
    void SetNearWinBlackColor(int columns);
    void RemoveNearWinBlackColor();
    void playColLightEffect(int reel) override;

private:
    Aztec_MainUILayer& Screen() const;
    void AddTopBorder();
    // In place of the one that the cell has.
    Node* NewWinNode(int cell);
    static void AddSilverLayers(Node* node, const char* phase, int height);

    std::vector<WeakRef<Aztec_Icon>> m_vcFlickering;
    int m_iFrames = 0;
};

}  // namespace SLOTCOMMON_NS
