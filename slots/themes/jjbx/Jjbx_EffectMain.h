// What Jjbx shows above its reels.
#pragma once

#include <deque>

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/pots/Slot_PotGameEffects.h"

namespace SLOTCOMMON_NS {

class Jjbx_MainUILayer;

namespace Jjbx {
constexpr const char* kPotSkeleton = "eff_spine_jjbx_jbjl";  // also of the bonus game
constexpr const char* kSceneAtlas = "eff_spine_jjbx_cj.atlas";
}  // namespace Jjbx

using Jjbx_AniScatter = Slot_BaseAniSpine;
using Jjbx_AniWild = Slot_BaseAniSpine;
using Jjbx_Ani5OfAKind = Slot_BaseAniSpine;
using Jjbx_AniKuang = Slot_BaseAniSpine;
using Jjbx_AniBaoGuang = Slot_BaseAniSpine;
using Jjbx_AniAddSpin = Slot_BaseAniSpine;
using Jjbx_AniSelect = Slot_BaseAniSpine;
using Jjbx_AniSelectTitle = Slot_BaseAniSpine;
using Jjbx_AniYouWin = Slot_BaseAniSpine;
using Jjbx_AniBonus = Slot_BaseAniSpine;
using Jjbx_AniFuWa = Slot_BaseAniSpine;
using Jjbx_AniJackpot = Slot_BaseAniSpine;
using Jjbx_AniBgMain = Slot_BaseAniSpine;
using Jjbx_AniBgFree = Slot_BaseAniSpine;
using Jjbx_AniLobby = Slot_BaseAniSpine;
using Jjbx_AniDTIcon = Slot_BaseAniSpine;

// The cells of the step-up board are its own, in front of the rolling reels.
class Jjbx_EffectMain : public Slot_PotGameEffects {
public:
    explicit Jjbx_EffectMain(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    // --- Jjbx_EffectMain.cpp: on the cells
    void playItemShowEffect(int column, int symbol) override;
    // The last digit of the mode is one of these. Below 20 the symbol has a ground, which covers the reel.
    enum Variant { kLands = 0, kTriggers = 1, kStands = 2 };
    void playItemShowSpeEffect(int column, int symbol, int mode) override;
    // The scatters turn around. Answers the seconds of that.
    virtual float playGetFreeGameEffect();
    // Wilds have their own time to go.
    void removeItemEffect() override;
    virtual void removeWildEffect() { m_pWildNode->Clear(); }
    // Of landings that aren't over.
    int getItemEffectCount() override { return m_iItemEffectCount; }
    // The marks of more spins fly to their counter. Answers how many.
    virtual int playAddSpinAni();

    // --- Sequences.cpp: numbers fly one after the other, and the screen hears of each and of the end. One
    // sequence runs at a time.
    // The scatters' numbers add up to what a collector wins in free games.
    virtual void doShowEnterFreeGameShowNum(float);
    // The collectors of a free spin win that.
    virtual void doShowFreeGameEffect(float);
    // The collectors that have landed on the step-up board gather, the small ones first.
    virtual void playBuBuGaoFuAniEffect(float);
    // The board is counted.
    virtual void doShowBuBuGaoResult(float);

protected:
    Slot_BaseIcon* NewIcon() override;

private:
    enum Kind { kGround = CellEffects::kFirstOwnKind, kNumber, kAddSpinMark };
    struct EffectOne {
        Vec2 ptFrom, ptTo;
        int iCell = 0;  // that its landing changes
        int iType = 0;  // what the value is of: Jjbx::kValueCell, or a collector
        int64_t iValue = 0;
        bool iFirst = false;  // of a group, which waits longer
    };

    Jjbx_MainUILayer& Screen() const;
    // Both in place of what the cell has. Without its skeleton the symbol stands still, for 0 seconds.
    float PlayOnCell(int cell, int symbol, int animation);
    void ShowStill(int cell, int symbol);
    Label* ShowNumber(int cell, bool ofCollector);
    void LandWild(int cell);
    void ShowScatter(int cell, int variant);
    void ShowCollector(int cell, int symbol, int variant);
    // The symbol stands still from then on.
    void EndLandingIn(float seconds, int cell, int symbol);
    void EndLanding() { m_iItemEffectCount = std::max(m_iItemEffectCount - 1, 0); }
    // Grows to that scale, and comes back to the other one.
    static void Pulse(Node* node, float peak, float up, float down, float rest = 1);

    using Step = void (Jjbx_EffectMain::*)(float);
    void FlyPoints(std::function<void(int64_t value)> onLanding, Step next, float pause);
    void doShowEnterFreeGameShowNumAni(float);
    void doShowFreeGameEffectAni(float);
    void doShowBuBuGaoGameEffect(int target, int collector);
    void doShowBuBuGaoGameEffectAni(int target);
    void GatherValue(const EffectOne& flight);
    void doShowBuBuGaoResultAni(float);
    // One flight for each cell with that code and a value.
    void QueueValues(int code, const Vec2& to);
    EffectOne TakeFlight();

    RefPtr<CellEffects> m_pWildNode;
    std::deque<EffectOne> m_dqEffect;
    int m_iItemEffectCount = 0;
};

}  // namespace SLOTCOMMON_NS
