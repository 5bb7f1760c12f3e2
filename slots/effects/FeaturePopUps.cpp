/*
 * Joins the pop-ups of free games and bonus games to the main screen. Where the style's leaving
 * changes the looks, the first pop-up of free games turns the screen to game type 1 and the last
 * one back to 0; the reports then hand control to the screen's own callbacks. The plain win panel
 * is drawn in code, on top of the same behaviour.
 */
#include "slots/effects/FeaturePopUps.h"

#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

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
        Label* line = CreateText(text, {size});
        AddPart(line, {}, {0, y});
        return line;
    };
    // A colour layer is placed by its lower left corner, so half its size, (-250, -150), brings
    // its middle to the pop-up's.
    AddPart(LayerColor::create({255, 127, 80, 255}, kPanel.width, kPanel.height), {},
            {-kPanel.width / 2, -kPanel.height / 2});
    addLine("You Won", 36, 70);
    m_pMoneyLabel = addLine("0", 26, 20);
    addLine(FormatText("In %d free games", m_iSpins), 36, -30);

    ui::Button* button = CreateEmptyButton(kButton, {}, {});
    button->addChild(LayerColor::create({0, 128, 0, 255}, kButton.width, kButton.height));
    AddText(button, m_llWinMoney < 1 ? "OK" : "Get", {26}, MiddleOf(*button));
    AddPart(button, {}, {0, -100});
    SetButton(button);
}

}  // namespace SLOTCOMMON_NS
