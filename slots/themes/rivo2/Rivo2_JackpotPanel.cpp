#include "slots/themes/rivo2/Rivo2_JackpotPanel.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "common/pieces/Skeletons.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"

namespace SLOTCOMMON_NS {

Rivo2_JackpotPanel::Rivo2_JackpotPanel(const Look& look)
    : m_look(look), m_pLabel(Label::createWithBMFont("Slot_top_coin_num.fnt", "")) {
    setPosition(look.place);
    setCascadeOpacityEnabled(true);
    AddSlotPicture(this, look.picture);
    m_pLabel->setPosition(0, look.labelY);
    addChild(m_pLabel, 0, look.animation);
    AddSkeleton(this, "slot_jpchi_Eff_dfdcg", {.loop = look.animation});
    Refresh();
}

Rivo2_JackpotPanel* Rivo2_JackpotPanel::Add(Node* parent, const Look& look) {
    auto* panel = make<Rivo2_JackpotPanel>(look);
    parent->addChild(panel);
    return panel;
}

void Rivo2_JackpotPanel::Refresh() { ShowPool(Rivo2_GameLogic::m_baseInfo.llGrandPool); }

void Rivo2_JackpotPanel::ShowPool(int64_t grandPool) {
    const int64_t value = Rivo2_GameLogic::JackpotWith(m_look.kind, grandPool);
    const int percent =
        m_look.isNarrow ? Rivo2_GameLogic::getJpDBLabelScale(value) : Rivo2_GameLogic::getJpLabelScale(value);
    m_pLabel->setString(BaseGlobal::GetMonyString(value, kGrouped));
    m_pLabel->setScale(percent / 100.0f);
}

}  // namespace SLOTCOMMON_NS
