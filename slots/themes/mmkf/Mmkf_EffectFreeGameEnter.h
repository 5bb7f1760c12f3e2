// Mmkf's turntable: three balls roll, and the nine numbers on them add up to the free games.
#pragma once

#include <array>

#include "slots/effects/FeaturePopUps.h"
#include "slots/themes/mmkf/Mmkf_GameLogic.h"

namespace SLOTCOMMON_NS {

class Mmkf_EffectFreeGameEnter;

// Tells how many they are. The scene changes behind it as it leaves, and it reports for the turntable.
class Mmkf_FreeGamesCard : public Slot_BaseEffectFreeGameEnter {
public:
    Mmkf_FreeGamesCard(Slot_BaseMainUILayer* screen, int spins, Mmkf_EffectFreeGameEnter* turntable);
    Slot_PopUpStyle Style() const override;

protected:
    SkeletonStages LeaveStages() override;
    void OnChange() override;

private:
    const WeakRef<Mmkf_EffectFreeGameEnter> m_pTurntable;
};

// It only shows what the room has decided. The events of its intro set the pace.
class Mmkf_EffectFreeGameEnter : public Slot_BaseEffectFreeGameEnter {
public:
    // The card lies on the host, in front of the bars.
    Mmkf_EffectFreeGameEnter(Slot_BaseMainUILayer* screen, Node* host);
    Slot_PopUpStyle Style() const override;
    // It fades, and the screen has the looks of free games behind it.
    void GiveWayToFreeGames();

protected:
    SkeletonStages AppearStages() override;

private:
    void ChangeScene();
    ExSkeletonAnimation* FadeInPart(const std::string& skeleton, const Motion& motion);
    void TurntableAni();
    void TurntableAniShow();
    void TurntableAniStart();
    // The number flies to the total, and after it the next one.
    void LabelMoveAni(int index);
    void AddToTotal(int index);
    void ShowTotalFreeTimes();

    const WeakRef<Node> m_pHost;
    std::array<int, Mmkf::kTurntableValues> m_values;
    std::array<WeakRef<Label>, Mmkf::kTurntableValues> m_pNumber;
    std::array<WeakRef<ExSkeletonAnimation>, 3> m_pBall;
    WeakRef<Node> m_pFrame, m_pLampBoard;
    WeakRef<Label> m_pTotalLabel;
    WeakRef<ExSkeletonAnimation> m_pGlow;
    int64_t m_llTotal = 0;
};

}  // namespace SLOTCOMMON_NS
