#include "slots/themes/panda/Panda_EffectZCSpin.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/panda/Panda_MainUILayer.h"

namespace SLOTCOMMON_NS {

Panda_EffectZCSpin::Panda_EffectZCSpin(Panda_MainUILayer* screen)
    : m_pMainUILayer(screen), m_pAni(AddSkeleton(this, Panda::kWheelAni, {})) {
    SetAniVisable(false);
}

void Panda_EffectZCSpin::Cancel() {
    stopAllActions();
    SetAniVisable(false);
}

float Panda_EffectZCSpin::GameCrossAni(Panda::WheelClip clip) {
    if (clip == Panda::kFreeZhuan || clip == Panda::kNormalZhuan)
        Slot_BaseSound::PlayEffectSound("panda_bigtaiji");
    return PlayMotion(m_pAni, {clip});
}

float Panda_EffectZCSpin::Show(Panda::WheelClip clip) {
    stopAllActions();
    SetAniVisable(true);
    return GameCrossAni(clip);
}

// Both are cut short by the length of the same one.
void Panda_EffectZCSpin::Cross(Panda::WheelClip clip) {
    constexpr float kCutOff = 0.7f;
    Show(clip);
    RunLater(this, std::max(SecondsOf(m_pAni, Panda::kFreeZhuan) - kCutOff, 0.0f),
             [this] { CallBackFreeGameCrossEnd(); });
}

void Panda_EffectZCSpin::CallBackFreeGameCrossEnd() {
    SetAniVisable(false);
    if (m_pMainUILayer) m_pMainUILayer->CallBackDelatOpenZP();
}

void Panda_EffectZCSpin::DoFreeShowScatterAni(bool isLast) {
    SetAniPosFree();
    RunLater(this, Show(Panda::kTaiJiLight),
             [=, this] { isLast ? DoFreeShowScatterZhuanAni() : SetAniVisable(false); });
}

void Panda_EffectZCSpin::DoFreeShowScatterZhuanAni() {
    SetAniVisable(true);
    PlayMotion(m_pAni, {.loop = Panda::kTaiJiZhuan});
}

void Panda_EffectZCSpin::DoShowRandomTableEndAni() {
    RunLater(this, Show(Panda::kZPEndLight), [this] { SetAniVisable(false); });
}

void Panda_EffectZCSpin::CallBackRandomTableEnd() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackShowRandomTableNumber();
}

}  // namespace SLOTCOMMON_NS
