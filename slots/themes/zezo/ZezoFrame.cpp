#include "slots/themes/zezo/ZezoFrame.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

ZezoFrame::ZezoFrame(Slot_BaseMainUILayer* screen, const ZezoStyle& style)
    : Slot_OrbFrame(screen,
                    {.font = kZezoValueFont,
                     .times = "         x         ",
                     .scale = kZezoRowScale,
                     .arrival = {.from = kZezoRowScale, .via = 0.75f},
                     .merge = {.delay = 0.6f,
                               .winMoves = 0.3f,
                               .multipleMoves = 0.3f,
                               .rest = 0.1f,
                               .multipleRests = 0.1f,
                               .easesBySine = true,
                               .swell = 0.75f,
                               .report = 0.9f}},
                    {.background = style.listRow,
                     .icon = "dozirar_smallicon_%d.png",
                     .font = "zezo_num_2.fnt",
                     .lowest = {4.5f, 2},
                     .iconX = 55}),
      m_style(style) {}

// In place of the plain grid.
void ZezoFrame::onEnter() {
    PZGameLayer::onEnter();
    AddScene(m_style.frameScene);
    m_pScene->setPositionY(m_pScene->getPositionY() + 10);
    ScenePart("main")->setScale(kZezoBoardScale);
    for (Node* list : {ScenePart("Layout"), ScenePart("layout")})
        list->setPositionX(list->getPositionX() - 10);
}

// --- the win and the tips

Node* ZezoFrame::AddWinAndTips(float height) {
    constexpr float kTipSeconds = 3;
    Node* win = Node::create();
    win->setPosition(0, height);
    addChild(win);
    AddRowTo(win);
    m_pTipsSprite = AddSlotPicture(this, FormatText(m_style.tips, 1), win->getPosition());
    m_pTipsSprite->setName("tips");
    if (m_style.firstTipAfter <= 0) ShowNextTip(0);
    schedule(&ZezoFrame::ShowNextTip, kTipSeconds, kRepeatForever, m_style.firstTipAfter);
    return win;
}

void ZezoFrame::ShowNextTip(float) {
    m_iTipsIndex = m_iTipsIndex % m_style.tipCount + 1;
    if (m_iTipsIndex == m_style.tipOfPaidSpins && m_pFreeInfoNode->isVisible()) ++m_iTipsIndex;
    ChangeSlotPicture(m_pTipsSprite.get(), FormatText(m_style.tips, m_iTipsIndex));
}

void ZezoFrame::ShowWinPanel(bool show) {
    if (!show) return scheduleOnce(&ZezoFrame::ShowTips, 0.5f);
    unschedule(&ZezoFrame::ShowTips);
    m_pTipsSprite->setVisible(false);
    m_pMultipleNode->setVisible(true);
}

void ZezoFrame::ShowTips(float) {
    m_pMultipleNode->setVisible(false);
    m_pTipsSprite->setVisible(true);
}

// --- free games

void ZezoFrame::SetUpFreePanel(Node* panel, const FreePanel& look) {
    const auto add = [panel](auto* node, const Vec2& place, const char* name) {
        node->setPosition(place);
        panel->addChild(node, 0, name);
        return node;
    };
    m_pFreeInfoNode = panel;
    panel->setVisible(false);
    m_pFreeNumLabel = add(Label::createWithBMFont("zezo_num_4.fnt", ""), look.spinsPlace, "free spins left");
    m_pBadge = add(make<Zezo_AniTotal>(look.badge, 0), look.badgePlace, "pAni");
    m_pBadge->CallBackAniStart(true);
    m_pTotalMultipleLabel =
        add(Label::createWithBMFont(kZezoValueFont, ""), look.multiplePlace, "free multiple");
    setFreeGameTotalNum(0);
}

void ZezoFrame::setFreeGameNum(bool show, int left) {
    m_pFreeInfoNode->setVisible(show);
    m_pFreeNumLabel->setString(std::to_string(left));
}

void ZezoFrame::ShowFreeMultiple(bool isCollected) {
    m_pTotalMultipleLabel->setVisible(m_iFreeTotalMultiple > 0);
    WriteFreeMultiple(m_pTotalMultipleLabel.get(), isCollected);
}

}  // namespace SLOTCOMMON_NS
