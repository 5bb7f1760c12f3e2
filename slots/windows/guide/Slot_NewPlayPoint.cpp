#include "slots/windows/guide/Slot_NewPlayPoint.h"

#include "app/Dialogs.h"
#include "common/PointingHand.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pictures/SpriteInverseOp.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "lobby/main/UsageLog.h"
#include "slots/effects/CellEffects.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

struct Slot_NewPlayPoint::Tip {
    int number;  // of five
    Size hole;
    Vec2 place;  // of the hole
    int arrow, textWidth;
    Vec2 numberPlace;  // seen from the arrow
};

namespace {

constexpr int kFirstTipText = 58, kFooterText = 63;

Size WholeScreen() { return {2 * ScreenMiddle().x, 2 * ScreenMiddle().y}; }

}  // namespace

void Slot_NewPlayPoint::SetPoints(const Vec2& bet, const Vec2& spin) {
    m_ptFirst = bet;
    m_ptSecond = spin;
}

void Slot_NewPlayPoint::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("VK_lobby_ui.plist");
    ShowGuideByIndex(kBetTip);
}

void Slot_NewPlayPoint::ShowGuideByIndex(int step) {
    removeAllChildren();
    m_iGuideIndex = step;
    if (step < kBetTip || step > kEnd || !m_pMainUILayer) return;
    if (step == kEnd) return m_pMainUILayer->CallBackNewPlayerEnd();
    if (step == kSpin)
        m_pMainUILayer->CallBackNewPlayerStartGame();
    else
        ShowTip(TipOf(step));
    if (step != kBetTip) LogUse(kUseSlotGuide, step, m_iGameId);
}

Slot_NewPlayPoint::Tip Slot_NewPlayPoint::TipOf(int step) const {
    const float middle = ScreenMiddle().x;
    switch (step) {
        case kBetTip: return {1, {182, 51}, m_ptFirst, 50, 400, {297, 23}};
        case kSpinTip: return {2, {247, 87}, m_ptSecond, 300, 400, {38, 23}};
        case kSymbolsTip: return {3, {}, {middle, 80}, 550, 1100, {452, -23}};
        case kWinTip: return {4, {177, 52}, {middle, 30}, 50, 400, {317, 18}};
        default: return {5, {66, 73}, {middle - 588, 45}, 50, 800, {665, 20}};
    }
}

// Only the spin button leads on from its own tip.
void Slot_NewPlayPoint::ShowTip(const Tip& tip) {
    const bool isForSpin = m_iGuideIndex == kSpinTip;
    AddVeil(tip);
    if (m_iGuideIndex == kSymbolsTip) AddBlinkingSymbols();
    AddBubble(tip);
    if (isForSpin)
        addChild(PointAt(Sprite::create("vorn_lb_shou.png"), tip.place + Vec2(40, -30), {-13, 13}, 0.5f), 0,
                 "SprHandle");
    else
        AddFooter();
    ui::Button* next = CreateEmptyButton(isForSpin ? tip.hole : WholeScreen(), "GuideNext",
                                         [this](Ref* sender) { onBtnNextGuide(sender); });
    PutAt(this, next, isForSpin ? tip.place : ScreenMiddle());
}

void Slot_NewPlayPoint::AddVeil(const Tip& tip) {
    AddModalMask(this, 0);
    Scale9Sprite* hole = Scale9Sprite::create("guideMask.png");
    hole->setContentSize(tip.hole);
    hole->setPosition(tip.place);
    Sprite* veil = SpriteInverseOp::createWithStencilNodes(WholeScreen(), {0, 0, 0, 128}, {hole});
    if (veil) PutAt(this, veil)->setAnchorPoint({0, 0});
}

// Blanks behind the text make room for the tip's number.
void Slot_NewPlayPoint::AddBubble(const Tip& tip) {
    const bool isBelowReels = m_iGuideIndex == kSymbolsTip;
    std::string text = Slot_BaseText::g_szSlotText[kFirstTipText + tip.number - 1];
    if (m_iGuideIndex != kWinTip) text += "       ";
    const TipsLook look{.fontSize = isBelowReels ? 22 : 24,
                        .color = {174, 252, 255},
                        .side = isBelowReels ? kArrowTop : kArrowBottom,
                        .arrow = tip.arrow,
                        .bob = 0,
                        .maxWidth = tip.textWidth};
    Node* bubble = VK_QvLobbyTipsNode::CreateTipsNode(text, look);
    if (!bubble) return;
    PutAt(this, bubble, tip.place + Vec2(0, 50));
    AddText(bubble, FormatText("%d/5", tip.number), {static_cast<float>(look.fontSize)}, tip.numberPlace);
}

void Slot_NewPlayPoint::AddFooter() {
    Label* footer = AddText(this, Slot_BaseText::g_szSlotText[kFooterText], {28}, {ScreenMiddle().x, 20});
    footer->setOpacity(180);
    if (m_iGuideIndex != kWinTip) return;
    footer->setAnchorPoint({1, 0.5f});  // out of the way of the win
    footer->setPosition(WholeScreen().width - 20, 50);
}

// Those with which the guided spin has won.
void Slot_NewPlayPoint::AddBlinkingSymbols() {
    constexpr int kRows = 3, kWinner = 11;
    for (const int cell : {0, 4, 7, 11, 12}) {
        Node* symbol = OpenSlotWindow(SlotWindow::kGuideSymbol, {.kind = kWinner});
        if (!symbol) return;
        const int column = cell / kRows, row = cell % kRows;
        PutAt(this, symbol, {ScreenMiddle().x + 174 * column - 348, 468.0f - 140 * row});
        symbol->runAction(SymbolBlink());
    }
}

}  // namespace SLOTCOMMON_NS
