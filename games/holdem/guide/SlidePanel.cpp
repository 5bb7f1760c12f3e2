#include "games/holdem/guide/SlidePanel.h"

#include "games/holdem/BTHem_TableInfo.h"

namespace ns_bouns_them_qv_game {

void SlidePanel::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("bonus_texas_bonus.plist");
    setTouchEnabled(true);
    const auto tapBeside = [this] {
        if (!State().m_bGuide) CloseIfShown();
    };
    BTHem_Tool::AddNodeClickListener(PutAt(this, LayerColor::create({0, 0, 0, 0}), {}, -1), tapBeside, true);
}

void SlidePanel::onExit() {
    PZGameLayer::onExit();
    m_bShown = false;
    m_pPanel = nullptr;
    m_pCloseBtn = nullptr;
    m_pShield = nullptr;
}

void SlidePanel::AddPanel(const std::string& frame, const Size& size, const std::string& title,
                          float crossX) {
    m_pPanel = AddStretched(this, frame, size, {});
    m_pShield = BTHem_Tool::SetLayerTouchSwallow(m_pPanel);
    m_pCloseBtn = PutButton(m_pPanel, "btnClose", "bonusdz_game_bonus_close.png", "", {crossX, size.height},
                            [this] { CloseIfShown(); });
    m_pCloseBtn->setAnchorPoint({1, 1});
    Sprite* plate = AddFrame(m_pPanel, "bonusdz_game_bonus_title_bg.png");
    plate->setPosition(size.width / 2 - 10, size.height - MiddleOf(*plate).y - 3.5f);
    AddFrame(plate, title, MiddleOf(*plate) + Vec2{0, 2});
    m_pPanel->setVisible(false);
}

void SlidePanel::Slide(bool opens, const Vec2& from, const Vec2& to, std::function<void()> then) {
    m_bShown = false;
    m_pShield->setEnabled(!State().m_bGuide);  // which goes on after a tap anywhere
    m_pPanel->stopAllActions();
    m_pPanel->setVisible(true);
    m_pPanel->setPosition(from);
    m_pPanel->runAction(Sequence::create(MoveTo::create(0.12f, to), CallFunc::create([this, opens, then] {
                                             m_bShown = opens;
                                             m_pPanel->setVisible(opens);
                                             if (then) then();
                                         })));
}

void SlidePanel::CloseIfShown() {
    if (m_bShown) Close();
}

}  // namespace ns_bouns_them_qv_game
