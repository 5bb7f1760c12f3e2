#include "slots/effects/TipStrip.h"

#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

std::optional<TipStrip::Scroll> TipStrip::ScrollIfWider(const Node* tip, float width, float speed) {
    const float more = tip->getContentSize().width - width;
    if (more <= 0) return std::nullopt;
    return Scroll{more / 2, Vec2(-more / 2, tip->getPositionY()), more / speed};
}

TipStrip* TipStrip::Add(Node* owner, Node* panel, std::vector<Tip> tips, float secondsEach) {
    auto* strip = make<TipStrip>(panel, std::move(tips));
    owner->addChild(strip);
    strip->Restart(secondsEach);
    return strip;
}

void TipStrip::ShowTips(bool visible) {
    if (m_panel) m_panel->setVisible(visible);
}

void TipStrip::Restart(float secondsEach) {
    m_iTipsIndex = 0;
    GoOn(secondsEach);
}

void TipStrip::GoOn(float secondsEach) {
    if (m_tips.empty()) return;
    ShowNext(0);
    schedule(&TipStrip::ShowNext, secondsEach);
}

void TipStrip::ShowNext(float) {
    ChangeTipsByIndex(m_iTipsIndex);
    const bool isFreeGame = ScreenState::Base().iGameType == 1;
    for (size_t tries = 0; tries < m_tips.size(); ++tries) {
        m_iTipsIndex = (m_iTipsIndex + 1) % static_cast<int>(m_tips.size());
        if (!isFreeGame || m_tips[m_iTipsIndex].inFreeGames) return;
    }
}

void TipStrip::ChangeTipsByIndex(int index) {
    if (index < 0 || index >= std::ssize(m_tips)) return;
    const Tip& shown = m_tips[index];
    for (const Tip& tip : m_tips)
        if (tip.node) tip.node->setVisible(&tip == &shown);
    if (!shown.node || !shown.scroll) return;
    const auto& [from, to, seconds, rest] = *shown.scroll;
    shown.node->stopAllActions();
    shown.node->setPositionX(from);
    if (to) shown.node->runAction(Sequence::create(DelayTime::create(rest), MoveTo::create(seconds, *to)));
}

}  // namespace SLOTCOMMON_NS
