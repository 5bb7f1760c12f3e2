/*
 * Sets up the pop-up of the highest win on top of Slot_WinPopUp. The constructor gives the base
 * the win and the times of the count and the stay, Style describes the look and sound, Decorate
 * adds the multiple, and Report passes the shown amount to the screen.
 */
#include "slots/effects/Slot_BaseAniMaxWin.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {
constexpr float kMaxWinCount = 13, kMaxWinStay = 2.5f;
}

Slot_BaseAniMaxWin::Slot_BaseAniMaxWin(Slot_BaseMainUILayer* screen, int type, int64_t win, int multiple,
                                       std::string sound)
    : Slot_WinPopUp(screen, 0, win, kMaxWinCount, kMaxWinStay),
      m_iType(type),
      m_iMultiple(multiple),
      m_strSound(std::move(sound)) {}

Slot_PopUpStyle Slot_BaseAniMaxWin::Style() const {
    const std::string name = "slot_max_Eff_universal";
    return {.dimmer = {.opacity = 160},
            .layers = {{.skeleton = m_iType == kUpright ? name + "_shu" : name,
                        .appear = "maxwin",
                        .loop = "maxwin_loop",
                        .atlas = name}},
            .amount = {.font = "base_game_eff_win_n.fnt", .slot = "num", .scale = 0.45f},
            .stopsMusic = true,
            .sound = m_strSound,
            .counting = {.hint = true},
            .stayWithoutWin = kMaxWinStay};
}

void Slot_BaseAniMaxWin::Decorate() {
    // The text and its glow are separate slots, so both need the same number. A multiple of 5000
    // reads "5000X", without grouping.
    for (const char* slot : {"text", "text_glow"})
        AddNumber({.font = "maxwin_num_1.fnt", .slot = slot, .format = "%sX", .isGrouped = false},
                  m_iMultiple);
    Slot_BaseSound::PlayEffectSound("vk_maxwin", 0.15f);
}

void Slot_BaseAniMaxWin::Report() {
    m_pMainUILayer->CallBackScreenShot(m_llShowMoney, 0, SlotWinHistory::kMaxWin, false, 1);
}

}  // namespace SLOTCOMMON_NS
