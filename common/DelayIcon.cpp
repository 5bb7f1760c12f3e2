/*
 * Shows the delay as one of three icons, with a bubble for the milliseconds and an optional clock.
 * The constructor makes all nodes at once, and later calls only switch their visibility, text and
 * colour. SetNetTime picks the grade, OnTouch opens and closes the bubble, and a timer refreshes
 * the clock each second.
 */
#include "common/DelayIcon.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"

DelayIcon::DelayIcon(const DelayIconLook& look) : m_colors(look.colors) {
    const auto addLabel = [&look](Node* parent, const char* text, float size, const Color3B& color) {
        Label* label = look.createLabel ? look.createLabel(text, size)
                                        : Label::createWithSystemFont(text, "Arial", size);
        label->setColor(color);
        parent->addChild(label);
        return label;
    };
    for (size_t grade = 0; grade < m_pWifiIcon.size(); ++grade) {
        m_pWifiIcon[grade] = Sprite::createWithSpriteFrameName(look.icons[grade]);
        m_pWifiIcon[grade]->setVisible(grade == 0);
        addChild(m_pWifiIcon[grade], 0, FormatText("wifi%d", grade + 1));
    }

    // Without a picture a plain node takes the bubble's place, so showing and hiding the text
    // works the same way.
    m_pDelayBg = look.bubble.empty() ? Node::create() : Sprite::createWithSpriteFrameName(look.bubble);
    m_pDelayBg->setPosition(0, -30);
    m_pDelayBg->setVisible(false);
    addChild(m_pDelayBg);
    m_pDelayLabel = addLabel(m_pDelayBg, "10ms", 20, m_colors[0]);
    if (!look.bubble.empty()) m_pDelayLabel->setPosition(m_pDelayBg->getContentSize().width / 2, look.textY);

    if (!look.clock) return;
    m_pTimeLabel = addLabel(this, "00:00", 24, look.clockColor);
    m_pTimeLabel->setAnchorPoint(look.clockAnchor);
    m_pTimeLabel->setPosition(*look.clock);
    SetNowTime();
    schedule([this](float) { SetNowTime(); }, "clock", 1);
}

void DelayIcon::SetNowTime() {
    // Without a clock in the look this label was never made.
    if (m_pTimeLabel)
        m_pTimeLabel->setString(ComMethod::TimeToString(Clock::wallSeconds(), ComMethod::kHourAndMinute));
}

void DelayIcon::SetNetTime(int milliseconds) {
    constexpr int kFair = 100, kPoor = 300, kMostShown = 999;
    if (!isRunning()) return;
    // Each limit reached adds one: 99 gives 0, 100 gives 1 and 300 gives 2.
    const size_t grade = (milliseconds >= kFair) + (milliseconds >= kPoor);
    for (size_t i = 0; i < m_pWifiIcon.size(); ++i) m_pWifiIcon[i]->setVisible(i == grade);
    m_pDelayLabel->setString(FormatText("%dms", std::min(milliseconds, kMostShown)));
    m_pDelayLabel->setColor(m_colors[grade]);
    // A poor delay opens the bubble, but a better one doesn't close it; that's left to OnTouch.
    if (milliseconds >= kPoor) m_pDelayBg->setVisible(true);
}

void DelayIcon::OnTouch(const Vec2& world) {
    // The first icon's box serves for all grades, even while another icon is shown. The box is in
    // this node's coordinates, so the touch is converted first.
    const bool isOnIcon = m_pWifiIcon[0]->getBoundingBox().containsPoint(convertToNodeSpace(world));
    m_pDelayBg->setVisible(isOnIcon && !m_pDelayBg->isVisible());
}
