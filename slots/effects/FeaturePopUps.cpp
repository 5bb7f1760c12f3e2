#include "slots/effects/FeaturePopUps.h"

#include "framework/FormatText.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTCOMMON_NS {

void Slot_BaseEffectFreeGameEnter::OnChange() {
    if (m_pMainUILayer && m_style.leaving.Changes()) m_pMainUILayer->CallBackCutGameType(1);
}

void Slot_BaseEffectFreeGameEnter::Report() { m_pMainUILayer->CallBackEnterFreeGame(); }

void Slot_BaseEffectAddFreeGame::Report() { m_pMainUILayer->CallBackEnterFreeGame(); }

void Slot_BaseEffectFreeGameWin::OnChange() {
    if (m_pMainUILayer && m_style.leaving.Changes()) m_pMainUILayer->CallBackCutGameType(0);
}

void Slot_BaseEffectFreeGameWin::Report() { m_pMainUILayer->CallBackGetFreeGameMoney(); }

void Slot_BaseEffectBonusWin::Report() { m_pMainUILayer->CallBackGetBonusGameMoney(); }

void Slot_PlainFreeGameWin::Decorate() {
    constexpr Size kPanel{500, 300}, kButton{100, 30};
    const auto addLine = [this](const std::string& text, float size, float y) {
        Label* line = Slot_BaseGlobal::CreateThaiTTFLabel(text, size);
        AddPart(line, {}, {0, y});
        return line;
    };
    AddPart(LayerColor::create({255, 127, 80, 255}, kPanel.width, kPanel.height), {},
            {-kPanel.width / 2, -kPanel.height / 2});
    addLine("You Won", 36, 70);
    m_pMoneyLabel = addLine("0", 26, 20);
    addLine(FormatText("In %d free games", m_iSpins), 36, -30);

    auto* button = ui::Button::create();
    button->setScale9Enabled(true);
    button->setContentSize(kButton);
    button->addChild(LayerColor::create({0, 128, 0, 255}, kButton.width, kButton.height));
    Label* caption = Slot_BaseGlobal::CreateThaiTTFLabel(m_llWinMoney < 1 ? "OK" : "Get", 26);
    caption->setPosition(kButton.width / 2, kButton.height / 2);
    button->addChild(caption);
    AddPart(button, {}, {0, -100});
    SetButton(button);
}

}  // namespace SLOTCOMMON_NS
