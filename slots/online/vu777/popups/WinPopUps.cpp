/*
 * Fits the shared pop-up for big wins to this room. Each Style starts from that of its base class
 * and changes only some parts, so the 777 win, a level 0 big win, builds on the room's own
 * version. When its amount has been counted, it adds a last effect and closes by itself.
 */
#include "slots/online/vu777/popups/WinPopUps.h"

#include "app/GameSceneBase.h"
#include "slots/effects/PopUpMoves.h"

namespace SLOTONLINE_NS {

namespace {

constexpr int kWinOrder = 50;
constexpr const char* k777Skeleton = "eff_spine_cz777_777bj";

}  // namespace

// --- big wins

VU777Zavoda_EffectBigWin::VU777Zavoda_EffectBigWin(Slot_BaseMainUILayer* screen, int level, int64_t win)
    : Slot_BaseEffectBigWin(screen, level, win, "bigwin") {
    m_bShowAni = true;
    m_iShotLevel = level;
}

Slot_PopUpStyle VU777Zavoda_EffectBigWin::Style() const {
    Slot_PopUpStyle style = Slot_BaseEffectBigWin::Style();
    style.dimmer = {};
    Slot_PopUpStyle::Layer& banner = style.layers.front();
    // The animations lie in pairs, one to appear and one to loop: level 1 uses 0 and 1, level 2
    // uses 2 and 3.
    banner.appear = 2 * (m_iWinLevel - 1);
    banner.loop = banner.appear.index + 1;
    banner.place = {0, -9};
    style.amount.maxWidth = 540;
    style.amount.fadeIn = 0;
    return style;
}

PropBagBox::Style VU777Zavoda_EffectBigWin::BoxStyle() const {
    return {.bubbleFont = 22,
            .stripFont = 24,
            .noteFont = 24,
            .stripHeight = 46,
            .way = Vec2(-15 - GameSceneBase::m_ptROffset.x / 2, 0)};
}

// --- the 777 win

VU777Zavoda_Effect777Win::VU777Zavoda_Effect777Win(Slot_BaseMainUILayer* screen, int64_t win)
    : VU777Zavoda_EffectBigWin(screen, 0, win) {
    m_llWinMoney = win;
}

Slot_PopUpStyle VU777Zavoda_Effect777Win::Style() const {
    Slot_PopUpStyle style = VU777Zavoda_EffectBigWin::Style();
    // Level 0 would give the banner the numbers -2 and -1, so the whole list of layers is
    // replaced. The new amount likewise drops the width limit set before.
    style.layers = {{.skeleton = k777Skeleton, .appear = "cx_down", .loop = "loop", .z = kWinOrder}};
    style.amount = {.font = "cz777_youwin_number.fnt", .slot = "shuzi", .kerning = -6};
    style.sound = "cz777_777win";
    return style;
}

void VU777Zavoda_Effect777Win::Decorate() { FlashSkeleton(this, k777Skeleton, 1, {}, kWinOrder); }

void VU777Zavoda_Effect777Win::ShowBaoGuangEffect() {
    ThrobAmount(m_pMoneyLabel.get());
    AddSkeleton(this, "eff_spine_crazy777_szb", {0}, {0, -100}, kWinOrder);
    // Two seconds leave time for the throb and the burst.
    CloseIn(2);
}

}  // namespace SLOTONLINE_NS
