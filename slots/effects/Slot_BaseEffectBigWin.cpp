#include "slots/effects/Slot_BaseEffectBigWin.h"

#include <algorithm>

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

struct BigWinLevel {
    const char *appear, *loop;
    float seconds;
};
constexpr BigWinLevel kBigWinLevels[] = {
    {"bigwin", "bigwin_loop", 10}, {"megawin", "megawin_loop", 11}, {"superwin", "superwin_loop", 13}};

struct BigWinLayout {
    const char* skeleton;
    Vec2 amountPlace;
    float scale, maxWidth;
};
constexpr BigWinLayout kWideBigWin{"slot_bigwin_EFF_universal", {-5, -138}, 0.45f, 520};
constexpr BigWinLayout kUprightBigWin{"slot_bigwinV_EFF_universal", {-5, -52}, 0.56f, 510};

constexpr float kBigWinStay = 2.5f, kQuickCount = 2.5f, kBigWinFade = 0.2f;
constexpr int kBigWinZ = 50;

}  // namespace

Slot_BaseEffectBigWin::Slot_BaseEffectBigWin(Slot_BaseMainUILayer* screen, int level, int64_t win,
                                             std::string bigSound, std::string megaSound,
                                             std::string superSound)
    : Slot_WinPopUp(screen, 0, win, 0, kBigWinStay),
      m_iWinLevel(std::clamp(level, 1, 3)),
      m_share(PropBagShare::Read(win)),
      m_sounds{std::move(bigSound), std::move(megaSound), std::move(superSound)} {
    m_llWinMoney = m_share.Total();
}

Slot_BaseEffectBigWin* Slot_BaseEffectBigWin::AsUsual() {
    m_bShowAni = true;
    m_iVertical = ScreenState::IsUpright();
    m_iShotLevel = m_iWinLevel;
    m_share.LogUse();
    return this;
}

Slot_PopUpStyle Slot_BaseEffectBigWin::Style() const {
    Slot_PopUpStyle style{.dimmer = {.opacity = 160},
                          .counting = {.hint = true, .touchCollects = true},
                          .stayWithoutWin = kBigWinStay};
    if (!m_bShowAni) {
        style.stay = Slot_PopUpStyle::kForEver;
        return style;
    }
    const BigWinLevel& level = kBigWinLevels[m_iWinLevel - 1];
    const BigWinLayout& layout = m_iVertical ? kUprightBigWin : kWideBigWin;
    style.layers = {{.skeleton = layout.skeleton,
                     .appear = level.appear,
                     .loop = level.loop,
                     .z = kBigWinZ,
                     .atlas = kWideBigWin.skeleton}};
    style.amount = {.font = "base_game_eff_win_n.fnt",
                    .place = layout.amountPlace,
                    .scale = layout.scale,
                    .maxWidth = layout.maxWidth,
                    .fadeIn = 0.3f,
                    .z = 60};
    style.stopsMusic = true;
    style.sound = m_sounds[m_iWinLevel - 1];
    return style;
}

float Slot_BaseEffectBigWin::RollTime() const {
    if (m_pMainUILayer && m_pMainUILayer->GetFastAutoTips()) return kQuickCount;
    return kBigWinLevels[m_iWinLevel - 1].seconds;
}

void Slot_BaseEffectBigWin::Begin() {
    m_fRollTime = m_bShowAni ? RollTime() : 0;
    Slot_WinPopUp::Begin();
}

void Slot_BaseEffectBigWin::OnCounted() {
    if (m_bShowAni && m_share.coins > 0) return CreateHjbxAni();
    Slot_WinPopUp::OnCounted();
}

void Slot_BaseEffectBigWin::Report() {
    m_pMainUILayer->CallBackScreenShot(m_llShowMoney, 0, m_iShotLevel, false, 0);
}

// --- the bag

PropBagBox::Style Slot_BaseEffectBigWin::BoxStyle() const {
    constexpr int64_t kLongWin = 1'000'000'000;
    const BigWinLayout& layout = m_iVertical ? kUprightBigWin : kWideBigWin;
    return {.upright = m_iVertical != 0,
            .scale = layout.scale,
            .maxWidth = layout.maxWidth,
            .winScale = m_iVertical && m_share.win >= kLongWin ? 0.7f : 1};
}

void Slot_BaseEffectBigWin::CreateHjbxAni() {
    ForbidTouches();
    if (m_pMoneyLabel) m_pMoneyLabel->removeFromParent();
    if (m_pMainAni)
        m_pMainAni->runAction(Sequence::create(FadeOut::create(kBigWinFade), RemoveSelf::create()));
    auto* box = make<PropBagBox>(m_share, BoxStyle());
    box->onLeave = [this] { FadeDimmer(0, kBigWinFade); };
    box->onArrival = [screen = m_pMainUILayer] {
        if (!screen) return;
        screen->RefreshJbdjIcon();
        screen->CallBackEndBigWin();
    };
    addChild(box, kBigWinZ);
}

}  // namespace SLOTCOMMON_NS
