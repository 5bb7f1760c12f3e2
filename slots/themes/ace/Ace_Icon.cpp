#include "slots/themes/ace/Ace_Icon.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "slots/families/cascade/CellCode.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

Ace_Icon::Ace_Icon(Slot_BaseRoller* reel, const Ace_Style& style)
    : Slot_PictureIcon(reel, {}, {49, -60}), m_ace(style) {}

void Ace_Icon::onEnter() {
    Slot_PictureIcon::onEnter();
    m_pCardBack = AddSlotPicture(this, PictureOf(Ace::kPlainBack));
    m_pGoldenBack = AddSlotPicture(this, PictureOf(Ace::kGoldenShine));
    for (Sprite* back : {m_pCardBack.get(), m_pGoldenBack.get()}) back->setLocalZOrder(-1);
}

void Ace_Icon::setIcon(int code) {
    m_iIconId = CellCode::SymbolOf(code);
    m_iIconKind = CellCode::MarkOf(code);
    if (!CellCode::IsKnown(code) || !m_pCardBack) return;
    ShowPicture(PictureOf(m_iIconId));
    const bool isGolden = CellCode::IsFramed(code);
    ChangeSlotPicture(m_pCardBack.get(), PictureOf(isGolden ? Ace::kGoldenBack : Ace::kPlainBack));
    m_pCardBack->setVisible(code != CellCode::Of(Ace::kScatter));
    m_pGoldenBack->setVisible(isGolden);
}

void Ace_Icon::SetIconIndex(int number) {
    Label* label = ComMethod::CreateThaiBigTTFOutLineLabel(ComMethod::GetMonyString(number, kDigits), 30);
    label->setColor({255, 255, 0});
    addChild(label);
}

}  // namespace SLOTCOMMON_NS
