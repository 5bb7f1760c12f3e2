#include "slots/framework/bars/Slot_BaseTopMenu.h"

#include "slots/framework/bars/Slot_BaseTopUILayer.h"

namespace SLOTCOMMON_NS {

Slot_BaseTopMenu::Slot_BaseTopMenu(Slot_BaseTopUILayer* bar, bool soundOn, bool portrait)
    : m_pTopUILayer(bar), m_bSoundOn(soundOn), m_bVertical(portrait) {}

void Slot_BaseTopMenu::onEnter() { PZGameLayer::onEnter(); }
void Slot_BaseTopMenu::onTouchesBegan(const std::vector<Touch*>&, Event*) {}
void Slot_BaseTopMenu::OnClickBtn(Ref*) {}
void Slot_BaseTopMenu::Close() {}

}  // namespace SLOTCOMMON_NS
