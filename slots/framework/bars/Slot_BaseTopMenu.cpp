#include "slots/framework/bars/Slot_BaseTopMenu.h"

#include "common/pieces/Pieces.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/shared/ButtonSound.h"

namespace SLOTCOMMON_NS {

Slot_BaseTopMenu::Slot_BaseTopMenu(Slot_BaseTopUILayer* bar, bool soundOn, bool portrait)
    : m_pTopUILayer(bar), m_bSoundOn(soundOn), m_bVertical(portrait) {
    SetNeedDiableOtherTouch(true);
}

void Slot_BaseTopMenu::onEnter() {
    PZGameLayer::onEnter();
    setTouchEnabled(true);
    CreateButtons();
}

void Slot_BaseTopMenu::CreateButtons() {
    const std::string sound =
        m_bSoundOn ? "Slot_v_RD_top_btn_sound_on.png" : "Slot_v_RD_top_btn_sound_off.png";
    AddButton("Slot_v_RD_top_btn_quit.png", {35, m_bVertical ? 58.0f : 54.0f}, kQuit);
    AddButton(sound, {35, m_bVertical ? 193.0f : 120.0f}, kSound);
    if (m_bVertical) AddButton("Slot_v_RD_top_btn_rule.png", {35, 127}, kRules);
}

void Slot_BaseTopMenu::AddButton(const std::string& picture, const Vec2& place, int choice) {
    const auto choose = [this, choice] {
        PlayButtonSound();
        Choose(choice);
    };
    PutAt(this, CreateButton(picture, picture, choose, {.zoom = 0.1f}), place);
}

void Slot_BaseTopMenu::onTouchesBegan(const std::vector<Touch*>&, Event*) { Close(); }

void Slot_BaseTopMenu::Choose(int choice) {
    if (std::exchange(m_bClosed, true)) return;
    if (m_pTopUILayer) m_pTopUILayer->CallBackTopMenu(choice);
}

}  // namespace SLOTCOMMON_NS
