/*
 * Lights the cabinet with one large skeleton, made when first needed and switched from animation
 * to animation, and with an arrow, a blue light and eight lamps. Repeats come about in two ways:
 * PlayLunBoLight chains its passes by delayed calls tied to the large light, while the big light
 * and the end of a series use a named timer of the layer. RemoveEffectLight therefore has to stop
 * the timer as well as remove the light. The respin calls need the lamps and strips that onEnter
 * makes.
 */
#include "slots/online/vu777/machine/VU777Zavoda_EffectJiTaiLight.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"

namespace SLOTONLINE_NS {

namespace {

// The numbers below 7 are in the class: the levels 0 to 4, kSlowSymbols and kSlowFeature.
enum MachineAnimation { kRunning = 7, kBigStart = 8, kBigRepeat = 9, kOtherBigStart = 10, kFirstEnd = 14 };
constexpr const char *kArrowBlink = "jiantou_liang", *kRepeatTimer = "repeat";

bool HasFeature() { return Result777().iFeature > kNoFeature; }

// The reference is emptied before the node goes, so the next call that needs the light makes a new
// one. An empty reference is fine.
void RemoveLight(auto& light) {
    if (Node* node = std::exchange(light, nullptr).get()) node->removeFromParent();
}

}  // namespace

void VU777Zavoda_EffectJiTaiLight::onEnter() {
    // They come in pairs, above and then below, from left to right: reel i has lamps 2 * i and 2 *
    // i + 1. SetRespinGameLight relies on this order.
    constexpr Vec2 kLamps[] = {{-358, 40}, {-376, -170}, {-143, 40}, {-143, -170},
                               {90, 40},   {98, -170},   {331, 71},  {346, -140}};
    PZGameLayer::onEnter();
    AddPlist("cz777_light_shade.plist");
    for (size_t i = 0; i < m_pReelLights.size(); ++i) {
        m_pReelLights[i] = PutAt(
            this, make<VU777Zavoda_AniIconLight>("eff_spine_cz777_liang", kMachineSkeleton, 0), kLamps[i]);
        m_pReelLights[i]->CallBackAniStart(true);
    }
    m_pLightStrip1 = PutAt(this, Sprite::create(), {-135, -66});
    m_pLightStrip2 = PutAt(this, Sprite::create(), {352, -167});
    AddSlotPicture(this, "cz777_lobby_shade1.png", {-131, 78});
    AddSlotPicture(this, "cz777_lobby_shade2.png", {-137, -214});
    AddSlotPicture(this, "cz777_lobby_shade3.png", {352, -191});
    for (const float x : {280.0f, 353.0f, 426.0f}) AddSlotPicture(this, "cz777_lobby_arrow2.png", {x, -202});
    // The strips were made without a picture and get their first one here, and the lamps of the
    // symbol reels are hidden until respins.
    ShowRespinGameLight(false);
}

// --- the large light

float VU777Zavoda_EffectJiTaiLight::PlayMachineLight(int animation, bool loop) {
    if (!m_pMachineLight)
        m_pMachineLight = PutAt(this, make<VU777Zavoda_AniJiTaiLight>(kMachineSkeleton, animation));
    m_pMachineLight->ChangeAniIndex(animation);
    return m_pMachineLight->CallBackAniStart(loop);
}

void VU777Zavoda_EffectJiTaiLight::PlayLunBoLight(int count, float interval, bool forever) {
    m_iLunBoCount = count;
    m_bLunBoForever = forever;
    CallBackLunBoLight(interval);
}

// The next pass goes with the light.
void VU777Zavoda_EffectJiTaiLight::CallBackLunBoLight(float interval) {
    const float seconds = PlayMachineLight(kRunning);
    if (HasFeature()) BlinkArrow(2);
    // The count is tested after a pass has run: 3 gives three passes, and 0 still gives one. With
    // m_bLunBoForever it is neither tested nor changed.
    if (!m_bLunBoForever && --m_iLunBoCount < 1) return;
    RunLater(m_pMachineLight.get(), seconds + interval, [this, interval] { CallBackLunBoLight(interval); });
}

void VU777Zavoda_EffectJiTaiLight::CallBackLunBoLightEnd() {
    RemoveLight(m_pMachineLight);
    SetJianTouLight(true);
}

void VU777Zavoda_EffectJiTaiLight::PlayLunBoBigLight(int kind) {
    PlayMachineLight(kind == 1 ? kOtherBigStart : kBigStart);
    if (HasFeature() && !m_pArrowLight) BlinkArrow(3);
    RepeatEverySecond(kBigRepeat);
}

void VU777Zavoda_EffectJiTaiLight::PlayEffectLight(int animation, bool loop) {
    PlayMachineLight(animation, loop);
    // The slow-down animations, 5 and 6, get no sound here.
    if (animation <= kHighestLevel) Slot_BaseSound::PlayEffectSound("cz777_Light_reduce");
}

void VU777Zavoda_EffectJiTaiLight::PlayEffectLightEndAni(int level) {
    // The screen's level is -1 to begin with, and then nothing is played.
    if (level < 0 || level > kHighestLevel) return;
    // Each level has a pair, a start and its repeat: level 0 has 14 and 15, level 4 has 22 and 23.
    PlayMachineLight(kFirstEnd + 2 * level);
    RepeatEverySecond(kFirstEnd + 2 * level + 1);
}

void VU777Zavoda_EffectJiTaiLight::RepeatEverySecond(int animation) {
    const auto repeat = [this, animation](float) {
        PlayMachineLight(animation);
        if (m_pArrowLight) BlinkArrow(1);
    };
    schedule(repeat, kRepeatTimer, 1);
}

void VU777Zavoda_EffectJiTaiLight::RemoveEffectLight() {
    // If the timer ran on, its next tick would make the large light anew through PlayMachineLight.
    unschedule(kRepeatTimer);
    RemoveLight(m_pMachineLight);
    RemoveLight(m_pArrowLight);
}

// --- the arrow

SkeletonAnimation* VU777Zavoda_EffectJiTaiLight::NeedLight(WeakRef<SkeletonAnimation>& light) {
    if (!light) light = AddSkeleton(this, kMachineSkeleton, {});
    return light.get();
}

void VU777Zavoda_EffectJiTaiLight::BlinkArrow(int times) {
    SkeletonAnimation* arrow = NeedLight(m_pArrowLight);
    PlayMotion(arrow, {kArrowBlink});
    // The first blink is already playing, so times - 1 more are queued behind it on the same
    // track.
    for (int i = 1; i < times && HasArt(arrow); ++i) arrow->addAnimation(0, kArrowBlink, false);
}

void VU777Zavoda_EffectJiTaiLight::SetJianTouLight(bool loop) {
    if (!loop) return BlinkArrow(m_pArrowLight ? 3 : 4);
    PlayMotion(NeedLight(m_pArrowLight), {.loop = kArrowBlink});
}

// --- respins

void VU777Zavoda_EffectJiTaiLight::ShowRespinGameLight(bool on) {
    // The pair of the feature reel is left out: its lamps stay visible, and the lower one changes
    // its animation instead.
    for (int lamp = 0; lamp < 2 * kSymbolReels; ++lamp) m_pReelLights[lamp]->setVisible(on);
    m_pReelLights.back()->CallBackAniChange(true, on ? 1 : 0);
    ChangeSlotPicture(m_pLightStrip1.get(),
                      on ? "cz777_lobby_light_blue.png" : "cz777_lobby_light_white.png");
    ChangeSlotPicture(m_pLightStrip2.get(),
                      on ? "cz777_lobby_light_yellow.png" : "cz777_lobby_light_white2.png");
}

void VU777Zavoda_EffectJiTaiLight::SetRespinGameLight(bool on, int reel) {
    for (int i = 0; i < kSymbolReels; ++i) {
        // Reels count from 1 here but lamps from 0, so reel 2 changes lamps 2 and 3.
        if (reel != kAllSymbolReels && reel != i + 1) continue;
        m_pReelLights[2 * i]->CallBackAniChange(true, on ? 5 : 3);
        m_pReelLights[2 * i + 1]->CallBackAniChange(true, on ? 4 : 2);
    }
}

void VU777Zavoda_EffectJiTaiLight::SetBlueLight(bool on) {
    if (!on) return RemoveLight(m_pBlueLight);
    PlayMotion(NeedLight(m_pBlueLight), {"deng_6"});
}

}  // namespace SLOTONLINE_NS
